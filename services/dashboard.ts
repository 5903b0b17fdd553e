/** The counts and announcements of the dashboard. */
import type { MobileDashboardCounts } from '../src/core/types/session';
import { Refusal } from './http/answer';
import { id, loose, nothing, record, text } from './http/checks';
import { get, post, type Route } from './http/routes';

export const dashboardRoutes: Route[] = [
  get('/emar/v1/mobile/core/allow-to-access-mobileapp', ({ query }) => {
    if (!query('alfId')) throw new Refusal(400, 'alfId is empty');
    return true;
  }),
  post(
    '/attendance/api/attendance/mobile-dashboard/',
    record({ SearchTimeStart: text, SearchTimeEnd: text }),
    ({ state }): MobileDashboardCounts => ({ residents: state.residents.length, ...state.counts }),
  ),
  get('/main/api/maintenance-request/get-mr-count', ({ state }) => state.maintenanceRequests),
  post('/board/live/messages-count', nothing, ({ state }) => ({ count: state.newMessages })),
  get('/main/api/announcement/', ({ state }) => state.announcements),
  post(
    '/main/api/announcement/user-announcement-list',
    record({ CursorId: loose(id), Limit: id }),
    ({ state, body }) => {
      const after = body.CursorId ? state.announcements.findIndex((one) => one.id === body.CursorId) + 1 : 0;
      return state.announcements.slice(after, after + body.Limit);
    },
  ),
  post(
    '/main/api/notification/list/',
    record({ locationId: loose(id), residentId: loose(id), type: loose(text), startDate: loose(text), endDate: loose(text) }),
    ({ state }) => state.notifications,
  ),
];
