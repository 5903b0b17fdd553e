/**
 * The time card's dates. The servers' texts are the location's clock and are read by their digits, whatever zone they
 * name; nothing here is moved between zones.
 */
import { readDate, removeDays, writeDate, writeKnownDate } from '../core/datetime';

export { getDateFormat } from '../core/datetime';

const SERVER = 'YYYY-MM-DD HH:mm:ss';
/** Of the forms: "03/07/2025 2:05 PM". */
const ENTERED = 'MM/DD/YYYY hh:mm A';

type DateText = string | null | undefined;

export const formatDateStringToDate = (text: DateText, pattern = 'YYYY-MM-DD HH:mm'): Date | null =>
  readDate(text, pattern);

/** "03/07/2025 2:05 PM" as "2025-03-07 14:05:00". */
export const convertDateTimeTo24HourFormat = (text: string): string => writeDate(readDate(text, ENTERED), SERVER);

/** A server's text as "03/07/2025 2:05 PM"; nothing for a missing one. */
export const formatDateTimeToString = (text: DateText): string =>
  writeKnownDate(readDate(text, SERVER), 'MM/DD/YYYY h:mm A');

/** The weekday of a text in the form "MM/DD/YYYY HH:mm". */
export const getDayFromDate = (text: string): string => writeDate(readDate(text, 'MM/DD/YYYY HH:mm'), 'dddd');

export const addDaysToInputDate = (date: Date, days: number): string =>
  writeDate(removeDays(date, -days), 'MM/DD/YYYY');

/** 1 when the first is the earlier one, -1 when it is the later one. */
export function compareDateTime(first: DateText, other: DateText): 1 | -1 | 0 {
  const [one, two] = [readDate(first, SERVER), readDate(other, SERVER)];
  if (!one || !two || one.getTime() === two.getTime()) return 0;
  return one < two ? 1 : -1;
}

const HOUR = 3_600_000;
const MINUTE = 60_000;

/** Whether a time picked at `since` is yesterday's by now. Just after midnight it still belongs to the shift. */
export function isOfYesterday(since: DateText, now: Date): boolean {
  const picked = formatDateStringToDate(since);
  if (!picked) return false;
  return writeDate(picked, 'MM/DD/YYYY') !== writeDate(now, 'MM/DD/YYYY') && now.getTime() - picked.getTime() > HOUR;
}

/** Whether a time card was begun by a later clock-in than the entered one: agencies may round the minutes. */
export function isLaterCard(clockInDate: DateText, entered: string): boolean {
  const [begun, sent] = [readDate(clockInDate, SERVER), readDate(entered, ENTERED)];
  return Boolean(begun && sent) && begun!.getTime() - sent!.getTime() > HOUR;
}

const between = (start: string, end: string): number => {
  const [from, to] = [start, end].map((text) => readDate(text, 'MM/DD/YYYY HH:mm:ss'));
  return from && to ? to.getTime() - from.getTime() : NaN;
};

export const timeDifferenceHours = (start: string, end: string): number => between(start, end) / HOUR;

/** "8h 30m"; "0m" when the end is not later. */
export function timeDifference(start: string, end: string): string {
  const length = Math.max(0, between(start, end) || 0);
  const [hours, minutes] = [Math.floor(length / HOUR), Math.floor((length % HOUR) / MINUTE)];
  return [hours > 0 && `${hours}h`, minutes > 0 && `${minutes}m`].filter(Boolean).join(' ') || '0m';
}
