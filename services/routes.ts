/** Every request that the local services know, by feature. Where two paths fit, the first one answers. */
import { careTrackerRoutes } from './careTracker';
import { careTrackerLogRoutes } from './careTrackerLogs';
import { dashboardRoutes } from './dashboard';
import { facesheetRoutes } from './facesheet';
import type { Route } from './http/routes';
import { identityRoutes } from './identity';
import { pictureRoutes } from './pictures';
import { programRoutes } from './programs';
import { residentRoutes } from './residents';
import { serviceContactRoutes } from './serviceContacts';
import { sessionRoutes } from './session';
import { signInRoutes } from './signIn';

export const routes: Route[] = [
  ...signInRoutes,
  ...identityRoutes,
  ...sessionRoutes,
  ...dashboardRoutes,
  ...programRoutes,
  ...careTrackerRoutes,
  ...careTrackerLogRoutes,
  ...residentRoutes,
  ...facesheetRoutes,
  ...serviceContactRoutes,
  ...pictureRoutes,
];
