/** When a service is due: the occurrences of its schedules in a window of time. */
import type { ServiceDay } from '../src/core/types/careTracker';
import { at, DAY, later, startOfDay, type Wall } from './clock';
import { Refusal } from './http/answer';
import type { Check } from './http/checks';
import { type CareService, KIND, type Schedule } from './seeds/care';

/**
 * Turns schedules into moments. occurrencesOf walks a window day by day, lets isDue decide whether
 * a schedule falls on that day, and adds the time of the schedule or its shift. The helpers must
 * be given the same today, since the days that daysOf names and the days that isDue accepts both
 * hang on it. Dates are built and read through their UTC fields throughout; local getters could
 * land on another day. The check moment turns texts from requests into such dates.
 */
export interface Window {
  from: Wall;
  to: Wall;
}

export interface Occurrence {
  schedule: Schedule;
  /** The day and time it is planned for; midnight when it has no time. */
  moment: Wall;
}

const MOMENT = /^(\d{1,2})\/(\d{1,2})\/(\d{4}) (\d{1,2})(?::(\d{2}))?(?::\d{2})? ?([AP]M)?$/i;
const ISO_MOMENT = /^(\d{4})-(\d{1,2})-(\d{1,2}) (\d{1,2}):(\d{2})(?::\d{2})?$/;

/** Reads the date-times the app writes: "3/7/2025 12:00AM", "03/07/2025 12 AM", "2025-3-7 22:00:00". */
function readMoment(text: string): Wall | undefined {
  const iso = ISO_MOMENT.exec(text);
  // Puts the ISO parts into the order of the other pattern, month first; the leading blank takes
  // the place of the whole match. If neither pattern fits, year is undefined.
  const [, month, day, year, hour, minute = '0', half] =
    MOMENT.exec(text) ?? (iso ? ['', iso[2], iso[3], iso[1], iso[4], iso[5]] : []);
  if (!year) return undefined;
  // The remainder turns 12 into 0 before the afternoon is added: 12 AM gives 0, 12 PM gives 12 and
  // 3 PM gives 15.
  const hours = half ? (Number(hour) % 12) + (half.toUpperCase() === 'PM' ? 12 : 0) : Number(hour);
  if (hours > 23 || Number(minute) > 59) return undefined;
  const wall = new Date(Date.UTC(Number(year), Number(month) - 1, Number(day), hours, Number(minute)));
  // Date.UTC rolls impossible days over instead of failing: 2/30 becomes a day in March, and the
  // changed month gives it away.
  return wall.getUTCMonth() === Number(month) - 1 ? wall : undefined;
}

export const moment: Check<Wall> = (value, name) => {
  const wall = typeof value === 'string' ? readMoment(value) : undefined;
  if (!wall) throw new Refusal(400, `${name} must be a date and time`);
  return wall;
};

/** Schedules that name a day of the month or year name today's, so that the seeds are due whenever they are tried. */
export function daysOf({ kind }: Schedule, today: Wall): ServiceDay[] {
  const day = (number: number, rest: Partial<ServiceDay> = {}) => ({
    day: number,
    month: 0,
    apartUnit: 0,
    apart: 0,
    times: 0,
    ...rest,
  });
  switch (kind) {
    case KIND.weekdays:
      return [1, 2, 3, 4, 5, 6, 7].map((one) => day(one));
    case KIND.monthDay:
      return [day(today.getUTCDate())];
    case KIND.everyDays:
      return [day(2)];
    case KIND.yearly:
      return [day(today.getUTCDate(), { month: today.getUTCMonth() + 1 })];
    case KIND.range:
      return [day(1, { apartUnit: 1, apart: 4, times: 3 })];
    default:
      return [];
  }
}

/**
 * Twenty days back is a multiple of the two-day step, so such a schedule is due today: 20 % 2 = 0,
 * but 19 % 2 = 1 yesterday.
 */
export const startOf = ({ kind }: Schedule, today: Wall): Wall =>
  kind === KIND.everyDays ? later(startOfDay(today), -20 * DAY) : new Date(Date.UTC(2024, 0, 1));

/** A range schedule covers the month around today. */
export const rangeOf = (today: Wall) => ({
  start: new Date(Date.UTC(today.getUTCFullYear(), today.getUTCMonth(), 1)),
  end: new Date(Date.UTC(today.getUTCFullYear(), today.getUTCMonth() + 1, 0)),
});

function isDue(schedule: Schedule, day: Wall, today: Wall): boolean {
  const days = daysOf(schedule, today);
  switch (schedule.kind) {
    case KIND.monthDay:
      return days[0].day === day.getUTCDate();
    case KIND.everyDays:
      return (day.getTime() - startOf(schedule, today).getTime()) % (days[0].day * DAY) === 0;
    case KIND.yearly:
      return days[0].day === day.getUTCDate() && days[0].month === day.getUTCMonth() + 1;
    case KIND.once:
      return day.getTime() === startOfDay(today).getTime();
    case KIND.range: {
      const { start, end } = rangeOf(today);
      // Both bounds are midnights and both count; end is day 0 of the next month, which is the
      // last day of this one.
      return day >= start && day <= end;
    }
    default:
      return true;
  }
}

export const isTimed = ({ kind }: Schedule) => ![KIND.asNeeded, KIND.anytime, KIND.range].includes(kind as 0);

export function occurrencesOf(
  service: CareService,
  { from, to }: Window,
  today: Wall,
  shifts: { id: number; startTime: string }[],
): Occurrence[] {
  const first = startOfDay(from);
  return service.schedules.flatMap((schedule) => {
    // Untimed kinds give at most one occurrence a window, judged by its first day and set at
    // midnight, even if the window opens later.
    if (!isTimed(schedule)) return isDue(schedule, first, today) ? [{ schedule, moment: first }] : [];
    // An empty time falls through to the start of the shift, and without a known shift to
    // midnight.
    const time = schedule.time || shifts.find(({ id }) => id === schedule.shiftId)?.startTime || '00:00';
    const found: Occurrence[] = [];
    for (let day = first; day <= to; day = later(day, DAY)) {
      const planned = at(day, time);
      // The start of the window counts and its end does not, so adjoining windows never share an
      // occurrence. From 22:00 to 06:00 the next day, both days are visited: 23:00 is found on the
      // first, 05:00 on the second, and 06:00 is left to the following window.
      if (isDue(schedule, day, today) && planned >= from && planned < to) found.push({ schedule, moment: planned });
    }
    return found;
  });
}
