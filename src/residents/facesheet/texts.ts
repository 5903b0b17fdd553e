/** How the values of a facesheet are written. What is not there reads "--". */
import { genderName } from '../../base/residentRules';
import { writeDate } from '../../core/datetime';
import { readWallTime } from '../../core/ui/fields/dateFieldReading';
import { withoutTags } from '../../core/markup';
import { NONE } from '../../core/careTexts';
import type { Id } from '../../core/userInfo';

type Shown = string | number | null | undefined;

/** The servers send some texts as numbers. */
const written = (text: Shown): string => (typeof text === 'number' ? String(text) : (text ?? ''));

export const renderText = (text: Shown): string => written(text).trim() || NONE;

/** One line, whatever white space was typed. */
export const oneLine = (text: Shown): string => renderText(written(text).replace(/\s+/g, ' '));

/** Letters and blanks only. */
export const renderTextInfo = (text: Shown): string =>
  text === 'null' ? NONE : renderText(written(text).replace(/[^A-Za-z ]/g, ''));

/** A day alone, in no zone: also where midnight at Greenwich stands behind it. */
export function dayText(date: string | null | undefined, pattern = 'MMM DD YYYY'): string {
  const day = readWallTime(date);
  return day ? writeDate(day, pattern) : NONE;
}

/** A code without a word leaves the place empty. */
export const genderText = (code: Id | null | undefined): string => (code ? (genderName(code) ?? '') : NONE);

/** Ids as the servers know them; the spelling is theirs too. */
const livingSituations: Record<string, string> = {
  1: 'Assissted Living',
  2: 'Boarding Home',
  3: 'DDA Provider',
  4: 'Domiciliary Care',
  5: 'Foster Family',
  6: 'Friends',
  7: 'Nursing Home',
  8: 'Other Caregiver',
  9: 'Other Family',
  10: 'Parent',
  11: 'Roommate',
  12: 'Self',
  13: 'Sibling',
  14: 'Significant Other',
  15: 'Spouse',
  16: 'Hospital',
  17: 'Residential School',
  18: 'Community Living Group Home',
};

export const livingSituation = (id: Id | null | undefined): string => livingSituations[String(id)] ?? NONE;

const block = '(?:p|br|div|li|ul|ol|table|tr|td|th|h[1-6])';
const blockTags = new RegExp(`(?:\\s*</?${block}(?:\\s[^>]*|/)?>)+`, 'gi');

/** Text without its markup. A "<" that opens no tag, as in "BP < 90", stays. */
export const withoutMarkup = (text: string): string =>
  withoutTags(text.replace(blockTags, '\n'))
    .replace(/&nbsp;/g, ' ')
    .trim();
