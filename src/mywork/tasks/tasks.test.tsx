/** The task list and a task's detail on a bad connection, and with a hurried thumb. */
import { act, fireEvent, screen as drawn, waitFor } from '@testing-library/react-native';
import { alertDialog, confirm } from '../../core/ui/over/dialogs';
import { showMessage } from '../../core/ui/over/banner';
import { store } from '../../core/storage/store';
import { finish, openScreen } from '../../testing/probe';
import { useServices } from '../../testing/services';
import type { TaskListRequest, TaskRecord, TaskSchedule } from '../types';
import { MyWork } from './MyWork';
import { API } from '../API';
import TaskDetail from './TaskDetail';
import TaskFilters from './TaskFilters';

// Jest lifts these two calls above the imports, so the screens get the same mocked banner and
// dialogs that the tests look at.
jest.mock('../../core/ui/over/banner');
jest.mock('../../core/ui/over/dialogs');

const services = useServices();
// Clearing forgets the calls, so counts start at zero in a test, but an answer set with
// mockResolvedValue stays for the tests after it.
beforeEach(() => void jest.clearAllMocks());

const LIST = '/main/api/task/list/';
/**
 * The occurrence takes the task's id and has neither date nor log. With one occurrence a task
 * makes one row, so findByText meets its title once.
 */
const row = (id: number): TaskRecord => ({
  id,
  title: `Task ${id}`,
  referenceType_Id: null,
  typeId: 1,
  serviceSchedule: [{ schedule_Id: id, schTypeId: 0 }],
});

/**
 * The request is awaited before the loader: a loader that has not come on yet reads false too, and
 * the wait would end before the load had begun.
 */
async function openList() {
  const opened = await openScreen(MyWork);
  const loaded = () => waitFor(() => expect(opened.screen.state.showLoaderOverall).toBe(false));
  await waitFor(async () => expect(await services.requests(LIST)).not.toHaveLength(0));
  await loaded();
  return { ...opened, loaded };
}
const asked = () => services.bodies<TaskListRequest>(LIST);

test('a failed load never reads as "no tasks", and only rows of the same days outlast it', async () => {
  await services.next({ path: LIST, status: 500 });
  const { screen, loaded } = await openList();
  expect(drawn.queryByText('No Task Found')).toBeNull();
  // A null among the tasks and another among a task's occurrences must both be passed over without
  // losing the good row beside them.
  await services.next({ path: LIST, body: [{ ...row(1), serviceSchedule: [null, ...row(1).serviceSchedule!] }, null] });
  fireEvent.press(drawn.getByText('Try again'));
  await drawn.findByText('Task 1');

  // The refresh asks for the same days, so when its answer is dropped the rows already there are
  // still true and stay, with a message.
  await services.next({ path: LIST, drop: true });
  await finish(screen.refresh);
  await loaded();
  expect(drawn.getByText('Task 1')).toBeTruthy();
  // The count runs from the start of the test, so the failed first load must not have raised a
  // banner as well.
  expect(showMessage).toHaveBeenCalledTimes(1);

  await services.next({ path: LIST, status: 500 });
  // Another time frame means other days. Task 1 would be wrong under them, so this failure empties
  // the list and offers a new try.
  await finish(() => screen.timeFrame('nextweekchecked'));
  await loaded();
  expect(drawn.queryByText('Task 1')).toBeNull();
  expect(drawn.getByText('Try again')).toBeTruthy();
  // A refusal, unlike a server error, reads as an empty list: asking again is no longer offered.
  await services.next({ path: LIST, status: 403 });
  fireEvent.press(drawn.getByText('Try again'));
  await drawn.findByText('No Task Found');
});

test('a lost page of older tasks is asked for again, and an empty one ends the list', async () => {
  await services.next({ path: LIST, body: [row(1)] });
  const { screen, loaded } = await openList();
  // Queues one answer, asks for the next page and waits until the load has ended, so that the
  // pages can't overlap.
  const more = async (answer: { status?: number; body?: unknown }) => {
    await services.next({ path: LIST, ...answer });
    await finish(screen.handleLoadMore);
    await loaded();
  };
  await more({ status: 500 });
  await more({ body: [row(1), row(2)] });
  await more({ body: [] });
  // The empty page before has ended the list, so this call must send nothing: five loads are
  // tried, four requests are counted.
  await finish(screen.handleLoadMore);
  const pages = await asked();
  // The first load is 0. Page 1 fails and is asked for again as 1; the page counter moves to 2
  // after it has come.
  expect(pages.map(({ isLoadMore }) => isLoadMore)).toEqual([0, 1, 1, 2]);
  // Rounding takes up the moments between making the request and this check. The failed page and
  // its repeat both reach back 16 days, so no days are skipped.
  const days = pages.map(({ PastDueDate }) => Math.round((Date.now() - Date.parse(PastDueDate)) / 86_400_000));
  expect(days).toEqual([15, 16, 16, 21]);
  // Row 1 came with the first load and again with the older page, yet it stands once.
  expect(screen.state.taskListDataSource?.map(({ id }) => id)).toEqual([1, 2]);
});

test('a filter applied during a load wins, and returning from it doesn’t fall back to today', async () => {
  const { screen, loaded } = await openList();
  await services.next({ path: LIST, body: [row(1)], held: true });
  act(() => void screen.refresh());
  // The refresh must have taken the held answer before the filter's load starts, or the two loads
  // would swap their answers.
  await waitFor(async () => expect(await asked()).toHaveLength(2));
  const filter = {
    fromDate: '03/01/2024',
    toDate: '03/31/2024',
    selectedLocation: { label: '', data: { currentId: 7 } },
  };
  await store.write('taskFilters:key', JSON.stringify({ ...filter, taskType: { id: 'IR' } }));
  // The request's own taskType is fixed at 0, so the kind is sifted on the phone: row 2 has no
  // reference type and drops out, row 3 with 5 passes as "IR".
  await services.next({ path: LIST, body: [row(2), { ...row(3), referenceType_Id: 5 }] });
  // Both calls fall into one act, as on the way back from the filter. The second must not put
  // today's list in place of the filtered one.
  act(() => {
    screen.onLoadFunction();
    screen.shownAgain();
  });
  await drawn.findByText('Task 3');
  // The older answer with row 1 arrives last and must be thrown away, though it is the newest to
  // come in.
  await services.release();
  await loaded();
  expect((await asked()).at(-1)).toMatchObject({ LocationIds: 7, DateFrom: '03/01/2024 00:00', dueStatus: 1 });
  expect(screen.state.taskListDataSource?.map(({ id }) => id)).toEqual([3]);
  expect(screen.state.lit).toBe('customChecked');

  // Without a filter just applied, coming back to the list does lead to today.
  await finish(screen.shownAgain);
  await waitFor(() => expect(screen.state.lit).toBe('todayChecked'));
});

const schedule: TaskSchedule = { schedule_Id: 9010, schTypeId: 0 };
/**
 * Changing the task's id leaves the occurrence at 9010. User 12 is the one signed in and 13 a
 * colleague, which decides whose mark a log is.
 */
async function openTask(task: Partial<TaskRecord> = {}, logs: TaskSchedule['careTrackerLog'] = []) {
  const returnApiTasks = jest.fn();
  const params = {
    task: { ...row(901), serviceStaff: [{ userId: 12 }], ...task },
    schedule: { ...schedule, careTrackerLog: logs },
    returnApiTasks,
  };
  return { ...(await openScreen(TaskDetail, {}, params)), returnApiTasks };
}
const LOG = '/main/api/task-tracker/log';

test('two taps mark a task once, and the list learns of it', async () => {
  const { returnApiTasks } = await openTask();
  await services.next({ path: LOG, body: { result: { id: 77 } } });
  const button = drawn.getByText('Mark Done');
  // Within one act nothing is drawn between the presses, so a button that goes away on the next
  // render can't stop the second one. The guard has to work at once.
  act(() => {
    fireEvent.press(button);
    fireEvent.press(button);
  });
  await drawn.findByText('Undo');
  // Matching an array also checks its length, so one element proves one request. ParentCtId is 0
  // because the occurrence had no log whose id it could take.
  expect(await services.bodies(LOG)).toMatchObject([{ TaskId: 901, ScheduleId: 9010, StatusId: 1, ParentCtId: 0 }]);
  expect(drawn.queryByText('Mark Done')).toBeNull();
  // The answer held just the id 77. The status is filled in from what was sent and the name from
  // the user's profile.
  const changed = { careTrackerLog: [{ id: 77, statusId: 1, updatedByUser: 'Nora Whitfield' }] };
  expect(returnApiTasks.mock.calls).toMatchObject([[901, 9010, changed]]);
});

// The time is asked for before the log is sent, so either request can fail. The two messages
// differ in capitals and spacing and are matched to the letter. Even a 401 must not sign the user
// out from here.
test.each([
  [
    'the time is refused',
    '/main/api/location/0/currentdatetime',
    { status: 403 },
    'Something went Wrong,Try again later',
  ],
  [
    'the time doesn’t come',
    '/main/api/location/0/currentdatetime',
    { drop: true },
    'Something went Wrong,Try again later',
  ],
  ['the log is refused', LOG, { status: 403 }, 'Something went wrong, Try again later.'],
  ['the session is over', LOG, { status: 401 }, 'Something went wrong, Try again later.'],
  ['the log gets no answer', LOG, { drop: true }, 'Something went wrong, Try again later.'],
])('when %s the buttons stay, with a word', async (_, path, answer, message) => {
  const { logout } = await openTask();
  await services.next({ path, ...answer });
  fireEvent.press(drawn.getByText('Mark Done'));
  await drawn.findByText(message);
  expect(drawn.getByText('Mark Done')).toBeTruthy();
  expect(logout).not.toHaveBeenCalled();
});

test('after a lost answer the next tap asks before it marks again', async () => {
  // The case above lost an answer for task 901. With an id of its own, the question here can come
  // just from this test's loss.
  await openTask({ id: 902 });
  await services.next({ path: LOG, drop: true });
  fireEvent.press(drawn.getByText('Mark Done'));
  fireEvent.press(await drawn.findByText('Mark Done'));
  await waitFor(() => expect(confirm).toHaveBeenCalledTimes(1));
  // The question got no yes, so the second tap has sent nothing.
  expect(await services.requests(LOG)).toHaveLength(1);
  await services.next({ path: LOG, body: { result: { id: 77 } } });
  jest.mocked(confirm).mockResolvedValueOnce(true);
  fireEvent.press(drawn.getByText('Mark Done'));
  await drawn.findByText('Undo');
});

// A list settles a doubtful mark if it was asked for after the loss and holds the task. The first
// list follows the loss of 903. The second leaves before 904 and 905 are lost, so it proves
// nothing about 904, though it shows it, and lacks 905 altogether.
test('of two tasks without an answer each is asked about, until a list that began later shows it', async () => {
  const lose = async (id: number) => {
    await services.next({ path: LOG, drop: true });
    const { close } = await openTask({ id });
    fireEvent.press(drawn.getByText('Mark Done'));
    await drawn.findByText('Something went wrong, Try again later.');
    close();
  };
  // Marks the task on a fresh screen and tells whether a question came up. The doubt must
  // therefore outlast the screen on which the answer was lost. The "no" given here stays as the
  // mock's answer in later tests.
  const asks = async (id: number) => {
    jest.mocked(confirm).mockClear().mockResolvedValue(false);
    const { screen, close } = await openTask({ id });
    await finish(() => screen.markAsDoneAPICal(row(id), screen.state.schedule, 1, () => {}));
    close();
    return jest.mocked(confirm).mock.calls.length === 1;
  };
  await services.next({ path: LIST, body: [row(903), row(904)] });
  await lose(903);
  const { screen, loaded } = await openList();
  await services.next({ path: LIST, body: [row(903), row(904)], held: true });
  act(() => void screen.refresh());
  // The held refresh has to be under way before the next losses, since the order of these moments
  // is what is tested.
  await waitFor(async () => expect(await asked()).toHaveLength(2));
  await lose(904);
  await lose(905);
  await services.release();
  await loaded();
  // The awaits inside the array run one after another, so the calls counted in one go belong to
  // one task.
  expect([await asks(903), await asks(904), await asks(905)]).toEqual([false, true, true]);
});

test('a colleague’s confirmation is not taken back by one tap', async () => {
  // User 12 has no log here, so the one shown is the colleague's finished log 77. The mocked
  // dialog is left unanswered, and no request may go out before it is.
  await openTask({ markDoneOption: true }, [{ id: 77, statusId: 1, updatedBy: 13, updatedByUser: 'Tobias Kern' }]);
  fireEvent.press(drawn.getByText('Undo'));
  const question = expect.stringContaining('Tobias Kern');
  expect(alertDialog).toHaveBeenCalledWith('Undo', question, expect.anything(), expect.anything());
  expect(await services.requests(LOG)).toEqual([]);
});

test('a task marked while the list was on its way stays marked', async () => {
  await services.next({ path: LIST, body: [row(1)] });
  const { screen, loaded } = await openList();
  // This held answer still has the task without a log. Laid over the mark when it is released, it
  // would make the task look open again.
  await services.next({ path: LIST, body: [row(1)], held: true });
  act(() => void screen.refresh());
  await waitFor(async () => expect(await asked()).toHaveLength(2));
  const marked = { schedule_Id: 1, schTypeId: 0, careTrackerLog: [{ id: 77, statusId: 1 }] };
  await services.next({ path: LIST, body: [{ ...row(1), serviceSchedule: [marked] }] });
  act(() => screen.returnData(1, 1, marked));
  await loaded();
  await services.release();
  // What was on its way is out of date after the mark, so the list has to be asked for a third
  // time.
  await waitFor(async () => expect(await asked()).toHaveLength(3));
  expect(screen.state.taskListDataSource?.[0].serviceSchedule).toEqual([marked]);
});

// Log 77 is done and comes first, yet the own log 78 is chosen because everybody marks for
// themselves. The colleague's log is what remains for the list.
test('"Undo" takes back one’s own mark, and leads back only those who are still here', async () => {
  const mine = { id: 78, statusId: 1, updatedBy: 12 };
  const { navigation, returnApiTasks } = await openTask({ markDoneOption: true }, [
    { id: 77, statusId: 1, updatedBy: 13 },
    mine,
  ]);
  await services.next({ path: LOG, body: true });
  // The user has left the detail before the answer comes. Going back then would close whatever is
  // shown instead.
  navigation.isFocused.mockReturnValue(false);
  fireEvent.press(drawn.getByText('Undo'));
  await waitFor(() => expect(returnApiTasks).toHaveBeenCalled());
  expect((await services.requests(LOG)).map(({ method, path }) => `${method} ${path}`)).toEqual([`DELETE ${LOG}/78`]);
  expect(returnApiTasks.mock.lastCall[2].careTrackerLog).toMatchObject([{ id: 77 }]);
  expect(navigation.goBack).not.toHaveBeenCalled();
});

test('"Undo" whose answer got lost leads back to the list at the next try', async () => {
  const { navigation } = await openTask({}, [{ id: 77, statusId: 1, updatedBy: 12 }]);
  await services.next({ path: LOG, drop: true });
  fireEvent.press(drawn.getByText('Undo'));
  await drawn.findByText('Something went wrong');
  expect(navigation.goBack).not.toHaveBeenCalled();
  // The lost request may have removed the mark already, so an error at the second try is taken as
  // done and the screen goes back.
  await services.next({ path: LOG, status: 500 });
  fireEvent.press(await drawn.findByText('Undo'));
  await waitFor(() => expect(navigation.goBack).toHaveBeenCalledTimes(1));
});

test('a follow-up whose answer got lost is not saved again without a question', async () => {
  const { screen } = await openScreen(Thread);
  const saved = jest.fn();
  const assignees = [{ userId: 13, checked: true, name: 'Tobias Kern' }] as const;
  const form = { alertId: 5, title: 'Call', description: 'Ask', dueDate: '03/08/2025', assignees };
  const save = () => finish(() => screen.saveFollowUp(form, saved));
  const CREATE = '/main/api/core-task/create/0/3';
  await services.next({ path: CREATE, drop: true });
  await save();
  // The second save meets the question, gets no yes and sends nothing. The button stays usable for
  // a third save, which is confirmed and calls saved for the first time.
  await save();
  expect(await services.requests(CREATE)).toHaveLength(1);
  expect(screen.state.saveBtn).toBe(true);
  jest.mocked(confirm).mockResolvedValueOnce(true);
  await services.next({ path: CREATE, body: true });
  await save();
  expect(saved).toHaveBeenCalledTimes(1);
});

test('a filter of more than 30 days is told and not stored; "Reset" keeps the days', async () => {
  // March 1 to April 1 is 31 days and too long; March 31 makes it 30, which is still allowed.
  await store.write('taskFilters:key', JSON.stringify({ fromDate: '03/01/2024', toDate: '04/01/2024' }));
  const returnApi = jest.fn();
  const { screen } = await openScreen(TaskFilters, {}, { returnApi });
  await finish(screen.applyFilter);
  expect(alertDialog).toHaveBeenCalledWith('Warning', 'Date range must be less than or equal to 30 days');
  expect(returnApi).not.toHaveBeenCalled();
  act(() => screen.setState(({ filter }) => ({ filter: { ...filter, taskType: { id: 'IR' } } })));
  // The reset clears the task type in the form, but the range is still too long, so the list isn't
  // told.
  await finish(screen.resetFilter);
  expect(screen.state.filter).toMatchObject({ toDate: '04/01/2024', taskType: { id: 'allType' } });
  expect(returnApi).not.toHaveBeenCalled();
  act(() => screen.setState(({ filter }) => ({ filter: { ...filter, toDate: '03/31/2024', taskType: { id: 'IR' } } })));
  await finish(screen.resetFilter);
  expect(returnApi).toHaveBeenCalledTimes(1);
  expect(JSON.parse((await store.read('taskFilters:key'))!)).toMatchObject({
    fromDate: '03/01/2024',
    toDate: '03/31/2024',
    taskType: { id: 'allType' },
    dateDirectCheck: 'customChecked',
  });
});

/**
 * Draws nothing, so the tests call the inherited methods and read the state directly. The tests
 * above may use the class before its declaration because they run after the whole module has been
 * read.
 */
class Thread extends API {
  override render() {
    return null;
  }
}

/**
 * Stands above test.each because that table is built while the module loads.
 */
const note = { id: 9, note: 'Done', name: 'Priya Raman' };
// After a lost answer the thread is searched for the text. Here it is found under somebody else,
// so the second try must send it again. No yes is prepared for the question, so a second request
// shows that none was needed.
test.each([
  [
    'a post',
    'opostCommentAdding',
    '/main/api/vellory/comments/save',
    '/main/api/vellory/comments/list',
    [{ id: 9, comment: 'Done', staffId: 15 }],
  ],
  ['an alert', 'alertCommentsAdding', '/main/api/notification/addnote', '/main/api/notification/notes/', [note]],
  [
    'a task',
    'taskCommentsAdding',
    '/comments/live/add-section',
    '/comments/live/section-conversations-with-sourceids',
    { threads: [{ ThreadId: 9, Details: 'Done', Name: 'Priya Raman' }] },
  ],
] as const)(
  'a colleague’s same words under %s are not one’s own lost ones',
  async (_what, send, save, list, thread) => {
    const { screen } = await openScreen(Thread);
    await services.next({ path: list, body: thread, times: 2 });
    await services.next({ path: save, drop: true });
    await finish(() => screen[send](801, 'Done'));
    expect(screen.state.postComment).toBe('Done');
    await finish(() => screen[send](801, 'Done'));
    expect(screen.state.postComment).toBe('');
    // Exactly two saves with equal bodies: the lost one and its repeat.
    const [lost, stored, ...more] = await services.requests(save);
    expect(stored).toMatchObject({ status: 200, body: lost.body });
    expect(more).toEqual([]);
  },
);

// Short forms of the user's own name count as possibly their own. The comment may then be stored
// already, so the "no" keeps the text in the box and the requests at one.
test.each(['N. Whitfield', 'nwhitfield'])(
  'what %s has written may be one’s own: it isn’t sent again unasked',
  async (name) => {
    const { screen } = await openScreen(Thread);
    const save = '/main/api/notification/addnote';
    await services.next({ path: '/main/api/notification/notes/', body: [{ ...note, name }], times: 2 });
    await services.next({ path: save, drop: true });
    await finish(() => screen.alertCommentsAdding(801, 'Done'));
    jest.mocked(confirm).mockResolvedValueOnce(false);
    await finish(() => screen.alertCommentsAdding(801, 'Done'));
    expect(screen.state.postComment).toBe('Done');
    expect(await services.requests(save)).toHaveLength(1);
  },
);

test('a comment that was not sent comes back; sent again it stands last, once', async () => {
  const { screen } = await openScreen(Thread, { postComment: 'On my way' });
  await services.next({ path: '/comments/live/section-conversations-with-sourceids', status: 500 });
  await finish(() => screen.taskCommentsList(902));
  expect(screen.state.threadLost).toBe(true);
  // A 500 is an answer, unlike a dropped connection, so the repeat below goes out without a
  // question.
  await services.next({ path: '/comments/live/add-section', status: 500 });
  await finish(() => screen.taskCommentsAdding(902, 'On my way'));
  expect(screen.state.postComment).toBe('On my way');
  await finish(() => screen.taskCommentsAdding(902, 'On my way'));
  const texts = () => screen.state.taskCommentsListDataSource?.map(({ Details }) => Details);
  // The full list is compared, so the comment that failed first must stand once and at the end.
  // Reading the thread again also clears threadLost.
  await waitFor(() => expect(texts()).toEqual(['They close at six today.', 'On my way']));
  expect(screen.state).toMatchObject({ postComment: '', threadLost: false });
  await finish(() => screen.taskConfirmDeleteComment(701));
  expect(texts()).toEqual(['On my way']);
});
