/*
 * Pins down what typing, ticking and range checks give back, and which statuses a service offers.
 * The functions take plain values and return new ones, so a case sets up its whole input itself.
 */
import { enterReading, isValidNumber, togglePrompt } from './choices';
import { setCustomStatus, setVariablesOfStatus } from './outcomes';
import { rangeHint } from './ranges';
import { service } from './testForm';

// '12345678' fails by its eighth digit and '12.25' by its second decimal; the digits before the
// point may be absent, so '.' passes.
test.each([
  ['', true],
  ['120', true],
  ['98.6', true],
  ['12.', true],
  ['.', true],
  ['12.25', false],
  ['12345678', false],
  ['-5', false],
  ['1e3', false],
])('typing %p into a reading is taken: %p', (text, taken) => expect(isValidNumber(text)).toBe(taken));

test('a reading keeps one entry and its option', () => {
  const first = enterReading([], { id: 1, unit: 2, value: '5', optionId: 7 });
  // The second entry has no optionId key, so spreading it over the first leaves 7 in place.
  expect(enterReading(first, { id: 1, unit: 2, value: '52' })).toEqual([{ id: 1, unit: 2, value: '52', optionId: 7 }]);
});

test('a prompt offered twice is chosen once', () => {
  const chosen = togglePrompt([], { id: 4, promptText: 'Verbal' });
  expect(togglePrompt(chosen, { id: 4, promptText: 'Verbal' })).toEqual([]);
});

describe('the statuses to choose from', () => {
  const option = { option_Id: 1, optionText: '', prompts: [], readings: [] };
  const titles = (choices: { title: string }[]) => choices.map(({ title }) => title);
  test.each([
    ['an activity', { type_Id: 201 }, ['Participated', 'Offered Alternate']],
    ['a service with options', { stbp: [option] }, ['Occurrence Noticed']],
  ])('%s', (_, given, expected) => expect(titles(setVariablesOfStatus(service(given)))).toEqual(expected));

  // 99 is no known status and drops out without leaving a gap.
  test.each([
    ["the agency's own, in its order", { customStatus: '2,99,14' }, ['Service Provided', 'Participated']],
    ['none known', {}, ['Completed', 'Not Completed']],
    ['none known, with options', { stbp: [option] }, []],
  ])('%s', (_, given, expected) => expect(titles(setCustomStatus(service(given)))).toEqual(expected));
});

// '101F' is read as 101, while '' and 'warm' give NaN, for which both comparisons are false.
test.each([
  ['98.9', '(96.5 - 98.7)'],
  ['98.7', ''],
  ['0', '(96.5 - 98.7)'],
  ['', ''],
  ['warm', ''],
  ['101F', '(96.5 - 98.7)'],
  ['98.2/97', ''],
])('a temperature of %p hints %p', (value, hint) => expect(rangeHint(value, { lower: 96.5, upper: 98.7 })).toBe(hint));

test('there is no hint before the range is known', () => expect(rangeHint('400', {})).toBe(''));
