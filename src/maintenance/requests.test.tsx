/** What must not go wrong when an answer is refused, late or lost. */
import { act, fireEvent, screen as seen, waitFor } from '@testing-library/react-native';
import { onLateSave } from '../core/navigation/lateSaves';
import { REQUEST_FORMS } from './Requests';
import type { ComponentType } from 'react';
import { pickDocument } from '../core/files/picking';
import { store } from '../core/storage/store';
import { openScreen } from '../testing/probe';
import { useServices } from '../testing/services';
import AddAssignRequests from './assign/AddAssignRequests';
import EditAssignRequests from './assign/EditAssignRequests';
import AttacmentMaintenanceRequest from './AttacmentMaintenanceRequest';
import CommentsRequest from './CommentsRequest';
import DetailMaintenanceRequest from './DetailMaintenanceRequest';
import AddRequests from './form/AddRequests';
import MaintenanceRequests from './list/MaintenanceRequests';
import MarkDoneMaintenanceRequest from './MarkDoneMaintenanceRequest';
import type { Assignment, MrDetails } from './types';

// Jest lifts these mocks above the imports, so the screens get the fakes. `pickDocument` gives
// undefined until a test sets its result.
jest.mock('../core/files/picking', () => ({ pickDocument: jest.fn(), pickPhoto: jest.fn() }));
// Every upload counts as sent with a 200 and no file is read, so the tests reach the step that
// records the document.
jest.mock('../core/files/transfer', () => ({
  transfer: { fromAddress: async () => ({ send: async () => 200, discard: () => {} }) },
}));

/**
 * Stands in for the servers and logs what they are asked. An answer queued with `next` serves one
 * request unless `times` says more: in the first test below, the save after the refused one goes
 * through. `held` keeps an answer back until `release`, and `drop` loses it.
 */
const services = useServices();
const root = '/main/api/maintenance-request';
const RIGHTS = '/auth/api/permissions';
const manager = {
  10: 'r',
  350: 'rwex',
  351: 're',
  393: 're',
  394: 're',
  395: 're',
  396: 'rwe',
  410: 're',
  411: 're',
  423: 'e',
  428: 'w',
};

const STAFF = { Authorization: 'Bearer T-staff' };
/**
 * Goes straight to the fake servers, past the app's own requests. The tests use it to fetch
 * records, and also to do what a colleague would do, such as deleting a request behind the
 * screen's back. It uses up queued answers like any other request, so the order of `read` and
 * `next` matters.
 */
const read = async <T,>(path: string): Promise<T> =>
  (await (await fetch(services.address + path, { headers: STAFF })).json()) as T;
const record = (id: number) => read<MrDetails>(`${root}/detail/${id}`);

// Twenty answers, so that a screen may ask for the rights repeatedly within a test and still get
// these.
beforeEach(() => services.next({ path: RIGHTS, body: manager, times: 20 }));

/**
 * Waits for the button to appear, so a test can press what an earlier answer has yet to bring. The
 * async `act` lets the updates that follow the press settle.
 */
const press = async (name: string | RegExp) => {
  const button = await seen.findByRole('button', { name });
  await act(async () => void fireEvent.press(button));
};
const pick = async (name: string) => {
  const entry = await seen.findByRole('menuitem', { name });
  await act(async () => void fireEvent.press(entry));
};
const says = (text: string | RegExp) => seen.findByText(text);

// The 403 is used up by the first attempt, so the same steps succeed the second time.
test('a refused change is told, and tells nobody else; one that counts does, once', async () => {
  await openScreen(DetailMaintenanceRequest, {}, { mrId: 301 });
  await says('Open');
  await services.next({ path: `${root}/save/301`, status: 403 });
  await press('Change Status');
  await pick('Approve');
  await says('The request was not changed.');
  // Checked before the second attempt, which rightly sends a message. A part of the path is enough
  // to find requests in the log.
  expect(await services.requests('invoke2')).toEqual([]);

  await press('Change Status');
  await pick('Approve');
  await says('Approved');
  await services.asked('mr-status-change', 1);
  // The log holds what was asked, not what succeeded: the refused save and the accepted one appear
  // with the same body.
  expect(await services.bodies(`${root}/save/301`)).toEqual(
    Array(2).fill({ Id: 301, Status: 0, Mode: 'requestMarkApproved' }),
  );
  expect(await services.bodies('mr-status-change')).toMatchObject([{ id: 301, program: 'Maple House', status: 0 }]);
});

// The held save runs into the time limit first and is answered later. The late answer has to bring
// the same results as a prompt one: the new status on the screen and one message to colleagues.
test('a change that is not answered holds the request back for half a minute; its late answer still counts', async () => {
  await openScreen(DetailMaintenanceRequest, {}, { mrId: 301 });
  await says('Open');
  await services.next({ path: `${root}/save/301`, held: true });
  const later = globalThis.setTimeout;
  // Shortens only timers of exactly 30,000 ms, to 300 ms; one of 5,000 ms keeps its time. It has
  // to be in place before the press that starts the wait, and is taken out again before the answer
  // is released.
  const hurried = (action: () => void, time?: number) => later(action, time === 30_000 ? 300 : time);
  globalThis.setTimeout = hurried as typeof setTimeout;
  await press('Change Status');
  await pick('Approve');
  await says('No answer came. Look how the request stands before you change it again.');
  globalThis.setTimeout = later;
  expect(await services.requests('invoke2')).toEqual([]);
  await act(() => services.release());
  await says('Approved');
  await services.asked('mr-status-change', 1);
  await press('Change Status');
  await pick('Undo');
  // A second save shows that the request is no longer held back once the late answer is in.
  await services.asked(`${root}/save/301`, 2);
});

// With one row gone from the first page, the row that stood at index 20 moves up to 19, and a page
// asked for with skip 20 passes over it.
test('what a colleague deletes while one scrolls leaves no other request out', async () => {
  const { screen } = await openScreen(MaintenanceRequests);
  await says('Showing 20 of 57 records.');
  await read(`${root}/delete/303`);
  await act(() => screen.maintenanceRequestsApi(true));
  await says('Showing 40 of 56 records.');
  const skips = (await services.bodies<{ skip: number }>(`${root}/list`)).map(({ skip }) => skip);
  // The first page, the next one, and the same one again from one row earlier, after the total
  // fell from 57 to 56.
  expect(skips).toEqual([0, 20, 19]);
  const ids = screen.state.maintenanceRequestsListDataSource!.map(({ id }) => id);
  // Pages that overlap could bring a row twice; the set counts different ids.
  expect(new Set(ids).size).toBe(40);
  expect(ids).toContain(292);
});

test('a deleted request is not brought back by a list that was on its way', async () => {
  const { screen } = await openScreen(MaintenanceRequests);
  await says('Showing 20 of 57 records.');
  const rows = screen.state.maintenanceRequestsListDataSource!;
  // The held answer carries the rows as they were before the deletion, so it still contains 301.
  await services.next({ path: `${root}/list`, held: true, body: rows });
  await act(async () => screen.pickPriority('1'));
  // The list has to be on its way before the deletion starts; otherwise there would be no outdated
  // answer to guard against.
  await services.asked(`${root}/list`, 2);
  await act(() => screen.deleteMRApi(301));
  await act(services.release);
  // The numbers are left open: what counts is that the list is shown again after the late answer.
  await says(/^Showing \d+ of \d+ records/);
  expect(screen.searchMaintenanceRequestById(301)).toBe(-1);
});

// The colleague's deletion goes straight to the server, so the screen still shows 301 when it
// tries to delete it. The refusal is told, and the list then has to follow the server down to 56
// records.
test('what a colleague deleted goes from the list when it can’t be changed', async () => {
  const { screen } = await openScreen(MaintenanceRequests);
  await says('Showing 20 of 57 records.');
  await read(`${root}/delete/301`);
  await act(() => screen.deleteMRApi(301));
  await says('The request was not changed.');
  await says('Showing 20 of 56 records.');
  expect(screen.searchMaintenanceRequestById(301)).toBe(-1);
});

// A 401 gets other words than the 403 of the first test, as the session is over as well.
test('whoever is signed out by a change is told that it was not made', async () => {
  const { screen } = await openScreen(DetailMaintenanceRequest, {}, { mrId: 301 });
  await says('Open');
  await services.next({ path: `${root}/save/301`, status: 401 });
  await act(() => screen.rejectMaintenanceRequest(screen.state.mrDetails!, 301, 6));
  await says('Not saved: your session has ended.');
});

test('a card’s menu goes by the record; the archive is left by an id from each', async () => {
  // Has to be stored before the screen opens, since the list is asked for with the stored filter.
  // With the archived request included there are 58 records instead of 57.
  await store.write('mrFilters:key', JSON.stringify({ showArchived: true }));
  const { screen } = await openScreen(MaintenanceRequests);
  await says('Showing 20 of 58 records.');
  const row = screen.state.maintenanceRequestsListDataSource!.find(({ id }) => id === 310)!;
  // The row from the list is not enough for the menu: without the detail record the screen offers
  // no options and says so. The second attempt gets the real record.
  await services.next({ path: `${root}/detail/310`, status: 500 });
  await act(() => screen.openOptions(row));
  await says('The options of the request could not be loaded.');
  // Not awaited, so that the test can go on and pick from the menu. `cardOptions` offers
  // "Un-Archive" for an archived request to those who may open requests.
  await act(async () => void screen.openOptions(row));
  await pick('Un-Archive');
  await services.asked('/main/api/task-tracker/undo/9310/9311');
  await services.answered(`${root}/list`, 2);
  expect(await services.bodies('mr-status-change')).toMatchObject([{ id: 310, status: 10 }]);
  // Keeps the stored filter from outliving this test.
  await store.remove('mrFilters:key');
});

test('two taps log the work once', async () => {
  const { screen } = await openScreen(DetailMaintenanceRequest, {}, { mrId: 303 });
  await says('Assigned');
  const request = screen.state.mrDetails!;
  // Both calls start within one `act`, before the first is answered and before the screen can be
  // drawn anew. A button that is merely disabled on the next drawing would not stop the second
  // one.
  await act(async () => {
    void screen.inProgressMaintenanceRequest(request);
    void screen.inProgressMaintenanceRequest(request);
  });
  await says('In-Progress');
  const [body] = await services.bodies<object>('task-tracker/log');
  expect(body).toMatchObject({ TaskId: 3030, ScheduleId: 3031, StatusId: 10, TimeTaken: '' });
  // `toMatchObject` lets additional properties pass, so the absence of `Notes` needs a check of
  // its own.
  expect(body).not.toHaveProperty('Notes');
  expect(await services.requests('task-tracker/log')).toHaveLength(1);
});

// Without a record there is no state to choose steps by, so the menu for changing the status must
// be missing altogether. The queued 500 is used up by then, and trying again brings the real
// request.
test('a request that did not come is never shown as an open one', async () => {
  await services.next({ path: `${root}/detail/301`, status: 500 });
  await openScreen(DetailMaintenanceRequest, {}, { mrId: 301 });
  await says('The request could not be loaded.');
  expect(seen.queryByText('Change Status')).toBeNull();
  await press('Try again');
  await says('The radiator in the lounge stays cold');
});

// The first press loses its answer, and the look at the request that follows fails as well, so the
// screen can't tell whether the work was logged. The second press finds it completed and must not
// log it again.
test('work whose answer got lost is not logged twice', async () => {
  const { navigation } = await openScreen(MarkDoneMaintenanceRequest, {}, { mrDetails: await record(303) });
  await services.next({ path: '/main/api/task-tracker/log', drop: true });
  // Tasks as they stand once the work is logged: their schedule has a log entry with `statusId` 1.
  // The record is read before the 500 for the same path is queued, or this read would use that
  // answer up.
  const done = (await record(303)).objService.map((task) => ({
    ...task,
    serviceSchedule: [{ schedule_Id: 1, careTrackerLog: [{ id: 9, statusId: 1 }] }],
  }));
  await services.next({ path: `${root}/detail/303`, status: 500 });
  await press('Mark Complete');
  await says(/^There was no answer/);
  await press('Close');
  // The later `id` and `objService` replace those of record 304, so the screen gets request 303
  // with its work done.
  await services.next({ path: `${root}/detail/303`, body: { ...(await record(304)), id: 303, objService: done } });
  await press('Mark Complete');
  await says('Request Completed Successfully.');
  expect(await services.requests('task-tracker/log', 'POST')).toHaveLength(1);
  await press('Done');
  await waitFor(() => expect(navigation.goBack).toHaveBeenCalledTimes(1));
});

// The lost attempt carried notes, and a colleague then completed the work with others. The screen
// finds the completion but not its own notes, so it can't claim that they were saved.
test('notes that may have been lost behind a colleague’s completion are asked for, and nobody is told them', async () => {
  const request = await record(303);
  await openScreen(MarkDoneMaintenanceRequest, { commentText: 'Gas was leaking' }, { mrDetails: request });
  const LOG = '/main/api/task-tracker/log';
  await services.next({ path: LOG, drop: true });
  await press('Mark Complete');
  await says(/^There was no answer/);
  await press('Close');
  // The ids come from the record that the screen was opened with, so the colleague completes the
  // very schedule that the screen was about to.
  const [{ service_Id: TaskId, serviceSchedule }] = request.objService;
  const body = { TaskId, ScheduleId: serviceSchedule![0].schedule_Id, TaskDate: '03/07/2025', TimeTaken: '' };
  await fetch(services.address + LOG, {
    method: 'POST',
    headers: { Authorization: 'Bearer T-supervisor', 'Content-Type': 'application/json' },
    body: JSON.stringify({ ...body, TaskTime: '03/07/2025 9:05 AM', StatusId: 1, Notes: 'Done' }),
  });
  // Empties the log, so that the checks below see just what the second press sends.
  await services.forget();
  await press('Mark Complete');
  await says('It is completed by now. If your notes are missing, add them as a comment.');
  await press('Close');
  seen.getByDisplayValue('Gas was leaking');
  expect(await services.requests(LOG)).toEqual([]);
  // The message about the completion still goes out, but with empty comments, as the notes are not
  // known to be saved. They stay in the box for the person to add elsewhere.
  expect(await services.bodies('/mr-marked-done/')).toMatchObject([{ comments: '' }]);
});

test('a save that ends after its form was left lets the lists look again', async () => {
  const look = jest.fn();
  // Plays a list that is in view while the form saves. `look` is what it does when a save from one
  // of the `REQUEST_FORMS` ends after the form has closed.
  onLateSave({ isFocused: () => true, addListener: () => () => {} }, REQUEST_FORMS, look);
  const params = { mrDetails: await record(303) };
  const { close } = await openScreen(MarkDoneMaintenanceRequest, {}, params, 'markDoneMaintenanceRequest');
  await services.next({ path: '/main/api/task-tracker/log', held: true, body: { id: 1 } });
  await press('Mark Complete');
  await services.asked('/main/api/task-tracker/log');
  close();
  // Forgets calls made up to here, such as any on closing, so that the one counted comes from the
  // late save.
  look.mockClear();
  await services.release();
  // Allows more than the one second that `waitFor` waits by default.
  await waitFor(() => expect(look).toHaveBeenCalledTimes(1), { timeout: 5000 });
});

// Two people are chosen in quick succession, and the number of the first arrives last. After that,
// a request that the server already has is saved without an answer and must be recognised as
// filed.
test('the number belongs to the person chosen last, and a request is filed once', async () => {
  const { screen } = await openScreen(AddRequests);
  const program = { label: 'Maple House', data: { currentId: 7 } };
  await act(async () => screen.updateSelectedLocation(program));
  await act(async () => screen.toggleMe());
  const profile = (id: number) => `/main/api/vellory/staff/profile-by-id/${id}`;
  // Holds back the number of 13 while 12 is chosen, so that it arrives when it is out of date.
  await services.next({ path: profile(13), held: true, body: { cellPhone: '603-555-0999' } });
  // The ids give the order: Nora is 12 and Tobias 13.
  const [nora, tobias] = [12, 13].map((id) => ({
    id,
    firstName: `${id}`,
    lastName: 'L',
    role_Id: 3,
    isActive: true,
    isTlvUser: true,
  }));
  await act(async () => void screen.handleRequestedBy(tobias));
  await services.asked(profile(13));
  await act(async () => void (await screen.handleRequestedBy(nora)));
  await act(services.release);
  // Waits until the late number has really been delivered; without this the check below could pass
  // just because it had not come yet.
  await services.answered(profile(13));
  expect(screen.state.form).toMatchObject({ selectedRequestedBy: { id: 12 }, requestorMobile: '(603)555-0112' });

  await act(async () =>
    screen.setState(({ form }) => ({
      form: {
        ...form,
        description: 'Tap drips',
        selectedType: { id: 4, title: 'Plumbing' },
        timeOfRequestOcc: '9:05 AM',
        dateOfRequestOcc: '03/06/2024',
      },
    })),
  );
  // Has to equal what the screen sends, field by field, for the filed request to be the same one.
  // The date and the time of the form become one value: 03/06/2024 and 9:05 AM give "03/06/2024
  // 09:05 AM".
  const body = {
    id: 0,
    programId: 7,
    requestedDate: '03/06/2024 09:05 AM',
    requestedBy: 12,
    isUrgent: false,
    priority: 3,
    requestType: 4,
    description: 'Tap drips',
    lockBoxCode: '',
    neededDate: null,
    requestNumber: '',
    requestorMobile: '(603)555-0112',
    Mode: 'RequestAdd',
  };
  // It was filed, but the phone never heard of it.
  await fetch(`${services.address}${root}/save/0`, {
    method: 'POST',
    headers: { ...STAFF, 'Content-Type': 'application/json' },
    body: JSON.stringify(body),
  });
  await services.next({ path: `${root}/save/0`, drop: true });
  await press('Save');
  await says('Request Saved Successfully.');
  // One of the two bodies is the test's own and the other is the screen's single attempt. A third
  // would mean that the request had been sent again after the lost answer.
  expect(await services.bodies(`${root}/save/0`)).toEqual([body, body]);
});

// Unlike the test before, the text changes between the presses. The filed request must still be
// recognised, and the changed text must not go out as a second request.
test('a request that was filed without an answer is not filed again once it is changed', async () => {
  const { screen } = await openScreen(AddRequests);
  const describe = (description: string) =>
    act(async () => screen.setState(({ form }) => ({ form: { ...form, description } })));
  await act(async () =>
    screen.setState(({ form }) => ({
      form: {
        ...form,
        priority: 1,
        selectedType: { id: 4, title: 'Plumbing' },
        selectedLocation: { label: 'Maple House', data: { currentId: 7 } },
      },
    })),
  );
  await describe('Tap drips');
  await services.next({ path: `${root}/save/0`, drop: true });
  // The look for the filed request fails as well, so the first press has to end without knowing.
  await services.next({ path: `${root}/list`, status: 500 });
  await press('Save');
  await says(/^There was no answer/);
  // Files exactly what the screen sent, as if it had arrived and just the answer had been lost.
  const [body] = await services.bodies(`${root}/save/0`);
  await fetch(`${services.address}${root}/save/0`, {
    method: 'POST',
    headers: { ...STAFF, 'Content-Type': 'application/json' },
    body: JSON.stringify(body),
  });
  await services.forget();
  // Two rounds, because the warning must not give way to a new request on the press after it.
  for (const description of ['Tap drips again', 'Tap drips badly']) {
    await press('Close');
    await describe(description);
    await press('Save');
    await says(/^It was saved as it stood before your last changes/);
  }
  expect(await services.requests(`${root}/save/0`)).toEqual([]);
  // Urgent as it is, colleagues hear of it all the same.
  expect(await services.bodies('mr-urgent/7')).toMatchObject([{ description: 'Tap drips' }]);
});

// A failed look-up and an empty one have to look different. After the 500 the field stays, so that
// the programs can be asked for again; after an empty list it goes.
test('whoever works in no program is offered none; lost programs can be asked for again', async () => {
  const path = '/main/api/user/get-assigned-oh/12';
  await services.next({ path, status: 500 });
  const { screen } = await openScreen(AddRequests);
  await services.answered(path);
  await services.next({ path, body: [] });
  expect(seen.getByText('Program/Site')).toBeOnTheScreen();
  await act(() => screen.locationsApi(12));
  expect(seen.queryByText('Program/Site')).toBeNull();
});

/**
 * Opens an assignment form as it would be reached from the request, with the record and, if there
 * is a task, its assignment. The log is emptied before the screen opens, so the test's own reads
 * are not counted but what the screen asks is.
 */
const openForm = async (Form: ComponentType<never>, id: number, state: object) => {
  const mrDetails = await record(id);
  const [task] = mrDetails.objService;
  const assignDetails = task && (await read<Assignment>(`/main/api/core-task/view/${task.service_Id}`));
  await services.forget();
  return openScreen(Form as never, state, { mrDetails, assignDetails });
};
/**
 * The address here differs from those expected in the e-mails below, which shows that the edit
 * form does not send to this one.
 */
const vendor = {
  vendorId: 71,
  checked: true,
  name: 'Granite State Plumbing',
  vendorTypeId: 4,
  vendorEmail: 'a@b.example',
};
const EMAIL = `${root}/send-email-to-vendor`;
const TASK = 'check-duplicate-and-create';

// The assignment and the e-mail are separate steps. When the second fails the first stands, so the
// form closes and colleagues are not told yet. Updating the same request later must send the
// e-mail and the message without creating the task again.
test('an assignment whose e-mail failed is not made again: the e-mail alone follows', async () => {
  const choice = { type: 'external', selectedVendors: [vendor], isInActiveChecked: true };
  const { navigation, close } = await openForm(AddAssignRequests as never, 302, choice);
  await services.next({ path: EMAIL, status: 500 });
  await press('Assign');
  await says('The assignment is saved, but the vendors could not be e-mailed.');
  await press('Close');
  await waitFor(() => expect(navigation.goBack).toHaveBeenCalledTimes(1));
  expect(await services.requests('invoke2')).toEqual([]);
  close();

  // Reads the request afresh, so this form starts from the assignment that the first one saved.
  await openForm(EditAssignRequests as never, 302, { isInActiveChecked: true });
  await press('Update');
  await says('Assignment Saved Successfully.');
  expect(await services.requests(TASK)).toEqual([]);
  expect(await services.bodies(EMAIL)).toMatchObject([{ EmailIds: ['office@granite-plumbing.example'] }]);
  await services.asked('mr-assigned/7');
});

test('without the vendors’ addresses nothing goes out; the next press asks for them again', async () => {
  // Both failures are used up by the time of the second press, which then gets the addresses.
  await services.next({ path: `${root}/vendors-list`, status: 500, times: 2 });
  await openForm(EditAssignRequests as never, 305, { isInActiveChecked: true });
  await press('Update');
  await says('The vendors’ e-mail addresses could not be loaded.');
  expect(await services.requests(EMAIL)).toEqual([]);
  await press('Close');
  // Makes the last step fail instead: the reason and the date are reported as not saved, while the
  // assignment and its e-mail still count.
  await services.next({ path: `${root}/save/305`, status: 500 });
  await press('Update');
  await says('The reason and the scheduled date were not saved.');
  await says('Assignment Saved Successfully.');
  expect(await services.bodies(EMAIL)).toMatchObject([{ EmailIds: ['office@granite-plumbing.example', null] }]);
});

test('a stored due time stays when others take over, and an emptied reason is sent', async () => {
  // `openForm` picks this answer up when it reads the record, so the form starts with a reason
  // that the test can empty. The inner read comes first and is not affected.
  await services.next({ path: `${root}/detail/304`, body: { ...(await record(304)), reasonForDelay: 'Waiting' } });
  const { screen } = await openForm(EditAssignRequests as never, 304, {});
  const form = screen as unknown as EditAssignRequests;
  await act(async () => {
    form.rolesReturn([{ roleId: 11, checked: true, name: 'Nurse' }]);
    form.setState({ reasonForDelay: '' });
  });
  await press('Update');
  await says('Assignment Saved Successfully.');
  // The role is new, but the time of day comes from the stored assignment; the test sets none.
  expect(await services.bodies(TASK)).toMatchObject([
    { assignedto: [11], assigntype: 2, pattern: 5, duedate: expect.stringMatching(/05:00 PM$/) },
  ]);
  // An empty reason has to be sent as such. Leaving it out as if nothing had been entered would
  // keep the old one.
  expect(await services.bodies(`${root}/save/304`)).toMatchObject([{ Mode: 'requestMarkedone', ReasonForDelay: '' }]);
});

// The person changes just the date, while a colleague hands the work to someone else and gives a
// reason. The update has to lay the new date over the latest record instead of sending back all
// that the form was opened with.
test('what colleagues have changed of an assignment meanwhile stays', async () => {
  const { screen } = await openForm(EditAssignRequests as never, 304, {});
  await act(async () => (screen as unknown as EditAssignRequests).updateDateOfMrAssign('03/09/2024'));
  const request = await record(304);
  const path = `/main/api/core-task/view/${request.objService[0].service_Id}`;
  const headers = { Authorization: 'Bearer T-supervisor' };
  const assignment = await (await fetch(services.address + path, { headers })).json();
  const assignedto = [{ userId: 18, staffName: 'Lindqvist, Hanna' }];
  const handedOn = { assignedto, assignedtoRole: null, assignedtoUser: [18], assignedtoVendor: null };
  // Queued after the form has opened and after the test's own reads, so the update is what gets
  // the colleague's version.
  await services.next({ path, body: { ...assignment, ...handedOn } });
  await services.next({ path: `${root}/detail/304`, body: { ...request, reasonForDelay: 'Waiting for the part' } });
  await press('Update');
  await says('Assignment Saved Successfully.');
  expect(await services.bodies(TASK)).toMatchObject([
    { assignedto: [18], assigntype: 1, duedate: expect.stringMatching(/^03\/09\/2024/) },
  ]);
  expect(await services.bodies(`${root}/save/304`)).toMatchObject([{ ReasonForDelay: 'Waiting for the part' }]);
});

test('whoever signs in between two steps of a change sends none of the rest', async () => {
  const { screen } = await openForm(EditAssignRequests as never, 305, { isInActiveChecked: true });
  await services.next({ path: EMAIL, held: true, body: true });
  await press('Update');
  await services.asked(EMAIL);
  // Swaps the stored sign-in while the e-mail is still unanswered, so the next step would run
  // under another person's token.
  await store.write('usertoken', 'Bearer T-supervisor');
  await act(services.release);
  // Waits for the whole run to end. Checking earlier would find no save merely because it was not
  // due yet.
  await waitFor(() => expect(screen.state).toMatchObject({ saving: false }));
  expect(await services.requests(`${root}/save/305`)).toEqual([]);
});

// Record and file are deleted in that order. A refused record keeps its file, while a record that
// is already gone counts as deleted and lets the file go.
test('a document keeps its file when its record stays, and a bar in its name does no harm', async () => {
  const mrDetails = await record(302);
  await openScreen(AttacmentMaintenanceRequest, {}, { mrDetails });
  await press('Save');
  await says('Please add file');
  await press('OK');
  jest.mocked(pickDocument).mockResolvedValue({ uri: 'file:///plan', name: 'plan|A.pdf', type: '', size: 1 });
  await press('Choose a File to Upload');
  await press('Save');
  await says('Attachment Uploaded Successfully.');
  await services.answered('get-maintenance-requests-documents');
  const [{ Documents }] = await services.bodies<{ Documents: object[] }>(`${root}/upload-document`);
  // Bars separate the parts of the path, so the one in the name becomes an underscore:
  // "plan|A.pdf" gives "plan_A", a number, ".pdf" and "app". The title keeps the name as it was.
  expect(Documents).toEqual([
    { docTitle: 'plan|A.pdf', filePath: expect.stringMatching(/^plan_A\|[\d.]+\|\.pdf\|app$/) },
  ]);
  await press('Done');
  await services.answered('get-maintenance-requests-documents', 2);

  await services.next({ path: `${root}/delete-document`, status: 403 });
  await press(/^plan\|A.pdf/);
  await pick('Delete');
  await press('Yes');
  await says('Something went wrong, try again.');
  // With the file gone but its record still listed, the document could no longer be opened.
  expect(await services.requests('delete-file')).toEqual([]);
  await press('Close');

  // A colleague was quicker: the server knows it no more.
  const [{ documentId }] = (await record(302)).documentsList!;
  await fetch(`${services.address}${root}/delete-document/${documentId}`, { method: 'DELETE', headers: STAFF });
  await press(/^plan\|A.pdf/);
  await pick('Delete');
  await press('Yes');
  await says('Attachment Deleted Successfully.');
  expect(await services.requests('delete-file')).toHaveLength(1);
});

// Typing "@" and the start of a name offers matching people as buttons, and a tap completes the
// name followed by a space. Both ids have to survive the refused attempt, as the next press sends
// the message with them.
test('a refused comment stays in the box and tells nobody; the next one names all who were tapped', async () => {
  await openScreen(CommentsRequest, {}, { mrDetails: await record(302) });
  await says('No Comments');
  // Looks the box up at each use, so that the checks see it as it is drawn at that moment.
  const box = () => seen.getByLabelText('Write a comment');
  const type = (text: string) => act(async () => void fireEvent.changeText(box(), text));
  await type('hey @No');
  await press('Nora Whitfield');
  await type('hey @Nora Whitfield please ask @T');
  await press('Tobias Kern');
  const text = 'hey @Nora Whitfield please ask @Tobias Kern ';
  await services.next({ path: '/comments/live/add-section-conversion', status: 500 });
  await press('Save Comment');
  await says('Your comment was not sent. Please try again');
  expect(box()).toHaveDisplayValue(text);
  expect(await services.requests('commentmention')).toEqual([]);
  await press('Save Comment');
  await says(text.trim());
  await services.asked('commentmention');
  expect(await services.bodies('commentmention')).toMatchObject([{ notify: '12,13', body: text }]);
  expect(box()).toHaveDisplayValue('');
});

// After a lost answer the next press looks at the thread first and sends nothing if the comment is
// there. Deletions are treated alike: what the thread no longer holds counts as deleted.
test('a comment whose answer got lost is not sent twice, and stays below older ones', async () => {
  const { screen } = await openScreen(CommentsRequest, {}, { mrDetails: await record(303) });
  await says('Note 20: still dead this morning.');
  const COMMENT = '/comments/live/add-section-conversion';
  const text = 'Note 2: still dead this morning.';
  const send = async () => {
    await act(async () => void fireEvent.changeText(seen.getByLabelText('Write a comment'), text));
    await press('Save Comment');
  };
  // Neither the comment nor the look at the thread gets through: nobody can tell, and the next press looks first.
  await services.next({ path: COMMENT, drop: true });
  await services.next({ path: '/comments/live/section-conversations', status: 500 });
  await send();
  await says('There was no answer. Please try again');
  await fetch(services.address + COMMENT, {
    method: 'POST',
    headers: { ...STAFF, 'Content-Type': 'application/json' },
    body: JSON.stringify({ section: 'mr-303', Details: text }),
  });
  await services.forget();
  await press('Save Comment');
  // Twenty comments were loaded at first, and the one found on the server makes 21.
  await waitFor(() => expect(screen.state.requestCommentsListDataSource).toHaveLength(21));
  expect(await services.requests(COMMENT)).toEqual([]);

  await act(() => screen.commentsRequestListApi(303, true));
  const shown = screen.state.requestCommentsListDataSource!.map(({ Details }) => Details);
  expect(shown).toHaveLength(28);
  // The comment was shown before the second page was loaded, yet it is newer than all on that page
  // and has to stay last.
  expect(shown.slice(-2)).toEqual(['Note 27: the fuse is fine.', text]);

  // Deleted as well, though nobody heard of it; one that is still there stays.
  const DELETE = '/comments/live/delete-conversation';
  await services.next({ path: DELETE, drop: true });
  await act(() => screen.threadsDeleteApi(303, 7300));
  // Here the deletion did not reach the server: the thread still holds the comment, so it stays on
  // the screen. The same loss further down finds it gone, which takes the 28 to 27.
  await says('The comment was not deleted.');
  await fetch(services.address + DELETE, {
    method: 'POST',
    headers: { ...STAFF, 'Content-Type': 'application/json' },
    body: JSON.stringify({ ThreadId: 7300 }),
  });
  await services.next({ path: DELETE, drop: true });
  await act(() => screen.threadsDeleteApi(303, 7300));
  expect(screen.state.requestCommentsListDataSource).toHaveLength(27);
});

// The thread holds the first text, but the box now has another. The app can't know whether that is
// a correction or a second comment, so it shows what arrived and asks. Cancelling sends nothing
// and leaves the text in the box.
test('a comment that arrived without an answer is not followed by its changed text unasked', async () => {
  const COMMENT = '/comments/live/add-section-conversion';
  const { screen } = await openScreen(CommentsRequest, {}, { mrDetails: await record(302) });
  await says('No Comments');
  const write = (text: string) =>
    act(async () => void fireEvent.changeText(seen.getByLabelText('Write a comment'), text));
  await write('Bring a ladder');
  await services.next({ path: COMMENT, drop: true });
  await press('Save Comment');
  await says('There was no answer. Please try again');
  await fetch(services.address + COMMENT, {
    method: 'POST',
    headers: { ...STAFF, 'Content-Type': 'application/json' },
    body: JSON.stringify({ section: 'mr-302', Details: 'Bring a ladder' }),
  });
  await services.forget();
  await write('Bring the long ladder');
  await press('Save Comment');
  await says('Add this one, too?');
  expect(screen.state.requestCommentsListDataSource).toMatchObject([{ Details: 'Bring a ladder' }]);
  await press('Cancel');
  expect(seen.getByLabelText('Write a comment')).toHaveDisplayValue('Bring the long ladder');
  expect(await services.requests(COMMENT)).toEqual([]);
});

// An empty page that still names a last comment is not the end, so the next page is asked for from
// there without another scroll.
test('a page without comments leads on to the next; the last one ends the thread', async () => {
  const COMMENTS = '/comments/live/section-conversations';
  const { screen } = await openScreen(CommentsRequest, {}, { mrDetails: await record(303) });
  await says('Note 20: still dead this morning.');
  await services.next({ path: COMMENTS, body: { threads: [], last: { ThreadId: 7324 } } });
  await act(() => screen.commentsRequestListApi(303, true));
  await says('Note 27: the fuse is fine.');
  // The 20 of the first page and the two that follow 7324 make 22.
  expect(screen.state).toMatchObject({ hasMoreComments: false, requestCommentsListDataSource: { length: 22 } });
  const section = 'mr-303';
  expect(await services.bodies(COMMENTS)).toEqual([
    { section },
    { section, last: { ThreadId: 7319 } },
    { section, last: { ThreadId: 7324 } },
  ]);
});

// Closing the notice of the running save does not end the save, so a second press has to join the
// one under way. Once it is saved, a changed choice must not make a second assignment either.
test('whoever presses again before the answer has come assigns once', async () => {
  const choice = { selectedUsers: [{ userId: 12, checked: true, name: 'Whitfield, Nora' }] };
  const { screen } = await openForm(AddAssignRequests as never, 302, choice);
  const form = screen as unknown as AddAssignRequests;
  // On the second round the wait is met by the request already logged, so the count further down
  // is what proves that no other was sent.
  const pressed = async () => {
    await press('Assign');
    await services.asked(TASK);
  };
  await services.next({ path: `/main/api/core-task/${TASK}/0/1`, held: true, body: { id: 1 } });
  await pressed();
  await act(async () => form.closeSaving());
  await pressed();
  await act(services.release);
  await says('Assignment Saved Successfully.');
  await services.asked('mr-assigned/7', 1);
  expect(await services.requests(TASK)).toHaveLength(1);
  await act(async () => form.closeSaving());
  await act(async () => form.setState({ selectedUsers: [] }));
  await press('Assign');
  await says(/^It was saved as it stood before your last changes/);
  expect(await services.requests(TASK)).toHaveLength(1);
});

test('a request that a colleague has assigned meanwhile stays with whom it was given to', async () => {
  const choice = { selectedUsers: [{ userId: 13, checked: true, name: 'Kern, Tobias' }] };
  const { navigation } = await openForm(AddAssignRequests as never, 302, choice);
  // Gives request 302 the record of one that is already assigned. It is queued after the form has
  // opened, as `openForm` reads the same path and would use it up.
  await services.next({ path: `${root}/detail/302`, body: { ...(await record(303)), id: 302 } });
  await services.next({ path: `/main/api/core-task/${TASK}/0/1`, status: 400 });
  await press('Assign');
  await says('The request has been assigned to others meanwhile.');
  await press('Close');
  await waitFor(() => expect(navigation.goBack).toHaveBeenCalledTimes(1));
  // The person's own choice was not taken over, so nobody may be told of an assignment.
  expect(await services.requests('mr-assigned')).toEqual([]);
});
