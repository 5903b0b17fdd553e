/** Who may mark a task's occurrence, and what is sent and kept when it is marked. */
import { IN_PROGRESS } from '../../core/careTexts';
import { CanProcessService, getDateTodayFullPass, toDateOrNull } from '../../core/datetime';
import { sameId } from '../../core/helpers';
import type { LocationTime } from '../../core/types/careTracker';
import type { Id, UserInfo } from '../../core/userInfo';
import type { TaskLog, TaskRecord, TaskSchedule, TaskTrackerLog } from '../types';

/** -1 past due and open to everybody, 1 open to those assigned, 3 neither. */
export const canProcessService = (task: TaskRecord, schedule: TaskSchedule, loginId?: Id) =>
  CanProcessService(task, schedule, loginId, { fromWholeDay: true, datedOnly: true });
export type WorkStatus = ReturnType<typeof canProcessService>;

/** Where everybody marks for themselves: whether this person still has to. */
export function showMarkDoneButton(
  task: TaskRecord,
  schedule: TaskSchedule,
  status: WorkStatus,
  loginId?: Id,
): boolean {
  if (!task.markDoneOption || status === 3) return false;
  const own = schedule.careTrackerLog?.find((log) => sameId(log.updatedBy, loginId));
  return !(Number(own?.id) > 0);
}

/** The buttons under an occurrence. */
export function workActions(task: TaskRecord, schedule: TaskSchedule, status: WorkStatus, loginId?: Id) {
  const logs = schedule.careTrackerLog ?? [];
  const isBegun = logs.length === 1 && Number(logs[0].statusId) === IN_PROGRESS;
  const isPlain = !task.markDoneOption && status !== 3 && (logs.length === 0 || isBegun);
  return {
    markDone: isPlain || showMarkDoneButton(task, schedule, status, loginId),
    inProgress: isPlain && logs.length === 0,
    undo: logs.length > 0,
  };
}

export function trackerLog(task: TaskRecord, schedule: TaskSchedule, status: number, now: string): TaskTrackerLog {
  const day = [schedule.adminDate, schedule.adhocDate, now].find((text) => text && toDateOrNull(text));
  return {
    TaskId: task.id,
    ScheduleId: schedule.schedule_Id,
    TaskDate: getDateTodayFullPass(day),
    StatusId: status,
    TaskTime: now,
    Notes: '',
    TimeTaken: 0,
    ResidentId: task.resident_Id,
    ReferenceType_Id: task.referenceType_Id,
    Reference_Id: task.reference_Id,
    ParentCtId: schedule.careTrackerLog?.[0]?.id || 0,
  };
}

/** The log as the list would bring it. The server's answer may leave out what the phone has just sent. */
export function logOfAnswer(answer: unknown, status: number, time: LocationTime, me: UserInfo): TaskLog {
  const isRecord = (value: unknown): value is object => typeof value === 'object' && value !== null;
  const { result } = (isRecord(answer) ? answer : {}) as { result?: unknown };
  const log = (isRecord(result) ? result : isRecord(answer) ? answer : {}) as TaskLog;
  return {
    ...log,
    statusId: log.statusId ?? status,
    updatedBy: log.updatedBy ?? me.loginId,
    updatedByUser: log.updatedByUser ?? [me.firstName, me.lastName].filter(Boolean).join(' '),
    updatedOn: log.updatedOn ?? time.serverDateTime,
  };
}
