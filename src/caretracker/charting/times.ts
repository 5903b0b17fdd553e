/**
 * When the service was given. A shift over midnight belongs to two days, so a time of day alone does not say which;
 * and what counts as now is the location's clock, not the phone's.
 */
import { AFTERWARDS } from '../../base/careTrackerRules';
import { SCHEDULE } from '../../core/constants';
import { minutesOfDay, readDate, toDateOrNull, writeDate } from '../../core/datetime';
import type { LogRow, ServiceDay, ServiceWindow } from '../../core/types/careTracker';
import type { ChartingForm } from './form';

const DAY = 24 * 60;

/** An end before the start lies on the next day. */
export function timeTaken(start: string, end: string): { hours: number; minutes: number } {
  const taken = (minutesOfDay(end) - minutesOfDay(start) + DAY) % DAY;
  return { hours: Math.floor(taken / 60), minutes: taken % 60 };
}

/** As "3:35 PM". */
export function addHoursAndMinutesToTime(start: string, hours: number, minutes: number): string {
  const end = (minutesOfDay(start) + hours * 60 + minutes) % DAY;
  const hour = Math.floor(end / 60);
  return `${hour % 12 || 12}:${String(end % 60).padStart(2, '0')} ${hour < 12 ? 'AM' : 'PM'}`;
}

const at = (day: Date, minutes: number) => new Date(day.getFullYear(), day.getMonth(), day.getDate(), 0, minutes);

const readDay = (text: string) => readDate(text, 'MM/DD/YYYY');
const timeIn = (dateTime: string) => minutesOfDay(dateTime.slice(dateTime.indexOf(' ') + 1));

export type Timed = Pick<ChartingForm, 'jumpdate' | 'careTrackerId' | 'selectedSchedule' | 'servicestarttime'> & {
  /** What the service detail showed the service in. */
  serviceWindow?: ServiceWindow;
};

/** The two days of a shift over midnight. */
function nightDays(window: ServiceWindow | undefined): [Date, Date] | undefined {
  const first = window && readDay(window.startDate);
  const last = window && readDay(window.endDate);
  return first && last && first.getTime() !== last.getTime() ? [first, last] : undefined;
}

/** Whether a night is still being charted and the next one hasn't begun. */
export function isNightUnderWay(window: ServiceWindow | undefined, now: Date): boolean {
  const days = nightDays(window);
  if (!days || !window) return false;
  const [, last] = days;
  return now <= at(last, timeIn(window.endDate) + AFTERWARDS) && now < at(last, timeIn(window.startDate));
}

/**
 * The day of the service: in a shift over midnight, the one of its two days on which the start time lies. A saved log
 * stays on its day, unless its start time was changed within such a shift.
 */
export function serviceDay(form: Timed): string {
  const { jumpdate, careTrackerId, selectedSchedule, serviceWindow } = form;
  const start = minutesOfDay(form.servicestarttime);
  const night = nightDays(serviceWindow);
  const log = careTrackerId && selectedSchedule?.careTrackerLog?.find(({ id }) => Number(id) === careTrackerId);
  const saved = log ? toDateOrNull(log.serviceTime) : null;
  if (saved) {
    const isMoved = start !== saved.getHours() * 60 + saved.getMinutes();
    const isDateRange = Number(selectedSchedule?.schTypeId) === SCHEDULE.DATE_RANGE;
    if (!night || !isMoved || isDateRange) return writeDate(saved, 'MM/DD/YYYY');
  }
  if (!night || !serviceWindow) return jumpdate;
  const [first, last] = night;
  if (start >= timeIn(serviceWindow.startDate)) return writeDate(first, 'MM/DD/YYYY');
  if (start <= timeIn(serviceWindow.endDate) + AFTERWARDS) return writeDate(last, 'MM/DD/YYYY');
  return jumpdate;
}

function serviceTimes(form: Timed & Pick<ChartingForm, 'serviceendtime'>): { start: Date; end: Date } | null {
  const day = readDay(serviceDay(form));
  const start = minutesOfDay(form.servicestarttime);
  const end = minutesOfDay(form.serviceendtime);
  if (!day || Number.isNaN(start + end)) return null;
  return { start: at(day, start), end: at(day, end < start ? end + DAY : end) };
}

const LONG = 8;

/**
 * What may be a slip in the times of a new log: a form opens with the hour that it is, also for a day that is past.
 * `opened` is when it did, by the location's clock.
 */
export function doubtOf(
  form: Timed & Pick<ChartingForm, 'serviceendtime' | 'isRefuse'>,
  opened: Date,
): { title: string; message: string; day?: string } | undefined {
  const day = readDay(serviceDay(form));
  if (form.careTrackerId || !day || day >= at(opened, 0)) return undefined;
  const hour = writeDate(opened, 'h:mm A');
  const isUntouched = (time: string) => minutesOfDay(time) === minutesOfDay(hour);
  if (isUntouched(form.servicestarttime)) {
    const date = writeDate(day, 'M/D/YYYY');
    // The time of a refusal is locked.
    const way = form.isRefuse ? 'For today, go back to the list.' : 'Set its time, or go back to the list for today.';
    const message = `This would be charted for ${date}, ${hour}. ${way}`;
    return { title: 'Not today?', message, day: date };
  }
  const { hours } = timeTaken(form.servicestarttime, form.serviceendtime);
  if (hours < LONG || !isUntouched(form.serviceendtime) || nightDays(form.serviceWindow)) return undefined;
  return { title: 'Is the end right?', message: `${hours} hours: the end is still ${hour}.` };
}

const NOTICE = 10 * 60_000;

/** Whether the service ends later than now, and so much later that the person may want an alert. */
export function checkNotifyFuture(
  form: Parameters<typeof serviceTimes>[0],
  now: Date,
): { providingInFuture: boolean; showNotifyCheckBox: boolean } {
  const end = serviceTimes(form)?.end.getTime() ?? -Infinity;
  return { providingInFuture: end > now.getTime(), showNotifyCheckBox: end > now.getTime() + NOTICE };
}

const HOUR = 3_600_000;

/** Services of a date range are given a few times a day, some hours apart. */
export function canGiveService(day: ServiceDay | undefined, logs: LogRow[] | null | undefined, start: Date): boolean {
  if (!day || Number(day.day) !== 1 || Number(day.apartUnit) !== 1) return true;
  const given = (logs ?? [])
    .map(({ serviceTime }) => toDateOrNull(serviceTime ?? null))
    .filter((time): time is Date => time?.toDateString() === start.toDateString());
  if (given.length === 0) return true;
  return (
    given.length < Number(day.times) &&
    given.every((time) => Math.abs(time.getTime() - start.getTime()) >= Number(day.apart) * HOUR)
  );
}

/** The gap that the chosen start would break, in hours. */
export function brokenGap(form: Parameters<typeof serviceTimes>[0]): number | undefined {
  const { selectedSchedule: schedule, careTrackerId } = form;
  if (Number(schedule?.schTypeId) !== SCHEDULE.DATE_RANGE || !schedule?.isChartingAllowed) return undefined;
  const start = serviceTimes(form)?.start;
  const others = schedule.careTrackerLog?.filter(({ id }) => !careTrackerId || Number(id) !== careTrackerId);
  const [day] = schedule.serviceDay ?? [];
  return start && !canGiveService(day, others, start) ? day.apart : undefined;
}
