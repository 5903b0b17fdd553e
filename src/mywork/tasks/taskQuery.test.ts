/*
 * Checks how a period and a stored filter become a request for tasks, and how the answer is
 * narrowed by kind and merged with what is shown. The clock and the time zone are fixed, because
 * the periods and the limit for overdue tasks are counted from now. Expected dates are written out
 * in full, so a change in how days are counted shows up here.
 */
import moment from 'moment-timezone';
import { NO_PROGRAM_NODE } from '../../core/programs/tree';
import type { TaskRecord } from '../types';
import {
  chipRecord,
  daysOf,
  isNarrowed,
  pastDueLimit,
  taskListRequest,
  taskRange,
  tasksOfType,
  TO_ME,
  withMoreTasks,
} from './taskQuery';

/** Wednesday noon in New York; the clocks go forward on Sunday. */
beforeAll(() => void moment.tz.setDefault('America/New_York'));
afterAll(() => void moment.tz.setDefault());
// 17:00 UTC is noon in New York, far enough from midnight that both name the same day.
beforeEach(() => void jest.useFakeTimers({ now: new Date('2024-03-06T17:00:00Z') }));
afterEach(() => void jest.useRealTimers());

// Weeks run from Sunday to Saturday. The due-by day is ten days after the last day, so 03/31 gives
// 04/10; today alone keeps its own day and no due-by flag. The ranges that cross 03/10 would slip
// if days were counted as 24 hours each.
test.each([
  ['todayChecked', '03/06/2024', '03/06/2024', '03/06/2024', false],
  ['tomorrowChecked', '03/07/2024', '03/07/2024', '03/17/2024', true],
  ['thisweekchecked', '03/03/2024', '03/09/2024', '03/19/2024', true],
  ['nextweekchecked', '03/10/2024', '03/16/2024', '03/26/2024', true],
  ['thisMonthchecked', '03/01/2024', '03/31/2024', '04/10/2024', true],
  ['next30DayChecked', '03/06/2024', '04/05/2024', '04/15/2024', true],
  ['next60DayChecked', '03/06/2024', '05/05/2024', '05/15/2024', true],
] as const)('%s runs from %s to %s', (period, date1, date2, dueByDate, isDueByDate) => {
  expect(daysOf(period)).toEqual({ date1, date2, dueByDate, isDueByDate });
});

/**
 * Runs the whole chain as for a chip with nothing stored, which is why AssignedTo comes out as 1.
 * The last argument is the overdue limit of the page before.
 */
const request = (period: Parameters<typeof daysOf>[0], page = 0, last?: Date) => {
  const days = daysOf(period);
  const range = taskRange(days, chipRecord({ ...days, period }));
  return taskListRequest(range, { ...days, page, pastDue: pastDueLimit(page, last) });
};

test('today is asked for with what is overdue, and each further page reaches further back', () => {
  // Compared as text, so the order of the keys and the form of the date count too. The limit is 15
  // days before now: 03/06 becomes 02/20, with the leap day in between.
  const first = request('todayChecked');
  expect(JSON.stringify(first)).toBe(
    '{"LocationIds":"","DateFrom":"03/06/2024 00:00","DateTo":"03/06/2024 23:59","AssignedTo":1,"dueStatus":-1,' +
      '"dueByDate":"03/06/2024 23:59","ispastDueStatus":true,"PastDueDate":"2024-02-20T17:00:00.000Z","isLoadMore":0,' +
      '"staffId":"","taskType":0,"isLoadAll":0}',
  );
  // Further pages count from the previous limit and not from now: the second goes back one day to
  // 02/19, the next one five more to 02/14.
  const second = request('todayChecked', 1, new Date(first.PastDueDate));
  expect(second).toMatchObject({ isLoadMore: 1, PastDueDate: '2024-02-19T17:00:00.000Z' });
  expect(request('todayChecked', 2, new Date(second.PastDueDate)).PastDueDate).toBe('2024-02-14T17:00:00.000Z');
});

test('a week also holds what is due by ten days later', () => {
  expect(request('thisweekchecked')).toMatchObject({
    DateFrom: '03/03/2024 00:00',
    DateTo: '03/09/2024 23:59',
    dueStatus: 1,
    dueByDate: '03/19/2024 23:59',
    ispastDueStatus: false,
  });
});

// 03/16 lies before the end of the range and is replaced by 03/31, while 04/01 lies after it and
// is kept.
test('a due-by day before the end of the period gives way to it', () => {
  const range = taskRange({ date1: '03/01/2024', date2: '03/31/2024' });
  const limits = { page: 0, pastDue: new Date(), isDueByDate: true };
  expect(taskListRequest(range, { ...limits, dueByDate: '03/16/2024' }).dueByDate).toBe('03/31/2024 23:59');
  expect(taskListRequest(range, { ...limits, dueByDate: '04/01/2024' }).dueByDate).toBe('04/01/2024 23:59');
});

const house = { label: 'Maple House', data: { currentId: 7 } };
// Without an assignee, or with id 0, the request asks for 3. A stored day wins over the period's
// and is brought into two-digit form; one that can't be read, like "soon", gives way to the
// period's day.
test.each([
  [undefined, { programId: '', assignedTo: 3, fromDate: '03/07/2024 00:00' }],
  [
    { fromDate: '3/1/2024', selectedLocation: house },
    { programId: 7, fromDate: '03/01/2024 00:00' },
  ],
  [
    { selectedLocation: NO_PROGRAM_NODE, selectedAssignedto: { id: 0, title: '' } },
    { programId: '', assignedTo: 3 },
  ],
  [
    { selectedLocation: '' as const, selectedAssignedto: TO_ME, fromDate: 'soon' },
    { assignedTo: 1, fromDate: '03/07/2024 00:00' },
  ],
])('the stored filter %j asks for %j', (stored, range) => {
  expect(taskRange({ date1: '03/07/2024', date2: '03/07/2024' }, stored)).toMatchObject(range);
});

test('a chip keeps the program and the assignee, but not the kind of task', () => {
  const stored = {
    selectedLocation: house,
    selectedAssignedto: { id: 4, title: 'Assigned by Me' },
    taskType: { id: 'IR' },
  };
  // dateDirectCheck is empty because a record was stored but had none. The period's key is used
  // when nothing was stored at all.
  expect(chipRecord({ date1: 'a', date2: 'b', period: 'todayChecked' }, stored)).toEqual({
    fromDate: 'a',
    toDate: 'b',
    selectedLocation: house,
    selectedAssignedto: stored.selectedAssignedto,
    dateDirectCheck: '',
  });
});

// "toString" exists on every plain object by inheritance, so it proves that only the table's own
// keys count as kinds. Like a missing kind, it keeps all tasks.
test.each([
  ['general', [1, 2]],
  ['Workflow', [3]],
  ['homeinspection', [4, 5]],
  ['IR', [6]],
  ['toString', [1, 2, 3, 4, 5, 6, 7]],
  [undefined, [1, 2, 3, 4, 5, 6, 7]],
])('kind %s', (kind, ids) => {
  // Pairs of referenceType_Id and typeId; the position, counted from 1, becomes the task's id. The
  // fifth pair holds strings and still counts as a home inspection. The last has undefined where
  // "general" demands null, so it appears only among all tasks.
  const kinds = [
    [null, 1],
    [2, -1],
    [null, 5],
    [37, 3],
    ['38', '3'],
    [5, 1],
    [undefined, 1],
  ];
  const tasks = kinds.map(([referenceType_Id, typeId], at) => ({ id: at + 1, referenceType_Id, typeId }) as TaskRecord);
  expect(tasksOfType(tasks, kind).map(({ id }) => id)).toEqual(ids);
});

test('a task that comes again stays as it is shown', () => {
  const task = (id: number, title: string) => ({ id, title }) as TaskRecord;
  // The shown task 1 keeps its old title, and of the two new ones with id 2 the first wins. The
  // order is that of first appearance.
  expect(withMoreTasks([task(1, 'old')], [task(1, 'new'), task(2, 'b'), task(2, 'c')])).toEqual([
    task(1, 'old'),
    task(2, 'b'),
  ]);
});

// No program and the usual assignee hide nothing. Any of the other choices alone is enough to
// count as narrowed.
test.each([
  [false, false],
  [{ selectedLocation: NO_PROGRAM_NODE, selectedAssignedto: TO_ME }, false],
  [{ selectedLocation: { id: 7, label: 'Maple House', data: { currentId: 7 } } }, true],
  [{ selectedAssignedto: { id: 4, title: 'Assigned by Me' } }, true],
  [{ taskType: { id: 'IR' } }, true],
] as const)('%j hides tasks: %s', (stored, isHiding) => expect(isNarrowed(stored)).toBe(isHiding));
