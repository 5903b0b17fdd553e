/** In what the follow-up of ICF and of HCBS reports differ. The route's name tells which it is. */
import { APP } from '../../../core/constants';
import type { RouteName } from '../../../core/navigation/routeNames';
import { variantOf } from '../variant';
import type { SupervisorText } from './supervisorAction';

/** A section that is saved as a whole, with the screens to write and to read it. */
export interface Section {
  title: string;
  module: number;
  form: RouteName;
  details: RouteName;
}

/** One text of a review: over its field, on its card, and over the whole of it. */
export interface ReviewText {
  name: SupervisorText;
  label: string;
  title: string;
  sheetTitle: string;
}

export interface FollowUpVariant {
  isIcf: boolean;
  supervisorAction: Section;
  /** What the supervisor writes, in form and details. The word is the agency's for one person served. */
  supervisorTexts: (residentWord: string) => readonly { name: SupervisorText; title: string }[];
  /** Who else was told. */
  notifications: Section;
  /** Over the text of whoever classifies the incident. */
  professionalLabel: string;
  reviews: { own: number; others: number; form: RouteName; texts: (residentWord: string) => readonly ReviewText[] };
}

const CAUSE_AND_STEPS = [
  { name: 'incidentCause', title: 'Identify cause of Incident' },
  { name: 'actionStepsTaken', title: 'Action steps taken' },
] as const;
const SURROUNDINGS = { name: 'environmentalReview', title: 'Environmental Review' } as const;

const sameTitles = (name: SupervisorText, title: string): ReviewText => ({
  name,
  label: title,
  title,
  sheetTitle: title,
});
const STAFF_INTERVIEWS = sameTitles('staffInterviews', 'Staff Interviews');
const residentInterviews = (word: string) => sameTitles('residentInterviews', `${word} Interviews`);

const ICF: FollowUpVariant = {
  isIcf: true,
  supervisorAction: {
    title: 'Supervisor Action',
    module: APP.SUPERVISOR_ACTION_ICF,
    form: 'icfSupervisorAction',
    details: 'ICFSupervisorDetails',
  },
  supervisorTexts: (word) => [
    ...CAUSE_AND_STEPS,
    { name: 'staffInterviews', title: `Staff/${word} Interviews` },
    SURROUNDINGS,
  ],
  notifications: {
    module: APP.ADMIN_NOTIFICATION_ICF,
    form: 'icfPCQIDPFollowUp',
    details: 'ICFPCQIDPFollowUpDetails',
    title: 'PC / QIDP Follow Up',
  },
  professionalLabel: 'Program Coordinator/Qualified Intellectual Disability Professional',
  reviews: {
    own: APP.SUPERVISOR_REVIEWS_ICF,
    others: APP.SUPERVISOR_REVIEWS_OTHERS_ICF,
    form: 'icfAddSpervisorReview',
    texts: (word) => [STAFF_INTERVIEWS, residentInterviews(word)],
  },
};
const HCBS: FollowUpVariant = {
  isIcf: false,
  supervisorAction: {
    title: 'Supervisor Action',
    module: APP.SUPERVISOR_ACTION_HCBS,
    form: 'HCBSSupervisorAction',
    details: 'HCBSSupervisorActionDetails',
  },
  supervisorTexts: (word) => [
    ...CAUSE_AND_STEPS,
    { name: 'staffInterviews', title: 'Staff Interviews' },
    { name: 'residentInterviews', title: `${word} Interviews` },
    SURROUNDINGS,
  ],
  notifications: {
    module: APP.ADMIN_NOTIFICATION_HCBS,
    form: 'HCBSPCQIDPFollowUp',
    details: 'HCBSPCQIDPFollowUpDetails',
    title: 'Administrative Notifications',
  },
  professionalLabel: 'Supervisor Action',
  reviews: {
    own: APP.SUPERVISOR_REVIEWS_HCBS,
    others: APP.SUPERVISOR_REVIEWS_OTHERS_HCBS,
    form: 'HCBSAddSpervisorReview',
    texts: (word) => [
      {
        name: 'incidentCause',
        label: 'Identify cause of Incident',
        title: 'Identify cause of Incident',
        sheetTitle: 'Incident Cause',
      },
      {
        name: 'actionStepsTaken',
        label: 'Action steps taken',
        title: 'Action Steps Taken',
        sheetTitle: 'Action Steps Taken',
      },
      STAFF_INTERVIEWS,
      { ...residentInterviews(word), label: 'Individual Interviews' },
      sameTitles('environmentalReview', 'Environmental Review'),
    ],
  },
};

/** Only in ICF programs. */
export const NURSING: Section = {
  title: 'Nursing Section',
  module: APP.NURSING_SECTION_ICF,
  form: 'icfNursingSection',
  details: 'icfNursingSectionDetails',
};

export const followUpOf = (routeName: string): FollowUpVariant => (variantOf(routeName).isIcf ? ICF : HCBS);
