import type { RouteLoaders } from '../core/navigation/routeLoaders';

export const residentRoutes: RouteLoaders = {
  ResidentList: () => import('./ResidentList'),
  ResidentSearch: () => import('./ResidentSearch'),
  ResidentDetail: () => import('./Resident'),
};
