/*
 * Checks how times of day become minutes, durations and dates, mostly around a shift from 23:00 on
 * 6 March to 07:00 on 7 March 2025. Forms come from testForm, whose day is 7 March, so a case that
 * expects the 6th has to get there through its window or its own jumpdate. The current time is
 * passed in as a Date, so no result hangs on the real clock; its month counts from 0, so 2 is
 * March.
 */
import { minutesOfDay } from '../../core/datetime';
import type { LogRow } from '../../core/types/careTracker';
import { form, schedule } from './testForm';
import {
  addHoursAndMinutesToTime,
  brokenGap,
  checkNotifyFuture,
  doubtOf,
  isNightUnderWay,
  serviceDay,
  timeTaken,
} from './times';

// Times with and without AM or PM are both read: 02:05 PM is 14 * 60 + 5 = 845, and 12:30 AM is
// 30. Text that is no time gives NaN, not 0, which would mean midnight.
test.each([
  ['14:05', 845],
  ['9:5', 545],
  ['12:30', 750],
  ['12:30 PM', 750],
  ['12:30 AM', 30],
  ['02:05 PM', 845],
  ['11:00PM', 1380],
  ['06:00:00', 360],
  ['', NaN],
  ['25:00', NaN],
])('the time %p is minute %p of its day', (text, minutes) => expect(minutesOfDay(text)).toBe(minutes));

// Over midnight the difference wraps: 60 - 1380 + 1440 = 120 minutes, so 2 hours. NaN passes
// through to both parts.
test.each([
  ['11:00 PM', '1:00 AM', { hours: 2, minutes: 0 }],
  ['14:05', '3:35 PM', { hours: 1, minutes: 30 }],
  ['14:05', '02:05 PM', { hours: 0, minutes: 0 }],
  ['', '14:00', { hours: NaN, minutes: NaN }],
])('from %p to %p', (start, end, taken) => expect(timeTaken(start, end)).toEqual(taken));

// 23:30 is minute 1410; an hour more is 1470, which wraps to 30 and is written with hour 12, not
// 0.
test.each([
  ['2:05 PM', 1, 30, '3:35 PM'],
  ['23:30', 1, 0, '12:30 AM'],
])('%p and %p h %p end at %p', (start, hours, minutes, end) =>
  expect(addHoursAndMinutesToTime(start, hours, minutes)).toBe(end),
);

const overnight = { startDate: '03/06/2025 23:00', endDate: '03/07/2025 07:00' };
const range = { schTypeId: 7, isChartingAllowed: true };
/**
 * The cast is enough because the functions tested here read only these two fields of a log.
 */
const log = (id: number, serviceTime: string) => ({ id, serviceTime }) as LogRow;

describe('the day of a service', () => {
  // A start from 23:00 on belongs to the first day, one up to the shift's end plus AFTERWARDS to
  // the last. 3:00 PM fits neither and falls back to jumpdate.
  test.each([
    ['before midnight', '11:00 PM', '03/06/2025'],
    ['at the end of the shift', '7:00 AM', '03/07/2025'],
    ['after midnight', '02:15', '03/07/2025'],
    ['outside the shift', '3:00 PM', '03/07/2025'],
  ])('charted after midnight, %s', (_, servicestarttime, day) =>
    expect(serviceDay({ ...form({ servicestarttime }), serviceWindow: overnight })).toBe(day),
  );

  // Here jumpdate is the 6th. 7:05 AM, just after the shift, still counts as its last day, while
  // 3:00 PM keeps the 6th.
  test.each([
    ['7:05 AM', '03/07/2025'],
    ['3:00 PM', '03/06/2025'],
  ])('charted since the evening before, at %s', (servicestarttime, day) =>
    expect(serviceDay({ ...form({ servicestarttime, jumpdate: '03/06/2025' }), serviceWindow: overnight })).toBe(day),
  );

  test('a day shift has one day', () =>
    expect(
      serviceDay({ ...form(), serviceWindow: { startDate: '03/07/2025 07:00', endDate: '03/07/2025 15:00' } }),
    ).toBe('03/07/2025'));

  // The log was saved on the 7th and jumpdate is the 6th, so the 7th can't come from jumpdate.
  // Only a start moved within a night changes the day, and for a date range not even that.
  test.each([
    ['unchanged, in the whole day', {}, undefined, '02:15 AM', '03/07/2025'],
    ['moved, in the whole day', {}, undefined, '11:30 PM', '03/07/2025'],
    ['unchanged, in its night', {}, overnight, '02:15 AM', '03/07/2025'],
    ['moved within its night', {}, overnight, '11:30 PM', '03/06/2025'],
    ['of a date range, moved within a night', range, overnight, '11:30 PM', '03/07/2025'],
  ])('a log of the night, edited: %s', (_, kind, serviceWindow, servicestarttime, day) => {
    const selectedSchedule = schedule({ ...kind, careTrackerLog: [log(8, '2025-03-07T02:15:00')] });
    const edited = form({ careTrackerId: 8, selectedSchedule, servicestarttime, jumpdate: '03/06/2025' });
    expect(serviceDay({ ...edited, serviceWindow })).toBe(day);
  });
});

// The night ends at 07:00 and stays under way through 9:00, but not at 9:01. In the third row the
// next shift starts at 07:00, which cuts that time short.
test.each([
  [overnight, 9, 0, true],
  [overnight, 9, 1, false],
  [{ startDate: '03/06/2025 07:00', endDate: '03/07/2025 06:59' }, 7, 0, false],
  [{ startDate: '3/6/2025 15:00', endDate: '3/6/2025 23:00' }, 0, 5, false],
  [undefined, 0, 5, false],
])('the night %j is under way at %i:%i: %p', (window, hour, minute, expected) =>
  expect(isNightUnderWay(window, new Date(2025, 2, 7, hour, minute))).toBe(expected),
);

describe('the gap between the services of a date range', () => {
  // At most three times a day, at least four hours apart. The rule holds only while day and
  // apartUnit are both 1.
  const day = { day: 1, month: 0, apartUnit: 1, apart: 4, times: 3 };
  const nine = log(1, '2025-03-07T09:00:00');
  const one = log(2, '2025-03-07T13:00:00');
  const yesterday = log(3, '2025-03-06T11:00:00');
  // The gap counts in both directions: 11:00 AM is two hours from 9:00 and also two from 13:00. At
  // 11:00 PM the distance is fine, but one log already fills times: 1, and the same gap of 4 is
  // returned.
  test.each([
    ['too soon', '11:00 AM', [nine], {}, 4],
    ['just late enough', '1:00 PM', [nine], {}, undefined],
    ['near the last of several', '2:00 PM', [nine, one], {}, 4],
    ['just before a later log', '11:00 AM', [one], {}, 4],
    ['long before a later log', '8:00 AM', [one], {}, undefined],
    ['another day', '11:00 AM', [yesterday], {}, undefined],
    ['as often as allowed', '11:00 PM', [nine], { serviceDay: [{ ...day, times: 1 }] }, 4],
    ['another kind of schedule', '11:00 AM', [nine], { schTypeId: 1 }, undefined],
    ['no rule', '11:00 AM', [nine], { serviceDay: [] }, undefined],
  ])('%s', (_, servicestarttime, careTrackerLog, other, gap) => {
    const selectedSchedule = schedule({ ...range, serviceDay: [day], careTrackerLog, ...other });
    expect(brokenGap(form({ servicestarttime, selectedSchedule }))).toBe(gap);
  });

  // Its own log is left out by id before counting; otherwise times: 1 would already be used up and
  // the distance would be zero.
  test('an edited log does not stand in its own way', () => {
    const selectedSchedule = schedule({ ...range, serviceDay: [{ ...day, times: 1 }], careTrackerLog: [nine] });
    expect(brokenGap(form({ servicestarttime: '09:00 AM', careTrackerId: 1, selectedSchedule }))).toBeUndefined();
  });
});

const late = { jumpdate: '03/06/2025' };
const night = { serviceWindow: overnight };
// The form opened at 8:10 on the 7th. From 8:00 PM to 8:10 AM is 12 full hours with an untouched
// end, which raises a doubt; from 12:11 AM it is 7:59, one minute short of eight hours. A night
// shift explains long hours, and a saved log is never doubted.
test.each([
  ['today, long', {}, '12:10 AM', '8:10 AM', undefined],
  ['the day before, with the hour at which the form opened', late, '08:10', '9:00 AM', 'Not today?'],
  ['the day before, with an hour of its own', late, '8:00 AM', '8:10 AM', undefined],
  ['the day before, up to now', late, '8:00 PM', '8:10 AM', 'Is the end right?'],
  ['the day before, up to an hour of its own', late, '8:00 PM', '6:00 AM', undefined],
  ['the day before, less than eight hours', late, '12:11 AM', '8:10 AM', undefined],
  ['sleep of a night that has just ended', { ...late, ...night }, '11:00 PM', '8:10 AM', undefined],
  ['the end of a night that has just ended', { ...late, ...night }, '8:10 AM', '8:10 AM', undefined],
  ['a saved log', { ...late, careTrackerId: 8 }, '8:10 AM', '8:10 AM', undefined],
])('the times of %s', (_, given, servicestarttime, serviceendtime, title) =>
  expect(doubtOf(form({ ...given, servicestarttime, serviceendtime }), new Date(2025, 2, 7, 8, 10))?.title).toBe(title),
);

// Both limits are strict: an end equal to now is not in the future, and the alert needs more than
// ten minutes. In the last row 4:00 PM is before the start, so it falls on the 8th.
test.each([
  ['now', '4:00 PM', '4:00 PM', false, false],
  ['a minute ahead', '4:00 PM', '4:01 PM', true, false],
  ['eleven minutes ahead', '4:00 PM', '4:11 PM', true, true],
  ['an end before the start lies on the next day', '4:05 PM', '4:00 PM', true, true],
])('in the future: %s', (_, servicestarttime, serviceendtime, providingInFuture, showNotifyCheckBox) =>
  expect(checkNotifyFuture(form({ servicestarttime, serviceendtime }), new Date(2025, 2, 7, 16))).toEqual({
    providingInFuture,
    showNotifyCheckBox,
  }),
);

// The window puts 11:00 PM on the 6th, so the end is past at 2:15 AM. By jumpdate alone it would
// lie on the 7th, still to come.
test('after midnight the evening before is no future', () =>
  expect(
    checkNotifyFuture(
      { ...form({ servicestarttime: '11:00 PM', serviceendtime: '11:30 PM' }), serviceWindow: overnight },
      new Date(2025, 2, 7, 2, 15),
    ).providingInFuture,
  ).toBe(false));
