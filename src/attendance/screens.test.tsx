/** The scan screens and the search, with badges held before them. */
import { act, fireEvent, screen as drawn, waitFor } from '@testing-library/react-native';
import { AppState } from 'react-native';
import { formatDateToString } from '../core/datetime';
import { store } from '../core/storage/store';
import { openScreen } from '../testing/probe';
import { useServices } from '../testing/services';
import CheckInScan from './CheckInScan';
import CheckOutScan from './CheckOutScan';
import ManageCheckedinScanned from './ManageCheckedinScanned';
import { SearchResident } from './SearchResident';

// The scanner draws nothing, so the tests hand badge text straight to onSuccessQRCode.
jest.mock('../core/camera', () => ({ askForCamera: async () => true, QrScanner: () => null }));
// The promise never settles: no new position arrives in the middle of a test.
jest.mock('../core/location', () => ({ canReadPosition: async () => true, readPosition: () => new Promise(() => {}) }));

const services = useServices();
const record = {
  selectedLocation: { id: 7, label: 'Maple House', data: { currentId: 7, allowQrCodeAttendance: true } },
  selectedFundingStream: { fS_Id: 71, title: 'Community Waiver' },
};
/**
 * Carries today's date, so the record is not a left-over from an earlier day. The promise is
 * returned to beforeEach, which makes Jest wait until the record is there for the screen to read.
 */
const keep = (changes = {}) =>
  store.write('attendanceFilters:key', JSON.stringify({ date1: formatDateToString(), ...record, ...changes }));
beforeEach(() => keep());
// The last test replaces the clock; without this it would stay replaced if that test failed
// halfway.
afterEach(() => void jest.useRealTimers());

const PRESENT = '/attendance/api/attendance/checkedInResidents/';
const LOOK_UP = '/attendance/api/attendance/GetResidentDetail';

describe('a badge at check-out', () => {
  const row = { id: 13, name: 'Dominic Ferraro', fsId: 71, checkInTime: '12:00 AM', compliance: 80 };
  // The answer is set before the screen opens, because opening already asks for the list. The
  // loader is waited for twice: first for the list, then for what the badge set off.
  async function read(badge: string, answer: object) {
    await services.next({ path: PRESENT, ...answer });
    const opened = await openScreen(CheckOutScan);
    const loaded = () => waitFor(() => expect(opened.screen.state.showLoaderOverall).toBe(false));
    await loaded();
    await act(async () => opened.screen.onSuccessQRCode(badge));
    await loaded();
    return opened.screen;
  }

  // A badge that matches nobody in a filled list is invalid, while with an empty list the person
  // is not found. Compliance of 50 is refused against the minimum of 80, and so is an empty
  // check-in time. The last case gets through and shows the name.
  test.each([
    ['99', { body: [row] }, 'Invalid Qr Code'],
    ['13', { body: [] }, 'Resident not found'],
    ['13', { status: 500 }, 'Something went wrong, try again.'],
    ['13', { body: [{ ...row, compliance: 50 }] }, 'Dominic Ferraro Compliance is less then 80 for Attendance'],
    ['13', { body: [{ ...row, checkInTime: '' }] }, 'Invalid time format'],
    ['13', { body: [row] }, 'Dominic Ferraro'],
  ])('%s, with %j: %s', async (badge, answer, text) => {
    await read(badge, answer);
    expect(drawn.getByText(text)).toBeOnTheScreen();
    // An alert would stay for the next test.
    drawn.queryAllByText('OK').forEach((ok) => fireEvent.press(ok));
  });

  test('a list that failed is loaded again, so the next read can work', async () => {
    const screen = await read('13', { status: 500 });
    // The first answer was the failure. The second belongs to a reload that the test itself never
    // calls for.
    await services.answered(PRESENT, 2);
    await act(async () => screen.normalCloseLoader());
    await act(async () => screen.onSuccessQRCode('13'));
    expect(drawn.getByText('Dominic Ferraro')).toBeOnTheScreen();
  });
});

test('of two badges the later one counts, and neither is looked up twice', async () => {
  const { screen } = await openScreen(CheckInScan);
  await waitFor(() => expect(screen.state.showLoaderOverall).toBe(false));
  // Holds back the answer for badge 12, so that 14, read later, is answered first.
  await services.next({ path: LOOK_UP, held: true });
  for (const badge of ['12', '12', '14']) await act(async () => screen.onSuccessQRCode(badge));
  expect(await drawn.findByText('Imani Brooks')).toBeOnTheScreen();
  await services.release();
  // Three reads make two look-ups, as the repeated 12 is not sent again.
  await services.answered(LOOK_UP, 2);
  expect(drawn.getByText('Imani Brooks')).toBeOnTheScreen();
  // The late answer for 12 must not take the place of the person read last.
  expect(drawn.queryByText('Grace Lee')).toBeNull();
});

// The screens are given as functions, so they open inside the test, after beforeEach has stored
// the filters.
test.each([
  ['Dominic Ferraro', () => openScreen(ManageCheckedinScanned)],
  ['Grace Lee', () => openScreen(SearchResident)],
])('what was noted for %s is there when the window is opened again', async (name, open) => {
  await open();
  const edit = async () => fireEvent.press(await drawn.findByLabelText(`Edit ${name}`));
  await edit();
  fireEvent.changeText(drawn.getByPlaceholderText('Write a Note'), 'late bus');
  fireEvent.press(drawn.getByText('Save'));
  // Opened a second time, so the text must come from what Save kept and not from the first window.
  await edit();
  expect(drawn.getByPlaceholderText('Write a Note')).toHaveDisplayValue('late bus');
});

test('a tap beside the window, or a refused time, loses nothing that was typed', async () => {
  // The empty check-in time makes Save fail further down.
  const late = { id: 13, name: 'Dominic Ferraro', fsId: 71, checkInTime: '', compliance: 80 };
  await services.next({ path: PRESENT, body: [late] });
  await openScreen(ManageCheckedinScanned);
  const edit = async () => fireEvent.press(await drawn.findByLabelText('Edit Dominic Ferraro'));
  const note = () => drawn.getByPlaceholderText('Write a Note');
  await edit();
  fireEvent.changeText(note(), 'late bus');
  fireEvent.press(drawn.getByText('Close'));
  // The note was neither saved nor sent, yet it has to be back in the reopened window.
  await edit();
  expect(note()).toHaveDisplayValue('late bus');
  fireEvent.press(drawn.getByText('Save'));
  expect(drawn.getByText('Invalid time format')).toBeOnTheScreen();
  fireEvent.press(drawn.getByText('OK'));
  // Read without pressing Edit again: after the refusal the window is still open with its text.
  expect(note()).toHaveDisplayValue('late bus');
});

// The columns name the person, the screen, the button that leaves the window on purpose and the
// label of the tick box. Both screens have to keep the same rules for unsaved notes.
test.each([
  ['Dominic Ferraro', () => openScreen(ManageCheckedinScanned), 'Close', 'select Dominic Ferraro'],
  ['Grace Lee', () => openScreen(SearchResident), 'Skip', 'press to select or unselect Grace Lee'],
])('a tick takes along what was typed for %s, unless it was left on purpose', async (name, open, leave, box) => {
  const { screen } = await open();
  // Types without saving. What is pressed afterwards decides whether the note counts.
  const write = async (note: string) => {
    fireEvent.press(await drawn.findByLabelText(`Edit ${name}`));
    fireEvent.changeText(drawn.getByPlaceholderText('Write a Note'), note);
  };
  await write('late bus');
  fireEvent.press(drawn.getByText(leave));
  fireEvent.press(drawn.getByLabelText(box));
  // Left by its button, the note is not taken along by the tick; a missing note and an empty one
  // are equally right.
  expect(screen.state.individualsChecked[0].notes ?? '').toBe('');
  fireEvent.press(drawn.getByLabelText(`Edit ${name}`));
  // The text is not lost, though: the window still offers it.
  expect(drawn.getByPlaceholderText('Write a Note')).toHaveDisplayValue('late bus');
  fireEvent.press(drawn.getByText(leave));
  // Takes the tick away again, so the next step starts from an unticked row.
  fireEvent.press(drawn.getByLabelText(box));
  await write('has her tablets');
  // A tap on the backdrop keeps the note for the next tick. The backdrop is hidden from
  // accessibility, so the query has to include hidden elements.
  fireEvent.press(drawn.getByTestId('backdrop', { includeHiddenElements: true }));
  fireEvent.press(drawn.getByLabelText(box));
  expect(screen.state.individualsChecked).toMatchObject([{ notes: 'has her tablets' }]);
  await write('has fever');
  fireEvent.press(drawn.getByText(leave));
  // The row was ticked already. Leaving by the button keeps the note it had before.
  expect(screen.state.individualsChecked).toMatchObject([{ notes: 'has her tablets' }]);
  await write('slept badly');
  fireEvent.press(drawn.getByTestId('backdrop', { includeHiddenElements: true }));
  // Through the backdrop the new note reaches the ticked row at once, without a second tick.
  expect(screen.state.individualsChecked).toMatchObject([{ notes: 'slept badly' }]);
  // Two taps by accident, and a look at another screen, which takes the ticks away.
  fireEvent.press(drawn.getByLabelText(box));
  fireEvent.press(drawn.getByLabelText(box));
  expect(screen.state.individualsChecked).toMatchObject([{ notes: 'slept badly' }]);
  await act(async () => screen.getAttendanceScan());
  expect(screen.state.individualsChecked).toEqual([]);
  fireEvent.press(await drawn.findByLabelText(box));
  expect(screen.state.individualsChecked).toMatchObject([{ notes: 'slept badly' }]);
  // A look at a saved note changes nothing, and what is left later doesn't hide what is sent.
  fireEvent.press(drawn.getByLabelText(box));
  fireEvent.press(drawn.getByLabelText(`Edit ${name}`));
  fireEvent.press(drawn.getByText(leave));
  fireEvent.press(drawn.getByLabelText(box));
  expect(screen.state.individualsChecked).toMatchObject([{ notes: 'slept badly' }]);
  await write('slept well');
  fireEvent.press(drawn.getByText(leave));
  // "slept well" was left on purpose, so the row goes on showing the note that would be sent.
  expect(drawn.getByText('slept badly')).toBeOnTheScreen();
});

test('who has left meanwhile is no longer ticked', async () => {
  const { screen } = await openScreen(ManageCheckedinScanned);
  fireEvent.press(await drawn.findByLabelText('select Dominic Ferraro'));
  expect(screen.state.individualsChecked).toHaveLength(1);
  await services.next({ path: PRESENT, status: 500 });
  await act(async () => screen.refreshScreen());
  await waitFor(() => expect(screen.state.showLoaderOverall).toBe(false));
  // A failed load says nothing about who is still there, so the tick stays.
  expect(screen.state.individualsChecked).toHaveLength(1);
  // An empty list that did arrive means the person has left, and now the tick has to go.
  await services.next({ path: PRESENT, body: [] });
  await act(async () => screen.refreshScreen());
  await waitFor(() => expect(screen.state.individualsChecked).toEqual([]));
});

test('a check-out whose answer got lost is not sent again', async () => {
  const { screen } = await openScreen(ManageCheckedinScanned);
  fireEvent.press(await drawn.findByLabelText('select Dominic Ferraro'));
  // The answer to the check-out is dropped, so the screen can't learn from it whether the change
  // was made. The list that follows no longer has the person, and that settles it.
  await services.next({ path: '/attendance/api/attendance/checkout-multiple', drop: true });
  await services.next({ path: PRESENT, body: [] });
  // Despite its name, enableCheckbox sends the check-out for those who are ticked.
  act(() => screen.enableCheckbox());
  await waitFor(() => expect(screen.state.individualsChecked).toEqual([]));
});

test('who is checked out when the window is closed before the answer came is no longer ticked', async () => {
  const { screen } = await openScreen(ManageCheckedinScanned);
  fireEvent.press(await drawn.findByLabelText('select Dominic Ferraro'));
  const checkOuts = '/attendance/api/attendance/checkout-multiple';
  await services.next({ path: checkOuts, held: true });
  act(() => screen.enableCheckbox());
  // Waits until the request has gone out. Closing sooner would test a check-out that was never
  // sent.
  await services.asked(checkOuts);
  // Set before closing, so that the list loaded afterwards finds nobody present.
  await services.next({ path: PRESENT, body: [] });
  act(() => screen.closeLoader());
  await waitFor(() => expect(screen.state.individualsChecked).toEqual([]));
  await services.release();
});

test('who came in while the window was open is not sent again', async () => {
  // The list is held back, so at the time of the scan the screen can't know that person 12 is in.
  // She is there under stream 72, not the 71 of the filters, and still counts as checked in.
  await services.next({ path: PRESENT, held: true, body: [{ id: 12, name: 'Grace Lee', fsId: 72 }] });
  const { screen } = await openScreen(CheckInScan);
  await act(async () => screen.onSuccessQRCode('12'));
  await drawn.findByPlaceholderText('Write a Note');
  // The list arrives while the window is open; Save has to go by it and not by what was known at
  // the scan.
  await services.release();
  await waitFor(() => expect(screen.state.showLoaderOverall).toBe(false));
  fireEvent.press(drawn.getByText('Save'));
  expect(await drawn.findByText('Already scanned Qr code')).toBeOnTheScreen();
  expect(await services.requests('/attendance/api/attendance/scan-n-checkin/')).toEqual([]);
});

test('a phone that lay there overnight goes on with the new day, and old ticks go', async () => {
  // Has to be in place before the screen opens, or the listener it registers would be missed.
  const listen = jest.spyOn(AppState, 'addEventListener');
  const { screen } = await openScreen(SearchResident);
  fireEvent.press(await drawn.findByLabelText('press to select or unselect Grace Lee'));
  expect(screen.state.individualsChecked).toHaveLength(1);

  const tomorrow = new Date(Date.now() + 24 * 3_600_000);
  // Moves the clock on by a day but leaves the listed timers real, because waitFor and the pending
  // requests need them to go on.
  jest.useFakeTimers({
    now: tomorrow,
    doNotFake: ['setTimeout', 'setInterval', 'setImmediate', 'nextTick', 'queueMicrotask'],
  });
  // The second argument of addEventListener is the handler; calling it with 'active' plays the
  // return to the app.
  const [, comesToFront] = listen.mock.lastCall!;
  await act(async () => comesToFront('active'));
  await waitFor(() => expect(screen.state.attendanceFilters?.date1).toBe(formatDateToString(tomorrow)));
  expect(screen.state.individualsChecked).toEqual([]);
  // The new day must also be in the stored record, or the next screen to read it would go back to
  // yesterday.
  expect(JSON.parse((await store.read('attendanceFilters:key'))!)).toMatchObject({
    date1: formatDateToString(tomorrow),
  });
});
