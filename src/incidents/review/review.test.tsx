/*
 * Runs the supervisor's screens for one report against the test services and checks both what the
 * person sees and what is sent. Where a test needs a special answer it queues it with
 * services.next, opens a screen with openScreen and then works through roles and texts. Dialogs
 * are mocked, so a test itself decides what the person answers. An answer must be queued before
 * the step that asks for it, and the requests are read back by path afterwards.
 */
import { act, fireEvent, screen as seen, waitFor } from '@testing-library/react-native';
import { alertDialog, confirm } from '../../core/ui/over/dialogs';
import { openScreen } from '../../testing/probe';
import { useServices } from '../../testing/services';
import MoreSupervisorInfo from './MoreSupervisorInfo';
import SupervisorAction from './SupervisorAction';
import UploadAndSignDocument from './UploadAndSignDocument';

jest.mock('../../core/ui/over/dialogs');

const services = useServices();
/**
 * The body that the permissions request gets in the tests that open SupervisorAction: letters of
 * access under a number.
 */
const SUPERVISOR = { 209: 'r', 210: 're', 799: 'rwx' };
/** Grace Lee's part of the newest report. */
const report = { irId: 41, irLogId: 901, residentId: 12, firstName: 'Grace', lastName: 'Lee', reportStage: 1 };
/**
 * The ids 41 and 12 must agree with those in the paths that the tests queue answers for, such as
 * /ir/view/41/12/0.
 */
const opened = { irId: 41, residentId: 12, report };
/**
 * Reads the service's own answer for the report, so that a test can change a field or two and
 * queue the rest as it was. Call it before queueing an answer for the same path, as both tests
 * that use it do.
 */
const detail = async () => {
  const headers = { Authorization: 'Bearer T-staff' };
  return (await fetch(`${services.address}/main/api/ir/view/41/12/0`, { headers })).json();
};
/**
 * Waits for the button to appear, so it can follow directly on a step that brings it up. The name
 * must match in full: "Save" does not find "Save as Private".
 */
const press = async (name: string) => fireEvent.press(await seen.findByRole('button', { name }));

test('a classification that fails halfway keeps what was chosen and typed, and is sent again as a whole', async () => {
  const returnData = jest.fn();
  await services.next({ path: '/auth/api/permissions', body: SUPERVISOR });
  // Saving takes two calls. Only the second one, set-followup, is made to fail, so the first
  // attempt stops after save-ir has gone through.
  await services.next({ path: '/main/api/IR/set-followup', status: 500 });
  await openScreen(SupervisorAction, {}, { ...opened, returnData });
  expect(seen.getByText('Lee, Grace')).toBeOnTheScreen();
  // Nothing is chosen yet, so this press ends in the alert. It adds nothing to the two save-ir
  // requests counted below.
  await press('Save');
  expect(alertDialog).toHaveBeenLastCalledWith('Select classification of incident');
  fireEvent.press(seen.getByRole('radio', { name: 'Not Applicable' }));
  fireEvent.changeText(seen.getByPlaceholderText('Supervisor Followup'), 'Seen');
  await press('Save');
  // Puts away the message about the failure; the typed text has to be there still.
  await press('Close');
  expect(seen.getByPlaceholderText('Supervisor Followup').props.value).toBe('Seen');
  // The queued failure is used up, so this attempt goes through and starts again with save-ir.
  await press('Save');
  await press('Done');
  expect(returnData).toHaveBeenCalledTimes(1);
  // The screen stands a moment longer; a press then must not classify again.
  await press('Save');
  expect(seen.queryByText('Processing')).toBeNull();
  // One request from the failed attempt and one from the repeat. The press without a
  // classification and the one after "Done" sent none.
  expect(await services.requests('/ir/save-ir/41')).toHaveLength(2);
  const followUp = { reportLogId: 901, reportStatus: 6, Residents: [{ reportStatus: 6, supervisorFollowUp: 'Seen' }] };
  // The last body is taken, since the follow-up is sent on both attempts.
  expect((await services.bodies('/IR/set-followup')).at(-1)).toMatchObject(followUp);
});

test('what another supervisor has written meanwhile is replaced only when the person says so', async () => {
  await services.next({ path: '/auth/api/permissions', body: SUPERVISOR });
  await openScreen(SupervisorAction, {}, opened);
  fireEvent.press(await seen.findByRole('radio', { name: 'Not Applicable' }));
  fireEvent.changeText(seen.getByPlaceholderText('Supervisor Followup'), 'Seen');
  // The screen is open by now and holds the old report. What is built from this answer plays the
  // part of a change made by somebody else in the meantime.
  const { formObj } = await detail();
  const residentObj = { ...formObj.residentObj, supervisorFollowUp: 'Doctor called' };
  const body = { formObj: { ...formObj, description: 'Slipped twice', residentObj } };
  // Queued for several reads, so that the changed report is still what the service answers at the
  // second "Save".
  await services.next({ path: '/main/api/ir/view/41/12/0', body, times: 3 });
  // The person first refuses to replace the other comment and then, at the second "Save", agrees.
  jest.mocked(confirm).mockResolvedValueOnce(false).mockResolvedValueOnce(true);
  await press('Save');
  await waitFor(() => expect(confirm).toHaveBeenCalledTimes(1));
  // The question quotes the other supervisor's comment, so the person sees what would be lost.
  expect(confirm).toHaveBeenCalledWith(expect.anything(), expect.anything(), {
    ok: 'Replace',
    about: 'Comment: “Doctor called”',
  });
  // After the refusal not even the first of the two calls may have gone out.
  expect(await services.requests('/ir/save-ir/41')).toEqual([]);
  await press('Save');
  await press('Done');
  // The description comes from the newer answer and the follow-up from the person: only the
  // comment is replaced, and the other change is kept.
  const sent = { Description: 'Slipped twice', Residents: [{ supervisorFollowUp: 'Seen' }] };
  expect(await services.bodies('/ir/save-ir/41')).toMatchObject([sent]);
});

test('a section that failed to load says so and leaves the others', async () => {
  await services.next({ path: '/auth/api/permissions', body: SUPERVISOR });
  await services.next({ path: '/main/api/IR/document-list/12/901', status: 500 });
  // A dropped connection, where the documents get a status 500: both kinds of failure must end in
  // a message.
  await services.next({ path: '/main/api/signature/1013/901200', drop: true });
  await openScreen(SupervisorAction, {}, opened);
  await seen.findByText('The documents could not be loaded.');
  await seen.findByText('The signatures could not be loaded.');
  // A failed section must not pass for an empty one.
  expect(seen.queryByText(/No Document Found|No signature found/)).toBeNull();
  expect(seen.getByText('Reportable')).toBeOnTheScreen();
  // Both failed sections offer "Try again", and the first button is that of the documents. Their
  // failure was queued once, so the repeat brings the real, empty list.
  fireEvent.press(seen.getAllByText('Try again')[0]);
  await seen.findByText('No Document Found.');
});

test('an answer without a report is told as a failure', async () => {
  // No failing status is set here: the null body alone has to count as a failure.
  await services.next({ path: '/main/api/ir/view/41/12/0', body: null });
  await openScreen(MoreSupervisorInfo, {}, opened);
  await seen.findByText('The report could not be loaded.');
});

test('the detail tells who was there and how it was reported', async () => {
  await openScreen(MoreSupervisorInfo, {}, opened);
  // Waits for the settings first, so that the checks below do not run on a half-loaded screen.
  await services.answered('/api/facilitysettings/list/5/1/0');
  await seen.findByText(/^Slipped on the wet floor/);
  await seen.findByText('Nora Whitfield, Colin Marsh');
  expect(seen.getByRole('radio', { name: 'Select Staff' })).toBeChecked();
  expect(seen.queryByText('Unknown')).toBeNull();
});

test('settings that failed to load hide no mark on the skin', async () => {
  await services.next({ path: '/main/api/facility/get-settings', status: 500 });
  const marked = (await detail()).formObj;
  // A single mark is enough: the section then has something to show, which must not vanish
  // silently when the settings are missing.
  marked.residentObj.woundArray = [{ x: 100, y: 90 }];
  await services.next({ path: '/main/api/ir/view/41/12/0', body: { formObj: marked } });
  await openScreen(MoreSupervisorInfo, {}, opened);
  // The signatures are waited for, so that the rest of the screen has had its answers before the
  // failed section is looked at.
  await services.answered('/api/signature/1013/901200');
  await seen.findByText('The skin observation could not be loaded.');
  // getByRole throws if it finds two, so this also shows that no other section failed.
  fireEvent.press(seen.getByRole('button', { name: 'Try again' }));
  await seen.findByText('Skin Observation');
});

test('the report’s own documents and signatures have a screen', async () => {
  const { navigation } = await openScreen(UploadAndSignDocument, {}, { ...opened, irLogId: 901 });
  await seen.findByText('Photo of the bathroom floor');
  await seen.findByText('No signature found for this document');
  await press('Click to Upload Document');
  const upload = { irLogId: 901, residentId: 12, sectionId: 1 };
  expect(navigation.navigate).toHaveBeenLastCalledWith('uploaddocument', expect.objectContaining(upload), {
    pop: true,
  });

  await press('Sign Document');
  // The pad itself is not opened. Its returnData is taken from the navigation call, and the test
  // calls it in the pad's place.
  const [route, { returnData }] = navigation.navigate.mock.lastCall!;
  expect(route).toBe('addSignatureIC');
  // The arguments come in the order in which AddSignatureIC hands them back: drawing, alfId,
  // section, name, title.
  await act(async () => returnData({ encoded: 'iVBORw0=' }, 244, '100', 'Whitfield Nora', 'Nurse'));
  await press('Done');
  await seen.findByText(/Whitfield Nora/);
  expect(await services.requests('/api/signature/save/1013/901100')).toHaveLength(1);

  await press('Delete Photo of the bathroom floor');
  await services.next({ path: '/main/api/IR/document-delete/951', status: 403 });
  // Presses "Yes" in the last alert shown. The alert is looked up at each call, and the second
  // call answers the same question again without another press on the delete button.
  const yes = () => jest.mocked(alertDialog).mock.lastCall![2]!.find(({ text }) => text === 'Yes')!.onPress!();
  await act(async () => yes());
  await services.answered('/IR/document-delete/');
  // The refusal with status 403 has arrived, and the document must stay in the list.
  expect(seen.getByText('Photo of the bathroom floor')).toBeOnTheScreen();
  await act(async () => yes());
  await waitFor(() => expect(seen.queryByText('Photo of the bathroom floor')).toBeNull());
});
