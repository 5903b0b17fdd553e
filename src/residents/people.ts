/** How a resident is named and described in the list and on the hub. */
import { genderName } from '../base/residentRules';
import { wholeYearsSince } from '../core/datetime';
import { isEmpty } from '../core/helpers';
import { readWallTime } from '../core/ui/fields/dateFieldReading';
import type { Id } from '../core/userInfo';

/** Without a photo the servers may also send the word "null". */
export const photoOf = (address: string | null | undefined): string | null =>
  address && address !== 'null' ? address : null;

/** The whole years of a life so far; "" without a readable birthday. */
export const calculateAge = (dob: string | null | undefined): string => {
  const birthday = readWallTime(dob);
  return birthday ? String(wholeYearsSince(birthday) ?? '') : '';
};

/** Only staff who may see the profile are told that a gender was not recorded. */
export const genderWord = (code: Id | null | undefined, seesProfile: boolean): string =>
  isEmpty(code) ? (seesProfile ? 'Unknown' : '') : (genderName(code) ?? '');
