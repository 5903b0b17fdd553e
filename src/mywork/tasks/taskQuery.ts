/** Which tasks are asked for: the periods of the chips, the stored filter, and the request made of both. */
import { addDaysToDate, formatDateToString, removeDays, thisMonth, toDateOrNull, week } from '../../core/datetime';
import { NO_PROGRAM_NODE, type ProgramTreeNode } from '../../core/programs/tree';
import { jsonReader } from '../../core/storage/records';
import type { Id } from '../../core/userInfo';
import type { TaskFilterRecord, TaskListRequest, TaskRecord } from '../types';

export const storedTaskFilter = jsonReader<TaskFilterRecord>('taskFilters:key');

const ahead = (from: number, to: number) => () => ({ date1: addDaysToDate(from), date2: addDaysToDate(to) });

const periods = [
  { key: 'todayChecked', label: 'Today', days: ahead(0, 0) },
  { key: 'tomorrowChecked', label: 'Tomorrow', days: ahead(1, 1) },
  { key: 'thisweekchecked', label: 'This Week', days: () => week() },
  { key: 'nextweekchecked', label: 'Next Week', days: () => week(1) },
  { key: 'thisMonthchecked', label: 'This Month', days: thisMonth },
  { key: 'next30DayChecked', label: 'Next 30 days', days: ahead(0, 30) },
  { key: 'next60DayChecked', label: 'Next 60 days', days: ahead(0, 60) },
] as const;

export type TaskPeriod = (typeof periods)[number]['key'];
export const taskPeriods: readonly { key: TaskPeriod; label: string }[] = periods;

/** How far behind its last day a period still looks for tasks that are due by a date. */
const DUE_BY_DAYS = 10;

/** The period's days, and until when tasks that are due by a date are looked for; today needs no such limit. */
export function daysOf(period: TaskPeriod) {
  const { date1, date2 } = periods.find(({ key }) => key === period)!.days();
  const isToday = period === 'todayChecked';
  const limit = isToday ? date2 : removeDays(toDateOrNull(date2)!, -DUE_BY_DAYS);
  return {
    date1: formatDateToString(date1),
    date2: formatDateToString(date2),
    dueByDate: formatDateToString(limit),
    isDueByDate: !isToday,
  };
}

export const TO_ME = { id: 1, title: 'Assigned to Me' };
const TO_ME_OR_MY_ROLE = 3;

/** The record that a chip leaves. It keeps the program and the assignee, but never the kind of task. */
export const chipRecord = (
  { date1, date2, period }: { date1: string; date2: string; period: TaskPeriod },
  stored?: TaskFilterRecord | false,
): TaskFilterRecord => ({
  fromDate: date1,
  toDate: date2,
  selectedLocation: (stored && stored.selectedLocation) || NO_PROGRAM_NODE,
  selectedAssignedto: (stored && stored.selectedAssignedto) || TO_ME,
  dateDirectCheck: stored ? (stored.dateDirectCheck ?? '') : period,
});

export interface TaskRange {
  /** "MM/DD/YYYY HH:mm" */
  fromDate: string;
  toDate: string;
  /** "" for all. */
  programId: Id;
  assignedTo: number;
}

const programOf = (node?: ProgramTreeNode | ''): Id => {
  const id = Number(node && node.data?.currentId);
  return id > 0 ? id : '';
};

/** Whether tasks of the period can be missing from the list. */
export const isNarrowed = (stored?: TaskFilterRecord | false): boolean => {
  const { selectedLocation, selectedAssignedto, taskType } = stored || {};
  const isAll = !taskType?.id || taskType.id === 'allType';
  const isOthers = ![0, TO_ME.id, TO_ME_OR_MY_ROLE].includes(Number(selectedAssignedto?.id ?? 0));
  return programOf(selectedLocation) !== '' || isOthers || !isAll;
};

/** Unreadable dates count as today. */
const dayOf = (...texts: (string | undefined)[]) =>
  formatDateToString(texts.map((text) => text && toDateOrNull(text)).find(Boolean) || undefined);

/** The stored filter counts more than the period on the screen. */
export const taskRange = (
  { date1, date2 }: { date1?: string; date2?: string },
  stored?: TaskFilterRecord | false,
): TaskRange => {
  const { fromDate, toDate, selectedLocation, selectedAssignedto } = stored || {};
  return {
    fromDate: `${dayOf(fromDate, date1)} 00:00`,
    toDate: `${dayOf(toDate, date2)} 23:59`,
    programId: programOf(selectedLocation),
    assignedTo: Number(selectedAssignedto?.id) || TO_ME_OR_MY_ROLE,
  };
};

/** The day until which tasks due by a date are looked for: never before the period's end. */
export function dueBy(range: TaskRange, date?: string): string {
  const limit = date && toDateOrNull(date);
  const end = limit && `${formatDateToString(limit)} 23:59`;
  return end && toDateOrNull(end)! > toDateOrNull(range.toDate)! ? end : range.toDate;
}

const PAST_DUE_DAYS = 15;

/** How far back overdue tasks are looked for. Each further page reaches further into the past. */
export const pastDueLimit = (page: number, last?: Date): Date =>
  page > 0 && last ? removeDays(last, page === 1 ? 1 : 5) : removeDays(new Date(), PAST_DUE_DAYS);

export function taskListRequest(
  range: TaskRange,
  { page, pastDue, isDueByDate, dueByDate }: { page: number; pastDue: Date; isDueByDate?: boolean; dueByDate?: string },
): TaskListRequest {
  const today = formatDateToString();
  return {
    LocationIds: range.programId,
    DateFrom: range.fromDate,
    DateTo: range.toDate,
    AssignedTo: range.assignedTo,
    dueStatus: isDueByDate ? 1 : -1,
    dueByDate: isDueByDate ? dueBy(range, dueByDate) : range.toDate,
    ispastDueStatus: [range.fromDate, range.toDate].every((text) => formatDateToString(text) === today),
    PastDueDate: pastDue.toISOString(),
    isLoadMore: page,
    staffId: '',
    taskType: 0,
    isLoadAll: 0,
  };
}

type Kind = Pick<TaskRecord, 'referenceType_Id' | 'typeId'>;
const keep = (isKind: (task: Kind) => boolean) => (tasks: TaskRecord[]) => tasks.filter(isKind);
const from = (type: number) => keep((task) => task.referenceType_Id === type);

/** The phone narrows each page to one kind of task; the server knows no such filter. */
export const filterTaskByType = {
  allType: keep(() => true),
  general: keep(
    ({ referenceType_Id: type, typeId }) => (type === null && typeId === 1) || (type === 2 && typeId === -1),
  ),
  Workflow: keep(({ referenceType_Id: type, typeId }) => type === null && typeId === 5),
  homeinspection: keep(({ referenceType_Id: type, typeId }) => [37, 38].includes(Number(type)) && Number(typeId) === 3),
  maintenancerequest: from(8),
  maintenancerepair: from(82),
  IR: from(5),
  DisasterDrill: from(6),
  PCP: from(7),
};

export function tasksOfType(tasks: TaskRecord[], type = ''): TaskRecord[] {
  const isKnown = Object.hasOwn(filterTaskByType, type);
  return filterTaskByType[isKnown ? (type as keyof typeof filterTaskByType) : 'allType'](tasks);
}

/** A task that is shown already stays as it is. */
export function withMoreTasks(shown: readonly TaskRecord[], more: readonly TaskRecord[]): TaskRecord[] {
  const tasks = new Map(shown.map((task) => [task.id, task]));
  more.forEach((task) => tasks.has(task.id) || tasks.set(task.id, task));
  return [...tasks.values()];
}
