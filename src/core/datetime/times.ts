/** Forms of dates and times that the older requests send and expect, each exactly as it stands. */
import moment from 'moment-timezone';
import { writeDate, type DateInput } from './format';
import { known } from './known';

const two = (part: number | string) => String(part).padStart(2, '0');

/** Today as 2024-3-5. */
export const getDateToday = (): string => writeDate(undefined, 'YYYY-M-D');
/** Today as 3/5/2024. */
export const getDateTodayFull = (): string => writeDate(undefined, 'M/D/YYYY');
/** A date as 3/5/2024. */
export const getDateTodayFullPass = (date: DateInput): string => writeDate(date, 'M/D/YYYY');

/** Now as 9:05 AM. */
export const currentTime = (): string => writeDate(undefined, 'h:mm A');

/** The moment at which a clock five hours behind UTC, all year, shows the text. No text is no moment. */
export const setdate = (text?: string | null): Date =>
  known(moment.parseZone(text ?? null))
    .utcOffset(-300, true)
    .toDate();

/** "14:30" as "2:30 PM", "14:30:10" as "2:30:10 PM"; any other text stays as it is. */
export function tConvert(time: string): string {
  const parts = /^([01]\d|2[0-3])(:[0-5]\d(?::[0-5]\d)?)$/.exec(time);
  if (!parts) return time;
  const hour = Number(parts[1]);
  return `${hour % 12 || 12}${parts[2]} ${hour < 12 ? 'AM' : 'PM'}`;
}

/** "14:30:00" as "02:30 PM"; nothing for a time that is missing. */
export function tConv24(time: string | null | undefined): string {
  if (!time) return '';
  const hour = Number(time.slice(0, 2));
  return `${two(hour % 12 || 12)}${time.slice(2, 5)} ${hour < 12 ? 'AM' : 'PM'}`;
}

/** "2:30 PM" as "14:30", "9:05 AM" as "9:05". Only capitals mean the afternoon. */
export function convertTime12to24(time: string): string {
  const [clock, marker] = time.split(' ');
  const [written, minutes] = clock.split(':');
  const hour = written === '12' ? '00' : written;
  return `${marker === 'PM' ? Number(hour) + 12 : hour}:${minutes}`;
}

/** "14:5" as "02:05:00", without a word on morning or afternoon. */
export function converTime(time: string): string {
  const [hour, minutes] = time.split(':').map(Number);
  return `${two(hour > 12 ? hour - 12 : hour)}:${two(minutes)}:00`;
}

/** Minutes from midnight of "14:05", "14:05:00", "2:05 PM", "02:05PM" or "2 PM"; NaN when it is no time. */
export function minutesOfDay(text: string | null | undefined): number {
  const parts = /^(\d{1,2})(?::(\d{1,2}))?(?::\d{1,2})?\s*([AP]M)?$/i.exec(text?.trim() ?? '');
  if (!parts) return NaN;
  const [, hour, minutes = '0', half] = parts;
  const hours = half ? (Number(hour) % 12) + (half.toUpperCase() === 'PM' ? 12 : 0) : Number(hour);
  return hours < 24 && Number(minutes) < 60 ? hours * 60 + Number(minutes) : NaN;
}

/** Whole years from a moment until now; nothing when there is no such moment. */
export function wholeYearsSince(date: Date): number | undefined {
  const years = moment().diff(date, 'years');
  return Number.isNaN(years) ? undefined : years;
}
