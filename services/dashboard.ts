/** The counts of the dashboard. */
import type { MobileDashboardCounts } from '../src/core/types/session';
import { presentToday } from './attendance';
import { Refusal } from './http/answer';
import { record, text } from './http/checks';
import { get, post, type Route } from './http/routes';
import { openTasks } from './tasks';

/**
 * In the dashboard counts `state.counts` is spread last, so a field there replaces a computed one
 * of the same name.
 */
export const dashboardRoutes: Route[] = [
  get('/emar/v1/mobile/core/allow-to-access-mobileapp', ({ query }) => {
    // The value only has to be there and not be empty; it is compared with nothing, and the answer
    // is true for whatever id is given.
    if (!query('alfId')) throw new Refusal(400, 'alfId is empty');
    return true;
  }),
  post(
    '/attendance/api/attendance/mobile-dashboard/',
    record({ SearchTimeStart: text, SearchTimeEnd: text }),
    ({ state, user }): MobileDashboardCounts => ({
      residents: state.residents.length,
      tasksCount: openTasks(state, user),
      checkedIn: presentToday(state).length,
      ...state.counts,
    }),
  ),
  get('/main/api/maintenance-request/get-mr-count', ({ state }) => state.maintenanceRequests.length),
  get('/training/api/stafftrainings/staff-trainings-count/:staff', ({ id }) => {
    // The id is read but not used further: the count is 2 for whichever staff member is asked
    // about.
    id('staff');
    return 2;
  }),
];
