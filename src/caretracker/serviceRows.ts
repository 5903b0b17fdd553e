/** What the list of one person's services shows: its categories and the chip of each time. */
import { SCHEDULE } from '../core/constants';
import { formatSchedule, writeKnownDate } from '../core/datetime';
import type { ServiceRow, ServiceTiming } from '../core/types/careTracker';
import { readAdhocDate } from './scheduleText';

/**
 * Builds a test for a row's type. Ids may arrive as text, and includes compares strictly, so '7'
 * has to become 7 first.
 */
const types =
  (...ids: number[]) =>
  ({ typeId }: ServiceRow) =>
    ids.includes(Number(typeId));

/** Type 20 stands under two headings, by its outcome. */
const outcome =
  (id: number) =>
  ({ typeId, outcomeTypeId }: ServiceRow) =>
    Number(typeId) === 20 && outcomeTypeId !== null && Number(outcomeTypeId) === id;

const medical = types(9, 90, 10, 100, 202, 2);
const pcp = types(2669);
const behavioral = types(8, 80, 81, 82, 83);

/**
 * The id lists don't overlap, so a row falls under at most one heading beside All; keep it so when
 * adding an id. An id in no list, such as 200, shows under All alone.
 */
export const categories = [
  { flag: 'allActive', title: 'All', holds: () => true },
  { flag: 'medicalActive', title: 'Medical', holds: medical },
  { flag: 'pcpActive', title: 'PCP', holds: (row: ServiceRow) => pcp(row) || outcome(0)(row) },
  { flag: 'dailylivingActive', title: 'Daily Living', holds: types(1, 7, 70, 71) },
  { flag: 'socialActive', title: 'Social', holds: types(14, 140, 201, 203) },
  { flag: 'behavioralActive', title: 'Behavioral', holds: (row: ServiceRow) => behavioral(row) || outcome(1)(row) },
  { flag: 'othersActive', title: 'Others', holds: types(-1, 5, 6, 11, 12) },
] as const;

/**
 * Derived from the list, so a new category extends the type by itself; this needs the list to stay
 * constant.
 */
export type CategoryFlag = (typeof categories)[number]['flag'];

/**
 * The first rule that fits decides the text, so the order of the checks is the precedence.
 */
export function checkAndDisplayShift(timing: ServiceTiming): string {
  if (timing.scheduleType === SCHEDULE.AS_NEEDED) return 'As Needed';
  // Returns even when the date is missing; an ad hoc time never falls back to its shift or time.
  if (timing.scheduleType === SCHEDULE.AD_HOC)
    return writeKnownDate(readAdhocDate(timing.adhocDate), 'D/M/YYYY hh:mm a');
  if (timing.serviceShift) return timing.serviceShift;
  if (timing.serviceTime) return timing.serviceTime;
  // Reached only without a shift and a time, so the range is the last resort before the fixed
  // text.
  if (timing.scheduleType === SCHEDULE.DATE_RANGE)
    return formatSchedule(timing.scheduleRangeStart, timing.scheduleRangeEnd);
  return 'Not specified';
}

type ChipLook = 'provided' | 'open' | 'closed';

/** A date range can be closed for charting before its service was given. */
export function chipLook({ scheduleType, isProvided, isChartingAllowed }: ServiceTiming): ChipLook {
  // Comes first, because a range that was provided and is closed for charting would otherwise look
  // closed.
  if (isProvided) return 'provided';
  return scheduleType === SCHEDULE.DATE_RANGE && !isChartingAllowed ? 'closed' : 'open';
}
