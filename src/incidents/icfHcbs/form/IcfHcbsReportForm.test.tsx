import { act, fireEvent, screen as seen, waitFor } from '@testing-library/react-native';
import { alertDialog, confirm } from '../../../core/ui/over/dialogs';
import { openScreen } from '../../../testing/probe';
import { useServices } from '../../../testing/services';
import IcfHcbsReportForm from './IcfHcbsReportForm';
import { blankIowaRecord } from './record';

// With the dialogs mocked, confirm gives no answer of its own; a test that gets as far as the
// question sets one.
jest.mock('../../../core/ui/over/dialogs');

const services = useServices();
const RIGHTS = '/auth/api/permissions';
const FILED = '/main/api/ir/hcbs/report';
const STAFF = '/main/api/user/list/short';

/**
 * Filled in far enough that saving is not held back, and compared later to show that a failed save
 * loses nothing.
 */
const written = {
  ...blankIowaRecord(),
  individualsInvolved: [{ residentId: 20, name: "O'Hara, Bridget", checked: true as const }],
  dateOfIncidentOccurred: '03/15/2024',
  dateOfIncidentReported: '03/15/2024',
  typeOfIncidents: [{ value: 3, text: 'Fall', selected: true as const }],
  descriptionOfIncident: 'Slipped.',
  staffInitialResponse: 'Helped up.',
};
/**
 * Opens the HCBS form on its third step unless a test says otherwise; the given state replaces the
 * defaults field by field.
 */
const open = async (state: object = {}, route = 'HCBSReportAnIncident') => {
  const opened = await openScreen(
    IcfHcbsReportForm,
    { currentStep: 3, incidentReportSelections: written, ...state },
    {},
    route,
  );
  // The third step loads the staff. Waiting here keeps that answer from arriving in the middle of
  // a test; tests that start on an earlier step and move on wait for it themselves.
  if (opened.screen.state.currentStep === 3) await services.answered(STAFF);
  return opened;
};
/**
 * Waits for the button to appear, then lets the promises that the press sets off run inside act.
 */
const press = async (name: string) => {
  const button = await seen.findByRole('button', { name });
  await act(async () => void fireEvent.press(button));
};

// The rights are held back first: until they are known no way to save may show, or the public one
// could flash up and be tapped.
test('whoever may only save privately is at no time offered the public way', async () => {
  await services.next({ path: RIGHTS, held: true, body: { 1985: 'r', 1948: 'r' } });
  await open();
  await services.asked(RIGHTS);
  expect(seen.queryByText(/^Save/)).toBeNull();
  await act(services.release);
  await seen.findByText('Save As Private');
  // One match in all means that there is no plain "Save" beside the private one.
  expect(seen.queryAllByText(/^Save/)).toHaveLength(1);
});

// Same rights as in the test before, this time up to the message. It gets five seconds to appear,
// more than the library waits by default.
test('whoever may not see private reports learns that theirs won’t be in their list', async () => {
  await services.next({ path: RIGHTS, body: { 1985: 'r', 1948: 'r' } });
  await open();
  await press('Save As Private');
  const told = "Incident Report HCBS Saved Successfully.\nIt is private, so it won't be in your list.";
  await seen.findByText(told, {}, { timeout: 5000 });
});

// The notice has to come on step 1, before anybody fills in a report that can't be saved.
test('whoever may not save at all learns it on the first step', async () => {
  await services.next({ path: RIGHTS, body: { 1985: 'r' } });
  await open({ currentStep: 1 });
  await seen.findByText('You may fill in this report, but not save it.');
  expect(seen.queryByText(/^Save/)).toBeNull();
});

// The dropped answer leaves open whether the report was filed. After "No" to the question the
// count stays at one request; after "Yes" it goes out again.
test('a report whose answer was lost goes out again only when asked for', async () => {
  await services.next({ path: RIGHTS, body: { 1928: 'rw' } });
  await services.next({ path: FILED, drop: true });
  const { screen, navigation } = await open();
  await press('Save');
  await press('Close');
  // The lost answer leaves the form on its step with everything that was entered.
  expect(screen.state).toMatchObject({ saving: false, currentStep: 3, incidentReportSelections: written });
  jest.mocked(confirm).mockResolvedValueOnce(false);
  await press('Save');
  expect(await services.requests(FILED)).toHaveLength(1);
  // The count of requests begins anew, so the last expectation sees just the filing that was
  // agreed to.
  await services.forget();
  jest.mocked(confirm).mockResolvedValue(true);
  await press('Save');
  await services.answered(FILED);
  // It is filed, although the window doesn't say so yet.
  await act(async () => screen.closeSaving());
  await press('Save');
  // Once the filing is answered, a further "Save" leads to the list instead of sending the report
  // again.
  await waitFor(() =>
    expect(navigation.navigate).toHaveBeenCalledWith('HCBSIncidentReports', undefined, { pop: true }),
  );
  expect(await services.requests(FILED)).toHaveLength(1);
});

// The flag says whether the outcome is in doubt: a 504, an unexpected body or an empty one may
// hide a stored report, so the form asks. A 500 or a plain false counts as not stored, and the
// second save goes straight out.
test.each([
  [{ status: 504 }, true],
  [{ status: 201, body: { id: 1 } }, true],
  [{ body: '' }, true],
  [{ status: 500 }, false],
  [{ body: false }, false],
])('after the answer %j a second save asks first: %s', async (answer, asks) => {
  // The reset takes away calls and answers left by earlier tests, which would spoil the count
  // below.
  jest.mocked(confirm).mockReset().mockResolvedValue(false);
  await services.next({ path: RIGHTS, body: { 1928: 'rw' } });
  await services.next({ path: FILED, ...answer });
  await open();
  await press('Save');
  await press('Close');
  await press('Save');
  expect(jest.mocked(confirm).mock.calls).toHaveLength(asks ? 1 : 0);
  // The question is answered with "No", so one request remains where it is asked and two go out
  // where it isn't.
  await services.asked(FILED, asks ? 1 : 2);
});

// A body that is no list must be handled like a failed request, with the same message and the same
// way to try again.
test.each([
  ['could not be loaded', { status: 500 }],
  ['came as no list', { body: {} }],
])('staff that %s can be asked for again, below whoever is named already', async (_what, answer) => {
  jest.mocked(alertDialog).mockClear();
  await services.next({ path: RIGHTS, body: { 1928: 'rw' } });
  await services.next({ path: STAFF, ...answer });
  const supervisorNotification = {
    staffId: 17,
    staffName: 'Demir, Yusuf',
    typeId: 1,
    notificationDate: '03/15/2024',
    notificationTime: null,
  };
  await open({ supervisorNotification });
  await seen.findByText('The staff could not be loaded.');
  expect(alertDialog).toHaveBeenCalledWith('Warning', 'Something went wrong, Try again');
  // The queries themselves are the check, as getByText throws when a text is missing: name and
  // date stay visible without the list.
  expect([seen.getByText('Demir, Yusuf'), seen.getByText('03/15/2024')]).toHaveLength(2);
  await press('Try again');
  await services.answered(STAFF, 2);
  expect(seen.queryByText('The staff could not be loaded.')).toBeNull();
  expect(seen.getByRole('button', { name: 'Select Supervisor, Demir, Yusuf' })).toBeEnabled();
});

// One failing answer is queued, but the message is expected twice, once for each list. One press
// then has to bring both back.
test('one "Try again" mends both lists of staff; whom a report names stays, and a wrong date can be taken back', async () => {
  await services.next({ path: RIGHTS, body: { 1927: 'rw' } });
  await services.next({ path: STAFF, status: 500 });
  // No list has the id 9999, so the button says so instead of showing a name.
  const told = { staffId: 9999, typeId: 1, notificationDate: '03/15/2024', notificationTime: '9:05 AM' };
  const { screen } = await open({ supervisorNotification: told }, 'icfReportAnIncident');
  // The form has one of its own.
  const back = () => fireEvent.press(seen.getAllByRole('button', { name: 'Back' })[0]);
  await waitFor(() => expect(seen.getAllByText('The staff could not be loaded.')).toHaveLength(2));
  fireEvent.press(seen.getAllByRole('button', { name: 'Try again' })[0]);
  await services.answered(STAFF, 2);
  await press('Select Supervisor, Not in the list of staff');
  back();
  // Opening the list and going back without a choice must leave the named person, the date and the
  // time as they were.
  expect(screen.state.supervisorNotification).toEqual(told);
  await press('Clear Supervisor Notification, Date and Time');
  // Clearing takes the date and the time but keeps the person; removing the person is a step of
  // its own.
  expect(screen.state.supervisorNotification).toEqual({ ...told, notificationDate: null, notificationTime: null });
  await press('Select Supervisor, Not in the list of staff');
  await press('Remove Not in the list of staff');
  back();
  expect(screen.state.supervisorNotification).toMatchObject({ staffId: null });
  await press('Select Nurse, Select Nurse');
});

// The staff's answer is awaited first, so that a request for those settings would have had time to
// show up.
test('numbers that an agency asks for elsewhere don’t hold up this form', async () => {
  await services.next({ path: RIGHTS, body: { 1928: 'rw' } });
  const { screen } = await open({ currentStep: 2 });
  await press('Next');
  expect(screen.state.currentStep).toBe(3);
  await services.answered(STAFF);
  expect(await services.requests('/facilitysettings/list/5/1/0')).toEqual([]);
});

// Both calls run in one act, with no pause between the change of step and the save. The save must
// be ignored without even setting "saving".
test('a second tap on "Next", where "Save" stands by then, files nothing', async () => {
  const { screen } = await open({ currentStep: 2 });
  await act(async () => {
    screen.openThirdStep();
    await screen.saveIncidentReport(false);
  });
  expect([screen.state.currentStep, screen.state.saving]).toEqual([3, undefined]);
  await services.answered(STAFF);
  expect(await services.requests(FILED)).toEqual([]);
  // The block is temporary: the same call is repeated until it gets through, and then exactly one
  // report is filed.
  await waitFor(async () => {
    await act(() => screen.saveIncidentReport(false));
    expect(await services.requests(FILED)).toHaveLength(1);
  });
});

// Leaving directly after a return to the previous screen is ignored, so goBack has run once; a
// little later leaving works again.
test('a second tap on the "Done" of a list, where the form has its cross, discards nothing', async () => {
  const { screen, navigation } = await open({ currentStep: 2 });
  screen.prevScreen();
  screen.leave();
  expect(navigation.goBack).toHaveBeenCalledTimes(1);
  await waitFor(() => {
    screen.leave();
    expect(navigation.goBack).toHaveBeenCalledTimes(2);
  });
});
