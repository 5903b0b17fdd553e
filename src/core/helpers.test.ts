/*
 * Pins down the edge cases of the small helpers, mostly as tables of input and expected result:
 * which values count as empty, as a count or as the same id.
 */
import { countOf, getInvolvedList, isEmpty, isEmptyString, resetAndGo, sameId } from './helpers';

test.each([
  [undefined, true],
  [null, true],
  [NaN, true],
  ['   ', true],
  [[], true],
  [{}, true],
  [new Date(), true],
  [0, false],
  [false, false],
  ['a', false],
  [[0], false],
])('isEmpty(%p) is %s', (value, expected) => {
  expect(isEmpty(value)).toBe(expected);
});

// The empty text has to be turned away by the pattern, as Number('') would make it 0.
test.each([
  [0, 0],
  ['12', 12],
  ['', undefined],
  ['12 people', undefined],
  [null, undefined],
  [{ count: 3 }, undefined],
  [NaN, undefined],
])('the count in %j is %p', (value, count) => expect(countOf(value)).toBe(count));

test('a text of blanks is empty, but not an empty string', () => {
  expect([isEmptyString('   '), isEmptyString(''), isEmptyString(0)]).toEqual([false, true, true]);
});

// Two equal ids still don't match when they are 0 or undefined, so records without an id are not
// taken for one another.
test.each([
  [12, '12', true],
  [12, 13, false],
  [0, 0, false],
  ['c-7', 'c-7', true],
  ['c-7', 'c-8', false],
  [undefined, undefined, false],
  [null, 0, false],
])('sameId(%p, %p) is %s', (one, other, expected) => {
  expect(sameId(one, other)).toBe(expected);
});

test('resetAndGo needs a navigation and a route', () => {
  const reset = jest.fn();
  // Both incomplete calls come first, so one check covers them before the complete one.
  resetAndGo({ reset }, '', 'Expired');
  resetAndGo(undefined, 'UpdatePassword', 'Expired');
  expect(reset).not.toHaveBeenCalled();
  resetAndGo({ reset }, 'UpdatePassword', 'Expired');
  expect(reset).toHaveBeenCalledWith({ index: 0, routes: [{ name: 'UpdatePassword', params: { data: 'Expired' } }] });
});

test('ids are joined in order', () => {
  expect(getInvolvedList([{ id: 3 }, { id: 5 }])).toBe('3,5');
  expect(getInvolvedList(undefined)).toBe('');
});
