/** Date ranges, time texts and the time-zone display. */
import { formatDateToString, formatTimeToString, type DateInput } from '../core/datetime/format';
import { lastDays, thisMonth, week } from '../core/datetime/ranges';
import * as times from '../core/datetime/times';
import { getDateByTimezone, type ZonedDateRequest } from '../core/datetime/zones';
import type { Id } from '../core/userInfo';
import { Saving } from './saving';

declare module './screenState' {
  interface LoadedState {
    /** The chosen date range, M/D/YYYY. */
    date1?: string;
    date2?: string;
  }
}

export abstract class DateHelpers<P = object, S = object> extends Saving<P, S> {
  /** A server's time, as it is at the place it belongs to. */
  getDateObjectByTimeZone(request: ZonedDateRequest): string | false {
    // The signed-in user's record goes along with the request, and the answer false is passed on
    // as it is, so callers have to handle it.
    return getDateByTimezone(request, this.loginUserInfo);
  }
  /**
   * The present moment is sent together with the time zone of the device, because a Date alone
   * does not say where it was taken. A failed conversion gives an empty text instead of false, so
   * the result can be shown without a check.
   */
  getCurrentTimeWithTimeZone(programId: Id = ''): string {
    const inputTimezone = Intl.DateTimeFormat().resolvedOptions().timeZone;
    const now = { date: new Date(), ohId: programId, inputTimezone, outputFormat: 'hh:mm A', isAbbr: false };
    return this.getDateObjectByTimeZone(now) || '';
  }

  // Ranges for lists
  getLast24Hours(): void {
    // The range goes into the screen's state and is not returned, so a caller reads it from there
    // after the update. The methods below work alike.
    this.update(lastDays(1));
  }
  getLast48Hours(): void {
    this.update(lastDays(2));
  }
  getLast72Hours(): void {
    this.update(lastDays(3));
  }
  getLastWeek(): void {
    this.update(lastDays(7));
  }
  getLastMonth(): void {
    // A month counts as 30 here, whatever the length of the calendar's month.
    this.update(lastDays(30));
  }
  getThisMonthDates(): void {
    this.update(thisMonth());
  }
  getDateThisWeek(): void {
    this.update(week());
  }
  getDateNextWeek(): void {
    // Shares its helper with getDateThisWeek; the 1 is what sets the two ranges apart.
    this.update(week(1));
  }

  // Texts, each in the form that its request or screen expects
  getDateToday(): string {
    return times.getDateToday();
  }
  getDateTodayFull(): string {
    return times.getDateTodayFull();
  }
  getDateTodayFullPass(date: DateInput): string {
    return times.getDateTodayFullPass(date);
  }
  formatDateToString(date: DateInput): string {
    return formatDateToString(date);
  }
  setdate(text?: string | null): Date {
    return times.setdate(text);
  }
  getCurrentTime(): string {
    return times.currentTime();
  }
  formatTimeToString(date?: DateInput): string {
    // A missing date gives an empty text. formatAMPMFromDate hands its date to the same formatter
    // without this check, so it suits callers that surely have one.
    return date ? formatTimeToString(date) : '';
  }
  formatAMPMFromDate(date: DateInput): string {
    return formatTimeToString(date);
  }
  tConvert(time: string): string {
    return times.tConvert(time);
  }
  tConv24(time: string): string {
    return times.tConv24(time);
  }
  convertTime12to24(time: string): string {
    return times.convertTime12to24(time);
  }
  converTime(time: string): string {
    return times.converTime(time);
  }
}
