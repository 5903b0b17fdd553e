/** A day that nobody chose is today's: it moves on with the calendar. */
import { formatDateToString } from '../core/datetime';
import type { AttendanceFilters } from './filters';

/** The day that was today when a record with it was last seen. */
let lastToday = '';

export const seesDay = ({ date1 }: AttendanceFilters) => {
  if (date1 === formatDateToString()) lastToday = date1;
  else if (date1 !== lastToday) lastToday = '';
};

/** The record on today, if its day was only left over; else nothing. `always` leaves no other day either. */
export function movedOn(filters: AttendanceFilters, always = false): AttendanceFilters | undefined {
  const date1 = formatDateToString();
  return filters.date1 !== date1 && (always || filters.date1 === lastToday) ? { ...filters, date1 } : undefined;
}
