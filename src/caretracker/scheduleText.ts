/** How a schedule entry is written on the service's own screen and on a log's. */
import { SCHEDULE } from '../core/constants';
import { formatSchedule, tConv24, toDateOrNull, writeDate, writeKnownDate } from '../core/datetime';
import type { ServiceScheduleEntry } from '../core/types/careTracker';

type Slot = Pick<ServiceScheduleEntry, 'schTypeId' | 'shiftName' | 'schTime' | 'adhocDate'>;

export const readAdhocDate = (text: string | null | undefined): Date | null => toDateOrNull(text ?? null);

/** What stands for the time of an entry that has no fixed one. */
function slotText({ schTypeId, shiftName, schTime, adhocDate }: Slot, adhocPattern: string): string {
  // The order decides: a shift name hides schTime, and both count only for types above 0.
  if (schTypeId > 0 && shiftName) return shiftName;
  if (schTypeId > 0 && schTime) return tConv24(schTime);
  if (schTypeId === SCHEDULE.AD_HOC) {
    const date = readAdhocDate(adhocDate);
    return date ? writeDate(date, adhocPattern) : '';
  }
  // An as-needed entry that has a readable date gets no text here.
  if (schTypeId === SCHEDULE.AS_NEEDED) return readAdhocDate(adhocDate) ? '' : 'As Needed';
  return schTypeId >= -1 ? 'Not Specified' : '';
}

export function scheduleText(entry: ServiceScheduleEntry): string {
  // Comes first, so a range is shown even when the entry also has a scheduleTime.
  if (entry.schTypeId === SCHEDULE.DATE_RANGE) return formatSchedule(entry.scheduleRangeStart, entry.scheduleRangeEnd);
  const date = writeKnownDate(entry.adminDate, 'MM/DD/YYYY');
  // Stays empty without a known date, which avoids a pair of empty brackets.
  const day = date && `(${date})`;
  if (entry.scheduleTime) return `${tConv24(entry.scheduleTime)}  ${day}`;
  // An ad hoc entry already has its own date in the slot text, so the day is left out.
  return `${slotText(entry, 'MM/DD/YYYY hh:mm a')}  ${entry.schTypeId === SCHEDULE.AD_HOC ? '' : day}`;
}

type LogSlot = Slot & Pick<ServiceScheduleEntry, 'scheduleTime' | 'shiftStartTime' | 'shiftEndTime'>;

export function logScheduleText(entry: LogSlot, adhocPattern = 'M/D/YYYY hh:mm A'): string {
  if (entry.scheduleTime) return tConv24(entry.scheduleTime);
  const { shiftStartTime: start, shiftEndTime: end } = entry;
  // Added only when both ends are known: "Morning" with 07:00 and 15:00 becomes "Morning | 07:00
  // AM - 03:00 PM".
  const shift = start && end ? ` | ${tConv24(start)} - ${tConv24(end)}` : '';
  return slotText(entry, adhocPattern) + shift;
}

/**
 * As logScheduleText, but with the dates of a range, and with an ad hoc date padded, as in
 * "03/07/2025 02:30 pm" instead of "3/7/2025 02:30 PM".
 */
export const chartingScheduleText = (entry: ServiceScheduleEntry): string =>
  entry.schTypeId === SCHEDULE.DATE_RANGE
    ? formatSchedule(entry.scheduleRangeStart, entry.scheduleRangeEnd)
    : logScheduleText(entry, 'MM/DD/YYYY hh:mm a');
