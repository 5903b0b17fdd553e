/** The questions of the detailed staff response, and what a "Yes" asks for besides. */
import { isEmpty } from '../../core/helpers';
import type { StaffResponse } from './record';

/**
 * Ties the table below to the record: a field that StaffResponse lacks does not compile.
 */
export type ResponseField = keyof StaffResponse;

/** `field` is what it stores, `kind` how it is entered; a text otherwise. */
export interface FollowUp {
  field: ResponseField;
  label: string;
  kind?: 'time' | 'date' | 'phone' | 'long';
  placeholder?: string;
  limit?: number;
}
/**
 * The answer that counts as "Yes" must come first in `answers`, because isYes looks only there.
 */
export interface Question {
  field: ResponseField;
  text: string;
  /** What "Yes", "No" and so on are stored as. */
  answers: readonly { label: string; value: boolean | number }[];
  /**
   * Asked for only after a "Yes". With an empty list, as for the restraints, a "Yes" leaves
   * nothing to be missing.
   */
  followUps: readonly FollowUp[];
}

/**
 * The order matters: with "No" first, isYes would take each false for a "Yes" and ask for its
 * follow-ups.
 */
const yesOrNo = [
  { label: 'Yes', value: true },
  { label: 'No', value: false },
] as const;
/**
 * The label is the same for each party, so the field alone tells these follow-ups apart.
 */
const callTime = (field: ResponseField): FollowUp => ({ field, label: 'Call Time', kind: 'time' });

/**
 * missingFields reports in the order of this table, first by question, then by follow-up. It knows
 * only the fields listed as follow-ups here: whatOrders, for one, is not among them and is never
 * reported as missing. A new follow-up added here is checked without further code.
 */
export const questions: readonly Question[] = [
  {
    field: 'firstAidTreatment',
    text: 'First aid treatment necessary?',
    answers: yesOrNo,
    followUps: [{ field: 'whatFirstAid', label: 'What was rendered?' }],
  },
  {
    field: 'nurseCalled',
    text: 'Was the Nurse called?',
    answers: yesOrNo,
    followUps: [callTime('nurseTime'), { field: 'nurseName', label: 'Name of Nurse', placeholder: 'Name of nurse' }],
  },
  {
    field: 'C911Called',
    text: 'Was 911 called?',
    answers: yesOrNo,
    followUps: [callTime('C911CallTime'), { field: 'C911ArrivalTime', label: 'Arrival Time', kind: 'time' }],
  },
  {
    field: 'guardianCalled',
    text: 'Was family/guardian notified?',
    answers: yesOrNo,
    followUps: [
      callTime('guardianCallTime'),
      { field: 'guardianName', label: 'Name', placeholder: 'Name of Family/Guardian' },
      { field: 'guardianPhone', label: 'Phone', kind: 'phone', limit: 100 },
      { field: 'guardianAddress', label: 'Address', kind: 'long', limit: 1000 },
    ],
  },
  {
    field: 'physicainCalled',
    text: 'Was doctor called?',
    answers: yesOrNo,
    followUps: [callTime('phyCalledTime'), { field: 'physicianName', label: 'Name of Doctor' }],
  },
  {
    field: 'requireTreatement',
    text: 'Did the client require medical treatment?',
    answers: yesOrNo,
    followUps: [
      { field: 'describeTreatement', label: 'Description of Treatment', placeholder: 'Description Of Treatment' },
    ],
  },
  {
    field: 'fireDepartmentCalled',
    text: 'Was the Fire Department called?',
    answers: yesOrNo,
    followUps: [callTime('fireDepartmentCallTime')],
  },
  { field: 'restrainstUsed', text: 'Were the Restraints used?', answers: yesOrNo, followUps: [] },
  {
    field: 'policeCalled',
    text: 'Was the Law Enforcement Agency Notified?',
    answers: [
      { label: 'Yes', value: 1 },
      { label: 'No', value: 2 },
      { label: 'NA', value: 3 },
    ],
    followUps: [
      { field: 'policemanlikeDate', label: 'Date', kind: 'date' },
      callTime('policemanlikeTime'),
      { field: 'policeReportNo', label: 'Report No', limit: 20 },
      { field: 'policeOfficerName', label: "Officer's Name", limit: 100 },
      { field: 'policeJurisdiction', label: 'Jurisdiction', kind: 'long', limit: 1000 },
    ],
  },
];

/**
 * Compares strictly with the first answer's value, which is true for most questions but 1 for law
 * enforcement. There 2 (No) and 3 (NA) both give false, and so does null or an absent field, so an
 * unanswered question asks for nothing more. With nurseCalled true, nurseTime and nurseName are
 * then checked; with false, neither is, even if they are empty.
 */
export const isYes = (question: Question, response: Partial<StaffResponse>): boolean =>
  response[question.field] === question.answers[0].value;

/** What a "Yes" asked for and nobody entered. */
export const missingFields = (response: Partial<StaffResponse>): ResponseField[] =>
  questions
    .filter((question) => isYes(question, response))
    .flatMap(({ followUps }) => followUps.map(({ field }) => field))
    .filter((field) => isEmpty(response[field]));
