/*
 * Runs the care tracker's rules as plain functions, with no screen or server. The time of day is
 * passed in as text, so no result depends on when the tests run. The window cases vary one night
 * shift; the later ones cover stored filters, the order of services and the limits for readings.
 */
import type { ServiceRow, ServiceTiming } from '../core/types/careTracker';
import { careWindow, chosenFilters, orderServices, readingLimits } from './careTrackerRules';
import { initialState } from './screenState';

const night = { date: '3/5/2024', shiftId: 3, startTime: '22:00', endTime: '06:00' };

// At 08:00 the night that ended at 06:00 still counts: 360 plus 120 minutes is 480, and the bound
// is included. Only a day that is moved gets the padded spelling; the chosen one stays "3/5/2024".
test.each([
  ['a night shift that has not ended', night, '05:30:00', '03/04/2024 22:00', '3/5/2024 06:00'],
  ['a night that is still written up', night, '08:00:00', '03/04/2024 22:00', '3/5/2024 06:00'],
  [
    'a shift around the clock begun anew',
    { ...night, startTime: '07:00', endTime: '06:59' },
    '07:00:00',
    '3/5/2024 07:00',
    '03/06/2024 06:59',
  ],
  ['a night shift to come', night, '23:00:00', '3/5/2024 22:00', '03/06/2024 06:00'],
  ['a day shift', { ...night, startTime: '06:00', endTime: '22:00' }, '05:30:00', '3/5/2024 06:00', '3/5/2024 22:00'],
  [
    'the whole day, in its own spelling',
    { ...night, shiftId: 0, startTime: '12:00AM', endTime: '11:59PM' },
    '05:30:00',
    '3/5/2024 12:00AM',
    '3/5/2024 11:59PM',
  ],
  ['a month’s first night', { ...night, date: '03/01/2024' }, '01:00:00', '02/29/2024 22:00', '03/01/2024 06:00'],
])('%s', (_case, chosen, now, startDate, endDate) => {
  expect(careWindow(chosen, now)).toEqual({ startDate, endDate });
});

// A stored id of -1 means no choice, just like a missing filter.
test.each([
  [[], [0, 0, 0, 0]],
  [{ selectedLocation: { data: { currentId: -1 } }, selectedIndividual: { id: 12 } }, [0, 12, 0, 0]],
  [{ selectedLocation: { data: { currentId: 44 } }, selectedAssignedto: { id: 1 } }, [44, 0, 1, 0]],
  [{ selectedGroupActivity: { id: 61 } }, [0, 0, 0, 61]],
])('the stored filters %j ask for program, resident, assignee and activity %j', (stored, ids) => {
  const { programId, residentId, assignedTo, serviceId } = chosenFilters(stored);
  expect([programId, residentId, assignedTo, serviceId]).toEqual(ids);
});

test('services keep their order, and their times run from early to late', () => {
  const service = (id: number, ...times: string[]) =>
    ({ id, timings: times.map((serviceTime) => ({ serviceTime, scheduleType: 1 }) as ServiceTiming) }) as ServiceRow;
  // Sorted as text, "01:00PM" would come first; as minutes the times are 540, 735 and 780. A
  // service without times passes through unchanged.
  const ordered = orderServices([service(12, '01:00PM', '12:15PM', '09:00AM'), service(3)]);
  expect(ordered).toEqual([service(3), service(12, '09:00AM', '12:15PM', '01:00PM')]);
});

// A limit of 0 counts as missing, so the pulse falls back to 100. toMatchObject compares the named
// limits only.
test.each([
  [
    { tempUpperVal: 99.1, pulseUpperVal: 0, weightLowerVal: 3.9 },
    { tempUpperVal: 99.1, pulseUpperVal: 100, weightLowerVal: 3.9 },
  ],
  [{}, { systolicBPUpperVal: 155, bloodSugerLowerVal: 70, o2LowerVal: 95 }],
  [{ o2LowerVal: 90 }, { o2LowerVal: 90 }],
])('with the range %j the limits are %j', (range, limits) => {
  expect(readingLimits(range, { ...initialState, o2LowerVal: 95 })).toMatchObject(limits);
});
