/*
 * Drives the on-call screens and their requests against test services and checks both what is
 * shown and what was sent. A test typically lines up answers with services.next, which can fail,
 * drop or hold a request, then acts on the screen and counts the requests or reads their bodies.
 * Many cases deal with answers that got lost, where the same thing must be neither stored nor
 * announced twice. For held answers the order matters: wait until the request was asked, change
 * something, then release.
 */
import { act, fireEvent, screen as seen, waitFor, within } from '@testing-library/react-native';
import { UserInfoContext } from '../core/userInfo';
import { onLateSave } from '../core/navigation/lateSaves';
import { store } from '../core/storage/store';
import { showMessage } from '../core/ui/over/banner';
import { draw } from '../testing/draw';
import { openScreen } from '../testing/probe';
import { useServices } from '../testing/services';
import AddOrEditOnCallLog from './AddOrEditOnCallLog';
import { API } from './attachments/API';
import type { PickedFile } from './attachments/pickedFiles';
import { callFields, type CallFields, storedBody } from './callFields';
import AddOCLFollowUp from './followups/AddOCLFollowUp';
import FollowUpComplete from './followups/FollowUpComplete';
import { FollowUpList } from './followups/FollowUpList';
import { completionBody, stateOf } from './followups/task';
import OnCallLog from './OnCallLog';
import OnCallLogComment from './OnCallLogComment';
import OnCallLogDetail from './OnCallLogDetail';
import { ON_CALL_LOG_API } from './requests';
import type { OCLPermissions as Rights, OnCallFileRecord, OnCallLogRecord, OnCallLogRow } from './types';

/** The phone's files are there; the storage takes what it is sent. */
jest.mock('../core/files/transfer', () => ({
  transfer: { fromAddress: async () => ({ send: async () => 200, discard: () => {} }) },
}));
// Files enter these tests through addFile or a direct upload, so the pickers need no functions.
jest.mock('expo-image-picker', () => ({}));
jest.mock('expo-document-picker', () => ({}));
// Only showMessage is replaced; the rest of the banner module stays real.
jest.mock('../core/ui/over/banner', () => ({
  ...jest.requireActual('../core/ui/over/banner'),
  showMessage: jest.fn(),
}));
jest.mock('../core/session', () => ({ signOut: jest.fn(async () => {}) }));

const services = useServices();
// The mocked showMessage lives as long as the file, so its calls are cleared before each test.
// Otherwise lastCall could return the message of an earlier one.
beforeEach(() => {
  jest.spyOn(console, 'error').mockImplementation();
  jest.mocked(showMessage).mockClear();
});

const OCLPermissions = { uploadAttachment: true, viewAttachment: true } as Rights;
const SAVE = '/auth/api/oncall-logs/save';

/**
 * A complete call that can be saved as it stands. Tests change single fields, so a refusal comes
 * from the field they changed.
 */
const fields: CallFields = {
  date: '03/06/2024',
  time: '9:05 AM',
  program: { id: 7, label: 'Maple House' },
  staffCalling: [{ id: 16, firstName: 'Colin', lastName: 'Marsh', isActive: true }],
  typeOfCall: [{ id: 67700, title: 'Personal Support', isDeleted: false }],
  subTypeOfCall: null,
  individuals: [{ residentId: 11 }, { residentId: 12 }],
  description: 'Ask @Priya Raman',
  action: '',
};
/** Reaches the server without the screen hearing of it. */
const post = (path: string, body: object) => {
  const { localServices } = jest.requireActual<{ localServices: () => string }>('../core/config/localServices');
  const headers = { Authorization: 'Bearer T-staff', 'Content-Type': 'application/json' };
  return fetch(localServices() + path, { method: 'POST', headers, body: JSON.stringify(body) });
};
const file = (name: string): PickedFile => ({ name, type: 'image', uri: 'file:///x', mimeType: 'image/png' });

describe('a new call', () => {
  // save lays the changes over the common fields and runs inside act, so the state can be read as
  // soon as it has ended.
  const open = async () => {
    const opened = await openScreen(AddOrEditOnCallLog, {}, { OCLPermissions });
    const save = (changed: Partial<CallFields> = {}) => act(() => opened.screen.save({ ...fields, ...changed }, {}));
    return { ...opened, save };
  };

  test.each([
    ['got lost', { drop: true }],
    ['holds no call', { body: { isSuccessful: true } }],
  ])('whose answer %s is found again, and then changed, not stored a second time', async (_case, answer) => {
    const { screen, save } = await open();
    // The same call as fields gives, in the form that is sent: residents 11 and 12 become "11,12",
    // date and time become one text, and the id 0 marks a new call. If it differed, the screen
    // would have nothing to recognise.
    const body = {
      id: 0,
      action: '',
      des: fields.description,
      staffId: 16,
      programId: 7,
      perSupportedIds: '11,12',
      typeId: 67700,
      subTypeId: 0,
      logDateTime: '03/06/2024 9:05 AM',
      managerId: 12,
      desMenIds: '',
      actionMenIds: '',
      items: [],
      selectedItems: [],
      actionArr: [],
    };
    // Puts the call on the server beforehand, so there is one to find when the screen's own save
    // gets no usable answer.
    await post(SAVE, body);
    // Keeps the post above out of the counts below.
    await services.forget();
    await services.next({ path: SAVE, ...answer });
    await save();
    expect(screen.state.successMsg).toBe('On Call Log Saved Successfully.');
    act(() => screen.closeSaving());
    // Nothing has changed since the call was found, so this save sends nothing and the count stays
    // at 1.
    await save();
    expect(await services.requests(SAVE)).toHaveLength(1);
    act(() => screen.closeSaving());
    await save({ action: 'Called her' });
    // The first body has the id 0 and the second a real one: the changed action went to the call
    // that was found, not into a new one.
    expect((await services.bodies<{ id: number }>(SAVE)).map(({ id }) => id > 0)).toEqual([false, true]);
  });

  test('is not sent a second time before it is known whether the first has arrived', async () => {
    const { screen, save } = await open();
    await services.next({ path: SAVE, drop: true });
    // Two failures for two lookups: one after the lost answer, one before the next press would
    // send. With both gone, nobody can tell whether the call arrived, so the person is asked.
    await services.next({ path: '/main/api/oncall-logs/list', status: 500, times: 2 });
    await save();
    expect(screen.state.successMsg).toMatch(/^There was no answer/);
    act(() => screen.closeSaving());
    // Not awaited here, because the save waits for the dialog, which is answered in the next line.
    const again = screen.save(fields, {});
    fireEvent.press(within(await seen.findByLabelText('Send it again?')).getByText('Cancel'));
    await act(() => again);
    expect(screen.state.saving).toBe(false);
    expect(await services.requests(SAVE)).toHaveLength(1);
    // The list answers again by now, so the lookup shows that the call isn't there. It is sent
    // without a question, as the second request.
    await save();
    expect(screen.state.successMsg).toBe('On Call Log Saved Successfully.');
    expect(await services.requests(SAVE)).toHaveLength(2);
  });

  test('is changed, not stored anew, after its files were refused; nobody is told twice', async () => {
    const { screen, save } = await open();
    act(() => ['a.png', 'b.png'].forEach((name) => screen.addFile(file(name))));
    act(() => screen.mention('description', [15]));
    // Refuses one upload address. The call itself is stored by then, which is why the next save
    // has to change it.
    await services.next({ path: '/main/api/s3files/upload-url', status: 500 });
    await save();
    expect(screen.state.successMsg).toBe('Error uploading attachments. Please try again.');
    act(() => screen.closeSaving());
    await save({ description: 'Ask @Priya Raman soon' });
    const [first, second] = await services.bodies<{ id: number }>(SAVE);
    const stored = (await services.bodies<{ id: number }>('/call-log-recorded'))[0].id;
    // The second body must carry the id that was reported as recorded. That this id is above 0 is
    // checked as well, since two zeros would be equal too.
    expect([first.id, second.id, stored > 0]).toEqual([0, stored, true]);
    // Both counts cover the two saves together: two files leave two records, although one was
    // refused at first, and the second save repeats no notice.
    expect(await services.requests('/notify')).toHaveLength(2);
    expect(await services.requests('/file/save/')).toHaveLength(2);
  });

  test('sends no further file once somebody else has signed in', async () => {
    const { screen } = await open();
    act(() => ['a.png', 'b.png'].forEach((name) => screen.addFile(file(name))));
    await services.next({ path: '/main/api/s3files/upload-url', held: true });
    const saved = screen.save(fields, {});
    // The first file has to be on its way before the token changes. Changed earlier, the whole
    // save would run under the new person and the test would show nothing.
    await services.asked('/main/api/s3files/upload-url');
    await store.write('usertoken', 'Bearer T-supervisor');
    await services.release();
    await act(() => saved);
    // Two files were added, but only the first one's address was asked for, and no record was
    // written for either.
    expect(await services.requests('/main/api/s3files/upload-url')).toHaveLength(1);
    expect(await services.requests('/file/save/')).toEqual([]);
  });

  test('of personal support must be about somebody', async () => {
    const { save } = await open();
    // The type in fields is personal support, and the resident 0 is "N/A", so one entry in the
    // list still means nobody. The check comes before anything is sent.
    await save({ individuals: [{ residentId: 0, residentName: 'N/A' }] });
    expect(seen.getByText('Please select at least one Resident.')).toBeOnTheScreen();
    expect(await services.requests(SAVE)).toEqual([]);
  });
});

test('a changed call keeps what a colleague adds meanwhile, also when it has to be sent twice', async () => {
  // Reads the call from the server each time, so the last comparison sees what was really stored
  // and not what the screen holds.
  const stored = async () => (await ON_CALL_LOG_API.getOnCallLogDetail(812)).data![0];
  const call = await stored();
  const { screen } = await openScreen(AddOrEditOnCallLog, {}, { OCLPermissions, data: call });
  // The colleague's change comes after the screen was opened with the older call, so the screen
  // can't know of it yet.
  await post(SAVE, { ...storedBody(call), action: 'Doctor told at 5' });
  await services.forget();
  await services.next({ path: SAVE, status: 500 });
  // A text that was changed and changed back is no work of one's own.
  const edits = { description: 'Fell in the bathroom', action: call.action! };
  act(() => screen.change(edits));
  // The first round is answered with a 500, the second goes through. Both start from the fields of
  // the old call, so the colleague's action must be taken over each time.
  for (const round of [1, 2]) {
    await act(() => screen.save(callFields(call, {}, edits), {}));
    act(() => screen.closeSaving());
    const sent = { des: edits.description, action: 'Doctor told at 5' };
    // After round 1 one body is expected, after round 2 two alike: the person's own description
    // together with the colleague's action.
    expect(await services.bodies(SAVE)).toMatchObject(Array(round).fill(sent));
  }
  expect(await stored()).toMatchObject({ des: edits.description, action: 'Doctor told at 5' });
  // The form takes over the colleague's text, too, not just the body that was sent.
  expect(await seen.findByDisplayValue('Doctor told at 5')).toBeOnTheScreen();
});

describe('the list', () => {
  test('keeps its rows when a further page is lost, and asks for it again', async () => {
    const { screen } = await openScreen(OnCallLog);
    await waitFor(() => expect(screen.state.calls).toHaveLength(10));
    await services.next({ path: '/main/api/oncall-logs/list', status: 500 });
    act(() => screen.loadMore());
    await waitFor(() => expect(screen.state.callsLoading).toBe(false));
    expect(screen.state.calls).toHaveLength(10);
    act(() => screen.loadMore());
    await waitFor(() => expect(screen.state.calls).toHaveLength(20));
    const asked = await services.bodies<{ skip: number }>('/oncall-logs/list');
    // The lost page is asked for again from 10. Moving on to 20 would have left ten calls out
    // without a trace.
    expect(asked.map(({ skip }) => skip)).toEqual([0, 10, 10]);
  });

  test('leaves no call out when a colleague has deleted one meanwhile', async () => {
    const { screen } = await openScreen(OnCallLog);
    await waitFor(() => expect(screen.state.calls).toHaveLength(10));
    // Every row behind the deleted one moves up by one. With rows 30 to 21 loaded and 28 deleted,
    // a plain skip of 10 would start at 19, and 20 would be missing.
    await ON_CALL_LOG_API.deleteOnCallLog(screen.state.calls[2].id);
    // The ids fall by one from row to row here, so the eleventh must be one below the tenth.
    const next = screen.state.calls[9].id - 1;
    act(() => screen.loadMore());
    await waitFor(() => expect(screen.state.callsLoading).toBe(false));
    expect(screen.state.calls[10].id).toBe(next);
  });

  test('shows what was asked for last, whichever answer comes first', async () => {
    // The first request is held and carries a single row, so a list of one row would give away
    // that the late answer had won.
    await services.next({ path: '/main/api/oncall-logs/list', held: true, body: [{ id: 1, title: 'Old filter' }] });
    const { screen } = await openScreen(OnCallLog);
    await services.asked('/oncall-logs/list');
    act(() => screen.refresh());
    await waitFor(() => expect(screen.state.calls).toHaveLength(10));
    await services.release();
    // Waits until both answers are out. Checked sooner, the ten rows would prove nothing about the
    // late one.
    await services.answered('/oncall-logs/list', 2);
    expect(screen.state.calls).toHaveLength(10);
  });
});

test('agencies with the newer task service ask it under a path of its own', async () => {
  // FollowUpList takes its path from the user in this context, so the card can be drawn alone,
  // without a screen around it.
  const value = { loginUserInfo: { loginId: 12, alfId: 438 }, setLoginUserInfo: jest.fn() };
  draw(
    <UserInfoContext.Provider value={value}>
      <FollowUpList id={812} round={0} onAdd={jest.fn()} onComplete={jest.fn()} />
    </UserInfoContext.Provider>,
  );
  await services.answered('/main/api/core-task/v2/get-list');
  expect(await seen.findByText('Try again')).toBeOnTheScreen();
});

test('a call that did not come has neither menu nor files, and can be asked for again', async () => {
  await services.next({ path: '/main/api/oncall-logs/get', status: 500 });
  await openScreen(OnCallLogDetail, {}, { id: 812, OCLPermissions });
  fireEvent.press(await seen.findByText('Try again'));
  expect(await seen.findByText('bathroom floor.png')).toBeOnTheScreen();
  // Both requests carry the same id: the retry asks for the call itself once more.
  expect(await services.bodies('/oncall-logs/get')).toEqual([812, 812]);
});

test('a call opened before the rights were known shows its files once they are', async () => {
  const path = '/auth/api/permissions';
  // Refuses the rights while the list opens, so the call is opened with OCLPermissions undefined,
  // and the detail screen has to ask for them itself.
  await services.next({ path, status: 500 });
  const { screen, navigation } = await openScreen(OnCallLog);
  await waitFor(() => expect(screen.state.rightsKnown).toBe(false));
  await act(() => screen.openCall({ id: 812 } as OnCallLogRow));
  const params = navigation.navigate.mock.lastCall?.[1];
  expect(params).toMatchObject({ id: 812, OCLPermissions: undefined });
  // Held, so that the screen can be looked at while the rights are still unknown.
  await services.next({ path, held: true, body: [1] });
  await openScreen(OnCallLogDetail, {}, params);
  expect(await seen.findByText('Follow Up Action')).toBeOnTheScreen();
  // The follow-ups are waited for first. Without them, missing attachments could simply mean that
  // nothing had been drawn yet.
  expect(seen.queryByText('Attachments')).toBeNull();
  await act(services.release);
  expect(await seen.findByText('bathroom floor.png')).toBeOnTheScreen();
});

test('the list hears of a call that was deleted after its screen was left', async () => {
  const reload = jest.fn();
  // Registers the listener for the screen name that openScreen is given below; a different name
  // there would leave reload uncalled. The navigation is a minimal one that counts as focused.
  onLateSave({ isFocused: () => true, addListener: () => () => {} }, ['OnCallLogDetail'], reload);
  const { screen, close } = await openScreen(OnCallLogDetail, {}, { id: 812, OCLPermissions }, 'OnCallLogDetail');
  await services.next({ path: '/main/api/oncall-logs/delete/', held: true, body: true });
  // Kept as a promise, because the deletion first waits for the dialog and then for the held
  // answer.
  const deleted = screen.deleteCall({ id: 812 } as OnCallLogRecord);
  fireEvent.press(within(await seen.findByLabelText('Confirm Deletion')).getByText('OK'));
  await services.asked('/oncall-logs/delete/');
  // The screen closes while the deletion is under way, so its result can only reach the list
  // through the late-save listener.
  close();
  await services.release();
  await deleted;
  expect(reload).toHaveBeenCalledTimes(1);
});

test("a page of the hotel's network is neither a call's files nor its follow-ups", async () => {
  // Text where rows are expected. The files and the follow-ups each have to notice it, hence two
  // retries on the screen.
  const page = { body: '<html>Welcome to our hotel</html>' };
  await services.next({ path: '/main/api/file/', ...page });
  await services.next({ path: '/main/api/core-task/get-list', ...page });
  await openScreen(OnCallLogDetail, {}, { id: 812, OCLPermissions });
  await waitFor(() => expect(seen.getAllByText('Try again')).toHaveLength(2));
  // The page was given once per path, so the retry gets the real files.
  fireEvent.press(seen.getAllByText('Try again')[0]);
  expect(await seen.findByText('bathroom floor.png')).toBeOnTheScreen();
});

test('a refused comment keeps its text; one whose answer got lost is not written twice', async () => {
  const { screen } = await openScreen(OnCallLogComment, { Details: 'All is well' }, { id: 812, programId: 7 });
  const add = () => act(async () => screen.handleAddItem());
  await services.next({ path: '/comments/live/add', status: 500 });
  await add();
  expect(await seen.findByText('Failed to add the comment')).toBeOnTheScreen();
  // The text must outlast the refusal, as the next press sends it again.
  expect(screen.state.Details).toBe('All is well');
  await services.next({ path: '/comments/live/add', drop: true });
  // The same words under the full name count as one's own comment, so the lost answer is taken as
  // a success and the field is emptied.
  const threads = [{ ThreadId: 77, Name: 'Nora Whitfield', PostedDate: '03/06/2024 09:00 AM', Details: 'All is well' }];
  await services.next({ path: '/comments/live/section-conversations', body: { threads }, times: 2 });
  await add();
  await waitFor(() => expect(screen.state.Details).toBe(''));
});

// A different first name or a shortened last name leaves open whose comment it is, even when the
// words are the same.
test.each(['Ellen Whitfield', 'Nora W.'])(
  'what %s has written may be one’s own: it isn’t taken for it, nor sent again unasked',
  async (Name) => {
    const { screen } = await openScreen(OnCallLogComment, { Details: 'Done' }, { id: 812, programId: 7 });
    await waitFor(() => expect(screen.state.isLoading).toBe(false));
    await services.next({ path: '/comments/live/add', drop: true });
    const threads = [{ ThreadId: 77, Name, PostedDate: '03/06/2024 09:00 AM', Details: 'Done' }];
    await services.next({ path: '/comments/live/section-conversations', body: { threads }, times: 2 });
    await act(async () => screen.handleAddItem());
    // The first attempt has to end before the second press, or the two would overlap.
    await waitFor(() => expect(screen.state.isAdding).toBe(false));
    await act(async () => screen.handleAddItem());
    fireEvent.press(within(await seen.findByLabelText('Send it again?')).getByText('Cancel'));
    await waitFor(() => expect(screen.state.isAdding).toBe(false));
    expect(screen.state.Details).toBe('Done');
    // Only the first press sent something. The second asked, and after "Cancel" the text is still
    // in the field.
    expect(await services.requests('/comments/live/add')).toHaveLength(1);
  },
);

test('a comment that arrived without an answer stands there once, and what was changed since is added if wanted', async () => {
  const ADD = '/comments/live/add';
  const Details = 'Ask @Priya Raman';
  const { screen } = await openScreen(OnCallLogComment, { Details, mentionIds: [15] }, { id: 812, programId: 7 });
  await waitFor(() => expect(screen.state.isLoading).toBe(false));
  const add = () => act(async () => screen.handleAddItem());
  const ended = () => waitFor(() => expect(screen.state.isAdding).toBe(false));
  const answer = async (title: string, text: string) =>
    fireEvent.press(within(await seen.findByLabelText(title)).getByText(text));
  await services.next({ path: ADD, drop: true });
  // Fails both lookups, the one after the lost answer and the one before the next press.
  await services.next({ path: '/comments/live/section-conversations', status: 500, times: 2 });
  await add();
  await ended();
  // Nobody can tell whether it is there: the person decides.
  await add();
  await answer('Send it again?', 'Cancel');
  await ended();
  expect(screen.state.Details).toBe(Details);

  // Now the first comment does arrive, by another path and without the screen knowing. Forgetting
  // the requests afterwards lets the counts below start from zero.
  await post('/comments/live/add-section-conversion', { section: 'ocl-812', Details, Attachments: [] });
  await services.forget();
  act(() => screen.type('Ask her tonight'));
  // Empties the mentions along with the new text, so the notice checked below can only come from
  // what was sent the first time.
  act(() => screen.mention('', null, []));
  await add();
  expect(await seen.findByText(Details)).toBeOnTheScreen();
  // The earlier comment was found, but the field holds other words by now. Adding them as a second
  // comment is left to the person, and "Cancel" keeps them in the field.
  await answer('Add this one, too?', 'Cancel');
  await ended();
  expect(screen.state.Details).toBe('Ask her tonight');
  expect(await services.requests(ADD)).toEqual([]);
  // The notice belongs to the comment that arrived: person 15 and the first text, not what the
  // field says now.
  expect(await services.bodies('/commentmention')).toMatchObject([{ notify: '15', body: Details }]);
  await add();
  await waitFor(() => expect(screen.state.Details).toBe(''));
  // Only the new text goes out; the first comment isn't sent again.
  expect(await services.bodies(ADD)).toMatchObject([{ Details: 'Ask her tonight' }]);
});

test('all comments of a call are shown, however many pages they come in', async () => {
  const path = '/comments/live/section-conversations';
  const page = (ThreadId: number) => ({ ThreadId, Name: 'Nora', PostedDate: '', Details: `Comment ${ThreadId}` });
  // A page that names a last thread has another one behind it; the empty last of the second page
  // ends the reading.
  await services.next({ path, body: { threads: [page(1)], last: { ThreadId: 1 } } });
  await services.next({ path, body: { threads: [page(2)], last: {} } });
  await openScreen(OnCallLogComment, {}, { id: 812, programId: 7 });
  expect(await seen.findByText('Comment 2')).toBeOnTheScreen();
  expect(seen.getByText('Comment 1')).toBeOnTheScreen();
  // The first request has no last, and the second hands back exactly what the first page gave.
  expect(await services.bodies(path)).toEqual([{ section: 'ocl-812' }, { section: 'ocl-812', last: { ThreadId: 1 } }]);
});

test('a follow-up that never arrived is not taken for an older one of the same words', async () => {
  const [title, description] = ['Order a bath mat', 'One that does not slip.'];
  // Matches the form in title, description and due day, so only its id can tell it from a new one.
  const older = { service_Id: 4502, title, description, serviceSchedule: [{ dueDate: '2024-03-08T23:59:00' }] };
  const form = { task: title, description, assignedRole: [{ id: 11, text: 'Nurse' }], date: '03/08/2024' };
  // The id 4502 is known from before the form was sent, which rules that task out as proof that
  // the new one arrived.
  const { screen } = await openScreen(AddOCLFollowUp, form, { data: 812, known: [4502] });
  await services.next({ path: '/main/api/core-task/create/0/3', drop: true });
  await services.next({ path: '/main/api/core-task/get-list', body: [older] });
  await act(() => screen.add());
  expect(await seen.findByText(/^There was no answer. It may/)).toBeOnTheScreen();
  // As long as it is uncertain whether the task exists, nobody is told of it.
  expect(await services.requests('/followup-added')).toEqual([]);

  // It had arrived after all: however often it is changed, nobody gets it twice, and they are told what they got.
  const arrived = { ...older, service_Id: 4503 };
  // The id 4503 wasn't known before, so this task counts as the one whose answer was lost.
  await services.next({ path: '/main/api/core-task/get-list', body: [older, arrived] });
  for (const task of ['Order two mats', 'Order three mats']) {
    act(() => screen.closeSaving());
    act(() => screen.typeTask(task));
    await act(() => screen.add());
    expect(await seen.findByText('It was saved as it stood before your last changes.')).toBeOnTheScreen();
  }
  // Three presses, one request: the changed titles are not sent as further tasks.
  expect(await services.requests('/core-task/create/0/3')).toHaveLength(1);
  // One notice with the first title, because that is what was stored.
  expect(await services.bodies('/followup-added')).toMatchObject([{ taskTitle: title }]);
});

test('a follow-up stored after its window was closed leaves the form to the later press', async () => {
  const form = {
    task: 'Order a mat',
    description: 'Soon.',
    assignedRole: [{ id: 11, text: 'Nurse' }],
    date: '03/08/2024',
  };
  const { screen, navigation } = await openScreen(AddOCLFollowUp, form, { data: 812 });
  await services.next({ path: '/main/api/core-task/create/0/3', held: true });
  // Not awaited, since its answer is held until the release below.
  act(() => void screen.add());
  await services.asked('/core-task/create/0/3');
  act(() => screen.closeSaving());
  act(() => screen.typeTask('Order two mats'));
  // The second press comes while the first request is still open, and with another title, so it
  // has to wait for that result and not send a task of its own.
  act(() => void screen.add());
  await act(services.release);
  expect(await seen.findByText('It was saved as it stood before your last changes.')).toBeOnTheScreen();
  // Leaving would throw away the changed title, which was not stored.
  expect(navigation.goBack).not.toHaveBeenCalled();
});

test('a colleague’s completion is not taken for one’s own, and its notes are replaced only if wanted', async () => {
  const LOG = '/main/api/task-tracker/log';
  const { data } = await ON_CALL_LOG_API.getFollowUpActionList(812, 25, '/');
  // Needs a task that is still open; a completed one would already have somebody's notes.
  const task = data!.find((one) => stateOf(one) === 'Incomplete')!;
  const form = { time: '9:05 AM', note: 'Pulse 120, doctor told' };
  const { screen } = await openScreen(FollowUpComplete, form, { data: task, callId: 812 });
  // The person's own completion gets no answer, so the next press has to look at the task first.
  await services.next({ path: LOG, drop: true });
  await act(() => screen.complete());
  act(() => screen.closeSaving());
  // The colleague completes the same task with other notes. Empty hour and minute give 0, which
  // timeTaken turns into an empty text.
  await post(LOG, completionBody(task, { ...form, note: 'Done', hour: '', minute: '' }));
  await services.forget();
  // The notes differ, so isCompletedWith returns undefined and the person is asked in both rounds.
  // "Cancel" leaves the count at 0, "Yes" sends once.
  for (const answer of ['Cancel', 'Yes']) {
    const again = screen.complete();
    fireEvent.press(within(await seen.findByLabelText('Send it again?')).getByText(answer));
    await act(() => again);
    expect(await services.requests(LOG)).toHaveLength(answer === 'Cancel' ? 0 : 1);
  }
  expect(await services.bodies(LOG)).toMatchObject([{ TaskId: task.service_Id, Notes: form.note }]);
});

test('what is gone counts as deleted, though no answer said so', async () => {
  const { screen } = await openScreen(OnCallLogComment, {}, { id: 812, programId: 7 });
  // Each deletion loses its answer, so only the comments read afterwards can tell how it ended.
  const remove = async () => {
    await services.next({ path: '/comments/live/delete', drop: true });
    void screen.confirmDelete(77);
    fireEvent.press(within(await seen.findByLabelText('Confirm Deletion')).getByText('OK'));
  };
  await remove();
  await waitFor(() => expect(jest.mocked(showMessage).mock.lastCall?.[0]).toMatchObject({ type: 'success' }));
  // This time comment 77 is still among the threads, so the same lost answer counts as a failure.
  await services.next({ path: '/comments/live/section-conversations', body: { threads: [{ ThreadId: 77 }] } });
  await remove();
  expect(await seen.findByText('Failed to delete the comment')).toBeOnTheScreen();
});

describe('a file of a call', () => {
  const api = new API();
  const profile = { alfId: 244 };
  // The name has two dots on purpose: only the last one may start the extension.
  const upload = async (name = 'report.final.pdf') => {
    const ended = { success: jest.fn(), failure: jest.fn() };
    await api.uploadattachmentToS3('file:///x', 'file', name, 7, 812, profile, ended.success, ended.failure);
    return ended;
  };

  test('is stored under the call, and found by its record', async () => {
    await openScreen(OnCallLogDetail, {}, { id: 812, OCLPermissions });
    const { success } = await upload();
    const [{ path }] = await services.bodies<{ path: string }>('/s3files/upload-url');
    // What follows the folder of call 812 is the file's key, which must turn up again in the
    // record's name.
    const key = path.replace('244/Facility/OnCallLogs/812/', '');
    // The record's name holds four parts between bars. For "report.final.pdf" they are
    // "report.final", the key, ".pdf" and "app".
    expect((await services.bodies('/file/save/'))[0]).toEqual({
      formId: 25,
      documentId: 812,
      files: [{ title: 'report.final.pdf', desc: '', name: `report.final|${key}|.pdf|app` }],
    });
    const [files] = success.mock.lastCall as [OnCallFileRecord[]];
    // The newest record is the last in the list. Its download must ask for the very path of the
    // upload, which shows that the record alone leads back to the file.
    await api.downloadAttachmentFromAws(files.at(-1), success, jest.fn());
    expect((await services.bodies<{ path: string }>('/s3files/download-url')).at(-1)?.path).toBe(path);
  });

  // An answer without a body is a failure as much as a refusal is: without the record nobody would
  // find the stored file.
  test.each([{ status: 403 }, { status: 500 }, { body: null }])(
    'whose record is answered %j has failed',
    async (answer) => {
      await openScreen(OnCallLogDetail, {}, { id: 812, OCLPermissions });
      await services.next({ path: '/main/api/file/save/', ...answer });
      const { success, failure } = await upload();
      // Exactly one of the two callbacks runs, and only once.
      expect([success.mock.calls.length, failure.mock.calls.length]).toEqual([0, 1]);
    },
  );

  test('stays in the storage as long as its record does', async () => {
    await openScreen(OnCallLogDetail, {}, { id: 812, OCLPermissions });
    const record = { id: 4401, documentId: 812, fileName: 'a|17.5|.png' } as OnCallFileRecord;
    const ended = { success: jest.fn(), failure: jest.fn() };
    const remove = () => api.deleteAttachmentFromAws(record, 7, ended.success, ended.failure);
    // Refuses to delete the record. The file must then stay, or the record would point to nothing.
    await services.next({ path: '/main/api/file/delete/', status: 500 });
    await remove();
    expect([ended.failure.mock.calls.length, await services.requests('delete-file')]).toEqual([1, []]);
    await remove();
    expect(ended.success).toHaveBeenCalledTimes(1);
    // The path is put together from the documentId 812 and the key between the bars, so
    // "a|17.5|.png" leads to "812/17.5".
    expect(await services.bodies('delete-file')).toEqual([{ postId: null, path: '244/Facility/OnCallLogs/812/17.5' }]);
  });
});
