/*
 * Runs `getDateByTimezone` against a small made-up profile and compares the finished texts, then
 * holds the zone table against moment's own data. The profile ties a staff member, a resident and
 * two programs to zones, so the expected hour shows which lookup won.
 */
import moment from 'moment-timezone';
import { TIMEZONES } from '../constants/timezones';
import { getDateByTimezone } from './zones';

/**
 * The zone under test belongs to program 9, which staff member 5 leads to. Location 4 keeps zone
 * 12, so a result by location can't be mistaken for one by staff.
 */
const inZone = (timeZoneId: number) => ({
  staffOhids: [{ staffId: 5, ohId: 9 }],
  residentLocations: [{ residentId: 12, locationId: 4 }],
  ohTimezones: [
    { ohId: 9, locationId: 3, timeZoneId },
    { ohId: 10, locationId: 4, timeZoneId: 12 },
  ],
});
const date = '2024-01-15 09:30';

// Texts are read as New York time: 09:30 in January is 14:30 UTC, which is 06:30 in zone 7. The
// abbreviation is fixed text from the table, so January shows PDT too. Ids 98 and 0 match no
// entry, so the time stays in New York and nothing follows it.
test.each([
  [date, 7, '01/15/2024 06:30 AM PDT'],
  [date, 8, '01/15/2024 07:30 AM MST'],
  [date, 69, '01/15/2024 08:15 PM NPT'],
  [date, 98, '01/15/2024 09:30 AM'],
  [date, 0, '01/15/2024 09:30 AM'],
  ['2024-07-15 09:30', 8, '07/15/2024 06:30 AM MST'],
  ['2024-01-15T09:30:59', 7, '01/15/2024 06:30 AM PDT'],
  [new Date('2024-01-15T14:30:00Z'), 7, '01/15/2024 06:30 AM PDT'],
  ['abc', 7, ''],
  ['0001-01-01T00:00:00', 7, ''],
  ['', 7, false],
])('%s in zone %i is %s', (time, zone, expected) => {
  expect(getDateByTimezone({ date: time, staffId: 5 }, inZone(zone))).toBe(expected);
});

test.each([
  ['the resident’s location', { residentId: 12 }, '08:30 AM CDT'],
  ['a named zone before any other', { staffId: 5, tzid: 16 }, '09:30 AM EDT'],
  ['an unknown staff member, who keeps the resident from being looked up', { staffId: 6, residentId: 12 }, '09:30 AM'],
  ['a program without a zone, which keeps the location from counting', { ohId: 77, locationId: 4 }, '09:30 AM'],
  ['a location', { locationId: 4 }, '08:30 AM CDT'],
  ['no abbreviation', { staffId: 5, isAbbr: false }, '06:30 AM'],
])('the zone by %s', (_, place, expected) => {
  expect(getDateByTimezone({ date, outputFormat: 'hh:mm A', ...place }, inZone(7))).toBe(expected);
});

test('before the profile has loaded, times show in the servers’ zone', () => {
  expect(getDateByTimezone({ date, staffId: 5 }, {})).toBe('01/15/2024 09:30 AM');
  expect(getDateByTimezone({ date, residentId: 5 }, undefined)).toBe('01/15/2024 09:30 AM');
});

test('every zone of the servers is known', () => {
  expect(TIMEZONES.filter(({ value }) => !moment.tz.zone(value))).toEqual([]);
  expect(TIMEZONES).toHaveLength(97);
});
