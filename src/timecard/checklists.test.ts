/*
 * Checks which required forms still count as missing, how repeats and saved marks show in the
 * report, and how a form is looked up. `form` builds a required entry that `rest` can override.
 */
import { findItemByFormId, mergeFormStatus, validateAllRequiredForms, withoutRepeats } from './checklists';

const form = (formId: number, rest: object = {}) => ({ formId, formName: `Form ${formId}`, isRequire: true, ...rest });

test('a required form is missing until it is saved here or marked by the server', () => {
  // Form 1 is saved, 4 is not required and 5 carries the server's mark, which leaves 3 and 2 in
  // their given order.
  const forms = [form(3), form(1), form(2), form(4, { isRequire: false }), form(5, { formSubmited: true })];
  expect(validateAllRequiredForms(forms, [{ formId: 1 }])).toEqual({
    isValid: false,
    missingForms: [form(3), form(2)],
  });
  expect(validateAllRequiredForms(undefined, undefined)).toEqual({ isValid: true, missingForms: [] });
});

test('every form is reported once, the saved ones with their mark', () => {
  // The second form 1 is dropped, so its name 'Again' must not turn up.
  const forms = withoutRepeats([form(1), form(2), form(1, { formName: 'Again' })]);
  expect(mergeFormStatus([{ formId: 2 }], forms, 57)).toEqual([
    { formId: 1, formName: 'Form 1', attendanceId: 57 },
    { formId: 2, formName: 'Form 2', attendanceId: 57, formSubmited: true },
  ]);
});

test('a form is found by its number or the text of it', () => {
  expect(findItemByFormId([form(1), form(12)], '12')).toEqual(form(12));
  expect(findItemByFormId([form(1)], 2)).toBeNull();
});
