/** Which dates and times of a clock-in or clock-out a person may choose. */
import { readDate, writeDate } from '../core/datetime';
import type { JobCodeRecord, PayPeriodRecord } from './types';

/** What the person and the chosen job code allow. */
export interface TimeRules {
  /** The location's date and time, from the server. */
  now: Date;
  rightsLoaded: boolean;
  /** The rights to set a date and time other than now, and a later one. */
  dateRight: boolean;
  futureRight: boolean;
  isOwner: boolean;
  isTimeSheetOpen: boolean;
  payPeriod: PayPeriodRecord;
  jobCode?: Pick<JobCodeRecord, 'isPastTimeAllow' | 'isFutureTimeAllow'>;
}

interface DateBounds {
  disabled: boolean;
  min: Date | null;
  max: Date | null;
}

const dayOf = (text: string | null | undefined) => readDate(text, 'YYYY-MM-DD');
const free: DateBounds = { disabled: false, min: null, max: null };
const closed: DateBounds = { ...free, disabled: true };

const allowances = ({ jobCode }: TimeRules) => ({
  past: jobCode?.isPastTimeAllow === true,
  future: jobCode?.isFutureTimeAllow === true,
});

export function dateBounds(rules: TimeRules): DateBounds {
  const { rightsLoaded, dateRight, futureRight, isTimeSheetOpen, payPeriod } = rules;
  const { past, future } = allowances(rules);
  if (rules.isOwner) return free;
  if (!rightsLoaded) return closed;
  if (isTimeSheetOpen) {
    if (!dateRight) return closed;
    return { ...free, min: past ? null : dayOf(payPeriod.startDate), max: future ? null : dayOf(payPeriod.endDate) };
  }
  if (!dateRight && !past && !future) return closed;
  const today = dayOf(writeDate(rules.now, 'YYYY-MM-DD'));
  return {
    ...free,
    min: dateRight || past ? null : today,
    max: future || (dateRight && futureRight) ? null : today,
  };
}

export const isTimeFixed = ({ rightsLoaded, dateRight, isOwner, isTimeSheetOpen }: TimeRules): boolean =>
  !rightsLoaded || !(dateRight || (isOwner && !isTimeSheetOpen));

/** Why a time may not be chosen, or nothing. The minute that runs now is neither past nor future. */
export function timeProblem(chosen: Date, rules: TimeRules): string | null {
  const { past, future } = allowances(rules);
  const now = new Date(rules.now);
  now.setSeconds(0, 0);
  if (chosen > now && !future && !(rules.dateRight && rules.futureRight)) return 'Future Time Not Allowed.';
  if (chosen < now && !past && !rules.dateRight) return 'Past Time Not Allowed.';
  return null;
}
