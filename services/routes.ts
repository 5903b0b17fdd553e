/** Every request that the local services know, by feature. Where two paths fit, the first one answers. */
import { careTrackerRoutes } from './careTracker';
import { careTrackerLogRoutes } from './careTrackerLogs';
import { dashboardRoutes } from './dashboard';
import type { Route } from './http/routes';
import { identityRoutes } from './identity';
import { pictureRoutes } from './pictures';
import { programRoutes } from './programs';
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
  ...pictureRoutes,
];
