/** An announcement's text in a line or two, without its markup. */
import { replaceCodePoint } from 'entities/decode';
import { withoutTags } from '../../core/markup';

const SMILE = '&#128522;';
const EMOJI =
  /[\u2300-\u23FF\u2600-\u27BF\u2B06\u2B50\u{1F004}-\u{1F0CF}\u{1F170}-\u{1F251}\u{1F300}-\u{1F3FF}\u{1F400}-\u{1F64F}\u{1F680}-\u{1F7FF}\u{1F800}-\u{1F9FF}]/gu;

/** Old word processors number an apostrophe 146, where HTML has a control character. */
const character = (_reference: string, code: string) => String.fromCodePoint(replaceCodePoint(Number(code)));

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
