/*
 * Runs `rightsTable` on each form an answer can take, and compares the rights on one guarded
 * module with those on `APP.DEFAULT`, which is open unless the answer names it.
 */
import { APP } from '../core/constants';
import { rightsTable } from './rightsRules';

const everything = {
  view: true,
  add: true,
  edit: true,
  delete: true,
  sign: true,
  clone: true,
  printpdf: true,
  fifth: true,
};

test.each([
  ['a list starting with 1', [1], everything, everything],
  ['letters, of which an unknown one is skipped', { 118: 'rZw' }, { view: true, add: true }, everything],
  ['a named open module', { 5000: 'r' }, {}, { view: true }],
  ['no rights', {}, {}, everything],
  ['a refusal', 403, {}, everything],
  ['a failure', false, {}, everything],
  ['an answer of another kind', null, {}, everything],
])('%s: the rights on attendance and on what is open to all', (_case, answer, attendance, open) => {
  const table = rightsTable(answer);
  expect([table[APP.ATTENDANCE], table[APP.DEFAULT]]).toEqual([attendance, open]);
  // A module without rights still has an empty object, which is truthy, so only a missing entry
  // fails.
  expect(Object.values(APP).every((id) => table[id])).toBe(true);
});
