/** What counts as markup in texts that people and servers write. "BP < 90" holds none. */
const TAG = /<[a-z/!][^<>]*>/i;
const TAGS = new RegExp(TAG, 'gi');

export const hasTags = (text: string): boolean => TAG.test(text);

/** The text with each tag replaced, by nothing unless told. */
export const withoutTags = (text: string, by = ''): string => text.replace(TAGS, by);

const references: Record<string, string> = { '&lt;': '<', '&gt;': '>', '&quot;': '"', '&#39;': "'", '&amp;': '&' };

/** Undoes the escaping that typed text gets on its way. Each reference is read once: "&amp;lt;" is "&lt;". */
export const unescaped = (text: string): string =>
  text.replace(/&(?:lt|gt|quot|#39|amp);/g, (found) => references[found]);

/** The same text as HTML: a "<" that opens no tag is written as one. */
export const asHtml = (text: string): string => text.replace(new RegExp(`<(?!${TAG.source.slice(1)})`, 'gi'), '&lt;');

const markers = [
  ['*', 'b'],
  ['_', 'i'],
  ['~', 's'],
];

/** The light markup of chats: pairs of "*", "_" and "~" enclose bold, italic and struck-through text. */
export const fromMarkers = (text: string): string =>
  markers.reduce(
    (html, [marker, name]) =>
      html
        .split(marker)
        .map((part, index) => (index === 0 ? part : `<${index % 2 === 1 ? '' : '/'}${name}>${part}`))
        .join(''),
    text,
  );
