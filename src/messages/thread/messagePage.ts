const LOOK =
  'body{margin:0;font-family:Arial,sans-serif;color:#020202;overflow-wrap:anywhere}h1{color:#000}' +
  // Lines typed in a reply stay lines.
  'p{margin:4px 0;white-space:pre-line}img{max-width:100%;height:auto}' +
  // A wide table is moved sideways: squeezed, a dose of 10.5 could break into "10." and "5".
  'table{display:block;max-width:100%;overflow-x:auto;overflow-wrap:break-word}';

/** What somebody has written, as a page of its own. */
export const messagePage = (html: string | null | undefined, ground: string): string =>
  `<style>${LOOK}body{background:${ground}}</style>${html ?? ''}`;

const PLAIN = /<\/?(p|div|br|b|strong|i|em|u|s)\s*\/?>/gi;

/** Whether there is nothing in it but paragraphs, lines and emphasis. */
export const isPlain = (html: string | null | undefined): boolean => !(html ?? '').replace(PLAIN, '').includes('<');
