/*
 * Fixes which of three answers an occurrence of scheduled care gets, and how assignment, spans and
 * programs are matched. The rows build their schedules with one helper, whose defaults are begun
 * on 1 January 2024 and without an end, so that each row states just what it is about. The rules
 * read texts as local time and compare them with now; the zone and the clock are therefore both
 * fixed, and the zone must be set before the first test runs.
 */
import moment from 'moment-timezone';
import {
  CanProcessService,
  doResidentHasProgram,
  formatSchedule,
  isProvidedByMe,
  isProvidedByMeOrRole,
  type ServiceSchedule,
} from './schedule';

/** A phone in New York, where the clocks went forward on 10 March 2024. */
beforeAll(() => void moment.tz.setDefault('America/New_York'));
afterAll(() => void moment.tz.setDefault());
// This is noon in New York on a Wednesday, weekday 3; the rows at 11:59 and 12:01 lie a minute to
// either side of it.
beforeEach(() => void jest.useFakeTimers({ now: new Date('2024-04-10T16:00:00Z') }));
afterEach(() => void jest.useRealTimers());

const ME = 12;
const mine = { serviceStaff: [{ userId: ME, roleId: 0 }] };
const nobodys = { serviceStaff: [] };
/**
 * Its time value is negative, which marks a schedule that does not stop. A null stop date gives
 * NaN instead, and such a schedule counts as not running.
 */
const NO_END = '0001-01-01T00:00:00';
const DAILY = 0;
const WEEKLY = 1;
const MONTHLY = 2;
const EVERY_N_DAYS = 3;
const YEARLY = 4;
const AD_HOC = 5;

const schedule = (schTypeId: number, adminDate: string, rest: Partial<ServiceSchedule> = {}): ServiceSchedule => ({
  schTypeId,
  adminDate,
  startedOn: '2024-01-01T00:00:00',
  stoppedOn: NO_END,
  ...rest,
});
/**
 * From midnight on 9 March to midnight on 11 March only 47 hours pass, yet the calendar counts 2
 * days, and 2 % 2 is 0.
 */
const everyTwo = { serviceDay: [{ day: 2 }], startedOn: '2024-03-09T00:00:00' };

// The number is the answer for a person who is assigned: 1 when no due time is found or it is
// still to come. Start and stop are held against midnight of the occurrence's day, so a stop at
// 00:00 rules that day out, a stop at 17:00 does not, and a start at 9:00 rules it out even for
// care at 10:00.
test.each<[string, ServiceSchedule, -1 | 1]>([
  ['daily is never past due', schedule(DAILY, '2024-03-04T08:00:00'), 1],
  ['a past Monday', schedule(WEEKLY, '2024-03-04T08:00:00', { serviceDay: [{ day: 1 }] }), -1],
  ['a past Tuesday of a Monday schedule', schedule(WEEKLY, '2024-03-05T08:00:00', { serviceDay: [{ day: 1 }] }), 1],
  ['Sunday as 7', schedule(WEEKLY, '2024-03-03 08:00', { serviceDay: [{ day: 7 }] }), -1],
  ['Sunday as 0', schedule(WEEKLY, '2024-03-03 08:00', { serviceDay: [{ day: 0 }] }), -1],
  ['a Monday to come', schedule(WEEKLY, '2024-04-15T08:00:00', { serviceDay: [{ day: 1 }] }), 1],
  ['earlier today', schedule(WEEKLY, '2024-04-10T11:59:00', { serviceDay: [{ day: 3 }] }), -1],
  ['later today', schedule(WEEKLY, '2024-04-10T12:01:00', { serviceDay: [{ day: 3 }] }), 1],
  ['a day of the month', schedule(MONTHLY, '2024-03-05T08:00:00', { serviceDay: [{ day: 1 }, { day: 5 }] }), -1],
  ['every second day across the change of clocks', schedule(EVERY_N_DAYS, '2024-03-11T08:00:00', everyTwo), -1],
  ['the day between', schedule(EVERY_N_DAYS, '2024-03-10T08:00:00', everyTwo), 1],
  [
    'days counted from 9 in the morning',
    schedule(EVERY_N_DAYS, '2024-03-04T08:00:00', { serviceDay: [{ day: 2 }], startedOn: '2024-03-01T09:00:00' }),
    -1,
  ],
  ['every 0 days', schedule(EVERY_N_DAYS, '2024-03-11T08:00:00', { serviceDay: [{ day: 0 }] }), 1],
  ['no days at all', schedule(EVERY_N_DAYS, '2024-03-11T08:00:00', { serviceDay: [] }), 1],
  ['yearly', schedule(YEARLY, '2024-02-29T08:00:00', { serviceDay: [{ month: 2, day: 29 }] }), -1],
  ['ad hoc, an hour ago', schedule(AD_HOC, '2024-04-10T08:00:00', { adhocDate: '2024-04-10 11:00:00' }), -1],
  ['ad hoc without a date', schedule(AD_HOC, '2024-03-04T08:00:00'), 1],
  [
    'stopped at the start of the day',
    schedule(WEEKLY, '2024-03-04T08:00:00', { serviceDay: [{ day: 1 }], stoppedOn: '2024-03-04T00:00:00' }),
    1,
  ],
  [
    'stopped later that day',
    schedule(WEEKLY, '2024-03-04T08:00:00', { serviceDay: [{ day: 1 }], stoppedOn: '2024-03-04T17:00:00' }),
    -1,
  ],
  ['no stop date', schedule(WEEKLY, '2024-03-04T08:00:00', { serviceDay: [{ day: 1 }], stoppedOn: null }), 1],
  [
    'started later that day',
    schedule(WEEKLY, '2024-03-04T10:00:00', { serviceDay: [{ day: 1 }], startedOn: '2024-03-04T09:00:00' }),
    1,
  ],
])('%s', (_, occurrence, expected) => {
  expect(CanProcessService(mine, occurrence, ME)).toBe(expected);
  // Past due is decided before the staff is looked at, so -1 stays -1 with nobody assigned, and
  // only 1 turns into 3.
  expect(CanProcessService(nobodys, occurrence, ME)).toBe(expected === 1 ? 3 : -1);
});

/**
 * Midnight on 4 March is 2 days and 15 hours after this start. Care cuts that to 2, and 2 % 3 is
 * not 0; tasks count from midnight of 1 March, get 3, and find the occurrence due.
 */
const begunAtNine = { serviceDay: [{ day: 3 }], startedOn: '2024-03-01T09:00:00' };
test.each<[string, ServiceSchedule, -1 | 1, -1 | 1]>([
  ['every third day, begun at 9', schedule(EVERY_N_DAYS, '2024-03-04T08:00:00', begunAtNine), 1, -1],
  ['ad hoc before 1970', schedule(AD_HOC, '2024-03-04T08:00:00', { adhocDate: '1900-01-01T00:00:00' }), -1, 1],
  ['ad hoc without a day', schedule(AD_HOC, '', { adhocDate: '2024-03-04T08:00:00' }), -1, 1],
  ['ad hoc', schedule(AD_HOC, '2024-03-04T08:00:00', { adhocDate: '2024-03-04T08:00:00' }), -1, -1],
])('%s: care and tasks count differently', (_, occurrence, care, task) => {
  expect(CanProcessService(mine, occurrence, ME)).toBe(care);
  expect(CanProcessService(mine, occurrence, ME, { fromWholeDay: true, datedOnly: true })).toBe(task);
});

test.each([
  ['any role counts for everybody', { serviceStaff: [{ userId: 0, roleId: 9 }] }, ME, 1],
  ['the id as a text', mine, '12', 1],
  ['no id never matches', { serviceStaff: [{ userId: 0, roleId: 0 }, {}] }, undefined, 3],
  ['no list of staff', {}, ME, 3],
])('assigned: %s', (_, service, loginId, expected) => {
  // A daily schedule yields no due time, so the assignment alone decides here. A user id must be
  // above 0 before it is compared, which keeps 0 from matching a missing login.
  expect(CanProcessService(service, schedule(DAILY, '2024-03-04T08:00:00'), loginId)).toBe(expected);
});

test('a profile that has not loaded owns nothing', () => {
  expect(isProvidedByMeOrRole([{ userId: 0 }, { roleId: 0 }], {})).toBe(false);
  expect(isProvidedByMe({}, {})).toBe(false);
  // The role has to be the person's own here, while CanProcessService accepts any role above 0.
  expect(isProvidedByMeOrRole([{ userId: 3, roleId: 11 }], { loginId: 12, roleId: 11 })).toBe(true);
  expect(isProvidedByMe({ updatedBy: '12' }, { loginId: 12 })).toBe(true);
});

test.each([
  ['2024-03-05T00:00:00', '2024-03-05T12:00:00', '5 Mar'],
  ['2024-03-01T00:00:00', '2024-03-31T00:00:00', '1 - 31 Mar'],
  ['2024-02-28T00:00:00', '2024-03-03T00:00:00', '28 Feb - 3 Mar'],
  ['2023-12-30T00:00:00', '2024-01-02T00:00:00', '30 Dec 2023 - 2 Jan 2024'],
  [null, '2024-01-02T00:00:00', ''],
])('%s to %s reads %s', (start, end, expected) => {
  // Month and year are written once where both ends share them, and the year appears only when the
  // ends lie in different years.
  expect(formatSchedule(start, end)).toBe(expected);
});

test('programs of a resident are found by value, residents by number', () => {
  const residents = [{ residentId: 12, programs: [4] }];
  // Programs are compared as texts, so '4' finds 4; the resident's id is parsed to a number first,
  // because the list is searched with ===.
  expect(doResidentHasProgram(residents, '4', '12')).toBe(true);
  expect(doResidentHasProgram(residents, 5, 12)).toBe(false);
  expect(doResidentHasProgram(undefined, 4, 12)).toBe(false);
});
