const literally = (text: string) => text.replace(/[.*+?^${}()|[\]\\]/g, '\\$&');

/** Whether a word of the text begins with what is looked for, in any case. */
export const hasWordStart = (text: string, wanted: string): boolean =>
  new RegExp(`(?:^|\\b)${literally(wanted)}`, 'i').test(text);

/** The rows with a word that begins so, by the field's characters. Nothing looked for keeps all as they are. */
export function wordStartSearch<T, K extends keyof T>(rows: readonly T[], wanted: string, field: K): T[] {
  if (!wanted) return [...rows];
  const textOf = (row: T) => String(row[field] ?? '');
  return rows
    .filter((row) => hasWordStart(textOf(row), wanted))
    .sort((a, b) => (textOf(a) < textOf(b) ? -1 : textOf(a) > textOf(b) ? 1 : 0));
}
