/** Dates as the trips have them: "YYYY-MM-DD HH:mm" from the server, "MM/DD/YYYY" and "h:mm A" in the forms. */
import { currentTime, readDate, writeDate } from '../core/datetime';

export { getDateFormat } from '../core/datetime';

export const SERVER_TIME = 'YYYY-MM-DD HH:mm';
export const DAY = 'MM/DD/YYYY';
export const TIME = 'h:mm A';

export type Segment = 'today' | 'yesterday' | 'thisWeek' | 'lastWeek' | 'thisMonth' | 'lastMonth';
export interface Period {
  startDate: string;
  endDate: string;
}

export const isValidDate = (text: string | null | undefined, format = SERVER_TIME): boolean =>
  readDate(text, format) !== null;

export const getCurrentDate = (format = DAY): string => writeDate(undefined, format);
export function dayAfter(day: string): string {
  const date = readDate(day, DAY);
  date?.setDate(date.getDate() + 1);
  return writeDate(date, DAY);
}
export const getCurrentTime = currentTime;

/** The time of day on the phone's date of today, as a moment; null when it is no time. */
export const momentToday = (time: string): string | null => readDate(time, TIME)?.toISOString() ?? null;

/** The first and last day of a time frame on the phone's calendar. Weeks begin on Sunday. */
export function getDateBySegments(segment: Segment): Period {
  const now = new Date();
  const [year, month, day] = [now.getFullYear(), now.getMonth(), now.getDate()];
  const sunday = day - now.getDay();
  const period = (first: [month: number, day: number], last: [month: number, day: number]): Period => ({
    startDate: writeDate(new Date(year, ...first), DAY),
    endDate: writeDate(new Date(year, ...last), DAY),
  });
  switch (segment) {
    case 'today':
      return period([month, day], [month, day]);
    case 'yesterday':
      return period([month, day - 1], [month, day - 1]);
    case 'thisWeek':
      return period([month, sunday], [month, sunday + 6]);
    case 'lastWeek':
      return period([month, sunday - 7], [month, sunday - 1]);
    case 'thisMonth':
      return period([month, 1], [month + 1, 0]);
    case 'lastMonth':
      return period([month - 1, 1], [month, 0]);
    default:
      return { startDate: 'Invalid date', endDate: 'Invalid date' };
  }
}
