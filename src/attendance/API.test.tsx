/** Attendance against the local services, through each way in which a request can end. */
import { act, waitFor } from '@testing-library/react-native';
import type { ScreenProps } from '../base/screenBase';
import { store } from '../core/storage/store';
import { showMessage } from '../core/ui/over/banner';
import { finish, openScreen } from '../testing/probe';
import { requestTable } from '../testing/requestTable';
import { useServices } from '../testing/services';
import { API } from './API';
import { type AttendanceFilters, blankFilters } from './filters';
import type { AttendanceCheckItem } from './types';

// Replaces the banner by Jest's automatic mock, so showMessage shows nothing and its calls can be
// counted.
jest.mock('../core/ui/over/banner');

/**
 * API is abstract, so this is the smallest screen that can stand in for a real one. It draws
 * nothing; the tests read its state. closeWindow gives them a way to call forgetChange, as a
 * screen would when its result window is closed.
 */
class Probe extends API<ScreenProps> {
  override startState() {
    return this.attendanceState();
  }
  closeWindow() {
    this.forgetChange();
  }
  override render() {
    return null;
  }
}

const services = useServices();
// Clearing the mocks keeps call counts from adding up across tests. The clock stands at 7 March
// 2025, the same day as `date1` below, so the chosen day is today in these tests.
beforeEach(async () => {
  jest.clearAllMocks();
  await services.clock('2025-03-07T09:05:00');
});

const filters: AttendanceFilters = {
  ...blankFilters(),
  date1: '03/07/2025',
  selectedLocation: { id: 7, label: 'Maple House', data: { currentId: 7 } },
  selectedFundingStream: { fS_Id: 71, title: 'Community Waiver' },
};
/**
 * A position that says nothing. It is passed explicitly, so the default
 * `this.state.locationDefaults` of the list methods isn't used and a stored position can be told
 * apart from it.
 */
const nowhere = { currentLatitude: 0, currentLongitude: 0, currentLocation: '' };
const dominic: AttendanceCheckItem = {
  idIndex: 0,
  individualId: 13,
  residentId: 13,
  checked: true,
  startTime: '08:35 AM',
  name: 'Dominic Ferraro',
  fsId: 71,
  numberOfPeople: '',
  notes: '',
};
const CHECK_OUT = '/attendance/api/attendance/checkout-multiple';
const PRESENT = '/attendance/api/attendance/checkedInResidents/';

requestTable(services, Probe).fillState([
  ['fundingStreamActiveApi', [], 'fundingStreamResponse'],
  ['attendanceDashboardApi', [7, '03/07/2025', '00:00', '23:59'], 'attendanceDashboardResponse'],
  ['getAttendanceConfigration', [], 'attendanceConfigration'],
  ['locationsAttendanceApi', [12], 'locationsDataSource'],
  ['residentsApiRequestAttendance', [false, filters], 'residentsdataSource'],
]);

const lists = ['checkedInlistResidentsAgainstPrograms', 'checkedOutlistResidentsAgainstPrograms'] as const;
// Two lists times six answers give twelve cases. The null entry must be dropped, leaving id 13
// under program 7, and a 403 must leave an empty list there. Whatever the answer, the loader has
// to be gone at the end.
test.each(
  lists.flatMap((member) => [
    [member, { body: [null, { id: 13 }] }, { 7: [{ id: 13 }] }] as const,
    [member, { status: 403 }, { 7: [] }] as const,
    [member, { status: 500 }, {}] as const,
    [member, { body: 'Sign in first' }, {}] as const,
    [member, { body: null }, {}] as const,
    [member, { drop: true }, {}] as const,
  ]),
)('%s answered %j: only what is known counts as "nobody"', async (member, answer, rows) => {
  const { screen } = await openScreen(Probe);
  await services.next({ path: '/attendance', ...answer });
  await finish(() => screen[member](filters, 'checkout'));
  expect(screen.state).toMatchObject({ checkInNotRes: rows, showLoaderOverall: false });
});

/**
 * Scans person 13 in for the chosen day, so that a later check-out or removal finds somebody at
 * the service to act on.
 */
const bringIn = (screen: Probe) => finish(() => screen.checkInScanApi(filters, 13, nowhere, '', ''));

describe('checking people out', () => {
  // The scan comes before any answer is queued, so the prepared answers are left for the check-out
  // itself. `present` prepares the list of those checked in, which is consulted when the check-out
  // gets no answer.
  async function checkOut(answer?: object, present?: object) {
    const { screen, logout } = await openScreen(Probe, { individualsChecked: [dominic] });
    await bringIn(screen);
    if (answer) await services.next({ path: CHECK_OUT, ...answer });
    if (present) await services.next({ path: PRESENT, ...present });
    await finish(() => screen.checkOutResidentsApi('03/07/2025', 7, [dominic], filters, 71, nowhere));
    return { screen, logout };
  }

  // The columns are the case, the answer, the message, whether it is an error, how many stay
  // ticked, and the list of those present. A message of `true` means an error without words of its
  // own. A 409 with a text shows that text and unticks Dominic, while a 403, a 500 or an HTML page
  // leaves him ticked for another try.
  test.each([
    ['done', undefined, '1 Resident checked Out', false, 0],
    ['nobody left', { body: [{ id: 13, valid: true, fsList: [] }] }, 'No Resident checked Out try again', true, 0],
    ['a conflict', { status: 409, body: 'The day is closed.' }, 'The day is closed.', true, 0],
    ['a conflict without words', { status: 409, body: { code: 7 } }, true, true, 0],
    ['refused', { status: 403 }, true, true, 1],
    ['failed', { status: 500 }, true, true, 1],
    ['no answer', { drop: true }, true, true, 1],
    ['no answer, nor a list that tells', { drop: true }, true, true, 1, { status: 403 }],
    ['no answer, though it was done', { drop: true }, '1 Resident checked Out', false, 1, { body: [] }],
    ['a page instead of rows', { body: '<html>' }, true, true, 1],
  ])('%s', async (_case, answer, checkoutMsg, errormsg, kept, present: object = {}) => {
    const { screen } = await checkOut(answer, present);
    expect(screen.state).toMatchObject({ checkoutMsg, errormsg });
    expect(screen.state.individualsChecked).toHaveLength(kept);
  });

  test('an ended session leads to the sign-in', async () => {
    const { logout } = await checkOut({ status: 401 });
    expect(logout).toHaveBeenCalledTimes(1);
  });

  // The stored position wins over `nowhere`, which is what the call passes. Both sends start
  // before either has ended, so the second meets a change that is still under way.
  test('the newest position goes with it, and a second press sends nothing', async () => {
    const there = { currentLatitude: 42.6, currentLongitude: -73.7, currentLocation: '12 Maple Street' };
    await store.write('currentLocation:key', JSON.stringify(there));
    const { screen } = await openScreen(Probe);
    const send = () => screen.checkOutResidentsApi('03/07/2025', 7, [dominic], filters, 71, nowhere);
    await finish(() => Promise.all([send(), send()]));
    await store.remove('currentLocation:key');
    // toMatchObject compares the length of arrays, so the single entry also proves that only one
    // request was sent.
    expect(await services.bodies(CHECK_OUT)).toMatchObject([
      { geoLocation: { title: '12 Maple Street', longitude: -73.7, latitude: 42.6 } },
    ]);
  });

  // Holding the answer back leaves time to close the window, tick Grace and move to 6 March. Once
  // released, the answer may untick only Dominic, whom it was about, and the list must be loaded
  // for the day chosen by then, not for 7 March.
  test('a late answer takes nobody along who was ticked since, and loads the list of the chosen day', async () => {
    const { screen } = await openScreen(Probe, { individualsChecked: [dominic] });
    await bringIn(screen);
    await services.next({ path: CHECK_OUT, held: true });
    // The promise is deliberately not awaited: it can't settle while the answer is held, so
    // waiting here would block the test.
    act(() => void screen.checkOutResidentsApi('03/07/2025', 7, [dominic], filters, 71, nowhere));
    await services.asked(CHECK_OUT);
    screen.closeWindow();
    const grace = { ...dominic, individualId: 12, residentId: 12, notes: 'late bus' };
    const attendanceFilters = { ...filters, date1: '03/06/2025' };
    act(() => screen.setState({ individualsChecked: [dominic, grace], attendanceFilters }));
    await services.release();
    await services.answered('/attendance/api/attendance/checkedInResidents/', 2);
    expect(screen.state.individualsChecked).toEqual([grace]);
    // Takes the last request for the list, because an earlier one may carry the old day.
    expect((await services.bodies('/checkedInResidents/')).at(-1)).toMatchObject({ date: '03/06/2025' });
  });

  // closeWindow lets go of the held change, so the second send isn't turned away and two requests
  // arrive. The first answer has no window left to appear in and is told through the banner, once.
  test('an answer after its window was closed is still told, and the next change can begin', async () => {
    const { screen } = await openScreen(Probe);
    await services.next({ path: CHECK_OUT, held: true });
    const send = () => screen.checkOutResidentsApi('03/07/2025', 7, [dominic], filters, 71, nowhere);
    act(() => void send());
    await services.asked(CHECK_OUT);
    screen.closeWindow();
    await finish(send);
    await services.release();
    await waitFor(() => expect(showMessage).toHaveBeenCalledTimes(1));
    expect(await services.requests(CHECK_OUT)).toHaveLength(2);
  });
});

/**
 * A scan row with every flag off. On its own it counts as a failure without words; the cases below
 * switch on one flag at a time. The keys must be spelled exactly as API.ts reads them.
 */
const row = { id: 12, name: 'Grace Lee', sacnnedIn: false, alreadySacnnedIn: false, notValidResident: false };
// The rows may come as a bare array or under `residents`. A person scanned in with `checkedInFsId`
// 0 gets a different message, yet it isn't an error. When the answer is dropped, finding id 12 in
// the list of those present turns the failure into a success.
test.each([
  [undefined, 'Checked-In sucessfully', false],
  [{ body: { residents: [{ ...row, sacnnedIn: true, checkedInFsId: 71 }] } }, 'Checked-In sucessfully', false],
  [{ body: [{ ...row, sacnnedIn: true, checkedInFsId: 0 }] }, 'No funding stream assigned', false],
  [{ body: [{ ...row, alreadySacnnedIn: true }] }, 'Already scanned Resident', true],
  [{ body: [{ ...row, notValidResident: true }] }, 'Not a valid Resident', true],
  [{ body: [row] }, true, true],
  [{ body: [] }, true, true],
  [{ status: 409, body: 'The day is closed.' }, 'The day is closed.', true],
  [{ status: 500 }, true, true],
  [{ drop: true }, true, true],
  [{ drop: true }, 'Checked-In sucessfully', false, { body: [{ id: 12, name: 'Grace Lee' }] }],
])('a scan answered %j ends in %s', async (answer, normalScaninMsg, normalErrormsg, present: object = {}) => {
  const { screen } = await openScreen(Probe);
  await services.next({ path: PRESENT, ...present });
  // With `undefined` nothing is prepared for the scan, and the local service answers by itself.
  if (answer) await services.next({ path: '/attendance/api/attendance/scan-n-checkin/', ...answer });
  await finish(() => screen.checkInScanApi(filters, 12, nowhere, '', 'late bus'));
  expect(screen.state).toMatchObject({ normalScanningin: true, normalScaninMsg, normalErrormsg });
});

test('a removal always empties the choice, and tells a closed day in its own words', async () => {
  const { screen } = await openScreen(Probe, { individualsChecked: [dominic] });
  await services.next({ path: '/attendance/api/attendance/discard-checkin', status: 409, body: 'code 12' });
  await finish(() => screen.discardCheckedInResidentsApi('03/07/2025', 7, [dominic], filters));
  // Scans Dominic in between the two removals, so that the second one has somebody to remove. The
  // message of the first is checked only after this scan and has to outlast it.
  await bringIn(screen);
  const checkoutMsg = 'Status is already marked for this day. Deletion is not allowed.';
  expect(screen.state).toMatchObject({ checkoutMsg, errormsg: true, individualsChecked: [] });
  await finish(() => screen.discardCheckedInResidentsApi('03/07/2025', 7, [dominic], filters));
  expect(screen.state).toMatchObject({ checkoutMsg: '1 Resident removed', errormsg: false });
});

// The short path fits both `checkin` and `checkout-multiple`. The answer names id 13, the
// `residentId` of the item sent, and the note "has fever" is on no row shown, so the message must
// repeat it.
test.each([
  ['in', 'checkInResidentsApi', 'checkinMsg', { alreadyCheckedIn: true }, 'Already checked in'],
  ['out', 'checkOutResidentsApi', 'checkoutMsg', { valid: false }, 'No Resident checked Out try again'],
] as const)('whom a colleague has checked %s already keeps a note of theirs: ours is shown', async (...of) => {
  const [, member, field, row, words] = of;
  const { screen } = await openScreen(Probe);
  await services.next({ path: '/attendance/api/attendance/check', body: [{ id: 13, ...row }] });
  await finish(async () => {
    await screen[member]('03/07/2025', 7, [{ ...dominic, notes: 'has fever' }], filters);
  });
  expect(screen.state[field]).toBe(`${words} \n \n Your note may be missing: “has fever”`);
});
