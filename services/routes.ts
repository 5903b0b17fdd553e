/** Every request that the local services know, by feature. Where two paths fit, the first one answers. */
import { dashboardRoutes } from './dashboard';
import type { Route } from './http/routes';
import { identityRoutes } from './identity';
import { pictureRoutes } from './pictures';
import { sessionRoutes } from './session';
import { signInRoutes } from './signIn';

export const routes: Route[] = [
  ...signInRoutes,
  ...identityRoutes,
  ...sessionRoutes,
  ...dashboardRoutes,
  ...pictureRoutes,
];
