/** The supervisor action: what a form begins with, what is missing in it, and what it sends. */
import { writeDate } from '../../../core/datetime';
import { isEmpty } from '../../../core/helpers';
import type { Id } from '../../../core/userInfo';
import { readTimeOfDay, readWallTime } from '../../../core/ui/fields/dateFieldReading';
import { convertTimeToDateObject } from '../../reportTimes';
import type { Answers, IowaReportDetail } from '../detail';
import { dayText, notificationOf, sentTime, type Text, timeText } from './answers';
import { ADMINISRATIVE_NOTIFICATION_TYPE_ID, UNKNOWN } from './constants';
import { responseParts, startOfResponse } from './staffResponse';

export const supervisorTexts = [
  'incidentCause',
  'actionStepsTaken',
  'staffInterviews',
  'residentInterviews',
  'environmentalReview',
] as const;
export type SupervisorText = (typeof supervisorTexts)[number];

export interface Administrative {
  /** Nothing once the list of staff was left without a choice. */
  staffId?: Id | null;
  typeId: number;
  /** As picked or as stored. */
  notificationDate: Text;
  notificationTime: Text;
}

export interface SupervisorAnswers extends Record<SupervisorText, Text> {
  /** The incident's nature: 1 known, 2 unknown, 0 not chosen. */
  activeTab: string | number | null | undefined;
  AdministrativeNotification: Administrative;
  /** Asked for in HCBS programs only. */
  responseSelected: Answers;
}

export const isUnknown = (nature: unknown): boolean => Number(nature) === UNKNOWN;

/** A first follow-up begins empty, but for what the report holds about the staff's response. */
export function startOfSupervisorAction(detail: IowaReportDetail, isStored: boolean): SupervisorAnswers {
  const { additionalInfo } = detail;
  const entry = isStored ? notificationOf(ADMINISRATIVE_NOTIFICATION_TYPE_ID, detail) : undefined;
  const textOf = (name: SupervisorText) => (isStored ? (additionalInfo?.[name] as Text) : '');
  return {
    incidentCause: textOf('incidentCause'),
    actionStepsTaken: textOf('actionStepsTaken'),
    staffInterviews: textOf('staffInterviews'),
    residentInterviews: textOf('residentInterviews'),
    environmentalReview: textOf('environmentalReview'),
    activeTab: isStored ? (additionalInfo?.incidentNature as number | undefined) : 0,
    AdministrativeNotification: {
      staffId: entry?.staffId ?? null,
      typeId: ADMINISRATIVE_NOTIFICATION_TYPE_ID,
      notificationDate: entry?.notificationDate ?? null,
      notificationTime: entry?.notificationTime ?? null,
    },
    responseSelected: startOfResponse(detail),
  };
}

/** Why an ICF section can't be saved yet. */
export function administrativeProblem({
  activeTab,
  AdministrativeNotification: { notificationDate, notificationTime },
}: SupervisorAnswers): string | undefined {
  if (!isUnknown(activeTab)) return undefined;
  if (!dayText(notificationDate)) return 'Please provide a Administrative Notification Date.';
  if (!timeText(notificationTime)) return 'Please provide a Administrative Notification Time.';
  return undefined;
}
export const caseManagerProblem = ({ responseSelected }: SupervisorAnswers): string | undefined =>
  responseSelected.caseManagerNotified === true && !dayText(responseSelected.caseManagerNotifiedDate as Text)
    ? 'Please select case manager notified date'
    : undefined;

/** The time goes with the chosen day; what is stored and can't be read goes back as it came. */
function sentAdministrative({ notificationDate, notificationTime, ...entry }: Administrative) {
  const date = readWallTime(notificationDate);
  const time = readTimeOfDay(notificationTime);
  const day = date && writeDate(date, 'MM/DD/YYYY');
  const timeSent = () => {
    if (day && time) return `${day} ${writeDate(time, 'HH:mm')}`;
    const isPicked = /[ap]m$/i.test(notificationTime ?? '');
    return isPicked && isEmpty(notificationDate) ? null : sentTime(notificationTime, { twoDigits: true });
  };
  return {
    ...entry,
    notificationDate: day ? convertTimeToDateObject(day) : notificationDate || null,
    notificationTime: timeSent(),
  };
}

/** What the report lacked and nobody entered is left out: JSON does so with `undefined`. */
export function supervisorActionBody(form: SupervisorAnswers, isIcf: boolean) {
  const texts = Object.fromEntries(supervisorTexts.map((name) => [name, form[name]]));
  const section = { ...texts, incidentNature: form.activeTab };
  return isIcf
    ? { ...section, notifications: [sentAdministrative(form.AdministrativeNotification)] }
    : { ...section, ...responseParts(form.responseSelected) };
}
