/** Every request that the local services know, by feature. Where two paths fit, the first one answers. */
import { attendanceRoutes } from './attendance';
import { careTrackerRoutes } from './careTracker';
import { careTrackerLogRoutes } from './careTrackerLogs';
import { dashboardRoutes } from './dashboard';
import { facesheetRoutes } from './facesheet';
import { feedRoutes } from './feed';
import { fileRoutes } from './files';
import type { Route } from './http/routes';
import { identityRoutes } from './identity';
import { incidentRoutes } from './incidents';
import { iowaFollowUpRoutes } from './iowaFollowUp';
import { iowaReportRoutes } from './iowaReports';
import { maintenanceRoutes } from './maintenance';
import { maintenanceWorkRoutes } from './maintenanceWork';
import { messageRoutes } from './messages';
import { mileageRoutes } from './mileage';
import { noticeRoutes } from './notices';
import { commentRoutes } from './comments';
import { onCallLogRoutes } from './onCallLog';
import { outsideRoutes } from './outside';
import { pictureRoutes } from './pictures';
import { programRoutes } from './programs';
import { residentRoutes } from './residents';
import { serviceContactRoutes } from './serviceContacts';
import { sessionRoutes } from './session';
import { settingsRoutes } from './settings';
import { signatureRoutes } from './signatures';
import { signInRoutes } from './signIn';
import { taskRoutes } from './tasks';
import { timeCardRoutes } from './timecard';
import { trainingRoutes } from './trainings';

/**
 * Joins the features' route lists into one flat array, built once when the module loads. Position
 * decides precedence, between lists as well as inside one: whatever signInRoutes holds stands
 * before anything from pictureRoutes, and each list keeps its own order. A path with a parameter
 * must therefore come after a fixed path that it would also fit, or the fixed one is never
 * reached. Duplicates are neither dropped nor reported here; the later one just stays unreached. A
 * new feature is answered only once its list is spread into this array, at a place chosen with
 * that in mind.
 */
export const routes: Route[] = [
  ...signInRoutes,
  ...identityRoutes,
  ...sessionRoutes,
  ...settingsRoutes,
  ...dashboardRoutes,
  ...noticeRoutes,
  ...taskRoutes,
  ...programRoutes,
  ...residentRoutes,
  ...facesheetRoutes,
  ...serviceContactRoutes,
  ...careTrackerRoutes,
  ...careTrackerLogRoutes,
  ...attendanceRoutes,
  ...incidentRoutes,
  ...iowaFollowUpRoutes,
  ...iowaReportRoutes,
  ...timeCardRoutes,
  ...trainingRoutes,
  ...feedRoutes,
  ...messageRoutes,
  ...mileageRoutes,
  ...maintenanceRoutes,
  ...maintenanceWorkRoutes,
  ...signatureRoutes,
  ...onCallLogRoutes,
  ...fileRoutes,
  ...commentRoutes,
  ...outsideRoutes,
  ...pictureRoutes,
];
