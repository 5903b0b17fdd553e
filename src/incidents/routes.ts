import type { RouteLoaders } from '../core/navigation/routeLoaders';

export const incidentRoutes: RouteLoaders = {
  incidentReports: () => import('./list/IncidentReports'),
  filterscreenirlist: () => import('./filter/ResidentSearchFilter'),
};
