/** Charting a service: what is filed, and what the form is told about it. */
import { act, waitFor } from '@testing-library/react-native';
import { storeToken } from '../core/storage/records';
import type { ServiceDetail, ServiceScheduleEntry } from '../core/types/careTracker';
import { alertDialog, confirm } from '../core/ui/over/dialogs';
import { finish, nora, openProbe } from '../testing/probe';
import { useServices } from '../testing/services';
import type { ServiceLogForm } from './serviceLogRules';

jest.mock('../core/ui/over/banner');
jest.mock('../core/ui/over/dialogs');

const services = useServices();
beforeEach(() => {
  jest.clearAllMocks();
});

const LOG = '/caretracker/api/v2/caretracker/log';

/** Opens a form for a service of the local services and saves it. */
async function chart(
  changes: Partial<ServiceLogForm> = {},
  answer?: object,
  shift: Partial<ServiceScheduleEntry> = { shift_Id: 3, shiftName: 'Night' },
) {
  // Stands for the callback the opening screen hands over; the tests read from it whether that
  // screen was told to reload.
  const returnApi = jest.fn();
  const opened = await openProbe({ jumpdate: '3/7/2025' }, { returnApi });
  const { screen } = opened;
  // The service has to be loaded first, because the form and its schedule are built from what this
  // puts into the state.
  await finish(() => screen.serviceDetails(1201, 12));
  const service = screen.state.servicesDetailDataSource as ServiceDetail;
  // By default the schedule carries shift 3. A test that passes `shift_Id: 0` makes the save look
  // up the shifts first.
  const schedule: ServiceScheduleEntry = { ...service.serviceSchedule[0], ...shift };
  const form: ServiceLogForm = {
    jumpdate: '3/7/2025',
    servicestarttime: '12:15 PM',
    serviceendtime: '13:45',
    selectedSchedule: schedule,
    serviceDetail: service,
    careTrackerId: 0,
    isRefuse: false,
    serviceTags: [],
    servicePrompts: [],
    serviceReadings: [],
    bMRecord: {},
    skinPoints: [],
    notesText: '',
    locationId: 7,
    locationName: 'Maple House',
    isOtherLocation: false,
    notifyInFuture: false,
    LoginUserInfo: nora,
    fName: 'Grace',
    lName: 'Lee',
    ...changes,
  };
  // Requests made while opening are dropped, so `sent` is the first one the save itself makes.
  await services.forget();
  // An answer with its own `path` replaces `LOG`, which lets a test delay the shift lookup instead
  // of the log.
  if (answer) await services.next({ path: LOG, ...answer });
  // Kept as a function so that a test can press save again with the very same form.
  const save = () =>
    screen.serviceLog(1, 30, service.service_Id, 12, service.type_Id, service.subType_Id, schedule, service, form, 0);
  await act(save);
  return { ...opened, returnApi, sent: (await services.requests())[0], service, save };
}

test('a service is filed under its own shift, and the form closes', async () => {
  const { screen, navigation, sent } = await chart();
  expect(await services.requests()).toHaveLength(1);
  expect(sent).toMatchObject({ method: 'POST', path: LOG, status: 200 });
  // The start is typed with PM and the end in 24-hour form; both go out as 24-hour times. From
  // 12:15 to 13:45 makes 90 minutes, and with no status chosen 9 is sent.
  expect(sent.body).toMatchObject({
    ShiftId: 3,
    ServiceTime: '3/7/2025 12:15',
    ServiceStartTime: '12:15',
    ServiceEndTime: '13:45',
    MinsTakenToComplete: 90,
    StatusId: 9,
    Subject: '',
  });
  expect(screen.state).toMatchObject({ saving: true, successMsg: 'Success', errormsg: false });
  // Success is shown first and the form closes a little later, so at this point it must still be
  // open.
  expect(navigation.goBack).not.toHaveBeenCalled();
  await waitFor(() => expect(navigation.goBack).toHaveBeenCalledTimes(1));
});

// Zero is a real status: a fallback that tested for a falsy value would turn "Not Completed" into
// 9.
test.each([
  ['none', undefined, 9],
  ['"Not Completed"', { id: 0 }, 0],
])('a log with the status %s keeps it', async (_, selectedStatus, StatusId) =>
  expect((await chart({ selectedStatus })).sent.body).toMatchObject({ StatusId }),
);

test('colleagues are told of a note as text, whatever was typed', async () => {
  const { sent } = await chart({
    notesText: 'BP <90 & "low" <script>',
    locationName: '',
    selectedMentions: [
      { type: 'staff', id: 4 },
      { type: 'staff', id: 9 },
      { type: 'role', id: 2 },
    ],
    isRefuse: true,
    selectedReason: { Id: 13 },
  });
  // Staff ids are joined into one string while roles travel as a list. The refusal's reason, 13,
  // takes the place of the status, and the note itself is sent as typed.
  expect(sent.body).toMatchObject({
    Tags: '4,9',
    roles: [2],
    groups: [],
    StatusId: 13,
    Notes: 'BP <90 & "low" <script>',
  });
  const { Subject } = sent.body as { Subject: string };
  expect(Subject).toMatch(
    /^Nora Whitfield mentioned you in <a href='#' ng-click='goToUrl\("ct", 12\)'> Care Tracker While/,
  );
  // Only the message for colleagues is markup, so `<`, `>` and `&` are escaped there while the
  // quotes stay. The last name comes before the first.
  expect(Subject).toMatch(
    / for Lee Grace <\/a> {2}<div class='myWorkCommentsContainer'> BP &lt;90 &amp; "low" &lt;script&gt; <\/div>$/,
  );
});

test.each([[{ status: 403 }], [{ status: 500 }], [{ drop: true }]])(
  'a save answered %j is told as failed',
  async (answer) => {
    const open = await chart({}, answer);
    expect(open.screen.state).toMatchObject({ successMsg: 'Something Went Wrong', errormsg: true });
  },
);

test('a service that may be charted already is not charted twice unasked', async () => {
  const { screen, save } = await chart({}, { drop: true });
  act(screen.closeSaving);
  // The first try got no answer, so the second press asks. The no holds for this one question, and
  // the count of requests stays at one.
  jest.mocked(confirm).mockResolvedValueOnce(false);
  await act(save);
  expect(confirm).toHaveBeenCalledWith('Send it again?', expect.stringContaining('may already be charted'), {});
  expect(await services.requests(LOG)).toHaveLength(1);
});

test('what one person charts never goes out for the next, who signs in while the shifts are looked up', async () => {
  const shifts = '/main/api/facility/shifts/';
  // Not awaited yet: shift 0 forces the lookup, and its 300 ms delay leaves time to change the
  // token before the log would go out.
  const charting = chart({}, { path: shifts, delayMs: 300 }, { shift_Id: 0 });
  await services.asked(shifts);
  await storeToken('Bearer T-owner');
  const { screen } = await charting;
  expect(screen.state.saving).toBe(false);
  expect(await services.requests(LOG)).toEqual([]);
});

// The number serves twice: "Ok" tells the opening screen to reload service 1201 and goes back
// once, "Cancel" does neither. The saving window closes either way.
test.each([
  ['Cancel', 0],
  ['Ok', 1],
])('the server’s question answered with "%s"', async (button, left) => {
  const { screen, navigation, returnApi } = await chart({}, { status: 202, body: 'Late entry' });
  const [title, text, buttons] = jest.mocked(alertDialog).mock.lastCall!;
  expect([title, text]).toEqual(['Warning', 'Late entry']);
  // The dialog is mocked, so the button is found by its label among the recorded arguments and
  // pressed here.
  await act(async () => buttons?.find((one) => one.text === button)?.onPress?.());
  expect(screen.state.saving).toBe(false);
  expect(returnApi.mock.calls).toEqual(left ? [[1201]] : []);
  expect(navigation.goBack).toHaveBeenCalledTimes(left);
});

// A reload does not depend on success alone: a 403 and a lost answer bring both an alert and a
// reload, whereas a body of `false` and a 500 only alert.
test.each([
  [{ body: true }, 0, 1],
  [{ body: false }, 1, 0],
  [{ status: 403 }, 1, 1],
  [{ status: 500 }, 1, 0],
  [{ drop: true }, 1, 1],
])('taking a log back, answered %j: %s alerts, %s reloads', async (answer, alerts, reloads) => {
  const returnApi = jest.fn();
  const { screen } = await openProbe({ tagId: 12, apiShiftId: 0 }, { returnApi });
  await services.next({ path: '/caretracker/api/v2/caretracker/undo-log/77', ...answer });
  await act(() => screen.undoServiceLog('77', 1201));
  expect(alertDialog).toHaveBeenCalledTimes(alerts);
  expect(returnApi).toHaveBeenCalledTimes(reloads);
  // Requests are counted only after the loading flag has fallen, when the reload has had its
  // chance to go out.
  await waitFor(() => expect(screen.state.serviceUndoLoading).toBe(false));
  expect(await services.requests('service-details')).toHaveLength(reloads);
});
