/** What is to be done about a call: how it reads, and what is sent. */
import { dateText, readDate, writeDate, writeKnownDate } from '../../core/datetime/format';
import { OCL_MODULE_ID } from '../../core/onCallLog/helpers';
import type { RoleRecord, StaffShort } from '../../core/types/people';
import type { Id } from '../../core/userInfo';
import type { CoreTask, OnCallFollowUpBody, TaskTrackerLog } from '../types';

type Schedule = NonNullable<CoreTask['serviceSchedule']>[number];

export const scheduleOf = ({ serviceSchedule }: CoreTask): Schedule | undefined => serviceSchedule?.[0];

/** A task without a schedule can't be marked, and has no state to show. */
export function stateOf(task: CoreTask): 'Completed' | 'Incomplete' | undefined {
  const schedule = scheduleOf(task);
  const log = schedule?.cT_Id ?? 0;
  if (!schedule || log < 0) return undefined;
  return log > 0 ? 'Completed' : 'Incomplete';
}

/** Other notes are a colleague's, and to send again could take their place: then the person decides. */
export function isCompletedWith(task: CoreTask, notes: string): boolean | undefined {
  if (stateOf(task) !== 'Completed') return false;
  const [written, own] = [task.comments ?? '', notes].map((text) => text.trim());
  return !own || written === own || (written ? undefined : false);
}

export const assignees = ({ serviceStaff }: CoreTask): string =>
  (serviceStaff ?? [])
    .map(({ userId, staffName, roleName }) => (Number(userId) > 0 && staffName) || roleName || 'Unknown Staff')
    .join(', ');

export interface FollowUpForm {
  task: string;
  description: string;
  assignedRole: RoleRecord[];
  assignedUser: StaffShort[];
  /** "MM/DD/YYYY" */
  date: string;
}

export const followUpErrors = (form: FollowUpForm): Partial<Record<keyof FollowUpForm, string>> => ({
  ...(!form.task.trim() && { task: 'Required.' }),
  ...(!form.description.trim() && { description: 'Required.' }),
  ...(!form.assignedRole.length &&
    !form.assignedUser.length && { assignedUser: 'Please pick at least one role or user' }),
  ...(!form.date && { date: 'Required' }),
});

/** Staff of other roles go when the roles change; without a role everybody stays. */
export const staffOfRoles = (staff: readonly StaffShort[], roles: readonly RoleRecord[]): StaffShort[] =>
  staff.filter(({ role }) => roles.length === 0 || roles.some(({ id }) => id === role));

/** Chosen people go before roles, which then only helped to find them. */
export function followUpBody(callId: Id, form: FollowUpForm): OnCallFollowUpBody {
  const toStaff = form.assignedUser.length > 0;
  return {
    title: form.task,
    description: form.description,
    pattern: 5,
    duedate: writeDate(readDate(form.date, 'MM/DD/YYYY'), 'YYYY-MM-DD'),
    timetype: 0,
    assignedto: (toStaff ? form.assignedUser : form.assignedRole).map(({ id }) => id),
    assigntype: toStaff ? 1 : 2,
    reference_Id: callId,
    referenceType_Id: OCL_MODULE_ID,
    schedule: [{ isDueBy: false, pattern: 5 }],
    showOnCareTracker: false,
    resident_Id: null,
  };
}

export const followUpNotice = ({ title, description, duedate, assignedto, assigntype }: OnCallFollowUpBody) => ({
  taskTitle: title,
  taskDescription: description,
  taskDueDate: duedate,
  assignedStaff: assignedto,
  assigntype,
});

export interface CompletionForm {
  /** "h:mm A" */
  time: string;
  note: string;
  hour: string;
  minute: string;
}

/** In minutes; nothing when nothing was entered. */
export const timeTaken = ({ hour, minute }: Pick<CompletionForm, 'hour' | 'minute'>): number | '' =>
  Number(hour) * 60 + Number(minute) || '';

const HALF_A_DAY = 12 * 60 * 60_000;

/** Shortly after midnight "11:50 PM" means last night. */
function momentOf(time: string, now: Date): Date {
  const day = writeDate(now, 'MM/DD/YYYY');
  const moment = readDate(`${day} ${time}`, 'MM/DD/YYYY h:mm A') ?? now;
  if (moment.getTime() - now.getTime() > HALF_A_DAY) moment.setDate(moment.getDate() - 1);
  return moment;
}

export function completionBody(task: CoreTask, form: CompletionForm, now = new Date()): TaskTrackerLog {
  const schedule = scheduleOf(task);
  return {
    TaskId: task.service_Id,
    ScheduleId: schedule?.schedule_Id ?? 0,
    TaskDate: dateText(schedule?.dueDate),
    TaskTime: writeDate(momentOf(form.time, now), 'MM/DD/YYYY h:mm A'),
    StatusId: 1,
    Notes: form.note,
    TimeTaken: timeTaken(form),
  };
}

export const completionNotice = (task: CoreTask, { Notes, TaskTime, TimeTaken }: TaskTrackerLog) => ({
  taskTitle: task.title,
  taskDescription: task.description,
  taskDueDate: writeKnownDate(scheduleOf(task)?.dueDate, 'YYYY-MM-DD'),
  taskCompletedNotes: Notes,
  taskCompletedTime: TaskTime,
  taskCompletedTimeTaken: TimeTaken,
});
