/*
 * Gathers the on-call screens into one table keyed by screen name; `satisfies` checks it against
 * `FeatureScreens` while importers still see the exact keys and each screen's own type.
 */
import type { FeatureScreens } from '../core/navigation/featureScreens';
import OnCallLog from './OnCallLog';
import AddOrEditOnCallLog from './AddOrEditOnCallLog';
import OnCallLogDetail from './OnCallLogDetail';
import OnCallLogComment from './OnCallLogComment';
import OnCallLogFilter from './OnCallLogFilter';
import AddOCLFollowUp from './followups/AddOCLFollowUp';
import FollowUpComplete from './followups/FollowUpComplete';

export const onCallRoutes = {
  OnCallLog,
  AddOrEditOnCallLog,
  OnCallLogDetail,
  OnCallLogComment,
  OnCallLogFilter,
  AddOCLFollowUp,
  FollowUpComplete,
} satisfies FeatureScreens;
