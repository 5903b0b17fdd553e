import type { ComponentType } from 'react';
import type { RouteName } from './routeNames';

/**
 * Route name -> how to load its screen. A feature exports one such table, so that its
 * code is read only when one of its screens is first opened.
 */
export type RouteLoaders = Partial<Record<RouteName, LoadScreen>>;

// Each screen declares its own props; a table of all of them can't name one type.
// eslint-disable-next-line @typescript-eslint/no-explicit-any
export type LoadScreen = () => Promise<{ default: ComponentType<any> }>;
