/*
 * Pins the exact wording of schedule entries, as a service shows them and as a log does. Spaces
 * count, including the two that stay at the end when no day follows.
 */
import type { ServiceScheduleEntry } from '../core/types/careTracker';
import { logScheduleText, scheduleText } from './scheduleText';

const entry = (fields: Partial<ServiceScheduleEntry>) =>
  ({ schTypeId: 1, adminDate: '2025-03-07T00:00:00', ...fields }) as ServiceScheduleEntry;

const NO_DATE = '0001-01-01T00:00:00';
const adhocDate = '2025-03-07 14:30:00';
const march = { scheduleRangeStart: '2025-03-01T00:00:00', scheduleRangeEnd: '2025-03-31T00:00:00' };

// A fixed time wins over a shift name, and a shift name over schTime. A shift name is ignored for
// type -1, and a date range shows its range even if a time is set.
test.each<[string, Partial<ServiceScheduleEntry>]>([
  ['01:05 PM  (03/07/2025)', { scheduleTime: '13:05', shiftName: 'Morning' }],
  ['12:15 AM  (03/07/2025)', { scheduleTime: '00:15' }],
  ['Morning  (03/07/2025)', { shiftName: 'Morning', schTime: '08:00' }],
  ['08:00 AM  (03/07/2025)', { schTime: '08:00' }],
  ['Not Specified  (03/07/2025)', {}],
  ['Not Specified  (03/07/2025)', { schTypeId: -1, shiftName: 'Morning' }],
  ['03/07/2025 02:30 pm  ', { schTypeId: 5, adhocDate }],
  ['As Needed  (03/07/2025)', { schTypeId: 0 }],
  ['As Needed  ', { schTypeId: 0, adhocDate: NO_DATE, adminDate: NO_DATE }],
  ['1 - 31 Mar', { schTypeId: 7, scheduleTime: '09:00', ...march }],
])('the service shows an entry as "%s"', (text, fields) => {
  expect(scheduleText(entry(fields))).toBe(text);
});

const shift = { shiftStartTime: '07:00', shiftEndTime: '15:00' };

// Shift hours follow the shift's name but not a fixed time. For a date range this text gives no
// dates; chartingScheduleText adds them.
test.each<[string, Partial<ServiceScheduleEntry>]>([
  ['02:05 PM', { scheduleTime: '14:05', shiftName: 'Morning', ...shift }],
  ['Morning | 07:00 AM - 03:00 PM', { shiftName: 'Morning', ...shift }],
  ['3/7/2025 02:30 PM', { schTypeId: 5, adhocDate }],
  ['3/7/2025 02:30 PM', { schTypeId: 5, adhocDate: '2025-03-07T14:30:00' }],
  ['', { schTypeId: 5, adhocDate: 'soon' }],
  ['As Needed', { schTypeId: 0 }],
  ['Not Specified', { schTypeId: 7, ...march }],
])('a log shows its entry as "%s"', (text, fields) => {
  expect(logScheduleText(entry(fields))).toBe(text);
});
