/** What counts as markup in texts that people and servers write. "BP < 90" holds none. */
const TAG = /<[a-z/!][^<>]*>/i;
const TAGS = new RegExp(TAG, 'gi');

export const hasTags = (text: string): boolean => TAG.test(text);

/** The text with each tag replaced, by nothing unless told. */
export const withoutTags = (text: string, by = ''): string => text.replace(TAGS, by);

const references: Record<string, string> = { '&lt;': '<', '&gt;': '>', '&quot;': '"', '&#39;': "'", '&amp;': '&' };

const characters = Object.fromEntries(
  Object.entries(references).map(([reference, character]) => [character, reference]),
);

/** Typed text as HTML that reads the same: "BP < 90" stays that. Some readers know only some of the references. */
export const escaped = (text: string, which = '&<>"\''): string =>
  text.replace(/[&<>"']/g, (found) => (which.includes(found) ? characters[found] : found));

/** Undoes the escaping that typed text gets on its way. Each reference is read once: "&amp;lt;" is "&lt;". */
export const unescaped = (text: string): string =>
  text.replace(/&(?:lt|gt|quot|#39|amp);/g, (found) => references[found]);

/** The same text as HTML: a "<" that opens no tag is written as one. */
export const asHtml = (text: string): string => text.replace(new RegExp(`<(?!${TAG.source.slice(1)})`, 'gi'), '&lt;');

const LETTER = '[0-9A-Za-z\u00C0-\u024F]';
const around = (marker: string) =>
  new RegExp(`(?<!${LETTER})[${marker}](?=\\S)([^${marker}]*[^\\s${marker}])[${marker}](?!${LETTER})`, 'g');
const markers = [
  [around('*'), 'b'],
  [around('_'), 'i'],
  [around('~'), 's'],
] as const;

/**
 * The light markup of chats: pairs of "*", "_" and "~" around words make them bold, italic and struck through. Any
 * other stays as typed: "5*3 mg" must not read "53 mg".
 */
export const fromMarkers = (text: string): string =>
  markers.reduce((html, [pair, name]) => html.replace(pair, `<${name}>$1</${name}>`), text);
