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
