import type { RouteLoaders } from '../../core/navigation/routeLoaders';
import { followUpRoutes } from './followUp/routes';

const list = () => import('./list/IcfHcbsReports');
const form = () => import('./form/IcfHcbsReportForm');
const individuals = () => import('./form/IcfHcbsIndividuals');
const filters = () => import('./filter/IcfHcbsReportFilters');

/** The route's name tells each screen its variant, so twins share a loader. */
export const icfHcbsRoutes: RouteLoaders = {
  icfIncidentReports: list,
  HCBSIncidentReports: list,
  icfReportAnIncident: form,
  HCBSReportAnIncident: form,
  icfSelectIndividualsInvolved: individuals,
  HCBSSelectIndividualsInvolved: individuals,
  icfIncidentReportFilters: filters,
  HCBSIncidentReportFilters: filters,
  ...followUpRoutes,
};
