/** The bookkeeping of the checklist forms that a clock-out may require. */
import { isEmpty } from '../core/helpers';
import type { Id } from '../core/userInfo';
import type { ClockOutFormEntry, TimeEntryFormStatus } from './types';

type Submitted = readonly { formId: number }[] | null | undefined;

/**
 * Whatever is not an array counts as nothing saved, so null and undefined need no check in the
 * callers.
 */
const idsOf = (submitted: Submitted) => (Array.isArray(submitted) ? submitted : []).map(({ formId }) => formId);

/** Each form once, as it comes first. */
export const withoutRepeats = (forms: readonly ClockOutFormEntry[]): ClockOutFormEntry[] =>
  forms.filter((form, at) => forms.findIndex(({ formId }) => formId === form.formId) === at);

/**
 * No forms at all is a valid result. Saved ids are compared strictly, so a saved "1" would not
 * match form 1, unlike in `findItemByFormId`.
 */
export function validateAllRequiredForms(forms: readonly ClockOutFormEntry[] | null | undefined, submitted: Submitted) {
  const saved = idsOf(submitted);
  const missingForms = (Array.isArray(forms) ? (forms as readonly ClockOutFormEntry[]) : []).filter(
    (form) => form.isRequire === true && !saved.includes(form.formId) && isEmpty(form.formSubmited),
  );
  return { isValid: missingForms.length === 0, missingForms };
}

export function mergeFormStatus(
  submitted: Submitted,
  forms: readonly ClockOutFormEntry[],
  attendanceId: number,
): TimeEntryFormStatus[] {
  const saved = idsOf(submitted);
  // One entry comes out for each form given, so repeats have to be removed beforehand with
  // `withoutRepeats`. An unsaved form lacks the mark altogether instead of holding false.
  return forms.map(({ formId, formName }) => ({
    formId,
    formName,
    attendanceId,
    ...(saved.includes(formId) && { formSubmited: true as const }),
  }));
}

/** A number and its digits as text are the same id here. */
export function findItemByFormId<T extends { formId?: Id }>(list: readonly T[], formId: Id | null | undefined) {
  if (!Array.isArray(list)) {
    console.warn('First argument must be an array');
    return null;
  }
  if (formId === undefined || formId === null) {
    console.warn('formId must be provided');
    return null;
  }
  // Comparing as text lets 12 match "12" but not "012"; no match gives null, the same answer as a
  // bad argument.
  return (list as readonly T[]).find((one) => String(one.formId) === String(formId)) ?? null;
}
