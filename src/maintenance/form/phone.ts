/** The number under which a requester can be reached, as "(603)555-0112". */

const digitsOf = (text: string | null | undefined) => (text ?? '').replace(/\D/g, '');

/** What is typed so far; beyond ten digits nothing more. */
export function getMobileNumberFormat<T extends string | null | undefined>(text: T): T | string {
  if (text === undefined || text === null) return text;
  const digits = digitsOf(text).slice(0, 10);
  if (digits.length > 6) return `(${digits.slice(0, 3)})${digits.slice(3, 6)}-${digits.slice(6)}`;
  if (digits.length > 3) return `(${digits.slice(0, 3)})${digits.slice(3)}`;
  return digits && `(${digits}`;
}

/** Profiles can hold the country's 1 in front: cut after ten digits, it would be a stranger's number. */
export function profileNumber(text: string | null | undefined): string {
  const digits = digitsOf(text);
  return getMobileNumberFormat(digits.length === 11 ? digits.replace(/^1/, '') : digits);
}

export const isValidMobileNumber = (text: string | null | undefined): boolean =>
  [0, 10].includes(digitsOf(text).length);
