const literally = (text: string) => text.replace(/[.*+?^${}()|[\]\\]/g, '\\$&');

/** `\b` knows only A to Z: "Lee, Élodie" has a beginning before the É, too. */
const WORD_START = '(?:^|\\b|[^\\w\u00c0-\u024f](?=[\u00c0-\u024f]))';

/** Whether a word of the text begins with what is looked for, in any case. */
const hasWordStart = (text: string, wanted: string): boolean =>
  new RegExp(`${WORD_START}${literally(wanted)}`, 'i').test(text);

/**
 * The rows with a word that begins so, by the characters of a field; rows without it come last. Nothing looked for
 * keeps all as they are.
 */
export function wordStartSearch<T, K extends keyof T>(
  rows: readonly T[],
  wanted: string,
  field: K,
  sortBy: keyof T = field,
): T[] {
  if (!wanted) return [...rows];
  const keyOf = (row: T) => String(row[sortBy] ?? '\uffff');
  return rows
    .filter((row) => hasWordStart(String(row[field] ?? ''), wanted))
    .sort((a, b) => (keyOf(a) < keyOf(b) ? -1 : keyOf(a) > keyOf(b) ? 1 : 0));
}

/** The rows whose text in a field holds what is looked for, in any case and in their own order. */
export function anywhereSearch<T, K extends keyof T>(rows: readonly T[], wanted: string, field: K): T[] {
  const text = wanted.toLowerCase();
  return rows.filter((row) =>
    String(row[field] ?? '')
      .toLowerCase()
      .includes(text),
  );
}
