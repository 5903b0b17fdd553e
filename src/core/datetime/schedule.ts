/** The rules on scheduled care. All dates are the phone's own time. */
import moment from 'moment-timezone';
import { SCHEDULE } from '../constants/careTracker';
import { sameId } from '../helpers';
import type { ResidentPrograms } from '../types/people';
import type { Id, UserInfo } from '../userInfo';

export interface ServiceSchedule {
  schTypeId: Id;
  /** Weekdays, days of the month, the interval or the month and day, by the kind of schedule. */
  serviceDay?: { day?: Id; month?: Id }[] | null;
  /** The occurrence looked at. */
  adminDate?: string | null;
  adhocDate?: string | null;
  startedOn?: string | null;
  /** A date before 1970 means that the schedule does not stop. */
  stoppedOn?: string | null;
}
export interface Assignment {
  userId?: number | null;
  roleId?: number | null;
}

/** Where tasks and care differ. */
interface DueRules {
  /** Every N days is counted from the day on which the schedule began, not from its hour. */
  fromWholeDay?: boolean;
  /** An ad hoc occurrence without a readable day, or dated before 1970, is never past due. */
  datedOnly?: boolean;
}

const read = (text?: string | null) => moment(text ?? null, moment.ISO_8601);

/** Whether the schedule has begun, and not stopped, when the day begins. */
function runsOn(day: moment.Moment, { startedOn, stoppedOn }: ServiceSchedule): boolean {
  const start = read(startedOn);
  const stop = read(stoppedOn);
  if (!start.isValid() || start.isAfter(day)) return false;
  return stop.valueOf() < 0 || (stop.valueOf() > 0 && day.isBefore(stop));
}

/** The time at which the schedule is due on the occurrence's day, if it is. */
function dueTime(schedule: ServiceSchedule, { fromWholeDay, datedOnly }: DueRules): moment.Moment | undefined {
  const time = read(schedule.adminDate);
  const day = time.clone().startOf('day');
  if (!runsOn(day, schedule)) return undefined;
  const days = schedule.serviceDay ?? [];
  const [first] = days;
  const isDue = () => {
    switch (Number(schedule.schTypeId)) {
      case SCHEDULE.WEEKLY:
        return days.some((entry) => entry.day != null && Number(entry.day) % 7 === day.day());
      case SCHEDULE.MONTHLY:
        return days.some((entry) => entry.day === day.date());
      case SCHEDULE.EVERY_N_DAYS: {
        // Counted by the calendar: the night in which the clocks change is a whole day too.
        const start = read(schedule.startedOn);
        return day.diff(fromWholeDay ? start.startOf('day') : start, 'days') % Number(first?.day) === 0;
      }
      case SCHEDULE.YEARLY:
        return Number(first?.month) === day.month() + 1 && Number(first?.day) === day.date();
      default:
        return false;
    }
  };
  if (Number(schedule.schTypeId) === SCHEDULE.AD_HOC) {
    const once = read(schedule.adhocDate);
    return datedOnly && !(time.isValid() && once.valueOf() > 0) ? undefined : once;
  }
  return isDue() ? time : undefined;
}

/** -1 the occurrence's due time has passed, 1 it may be charted, 3 the service is assigned neither to this person nor to any role. */
export function CanProcessService(
  service: { serviceStaff?: Assignment[] | null },
  schedule: ServiceSchedule,
  loginId?: Id | null,
  rules: DueRules = {},
): -1 | 1 | 3 {
  if (dueTime(schedule, rules)?.isBefore(moment())) return -1;
  const isAssigned = service.serviceStaff?.some(
    ({ userId, roleId }) => (Number(userId) > 0 && sameId(userId, loginId)) || Number(roleId) > 0,
  );
  return isAssigned ? 1 : 3;
}

export const isProvidedByMe = (log: { updatedBy?: Id | null }, profile: UserInfo): boolean =>
  sameId(log.updatedBy, profile.loginId);

/** Before the profile has arrived its ids are missing, and nobody is assigned by a missing id. */
export const isProvidedByMeOrRole = (staff: Assignment[] | null | undefined, profile: UserInfo): boolean =>
  !!staff?.some(
    ({ userId, roleId }) => (!!userId && userId === profile.loginId) || (!!roleId && roleId === profile.roleId),
  );

export function doResidentHasProgram(
  residents: ResidentPrograms[] | null | undefined,
  programId: Id,
  residentId: Id,
): boolean {
  const id = parseInt(String(residentId), 10);
  const found = residents?.find((entry) => entry.residentId === id);
  return !!found?.programs?.some((program) => String(program) === String(programId));
}

/** "5 Mar", "1 - 31 Mar", "28 Feb - 3 Mar" or "30 Dec 2023 - 2 Jan 2024"; "" when an end can't be read. */
export function formatSchedule(start?: string | null, end?: string | null): string {
  const from = read(start);
  const to = read(end);
  if (!from.isValid() || !to.isValid()) return '';
  if (from.isSame(to, 'day')) return from.format('D MMM');
  if (from.isSame(to, 'month')) return `${from.format('D')} - ${to.format('D MMM')}`;
  const pattern = from.isSame(to, 'year') ? 'D MMM' : 'D MMM YYYY';
  return `${from.format(pattern)} - ${to.format(pattern)}`;
}
