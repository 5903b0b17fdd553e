/**
 * Reading and writing dates by pattern. Everything outside this folder sees plain `Date`s and texts.
 *
 * Patterns: YYYY, MM or M, MMM (Jan), MMMM, DD or D, dddd (Monday), HH, hh or h, mm, ss, A (AM) or a (am).
 */
import moment from 'moment-timezone';
import { known } from './known';

/** Nothing stands for the current moment; null and unreadable texts for none. */
export type DateInput = Date | number | string | null | undefined;

/** Forms in which dates reach the app without a pattern: the servers' and the date fields' own. */
const OWN_FORMS = ['M/D/YYYY', 'MM/DD/YYYY'].flatMap((day) => [
  day,
  `${day} h:mm A`,
  `${day} hh:mm A`,
  `${day} HH:mm`,
  `${day} H:mm`,
]);

function toMoment(input: DateInput): moment.Moment {
  if (typeof input !== 'string') return known(moment(input));
  const read = moment(input, moment.ISO_8601);
  return known(read.isValid() ? read : moment(input, OWN_FORMS, true));
}

const toDate = (read: moment.Moment): Date | null => (read.isValid() ? read.toDate() : null);

/** Reads a date without a pattern. A text without a zone is local time, also a date alone. */
export const toDateOrNull = (input: DateInput): Date | null => toDate(toMoment(input));
/** For comparing moments, however they are written. */
export const instantOf = (input: DateInput): number | undefined => toDateOrNull(input)?.getTime();

/**
 * Reads a text by a pattern, or by whichever of several fits best. Lenient reading takes the fields in order and
 * skips what stands between them and behind; strict reading wants the text exactly so.
 */
export const readDate = (
  text: string | null | undefined,
  pattern: string | string[],
  { strict = false } = {},
): Date | null => (text ? toDate(known(moment(text, pattern, strict))) : null);

export const writeDate = (input: DateInput, pattern: string): string => toMoment(input).format(pattern);

/** A text of one pattern in another, or a date written so. What can't be read gives "Invalid date". */
export const getDateFormat = (
  value: string | Date | null | undefined,
  pattern = 'YYYY-MM-DD HH:mm',
  wanted = 'MM/DD/YYYY HH:mm:ss',
): string => writeDate(value instanceof Date ? value : readDate(value, pattern), wanted);

/** How long ago, in words. */
export const timeAgo = (input: DateInput): string => {
  const moment = toMoment(input);
  return moment.isValid() ? moment.fromNow() : '';
};

export const formatDateToString = (input?: DateInput): string => writeDate(input, 'MM/DD/YYYY');
/** Nothing for a date that is missing or can't be read: without one the others write today's. */
export const writeKnownDate = (input: DateInput, pattern: string): string =>
  input && toDateOrNull(input) ? writeDate(input, pattern) : '';
export const dateText = (input: DateInput): string => writeKnownDate(input, 'MM/DD/YYYY');
export const formatDateTimeToString = (input?: DateInput): string => writeDate(input, 'MM/DD/YYYY h:mm A');
export const formatTimeToString = (input?: DateInput): string => writeDate(input, 'h:mm A');

/** The start with its weekday, and the time at which a span after it ends. Unit 1 is minutes, another one hours. */
export function formatDayDateTimeToString(start?: DateInput, amount?: number | string, unit?: number): string {
  const from = toMoment(start);
  const to = unit ? from.clone().add(Number(amount), unit === 1 ? 'minutes' : 'hours') : from;
  return `${from.format('dddd MM/DD/YYYY h:mm A')} - ${to.format('h:mm A')}`;
}

type Count = number | string;

/** Counts come from text fields too: the leading digits count, and no digits move nothing. */
const whole = (count: Count): number => parseInt(String(count), 10) || 0;
const moved = (count: number, unit: 'days' | 'months'): string => moment().add(count, unit).format('YYYY-MM-DD');

export const addDaysToDate = (count: Count): string => moved(whole(count), 'days');
export const substractDaysFromDate = (count: Count): string => moved(-whole(count), 'days');
export const addMonthsToDate = (count: Count): string => moved(whole(count), 'months');
export const substractMonthsFromDate = (count: Count): string => moved(-whole(count), 'months');

/** The date moved back by whole days. */
export const removeDays = (date: Date, days: number): Date => moment(date).subtract(days, 'days').toDate();

/** Whether the moment lies before now. */
export const checkDateCompare = (input?: DateInput): true | undefined => toMoment(input).isBefore() || undefined;

export const getCurrentDate = (): Date => new Date();
export const getCurrentTime = (): Date => new Date();
