/*
 * Checks how lists of staff and people become one line of text, and from what size a text is cut.
 */
import { isLong } from './LongText';
import { peopleNames, staffNames } from './names';

test('staff are named in the order of the report, people as they are listed', () => {
  const staff = [
    { id: 7, firstName: 'Ann', lastName: 'Lee', text: 'Lee, Ann' },
    { id: 40, text: 'Ray, Bo' },
    { id: 41, text: 'Night staff' },
    { id: 42, lastName: 'Diaz' },
    { id: 43 },
  ];
  // 40 has only a text, which is turned round. 43 has no name at all and 99 is not in the list, so
  // both drop out.
  expect(staffNames('40,43,99,7,42', staff)).toBe('Bo Ray, Ann Lee, Diaz');
  expect(staffNames('41', staff)).toBe('Night staff');
  expect([staffNames(null, staff), staffNames('99', staff)]).toEqual(['', '']);
  expect(peopleNames([{ firstName: 'Grace', lastName: 'Lee' }])).toBe('Grace Lee');
  expect([peopleNames('null'), peopleNames(null)]).toEqual(['', '']);
});

// 120 characters fit and 121 do not. "\r\n" counts as one break, so the third text has three
// lines, and the fourth is one line too long.
test.each([
  ['x'.repeat(120), false],
  ['x'.repeat(121), true],
  ['1\r\n2\r3', false],
  ['1\r\n2\r3\n4', true],
])('%j is cut: %s', (text, long) => expect(isLong(text)).toBe(long));
