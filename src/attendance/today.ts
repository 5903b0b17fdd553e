/** A day that nobody chose is today's: it moves on with the calendar. */
import { formatDateToString } from '../core/datetime';
import { type AttendanceFilters, blankFilters } from './filters';

/** The day that was today when a record with it was last seen. */
let lastToday = '';

export const seesDay = ({ date1 }: AttendanceFilters) => {
  if (date1 === formatDateToString()) lastToday = date1;
  else if (date1 !== lastToday) lastToday = '';
};

/**
 * The whole of today, if the record's day was only left over; else nothing: a window of yesterday's hours would hide who
 * is here. `always` leaves no other day either.
 */
export function movedOn(filters: AttendanceFilters, always = false): AttendanceFilters | undefined {
  const date1 = formatDateToString();
  if (filters.date1 === date1 || !(always || filters.date1 === lastToday)) return undefined;
  const { fromTime, toTime } = blankFilters();
  return { ...filters, date1, fromTime, toTime };
}
