/*
 * Checks the mileage rules as plain functions, without rendering a screen: date ranges, odometer
 * arithmetic, what a form still lacks, and the record that is sent for it. The trip and ride cases
 * share one path: a stored record becomes a form, some fields are replaced, and the problem found
 * or the record built is compared. The fixtures near the top are shared, so cases spread them into
 * copies instead of changing them. The clock is fixed for the whole file, which is why expected
 * dates can be written out.
 */
import {
  type AgencyForm,
  agencyForm,
  agencyProblem,
  getSaveMileagePayload as agencyRecord,
  vehicleOf,
} from './agency/tripForm';
import { getDateBySegments, getDateFormat, momentToday, type Segment } from './dates';
import { getSaveMileagePayload, legForm, validateMileageLog } from './legs/legForm';
import { acceptedAmount, acceptedReading, calculateMileage, type Figure, processText } from './odometer/readings';
import { legsOf } from './onBoard';
import { type PersonalForm, personalForm, personalProblem, personalRecord } from './personal/tripForm';
import { hasTripEnded, sortedTrips } from './personal/tripStatus';
import { MileageLogSettings } from './settings';
import { withEndTime } from './tripTimes';
import type { AgencyTrip, Leg, PersonalTrip } from './types';

// Noon on Wednesday, March 6, 2024, as Date counts months from 0. The two timers left real let
// code that waits on them go on without a test advancing the clock.
beforeAll(() => jest.useFakeTimers({ now: new Date(2024, 2, 6, 12), doNotFake: ['setTimeout', 'setImmediate'] }));
afterAll(() => jest.useRealTimers());

/**
 * Readings are the same for each leg, so in comparisons only the id and the person tell two rides
 * apart.
 */
const leg = (id: number, residentId: number, residentName: string): Leg => ({
  id,
  residentId,
  residentName,
  startingReading: 1000,
  endingReading: 1010,
});
/**
 * This ride and the next belong to the same resident under different ids, so code that merges by
 * person and loses a ride shows up.
 */
const there = leg(1, 12, 'Lee, Grace');
const back = leg(2, 12, 'Lee, Grace');
const imani = leg(3, 14, 'Brooks, Imani');
const grace = { id: 12, text: 'Lee, Grace' };

const ownTrip: PersonalTrip = {
  id: 5001,
  status: 0,
  vehicleId: 0,
  staffId: 12,
  mileageDate: '2024-03-06 09:05',
  mileageEndDate: '2024-03-06 11:30',
  startingMileage: 1000,
  endingMileage: 1050,
  totalMileage: 50,
  startingLocation: 'Maple House',
  endingLocation: 'Clinic',
  residentMileageLogs: [there, back],
};

describe('dates', () => {
  // Weeks run from Sunday to Saturday: with today on Wednesday the 6th, this week is the 3rd to
  // the 9th and so reaches past today. Last week crosses a month boundary, and last month ends on
  // the 29th because 2024 is a leap year.
  test.each<[Segment, string, string]>([
    ['today', '03/06/2024', '03/06/2024'],
    ['yesterday', '03/05/2024', '03/05/2024'],
    ['thisWeek', '03/03/2024', '03/09/2024'],
    ['lastWeek', '02/25/2024', '03/02/2024'],
    ['thisMonth', '03/01/2024', '03/31/2024'],
    ['lastMonth', '02/01/2024', '02/29/2024'],
  ])('%s is from %s to %s', (segment, startDate, endDate) => {
    expect(getDateBySegments(segment)).toEqual({ startDate, endDate });
  });

  // A missing date must not fall back to the current time, or a trip without a date would look
  // like one of today.
  test('what can’t be read is never today', () => {
    expect(getDateFormat(undefined)).toBe('Invalid date');
    expect(getDateFormat('soon', 'YYYY-MM-DD')).toBe('Invalid date');
    expect(momentToday('')).toBeNull();
    // A time alone is placed on the fixed day in local time. The expected value is built from
    // local parts too, so the case holds in any time zone.
    expect(momentToday('09:05 AM')).toBe(new Date(2024, 2, 6, 9, 5).toISOString());
  });
});

describe('the odometer', () => {
  // Values stand as start, end, total, and the first column is the field just left. With all three
  // filled, leaving End moves the start (170 - 50 = 120), while leaving Start corrects the total
  // (150 - 110 = 40). A start of 0 counts as a reading, equal readings leave the total empty, and
  // a negative start such as 50 - 80 = -30 passes here; personalProblem refuses it later.
  test.each<[Figure, (string | number)[], string[]]>([
    ['End', ['100', '150', ''], ['100', '150', '50']],
    ['End', ['100', '170', '50'], ['120', '170', '50']],
    ['End', ['', '50', '80'], ['-30', '50', '80']],
    ['End', ['100', '100', ''], ['100', '100', '']],
    ['Start', ['110', '150', '50'], ['110', '150', '40']],
    ['Start', [0, '', '30'], ['0', '30', '30']],
    ['Total', ['100', '', '30'], ['100', '130', '30']],
    ['Total', ['', '130', '30'], ['100', '130', '30']],
    ['Total', ['007', '', ''], ['7', '', '']],
  ])('leaving %s with %p gives %p', (left, [startingMileage, endingMileage, totalMileage], result) => {
    // Object.values follows insertion order, so this also requires the result to list start, end
    // and total in that order.
    expect(Object.values(calculateMileage(left, { startingMileage, endingMileage, totalMileage }))).toEqual(result);
  });

  test('fields take whole readings and amounts with cents', () => {
    // Commas and spaces are dropped and leading zeros kept. Eight digits, a decimal point or a
    // minus sign turn the whole input into an empty string instead of being trimmed to something
    // plausible.
    const readings = ['0012345', '48,', ' 48,213', '12345678', '12.', '-5'];
    expect(readings.map(acceptedReading)).toEqual(['0012345', '48', '48213', '', '', '']);
    // Half-typed amounts such as '.5' and '12.' pass unchanged so that typing can go on. Refusal
    // is undefined and not '', because an empty field is itself an accepted value.
    const amounts = ['.5', '12.', '9999999.9', '', '.', '1.234', '12345678', '9999999.95'];
    expect(amounts.map(acceptedAmount)).toEqual(['.5', '12.', '9999999.9', '', ...Array(4).fill(undefined)]);
  });

  // Digits split by a blank or comma are joined, so '048 ,213' gives '048213' with its leading
  // zero. '4821 3000' is refused for its length, not cut down to one half.
  test.each([
    ['ODO 048 ,213 mi', { reading: '048213' }],
    ['', { warning: 'No Reading found' }],
    [undefined, { warning: 'No Reading found' }],
    ['TRIP 000', { warning: 'No odometer reading found' }],
    ['4821 3000', { warning: 'Odometer reading length out of range' }],
  ])('a photo that reads "%s"', (text, result) => {
    expect(processText(text)).toEqual(result);
  });
});

describe('a trip with the own car', () => {
  const all = { ...MileageLogSettings, endingDateTime: true, endingDateTimeMandatory: true };
  const begun = { startingMileage: '1000', startingLocation: 'Maple House' };
  const ended = { ...begun, endingMileage: '1050', totalMileage: '50', endingLocation: 'Clinic' };

  // Columns are the name, the form's changes, the context laid over isLoaded: false, and a part of
  // the expected problem. The plate case turns endingDateTime off so that the missing end cannot
  // be what is reported. The same begun form passes as a new trip but fails once isLoaded is true,
  // since a stored trip needs its end. A code with id 0 counts as none.
  test.each<[string, Partial<PersonalForm>, object, string | undefined]>([
    ['is begun', begun, {}, undefined],
    ['is entered whole', ended, {}, undefined],
    ['needs a reading or a distance', { startingLocation: 'x' }, {}, 'Either the starting odometer'],
    ['can’t run backwards', { ...ended, endingMileage: '900' }, {}, 'Ending Odometer Should be Greater'],
    ['can’t begin below 0', { ...ended, startingMileage: '-30' }, {}, 'Starting Odometer must be valid.'],
    ['ends somewhere', { ...ended, endingLocation: '' }, {}, 'endingLocation'],
    ['went some way', { ...ended, endingMileage: '1000', totalMileage: '' }, {}, 'All Value Must be Valid.'],
    ['begins somewhere', { startingMileage: '5' }, {}, 'startingLocation'],
    [
      'has a plate where it must',
      begun,
      { settings: { ...all, endingDateTime: false, showPlateNumber: true, plateNumberMandatory: true } },
      'plateNumber',
    ],
    [
      'needs no plate where it has no field',
      begun,
      { settings: { ...MileageLogSettings, plateNumberMandatory: true } },
      undefined,
    ],
    ['has an end time where it must', begun, { settings: all }, 'end'],
    [
      'has a code where it must',
      begun,
      { settings: { ...MileageLogSettings, glCode: true }, glCode: { id: 0 } },
      'glCode',
    ],
    ['needs an end to be ended', begun, { isLoaded: true }, 'Either the Ending odometer'],
  ])('%s', (_name, form, asked, problem) => {
    // Only the first value of the problem is read, whatever key it stands under; no problem
    // becomes an empty object and leaves told undefined.
    const [told] = Object.values(personalProblem({ ...personalForm(), ...form }, { isLoaded: false, ...asked }) ?? {});
    if (problem) expect(told).toContain(problem);
    else expect(told).toBeUndefined();
  });

  test('0 stands for "not there", but for where the odometer began', () => {
    // A stored 0 for the end or the total turns into an empty field, while a starting 0 stays, as
    // an odometer can begin there.
    const open = { ...ownTrip, startingMileage: 0, endingMileage: 0, totalMileage: 0, mileageEndDate: null };
    expect(personalForm(open)).toMatchObject({ startingMileage: 0, endingMileage: '', totalMileage: '' });
  });

  test('keeps its end when the agency’s settings got lost, and drops it when they say so', () => {
    // Leaving settings out stands for settings that never arrived. Then the stored end is sent
    // back; only loaded settings with endingDateTime off may clear it to null.
    const sent = (settings?: typeof all) =>
      personalRecord(personalForm(ownTrip), { trip: ownTrip, settings, choosesPeople: false }).mileageEndDate;
    expect(sent()).toBe('03/06/2024 11:30 AM');
    expect(sent({ ...all, endingDateTime: false })).toBeNull();
  });

  // The end takes the starting day unless its time lies before the start: 12:30 AM after a 9 AM
  // start on 03/05 becomes 03/06. A trip begun on 03/06, the day passed in as today, stays there
  // rather than ending in the future.
  test.each([
    ['03/05/2024', '10:00 AM', '03/05/2024'],
    ['03/05/2024', '12:30 AM', '03/06/2024'],
    ['03/06/2024', '12:30 AM', '03/06/2024'],
  ])('begun on %s at 9 AM, an end at %s alone is on %s', (mileageDate, time, endMileageDate) => {
    const times = { mileageDate, mileageTime: '09:00 AM', endMileageDate: '', endMileageTime: '' };
    expect(withEndTime(times, time, '03/06/2024')).toEqual({ endMileageTime: time, endMileageDate });
    // A date that was already picked is left alone, even one before the start, so the result holds
    // only the time.
    const picked = { ...times, endMileageDate: '03/04/2024' };
    expect(withEndTime(picked, time, '03/06/2024')).toEqual({ endMileageTime: time });
  });

  test('sends both rides of somebody who was driven there and back, and none where they aren’t its own', () => {
    // Samuel has no ride on the trip and gets a bare entry without an id; Grace is chosen once but
    // stands for both of her stored rides.
    const form = { ...personalForm(ownTrip), selectedIndividuals: [{ id: 19, text: 'Adeyemi, Samuel' }, grace] };
    const onTrip = personalRecord(form, { trip: ownTrip, choosesPeople: true });
    expect(onTrip.residentMileageLogs).toEqual([{ residentId: 19, residentName: 'Adeyemi, Samuel' }, there, back]);
    const apart = personalRecord(form, { trip: ownTrip, choosesPeople: false });
    // Going through JSON drops keys that are undefined, as sending does, so this looks at what
    // would really leave the device.
    expect(JSON.parse(JSON.stringify(apart))).not.toHaveProperty('residentMileageLogs');
    // On a new trip they can only have been chosen before the settings came.
    expect(personalRecord(form, { choosesPeople: false }).residentMileageLogs).toHaveLength(2);
  });

  test('has ended with a reading or a distance, and a place', () => {
    // A reading of 0 is made up for by the total of 50 in the fixture, so the third trip has
    // ended; with both at 0, or without a place, it has not.
    const trips = [{}, { endingLocation: '' }, { endingMileage: 0 }, { endingMileage: 0, totalMileage: 0 }];
    expect(trips.map((changes) => hasTripEnded({ ...ownTrip, ...changes }))).toEqual([true, false, true, false]);
  });

  // Descending gives 0, 2, 1 and not the reversed ascending list 2, 0, 1: trips 0 and 2 share a
  // minute and must keep their given order both ways.
  test('stands in the order asked for; trips of one minute keep theirs', () => {
    const trips = ['2024-03-06 11:00', '2024-03-05 23:00', '2024-03-06 11:00'].map((mileageDate, id) => ({
      ...ownTrip,
      id,
      mileageDate,
    }));
    const ids = (order?: 'ASC' | 'DESC') => sortedTrips(trips, order).map(({ id }) => id);
    expect([ids('ASC'), ids('DESC'), ids()]).toEqual([
      [1, 0, 2],
      [0, 2, 1],
      [0, 1, 2],
    ]);
  });
});

describe('a trip with one of the agency’s vehicles', () => {
  const trip: AgencyTrip = {
    id: 9,
    vehicleId: 42,
    readingUnit: 2,
    readingUnitName: 'Miles',
    mileageDate: '2024-03-06 09:05',
    startingReading: 95,
    endingReading: 0,
    vehicleBasicInfo: { vehicleId: 'VAN-12' },
    inspectionTemplateOptions: [{ id: 302, title: 'Lights' }],
    residentMileageLogsDTO: [there, imani, back],
  };
  const templates = [{ id: 30, title: 'Before', inspectionTemplateOptions: [] }];

  // Against the start of 95, '100' would be the smaller one if compared as text. Equal readings
  // are refused too, so the end must be strictly greater, and the stored ending 0 counts as
  // missing.
  test.each<[string, Partial<AgencyForm>, object | undefined]>([
    ['needs its ending reading', {}, { missing: 'odometer' }],
    ['compares readings as numbers', { endingReading: '100' }, undefined],
    ['went some way', { endingReading: '95' }, { text: 'Ending Odometer Should be Greater Than Starting Odometer.' }],
  ])('%s', (_name, form, problem) => {
    expect(agencyProblem({ ...agencyForm(trip), ...form }, { isLoaded: true })).toEqual(problem);
  });

  test('can be ended without the fleet, but not begun', () => {
    // With an empty fleet the vehicle is rebuilt from the trip's own details. A new trip has none
    // to draw on, so below the vehicle is reported missing although the reading is filled.
    expect(vehicleOf([], 42, trip)).toMatchObject({ id: 42, vehicleId: 'VAN-12', readingUnitName: 'Miles' });
    const form = { ...agencyForm(), startingReading: '5' };
    expect(agencyProblem(form, { isLoaded: false, vehicle: vehicleOf([], 42) })).toEqual({ missing: 'vehicle' });
  });

  test('keeps what was inspected until the templates are known', () => {
    // Undefined means the templates are not known yet, and the stored inspection is kept. An empty
    // array means there are none, so the empty selection counts and nothing is sent.
    const sent = (known?: typeof templates | []) =>
      agencyRecord({ ...agencyForm(trip), selectedInspectionIds: [] }, { trip, choosesPeople: true, templates: known })
        .inspectionTemplateOptions;
    expect([sent(), sent([]), sent(templates)]).toEqual([trip.inspectionTemplateOptions, [], []]);
  });

  test('everybody on board goes back once, with each ride', () => {
    const form = { ...agencyForm(trip), endingReading: '100' };
    // Three rides make two people on the form; on the way back they open out again, grouped by
    // person, so Grace's second ride moves ahead of Imani's.
    expect(form.selectedIndividuals).toHaveLength(2);
    expect(agencyRecord(form, { trip, choosesPeople: true }).residentMileageLogs).toEqual([there, back, imani]);
    expect(legsOf([grace], [imani])).toEqual([{ residentId: 12, residentName: 'Lee, Grace' }]);
  });
});

describe('one person’s ride', () => {
  // The blank ohTitle makes the program's title fall back to programTitle, as the later case
  // expects.
  const own = { ...there, ohId: 7, ohTitle: ' ', programTitle: 'Maple House', fsId: 71, fsTitle: 'Community Waiver' };
  const settings = { ...MileageLogSettings, individualProgram: true, individualFundingStream: true };

  test('a new one sends only what was filled', () => {
    const form = { ...legForm(), selectedIndividuals: [grace], startingReading: '1000' };
    const sent = getSaveMileagePayload(form, { tripId: 5, isPersonal: true });
    // Unfilled fields are undefined and vanish in JSON, but the starting location is sent as an
    // explicit null.
    expect(JSON.parse(JSON.stringify(sent))).toEqual({
      Id: 0,
      MileageLogId: 5,
      ReferenceTypeId: 88,
      ResidentId: 12,
      StartingReading: '1000',
      StartingReadingLocation: null,
    });
  });

  test('who pays is asked for only where there is a choice', () => {
    const form = { ...legForm(own), selectedFundingStream: undefined };
    expect(form.selectedProgram).toEqual({ ohId: 7, title: 'Maple House' });
    // The same form without a funding stream is incomplete only if there are streams to choose
    // from; otherwise nobody could complete it.
    const missing = (isExistFundingStream: boolean) =>
      validateMileageLog(form, { settings, isExistFundingStream, isLoaded: true });
    expect([missing(true), missing(false)]).toEqual(['fundingStream', undefined]);
  });
});
