/** Alerts and notifications, the notes on them, staff lookups, and the shift that runs now. */
import { toDateOrNull } from '../core/datetime/format';
import { getloggedInUserInfo } from '../core/storage/records';
import type { AssignedResident, NotificationDetail, NotificationRecord } from '../core/types/alerts';
import type { LocationTime, Shift } from '../core/types/careTracker';
import type { ShortRecord } from '../core/types/people';
import type { Id } from '../core/userInfo';
import { alertQuery, type AlertQuery, storedAlertFilters, uniqueResidents } from './alertLists';
import { CommentThreads } from './commentThreads';
import { indexById, rowsOf } from './rows';
import type { Call } from './screenBase';
import type { Row } from './screenState';
import { isShiftRunning } from './shifts';

/**
 * Merges these fields into the state type shared by the whole chain. All are optional, because a
 * screen has none of them until the matching operation has run.
 */
declare module './screenState' {
  interface LoadedState {
    refreshNotificationList?: boolean;
    /** Covers the screen; no new load starts under it. */
    showLoaderOverall?: boolean;
    notificationListDataSource?: NotificationRecord[];
    notificationDetailDataSource?: NotificationDetail;
    /** The detail did not come. */
    notificationDetailLost?: boolean;
    /**
     * The body and `ncId` are copies of fields of the detail, written in the same update as the
     * detail itself.
     */
    notificationBody?: string;
    ncId?: number;
    /** The residents that alerts can be filtered by. */
    alertPersonsFilterDataSource?: AssignedResident[];
    alertPersonsFilterListIsLoading?: boolean;
    userFilterDataSource?: Row[];
    userRefreshing?: boolean;
    usersSelected?: Row[];
    followuplists?: Row[];
    /**
     * Holds the location's and the server's clock side by side, each as a parsed date, its hours
     * and minutes, and the text as it came.
     */
    backendDatenTime?: Row;
    /** The location's time of day, "9:7". */
    date?: string;
  }
}

const LOCATION_TIME: Call = { host: 'baseUrl', path: '/api/location/0/currentdatetime' };

/** The same day is written in three ways. */
const dayOf = (text: string) => toDateOrNull(text.replace(/^(\d+)-(\d+)-(\d+)/, '$2/$3/$1'))?.getTime();

/**
 * The operations here return nothing useful to the caller: answers go into the state, and a caller
 * that needs them waits for the promise and reads the state.
 */
export abstract class Alerts<P = object, S = object> extends CommentThreads<P, S> {
  /** What the rows shown were asked for with. */
  private shownNotifications?: string;

  // The location's time
  locationTimeZoneDetailApi(): Promise<void> {
    return this.load<LocationTime>(LOCATION_TIME, (answer) => {
      // A refused or failed answer leaves the time that was loaded before.
      if (!answer || answer === 403) return;
      const { locationDateTime, serverDateTime } = answer;
      const [ldate, sdate] = [locationDateTime, serverDateTime].map(toDateOrNull);
      const [lhours, lminutes] = [ldate?.getHours(), ldate?.getMinutes()];
      this.update({
        backendDatenTime: {
          locationDateAndTime: { ldate, lhours, lminutes, locationDateTimeasItis: locationDateTime },
          serverTimeAndDate: {
            sdate,
            shours: sdate?.getHours(),
            sminutes: sdate?.getMinutes(),
            serverDateTimeasitis: serverDateTime,
          },
        },
        date: `${lhours}:${lminutes}`,
      });
    });
  }

  /** Chooses the shift that runs at the location now; waits for shifts that are still on their way. */
  shifDisplayAccodingSerTime(shiftsLoaded?: Promise<void>): Promise<void> {
    return this.load<LocationTime>({ ...LOCATION_TIME, on401: 'failure' }, async (answer) => {
      // The digits count as they stand, whatever zone the text names.
      const time = answer && answer !== 403 && /[T ](\d\d:\d\d)/.exec(answer.locationDateTime)?.[1];
      // Only a two-digit time right after a "T" or a space counts: "2025-03-07T14:05:00" gives
      // "14:05". Without one the shift chosen before stays.
      if (!time) return this.rollbarInfoLog('No time of the location', LOCATION_TIME.path);
      // The shifts are read from the state below, so reading before this wait would miss those the
      // caller is still loading.
      if (shiftsLoaded) {
        await shiftsLoaded;
        await this.updated({});
      }
      // Every shift is tried, and those not running are passed over by `displaySerTimeapi`. Where
      // shifts overlap, each running one queues its own choice.
      this.state.shiftDataSource?.forEach((shift) => this.displaySerTimeapi(shift, time));
    });
  }
  displaySerTimeapi(shift: Shift, time: string): void {
    if (!time || !isShiftRunning(shift, time)) return;
    // The same four values go into the state singly and together as `shiftDetail`, in one update,
    // so that readers of either form see the same shift.
    const chosen = { shiftId: shift.id, startTime: shift.startTime, endTime: shift.endTime, shiftText: shift.name };
    this.after(10, () => this.update({ ...chosen, shiftDetail: chosen }));
  }

  // The lists of alerts and notifications
  _onRefreshNotificationList(): void {
    // Both marks are taken back by `loadNotifications`, whether it succeeds or fails.
    this.update({ refreshNotificationList: true, showLoaderOverall: true });
    void this.notificationListsVarforApi();
  }
  /** Without a readable filter the alerts of today are shown. */
  async notificationListsVarforApi(_nextPage = false): Promise<void> {
    await this.notificationListApi(alertQuery(await storedAlertFilters()));
  }
  /**
   * Leaves `isRefusalEmpty` at its default, so a 403 is read by `rowsOf` like any other answer
   * instead of counting as a failure.
   */
  notificationListApi(query: AlertQuery): Promise<void> {
    return this.loadNotifications(query);
  }
  /**
   * The newest come first. While the same list is loaded again its rows stay, also when that fails; those of another
   * search go at once. `nodataShow` says "none" only when that is known.
   */
  protected loadNotifications<Q extends Pick<AlertQuery, 'startDate' | 'endDate'>>(
    body: Q,
    isRefusalEmpty = true,
  ): Promise<void> {
    const loaded = { refreshNotificationList: false, showLoaderOverall: false };
    // Dates are compared as timestamps, not as text: `dayOf` rewrites "2024-3-5 00:00" to
    // "3/5/2024 00:00", so both spellings are the same search. A date that can't be read drops out
    // of the key.
    const search = JSON.stringify({ ...body, startDate: dayOf(body.startDate), endDate: dayOf(body.endDate) });
    // This must come before the new search is remembered, or the rows of the old filter would stay
    // under the new one.
    if (search !== this.shownNotifications) this.update({ notificationListDataSource: [], nodataShow: false });
    // Remembered when asked, not when answered, so trying again after a failure counts as the same
    // search.
    this.shownNotifications = search;
    // Rows that stay after a failure are out of date, so the message is shown with them. With an
    // empty list no message comes from here, and `nodataShow` stays off because nothing is known.
    const failed = () => {
      this.update({ ...loaded, nodataShow: false });
      if (this.state.notificationListDataSource?.length) this.showFailure('The list could not be loaded');
    };
    return this.load<unknown>(
      { host: 'baseUrl', path: '/api/notification/list/', method: 'POST', body, newest: 'notifications' },
      (answer) => {
        // A 403 is a failure only for callers that pass `isRefusalEmpty` as false. No rows at all
        // means failure, while an empty array is a true "none".
        const rows = answer === 403 && !isRefusalEmpty ? undefined : rowsOf<NotificationRecord>(answer);
        if (!rows) return failed();
        // `reverse` turns the array in place, which doesn't change the length read after it.
        this.update({ ...loaded, notificationListDataSource: rows.reverse(), nodataShow: rows.length === 0 });
      },
      failed,
    );
  }
  async notificationDetailApi(notificationId: Id): Promise<void> {
    const failed = () => this.update({ notificationDetailLost: true });
    // Takes back the mark of an earlier failed attempt before the new one starts.
    this.update({ notificationDetailLost: false });
    // Without a stored profile no request is made, and the detail counts as lost.
    if (!(await getloggedInUserInfo())) return failed();
    await this.load<NotificationDetail>(
      { host: 'baseUrl', path: `/api/notification/detail/${notificationId}` },
      (answer) => {
        // False, 403 and plain text have no fields to read, so they end like a failed load.
        if (!answer || typeof answer !== 'object') return failed();
        this.update({ notificationBody: answer.body, ncId: answer.ncId, notificationDetailDataSource: answer });
      },
      failed,
    );
  }

  // Notes on an alert
  alertCommentsList(notificationId: Id): Promise<void> {
    const path = `/api/notification/notes/${notificationId}`;
    return this.loadWholeThread('alertCommentsListDataSource', { host: 'baseUrl', path });
  }
  async alertCommentsAdding(notificationId: Id, text: string): Promise<void> {
    const profile = await getloggedInUserInfo();
    // Without a profile there is no author to send, and without an alert no thread to add to, so
    // nothing is sent and the state stays as it is.
    if (!profile || !notificationId) return;
    const body = { id: 0, ncId: notificationId, note: text, addedBy: profile.loginId };
    const call: Call = { host: 'baseUrl', path: '/api/notification/addnote', body };
    // A function, so the thread is fetched when `sendTyped` calls it and not already here.
    const ask = () => this.requestRows<Row>({ host: 'baseUrl', path: `/api/notification/notes/${notificationId}` });
    await this.sendTyped('alertCommentsListDataSource', text, call, ask, () => {
      // A thread that is not there yet would come without the new note, or never.
      const { alertCommentsListIsLoading, threadLost } = this.state;
      if (alertCommentsListIsLoading || threadLost) void this.alertCommentsList(notificationId);
    });
  }
  alertDeleteComment(noteId: Id, about?: string): void {
    // Only hands the deletion over; `askToDelete` decides whether and when it runs.
    this.askToDelete(() => void this.alertConfirmDeleteComment(noteId), about);
  }
  async alertConfirmDeleteComment(noteId: Id): Promise<void> {
    // An id of 0 or none never reaches the server.
    if (noteId) await this.removeRow('alertCommentsListDataSource', noteId, '/api/notification/deletenote/');
  }
  alertCommentsPostsApi(nextPage: boolean, postId: Id): Promise<void> {
    return this.loadThread('alertCommentsListDataSource', '/api/notification/notes/', nextPage, postId);
  }
  _alertCommentsPostsLoadMore(postId: Id): void {
    if (this.hasMoreComments()) void this.alertCommentsPostsApi(true, postId);
  }
  reverseArrayAlertComments<T>(notes: readonly T[]): T[] {
    // Works on a copy, because `reverse` would otherwise reorder the caller's array, which may be
    // the one in the state.
    return [...notes].reverse();
  }

  // Residents and staff to choose from
  alertFilterPersonApi(): Promise<void> {
    return this.load<AssignedResident[]>(
      { host: 'baseUrl', path: '/api/user/assigned-residents-withprogram' },
      (answer) => {
        if (answer === false) return this.rollbarInfoLog('The residents could not be loaded');
        // An answer that is not an array, such as 403, becomes an empty list.
        this.update({
          userRefreshing: false,
          alertPersonsFilterDataSource: this.getUniqueArrayResidents(Array.isArray(answer) ? answer : []),
          alertPersonsFilterListIsLoading: false,
        });
      },
    );
  }
  /**
   * Rows with the same `residentId` become one: with `DIFF` 2 and 3 the resident is kept once with
   * 5.
   */
  getUniqueArrayResidents(rows: readonly AssignedResident[]): AssignedResident[] {
    return uniqueResidents(rows);
  }
  userPersonApi(_nextPage = false): Promise<void> {
    // Spread into both outcomes, so that the loading marks end on failure too.
    const loaded = { userRefreshing: false, userFilterListIsLoading: false };
    const failed = () => {
      this.update(loaded);
      this.showFailure('The staff list could not be loaded');
    };
    return this.load<ShortRecord[]>(
      { host: 'baseUrl', path: '/api/user/list/short', newest: 'colleagues' },
      (answer) => {
        // Only a failure keeps the staff shown before; a 403 goes on and empties the list.
        if (answer === false) return failed();
        // Chosen people are known by their user id, which this list calls the id.
        const staff = Array.isArray(answer) ? answer.map((person) => ({ ...person, userId: person.id })) : [];
        this.update({ ...loaded, userFilterDataSource: staff });
      },
      failed,
    );
  }
  _onUserRefresh(): void {
    this.update({ userRefreshing: true });
    void this.userPersonApi();
  }
  _userPersonOnScroll(): void {
    if (!this.state.userFilterListIsLoading) void this.userPersonApi(true);
  }

  // Places in the lists, -1 when missing
  searchAlertCommentItemById(noteId: Id): number {
    return indexById(this.state.alertCommentsListDataSource, noteId);
  }
  searchUserById(userId: Id): number {
    return indexById(this.state.usersSelected, userId, 'userId');
  }
  searchUserItemByIdAss(userId: Id): number {
    // Finds rows only by the `userId` that `userPersonApi` adds to them; rows put into this list
    // without it would not be found.
    return indexById(this.state.userFilterDataSource, userId, 'userId');
  }
  searchUserItemById(userId: Id): number {
    return this.searchUserItemByIdAss(userId);
  }
  searchUserTagItemById(userId: Id): number {
    return indexById(this.state.userTags, userId, 'userId');
  }
  searchFollowUpItemById(followUpId: Id): number {
    // Follow-ups are matched by `service_Id`, not by `id` as notes are.
    return indexById(this.state.followuplists, followUpId, 'service_Id');
  }
}
