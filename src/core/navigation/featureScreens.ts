import type { ComponentType } from 'react';
import type { RouteName } from './routeNames';

/** Route name -> its screen. */
// Each screen declares its own props; a table of all of them can't name one type.
// eslint-disable-next-line @typescript-eslint/no-explicit-any
export type FeatureScreens = Partial<Record<RouteName, ComponentType<any>>>;
