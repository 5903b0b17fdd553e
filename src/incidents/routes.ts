import type { RouteLoaders } from '../core/navigation/routeLoaders';

export const incidentRoutes: RouteLoaders = {};
