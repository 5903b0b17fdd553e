/*
 * Runs the report form against simulated services and checks what is sent, what is warned of and
 * where the form leads. Most tests open it at its last step with a filled-in record, queue the
 * answers they need and then press buttons by name. A held answer stays out until it is released,
 * which makes the time between sending and answering testable. Dialogs are mocked, so each test
 * decides what the person replies.
 */
import { act, fireEvent, screen as seen, waitFor } from '@testing-library/react-native';
import { alertDialog, confirm } from '../../core/ui/over/dialogs';
import { openScreen } from '../../testing/probe';
import { useServices } from '../../testing/services';
import { blankRecord } from './record';
import ReportAnIncident from './ReportAnIncident';

jest.mock('../../core/ui/over/dialogs');

const services = useServices();
const RIGHTS = '/auth/api/permissions';
/**
 * Tells whether the agency lets a report pass without a signature.
 */
const PASSING = '/main/api/facilitysettings/list/5/4/1';
const FILED = '/main/api/ir/save-ir/0/';

/**
 * Complete enough for Save to file it, so a test that expects a refusal has to bring its own
 * reason for it.
 */
const written = {
  ...blankRecord(),
  dateOfIncidentOccurred: '06/03/2024',
  timeOfIncidentOccurred: '9:05 PM',
  dateOfIncidentReported: '06/04/2024',
  timeOfIncidentReported: '8:00 AM',
  individualsInvolved: [{ residentId: 12, name: 'Lee, Grace', checked: true as const }],
  typeOfIncidents: [{ value: 3, text: 'Fall', selected: true as const }],
  descriptionOfIncident: 'Slipped.',
  staffInitialResponse: 'Helped up.',
};
const open = async () => {
  const opened = await openScreen(ReportAnIncident, { currentStep: 3, incidentReportSelections: written });
  // Waits for the signature setting, so that its first request is over before a test presses
  // anything.
  await services.answered(PASSING);
  return opened;
};
const press = async (name: string) => {
  const button = await seen.findByRole('button', { name });
  // The async act lets the work that the press starts run on before the test continues.
  await act(async () => void fireEvent.press(button));
};
/**
 * Compares the latest warning only, so earlier ones don't disturb a test that brings up several.
 */
const warned = (text: string) => waitFor(() => expect(alertDialog).toHaveBeenLastCalledWith('Warning', text));

test('no way to save is offered before the rights are known, and they can be asked for again', async () => {
  await services.next({ path: RIGHTS, status: 403 });
  await open();
  await seen.findByText('Try again');
  expect(seen.queryByText(/^Sav|^Signature/)).toBeNull();

  // Held back, so that the state in between can be seen: while the rights are being asked for
  // again, neither a way to save nor the retry shows.
  await services.next({ path: RIGHTS, body: { 203: 'rw', 1982: 'r' }, held: true });
  await press('Try again');
  await services.asked(RIGHTS, 2);
  expect(seen.queryByText(/^Sav|^Signature|^Try/)).toBeNull();
  await act(services.release);
  await press('Save As Private');
  await services.answered(FILED);
  // With these rights the only save pressed is the private one, and the report must carry that
  // mark for its resident.
  expect(await services.bodies(FILED)).toMatchObject([{ Residents: [{ isPrivate: true }] }]);
});

test('without a signature a report passes only where the agency is known to allow it', async () => {
  await services.next({ path: RIGHTS, body: { 203: 'rw' } });
  // Fails twice: once while the form opens, and once when Save asks again. Only then does the
  // warning about the setting appear.
  await services.next({ path: PASSING, status: 500, times: 2 });
  await open();
  await press('Save');
  await warned('The signature setting could not be loaded. Please try again.');
  // Now the setting is known and says no, which gives a different warning from a setting that
  // could not be loaded.
  await services.next({ path: PASSING, body: { bypassSignature: { valueBit: false } } });
  await press('Save');
  await warned('Signature is required to add Incident Report');
  expect(await services.requests(FILED)).toEqual([]);
  // The refusal isn't remembered: this press asks once more, gets the services' usual answer and
  // files the report.
  await press('Save');
  await services.answered(FILED);
});

test('a failed save leaves the form as it was; one that worked leads to the list', async () => {
  await services.next({ path: RIGHTS, body: { 203: 'rw' } });
  await services.next({ path: FILED, status: 500 });
  const { screen, navigation } = await open();
  await press('Save');
  await press('Close');
  expect(navigation.navigate).not.toHaveBeenCalled();
  // After the failure the step and every entry must be as before, so that the second Save can send
  // the same report.
  expect(screen.state).toMatchObject({ saving: false, currentStep: 3, incidentReportSelections: written });
  await press('Save');
  await press('Done');
  expect(navigation.navigate).toHaveBeenCalledWith('incidentReports', undefined, { pop: true });
});

test('medication belongs to the types it was entered for, also while it is being typed', async () => {
  const { screen } = await open();
  const missed = { value: 21, text: 'Missed dose', selected: true as const, medicationFieldVisibility: 2 };
  const choose = (types: (typeof missed)[]) =>
    act(async () => screen.updateIncidentReportValuesForTypes('typeOfIncidents', types));
  // Half a pair on purpose: a name without a dosage is only a draft and is not in the list.
  const typed = { medicationName: 'Ibu', medicationDosage: '' };
  await choose([missed]);
  await act(async () => {
    screen.draftMedication(typed);
    screen.updateMedicationList('Metformin', '500 mg');
    screen.setState({ currentStep: 2 });
  });
  // Choosing the same type again must lose neither the draft nor the listed medication.
  await choose([missed]);
  expect(screen.state).toMatchObject({ showMedicationBox: 2, medicationDraft: typed });
  expect(screen.state.incidentReportSelections.medicationList).toHaveLength(1);
  // The only type left asks for no medication, so the input goes and both the draft and the list
  // are emptied.
  await choose([{ ...missed, value: 3, medicationFieldVisibility: 0 }]);
  expect(screen.state).toMatchObject({ showMedicationBox: 0, medicationDraft: { medicationName: '' } });
  expect(screen.state.incidentReportSelections.medicationList).toEqual([]);
});

test('a report without an answer is sent again only when asked for, and a late answer closes the form', async () => {
  await services.next({ path: RIGHTS, body: { 203: 'rw' } });
  await services.next({ path: FILED, held: true });
  const { screen, navigation } = await open();
  await press('Save');
  await services.asked(FILED);
  // Closes the progress display while the request is still under way, so the form can't know
  // whether the report was filed.
  await act(async () => screen.closeSaving());
  // Declining the question must leave it at the one request already sent.
  jest.mocked(confirm).mockResolvedValueOnce(false);
  await press('Save');
  expect(confirm).toHaveBeenCalledTimes(1);
  expect(await services.requests(FILED)).toHaveLength(1);
  // The question closes when the answer comes.
  jest.mocked(confirm).mockImplementationOnce((_title, _question, { until } = {}) => until as Promise<never>);
  // This time the question stays open until the first answer arrives. That answer counts as
  // success: Done leads to the list, and still only one request was made.
  await press('Save');
  await act(services.release);
  await press('Done');
  expect(navigation.navigate).toHaveBeenCalledWith('incidentReports', undefined, { pop: true });
  expect(await services.requests(FILED)).toHaveLength(1);
});

test('medication that was typed but not added keeps the step', async () => {
  const { screen } = await open();
  // One filled half is enough to hold the step back, because moving on would leave the typed name
  // out of the report.
  act(() => screen.draftMedication({ medicationName: 'Metformin', medicationDosage: '' }));
  act(() => void screen.openThirdStep());
  await warned('Please add the medication, or clear it.');
});

test('the menu asks before it discards a begun report, then leads where it was told to; signing out may', async () => {
  const { screen, navigation } = await open();
  act(() => screen.updateIncidentReportValues('address', 'At the bus stop'));
  // Picks out the listener that the form registered, so that the test can call it with events of
  // its own.
  const [, remove] = navigation.addListener.mock.calls.find(([event]) => event === 'beforeRemove')!;
  const leaveBy = async (type: string) => {
    const event = { preventDefault: jest.fn(), data: { action: { type } } };
    await act(async () => remove(event));
    // Tells whether the form stopped the leaving, not whether the person agreed to it.
    return event.preventDefault.mock.calls.length > 0;
  };
  // A reset passes without a question although the report has been begun.
  expect(await leaveBy('RESET')).toBe(false);
  jest.mocked(confirm).mockResolvedValueOnce(false);
  expect(await leaveBy('NAVIGATE')).toBe(true);
  expect(navigation.dispatch).not.toHaveBeenCalled();
  jest.mocked(confirm).mockResolvedValueOnce(true);
  // Leaving is stopped even when the person agrees, because the reply comes after the event. The
  // form then dispatches the same action itself.
  expect(await leaveBy('NAVIGATE')).toBe(true);
  expect(navigation.dispatch).toHaveBeenCalledWith({ type: 'NAVIGATE' });
});

test('a report that was changed while the first was on its way is not filed as a second one', async () => {
  await services.next({ path: RIGHTS, body: { 203: 'rw' } });
  await services.next({ path: FILED, held: true });
  const { screen, navigation } = await open();
  await press('Save');
  await services.asked(FILED);
  await act(async () => screen.closeSaving());
  // Changes the form after the first version was sent, so the answer will belong to an older text.
  await act(async () => screen.updateIncidentReportValues('descriptionOfIncident', 'Fell in the bathroom'));
  // The person agrees to send again, yet the answer to the first request settles it, and no second
  // report goes out.
  jest.mocked(confirm).mockResolvedValueOnce(true);
  await press('Save');
  await act(services.release);
  await seen.findByText(/^The report was filed without your last changes/);
  await press('Close');
  // The form knows by now that a report is filed, so Save only leads to the list and the count of
  // requests stays at one.
  await press('Save');
  expect(navigation.navigate).toHaveBeenCalledWith('incidentReports', undefined, { pop: true });
  expect(await services.requests(FILED)).toHaveLength(1);
});
