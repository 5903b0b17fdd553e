/*
 * Turns markup into a flat list of runs for display in a paragraph. The input is cleaned first,
 * then a parser walks it once: opening and closing tags maintain a stack of looks, and text is
 * appended under the looks open at that moment. The callbacks share the state declared at the top
 * of `richText`, above all the text written so far, which decides whether a blank or line feed is
 * still needed.
 */
import { Parser } from 'htmlparser2';
import { asHtml } from '../../markup';
import { cleanHtml, isBlock } from './cleanHtml';

export interface Run {
  text: string;
  bold?: boolean;
  italic?: boolean;
  struck?: boolean;
  underlined?: boolean;
  /** The address behind it. */
  link?: string;
}

type Look = Omit<Run, 'text'>;

const looks: Record<string, Look | undefined> = {
  b: { bold: true },
  strong: { bold: true },
  th: { bold: true },
  i: { italic: true },
  em: { italic: true },
  s: { struck: true },
  strike: { struck: true },
  del: { struck: true },
  u: { underlined: true },
};
for (const heading of ['h1', 'h2', 'h3', 'h4', 'h5', 'h6']) looks[heading] = { bold: true };

/**
 * A short text with markup, as pieces of one look each. What can't be shown in a paragraph is left out. With
 * `keepsLines` a line typed in a paragraph stays one; between paragraphs a line feed means nothing.
 */
export function richText(html: string, keepsLines = false): Run[] {
  const runs: Run[] = [];
  const open: Look[] = [];
  let written = '';
  // Starts true so that the first write adds a run; the other branch of `write` needs one to
  // append to.
  let hasNewLook = true;
  let atEdge = true;
  const write = (text: string) => {
    if (!text) return;
    written += text;
    if (hasNewLook) runs.push({ ...Object.assign({}, ...open), text });
    else runs[runs.length - 1].text += text;
    hasNewLook = false;
    atEdge = false;
  };
  // Called at both ends of a block, yet gives one line feed: "<p>One</p><p>Two</p>" writes it when
  // the first closes, and the second finds it there. `atEdge` is set last because `write` clears
  // it.
  const newLine = () => {
    if (written && !written.endsWith('\n')) write('\n');
    atEdge = true;
  };
  const isAtBlank = () => /(^|[ \n])$/.test(written);
  const writeBlank = () => {
    if (!isAtBlank()) write(' ');
  };
  const parser = new Parser({
    onopentag(name, { href }) {
      if (name === 'br') write('\n');
      if (isBlock(name)) newLine();
      if (name === 'li') write('• ');
      if (name === 'img') writeBlank();
      hasNewLook = true;
      // Every tag pushes an entry, if only an empty one, since every closing pops one. Skipping
      // plain tags would end an outer tag's look too early.
      open.push(name === 'a' && href ? { link: href } : (looks[name] ?? {}));
    },
    ontext(text) {
      const words = keepsLines
        ? text
            .replace(/[ \t\r]*\n[ \t]*/g, '\n')
            .replace(/[ \t]+/g, ' ')
            .replace(atEdge ? /^[ \n]+/ : '', '')
        : text.replace(/[ \t\r\n]+/g, ' ');
      // Blanks can meet across tags: in "a <b> b</b>" the second text loses its blank because the
      // first ended in one.
      write(isAtBlank() ? words.replace(/^ /, '') : words);
    },
    onclosetag(name) {
      open.pop();
      hasNewLook = true;
      if (name === 'td' || name === 'th') write(' ');
      if (isBlock(name)) newLine();
    },
  });
  parser.end(cleanHtml(asHtml(html)).body);
  // Blank runs go before trimming, so what is left at either end has words in it. Markup without
  // any words gives an empty list.
  while (runs.length > 0 && !runs[runs.length - 1].text.trim()) runs.pop();
  while (runs.length > 0 && !runs[0].text.trim()) runs.shift();
  if (runs.length > 0) {
    runs[0].text = runs[0].text.trimStart();
    runs[runs.length - 1].text = runs[runs.length - 1].text.trimEnd();
  }
  return runs;
}
