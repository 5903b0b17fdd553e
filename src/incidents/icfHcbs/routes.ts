import type { RouteLoaders } from '../../core/navigation/routeLoaders';

/** The route's name tells each screen its variant, so twins share a loader. */
export const icfHcbsRoutes: RouteLoaders = {};
