/*
 * Checks the attendance rules as plain functions, without drawing a screen: badge text, closed
 * months, compliance, stored filters, ticks, and the wording of messages. The clock stands at the
 * morning of 7 March 2025 when a test begins, and the expected days are reckoned from that. Tests
 * that need another day call at() again, and real time returns after each test.
 */
import { isBlocked, isBelowMinimum, isEditable } from './compliance';
import { blankFilters, forProgram, hasProgram, restoreFilters, windowQuery, withoutFilter } from './filters';
import { checkedInMessage, checkedOutMessage, removedMessage, scansMessage } from './messages';
import { isMonthOpen } from './month';
import { placeLine } from './places';
import { residentIdOf } from './qrContent';
import { bookedStream, isTicked, ticked, unticked } from './selection';
import { movedOn, seesDay } from './today';
import type { AttendanceCheckItem, ScanRow } from './types';

/**
 * A date with a time but no zone is read as local time, so the day is the same wherever the tests
 * run.
 */
const at = (now: string) => jest.useFakeTimers({ now: new Date(now) });
// "void" drops the object that the call returns, since a Jest hook may return nothing but a
// promise.
beforeEach(() => void at('2025-03-07T09:05:00'));
afterEach(() => void jest.useRealTimers());

const maple = { id: 7, label: 'Maple House', data: { currentId: 7 } };
const waiver = { fS_Id: 71, title: 'Community Waiver' };
const privatePay = { fS_Id: 72, title: 'Private pay', fs_IndicateNumberOfPeople: true };
const words = (kind: number) => (kind === 0 ? 'People' : 'Person');

// Reading stops at the first character that can't belong to the number: "12.7" ends at the point
// and "1234-A" at the dash. "0x2A" is 2 × 16 + 10 = 42. Text without a leading number has to give
// undefined, not NaN.
test.each([
  ['  1234', 1234],
  ['+1234', 1234],
  ['1234-A', 1234],
  ['0042', 42],
  ['12.7', 12],
  ['0x2A', 42],
  ['A12', undefined],
  ['', undefined],
])('a badge with %j is read as %s', (text, id) => {
  expect(residentIdOf(text)).toBe(id);
});

const staff = { loginId: 12, roleId: 3 };
const mayGoBack = { canMarkInPreviousMonth: true };
// Columns are the case, today, the day asked for, the profile, the lockdown record and the answer.
// Months are compared as year × 12 + month, counted from 0: January 2025 is 24300 and December
// 2024 is 24299, so they are one apart. March 2024 is twelve months before March 2025 and stays
// closed even with the permission.
test.each([
  ['today', '2025-03-07', '03/07/2025', staff, {}, true],
  ['a later month', '2025-03-07', '04/01/2025', staff, {}, true],
  ['last month', '2025-03-07', '02/28/2025', staff, {}, false],
  ['last month, allowed', '2025-03-07', '02/28/2025', staff, mayGoBack, true],
  ['two months ago, allowed for one', '2025-03-07', '01/31/2025', staff, mayGoBack, false],
  ['December in January', '2025-01-15', '12/31/2024', staff, mayGoBack, true],
  ['the same month of another year', '2025-03-07', '03/07/2024', staff, mayGoBack, false],
  ['the owner', '2025-03-07', '01/31/2020', { roleId: 2 }, {}, true],
  ['no profile yet', '2025-03-07', '01/31/2020', [], {}, true],
  ['no lockdown record', '2025-03-07', '01/31/2020', staff, undefined, true],
])('check-in is offered: %s', (_case, now, day, profile, lockdown, expected) => {
  at(`${now}T09:05:00`);
  expect(isMonthOpen(day, profile as typeof staff, lockdown)).toBe(expected);
});

const settings = { restrictWhenBelowMinimum: true, minimumComplianceForAttendance: 80 };
// 80 meets a minimum of 80. A compliance of 0 counts as a value and blocks, while null neither
// blocks nor allows editing. With the restriction off, 50 is still below the minimum but no longer
// blocks. Without settings the minimum becomes NaN, and comparing with that is false.
test.each([
  // compliance, settings, blocked, body dead, editable
  [50, settings, true, true, false],
  [0, settings, true, true, false],
  [80, settings, false, false, true],
  [null, settings, false, false, false],
  [50, { ...settings, restrictWhenBelowMinimum: false }, false, true, false],
  [50, undefined, false, false, false],
])('compliance %s under %j', (compliance, rule, ...expected) => {
  const row = { compliance };
  expect([isBlocked(row, rule), isBelowMinimum(row, rule), isEditable(row, rule)]).toEqual(expected);
});

describe('the stored record', () => {
  test('keeps what is usable and fills the gaps', () => {
    // Four fields are unusable in different ways: a time that is null, a program and a funding
    // stream without their numbers, and a first name that isn't text.
    const stored = {
      date1: '03/01/2025',
      fromTime: '8:00 AM',
      toTime: null,
      selectedLocation: { label: 'Maple House' },
      selectedFundingStream: { title: 'Waiver' },
      selectedFirstName: 5,
    };
    // The gaps are filled from a slightly different set than "Reset" gives, hence the three
    // overrides after the two kept values.
    expect(restoreFilters(stored)).toEqual({
      ...blankFilters(),
      date1: '03/01/2025',
      fromTime: '8:00 AM',
      selectedFundingStream: { fS_Id: 0, title: 'Select Fundingstream' },
      selectedActivity: { fS_Id: 0, title: 'Select Activity' },
      dateDirectCheck: '',
    });
    // An array passes as an object but has none of the fields, so it ends up without a program
    // like the others.
    for (const broken of [null, 'text', 7, [], undefined]) expect(hasProgram(restoreFilters(broken))).toBe(false);
  });

  test('asks the service in 24-hour times, and for all funding streams after a scan', () => {
    const filters = { ...blankFilters(), selectedLocation: maple, selectedFundingStream: waiver };
    const query = { programId: 7, date: '03/07/2025', searchTimeStart: '00:00', searchTimeEnd: '23:59' };
    // Without a mode the query counts as a scan and sends 0 in place of stream 71.
    expect(windowQuery(filters)).toEqual({ ...query, fsId: 0 });
    expect(windowQuery(filters, 'checkout')).toEqual({ ...query, fsId: 71 });
  });

  test('another program keeps only a funding stream that it has', () => {
    const filters = { ...blankFilters(), selectedFundingStream: privatePay };
    expect(forProgram(filters, maple, [waiver]).selectedFundingStream.fS_Id).toBe(0);
    expect(forProgram(filters, maple, [waiver, privatePay]).selectedFundingStream).toBe(privatePay);
    // An empty list offers nothing to choose from, so the stream stays; toBe asks for the very
    // same object.
    expect(forProgram(filters, maple, []).selectedFundingStream).toBe(privatePay);
    // Taking the program away takes its funding stream along, which leaves the blank filters.
    expect(withoutFilter({ ...filters, selectedLocation: maple }, 'program')).toEqual(blankFilters());
  });
});

test('a left-over day moves on, a chosen one stays', () => {
  const on = (date1: string) => ({ ...blankFilters(), date1, fromTime: '8:00 AM', toTime: '11:00 AM' });
  // Tells the module that 7 March was on show while it was today. The calls below build on one
  // another, so their order matters.
  seesDay(on('03/07/2025'));
  expect(movedOn(on('03/07/2025'))).toBeUndefined();
  at('2025-03-08T06:30:00');
  // A screen that moves no day has read the record meanwhile.
  seesDay(on('03/07/2025'));
  // blankFilters() is worked out on the 8th here, so this expects the new date and also the whole
  // day in place of 8:00 to 11:00.
  expect(movedOn(on('03/07/2025'))).toEqual(blankFilters());
  // The 5th was not today when the 7th was noted, so it counts as chosen; passing true moves it
  // all the same.
  expect(movedOn(on('03/05/2025'))).toBeUndefined();
  expect(movedOn(on('03/05/2025'), true)?.date1).toBe('03/08/2025');
  // Noting a chosen day replaces the left-over one, and the 7th is no longer moved.
  seesDay(on('03/05/2025'));
  expect(movedOn(on('03/07/2025'))).toBeUndefined();
});

/**
 * The cast lets the item carry just the fields these rules look at.
 */
const item = (individualId: number, fsId: number, rest = {}) =>
  ({ individualId, residentId: individualId, fsId, startTime: '09:05 AM', ...rest }) as AttendanceCheckItem;

test('a resident in two rows is ticked by row, or as one person', () => {
  const items = [item(11, 71), item(11, 72), item(12, 71)];
  expect(isTicked(items, { id: 11, fsId: 73 })).toBe(false);
  // With a funding stream one row is unticked; with the id alone, both rows of person 11 go.
  expect(unticked(items, { id: 11, fsId: 71 })).toEqual([item(11, 72), item(12, 71)]);
  expect(unticked(items, { id: 11 })).toEqual([item(12, 71)]);
  // Number, note and the isNOPAdded mark are taken over, but the ticked row keeps its own stream
  // 71 and its time 09:05 AM, not 99 and 10:00 AM.
  const typed = item(12, 99, { startTime: '10:00 AM', numberOfPeople: '3', notes: 'late', isNOPAdded: true });
  expect(ticked([item(12, 71)], typed, { id: 12 })).toEqual([
    item(12, 71, { numberOfPeople: '3', notes: 'late', isNOPAdded: true }),
  ]);
});

test('the primary funding stream is booked, else the first', () => {
  const streams = [
    { fsId: 71, title: 'A', isPrimary: false },
    { fsId: 72, title: 'B', isPrimary: true },
  ];
  expect(bookedStream(streams)?.fsId).toBe(72);
  expect(bookedStream([streams[0]])?.fsId).toBe(71);
  expect(bookedStream([])).toBeUndefined();
});

test('counts are told in the agency’s words', () => {
  // 0 takes the singular word after "No", 1 the singular and 2 the plural.
  expect([0, 1, 2].map((count) => checkedInMessage(count, words))).toEqual([
    'No Person checked in, Try again',
    '1 Person checked in',
    '2 People checked in',
  ]);
  expect(checkedOutMessage(0, words)).toBe('No Person checked Out try again');
  expect(removedMessage(0, words)).toBe('No Person removed, Try again');
  const row = (sacnnedIn: boolean, checkedInFsId: number) =>
    ({ sacnnedIn, checkedInFsId, alreadySacnnedIn: !sacnnedIn }) as ScanRow;
  // Of three people scanned in, the two with stream 0 are waiting for one, so count is 1. The
  // fourth was there before and is told apart.
  expect(scansMessage([row(true, 71), row(true, 0), row(true, 0), row(false, 0)], words)).toEqual({
    message:
      '1 Person checked-in \n \n 2 People need to assign funding stream manually \n \n 1 Person has already checked-in',
    count: 1,
  });
  expect(scansMessage([row(false, 0)], words).message).toMatch(/^No Person can be checked-in/);
});

// The word "Checkin" stands in just when there is a time but no title. A title without a time
// stands alone, and with neither the line is empty.
test.each([
  ['Maple Street', '08:10 AM', 'Maple Street on 08:10 AM'],
  ['Maple Street', null, 'Maple Street'],
  [undefined, '08:10 AM', 'Checkin on 08:10 AM'],
  [undefined, undefined, ''],
])('place %s and time %s', (title, time, line) => {
  expect(placeLine('Checkin', title ? { title, longitude: 0, latitude: 0 } : null, time)).toBe(line);
});
