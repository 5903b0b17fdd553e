/** Two people on one trip: whoever saves last takes nothing from the other. */
import { act, fireEvent, screen as seen, waitFor } from '@testing-library/react-native';
import { wait } from '../core/wait';
import { openScreen } from '../testing/probe';
import { useServices } from '../testing/services';
import AddOrEditAgencyMileageLog from './agency/AddOrEditAgencyMileageLog';
import AddOrEditIndividualMileage from './legs/AddOrEditIndividualMileage';
import AddOrEditMileageLog from './personal/AddOrEditMileageLog';
import { statusFor } from './personal/tripStatus';
import PersonalVehicleList from './personal/PersonalVehicleList';
import type { AgencyTrip, Leg, PersonalTrip } from './types';

const services = useServices();

const SETTINGS = '/main/api/mileage-rate-setting/details';
const DETAILS = '/main/api/mileage/details/5002';
const SAVES = '/main/api/mileage/save';
const VEHICLE_TRIPS = '/main/api/vehicles/mileage/list-short';
const VEHICLE_SAVES = '/main/api/vehicles/mileage/add';
const UPDATED = 'Transportation Log Updated Successfully.';
const QUESTION = 'Somebody has changed this meanwhile. Replace it?';

/**
 * Takes the last match, since a question such as “Save without an end?” has a button of the same
 * name as the form's own. Waiting for the role first lets a press follow a step that is still
 * drawing.
 */
const press = async (name: string) => fireEvent.press((await seen.findAllByRole('button', { name })).at(-1)!);
const type = (name: string, text: string) => fireEvent.changeText(seen.getByPlaceholderText(name), text);

/**
 * Talks to the server directly, past the screen under test, so it can play the colleague or look
 * at what was stored. A refusal throws here, so a failed preparation is not mistaken for a wrong
 * result further down.
 */
async function ask<Answer>(method: string, path: string, body?: object): Promise<Answer> {
  const headers = { Authorization: 'Bearer T-staff', 'Content-Type': 'application/json' };
  // Without a body the option stays undefined, which a GET needs: fetch rejects a GET that carries
  // one.
  const answer = await fetch(services.address + path, { method, headers, body: body && JSON.stringify(body) });
  if (!answer.ok) throw new Error(`${path} is refused`);
  return (await answer.json()) as Answer;
}
const ownTrip = () => ask<PersonalTrip>('GET', DETAILS);
const vehicleTrip = async () => {
  // The trip is read as the first row of the vehicle's list, so each caller depends on the order
  // in which the list comes.
  const query = { take: 30, skip: 0, vehicleId: 42, facilityId: 244, id: 20_000 };
  return (await ask<AgencyTrip[]>('POST', VEHICLE_TRIPS, query))[0];
};
/** What a colleague saves meanwhile. */
const changeOwnTrip = (trip: PersonalTrip, changes: Partial<PersonalTrip>) =>
  ask('POST', SAVES, { ...trip, mileagetime: null, mileageEndtime: null, ...changes });
/**
 * Reads the trip anew before saving, so a ride begun a moment earlier is part of what the
 * colleague sends. JSON.stringify drops a key whose value is undefined, so residentMileageLogs is
 * not sent at all unless the changes name it.
 */
const saveVehicleTrip = async (changes: Partial<AgencyTrip>) =>
  ask('POST', VEHICLE_SAVES, { ...(await vehicleTrip()), residentMileageLogs: undefined, ...changes });
/**
 * The callers give 88 for a trip with the own car and 87 for one with an agency's vehicle. The
 * rider is 19 each time, which is the number the later expectations look for.
 */
const beginRide = (trip: { id: number }, ReferenceTypeId: number) =>
  ask<Leg>('POST', '/main/api/vehicles/mileage/resident-mileage-log/add', {
    Id: 0,
    MileageLogId: trip.id,
    ReferenceTypeId,
    ResidentId: 19,
    StartingReading: '24085',
    StartingReadingLocation: null,
  });

/**
 * Forgetting comes before the screen opens, so the wait below is for this screen's own request for
 * the settings. A test that needs other settings has to queue them before calling this.
 */
async function open(Class: Parameters<typeof openScreen>[0], params: object) {
  await services.forget();
  const { screen } = await openScreen(Class, {}, { isEditable: true, ...params });
  await services.answered(SETTINGS);
  return screen;
}

// Three fields, three cases: the purpose is changed by the colleague alone and comes in, the
// reason by this person alone and stays, and the ending location by both (“Bank” and “Clinic”),
// which raises the question. Cancel sends nothing and leaves “Clinic” in the form; Replace sends
// it together with the colleague's “Dentist”.
test('a colleague’s words come into the form; where both wrote, the person decides', async () => {
  const mileageLog = await ownTrip();
  await open(AddOrEditMileageLog, { mileageLog });
  await changeOwnTrip(mileageLog, { purposeOfTrip: 'Dentist', endingLocation: 'Bank' });
  type('Reason', 'Detour');
  type('Ending Location', 'Clinic');
  // The colleague's save used the same path. It is forgotten here so that the empty list expected
  // after Cancel speaks of this form alone.
  await services.forget();
  await press('Save');
  expect(await seen.findByText(QUESTION)).toBeTruthy();
  await press('Cancel');
  expect(await services.requests(SAVES)).toEqual([]);
  expect(seen.getByDisplayValue('Clinic')).toBeTruthy();
  await press('Save');
  await press('Replace');
  expect(await seen.findByText(UPDATED)).toBeTruthy();
  expect(seen.getByPlaceholderText('Purpose Of Trip').props.value).toBe('Dentist');
  const [sent] = await services.bodies(SAVES);
  expect(sent).toMatchObject({ purposeOfTrip: 'Dentist', endingLocation: 'Clinic', reason: 'Detour' });
});

// The colleague's end of 48205 meets this person's start of 48210. Neither wrote the other's
// field, so both go into the form without a question, and agencyProblem then refuses them because
// 48205 is not greater than 48210.
test('the checks run again on what a colleague has made of the form', async () => {
  const mileageLog = await vehicleTrip();
  await open(AddOrEditAgencyMileageLog, { mileageLog });
  await ask('POST', VEHICLE_SAVES, { ...mileageLog, endingReading: 48_205 });
  type('Starting', '48210');
  await services.forget();
  await press('Save');
  expect(await seen.findByText(/^Ending Odometer Should be Greater/)).toBeTruthy();
  await press('Close');
  expect(await services.requests(VEHICLE_SAVES)).toEqual([]);
  // The merged value stays visible after the refusal, so the person can see which reading to
  // correct.
  expect(seen.getByDisplayValue('48205')).toBeTruthy();
});

// Plays a save that reached the server although its answer was a failure. The next save finds
// values there that differ from the trip as it was opened, yet they are this person's own and must
// raise no question.
test('what this person sent before is no colleague’s change, however the server writes it', async () => {
  const mileageLog = await ownTrip();
  const screen = await open(AddOrEditMileageLog, { mileageLog });
  await act(async () => screen.setState({ endMileageTime: '9:05 PM', additionalCost: '7.50', purposeOfTrip: 'Bank ' }));
  const { endMileageDate } = screen.state as { endMileageDate: string };
  // The same three values as in the form, in the server's writing: “9:05 PM” as “09:05 PM”, “7.50”
  // as 7.5, and the purpose without its trailing blank.
  await changeOwnTrip(mileageLog, {
    mileageEndDate: `${endMileageDate} 09:05 PM`,
    additionalCost: 7.5,
    purposeOfTrip: 'Bank',
  });
  await services.next({ path: SAVES, status: 504 });
  await press('Save');
  await press('Close');
  // Now the form says 8 and the server 7.5, while the trip was opened with neither from this
  // person. Unless 7.5 is recognised as what was sent before, this would look like two people
  // writing one field.
  await act(async () => screen.setState({ additionalCost: '8' }));
  await press('Save');
  expect(await seen.findByText(UPDATED)).toBeTruthy();
});

describe('rides that can’t be read', () => {
  test('stay with a trip with the own car, which leaves them out', async () => {
    const trip = await ownTrip();
    // The details name the rides residentMileageLogs, so they are copied to the field under which
    // the screen is given them.
    const mileageLog = { ...trip, residentMileageLogsDTO: trip.residentMileageLogs };
    await open(AddOrEditMileageLog, { mileageLog });
    await beginRide(trip, 88);
    // Queued after the ride has begun, so that the reading which fails is the one made by the
    // save.
    await services.next({ path: DETAILS, status: 500 });
    await press('Save');
    expect(await seen.findByText(UPDATED)).toBeTruthy();
    expect((await ownTrip()).residentMileageLogs).toHaveLength(2);
  });

  // One failure is made good by the second reading, and both rides remain. After two failures the
  // save goes through with the rides the form knew, so the one begun meanwhile is gone, and the
  // message asks the person to look.
  test.each([
    ['are asked for once more', 1, UPDATED, 2],
    ['are to be looked at', 2, `${UPDATED} The rides could not be checked: look at them.`, 1],
  ])('of an agency’s vehicle %s', async (_what, times, success, rides) => {
    const mileageLog = await vehicleTrip();
    await open(AddOrEditAgencyMileageLog, { mileageLog });
    await beginRide(mileageLog, 87);
    await services.next({ path: VEHICLE_TRIPS, status: 500, times });
    await press('Save');
    expect(await seen.findByText(success)).toBeTruthy();
    // This check reads the same list that was told to fail. The save must have used up the queued
    // failures, or the reading here would throw.
    expect((await vehicleTrip()).residentMileageLogsDTO).toHaveLength(rides);
  });
});

// Settings without individualProgram let people be chosen on the trip. Rider 19 comes on board
// after the form was opened and 12 is picked in the form; the save has to keep the first and add
// the second.
test('where people are chosen on the trip itself, whoever came on board meanwhile stays', async () => {
  const mileageLog = await vehicleTrip();
  await services.next({ path: SETTINGS, body: { endingDateTime: true } });
  const screen = await open(AddOrEditAgencyMileageLog, { mileageLog });
  const { id } = await beginRide(mileageLog, 87);
  await act(async () => screen.setState({ selectedIndividuals: [{ id: 12, text: 'Lee, Grace' }] }));
  await press('Save');
  expect(await seen.findByText(UPDATED)).toBeTruthy();
  const rides = (await vehicleTrip()).residentMileageLogsDTO!;
  expect(rides.map(({ residentId }) => residentId)).toEqual([19, 12]);
  // The same id shows that the colleague's ride was carried over and not replaced by a new one for
  // the same person.
  expect(rides[0].id).toBe(id);
});

// The reading made before the question is out of date once it is answered. Both ways of recording
// people are tried, because their rides reach the payload by different routes.
test.each([
  ['rides of their own', true, [], [19]],
  ['people chosen on it', false, [{ id: 12, text: 'Lee, Grace' }], [19, 12]],
])(
  'what colleagues save while a question stands stays on the trip, with %s',
  async (_what, individualProgram, chosen, people) => {
    const mileageLog = await vehicleTrip();
    await services.next({ path: SETTINGS, body: { endingDateTime: true, individualProgram } });
    const screen = await open(AddOrEditAgencyMileageLog, { mileageLog });
    // With rides of their own, those already on the trip must come first in what is sent. In the
    // other case the state set below replaces the choice, so nobody from before is expected.
    const before = individualProgram ? mileageLog.residentMileageLogsDTO! : [];
    // An end date without a time makes the form ask before it saves, which gives the colleague
    // time to act.
    await act(async () =>
      screen.setState({ endMileageDate: '01/01/2020', endMileageTime: '', selectedIndividuals: chosen }),
    );
    await press('Save');
    expect(await seen.findByText('Save without an end?')).toBeTruthy();
    const { id } = await beginRide(mileageLog, 87);
    await saveVehicleTrip({ purposeOfTrip: 'Bank' });
    await press('Save');
    expect(await seen.findByText(UPDATED)).toBeTruthy();
    // The colleague's save went to the same path, so the form's own is the last one.
    const sent = (await services.bodies<AgencyTrip>(VEHICLE_SAVES)).at(-1)!;
    expect(sent.purposeOfTrip).toBe('Bank');
    const rides = sent.residentMileageLogs as Leg[];
    expect(rides.map(({ residentId }) => residentId)).toEqual([
      ...before.map(({ residentId }) => residentId),
      ...people,
    ]);
    expect(rides[before.length].id).toBe(id);
  },
);

// The second save reads the trip and then waits behind the first, which is held. The colleague
// writes after that reading, so the second save has to look again when its turn comes, or “Bank”
// and the new ride would be overwritten.
test('what colleagues save while a second save waits for the first stays on the trip', async () => {
  const mileageLog = await vehicleTrip();
  await services.next({ path: SETTINGS, body: { individualProgram: true } });
  const screen = await open(AddOrEditAgencyMileageLog, { mileageLog });
  await services.next({ path: VEHICLE_SAVES, held: true, status: 504 });
  await press('Save');
  await services.asked(VEHICLE_SAVES);
  // Closing the popup gives the form back while the first save is still unanswered, so that a
  // second can be started.
  act(() => (screen as AddOrEditAgencyMileageLog).closePopup());
  type('Ending', '48299');
  await press('Save');
  // One reading for each of the two saves: from here on, whatever the colleague does is later than
  // both.
  await services.answered(VEHICLE_TRIPS, 2);
  const { id } = await beginRide(mileageLog, 87);
  await saveVehicleTrip({ purposeOfTrip: 'Bank' });
  await wait(1000);
  await services.release();
  expect(await seen.findByText(UPDATED)).toBeTruthy();
  const { residentMileageLogsDTO: rides, ...trip } = await vehicleTrip();
  expect(trip).toMatchObject({ endingReading: 48_299, purposeOfTrip: 'Bank' });
  // Exactly one: the ride is neither lost nor added a second time.
  expect(rides!.filter((ride) => ride.id === id)).toHaveLength(1);
});

test('a ride that a colleague has ended is not ended otherwise unasked', async () => {
  const trip = await ownTrip();
  const ride = trip.residentMileageLogs![0] as Leg;
  // The form is opened as if the ride were still under way, while the server already has its end.
  // That stands for a colleague who ended it in between.
  const mileageLog = { ...trip, residentMileageLogsDTO: [{ ...ride, endingReading: 0, endingReadingLocation: '' }] };
  await open(AddOrEditIndividualMileage, { mileageLog, logId: ride.id, mileageType: 'personal' });
  type('Ending Odometer', '24099');
  await press('Save');
  expect(await seen.findByText(QUESTION)).toBeTruthy();
  // The question shows the colleague's value under the field's title from RIDE, so the person
  // knows what would be replaced.
  expect(seen.getByText(`Ending Odometer: “${ride.endingReading}”`)).toBeTruthy();
  await press('Replace');
  expect(await seen.findByText('Individual Log Updated Successfully.')).toBeTruthy();
  const [sent] = await services.bodies('resident-mileage-log/add');
  // The ending location was left alone here, so the colleague's goes along with the replaced
  // reading.
  expect(sent).toMatchObject({ EndingReading: '24099', EndingReadingLocation: ride.endingReadingLocation });
});

// The columns are the status on opening, the status now, the total in the form and the status to
// send; the trip's own total is 50. The present status is kept, except that an approval which came
// after opening falls to 0 when the total differs, as with 51.
test.each([
  ['given meanwhile stays with its figures', 0, 1, '50', 1],
  ['given meanwhile doesn’t count for others', 0, 1, '51', 0],
  ['that a colleague’s correction undid stays undone', 1, 0, '50', 0],
  ['from before stays as it was', 1, 1, '51', 1],
])('an approval %s', (_what, opened, now, totalMileage, status) => {
  const trip = { status: opened, totalMileage: 50 } as PersonalTrip;
  expect(statusFor({ totalMileage }, trip, { ...trip, status: now })).toBe(status);
});

test('a list shows what a form has saved after it was left', async () => {
  await openScreen(PersonalVehicleList);
  await services.answered('/main/api/mileage/list');
  // Gets the real module even where a mock is set up for it, so that the list hears the same
  // signal a form would give.
  const { tellLateSave } =
    jest.requireActual<typeof import('../core/navigation/lateSaves')>('../core/navigation/lateSaves');
  act(() => tellLateSave('AddOrEditMileageLog'));
  // The first request came from opening the list, the second from the signal.
  await waitFor(async () => expect(await services.requests('/main/api/mileage/list')).toHaveLength(2));
});
