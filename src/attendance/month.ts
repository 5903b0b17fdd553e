/** Whether people can still be checked in for a day: the books of past months are closed. */
import { ROLES } from '../core/constants';
import { readDate } from '../core/datetime';
import { isEmpty } from '../core/helpers';
import type { UserInfo } from '../core/userInfo';
import type { AttendanceLockdown } from './types';

const monthOf = (date: Date) => date.getFullYear() * 12 + date.getMonth();

/** Without a profile, a day or a lockdown record there is nothing to forbid it by. */
export function isMonthOpen(
  day: string | undefined,
  profile: UserInfo | never[] | undefined,
  lockdown: AttendanceLockdown | undefined,
): boolean {
  if (isEmpty(profile) || (profile as UserInfo).roleId === ROLES.Owner || !day || !lockdown) return true;
  const date = readDate(day, 'MM/DD/YYYY');
  if (!date) return true;
  const monthsAgo = monthOf(new Date()) - monthOf(date);
  return monthsAgo <= 0 || (monthsAgo === 1 && lockdown.canMarkInPreviousMonth === true);
}
