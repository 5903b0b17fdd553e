/** How an incident was handled, question by question, and what a "Yes" asks for besides. */
import * as icfTimes from '../../form/dateBuilders';
import type { IconName } from '../../../core/ui';
import type { Answers } from '../detail';
import * as times from './dateBuilders';

/**
 * One input that belongs to a question. Its field is the key under which the section's answers
 * hold the value, so it has to match the key used there, odd spelling included.
 */
export interface Item {
  field: string;
  kind: 'date' | 'time' | 'text' | 'long';
  /** Above the value in the details; a text's also in the form. */
  label?: string;
  placeholder?: string;
  /**
   * The long helper sets 1000 and the line helper 100 unless told otherwise; dates and times carry
   * none.
   */
  limit?: number;
  icon?: IconName;
  isPhone?: boolean;
  /** Draws a date or a time in the form. */
  draw?: times.Builder;
}
/**
 * A yes/no question and the inputs that hang on it, kept as plain data so that one list can serve
 * both the form and the details.
 */
export interface Question {
  field: string;
  /**
   * A function because the treatment question puts the resident's word into its sentence; the
   * others ignore the argument.
   */
  text: (residentWord: string) => string;
  /** Where the details write it otherwise. */
  shownText?: string;
  /** Row by row. */
  items: readonly (readonly Item[])[];
  /** Where the details have another order. */
  shown?: readonly (readonly Item[])[];
  /** What a "No" takes away; elsewhere it is only hidden. */
  onNo?: Answers;
  /** Without an answer the details don't name it. */
  isOptional?: boolean;
}

const date = (field: string, label: string, draw: times.Builder): Item => ({ field, kind: 'date', label, draw });
/**
 * The label has to be passed even when there is none, as the ICF guardian and doctor times do with
 * undefined.
 */
const time = (field: string, label: string | undefined, draw: times.Builder): Item => ({
  field,
  kind: 'time',
  label,
  draw,
});
/**
 * Without a third argument the label doubles as the placeholder. The HCBS treatment question
 * passes its own, which drops the question mark.
 */
const long = (field: string, label: string, placeholder = label): Item => ({
  field,
  kind: 'long',
  label,
  placeholder,
  limit: 1000,
});
/**
 * The extra settings are spread last, so they win over the defaults: the guardian's address ends
 * with a limit of 1000, not 100. No label is set here.
 */
const line = (field: string, placeholder: string, icon: IconName, more: Partial<Item> = {}): Item => ({
  field,
  kind: 'text',
  placeholder,
  limit: 100,
  icon,
  ...more,
});
/**
 * Wraps a fixed sentence so that it fits the text function of a question.
 */
const is = (text: string) => () => text;

/**
 * Shared by both lists. The HCBS list spreads a copy with onNo undefined, so there a "No" leaves
 * what was rendered in the answers.
 */
const firstAid: Question = {
  field: 'firstAidTreatment',
  text: is('First aid treatment necessary?'),
  items: [[long('whatFirstAid', 'What was rendered?')]],
  onNo: { whatFirstAid: '' },
  isOptional: true,
};
const treatmentNeeded = (word: string) => `Did the ${word} require medical treatment?`;

/**
 * These items are named because the ICF questions use the same objects in both items and shown; a
 * change to one reaches the form's order and the details' order alike.
 */
const guardianTime = time('guardianCallTime', undefined, icfTimes.guardianCallTime);
/**
 * The HCBS guardian question uses this item too.
 */
const guardianName = line('guardianName', 'Name', 'person');
const guardianPhone = line('guardianPhone', 'Phone', 'phone', { isPhone: true });
const guardianAddress = line('guardianAddress', 'Address', 'location-on', { limit: 1000 });
const doctorTime = time('phyCalledTime', undefined, icfTimes.phyCalledTime);
const doctorName = line('physicianName', 'Name of Doctor', 'person');

/**
 * Fields here follow the names the nursing section holds, such as C911Called, not the report's
 * was911Called. That section sends every answer whatever was chosen, so onNo is what keeps a
 * hidden time or name from going out after a "No": times become null and texts an empty string.
 */
export const ICF_QUESTIONS: readonly Question[] = [
  firstAid,
  {
    field: 'C911Called',
    text: is('Was 911 called?'),
    shownText: 'Was 911 Called?',
    items: [
      [
        time('C911CallTime', 'Call Time', icfTimes.C911CallTime),
        time('C911ArrivalTime', 'Arrival Time', icfTimes.C911ArrivalTime),
      ],
    ],
    onNo: { C911CallTime: null, C911ArrivalTime: null },
  },
  {
    field: 'guardianCalled',
    text: is('Was family/guardian notified?'),
    items: [
      [guardianTime, guardianName],
      [guardianPhone, guardianAddress],
    ],
    shown: [[guardianName], [guardianPhone, guardianTime], [guardianAddress]],
    onNo: { guardianCallTime: null, guardianName: '', guardianPhone: '', guardianAddress: '' },
  },
  {
    field: 'physicainCalled',
    text: is('Was doctor called?'),
    items: [[doctorTime, doctorName]],
    shown: [[doctorName], [doctorTime]],
    onNo: { phyCalledTime: null, physicianName: '' },
  },
  {
    field: 'requireTreatement',
    text: treatmentNeeded,
    items: [[long('describeTreatement', 'Describe treatment?')]],
    onNo: { describeTreatement: '' },
  },
];
/** Its two follow-ups are blocks of their own. */
export const NURSING_FOLLOW_UP: Question = {
  field: 'requireNursingFollowUp',
  text: is('Does incident report require next day nursing follow-up?'),
  items: [],
  onNo: { nextDayNursingFollowUp: null, nextDayNursingFollowUpDate: null, nextDayNursingFollowUpTime: null },
};

/**
 * Unlike the ICF list, these pair each time with a date, and none has an onNo, so answers hidden
 * by a "No" stay held.
 */
export const HCBS_QUESTIONS: readonly Question[] = [
  {
    field: 'caseManagerNotified',
    text: is('Case Manager Notified?'),
    items: [
      [
        date('caseManagerNotifiedDate', 'Date', times.caseManagerNotifiedDate),
        time('caseManagerNotifiedTime', 'Time', times.caseManagerNotifiedTime),
      ],
    ],
  },
  { ...firstAid, onNo: undefined },
  {
    field: 'was911Called',
    text: is('Was 911 called?'),
    items: [
      [
        date('date911Called', 'Call Date', times.Was911NotifiedDate),
        time('when911Called', 'Call Time', times.Was911NotifiedTime),
      ],
      [
        date('date911Arrived', 'Arrival Date', times.Was911ArrivedNotifiedDate),
        time('when911Arrived', 'Arrival Time', times.Was911ArrivedNotifiedTime),
      ],
    ],
  },
  {
    field: 'guardianCalled',
    text: is('Was family/guardian notified?'),
    items: [
      [
        date('guardianCallDate', 'Call Date', times.GuardianNotifiedDate),
        time('guardianCallTime', 'Call Time', times.GuardianNotifiedTime),
      ],
      [guardianName],
    ],
  },
  {
    field: 'physicainCalled',
    text: is('Was doctor called?'),
    items: [
      [
        date('physicainCalledDate', 'Call Date', times.PhysicainCalledNotifiedDate),
        time('phyCalledTime', 'Call Time', times.PhysicainCalledNotifiedTime),
      ],
      [line('physicianName', 'Name', 'person')],
    ],
  },
  {
    field: 'requireTreatement',
    text: treatmentNeeded,
    items: [[long('describeTreatement', 'Describe treatment?', 'Describe treatment')]],
  },
  {
    field: 'restrictiveMeasuresUsed',
    text: is('Were restrictive measures used?'),
    items: [[long('whatRestrictiveMeasures', 'What was rendered?')]],
  },
  { field: 'requireFurtherFollowUp', text: is('Does this incident require further follow-up?'), items: [] },
];

/**
 * Gives the form's wording, not shownText, and undefined for a field outside the given list. For
 * requireTreatement and the word "client" it gives "Did the client require medical treatment?".
 * The nursing follow-up question stands apart from ICF_QUESTIONS, so it isn't found there.
 */
export const titleIn = (questions: readonly Question[], field: string, residentWord: string): string | undefined =>
  questions.find((one) => one.field === field)?.text(residentWord);
