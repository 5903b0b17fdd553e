import type { Id } from '../../userInfo';

/** Someone who can be mentioned. Fields beyond these two come back as they are. */
export interface Mentionable {
  id: Id;
  /** The name as offered and as written behind the "@". */
  text: string;
}

/** The items that the text mentions, in their own order. Names count letter for letter. */
export const mentionedItems = <Item extends Mentionable>(text: string, items: readonly Item[]): Item[] =>
  text === '' ? [] : items.filter((item) => text.includes(`@${item.text}`));

export const suggestions = <Item extends Mentionable>(keyword: string, items: readonly Item[]): Item[] =>
  items.filter((item) => item.text.toLowerCase().includes(keyword.toLowerCase()));

/** What is typed behind the "@" at the cursor: names may hold blanks. An address like a@b is no mention. */
export function keywordAt(text: string, cursor: number): string | undefined {
  const typed = text.slice(0, cursor);
  const at = typed.lastIndexOf('@');
  const keyword = typed.slice(at + 1);
  if (at < 0 || /^\s|\s$|\n/.test(keyword) || /\w/.test(typed[at - 1] ?? '')) return undefined;
  return keyword;
}

/** The text with the mention at the cursor completed, and where the cursor stands then. What follows it is kept. */
export function completeMention(
  text: string,
  cursor: number,
  name: string,
): { text: string; cursor: number } | undefined {
  const at = text.lastIndexOf('@', cursor - 1);
  if (cursor < 1 || at < 0) return undefined;
  const done = `${text.slice(0, at)}@${name} `;
  return { text: done + text.slice(cursor).replace(/^ /, ''), cursor: done.length };
}
