/** The first thing that keeps a step of the form from being left, as the text of its warning. */
import { isEmpty } from '../../../core/helpers';
import { placeProblem } from '../../form/place';
import { staffProblem } from '../../form/staffPresent';
import { checkTimeIsValid } from '../../helpers';
import type { NotificationEntry } from '../types';
import type { Variant } from '../variant';
import type { IowaRecord } from './record';

export function whoAndWhereProblem(record: IowaRecord, isOtherProgram: boolean): string | undefined {
  if (record.individualsInvolved.length === 0) return 'Please select Individuals Involved';
  if (!checkTimeIsValid(record.dateOfIncidentOccurred)) return 'Please select a date for Incident Occurred.';
  if (!checkTimeIsValid(record.dateOfIncidentReported)) return 'Please select a date for Incident Reported.';
  return placeProblem(isOtherProgram, record);
}

/** 0 doesn't ask who is responsible for an error, above 1 somebody must be named. */
export const responsibleNeed = ({ typeOfIncidents }: IowaRecord): number =>
  Math.max(0, ...typeOfIncidents.map(({ staffResponsibleVisiblity }) => staffResponsibleVisiblity ?? 0));

export function whatProblem({ isIcf, texts }: Variant, record: IowaRecord, medicationNeed: number): string | undefined {
  if (medicationNeed === 2 && record.medicationList.length === 0) return 'Please add at least one Medication';
  if (record.typeOfIncidents.length === 0) return texts.typeMissing;
  if (!isIcf && responsibleNeed(record) > 1 && record.stafPresentResonsibleError.length === 0) {
    return 'Please Select Staff Responsible for Error';
  }
  const problem = staffProblem(record);
  if (problem) return problem;
  return record.descriptionOfIncident ? undefined : 'Please give description of incident';
}

function notificationProblem(entry: NotificationEntry, who: string): string | undefined {
  const block = `for the ${who} Notification.`;
  if (isEmpty(entry.staffId)) return `Please select a ${who} ${block}`;
  if (isEmpty(entry.notificationDate)) return `Please provide a Notification Date ${block}`;
  return isEmpty(entry.notificationTime) ? `Please provide a Notification Time ${block}` : undefined;
}

/** Only ICF programs must tell who was notified. */
export function toldProblem(
  { isIcf }: Variant,
  record: IowaRecord,
  supervisor: NotificationEntry,
  nurse: NotificationEntry,
): string | undefined {
  const problem = isIcf && (notificationProblem(supervisor, 'Supervisor') ?? notificationProblem(nurse, 'Nurse'));
  if (problem) return problem;
  return record.staffInitialResponse ? undefined : 'Please give staff response at the time of incident';
}
