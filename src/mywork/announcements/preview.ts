/** An announcement's text in a line or two, without its markup. */
import { withoutTags } from '../../core/markup';

const SMILE = '&#128522;';
const EMOJI =
  /[\u2300-\u23FF\u2600-\u27BF\u2B06\u2B50\u{1F004}-\u{1F0CF}\u{1F170}-\u{1F251}\u{1F300}-\u{1F3FF}\u{1F400}-\u{1F64F}\u{1F680}-\u{1F7FF}\u{1F800}-\u{1F9FF}]/gu;

/** What HTML makes of the numbers 128 to 159: old word processors give an apostrophe 146. A blank has no character. */
const OLD_CHARACTERS = '€ ‚ƒ„…†‡ˆ‰Š‹Œ Ž  ‘’“”•–—˜™š›œ žŸ';
const isNone = (number: number) => number === 0 || number > 0x10ffff || (number >= 0xd800 && number <= 0xdfff);

const character = (_reference: string, code: string) => {
  const number = Number(code);
  const old = OLD_CHARACTERS[number - 128]?.trim();
  return old || String.fromCodePoint(isNone(number) ? 0xfffd : number);
};

export const stripHtml = (html?: string | null): string =>
  withoutTags(
    (html ?? '')
      .replace(SMILE, '')
      .replace(/&#(\d+);/g, character)
      .replace(/\u00A0/g, ' '),
  )
    .replace(/\s+/g, ' ')
    .replace(EMOJI, '[EMOJI]')
    .trim();
