/** A section answer by answer, as its form shows it: so a colleague's change can be told from this person's. */
import type { FormParts } from '../../../base/merging';
import type { Answers } from '../detail';
import { dayText, type Text, timeText, yesOrNo } from './answers';
import { MAJOR } from './constants';
import { type HeldNotification, notificationTypes, type NotificationAnswers } from './notifications';
import { HCBS_QUESTIONS, ICF_QUESTIONS, type Item, NURSING_FOLLOW_UP, type Question } from './questionTexts';
import { type Administrative, isUnknown, type SupervisorAnswers, supervisorTexts } from './supervisorAction';

/** One field for each answer. */
export type Sheet = Record<string, unknown>;
export interface SheetOf<Form> extends FormParts<Sheet> {
  read: (form: Form) => Sheet;
  write: (sheet: Sheet, form: Form) => Partial<Form>;
}

type Asked = Pick<Question, 'field'> & { items: readonly (readonly Pick<Item, 'field' | 'kind'>[])[] };

/** A "Yes" or "No" is one answer with what it opens. */
const withItems = ({ field, items }: Asked): string[] => [field, ...items.flat().map((item) => item.field)];
/** Of a time only the time of day counts: the day before it is that of a save. */
const shownItem = (kind: Item['kind'], value: Text) =>
  kind === 'date' ? dayText(value) : kind === 'time' ? timeText(value) : value;

type Counts = Record<string, (value: unknown, sheet: Sheet) => unknown>;
/** What a "No" hides doesn't count. */
const countsOf = (questions: readonly Asked[]): Counts =>
  Object.fromEntries(
    questions.flatMap(({ field: question, items }) => [
      [question, yesOrNo],
      ...items
        .flat()
        .map(({ field, kind }) => [
          field,
          (value: unknown, sheet: Sheet) => yesOrNo(sheet[question]) === true && shownItem(kind, value as Text),
        ]),
    ]),
  ) as Counts;

const moment = (told: unknown) => {
  const { notificationDate, notificationTime } = told as HeldNotification;
  return { date: dayText(notificationDate), time: timeText(notificationTime) };
};

const COMMENTS = ['programDisabilityProfessional', 'directorComment'] as const;
const OFFICES = notificationTypes(false);
const TYPED = new Set<string>([
  ...supervisorTexts,
  ...COMMENTS,
  ...OFFICES.flatMap(({ extra }) => extra?.key ?? []),
  'nursingFollowUp',
  'nextDayNursingFollowUp',
  ...[...ICF_QUESTIONS, ...HCBS_QUESTIONS]
    .flatMap(({ items }) => items.flat())
    .filter(({ kind }) => kind === 'text' || kind === 'long')
    .map(({ field }) => field),
]);
/** What somebody has typed there, unless a "No" hides it. Choices and times are held in ways that nobody reads. */
export function typedText({ counts = {} }: FormParts<Sheet>, answer: string, sheet: Sheet): string | undefined {
  const read = counts[answer];
  const value = read ? read(sheet[answer], sheet) : sheet[answer];
  const text = value && typeof value === 'object' ? (value as Answers)[answer] : value;
  return TYPED.has(answer) && typeof text === 'string' ? text : undefined;
}

// The supervisor action
const ABOUT_INCIDENT = ['activeTab', 'AdministrativeNotification'] as const;
export const supervisorSheet: SheetOf<SupervisorAnswers> = {
  read: (form) => ({
    ...form.responseSelected,
    ...Object.fromEntries([...supervisorTexts, ...ABOUT_INCIDENT].map((name) => [name, form[name]])),
  }),
  write: (sheet, { responseSelected }) => ({
    ...Object.fromEntries([...supervisorTexts, ...ABOUT_INCIDENT].map((name) => [name, sheet[name]])),
    responseSelected: Object.fromEntries(Object.keys(responseSelected).map((name) => [name, sheet[name]])) as Answers,
  }),
  together: [ABOUT_INCIDENT, ...HCBS_QUESTIONS.map(withItems)],
  counts: {
    ...countsOf(HCBS_QUESTIONS),
    // A question that nobody has answered comes back as a "No".
    caseManagerNotified: (answer) => answer === true,
    activeTab: (nature) => Number(nature) || null,
    AdministrativeNotification: (told, { activeTab }) =>
      isUnknown(activeTab) && { staffId: (told as Administrative).staffId, ...moment(told) },
  },
};

// The nursing section
const followUp = (name: string) =>
  [
    { field: `${name}Date`, kind: 'date' },
    { field: `${name}Time`, kind: 'time' },
    { field: name, kind: 'long' },
  ] as const;
const FOLLOW_UP = followUp('nursingFollowUp');
/** The first follow-up is written down whatever the answer is, and often by somebody else than the next day's. */
const NURSING_QUESTIONS: readonly Asked[] = [
  ...ICF_QUESTIONS,
  { ...NURSING_FOLLOW_UP, items: [followUp('nextDayNursingFollowUp')] },
];
export const nursingSheet: SheetOf<{ responseSelected: Answers }> = {
  read: ({ responseSelected }) => responseSelected,
  write: (sheet) => ({ responseSelected: sheet as Answers }),
  together: [...NURSING_QUESTIONS.map(withItems), FOLLOW_UP.map(({ field }) => field)],
  counts: {
    ...countsOf(NURSING_QUESTIONS),
    ...Object.fromEntries(FOLLOW_UP.map(({ field, kind }) => [field, (value) => shownItem(kind, value as Text)])),
  },
};

// Who else was told
const CLASSIFICATION = ['classification', 'preventionType'] as const;
export const notificationsSheet: SheetOf<NotificationAnswers> = {
  read: (form) => ({
    ...Object.fromEntries([...CLASSIFICATION, ...COMMENTS].map((name) => [name, form[name]])),
    ...Object.fromEntries(
      OFFICES.flatMap(({ record, extra }) => {
        const { additionalinfo, ...told } = form[record];
        return [[record, told], ...(extra ? [[extra.key, additionalinfo]] : [])];
      }),
    ),
  }),
  write: (sheet) => ({
    ...Object.fromEntries([...CLASSIFICATION, ...COMMENTS].map((name) => [name, sheet[name]])),
    ...Object.fromEntries(
      OFFICES.map(({ record, extra }) => [
        record,
        { ...(sheet[record] as HeldNotification), ...(extra && { additionalinfo: sheet[extra.key] }) },
      ]),
    ),
  }),
  together: [CLASSIFICATION],
  counts: {
    preventionType: (type, { classification }) => classification === MAJOR && type,
    ...Object.fromEntries(OFFICES.map(({ record }) => [record, moment])),
  },
};
