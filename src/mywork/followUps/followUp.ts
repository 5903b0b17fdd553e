/** A follow-up of an alert: what it needs before it is sent, the record, and how it reads. */
import { toDateOrNull, writeKnownDate } from '../../core/datetime';
import type { Id } from '../../core/userInfo';
import type { FollowUpTask } from '../types';

export interface Assignee {
  userId: Id;
  checked: true;
  name: string;
}

export interface FollowUpForm {
  title: string;
  description: string;
  /** "MM/DD/YYYY" */
  dueDate?: string;
  assignees: readonly Assignee[];
  /** The alert's own id, not that of the notification about it. */
  alertId: Id;
}

/** Why it can't be saved yet; the first reason counts. */
export function followUpProblem({ alertId, title, description, dueDate, assignees }: FollowUpForm): string | undefined {
  if (!alertId) return 'Something went wrong, try again later';
  if (!title) return 'Title should not be empty';
  if (!description) return 'Description Should not be empty';
  if (!dueDate) return 'Please select due date';
  return assignees.length === 0 ? 'Please assign users' : undefined;
}

/** The kind of record that an alert is. */
export const ALERT = 2;
const ONCE = 5;

export const followUpBody = ({ title, description, dueDate, assignees, alertId }: FollowUpForm) => ({
  assignedto: assignees.map(({ userId }) => userId),
  assigntype: 1,
  description,
  duedate: dueDate,
  locIdList: [],
  location_Id: 0,
  pattern: ONCE,
  referenceType_Id: ALERT,
  reference_Id: alertId,
  schedule: [{ isDueBy: false, pattern: ONCE }],
  isDueBy: false,
  showOnCareTracker: true,
  timetype: 0,
  title,
});

const NEW_FOR = 11 * 3_600_000;

/** By its age. The due date plays no part. */
export function followUpStatus(createdOn?: string | null): 'New' | 'Over Due' {
  const created = createdOn ? toDateOrNull(createdOn) : null;
  return created && created.getTime() < Date.now() - NEW_FOR ? 'Over Due' : 'New';
}

export const followUpDue = ({ serviceSchedule }: Pick<FollowUpTask, 'serviceSchedule'>): string =>
  writeKnownDate(serviceSchedule?.[0]?.dueDate, 'MM/DD/YYYY hh:mm A');
