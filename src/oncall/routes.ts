import type { RouteLoaders } from '../core/navigation/routeLoaders';

export const onCallRoutes: RouteLoaders = {
  OnCallLog: () => import('./OnCallLog'),
  AddOrEditOnCallLog: () => import('./AddOrEditOnCallLog'),
  OnCallLogDetail: () => import('./OnCallLogDetail'),
  OnCallLogComment: () => import('./OnCallLogComment'),
  OnCallLogFilter: () => import('./OnCallLogFilter'),
  AddOCLFollowUp: () => import('./followups/AddOCLFollowUp'),
  FollowUpComplete: () => import('./followups/FollowUpComplete'),
};
