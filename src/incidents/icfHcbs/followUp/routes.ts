import type { RouteLoaders } from '../../../core/navigation/routeLoaders';

const communication = () => import('./IncidentCommunication');
const supervisorAction = () => import('./SupervisorActionForm');
const supervisorDetails = () => import('./SupervisorActionDetails');
const reviews = () => import('./SupervisorReviews');
const reviewForm = () => import('./ReviewForm');
const notifications = () => import('./NotificationsForm');
const notificationsDetails = () => import('./NotificationsDetails');

export const followUpRoutes: RouteLoaders = {
  icfInidentCommunication: communication,
  icfSupervisorAction: supervisorAction,
  ICFSupervisorDetails: supervisorDetails,
  icfSupervisorReview: reviews,
  icfAddSpervisorReview: reviewForm,
  icfPCQIDPFollowUp: notifications,
  ICFPCQIDPFollowUpDetails: notificationsDetails,
  icfNursingSection: () => import('./NursingForm'),
  icfNursingSectionDetails: () => import('./NursingDetails'),

  HCBSInidentCommunication: communication,
  HCBSSupervisorAction: supervisorAction,
  HCBSSupervisorActionDetails: supervisorDetails,
  HCBSSupervisorReview: reviews,
  HCBSAddSpervisorReview: reviewForm,
  HCBSPCQIDPFollowUp: notifications,
  HCBSPCQIDPFollowUpDetails: notificationsDetails,
};
