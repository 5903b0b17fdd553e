/*
 * Ties the route names of the follow-up screens to the components that draw them. The ICF and the
 * HCBS names lead to the same components, which can tell the two apart by the route's name, as
 * followUpOf does. The nursing section is listed under ICF names alone.
 */
import type { FeatureScreens } from '../../../core/navigation/featureScreens';
import IncidentCommunication from './IncidentCommunication';
import SupervisorActionForm from './SupervisorActionForm';
import SupervisorActionDetails from './SupervisorActionDetails';
import SupervisorReviews from './SupervisorReviews';
import ReviewForm from './ReviewForm';
import NotificationsForm from './NotificationsForm';
import NotificationsDetails from './NotificationsDetails';
import NursingForm from './NursingForm';
import NursingDetails from './NursingDetails';

/**
 * The spelling of a key is part of the route: variant.ts names the same routes,
 * "icfAddSpervisorReview" included, so a key changed here must change there too.
 */
export const followUpRoutes = {
  icfInidentCommunication: IncidentCommunication,
  icfSupervisorAction: SupervisorActionForm,
  ICFSupervisorDetails: SupervisorActionDetails,
  icfSupervisorReview: SupervisorReviews,
  icfAddSpervisorReview: ReviewForm,
  icfPCQIDPFollowUp: NotificationsForm,
  ICFPCQIDPFollowUpDetails: NotificationsDetails,
  icfNursingSection: NursingForm,
  icfNursingSectionDetails: NursingDetails,

  HCBSInidentCommunication: IncidentCommunication,
  HCBSSupervisorAction: SupervisorActionForm,
  HCBSSupervisorActionDetails: SupervisorActionDetails,
  HCBSSupervisorReview: SupervisorReviews,
  HCBSAddSpervisorReview: ReviewForm,
  HCBSPCQIDPFollowUp: NotificationsForm,
  HCBSPCQIDPFollowUpDetails: NotificationsDetails,
} satisfies FeatureScreens;
