/** What a lost answer may never take from a trip: who was on board, what was inspected, who pays, whether it is signed. */
import NetInfo from '@react-native-community/netinfo';
import { act, fireEvent, screen as seen, waitFor } from '@testing-library/react-native';
import { store } from '../core/storage/store';
import { type Opened, openScreen } from '../testing/probe';
import { useServices } from '../testing/services';
import AddOrEditAgencyMileageLog from './agency/AddOrEditAgencyMileageLog';
import AgencyVehicleList from './agency/AgencyVehicleList';
import AddOrEditIndividualMileage from './legs/AddOrEditIndividualMileage';
import IndividualMileage from './legs/IndividualMileage';
import AddOrEditMileageLog from './personal/AddOrEditMileageLog';
import MileageLog from './MileageLog';
import PersonalVehicleList from './personal/PersonalVehicleList';
import MileageLogSignature from './signature/MileageLogSignature';
import type { AgencyTrip, Leg, PersonalTrip } from './types';

// Replaces the camera with one that grants access at once and a scanner that draws nothing. Jest
// lifts this call above the imports, so the screens already get the replacement when they load.
jest.mock('../core/camera', () => ({ askForCamera: async () => true, QrScanner: () => null }));

/**
 * Shared by the tests below: next sets the coming answer for a path, held keeps it back until
 * release, and requests and bodies tell what was sent.
 */
const services = useServices();
// The chosen vehicle lives in the store and would otherwise carry over from one test into the
// next.
beforeEach(() => store.remove('agencyVehicle'));

const SETTINGS = '/main/api/mileage-rate-setting/details';
const VEHICLE_TRIPS = '/main/api/vehicles/mileage/list-short';

/**
 * Waits for the button to appear, so it can directly follow a step whose result is still on its
 * way.
 */
const press = async (name: string | RegExp) => fireEvent.press(await seen.findByRole('button', { name }));
/**
 * Does not wait, so the field must already be on the screen. It changes the text but never leaves
 * the field, so nothing that hangs on leaving it will run.
 */
const type = (name: string, text: string) => fireEvent.changeText(seen.getByPlaceholderText(name), text);
const close = () => press('OK');

/** A screen that has what it loads first. */
async function open<Screen extends Opened>(Class: new (props: never) => Screen, params = {}, last = SETTINGS) {
  const opened = await openScreen(Class, {}, params);
  // Any answer counts here, also a failed one. While the settings are held back this would not
  // return, so such a test calls openScreen directly.
  await services.answered(last);
  return opened;
}

/** A record as the services have it. */
async function stored<Record>(method: string, path: string, body?: object): Promise<Record> {
  const headers = { Authorization: 'Bearer T-staff', 'Content-Type': 'application/json' };
  const answer = await fetch(services.address + path, { method, headers, body: body && JSON.stringify(body) });
  const record = (await answer.json()) as Record;
  // Clears the log of requests so that this helper's own call is not counted as the screen's. It
  // wipes the screen's earlier requests as well, so read bodies before calling stored. Answers set
  // with next stay in place.
  await services.forget();
  return record;
}
const ownTrip = () => stored<PersonalTrip>('GET', '/main/api/mileage/details/5002');
/** The same, changed for everybody who asks for it. */
async function ownTripWith(changes: Partial<PersonalTrip>) {
  const trip = { ...(await ownTrip()), ...changes };
  // Nine times is enough for the screen to ask for the trip again and still get the changed one.
  await services.next({ path: '/main/api/mileage/details/5002', body: trip, times: 9 });
  return trip;
}
const vehicleTrip = async () => {
  const query = { take: 30, skip: 0, vehicleId: 42, facilityId: 244, id: 20_000 };
  // The list can hold more than one trip; the tests work with its first.
  return (await stored<AgencyTrip[]>('POST', VEHICLE_TRIPS, query))[0];
};

test('the way in depends on agency and rights, and says when these got lost', async () => {
  // One failed answer is set, so pressing "Try again" gets the ordinary permissions.
  await services.next({ path: '/auth/api/permissions', status: 500 });
  await openScreen(MileageLog);
  expect(await seen.findByText(/Not everything could be loaded/)).toBeTruthy();
  await press('Try again');
  expect(await seen.findByRole('button', { name: 'Personal Vehicle' })).toBeTruthy();
  // Checked only after the other button has appeared, so its absence comes from the rights and not
  // from loading still under way.
  expect(seen.queryByRole('button', { name: 'Agency Vehicle' })).toBeNull();
});

test('a list that could not be loaded never reads as "no trips"', async () => {
  await services.next({ path: '/main/api/mileage/list', status: 500 });
  await openScreen(PersonalVehicleList);
  expect(await seen.findByText('Something went wrong, Try again')).toBeTruthy();
  await close();
  expect(seen.getByText('The list could not be loaded.')).toBeTruthy();
  // An empty list and a failed one must read differently, or staff might enter a trip a second
  // time.
  expect(seen.queryByText('No Transportation Log Found!')).toBeNull();
  await press('Try again');
  // The count covers both requests, which proves that the button really asked again.
  await services.answered('/main/api/mileage/list', 2);
});

test('a page that got lost is asked for again, and every trip shows once', async () => {
  // Only the id is stored; it is enough for the screen to list this vehicle's trips.
  await store.write('agencyVehicle', JSON.stringify({ id: 42 }));
  const { screen } = await openScreen(AgencyVehicleList);
  await services.answered(VEHICLE_TRIPS);
  await services.next({ path: VEHICLE_TRIPS, status: 500 });
  await press('Show more');
  await close();
  // These are totals: the first page and the failed one make two answers, so the next presses
  // bring the third and the fourth.
  for (const times of [3, 4]) {
    await press('Show more');
    await services.answered(VEHICLE_TRIPS, times);
  }
  await waitFor(() => expect(seen.queryByText('Show more')).toBeNull());
  const asked = await services.bodies<{ skip: number }>(VEHICLE_TRIPS);
  // The failed request at 1 is repeated at 1, and only its success moves on to 2. Advancing on
  // failure would leave a gap in the list.
  expect(asked.map(({ skip }) => skip)).toEqual([0, 1, 1, 2]);
  expect(screen.state.firstTimeRender).toBe(false);
});

test('a trip that moved up because a colleague deleted another is not left out', async () => {
  await store.write('agencyVehicle', JSON.stringify({ id: 42 }));
  await openScreen(AgencyVehicleList);
  await services.answered(VEHICLE_TRIPS);
  // Two answers are queued, one for the next page and one for the request that the screen then
  // makes by itself.
  for (const id of [20_031, 20_030]) {
    await services.next({ path: VEHICLE_TRIPS, body: [{ id, mileageDate: '2024-02-03 09:00', counts: 69 }] });
  }
  await press('Show more');
  await services.answered(VEHICLE_TRIPS, 3);
  const asked = await services.bodies<{ skip: number }>(VEHICLE_TRIPS);
  // A deletion moves later trips up by one, so the trip that slid into the part already loaded
  // would be missed by going on. The screen therefore starts again at 0.
  expect(asked.map(({ skip }) => skip)).toEqual([0, 1, 0]);
});

test.each([
  ['whose answer got lost', { status: 504 }],
  ['that a colleague has done before', { body: false }],
])('a deletion %s is looked up', async (_what, answer) => {
  const mileageLog = await ownTrip();
  const { screen } = await openScreen(IndividualMileage, {}, { mileageLog, mileageType: 'personal' });
  expect(await seen.findByText('Lee, Grace')).toBeTruthy();
  const path = '/main/api/resident-mileage/delete/5101';
  // The ride is really removed here first. The screen's own deletion then gets a timeout or a
  // false, and only a fresh look at the trip can show that the ride is gone.
  await stored('DELETE', path);
  await services.next({ path, ...answer });
  act(() => screen.deletePopup(5101));
  // The popup's button is the second one of this name on the screen.
  const [, confirmed] = await seen.findAllByRole('button', { name: 'Delete' });
  fireEvent.press(confirmed);
  expect(await seen.findByText(/^No .* Log Found!$/)).toBeTruthy();
  // The wish was fulfilled, whoever carried it out, so no error may be shown.
  expect(seen.queryByText('Something went wrong, Try again')).toBeNull();
});

test('a record is deleted once, however often that is asked for meanwhile', async () => {
  const mileageLog = await ownTrip();
  const { screen } = await openScreen(IndividualMileage, {}, { mileageLog, mileageType: 'personal' });
  expect(await seen.findByText('Lee, Grace')).toBeTruthy();
  const path = '/main/api/resident-mileage/delete/5101';
  await services.next({ path, held: true });
  // Both questions are opened before either is confirmed, as two quick taps would do.
  act(() => {
    screen.deletePopup(5101);
    screen.deletePopup(5101);
  });
  // Looks the buttons up anew on each call and takes the last, as the first question is gone by
  // the second time.
  const confirm = async () => fireEvent.press((await seen.findAllByRole('button', { name: 'Delete' })).at(-1)!);
  await confirm();
  // The second confirmation must fall while the first deletion is under way, so wait until that
  // request has arrived.
  await services.asked(path);
  await confirm();
  await services.release();
  expect(await seen.findByText(/^No .* Log Found!$/)).toBeTruthy();
  expect(await services.requests(path)).toHaveLength(1);
});

test('a filter that was open over midnight means the new day', async () => {
  const { screen } = await openScreen(PersonalVehicleList);
  const day = { startDate: '03/06/2024', endDate: '03/06/2024' };
  // Puts in a range for a single past day, as if the filter had been left open since then. Saving
  // it untouched must work the dates out anew and not keep these.
  await act(async () => screen.setState(day));
  await press('Open Filters');
  await press('Save');
  expect(screen.state).not.toMatchObject(day);
});

test('the fleet has one list: without it no vehicle can be scanned, and the chosen one shows when it comes', async () => {
  // The stored copy carries a title that the fleet does not have, so showing it would reveal that
  // old details are used instead of the fleet's.
  await store.write('agencyVehicle', JSON.stringify({ id: 42, makeTitle: 'Of another agency' }));
  await services.next({ path: '/main/api/vehicles/list-short', status: 500 });
  await openScreen(AgencyVehicleList);
  await close();
  expect(seen.queryByText(/another agency/)).toBeNull();
  // A scanned code has to be matched with the fleet's list, so without the list there is nothing
  // to offer.
  expect(seen.queryByRole('button', { name: 'Scan QR code' })).toBeNull();
  await press('Try again');
  // After the retry the stored id 42 is looked up in the fleet, which supplies the number shown.
  expect((await seen.findAllByText('Vehicle# VAN-12')).length).toBeGreaterThan(0);
  expect(seen.getByRole('button', { name: 'Scan QR code' })).toBeTruthy();
});

describe('ending a trip', () => {
  test('with the own car keeps its end and its people while the agency’s settings can’t be had', async () => {
    const mileageLog = await ownTrip();
    await services.next({ path: SETTINGS, status: 500 });
    const { screen } = await open(AddOrEditMileageLog, { isEditable: true, mileageLog });
    // Taken from the form before saving, so that the comparison uses exactly the end the user saw.
    const { endMileageDate, endMileageTime } = screen.state;
    await press('Save');
    expect(await seen.findByText('Transportation Log Updated Successfully.')).toBeTruthy();
    const [sent] = await services.bodies<PersonalTrip>('/main/api/mileage/save');
    expect(sent).toMatchObject({ id: 5002, mileageEndDate: `${endMileageDate} ${endMileageTime}` });
    // Reads the trip back instead of checking the body: what counts is that the saved trip still
    // has its people. It comes after bodies, as ownTrip clears the log.
    expect((await ownTrip()).residentMileageLogs).toEqual(mileageLog.residentMileageLogs);
  });

  test('waits for settings under way, which decide about its end', async () => {
    const mileageLog = await ownTrip();
    await services.next({ path: SETTINGS, held: true });
    // Opened without the helper, which would wait for the very answer that is held back.
    await openScreen(AddOrEditMileageLog, {}, { isEditable: true, mileageLog });
    await press('Save');
    expect(await seen.findByLabelText('Working')).toBeTruthy();
    // Whether the end is sent or cleared depends on the settings, so nothing may go out before
    // they are there. The release below lets the waiting save go on without another press.
    expect(await services.requests('/main/api/mileage/save')).toEqual([]);
    await services.release();
    expect(await seen.findByText('Transportation Log Updated Successfully.')).toBeTruthy();
  });

  test('takes a reading whose field was never left', async () => {
    const mileageLog = await ownTripWith({ startingMileage: 1000, endingMileage: 0, totalMileage: 0 });
    await open(AddOrEditMileageLog, { stepTwo: true, mileageLog });
    // Only the text changes, so the total cannot come from leaving the field. Saving has to work
    // it out itself: 1050 - 1000 = 50.
    type('Ending', '1050');
    await press('Save');
    expect(await seen.findByText('Transportation Log Updated Successfully.')).toBeTruthy();
    const [sent] = await services.bodies('/main/api/mileage/save');
    expect(sent).toMatchObject({ startingMileage: '1000', endingMileage: '1050', totalMileage: '50' });
  });

  test.each([
    ['', 200],
    [', also without the settings', 500],
  ])('sends back a ride that a colleague has begun since the list was loaded%s', async (_, status) => {
    const mileageLog = await vehicleTrip();
    // With 200 nothing is queued and the ordinary settings arrive; the other row makes them fail.
    if (status !== 200) await services.next({ path: SETTINGS, status });
    await open(AddOrEditAgencyMileageLog, { stepTwo: true, mileageLog });
    // Added after the form was opened, so the trip the form was given does not know this ride. The
    // saved record carries the whole list of people, and the form must fetch it again or Grace
    // would be left out.
    await stored('POST', '/main/api/vehicles/mileage/resident-mileage-log/add', {
      Id: 0,
      MileageLogId: mileageLog.id,
      ReferenceTypeId: 87,
      ResidentId: 12,
      StartingReading: '48203',
      StartingReadingLocation: null,
    });
    await press('Save');
    expect(await seen.findByText('Transportation Log Updated Successfully.')).toBeTruthy();
    // This part of the path matches saving a trip, but not adding a ride, whose path ends in
    // mileage-log/add.
    const [{ residentMileageLogs }] = await services.bodies<AgencyTrip>('mileage/add');
    expect(residentMileageLogs?.map(({ residentName }) => residentName)).toEqual(['Brooks, Imani', 'Lee, Grace']);
  });

  test('with a vehicle works without the fleet, the templates and the settings, and tells how far it went', async () => {
    const mileageLog = await vehicleTrip();
    for (const path of ['/main/api/vehicles/list-short', '/main/api/inspection-template', SETTINGS]) {
      await services.next({ path, status: 500 });
    }
    // The notice about the distance fails as well, and the trip must still be reported as saved.
    await services.next({ path: '/main/api/invoke2', status: 500 });
    await open(AddOrEditAgencyMileageLog, { stepTwo: true, mileageLog });
    await close();
    type('Ending', '48263');
    await press('Save');
    expect(await seen.findByText('Transportation Log Updated Successfully.')).toBeTruthy();
    const [{ residentMileageLogs, inspectionTemplateOptions }] = await services.bodies<AgencyTrip>('mileage/add');
    // The people arrive as residentMileageLogsDTO and leave as residentMileageLogs. With nothing
    // loaded to choose from, both lists must go back just as they came.
    expect({ residentMileageLogs, inspectionTemplateOptions }).toEqual({
      residentMileageLogs: mileageLog.residentMileageLogsDTO,
      inspectionTemplateOptions: mileageLog.inspectionTemplateOptions,
    });
    // The value is the distance of this trip: an ending of 48263 less 60 puts the start at 48203.
    expect(await services.bodies('/main/api/invoke2/excessive-mileage')).toEqual([
      { id: 42, value: 60, type: 'Miles', Title: 'VAN-12', LocationName: 'Maple House' },
    ]);
  });
});

test('a van’s trip begins without the fleet and the checklists, which come too late to undo its inspection', async () => {
  const templates = '/main/api/inspection-template';
  for (const path of ['/main/api/vehicles/list-short', templates]) await services.next({ path, status: 500 });
  // There is no trip id, only the vehicle's own details, which are all that the form has to go by
  // when the fleet fails.
  const van = { vehicleId: 42, vehicleBasicInfo: { vehicleId: 'VAN-12' }, readingUnit: 2 };
  await open(AddOrEditAgencyMileageLog, { stepOne: true, mileageLog: van });
  await close();
  type('Starting', '48,213');
  // Ticked while the checklists are still missing. They arrive after the retry, and filling them
  // in must not take the tick away.
  fireEvent.press(seen.getByRole('checkbox', { name: /^I certify/ }));
  await press('Try again');
  await services.answered(templates, 2);
  await press('Save');
  expect(await seen.findByText('Transportation Log Created Successfully.')).toBeTruthy();
  // The comma typed in the reading is gone, and the unit comes from the vehicle handed to the
  // screen.
  expect((await services.bodies('mileage/add'))[0]).toMatchObject({
    vehicleId: 42,
    readingUnit: 2,
    startingReading: '48213',
    isPreTripVehicleInspection: true,
  });
});

test('a trip that ends before it starts is saved only when that is meant', async () => {
  // On the same day, 08:30 lies before the start at 09:05. That can be a slip, so the form asks
  // instead of refusing.
  const mileageLog = await ownTripWith({ mileageDate: '2024-03-06 09:05', mileageEndDate: '2024-03-06 08:30' });
  await open(AddOrEditMileageLog, { isEditable: true, mileageLog });
  const question = 'Save a trip that ends before it starts?';
  await press('Save');
  expect(await seen.findByText(question)).toBeTruthy();
  await press('Cancel');
  expect(await services.requests('/main/api/mileage/save')).toEqual([]);
  // Cancelling is not remembered: the next attempt has to ask again.
  await press('Save');
  expect(await seen.findByText(question)).toBeTruthy();
  // The form has a button of the same name, so the popup's is the last one.
  fireEvent.press(seen.getAllByRole('button', { name: 'Save' }).at(-1)!);
  expect(await seen.findByText('Transportation Log Updated Successfully.')).toBeTruthy();
});

test('a new trip whose answer got lost is not saved twice unasked; one that never left is told as that', async () => {
  await open(AddOrEditMileageLog, { stepOne: true });
  type('Starting', '1000');
  type('Starting Location', 'Maple House');
  // The connection drops in the same way both times; only this answer tells the screen that it was
  // offline and may say that nothing was sent.
  const offline = jest.spyOn(NetInfo, 'fetch').mockResolvedValue({ isConnected: false } as never);
  await services.next({ path: '/main/api/mileage/save', drop: true });
  await press('Save');
  expect(await seen.findByText('You are offline. Nothing was sent.')).toBeTruthy();
  await press('Close');
  // From here on the device no longer counts as offline, so the same drop leaves open whether the
  // trip was saved.
  offline.mockRestore();
  await services.next({ path: '/main/api/mileage/save', drop: true });
  await press('Save');
  expect(await seen.findByText(/It may already be there/)).toBeTruthy();
  await press('Close');
  await press('Save');
  expect(await seen.findByText(/may already be saved/)).toBeTruthy();
  await press('Cancel');
  // One request was dropped while offline and one while online. The third press only raised the
  // question, and cancelling it sent nothing.
  expect(await services.requests('/main/api/mileage/save')).toHaveLength(2);
  // Cancelling must leave the form usable, or the entered trip would be lost.
  expect(seen.getByRole('button', { name: 'Save' })).toBeEnabled();
});

test('a new trip is saved once, though its window was closed before the answer came', async () => {
  const { screen } = await open(AddOrEditMileageLog, { stepOne: true });
  const saves = '/main/api/mileage/save';
  type('Starting', '1000');
  type('Starting Location', 'Maple House');
  await services.next({ path: saves, held: true });
  await press('Save');
  // Closing the window earlier could come before the request was sent, which would be another
  // case.
  await services.asked(saves);
  act(() => screen.closePopup());
  await press('Save');
  expect(await seen.findByText(/may already be saved/)).toBeTruthy();
  await press('Cancel');
  // The first save now succeeds behind the closed window, and the form must take note of that for
  // the next press.
  await services.release();
  await services.answered(saves);
  // The trip is already stored with 'Maple House'. Sending this form as new would create a second
  // trip, so the user is told instead and the count stays at one.
  type('Starting Location', 'Birch House');
  await press('Save');
  expect(await seen.findByText(/^It was saved as it stood before your last changes/)).toBeTruthy();
  expect(await services.requests(saves)).toHaveLength(1);
});

test('what a colleague has changed after a late success is replaced, also by the same form again', async () => {
  const mileageLog = await ownTrip();
  const saves = '/main/api/mileage/save';
  const { screen } = await open(AddOrEditMileageLog, { isEditable: true, mileageLog });
  type('Purpose Of Trip', 'Dentist');
  await services.next({ path: saves, held: true });
  await press('Save');
  await services.asked(saves);
  act(() => screen.closePopup());
  await services.release();
  await services.answered(saves);
  // Fetching the trip clears the log, so the waiting below counts from zero and the single body
  // left is that of the second save.
  await ownTripWith({ purposeOfTrip: 'Bank' });
  // The form has not changed since its first save, yet it cannot be taken as done: the stored
  // purpose is now 'Bank', so it asks before replacing that.
  await press('Save');
  await press('Replace');
  await services.answered(saves);
  expect(await services.bodies(saves)).toMatchObject([{ purposeOfTrip: 'Dentist' }]);
});

test('a second tap on "Done" of the people lands on the form’s cross, and discards nothing', async () => {
  await services.next({ path: SETTINGS, body: { glCode: true } });
  const { navigation } = await open(AddOrEditMileageLog, { stepOne: true });
  await press(/, Select Residents$/);
  await press('Done');
  // Follows "Done" at once, like the second half of a double tap, at a moment when the form's own
  // way back has come into its place.
  await press('Mileage Log List');
  expect(navigation.goBack).not.toHaveBeenCalled();
  // waitFor runs its callback again until it passes, so the button is pressed each time. This
  // shows that the form ignores it only briefly.
  await waitFor(() => {
    fireEvent.press(seen.getByRole('button', { name: 'Mileage Log List' }));
    expect(navigation.goBack).toHaveBeenCalled();
  });
});

describe('one person’s ride', () => {
  const openLeg = async (changes: Partial<Leg> = {}) => {
    const trip = await ownTrip();
    // An ending reading of 0 makes the ride an open one that can still be ended.
    const leg = { ...(trip.residentMileageLogs![0] as Leg), endingReading: 0, ...changes };
    // The ride stands under both names, and the services answer with the same change, so a form
    // that reads the trip again finds what it was opened with.
    const mileageLog = { ...(await ownTripWith({ residentMileageLogs: [leg] })), residentMileageLogsDTO: [leg] };
    const params = { stepTwo: true, mileageLog, logId: leg.id, mileageType: 'personal' };
    await open(AddOrEditIndividualMileage, params);
  };
  const save = async () => {
    type('Ending Odometer', '24092');
    await press('Save');
    expect(await seen.findByText('Individual Log Updated Successfully.')).toBeTruthy();
    // Takes the first body sent, so attempts that the form refused before do not matter: they send
    // nothing.
    return (await services.bodies('resident-mileage-log/add'))[0];
  };

  test.each([
    ['the settings', SETTINGS],
    ['the codes', '/main/api/mileage-settings/custom-code'],
  ])('keeps its payer and its code without %s', async (_name, path) => {
    await services.next({ path, status: 500 });
    await openLeg();
    await services.answered(path);
    // Program, payer and code come from the ride itself. A list that failed to load is no reason
    // to clear them.
    expect(await save()).toMatchObject({ Id: 5101, OHId: 7, FSId: 71, CustomCodeId: 61, ReferenceTypeId: 88 });
  });

  test('gets the program and the payer that it lacks', async () => {
    await openLeg({ ohId: null, ohTitle: '', programTitle: '', fsId: null, fsTitle: '' });
    await services.answered('/main/api/profile/program-short/12');
    type('Ending Odometer', '24092');
    await press('Save');
    // More than one field is missing here, hence the search for all of them.
    expect((await seen.findAllByText('Required')).length).toBeGreaterThan(0);
    // The program comes first, because the funding streams are asked for by program and resident,
    // as in list/7/12.
    await press(/^Select Program/);
    await press('Maple House');
    await press(/^Funding Stream/);
    await press('Community Waiver');
    expect(await save()).toMatchObject({ OHId: 7, FSId: 71 });
  });

  test('asks for its payer also when the list of them got lost at first', async () => {
    // Only the first request fails. Saving asks for the list again, finds that there is a choice,
    // and so requires one.
    await services.next({ path: '/main/api/fundingstream/list/7/12', status: 500 });
    await openLeg({ fsId: null, fsTitle: '' });
    await services.answered('/main/api/fundingstream/list/7/12');
    type('Ending Odometer', '24092');
    await press('Save');
    expect(await seen.findByText('Required')).toBeTruthy();
    expect(await services.requests('resident-mileage-log/add')).toEqual([]);
  });

  test('goes without its payer only when somebody says so', async () => {
    const streams = '/main/api/fundingstream/list/7/12';
    // Set twice, for opening the form and for the second try on saving. With both lost nobody can
    // tell whether there is a choice, so the user decides.
    await services.next({ path: streams, status: 500 });
    await services.next({ path: streams, status: 500 });
    await openLeg({ fsId: null, fsTitle: '' });
    await services.answered(streams);
    type('Ending Odometer', '24092');
    await press('Save');
    expect(await seen.findByText('Save without a funding stream?')).toBeTruthy();
    // The question is still open at this point, so nothing may have been sent.
    expect(await services.requests('resident-mileage-log/add')).toEqual([]);
  });
});

describe('a signature', () => {
  const SIGNATURES = '/main/api/signature/1029/5002';
  const openSigning = async () => {
    // Queued before ownTrip, which clears the log of requests but not the answers that wait.
    await services.next({ path: '/auth/api/permissions', body: { 799: 'rw' } });
    const mileageLog = await ownTrip();
    const opened = await openScreen(
      MileageLogSignature,
      {},
      { mileageLog, referenceTypeId: 1029, mileageType: 'personal' },
    );
    return opened.screen;
  };

  test('is only asked for once it is known that there is none', async () => {
    await services.next({ path: SIGNATURES, status: 500 });
    await openSigning();
    expect(await seen.findByText('The list could not be loaded.')).toBeTruthy();
    // A failed list does not show that a signature is missing; offering the pad here could lead to
    // a second one.
    expect(seen.queryByText('Sign Document')).toBeNull();
    await press('Try again');
    expect(await seen.findByRole('button', { name: 'Sign Document' })).toBeTruthy();
  });

  test('on file counts as missing only after an answer', async () => {
    await openSigning();
    // Queued after opening, so that it meets the press on "Pull". The failure must be told as such
    // and not as having no signature on file.
    await services.next({ path: '/main/api/staff/signature-json', status: 500 });
    await press('Pull');
    expect(await seen.findByText('Something went wrong.')).toBeTruthy();
  });

  test('whose answer got lost counts when the trip has it', async () => {
    const screen = await openSigning();
    await seen.findByText('No Signature Found!');
    const save = screen.saveSignature;
    // The real save still runs, so the signature reaches the services, but the caller gets
    // undefined as after a lost answer. It has to find out from the trip's signatures that saving
    // worked.
    screen.saveSignature = async (...args: unknown[]) => {
      await save(...args);
      return undefined;
    };
    let isSaved;
    // The result is assigned inside act, so the screen's updates are applied before it is checked.
    await act(async () => void (isSaved = await screen.saveStaffSignature('iVBORw0=', 'Nora', 'Driver')));
    expect(isSaved).toBe(true);
    expect(seen.queryByText('Sign Document')).toBeNull();
  });

  test.each([
    ['is gone', 504, false],
    ['stays', 500, true],
  ])('that %s after a failed deletion is told so', async (_name, status, isLeft) => {
    const screen = await openSigning();
    await seen.findByText('No Signature Found!');
    await act(async () => void (await screen.saveStaffSignature('iVBORw0=', 'Nora', 'Driver')));
    // The services give the id, so it has to be read back before the path for the deletion can be
    // built.
    const [{ id }] = await stored<{ id: number }[]>('GET', SIGNATURES);
    const path = `/main/api/signature/delete-by-id/${id}`;
    // In the first row the signature is really removed before the timeout; in the second it stays
    // and the failure is genuine.
    if (!isLeft) await stored('DELETE', path);
    await services.next({ path, status });
    act(() => screen.deleteSignature(id));
    await press('Yes');
    expect(await seen.findByText(isLeft ? 'Nora' : 'No Signature Found!')).toBeTruthy();
    // The error belongs only to a signature that is still there; for one that is gone it would be
    // wrong.
    expect(seen.queryAllByText('The signature could not be deleted.')).toHaveLength(isLeft ? 1 : 0);
  });

  test('on its way leaves no way to sign again', async () => {
    const screen = await openSigning();
    expect(await seen.findByRole('button', { name: 'Sign Document' })).toBeTruthy();
    await services.next({ path: '/main/api/signature/save', held: true });
    let saving: Promise<boolean> | undefined;
    // The promise is kept but not awaited, as it cannot settle while the answer is held back.
    await act(async () => void (saving = screen.saveStaffSignature('iVBORw0=', 'Nora', 'Driver')));
    // The pad was left meanwhile, and a list that was still loading arrives.
    await act(async () => void (await screen.getSignature()));
    // The list that just arrived does not hold the new signature yet. Without regard for the save
    // under way, the button would come back and invite a second one.
    expect(seen.queryByText('Sign Document')).toBeNull();
    await services.release();
    await act(async () => expect(await saving).toBe(true));
    expect(seen.queryByText('Sign Document')).toBeNull();
  });
});
