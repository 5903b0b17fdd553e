/** Joins up the features that are there. A route without a loader opens the notice that its feature is still to come. */
import { attendanceRoutes } from '../../attendance/routes';
import { careTrackerRoutes } from '../../caretracker/routes';
import type { RouteLoaders } from '../../core/navigation/routeLoaders';
import { incidentRoutes } from '../../incidents/routes';
import { maintenanceRoutes } from '../../maintenance/routes';
import { messageRoutes } from '../../messages/routes';
import { mileageRoutes } from '../../mileage/routes';
import { workRoutes } from '../../mywork/routes';
import { feedRoutes } from '../../feed/routes';
import { onCallRoutes } from '../../oncall/routes';
import { residentRoutes } from '../../residents/routes';
import { timeCardRoutes } from '../../timecard/routes';
import { trainingRoutes } from '../../trainings/routes';

export const featureScreens: RouteLoaders = {
  ...attendanceRoutes,
  ...careTrackerRoutes,
  ...feedRoutes,
  ...residentRoutes,
  ...workRoutes,
  ...incidentRoutes,
  ...messageRoutes,
  ...timeCardRoutes,
  ...trainingRoutes,
  ...maintenanceRoutes,
  ...mileageRoutes,
  ...onCallRoutes,
};
