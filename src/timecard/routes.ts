import type { RouteLoaders } from '../core/navigation/routeLoaders';

export const timeCardRoutes: RouteLoaders = {
  ClockInClockOut: () => import('./ClockInClockOut'),
  // Whoever is clocked in finds the clock-out there.
  ClockOut: () => import('./ClockInClockOut'),
  ClockOutSubmit: () => import('./ClockOutSubmit'),
  ChecklistForm: () => import('./ChecklistForm'),
};
