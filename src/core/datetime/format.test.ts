/*
 * Runs tables of inputs through the reading and writing of dates, then through the arithmetic that
 * starts from today. Expected texts are local time, and the inputs carry no zone except for one
 * missing date, so the machine's zone does not matter. Tests that need today freeze the clock
 * first, since writing without a date and reading a time alone both use the current moment.
 */
import {
  addDaysToDate,
  addMonthsToDate,
  checkDateCompare,
  dateText,
  formatDateTimeToString,
  formatDateToString,
  formatDayDateTimeToString,
  formatTimeToString,
  readDate,
  substractMonthsFromDate,
  writeDate,
} from './format';

const at = (text: string) => jest.useFakeTimers({ now: new Date(text) });
afterEach(() => jest.useRealTimers());

test.each([
  ['2024-06-07', '06/07/2024 12:00 AM'],
  ['2024-06-07T14:07:00', '06/07/2024 2:07 PM'],
  ['2024-06-07 09:05', '06/07/2024 9:05 AM'],
  ['03/25/2024 3:05 PM', '03/25/2024 3:05 PM'],
  [new Date(2024, 0, 2, 0, 30), '01/02/2024 12:30 AM'],
  [null, 'Invalid date'],
  ['', 'Invalid date'],
  ['0001-01-01T00:00:00', 'Invalid date'],
  ['0001-01-01T00:00:00Z', 'Invalid date'],
  ['soon', 'Invalid date'],
])('%p is written %s', (input, expected) => {
  expect(formatDateTimeToString(input)).toBe(expected);
});

test('a missing date is not taken for today', () =>
  expect(['2024-06-07T14:07:00', undefined, null, 'soon'].map(dateText)).toEqual(['06/07/2024', '', '', '']));

test('nothing stands for now', () => {
  at('2024-03-05T09:05:00');
  expect([formatDateToString(), formatTimeToString()]).toEqual(['03/05/2024', '9:05 AM']);
});

test.each([
  ['3/7/2025', 'MM/DD/YYYY', false, '2025-03-07 00:00'],
  ['3/7/2025', 'MM/DD/YYYY', true, null],
  ['12 AM', 'hh:mm A', false, '2024-03-05 00:00'],
  ['2:30 pm', 'h:mm A', false, '2024-03-05 14:30'],
  ['14:30', ['h:mm A', 'HH:mm'], true, '2024-03-05 14:30'],
  ['2:30 PM', ['h:mm A', 'HH:mm'], true, '2024-03-05 14:30'],
  ['later', 'h:mm A', false, null],
  ['0001-01-01T00:00:00', 'YYYY-MM-DD HH:mm', false, null],
])('%s read by %s (strict: %s) is %s', (text, pattern, strict, expected) => {
  at('2024-03-05T09:05:00');
  const read = readDate(text, pattern, { strict });
  // Strict reading refuses 3/7/2025 because MM and DD want two digits. A failed read is null,
  // which && passes on unwritten.
  expect(read && writeDate(read, 'YYYY-MM-DD HH:mm')).toBe(expected);
});

test('months end where they end, and counts are read from their leading digits', () => {
  at('2024-01-31T10:00:00');
  expect(addMonthsToDate(1)).toBe('2024-02-29');
  expect(substractMonthsFromDate('2')).toBe('2023-11-30');
  // The fraction is cut off, so -1.9 moves one day back; a text without digits counts as 0 and
  // leaves today.
  expect([addDaysToDate('1 day'), addDaysToDate(-1.9), addDaysToDate('soon')]).toEqual([
    '2024-02-01',
    '2024-01-30',
    '2024-01-31',
  ]);
});

test('a span is written with its end', () => {
  // The end carries no date: 23:45 plus 30 minutes reads 12:15 AM, though that is the next day.
  expect(formatDayDateTimeToString('2024-03-05T23:45:00', 30, 1)).toBe('Tuesday 03/05/2024 11:45 PM - 12:15 AM');
  expect(formatDayDateTimeToString('2024-03-05T08:00:00', '2', 2)).toBe('Tuesday 03/05/2024 8:00 AM - 10:00 AM');
  expect(formatDayDateTimeToString('2024-03-05T08:00:00')).toBe('Tuesday 03/05/2024 8:00 AM - 8:00 AM');
});

test('only what can be read lies before now', () => {
  at('2024-03-05T09:05:00');
  // A date alone is its local midnight, so today already lies before 9:05.
  expect(['2024-03-05', '2024-03-06', 'soon'].map((date) => checkDateCompare(date))).toEqual([
    true,
    undefined,
    undefined,
  ]);
});
