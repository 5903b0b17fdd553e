/** What the dashboard's tiles and announcement bar show, and marking what has been read. */
import { getloggedInUserInfo, storeIRModuleSettings } from '../core/storage/records';
import type { IRVersionSetting, MobileDashboardCounts } from '../core/types/session';
import { sameId } from '../core/helpers';
import type { Id } from '../core/userInfo';
import { FeedComments } from './feedComments';
import type { Mapped } from './screenBase';
import type { Row } from './screenState';

declare module './screenState' {
  interface LoadedState {
    DashboardDataSource?: MobileDashboardCounts | false;
    IRDashboardApi?: IRVersionSetting;
    /** Open maintenance requests, new messages, trainings. */
    mrDashboard?: number;
    messagesDashboard?: number;
    trainingsDashboard?: unknown;
    announcementDataSource?: Row[] | false;
    refrestannouncement?: boolean;
  }
}

/** Opening one of these is not worth a sign-out. */
const marksRead = { host: 'baseUrl', method: 'PUT', on401: 'failure' } as const;

/**
 * Each count has its own request and its own field, so the tiles can load in any order and a
 * refused one leaves the others alone.
 */
export abstract class DashboardCounts<P = object, S = object> extends FeedComments<P, S> {
  async DashboardApi(): Promise<void> {
    const path = '/api/attendance/mobile-dashboard/';
    const body = { SearchTimeStart: '', SearchTimeEnd: '' };
    await this.load<MobileDashboardCounts>(
      { host: 'baseUrlAttendance', path, method: 'POST', body, on401: 'forbidden' },
      (counts) => counts !== 403 && this.update({ DashboardDataSource: counts, dashboardisLoading: false }),
    );
  }
  async dashboardMRCountApi(): Promise<void> {
    // A null count is shown as 0, while a refusal keeps the number that was there.
    await this.load<number | null>(
      { host: 'baseUrl', path: '/api/maintenance-request/get-mr-count', on401: 'forbidden' },
      (count) => count !== 403 && this.update({ mrDashboard: count || 0 }),
    );
  }
  async dashboardMessagesCountApi(): Promise<void> {
    // An answer without a count also gives 0, so the tile has a number after each answer that is
    // not a refusal.
    await this.load<{ count?: number } | null>(
      { host: 'baseMessageBoard', path: 'messages-count', method: 'POST' },
      (answer) => answer !== 403 && this.update({ messagesDashboard: (answer && answer.count) || 0 }),
    );
  }
  async dashboardTrainingsCountApi(): Promise<void> {
    const profile = await getloggedInUserInfo();
    const path = `/api/stafftrainings/staff-trainings-count/${profile && profile.loginId}`;
    await this.load({ host: 'baseUrlTraining', path }, (count) => {
      // Stored just as it comes, without the fallback to 0 that the two counts above have.
      if (count !== 403) this.update({ trainingsDashboard: count });
    });
  }

  /** Which kinds of incident reports the agency has. The report screens read it from the store. */
  async IRDashboardApi(): Promise<void> {
    await this.load<IRVersionSetting>(
      { host: 'baseUrl', path: '/api/IR/version-setting', on401: 'forbidden' },
      async (setting) => {
        // Refused, failed and empty answers stop here, so they cannot overwrite the setting stored
        // earlier.
        if (!setting || typeof setting !== 'object') return;
        this.update({ IRDashboardApi: setting });
        await storeIRModuleSettings(setting);
      },
    );
  }
  IRDashboardApiFunc(): Promise<void> {
    return this.IRDashboardApi();
  }

  async AnnouncementAPI(_loginId?: Id): Promise<void> {
    const ended = () => this.update({ refreshing: false });
    await this.load<Row[]>(
      { host: 'baseUrl', path: '/api/announcement/', on401: 'failure' },
      (announcementDataSource) => {
        // Called before the refusal is looked at, so the refresh sign ends in that case too, while
        // the announcements already shown stay.
        ended();
        if (announcementDataSource === 403) return;
        this.update({ announcementDataSource, announcementLoading: false, refrestannouncement: false });
      },
      ended,
    );
  }
  async AnnouncementReadApi(id: Id, _index?: number, readMark?: unknown): Promise<void> {
    // A row that carries a read mark needs no request.
    if (readMark) return;
    await this.load({ ...marksRead, path: `/api/announcement/mark-as-read/${id}` }, (done) =>
      this.markRow('announcementDataSource', done, id, { isRead: true }),
    );
  }
  async AlertReadApi(id: Id, _index: number, hasRead: boolean | null | undefined): Promise<void> {
    // Only an explicit false is sent on; null and undefined are treated like true, and nothing is
    // marked.
    if (hasRead !== false) return;
    await this.load({ ...marksRead, path: `/api/notification/markread/${id}` }, (done) =>
      this.markRow('notificationListDataSource', done, id, { hasRead: true }),
    );
  }
  async AnnouncementdismissApi(id: Id): Promise<void> {
    await this.load({ ...marksRead, path: `/api/announcement/dismiss/${id}` }, (done) => {
      // The dismissed row is not taken out here; the list is asked for again. That load is not
      // waited for, so the old rows can still be there when this method ends.
      if (done === true) void this.AnnouncementAPI();
    });
  }
  /** The list may have been loaded anew meanwhile, so the row is found by its id. */
  private markRow(
    list: 'announcementDataSource' | 'notificationListDataSource',
    done: Mapped<unknown>,
    id: Id,
    mark: Row,
  ) {
    // The row is marked only after the server has accepted it; after a failure or refusal it stays
    // unread.
    if (!done || done === 403) return;
    // Works on the list as it is at the moment of the update. For id 7, that row is copied with
    // the mark laid over it and the other rows stay the same objects. A list that is not loaded,
    // or is false, is left as it is.
    this.update((state) => {
      const rows = state[list];
      return rows ? { [list]: rows.map((row) => (sameId(row.id, id) ? { ...row, ...mark } : row)) } : {};
    });
  }
}
