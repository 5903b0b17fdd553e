/*
 * Checks how a schedule's time of day picks one of three shifts, one of which runs past midnight.
 * An empty id in a row means that no shift fits, as for 15:00, the bound between Day and Evening.
 */
import type { ServiceScheduleEntry } from '../core/types/careTracker';
import { shiftAround } from './serviceLogRules';

const shifts = [
  { id: 1, name: 'Day', startTime: '07:00', endTime: '15:00' },
  { id: 2, name: 'Evening', startTime: '15:00:00', endTime: '22:00:00' },
  { id: 3, name: 'Night', startTime: '22:00', endTime: '06:00' },
];

test.each([
  [{ scheduleTime: '14:59' }, 1],
  [{ scheduleTime: '15:00' }, ''],
  [{ scheduleTime: '23:30' }, 3],
  [{ scheduleTime: '05:59' }, 3],
  [{ scheduleTime: '06:30' }, ''],
  [{ scheduleTime: '' }, ''],
  // Of another day: only the time of day counts.
  [{ schTypeId: 5, adhocDate: '2020-01-31 16:10:00', scheduleTime: '08:00' }, 2],
  [{ schTypeId: 5, adhocDate: null }, ''],
])('the schedule %j lies in shift %j', (schedule, shiftId) => {
  // The row is spread last, so its own `schTypeId` of 5 replaces the default of 1.
  expect(shiftAround({ schTypeId: 1, ...schedule } as ServiceScheduleEntry, shifts).shiftId).toBe(shiftId);
});
