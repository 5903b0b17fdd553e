import type { FeatureScreens } from '../core/navigation/featureScreens';
import ClockInClockOut from './ClockInClockOut';
import ClockOutSubmit from './ClockOutSubmit';
import ChecklistForm from './ChecklistForm';

export const timeCardRoutes = {
  ClockInClockOut,
  // Whoever is clocked in finds the clock-out there.
  ClockOut: ClockInClockOut,
  ClockOutSubmit,
  ChecklistForm,
} satisfies FeatureScreens;
