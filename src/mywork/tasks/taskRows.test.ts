/*
 * Checks what a task's row and detail say, which buttons the work on it allows, and how logs are
 * sent, read back and put into the list. Small builders make tasks, occurrences and logs, with
 * staff member 12 as the user looking at them. The clock stands at noon on 6 March 2024 local
 * time, so that "today" and "past due" come out the same on each run.
 */
import type { TaskRecord, TaskSchedule } from '../types';
import { dueTexts, shownLog, statusText, taskBadge, withSchedule } from './taskRows';
import { logOfAnswer, showMarkDoneButton, trackerLog, workActions } from './workStatus';

// Months count from 0 here, so 2 is March.
beforeEach(() => void jest.useFakeTimers({ now: new Date(2024, 2, 6, 12) }));
afterEach(() => void jest.useRealTimers());

const log = (id: number, statusId: number, updatedBy = 12) => ({ id, statusId, updatedBy });
/**
 * Both date fields get the same day, so a case that needs them to differ has to override one.
 * Without further arguments the list of logs is empty.
 */
const due = (schTypeId: number, date: string, ...careTrackerLog: ReturnType<typeof log>[]): TaskSchedule => ({
  schedule_Id: 1,
  schTypeId,
  adminDate: date,
  adhocDate: date,
  careTrackerLog,
});
const task = (rest: Partial<TaskRecord> = {}): TaskRecord => ({ id: 9, title: '', referenceType_Id: null, ...rest });
/**
 * Two people who each mark for themselves: one log is not enough to complete it.
 */
const shared = task({ markDoneOption: true, serviceStaff: [{ userId: 12 }, { userId: 13 }] });
const [today, yesterday] = ['2024-03-06T08:00:00', '2024-03-05T17:00:00'];

// As needed is never past due, even with yesterday's date. The last log names the badge, so 8 wins
// over the earlier 1. For the shared task, a mark by 12 alone still reads In-Progress, and the
// mark by 13 completes it.
test.each([
  ['as needed', task(), due(0, yesterday), 'N/A', 'As Needed', 'As Needed'],
  ['earlier today', task(), due(1, today), 'Open', 'Due Today', 'Today'],
  ['yesterday', task(), due(1, yesterday), 'Past Due', 'Due on 3/5/2024', '3/5/2024'],
  ['the last log counts', task(), due(4, today, log(1, 1), log(2, 8)), 'Resident Refused', 'Due Today', 'Today'],
  ['one of two has marked', shared, due(5, today, log(1, 1)), 'In-Progress', 'Due Today', 'Today'],
  ['both have', shared, due(5, today, log(1, 1), log(2, 1, 13)), 'Completed', 'Due Today', 'Today'],
  ['no date', task(), due(2, ''), undefined, '', ''],
  ['unknown kind', task(), due(6, today), undefined, '', ''],
])('%s', (_, one, schedule, badge, row, detail) => {
  expect(taskBadge(one, schedule)?.text).toBe(badge);
  expect(dueTexts(schedule)).toEqual({ row, detail });
});

test('the detail tells of the done log, and of one’s own where everybody marks for themselves', () => {
  // Log 3 is the latest, yet the plain task shows log 2, the one that is done. The shared task
  // shows log 3, the only one by user 12.
  const logs = due(5, today, log(1, 10, 13), log(2, 1, 13), log(3, 10));
  expect(shownLog(task(), logs, 12)?.id).toBe(2);
  expect(shownLog(shared, logs, 12)?.id).toBe(3);
  expect(statusText(task(), logs, logs.careTrackerLog![0])).toBe('In-Progress');
});

// The number is the status handed to workActions. Once a log exists, In Progress is no longer
// offered. On the shared task a mark by 13 leaves Mark Done open to 12, while a mark by 12 closes
// it.
test.each([
  ['nothing done yet', task(), [], 1, 'markDone inProgress'],
  ['past due is open to everybody', task(), [], -1, 'markDone inProgress'],
  ['somebody else’s', task(), [], 3, ''],
  ['begun', task(), [log(1, 10)], 1, 'markDone undo'],
  ['done', task(), [log(1, 1)], 1, 'undo'],
  ['for oneself, still to do', shared, [log(1, 1, 13)], 1, 'markDone undo'],
  ['for oneself, done', shared, [log(1, 1)], -1, 'undo'],
] as const)('buttons: %s', (_, one, logs, status, buttons) => {
  const may = workActions(one, due(5, today, ...logs), status, 12);
  // Joins the names of the allowed actions in the order of the object's keys, so that order is
  // checked as well.
  expect(
    Object.entries(may)
      .filter(([, isThere]) => isThere)
      .map(([name]) => name)
      .join(' '),
  ).toBe(buttons);
});

test('a log without an id is not yet one’s own mark', () => {
  // The log is by user 12 and has status 1, but its id is 0, so Mark Done stays on offer.
  expect(showMarkDoneButton(shared, due(5, today, { ...log(0, 1) }), 1, 12)).toBe(true);
});

// Without an adminDate the adhocDate names the day, and without either it is today. The parent is
// the first log's id, 77 in the second case, or 0 when there is no log.
test.each([
  [due(1, yesterday), '3/5/2024', 0],
  [{ ...due(5, yesterday, log(77, 10)), adminDate: null }, '3/5/2024', 77],
  [due(0, ''), '3/6/2024', 0],
])('what is sent names the day and the first log', (schedule, TaskDate, ParentCtId) => {
  const now = '2024-03-06 12:00';
  expect(trackerLog(task(), schedule, 1, now)).toMatchObject({ TaskDate, ParentCtId, TaskTime: now, StatusId: 1 });
});

test('an answer that leaves things out is completed with what was sent', () => {
  const time = { locationDateTime: '', serverDateTime: '2024-03-06 12:00' };
  const me = { loginId: 12, firstName: 'Nora', lastName: 'Whitfield' };
  const mine = { statusId: 1, updatedBy: 12, updatedByUser: 'Nora Whitfield', updatedOn: '2024-03-06 12:00' };
  // The log may sit inside result or be the answer itself, and a status in the answer wins over
  // the one sent. A bare true gives a log without an id.
  expect(logOfAnswer({ result: { id: 5 } }, 1, time, me)).toEqual({ id: 5, ...mine });
  expect(logOfAnswer({ id: 5, result: true, statusId: 10 }, 1, time, me)).toMatchObject({ id: 5, statusId: 10 });
  expect(logOfAnswer(true, 1, time, me)).toEqual(mine);
});

test('a changed occurrence takes the place of its own day, and the list’s records stay as they were', () => {
  // Both occurrences have schedule_Id 1, so only the day tells them apart.
  const [monday, tuesday] = [due(1, '2024-03-04'), due(1, '2024-03-05')];
  const tasks = [task({ serviceSchedule: [monday, tuesday] })];
  const changed = { ...tuesday, careTrackerLog: [log(1, 1)] };
  // The task id is passed as text and still matches the number 9.
  expect(withSchedule(tasks, '9', 1, changed)![0].serviceSchedule).toEqual([monday, changed]);
  expect(tasks[0].serviceSchedule).toEqual([monday, tuesday]);
  // A schedule id that the task does not have gives undefined instead of an unchanged list.
  expect(withSchedule(tasks, 9, 2, changed)).toBeUndefined();
});
