/** Every run of white space as one blank, none at the ends. A number reads like a text, anything else counts as empty. */
export const tidyText = (text: unknown): string =>
  typeof text === 'string' || typeof text === 'number' ? String(text).replace(/\s+/g, ' ').trim() : '';

/** A part that is missing, or not there yet, leaves its place empty. */
export const joinedName = (parts: readonly unknown[], by = ' '): string => parts.map(tidyText).join(by);

interface Named {
  firstName?: string | null;
  lastName?: string | null;
}

/** As people stand in lists. */
export const lastFirst = ({ lastName, firstName }: Named): string => joinedName([lastName, firstName], ', ');

/** Those of the first two words stand in for a missing picture, as they are written. */
export function initialsOf(name: string | number | null | undefined): string {
  const [first, second] = String(name ?? '')
    .trim()
    .split(' ');
  return first ? first[0] + (second?.[0] ?? '') : 'x';
}
