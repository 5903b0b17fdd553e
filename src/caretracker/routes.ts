import type { RouteLoaders } from '../core/navigation/routeLoaders';

export const careTrackerRoutes: RouteLoaders = {
  CareTracker: () => import('./CareTracker'),
  CareTrackerServices: () => import('./CareTrackerServices'),
  CareTrackerServiceDetail: () => import('./ServiceDetail'),
  CareTrackerAddOrEditService: () => import('./charting/AddOrEditService'),
  CareTrackerLogDetail: () => import('./CareTrackerLogDetail'),
  residentFilters: () => import('./ResidentFilters'),
  skinmark: () => import('./Skinmark'),
};
