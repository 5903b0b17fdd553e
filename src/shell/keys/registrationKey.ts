/** An agency's key: four digits, a dash, up to twelve more. */
const DIGITS = 16;
const SHORTEST = 8;

/** Puts the dash in as the fifth digit is typed, and drops everything that is no digit. */
export function maskedKey(typed: string): string {
  const digits = typed.replace(/\D/g, '').slice(0, DIGITS);
  return digits.length > 4 ? `${digits.slice(0, 4)}-${digits.slice(4)}` : digits;
}

/** What is wrong with a typed key; nothing when it may be sent. */
export function keyvalidateFunc(key: string): string | undefined {
  if (key.trim() === '') return 'Registration key cannot be empty';
  if (key.length < SHORTEST) return 'Registration key should be a minimum of 7 digits.';
  if (/^[0-]*$/.test(key)) return 'Your key is not valid';
  return undefined;
}
