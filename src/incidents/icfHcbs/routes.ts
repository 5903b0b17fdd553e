import type { FeatureScreens } from '../../core/navigation/featureScreens';
import { followUpRoutes } from './followUp/routes';
import IcfHcbsReports from './list/IcfHcbsReports';
import IcfHcbsReportForm from './form/IcfHcbsReportForm';
import IcfHcbsIndividuals from './form/IcfHcbsIndividuals';
import IcfHcbsReportFilters from './filter/IcfHcbsReportFilters';

/** The route's name tells each screen its variant, so twins share a loader. */
export const icfHcbsRoutes = {
  icfIncidentReports: IcfHcbsReports,
  HCBSIncidentReports: IcfHcbsReports,
  icfReportAnIncident: IcfHcbsReportForm,
  HCBSReportAnIncident: IcfHcbsReportForm,
  icfSelectIndividualsInvolved: IcfHcbsIndividuals,
  HCBSSelectIndividualsInvolved: IcfHcbsIndividuals,
  icfIncidentReportFilters: IcfHcbsReportFilters,
  HCBSIncidentReportFilters: IcfHcbsReportFilters,
  ...followUpRoutes,
} satisfies FeatureScreens;
