/** How a task's occurrences read: what became of them, and when they are due. */
import { rowsOf } from '../../base/rows';
import { IN_PROGRESS, serviceStatusTitles } from '../../core/careTexts';
import { SCHEDULE } from '../../core/constants';
import { getDateTodayFull, getDateTodayFullPass, toDateOrNull } from '../../core/datetime';
import { sameId } from '../../core/helpers';
import type { Id } from '../../core/userInfo';
import type { TaskLog, TaskRecord, TaskSchedule } from '../types';

export const TaskLogStatusText = serviceStatusTitles('Resident');
export const DONE = 1;

export interface TaskRow {
  task: TaskRecord;
  schedule: TaskSchedule;
}

/** One row an occurrence. */
export const taskRows = (tasks: readonly TaskRecord[] = []): TaskRow[] =>
  tasks.flatMap((task) => (rowsOf<TaskSchedule>(task.serviceSchedule) ?? []).map((schedule) => ({ task, schedule })));

const isAdHoc = ({ schTypeId }: TaskSchedule) => Number(schTypeId) === SCHEDULE.AD_HOC;
const isRecurring = ({ schTypeId }: TaskSchedule) => [1, 2, 3, 4].includes(Number(schTypeId));

/** The day on the phone's calendar, if there is one. */
function dueDay(schedule: TaskSchedule): Date | null {
  const text = isAdHoc(schedule) ? schedule.adhocDate : isRecurring(schedule) ? schedule.adminDate : null;
  return text ? toDateOrNull(text) : null;
}

/** "" for an occurrence without a date. */
export function dueTexts(schedule: TaskSchedule): { row: string; detail: string } {
  if (Number(schedule.schTypeId) === SCHEDULE.AS_NEEDED) return { row: 'As Needed', detail: 'As Needed' };
  const day = dueDay(schedule);
  if (!day) return { row: '', detail: '' };
  const text = getDateTodayFullPass(day);
  return text === getDateTodayFull() ? { row: 'Due Today', detail: 'Today' } : { row: `Due on ${text}`, detail: text };
}

/** Where each of several people marks an ad hoc task, it is done when all have. */
function sharedStatus({ markDoneOption, serviceStaff }: TaskRecord, schedule: TaskSchedule): number | undefined {
  if (!isAdHoc(schedule) || !markDoneOption || !serviceStaff?.length) return undefined;
  const hasMarked = (userId?: Id | null) => schedule.careTrackerLog?.some((log) => sameId(log.updatedBy, userId));
  return serviceStaff.every(({ userId }) => hasMarked(userId)) ? DONE : IN_PROGRESS;
}

export type Badge = { text: string; tone: 'done' | 'begun' | 'open' | 'late' | 'none' };

export function taskBadge(task: TaskRecord, schedule: TaskSchedule): Badge | undefined {
  if (Number(schedule.schTypeId) === SCHEDULE.AS_NEEDED) return { text: 'N/A', tone: 'none' };
  if (!isAdHoc(schedule) && !isRecurring(schedule)) return undefined;
  const last = schedule.careTrackerLog?.at(-1);
  if (last) {
    const status = sharedStatus(task, schedule) ?? Number(last.statusId);
    return { text: TaskLogStatusText[status] ?? '', tone: status === DONE ? 'done' : 'begun' };
  }
  const day = dueDay(schedule);
  if (!day) return undefined;
  const midnight = new Date().setHours(0, 0, 0, 0);
  return day.getTime() < midnight ? { text: 'Past Due', tone: 'late' } : { text: 'Open', tone: 'open' };
}

/** The log that the detail tells of and "Undo" takes back. Where everybody marks for themselves it is one's own. */
export function shownLog(task: TaskRecord, schedule: TaskSchedule, loginId?: Id): TaskLog | undefined {
  const logs = schedule.careTrackerLog ?? [];
  const own = task.markDoneOption ? logs.find((log) => sameId(log.updatedBy, loginId)) : undefined;
  return own ?? logs.find((log) => Number(log.statusId) === DONE) ?? logs[0];
}

export const statusText = (task: TaskRecord, schedule: TaskSchedule, log: TaskLog): string | undefined =>
  TaskLogStatusText[sharedStatus(task, schedule) ?? Number(log.statusId)];

/** The tasks with a changed occurrence in its place; nothing when it is not among them. */
export function withSchedule(
  tasks: readonly TaskRecord[],
  taskId: Id,
  scheduleId: Id,
  changed: TaskSchedule,
): TaskRecord[] | undefined {
  const task = tasks.find(({ id }) => sameId(id, taskId));
  const sameSchedule = (task?.serviceSchedule ?? []).filter((one) => sameId(one.schedule_Id, scheduleId));
  // A schedule's id comes once for each of its days.
  const old = sameSchedule.find(({ adminDate }) => adminDate === changed.adminDate) ?? sameSchedule[0];
  if (!task || !old) return undefined;
  const serviceSchedule = task.serviceSchedule!.map((one) => (one === old ? changed : one));
  return tasks.map((one) => (one === task ? { ...task, serviceSchedule } : one));
}
