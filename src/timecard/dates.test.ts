/*
 * Pins how the time card's texts are read, rewritten and compared, using fixed dates so that no
 * result depends on the day of the run. The tables probe the edges: noon and midnight, seconds, a
 * reversed span and the one-hour limits.
 */
import {
  compareDateTime,
  convertDateTimeTo24HourFormat,
  formatDateTimeToString,
  getDateFormat,
  getDayFromDate,
  isLaterCard,
  isOfYesterday,
  timeDifference,
  timeDifferenceHours,
} from './dates';

// The digits are the same in all four, so neither "Z" nor "+09:00" may shift the hour.
test.each(['2025-03-07 14:05:00', '2025-03-07T14:05:00', '2025-03-07T14:05:00Z', '2025-03-07T14:05:00+09:00'])(
  '%s is read by its digits',
  (text) => {
    expect(formatDateTimeToString(text)).toBe('03/07/2025 2:05 PM');
    expect(getDayFromDate(formatDateTimeToString(text))).toBe('Friday');
    // The pattern passed in does not set the form of the result, which has the month first and
    // seconds added.
    expect(getDateFormat(text, 'YYYY-MM-DD HH:mm')).toBe('03/07/2025 14:05:00');
  },
);

// 12 AM becomes hour 00 and 12 PM stays 12; a one-digit hour and a small "am" are read as well.
test.each([
  ['03/07/2025 12:30 AM', '2025-03-07 00:30:00'],
  ['03/07/2025 12:30 PM', '2025-03-07 12:30:00'],
  ['03/07/2025 9:05 am', '2025-03-07 09:05:00'],
  ['03/07/2025 09:05 PM', '2025-03-07 21:05:00'],
])('%s is sent as %s', (entered, sent) => {
  expect(convertDateTimeTo24HourFormat(entered)).toBe(sent);
});

test('the earlier time comes out as 1, what cannot be read as 0', () => {
  const [one, other] = ['2025-03-07 14:05:00', '2025-03-07 14:06:00'];
  expect([
    compareDateTime(one, other),
    compareDateTime(other, one),
    compareDateTime(one, one),
    compareDateTime(one, 'soon'),
  ]).toEqual([1, -1, 0, 0]);
});

// The text drops seconds and stops at "0m", while the number keeps fraction and sign: an end one
// hour early gives "0m" but -1. Days are not split off, hence "26h 5m".
test.each([
  ['03/07/2025 22:35:00', '8h 30m', 8.5],
  ['03/07/2025 16:05:00', '2h', 2],
  ['03/07/2025 14:50:00', '45m', 0.75],
  ['03/07/2025 14:05:30', '0m', 30 / 3600],
  ['03/08/2025 16:10:00', '26h 5m', 26 + 5 / 60],
  ['03/07/2025 13:05:00', '0m', -1],
])('until %s it is %s', (end, text, hours) => {
  expect(timeDifference('03/07/2025 14:05:00', end)).toBe(text);
  expect(timeDifferenceHours('03/07/2025 14:05:00', end)).toBeCloseTo(hours);
});

// A new date is not enough, more than an hour must have passed too: 23:50 to 00:40 is 50 minutes,
// to 00:55 it is 65.
test.each([
  ['2025-03-07 14:05', '2025-03-07 23:59', false],
  ['2025-03-07 23:50', '2025-03-08 00:40', false],
  ['2025-03-07 23:50', '2025-03-08 00:55', true],
  ['2025-03-07 14:05', '2025-03-08 06:55', true],
])('what was picked at %s is of yesterday at %s: %s', (since, now, expected) =>
  expect(isOfYesterday(since, new Date(now))).toBe(expected),
);

// Ten minutes between 2:05 PM and 14:15 pass as rounding; a card without a start is never a later
// one.
test.each([
  ['2025-03-07 14:15:00', '03/07/2025 2:05 PM', false],
  ['2025-03-08 07:00:00', '03/07/2025 2:05 PM', true],
  [null, '03/07/2025 2:05 PM', false],
])('a time card begun at %s is a later one than that of %s: %s', (begun, entered, isLater) => {
  expect(isLaterCard(begun, entered)).toBe(isLater);
});
