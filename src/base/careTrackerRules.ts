/** What the care tracker asks for, worked out from the chosen day, shift and filters; and the order of what it shows. */
import { minutesOfDay, readDate, removeDays, writeDate } from '../core/datetime';
import type { ReadingRange, ServiceDetail, ServiceRow, ServiceWindow } from '../core/types/careTracker';
import { compareBy } from './rows';
import type { Row, ScreenState } from './screenState';

export interface DayAndShift {
  /** As the screen holds it, "3/7/2025" or "03/07/2025". */
  date: string;
  shiftId: number;
  startTime: string;
  endTime: string;
}

const DAY = 'MM/DD/YYYY';
const readDay = (text: string) => readDate(text, text.includes('-') ? 'YYYY-M-D' : DAY);

/** The day as "03/07/2025"; a text that is no date stays as it is. */
export function fullDate(text: string): string {
  const day = readDay(text);
  return day ? writeDate(day, DAY) : text;
}

function moveDay(text: string, days: number): string {
  const day = readDay(text);
  return day ? writeDate(removeDays(day, -days), DAY) : text;
}

/** In minutes: the last entries of a night are written when it is already over. */
export const AFTERWARDS = 2 * 60;

/** Runs over midnight. The whole day, shift 0, never does, however its bounds are written. */
export const isOvernight = ({ shiftId, startTime, endTime }: Omit<DayAndShift, 'date'>): boolean =>
  Number(shiftId) !== 0 && minutesOfDay(startTime) > minutesOfDay(endTime);

/** `now` is the location's time of day. */
export const isStillCharted = (endTime: string, now: string): boolean =>
  minutesOfDay(now) <= minutesOfDay(endTime) + AFTERWARDS;

/**
 * While a night shift is still charted, it is the one that began the day before, unless the next one has begun. `now` is
 * the location's time of day.
 */
export function careWindow(chosen: DayAndShift, now: string): ServiceWindow {
  const { date, startTime, endTime } = chosen;
  const isLastNight = isStillCharted(endTime, now) && minutesOfDay(now) < minutesOfDay(startTime);
  const [first, last] = isOvernight(chosen) ? (isLastNight ? [-1, 0] : [0, 1]) : [0, 0];
  const day = (days: number) => (days ? moveDay(date, days) : date);
  return { startDate: `${day(first)} ${startTime}`, endDate: `${day(last)} ${endTime}` };
}

const chosenId = (id: unknown): number => (id && Number(id) !== -1 ? (id as number) : 0);

/** The stored filters as requests send them; 0 is no choice. */
export function chosenFilters(stored: Row) {
  return {
    programId: chosenId(stored.selectedLocation?.data?.currentId),
    residentId: chosenId(stored.selectedIndividual?.id),
    assignedTo: chosenId(stored.selectedAssignedto?.id),
    serviceId: chosenId(stored.selectedGroupActivity?.id),
  };
}

const byTime = (a: { serviceTime: string }, b: { serviceTime: string }) =>
  minutesOfDay(a.serviceTime) - minutesOfDay(b.serviceTime);

/** Services in a lasting order, each with its times from early to late. */
export const orderServices = (services: ServiceRow[]): ServiceRow[] =>
  services
    .map((service) => {
      const [first] = service.timings ?? [];
      return first?.scheduleType && first.serviceTime
        ? { ...service, timings: [...service.timings].sort(byTime) }
        : service;
    })
    .sort(compareBy('id'));

export const orderSchedules = (service: ServiceDetail): ServiceDetail => ({
  ...service,
  serviceSchedule: [...(service.serviceSchedule ?? [])].sort(compareBy('scheduleTime')),
});

const LIMITS = ['bloodSuger', 'diastolicBP', 'pulse', 'systolicBP', 'temp', 'weight'] as const;
type Limit = `${(typeof LIMITS)[number] | 'o2'}${'Lower' | 'Upper'}Val`;
export type ReadingLimits = Partial<Record<Limit, number>>;

/** The resident's own limits; where one is missing, or all are because the request failed, the usual ones. */
export function readingLimits(range: Partial<ReadingRange>, usual: ScreenState): ReadingLimits {
  const limits: ReadingLimits = {};
  for (const bound of ['LowerVal', 'UpperVal'] as const) {
    for (const name of LIMITS) {
      limits[`${name}${bound}`] = Number(range[`${name}${bound}`]) || usual[`${name}${bound}Default`];
    }
    limits[`o2${bound}`] = Number(range[`o2${bound}`]) || usual[`o2${bound}`];
  }
  return limits;
}
