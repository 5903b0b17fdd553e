/*
 * Checks the rules of a checklist form without drawing it: the message for an entry that is left,
 * the required entries still missing, the values a form begins with, and the joining of a day and
 * a time. The first two tables build their single field through one small factory, so a row states
 * only its rules and a value. Nothing is shared between the tests except that factory.
 */
import { entryProblem, initialValues, joinMoment, missingEntries, momentParts } from './formValues';
import type { FormField } from './types';

const field = (validate: FormField['validate'], fieldType = 'textfield'): FormField => ({
  key: 'one',
  fieldType,
  validate,
});

test.each([
  [{ required: true }, '', 'This field is required'],
  [{ required: true, minLength: 3 }, '', 'Minimum 3 characters required'],
  [{ maxLength: 2 }, 'abc', 'Maximum 2 characters allowed'],
  [{ pattern: '^\\d+$' }, 'abc', 'Invalid format'],
  [{ pattern: '^\\d+$' }, '', undefined],
  [{ pattern: '(' }, 'abc', undefined],
  [{ min: 1 }, '', 'Value must be at least 1'],
  [{ max: 5 }, '6', 'Value must be at most 5'],
  [{ min: 1, max: 5 }, 'abc', undefined],
  [{ max: '' as const }, '6', undefined],
  [null, '', undefined],
])('%j left with "%s": %s', (rules, value, problem) => {
  // Where two rules break, the later one is expected: '' breaks both `required` and a minimum of
  // 3, and the minimum is named. For the limits '' counts as 0, which is below 1, while 'abc'
  // becomes NaN and breaks neither bound.
  expect(entryProblem(field(rules), value)).toBe(problem);
});

test.each([
  ['textfield', '', true],
  ['textfield', '0', false],
  ['checkbox', false, true],
  ['radio', 0, false],
  ['select', false, false],
  ['heading', undefined, false],
  ['columns', undefined, false],
])('a required %s with %j is missing: %s', (kind, value, isMissing) => {
  expect(Object.keys(missingEntries([field({ required: true }, kind)], { one: value }))).toEqual(
    isMissing ? ['one'] : [],
  );
});

test('a form begins with what was saved, else with its own values', () => {
  const text = { fieldType: 'html', value: 'Welcome' } as FormField;
  const fields = [text, field(null), { ...field(null), key: 'two', value: 'usual' }];
  expect(initialValues(fields)).toEqual({ one: '', two: 'usual' });
  // A saved '' replaces 'usual', because an emptied entry is an entry too.
  expect(initialValues(fields, { two: '', formId: 9 })).toEqual({ one: '', two: '', formId: 9 });
});

test('a day and a time chosen apart make one moment', () => {
  expect(joinMoment({ date: '03/07/2025' })).toBe('2025-03-07 00:00');
  // The new time must come after the spread, or the 12:00 AM read from the old moment would win.
  expect(joinMoment({ ...momentParts('2025-03-07 00:00'), time: '2:05 PM' })).toBe('2025-03-07 14:05');
  // The day is today's here, so only its shape can be checked.
  expect(joinMoment({ time: '2:05 PM' })).toMatch(/^\d{4}-\d\d-\d\d 14:05$/);
  expect(momentParts('')).toEqual({});
});
