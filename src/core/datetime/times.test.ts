/*
 * Holds the older time forms to their exact texts, including where they differ in leading zeros,
 * and checks the quick date ranges. The converters work on the text alone and need no clock. The
 * ranges and the forms of today do, so their tests freeze it at a local time first.
 */
import { lastDays, thisMonth, week } from './ranges';
import { convertTime12to24, converTime, currentTime, getDateToday, setdate, tConv24, tConvert } from './times';

const at = (text: string) => jest.useFakeTimers({ now: new Date(text) });
afterEach(() => jest.useRealTimers());

// Noon and midnight are the cases to watch: for 12:15 PM the hour 12 first becomes 00 and then
// gains 12, while 12:15 AM stops at 00.
test.each([
  [tConvert, '00:00', '12:00 AM'],
  [tConvert, '14:30:10', '2:30:10 PM'],
  [tConvert, '24:00', '24:00'],
  [tConvert, '9:05', '9:05'],
  [tConv24, '00:15', '12:15 AM'],
  [tConv24, '12:00', '12:00 PM'],
  [tConv24, '23:59:00', '11:59 PM'],
  [tConv24, null, ''],
  [convertTime12to24, '12:15 AM', '00:15'],
  [convertTime12to24, '12:15 PM', '12:15'],
  [convertTime12to24, '9:05 AM', '9:05'],
  [convertTime12to24, '09:05 PM', '21:05'],
  [convertTime12to24, '2:30 pm', '2:30'],
  [converTime, '14:5', '02:05:00'],
  [converTime, '12:00', '12:00:00'],
])('%p turns %s into %s', (convert, time, expected) => {
  expect(convert(time as string)).toBe(expected);
});

test('setdate reads a clock that stays five hours behind, also in summer', () => {
  expect(setdate('2024-03-05T10:00:00').toISOString()).toBe('2024-03-05T15:00:00.000Z');
  // A zone with summer time would give 14:00 here; the fixed offset adds 5 hours in July as in
  // March.
  expect(setdate('2024-07-05T10:00:00').toISOString()).toBe('2024-07-05T15:00:00.000Z');
});

test('the servers’ date for a missing one is no moment', () =>
  expect(setdate('0001-01-01T00:00:00').getTime()).toBeNaN());

test('today and now have no leading zeros', () => {
  at('2024-03-05T00:07:00');
  expect([getDateToday(), currentTime()]).toEqual(['2024-3-5', '12:07 AM']);
});

test.each([
  ['2024-03-01T12:00:00', () => lastDays(1), '2/29/2024', '3/1/2024'],
  ['2024-03-01T12:00:00', () => lastDays(30), '1/31/2024', '3/1/2024'],
  ['2024-04-02T12:00:00', () => week(), '3/31/2024', '4/6/2024'],
  ['2024-04-02T12:00:00', () => week(1), '4/7/2024', '4/13/2024'],
  ['2024-02-10T12:00:00', thisMonth, '2/1/2024', '2/29/2024'],
])('on %s a range is whole days across month ends', (now, range, date1, date2) => {
  at(now);
  // 30 days back from 1 March 2024 cross all 29 days of February and end on 31 January.
  expect(range()).toEqual({ date1, date2 });
});
