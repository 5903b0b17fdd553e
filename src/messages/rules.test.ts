/*
 * Pins down the rules that messages rely on outside their screens: who stands on a line, who is
 * told, whose name is shown, what a forwarded text carries and when a text is plain. The functions
 * are called directly with small records, many of them shaped like old threads, with nulls and
 * empty entries. Nothing is drawn or requested, and the tests share only the small makers
 * `person`, `nobody` and `clean`, so they can run in any order.
 */
import { cleanHtml } from '../core/ui/html/cleanHtml';
import { namedChips, programChips } from './people/chips';
import { directoryOf, withPosters } from './posters';
import { isPlain } from './thread/messagePage';
import { changesBetween, peopleIn, realPeopleIn, receiversOf } from './recipients';
import type { ThreadDetail } from './types';
import { carriedFiles, forwardedText, saysSomething, withLinesAbove } from './writing/forwarded';

/**
 * Ids may be numbers or strings here, because both kinds reach the code under test.
 */
const person = (id: number | string, text = `No. ${id}`) => ({ id, text, role: 3 });
/**
 * An entry that is there but holds no value, unlike a place that is null itself.
 */
const nobody = { id: null, text: null, role: null };

test('lines come in the order of their ids, and only real people can be changed', () => {
  // Number-like keys are walked in rising order and the others after them: 7, 9, 42, then "null".
  // The null at 9 falls out in `peopleIn`, while `nobody` is an object and stays until
  // `realPeopleIn`.
  const line = { 42: person(42), 7: person(7), 9: null, null: nobody };
  expect(peopleIn(line).map(({ id }) => id)).toEqual([7, 42, null]);
  expect(realPeopleIn(line).map(({ id }) => id)).toEqual([7, 42]);
  expect([peopleIn(undefined), realPeopleIn(null)]).toEqual([[], []]);
});

test('everybody with an id is told of a message, whoever stands in two lines twice', () => {
  // Only the entry without an id drops out. 15 stands in two lines and is written twice, since
  // `receiversOf` leaves repeats in.
  expect(receiversOf([person(15), nobody], [person(16)], [person(15)])).toBe('15,16,15');
});

test('who came and who left is told by value, not by kind of id', () => {
  // 16 is a string before and a number after. Compared strictly, it would be reported as both
  // added and removed.
  const { added, removed } = changesBetween(
    { alfId: 244 },
    [person(15), person('16')],
    [person(16), person(13, 'Tobias')],
  );
  expect(added).toEqual([{ id: 'tlv_al244_13', name: 'Tobias' }]);
  expect(removed).toEqual([{ id: 'tlv_al244_15', name: 'No. 15' }]);
});

test('the directory names everybody in a thread, and leaves who is not in it without a name', () => {
  // "tlv_al244_12" splits at "_" into "tlv", "al244" and "12", and the third part finds the
  // directory's entry.
  const written = (staff: number) => ({ PostedBy: `tlv_al244_${staff}`, PostedDate: '' });
  const detail = {
    thread: { ...written(12), ThreadId: 1, Subject: '' },
    comments: [{ ...written(77), MessageId: 1, CommentReplies: [written(12)] }],
  } as ThreadDetail;
  const nora = { id: 12, text: 'Nora', act: true, role: 3, imagePath: 'a.png', isDeleted: false };
  const { thread, comments } = withPosters(detail, directoryOf([nora]));
  expect(thread).toMatchObject({ Name: 'Nora', info: { ImagePath: 'a.png' } });
  expect(comments?.[0].Name).toBeUndefined();
  expect(comments?.[0].CommentReplies?.[0].Name).toBe('Nora');
  // Until the directory is there, the detail keeps its values and no name is filled in.
  expect(withPosters(detail, undefined)).toEqual(detail);
});

const clean = (html: string) => cleanHtml(html).body;

test('a forwarded conversation holds every text and file of it, and no markup out of names', () => {
  const message = { MessageId: 1, PostedBy: '', PostedDate: '03/06/2024 11:00 AM', Details: '<p>A</p>' };
  const thread = { Details: '<p>T</p>', Attachments: ['t|1|.txt', ''] };
  const comments = [
    { ...message, Name: 'A <b>' },
    { ...message, Attachments: [null, 'm|2|.txt'] },
  ];
  // The second message has no Name, so its date follows the first one's text directly. The "<b>"
  // in the first name must come out escaped, while the markup of the texts stays.
  expect(forwardedText(thread, { comments }, clean)).toBe(
    '\n\n---------- Forwarded message ---------<p>T</p>' +
      'A &lt;b&gt;03/06/2024 11:00 AM<p>A</p>03/06/2024 11:00 AM<p>A</p>',
  );
  expect(carriedFiles(thread, { comments })).toEqual(['t|1|.txt', 'm|2|.txt']);
  expect([forwardedText(undefined, undefined, clean), carriedFiles(undefined, undefined)]).toEqual([
    '\n\n---------- Forwarded message ---------',
    [],
  ]);
});

// Each of these openings could make a parser take all that follows as its own content. The joined
// text is therefore cleaned once more below, where one still open would hide the later messages.
test.each(['<!--', '<textarea>', '<svg>', '<p title="'])('%s left open swallows no message after it', (open) => {
  const message = { MessageId: 1, PostedBy: '', PostedDate: '' };
  const comments = ['First', 'STOP, allergic'].map((text) => ({ ...message, Details: text + open }));
  // The dot does not cross line breaks, so the three texts have to stand on one line as well as in
  // this order.
  expect(clean(forwardedText({ Details: `Insulin${open}` }, { comments }, clean))).toMatch(
    /Insulin.*First.*STOP, allergic/,
  );
});

test('words typed above a forwarded text stay above it; an emptied one says nothing', () => {
  // Breaks before the first tag become <br>, while those inside the paragraph stay as they are.
  expect(withLinesAbove('\n\n-----<p>a\n\nb</p>')).toBe('<br><br>-----<p>a\n\nb</p>');
  // What an emptied editor may leave behind; the no-break space counts as blank too. A picture
  // says something even without words.
  const emptied = ['', '<br>', '<div><br></div>', '<p>\u00a0 \n</p>'];
  expect([...emptied, '<p>2</p>', '<img src="data:image/png;base64,">'].map(saysSomething)).toEqual([
    ...emptied.map(() => false),
    true,
    true,
  ]);
});

// Columns: the names, the chips for roles, the chips for programs. With two names roles already
// shorten to "A" and "more...", while programs show both and only count from the third on, as "1
// More".
test.each([
  [['A'], ['A'], ['A']],
  [
    ['A', 'B'],
    ['A', 'more...'],
    ['A', 'B'],
  ],
  [
    ['A', 'B', 'C'],
    ['A', 'B', 'more'],
    ['A', 'B', '1 More'],
  ],
])('%j shows as %j, and for programs as %j', (names, roles, programs) => {
  expect(namedChips(names.map((Name, id) => ({ id, Name })))).toEqual(roles);
  expect(programChips(names.map((name, locationId) => ({ locationId, name })))).toEqual(programs);
});

// An escaped "&lt;" is no tag, so the first text stays plain. One attribute on a <p> is enough to
// make a text a page.
test.each([
  ['<p>BP &lt; 90<br>Call <b>me</b></p>', true],
  ['<p style="color:red">Now</p>', false],
  ['<table><tr><td>1</td></tr></table>', false],
  ['<img src=x>', false],
  [null, true],
])('%s can be drawn as text: %s', (html, plain) => expect(isPlain(html)).toBe(plain));
