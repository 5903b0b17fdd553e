/** In what the follow-up of ICF and of HCBS reports differ. The route's name tells which it is. */
import { APP } from '../../../core/constants';

interface Section {
  module: number;
  form: string;
  details: string;
}

export interface FollowUpVariant {
  isIcf: boolean;
  supervisorAction: Section;
  /** The third section: one title, but others to be told. */
  notifications: Section & { title: string };
  reviews: { own: number; others: number; form: string };
}

const ICF: FollowUpVariant = {
  isIcf: true,
  supervisorAction: {
    module: APP.SUPERVISOR_ACTION_ICF,
    form: 'icfSupervisorAction',
    details: 'ICFSupervisorDetails',
  },
  notifications: {
    module: APP.ADMIN_NOTIFICATION_ICF,
    form: 'icfPCQIDPFollowUp',
    details: 'ICFPCQIDPFollowUpDetails',
    title: 'PC / QIDP Follow Up',
  },
  reviews: {
    own: APP.SUPERVISOR_REVIEWS_ICF,
    others: APP.SUPERVISOR_REVIEWS_OTHERS_ICF,
    form: 'icfAddSpervisorReview',
  },
};
const HCBS: FollowUpVariant = {
  isIcf: false,
  supervisorAction: {
    module: APP.SUPERVISOR_ACTION_HCBS,
    form: 'HCBSSupervisorAction',
    details: 'HCBSSupervisorActionDetails',
  },
  notifications: {
    module: APP.ADMIN_NOTIFICATION_HCBS,
    form: 'HCBSPCQIDPFollowUp',
    details: 'HCBSPCQIDPFollowUpDetails',
    title: 'Administrative Notifications',
  },
  reviews: {
    own: APP.SUPERVISOR_REVIEWS_HCBS,
    others: APP.SUPERVISOR_REVIEWS_OTHERS_HCBS,
    form: 'HCBSAddSpervisorReview',
  },
};

/** Only in ICF programs. */
export const NURSING: Section = {
  module: APP.NURSING_SECTION_ICF,
  form: 'icfNursingSection',
  details: 'icfNursingSectionDetails',
};

export const followUpOf = (routeName: string): FollowUpVariant => (/^icf/i.test(routeName) ? ICF : HCBS);
