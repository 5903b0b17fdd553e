/** The tasks of staff, what was done about them, and the follow-ups of alerts. */
import type { FollowUpTask, TaskLog, TaskRecord, TaskSchedule } from '../src/mywork/types';
import { DAY, isoDay, isoMinute, isoTime, later, startOfDay, type Wall, wallTime } from './clock';
import { Refusal } from './http/answer';
import {
  filled,
  flag,
  id,
  list,
  loose,
  matching,
  nullable,
  number,
  oneOf,
  optional,
  record,
  text,
  twoForms,
} from './http/checks';
import { type Call, del, get, post, type Route } from './http/routes';
import { logWork, takeBackWork } from './maintenanceWork';
import { withChildren } from './programs';
import { moment } from './schedules';
import { KIND } from './seeds/care';
import { fullName } from './seeds/people';
import type { FollowUp, Task } from './seeds/tasks';
import type { State, User } from './state';

/**
 * An empty string passes as it is and means no choice, so taskList then skips its program filter.
 * Anything else has to pass as an id.
 */
const chosen = (value: unknown, name: string) => (value === '' ? '' : id(value, name));

const listBody = record({
  LocationIds: chosen,
  DateFrom: moment,
  DateTo: moment,
  AssignedTo: oneOf(1, 2, 3, 4, 6),
  dueStatus: oneOf(1, -1),
  dueByDate: moment,
  ispastDueStatus: flag,
  PastDueDate: matching(/^\d{4}-\d\d-\d\dT[\d:]{8}\.\d{3}Z$/, 'a moment in UTC'),
  isLoadMore: number,
  staffId: oneOf(''),
  taskType: oneOf(0),
  isLoadAll: oneOf(0),
});

/**
 * Works out the answer for all the scopes and picks one by position, so scope 1 reads index 0.
 * Scope 1 is tasks given to the user, 2 to the user's role, 3 to either, 4 tasks the user created,
 * and 6 those given to neither. Scope 5 matches nothing, and listBody does not let it through.
 */
function isAssigned({ staff, createdBy }: Task, { loginId, roleId }: User, scope: number): boolean {
  const toMe = staff.some((one) => one.userId === loginId);
  const toMyRole = staff.some((one) => one.roleId === roleId);
  return [toMe, toMyRole, toMe || toMyRole, createdBy === loginId, false, !toMe && !toMyRole][scope - 1];
}

/** Days that a schedule names, so that the occurrence falls on them. */
const serviceDay = ({ kind }: Task, due: Wall) => {
  // A Wall holds local time in its UTC fields, so only the UTC getters are right here. A due date
  // of 2025-03-07, a Friday, gives day 5 and month 0 for the weekdays kind, day 7 and month 3 for
  // yearly, and day 7 and month 0 for the kinds that reach the last line.
  const [month, date] = [due.getUTCMonth() + 1, due.getUTCDate()];
  if (kind === KIND.weekdays) return [{ day: due.getUTCDay(), month: 0 }];
  if (kind === KIND.everyDays) return [{ day: 2, month: 0 }];
  return [{ day: date, month: kind === KIND.yearly ? month : 0 }];
};

/**
 * Fills the date fields that have no real date: stoppedOn in each schedule, and adhocDate unless
 * the task happens once.
 */
const NO_END = '0001-01-01T00:00:00';

/**
 * Turns one occurrence into a schedule of its own. The start is made up from the due day: due on
 * 2025-03-21 at 09:00 gives a start of 2025-03-01 at midnight. The logs are handed on as the
 * stored array, not as a copy.
 */
const asSchedule = (task: Task, { schedule_Id, due, logs }: Task['occurrences'][number]): TaskSchedule => ({
  schedule_Id,
  schTypeId: task.kind,
  adminDate: isoTime(due),
  adhocDate: task.kind === KIND.once ? isoTime(due) : NO_END,
  startedOn: isoTime(later(startOfDay(due), -20 * DAY)),
  stoppedOn: NO_END,
  serviceDay: serviceDay(task, due),
  careTrackerLog: logs,
});

/**
 * Only the occurrences passed in become schedules, while careTrackerLogCount counts the logs of
 * all the task's occurrences. The count can therefore be higher than the number of logs in the
 * answer. Without a matching resident, resDetail stays undefined.
 */
function asTask({ residents }: State, task: Task, occurrences: Task['occurrences']): TaskRecord {
  const { id: taskId, title, description, typeId, referenceType_Id, reference_Id, markDoneOption, staff } = task;
  const resident = residents.find((one) => one.id === task.residentId);
  return {
    id: taskId,
    title,
    description,
    typeId,
    referenceType_Id,
    reference_Id,
    resident_Id: task.residentId,
    resDetail: resident && { firstName: resident.firstName, lastName: resident.lastName },
    markDoneOption,
    serviceStaff: staff,
    careTrackerLogCount: task.occurrences.flatMap(({ logs }) => logs).length,
    serviceSchedule: occurrences.map((one) => asSchedule(task, one)),
  };
}

/** Each further page goes further back; the first one goes up to the present. */
function overdue({ PastDueDate, isLoadMore }: ReturnType<typeof listBody>, now: Wall): [Wall, Wall] {
  // PastDueDate is a moment in UTC, but due times are Wall values, so it has to be converted
  // before the two can be compared.
  const from = wallTime(new Date(PastDueDate));
  // Page 1 spans one day from PastDueDate and higher pages span five. Page 0 also comes out as 5
  // here, but the next line ignores that and ends the window at the present.
  const days = [undefined, 1][isLoadMore] ?? 5;
  return [from, isLoadMore === 0 ? now : later(from, days * DAY)];
}

/**
 * Tasks are narrowed by assignment and program first, then each is cut down to its wanted
 * occurrences. A chosen location also brings in the programs below it.
 */
function taskList({ state, user, body }: Call<ReturnType<typeof listBody>>): TaskRecord[] {
  const programs = body.LocationIds ? withChildren(state.programs, body.LocationIds) : undefined;
  const [since, until] = overdue(body, state.clock.now());
  const isFirst = body.isLoadMore === 0;
  return state.tasks
    .filter((task) => isAssigned(task, user, body.AssignedTo) && (programs?.has(task.programId) ?? true))
    .flatMap((task) => {
      // An occurrence gets in by either of two ways. The date range includes both ends, takes done
      // and open ones alike, and counts on the first page only. The overdue window takes only
      // occurrences without a log and leaves out its end, so that windows which touch do not both
      // list the same one.
      const wanted = task.occurrences.filter(
        ({ due, logs }) =>
          (isFirst && due >= body.DateFrom && due <= body.DateTo) ||
          (body.ispastDueStatus && logs.length === 0 && due >= since && due < until),
      );
      // A task with no wanted occurrence disappears from the list instead of showing up with an
      // empty schedule.
      return wanted.length > 0 ? [asTask(state, task, wanted)] : [];
    });
}

/** What the dashboard counts: this person's tasks up to today that nobody, or they themselves, have not marked. */
export function openTasks({ tasks, clock }: State, { loginId }: User): number {
  // The window runs from midnight fifteen days ago up to, but not including, the coming midnight.
  // On 2025-03-20 that is 03-05 00:00 until just before 03-21 00:00, so tasks due later today
  // count as well.
  const today = startOfDay(clock.now());
  const [first, last] = [later(today, -15 * DAY), later(today, DAY)];
  // Counts occurrences, not tasks, and only those of tasks given to the person directly, not
  // through a role. Without markDoneOption a log by anybody settles the occurrence; with it, only
  // the person's own log does.
  return tasks
    .filter(({ kind, staff }) => kind !== KIND.asNeeded && staff.some(({ userId }) => userId === loginId))
    .flatMap(({ markDoneOption, occurrences }) =>
      occurrences.filter(
        ({ due, logs }) =>
          due >= first && due < last && !logs.some(({ updatedBy }) => !markDoneOption || updatedBy === loginId),
      ),
    ).length;
}

const logBody = record({
  TaskId: id,
  ScheduleId: id,
  TaskDate: matching(/^\d{1,2}\/\d{1,2}\/\d{4}$/, 'a date'),
  StatusId: oneOf(1, 10),
  TaskTime: filled,
  Notes: oneOf(''),
  TimeTaken: oneOf(0),
  ResidentId: loose(id),
  ReferenceType_Id: nullable(id),
  Reference_Id: loose(id),
  ParentCtId: id,
});

/**
 * Adds a log to the occurrence that has both the schedule and the day. Earlier logs stay, so a
 * second call leaves two.
 */
function writeLog({ state, user, body }: Call<ReturnType<typeof logBody>>): TaskLog {
  const task = state.tasks.find((one) => one.id === body.TaskId);
  const [month, day, year] = body.TaskDate.split('/').map(Number);
  // TaskDate is month/day/year and Date.UTC counts months from zero: '3/7/2025' becomes midnight
  // of 7 March, the form startOfDay gives for a due time.
  const date = Date.UTC(year, month - 1, day);
  const found = task?.occurrences.find(
    ({ schedule_Id, due }) => schedule_Id === body.ScheduleId && startOfDay(due).getTime() === date,
  );
  if (!found) throw new Refusal(404, 'the task has no such day');
  const log = {
    id: state.nextId(),
    statusId: body.StatusId,
    updatedBy: user.loginId,
    updatedByUser: fullName(user),
    updatedOn: isoMinute(state.clock.now()),
  };
  found.logs.push(log);
  return log;
}

/** Says of a follow-up, by its schedule, that it was done. */
const shortLogBody = record({
  TaskId: id,
  ScheduleId: id,
  TaskDate: matching(/^\d\d\/\d\d\/\d{4}$/, 'a date'),
  TaskTime: matching(/^\d\d\/\d\d\/\d{4} \d{1,2}:\d\d [AP]M$/, 'a date with its time'),
  StatusId: oneOf(1, 10, 11),
  Notes: optional(text),
  TimeTaken: (value, name) => (value === '' ? value : number(value, name)),
});

/**
 * The same request can be about maintenance work or a follow-up. logWork is asked first, and only
 * if it returns nothing is TaskId looked up as the service_Id of a follow-up.
 */
function markFollowUp({ state, user, body }: Call<ReturnType<typeof shortLogBody>>): true | object {
  const step = logWork(state, user, body);
  if (step) return step;
  const followUp = state.followUps.find((one) => one.service_Id === body.TaskId);
  const schedule = followUp?.serviceSchedule.find((one) => one.schedule_Id === body.ScheduleId);
  if (!followUp || !schedule) throw new Refusal(404, 'there is no such task');
  if (body.StatusId !== 1) throw new Refusal(400, 'a follow-up can only be marked as done');
  // The follow-up is changed only after all the checks, so a refusal leaves it as it was. Missing
  // notes clear the earlier comment.
  followUp.comments = body.Notes ?? '';
  Object.assign(schedule, { cT_Id: state.nextId(), cT_StaffName: fullName(user) });
  return true;
}

const ALERT = 2;
const CALL = 25;

const followUpFields = {
  assignedto: list(id),
  description: filled,
  pattern: oneOf(5),
  reference_Id: id,
  timetype: oneOf(0),
  title: text,
};
const alertFollowUp = record({
  ...followUpFields,
  assigntype: oneOf(1),
  duedate: matching(/^\d\d\/\d\d\/\d{4}$/, 'a date'),
  locIdList: list(id),
  location_Id: oneOf(0),
  referenceType_Id: oneOf(ALERT),
  schedule: list(record({ isDueBy: flag, pattern: oneOf(5) })),
  isDueBy: flag,
  showOnCareTracker: flag,
});
const callFollowUp = record({
  ...followUpFields,
  assigntype: oneOf(1, 2),
  duedate: matching(/^\d{4}-\d\d-\d\d$/, 'a date'),
  referenceType_Id: oneOf(CALL),
  resident_Id: nullable(id),
  schedule: list(record({ isDueBy: oneOf(false), pattern: oneOf(5) })),
  showOnCareTracker: oneOf(false),
});
/**
 * Only the alert form has locIdList, which is what tells the two apart. They also write duedate
 * differently, and addFollowUp passes both through isoDay.
 */
const followUpBody = twoForms('locIdList', alertFollowUp, callFollowUp);

/** A follow-up goes to people or to everybody in a role. */
function receiver({ staff, roles }: State, type: 1 | 2, id: number): FollowUp['serviceStaff'][number] {
  // The type decides whether the id is looked up as a role or a person, because the same number
  // could be both. Type 2 with an unknown role is refused even if a person has that id.
  const role = roles.find((one) => one.id === id);
  if (type === 2 && role) return { userId: 0, staffName: '', roleName: role.text };
  const person = staff.find((one) => one.id === id);
  if (type === 2 || !person) throw new Refusal(400, 'assignedto names nobody known');
  return { userId: id, staffName: fullName(person), roleName: '' };
}

function addFollowUp({ state, body }: Call<ReturnType<typeof followUpBody>>) {
  // The whole record is built before push runs, so an unknown receiver throws before anything is
  // added. It becomes due at 23:59 of the chosen day, and the null cT_ fields mean it is not done
  // yet.
  state.followUps.push({
    kind: body.referenceType_Id,
    recordId: body.reference_Id,
    service_Id: state.nextId(),
    title: body.title,
    description: body.description,
    comments: '',
    createdOn: isoTime(state.clock.now()),
    serviceSchedule: [
      { schedule_Id: state.nextId(), dueDate: `${isoDay(body.duedate)}T23:59:00`, cT_Id: null, cT_StaffName: null },
    ],
    serviceStaff: body.assignedto.map((one) => receiver(state, body.assigntype, one)),
  });
  return true;
}

export const taskRoutes: Route[] = [
  post('/main/api/task/list/', listBody, taskList),
  post('/main/api/task-tracker/log', twoForms('ParentCtId', logBody, shortLogBody), (call) =>
    'ParentCtId' in call.body ? writeLog({ ...call, body: call.body }) : markFollowUp({ ...call, body: call.body }),
  ),
  del('/main/api/task-tracker/log/:log', ({ state, user, id: idOf }) => {
    if (takeBackWork(state, user, idOf('log'))) return true;
    // The flattened list still holds the stored occurrences themselves, so giving the found one a
    // new logs array changes the state.
    const found = state.tasks
      .flatMap(({ occurrences }) => occurrences)
      .find(({ logs }) => logs.some((log) => log.id === idOf('log')));
    if (!found) throw new Refusal(404, 'there is no such log');
    found.logs = found.logs.filter((log) => log.id !== idOf('log'));
    return true;
  }),
  post('/main/api/core-task/create/0/3', followUpBody, addFollowUp),
  get('/main/api/core-task/get-list', ({ state, query }): FollowUpTask[] =>
    state.followUps
      .filter(({ kind, recordId }) => kind === Number(query('refType')) && recordId === Number(query('refId')))
      .map(({ kind: _, recordId: _id, ...followUp }) => followUp),
  ),
  del('/main/api/core-task/delete/:followUp', ({ state, id: idOf }) => {
    // Filtering alone would answer true for an unknown id as well, so the follow-up has to be
    // found first.
    if (!state.followUps.some((one) => one.service_Id === idOf('followUp')))
      throw new Refusal(404, 'there is no such follow-up');
    state.followUps = state.followUps.filter((one) => one.service_Id !== idOf('followUp'));
    return true;
  }),
];
