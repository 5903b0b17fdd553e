/** What a training's card says and offers. */
import { ROLES } from '../core/constants';
import { dateText } from '../core/datetime';
import { type Id, type UserInfo } from '../core/userInfo';
import type { StaffTrainingRecord, TrainingSettings } from './types';

/** Whether classes may be joined: one's own, and other staff members'. */
export interface RegisterRights {
  own: boolean;
  others: boolean;
}

export const staffOwnOtherPerm = (loginId: Id | undefined, staffId: Id, own: boolean, others: boolean): boolean =>
  Number(loginId) === Number(staffId) ? own : others;

/** The training's id for materials, classes and quizzes. */
export const cardId = ({ trainingParentId, trainingId }: StaffTrainingRecord): number => trainingParentId || trainingId;

const REQUIRED = 1;
const TRAINED = 7;
const EXPIRED = 8;
const OPTIONAL = 9;
const INACTIVE = 10;
const IN_CLASSES = 1;

/** The servers can write a missing date as one of the year 1. */
const expires = ({ expiredOn }: StaffTrainingRecord): boolean => dateText(expiredOn) !== '';

/** While prerequisites are missing, only the training itself can keep its classes and quizzes open. */
const isOpen = (info: StaffTrainingRecord): boolean =>
  !info.trainingPreReqDefined ||
  info.trainingMod !== IN_CLASSES ||
  !info.preReqNotCompleted ||
  info.preReqRegisterClass === true;

export function canRegister(
  info: StaffTrainingRecord,
  profile: UserInfo,
  rights: RegisterRights,
  settings: TrainingSettings | undefined,
): boolean {
  const { status } = info;
  if (!staffOwnOtherPerm(profile.loginId, info.staffId, rights.own, rights.others)) return false;
  if (info.trainingMod !== IN_CLASSES) return false;
  if (status === TRAINED && (info.hasRefresher || !info.haveExpiryDefined)) return false;
  if (settings?.onlyOneScheduledTraining && (status === INACTIVE || (status === TRAINED && !expires(info))))
    return false;
  if (info.hasRefresher && status === INACTIVE) return false;
  return isOpen(info);
}

export function canTakeQuiz(info: StaffTrainingRecord, profile: UserInfo): boolean {
  const { status } = info;
  if (status === INACTIVE || (status === TRAINED && (!expires(info) || info.hasRefresher))) return false;
  if (!info.examsRequired || !info.examStatus?.isAnyExamAttach || !isOpen(info)) return false;
  return Number(profile.loginId) === Number(info.staffId) || Number(profile.roleId) === ROLES.Owner;
}

const sources: Record<number, string> = {
  2: ' (Support)',
  4: ' (Assistive Devices)',
  5: ' (DME)',
  7: ' (Nurse Delegations)',
  8: ' (Assessments)',
  9: ' (Allergies)',
  10: ' (Diagnosis)',
};

/** `person` is the agency's word for somebody it serves. */
export const trainingTitle = ({ trainingTitle: title, trainingSource }: StaffTrainingRecord, person: string): string =>
  (title ?? '') + (trainingSource === 3 ? ` (${person})` : (sources[trainingSource ?? 0] ?? ''));

/** An agency that counts to the day on which the next training is due. */
const DUE_DATE_AGENCY = 215;

/** The lines below the title, each only when there is something to say. */
export function trainingFacts(info: StaffTrainingRecord, person: string, profile: UserInfo): string[] {
  const { status, trainedByName, documentId, lastTrainedDocId } = info;
  const by = trainedByName ? ` by ${trainedByName}` : '';
  const [trained, expired, effective] = [info.lastTrainedOn, info.expiredOn, info.effectiveDate].map(dateText);
  const implemented = effective ? ` Implementation Date ${effective}` : '';
  const label = Number(profile.alfId) === DUE_DATE_AGENCY ? 'Due Date' : 'Expiration Date';
  const lines = [
    Number(documentId) > 0 && `Document#: ${documentId}`,
    info.documentPrograms && `Program(s): ${info.documentPrograms}`,
    status === INACTIVE && info.trainingActiveInActive && 'Policy doesn’t apply',
    trained && `Last Trained On ${trained}${by}`,
    info.trainingSource === 6 &&
      Number(lastTrainedDocId) > 0 &&
      `( ${trainingTitle(info, person)} ${lastTrainedDocId} )${implemented}`,
    info.topicsCovered && `Topics: ${info.topicsCovered}`,
    expired && !info.hasRefresher && `Expired On ${expired}`,
    info.isExpDateOverriden && `i(Overriden ${label})`,
  ];
  return lines.filter((line): line is string => Boolean(line));
}

/** The card's ground tells what is in force, inactive or still open before its words are read. */
export function cardColor({ status, trainingActiveInActive, lastTrainedOn }: StaffTrainingRecord): string {
  if ((status === TRAINED && trainingActiveInActive) || (status === OPTIONAL && dateText(lastTrainedOn)))
    return '#C3DFF9';
  if (status === INACTIVE || !trainingActiveInActive) return '#f4f4f4';
  return status === OPTIONAL ? '#f7f3ef' : '#fff';
}

export const statusTone = (status: number | null | undefined): 'red' | 'green' | 'gray' => {
  if (!status || status === REQUIRED || status === EXPIRED) return 'red';
  return status === TRAINED ? 'green' : 'gray';
};
