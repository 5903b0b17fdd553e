/*
 * Pins the request bodies for regular work, trainings and clock-outs. `punch` and `choices` supply
 * one set of inputs, `common` holds the fields that recur in the expected bodies, and each case
 * states just what it adds. Bodies go through `sent` before they are compared, so the tests see
 * what JSON would carry.
 */
import { jobCodes } from '../../services/seeds/timecard';
import { type Choices, clockOutBody, regularWorkBody, trainingBody } from './bodies';

const punch = {
  date: '03/07/2025',
  time: '02:05 PM',
  comment: '',
  position: { currentLatitude: 40.5, currentLongitude: -74.25, currentLocation: '' },
};
/**
 * The nested `currentId` differs from `id`, so a body that took the wrong one would fail.
 */
const program = { id: 7, label: 'Maple House', data: { currentId: 70 } };
/**
 * Three different numbers show which field ends up as `trainingId`: 501 for General, 12 for
 * In-House, 601 for job codes other than 'TRAINING'.
 */
const record = { id: 501, trainingId: 601, residentId: 12 };
/**
 * `changes` is spread last, so an explicit undefined in it removes a default choice.
 */
const choices = (code: string, changes: Partial<Choices> = {}): Choices => ({
  titleType: 'General',
  selectedJobCode: jobCodes.find(({ value }) => value === code),
  selectedLocation: program,
  selectedTraining: record,
  ...changes,
});
/**
 * The round trip drops keys that hold undefined and keeps those that hold null.
 */
const sent = (body: object) => JSON.parse(JSON.stringify(body));
const common = {
  isCustomCIODate: true,
  coordinates: '40.5,-74.25',
  address: '',
  clockInDate: '2025-03-07 14:05:00',
  comment: '',
  isMobileEntry: true,
};

test('regular work names the program by its own id, and what was chosen', () => {
  const body = { ...common, ohId: 7, jobCodeId: 31, attendanceType: 'RegularWork' };
  expect(sent(regularWorkBody(punch, choices('DSP')))).toEqual(body);
  const selectedIndividual = { id: 12, text: 'Lee, Grace' };
  const selectedFunding = { id: 71, name: 'Community Waiver' };
  expect(sent(regularWorkBody(punch, choices('DSP', { selectedIndividual, selectedFunding })))).toEqual({
    ...body,
    residentId: 12,
    fsId: 71,
  });
});

const inHouse = { titleType: 'In-House' } as const;
const nothing = { selectedTraining: undefined, selectedLocation: undefined };
// 'DSP' with In-House still sends only 601, since the kind counts for 'TRAINING' alone; 'ADMIN'
// without choices adds nothing.
test.each([
  ['TRAINING', {}, { trainType: 1, trainingId: 501, trainingType: 'General' }],
  ['TRAINING', nothing, { trainType: 1, trainingType: 'General' }],
  ['TRAINING', inHouse, { ohId: 7, inHouseOhId: 7, trainType: 2, trainingId: 12, trainingType: 'In-House' }],
  ['TRAINING', { ...inHouse, ...nothing }, { trainType: 2, trainingType: 'In-House' }],
  ['TRAIN', {}, { trainingId: 601 }],
  ['DSP', inHouse, { trainingId: 601 }],
  ['ADMIN', nothing, {}],
])('%s with %j adds %j', (code, changes, added) => {
  const chosen = choices(code, changes);
  expect(sent(trainingBody(punch, chosen, 'Training'))).toEqual({
    ...common,
    jobCodeId: chosen.selectedJobCode?.id,
    attendanceType: 'Training',
    ...added,
  });
});

test('a clock-out hands the card back as it came: null stays, what is missing stays away', () => {
  // The card has both spellings with different values: `residentid` 12 is handed back and
  // `residentId` 99 is not.
  const card = { id: 57, ohId: 7, fsId: null, residentid: 12, residentId: 99, clockInDate: '2025-03-07 14:05:00' };
  expect(sent(clockOutBody(card, { ...punch, time: '10:35 PM' }, false))).toEqual({
    id: 57,
    ohId: 7,
    fsId: null,
    residentid: 12,
    ...common,
    clockOutDate: '2025-03-07 22:35:00',
    saveSubmit: false,
  });
});
