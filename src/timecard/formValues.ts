/** The rules of a checklist form, whose fields the server defines. */
import { readDate, writeDate } from '../core/datetime';
import { isEmpty } from '../core/helpers';
import type { CustomFormRecord, FormField, FormValues } from './types';

export type FormErrors = Record<string, string | undefined>;

const REQUIRED = 'This field is required';

/** They are drawn between the others and hold nothing. */
const textKinds = ['heading', 'staticText', 'note', 'html', 'columns'];
const holdsValue = ({ fieldType }: FormField): boolean => !textKinds.includes(fieldType);

export function fieldsOf(form: CustomFormRecord | undefined): FormField[] {
  const fields = form?.customFormData?.labels;
  return Array.isArray(fields) ? fields.filter(Boolean) : [];
}

/** What was entered before, also under keys that no field has, and the fields' own beginnings. Mere texts may have no key. */
export const initialValues = (fields: readonly FormField[], saved?: FormValues): FormValues => ({
  ...Object.fromEntries(fields.filter(({ key }) => key).map(({ key, value }) => [key, value ?? ''])),
  ...saved,
});

/** "No" is an answer, but a box that has to be ticked is not. */
const isMissing = ({ fieldType }: FormField, value: unknown): boolean =>
  value === false ? fieldType === 'checkbox' : !value && value !== 0;

/** Of the entries on the form itself; those in columns may stay empty. */
export const missingEntries = (fields: readonly FormField[], values: FormValues): FormErrors =>
  Object.fromEntries(
    fields
      .filter((field) => holdsValue(field) && field.validate?.required && isMissing(field, values[field.key]))
      .map(({ key }) => [key, REQUIRED]),
  );

function matches(pattern: string, text: string): boolean {
  try {
    return new RegExp(pattern).test(text);
  } catch {
    return true;
  }
}

/** What is said when an entry is left. The last rule that it breaks is named. */
export function entryProblem({ validate }: FormField, value: unknown): string | undefined {
  const { required, minLength = 0, maxLength = 0, pattern, min, max } = validate ?? {};
  const text = String(value ?? '');
  const broken: [boolean, string][] = [
    [Boolean(required) && text === '', REQUIRED],
    [minLength > 0 && text.length < minLength, `Minimum ${minLength} characters required`],
    [maxLength > 0 && text.length > maxLength, `Maximum ${maxLength} characters allowed`],
    [Boolean(pattern) && text !== '' && !matches(pattern!, text), 'Invalid format'],
    [!isEmpty(min) && Number(text) < Number(min), `Value must be at least ${min}`],
    [!isEmpty(max) && Number(text) > Number(max), `Value must be at most ${max}`],
  ];
  return broken.findLast(([isBroken]) => isBroken)?.[1];
}

const MOMENT = 'YYYY-MM-DD HH:mm';

/** The parts of a date-time entry as its two fields show them; nothing before there is one. */
export function momentParts(value: unknown): { date?: string; time?: string } {
  const moment = typeof value === 'string' && !isEmpty(value) ? readDate(value, MOMENT) : null;
  return moment ? { date: writeDate(moment, 'MM/DD/YYYY'), time: writeDate(moment, 'h:mm A') } : {};
}

/** A day begins at midnight until a time is chosen, a time is today's until a day is. */
export function joinMoment({ date = writeDate(undefined, 'MM/DD/YYYY'), time = '12:00 AM' }): string {
  const moment = readDate(`${date} ${time}`, 'MM/DD/YYYY h:mm A');
  return moment ? writeDate(moment, MOMENT) : '';
}
