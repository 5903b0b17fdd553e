/*
 * Checks that a key put into a stored name is read back unchanged, with and without an ending.
 */
import { storedFileKey, storedFileName } from './storedName';

test.each([
  ['plan.v2.pdf', 'plan.v2|17.5|.pdf'],
  ['README', '|17.5|.README'],
  ['a|b.pdf', 'a_b|17.5|.pdf'],
])('%s is stored as %s, and found again', (name, stored) => {
  expect([undefined, 'app' as const].map((ending) => storedFileName(name, '17.5', ending))).toEqual([
    stored,
    `${stored}|app`,
  ]);
  expect([stored, `${stored}|app`].map(storedFileKey)).toEqual(['17.5', '17.5']);
});

test('other names have no key', () => {
  // The third has enough fields, but its key is empty.
  expect(['plan.pdf', 'a|17.5', 'a||.pdf', null].map(storedFileKey)).toEqual(Array(4).fill(undefined));
});
