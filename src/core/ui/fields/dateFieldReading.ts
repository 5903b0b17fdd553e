import { readDate, toDateOrNull, writeDate } from '../../datetime/format';
import { isEmpty } from '../../helpers';

export type DateFieldValue = string | Date | null | undefined | false;

/** A date has no members, so it has to be looked for before the emptiness test. */
export const hasValue = (value: DateFieldValue): value is string | Date =>
  value instanceof Date || (Boolean(value) && !isEmpty(value));

const reported = (read: Date | null, value: unknown): Date | null => {
  if (!read) console.log('Invalid date passed to component:', value);
  return read;
};

const usable = (date: Date): Date | null => (Number.isNaN(date.getTime()) ? null : date);

/** "MM/DD/YYYY", also with a 24-hour time behind it. */
export function readFieldDate(value: DateFieldValue): Date | null {
  if (!hasValue(value)) return null;
  return reported(value instanceof Date ? usable(value) : readDate(value, 'MM/DD/YYYY HH:mm:ss'), value);
}

/** "2:30 PM" and "14:30", today; the current time when there is none. */
export function readFieldTime(value: DateFieldValue): Date {
  if (!hasValue(value)) return new Date();
  if (value instanceof Date) return reported(usable(value), value) ?? new Date();
  return reported(readDate(value, /[ap]m/i.test(value) ? 'hh:mm A' : 'HH:mm'), value) ?? new Date();
}

const ZONE_BEHIND_TIME = /(:\d\d(?:\.\d+)?(?:\s*[ap]m)?)\s*(?:Z|[A-Z]{3,5}|[+-]\d\d(?::?\d\d)?)$/i;
const TIMES_ALONE = ['h:mm A', 'hh:mm A', 'H:mm', 'HH:mm', 'HH:mm:ss'];

/**
 * A date, a time or both, exactly as written: records hold wall-clock time, whatever zone a server puts behind it.
 * A time alone is today's. Nothing for what can't be read, so that nobody takes today for a stored date.
 */
export function readWallTime(value: DateFieldValue): Date | null {
  if (!hasValue(value)) return null;
  if (value instanceof Date) return usable(value);
  const text = value.trim().replace(ZONE_BEHIND_TIME, '$1');
  return toDateOrNull(text) ?? readDate(text, TIMES_ALONE, { strict: true });
}

const CLOCK = /(\d{1,2}:\d\d)[\d:.]*(\s*[ap]m)?/i;

/**
 * The time of day alone, on 1 January whatever day the text names: on the day on which clocks go forward an hour is
 * missing, and its times would move on.
 */
export function readTimeOfDay(value: DateFieldValue): Date | null {
  // In the year 1 the servers have no day, but a time can stand behind it. Its very beginning is no time either.
  const read = readWallTime(typeof value === 'string' ? value.replace(/^\s*0001-(?!01-01T00:00:00)/, '2001-') : value);
  if (!read) return null;
  const written = typeof value === 'string' && CLOCK.exec(value);
  const time = written ? [written[1], written[2]?.trim()].filter(Boolean).join(' ') : writeDate(read, 'HH:mm');
  return toDateOrNull(`01/01/2024 ${time}`);
}

interface TimeWindow {
  /** Now when not given. */
  reference?: string | Date | null;
  allowPast?: boolean;
  allowFuture?: boolean;
}

/** Why a time may not be chosen, or nothing. */
export function timeWindowTest(time: Date, { reference, allowPast, allowFuture }: TimeWindow): string | null {
  const limit = (reference && toDateOrNull(reference)) || new Date();
  if (time > limit && !allowFuture) return 'Future Time Not Allowed.';
  if (time < limit && !allowPast) return 'Past Time Not Allowed.';
  return null;
}
