/** What is sent to assign a staff member, and why it may not be sent yet. */
import { isEmpty } from '../../core/helpers';
import type { Id } from '../../core/userInfo';

export interface AssignmentForm {
  staffId?: Id;
  /** MM/DD/YYYY */
  date: string | null;
  /** h:mm A */
  time: string | null;
  oneToOne: boolean;
}

/** The first thing that stands in the way, as title and text; nothing when it may be sent. */
export function assignmentProblem(
  { staffId, date, time, oneToOne }: AssignmentForm,
  assigned: readonly Id[],
): [title: string, text: string] | undefined {
  const hasDate = !isEmpty(date);
  const hasTime = !isEmpty(time);
  if (isEmpty(staffId)) return ['Warning', 'Staff is required'];
  if (oneToOne && hasDate && hasTime) {
    return ['Validation', "Please select 'Assigned Until' or 'One to One'"];
  }
  if (assigned.includes(staffId!)) return ['Warning', 'Staff Already Assigned!'];
  if (hasDate && !hasTime) return ['Validation', 'Please select the time until which the staff is assigned'];
  return undefined;
}

export const assignmentBody = (programId: Id, residentId: Id, { staffId, date, time, oneToOne }: AssignmentForm) => ({
  programId,
  residentId,
  staffId,
  assignedTill: isEmpty(date) ? null : `${date} ${time}`,
  isOneToOne: oneToOne,
});
