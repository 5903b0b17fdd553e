/*
 * Feeds literal lists and texts to the helpers that sort mentions by kind, find suggested names in
 * a text and build the plain text of a comment.
 */
import { commentText, mentionedInText, mentionedPeople } from './mentionLists';

test('the mentioned are told apart by kind; whoever has no id is left out', () => {
  const mentions = [
    { type: 'staff', id: 4 },
    { type: 'staff', id: 9 },
    { type: 'role', id: 2 },
    { type: 'group', id: 7 },
    { type: 'staff' },
  ];
  expect(mentionedPeople(mentions)).toEqual({ staff: '4,9', roles: [2], groups: [7] });
  // Nothing mentioned still gives a full result, so callers can read all three fields unchecked.
  expect(mentionedPeople(undefined)).toEqual({ staff: '', roles: [], groups: [] });
});

test('names are found in a text in any letter case', () => {
  const staff = [{ id: 4, text: 'Nora Whitfield' }, { id: 5, text: 'Tobias Kern' }, { id: 6 }];
  expect(mentionedInText('Please call @nora whitfield', staff)).toEqual([4]);
  // A text shorter than two characters finds nobody, though "n" would match here and give 1.
  expect(mentionedInText('N', [{ id: 1, text: 'n' }])).toEqual([]);
});

test.each([
  ['', 'Left early', 'Left early'],
  ['Meal', '', '(Meal)'],
  ['Meal', 'Ate well', '(Meal) - Ate well'],
  ['', 'one&nbsp;two', 'one ;two'],
  ['', 'a <b>bold</b> word', 'a bold word'],
  ['', 'pulse <60 then >90', 'pulse <60 then >90'],
])('comment of title "%s" and text "%s"', (title, text, expected) => {
  expect(commentText(title, text)).toBe(expected);
});
