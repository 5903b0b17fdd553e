/** Until when time may still be entered into the previous pay period, and by whom. */
import { APP, ROLES } from '../core/constants';
import { readDate } from '../core/datetime';
import type { UserInfo } from '../core/userInfo';
import { addDaysToInputDate, formatDateStringToDate } from './dates';

/** Whether the person has the view right of a module. */
export type Holds = (moduleId: number) => boolean;

export const isSystemOwner = ({ roleId }: UserInfo): boolean => roleId === ROLES.Owner;

function limitOf(profile: UserInfo, holds: Holds): [days?: number | null, time?: string | null] {
  if (holds(APP.CAN_APPROVE_TIME_CARD)) return [profile.timeCardApproveDayLimit, profile.timeCardApproveTimeLimit];
  if (holds(APP.TIME_SHEET_REVIEW)) return [profile.timeCardReviewDayLimit, profile.timeCardReviewTimeLimit];
  return [profile.timeCardSubmitDayLimit, profile.timeCardSubmitTimeLimit];
}

/** Whether somebody may clock in at the chosen time. A date or limit that is not known refuses nothing. */
export function isClockInAllowed(chosen: Date, now: Date, profile: UserInfo, holds: Holds): boolean {
  if (holds(APP.TIMECARD_FULLACCESS)) return true;
  const start = formatDateStringToDate(profile.prevPayPeriodStartDate, 'YYYY-MM-DD HH:mm:ss');
  const end = formatDateStringToDate(profile.prevPayPeriodEndDate, 'YYYY-MM-DD HH:mm:ss');
  if (start && chosen < start) return false;
  if (!start || !end || chosen > end) return true;
  const [days, time] = limitOf(profile, holds);
  const isLimited = typeof days === 'number' && Boolean(time);
  const cutOff = isLimited ? readDate(`${addDaysToInputDate(end, days)} ${time}`, 'MM/DD/YYYY hh:mm A') : null;
  return !cutOff || now <= cutOff;
}
