import type { FeatureScreens } from '../../core/navigation/featureScreens';
import type { featureRoutes } from '../../core/navigation/routeNames';

type Features = typeof featureRoutes;
/** A forgotten one doesn't compile. */
type ScreensOf<Name extends keyof Features> = Required<Pick<FeatureScreens, Features[Name][number]>>;

const incidents = async () => (await import('../../incidents/routes')).incidentRoutes;

/**
 * Joins up the features. The code of each is one part, read when one of its screens is first opened. More parts would
 * make the start slower: what two of them share is loaded with the app.
 */
export const features: { [Name in keyof Features]: () => Promise<ScreensOf<Name>> } = {
  'Care tracker': async () => (await import('../../caretracker/routes')).careTrackerRoutes,
  Residents: async () => (await import('../../residents/routes')).residentRoutes,
  Attendance: async () => (await import('../../attendance/routes')).attendanceRoutes,
  'Time card': async () => (await import('../../timecard/routes')).timeCardRoutes,
  'My Work': async () => (await import('../../mywork/routes')).workRoutes,
  'Incident reports': incidents,
  'ICF incident reports': incidents,
  'HCBS incident reports': incidents,
  'Transportation log': async () => (await import('../../mileage/routes')).mileageRoutes,
  Trainings: async () => (await import('../../trainings/routes')).trainingRoutes,
  'Maintenance requests': async () => (await import('../../maintenance/routes')).maintenanceRoutes,
  'Message board': async () => (await import('../../messages/routes')).messageRoutes,
  Pinloom: async () => (await import('../../feed/routes')).feedRoutes,
  'On-call log': async () => (await import('../../oncall/routes')).onCallRoutes,
};
