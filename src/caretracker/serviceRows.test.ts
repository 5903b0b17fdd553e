/*
 * Checks which headings a service row falls under, what text its chip carries and how the chip
 * looks. The chip cases start from a weekly timing without shift, time or dates and override
 * single fields.
 */
import type { ServiceRow, ServiceTiming } from '../core/types/careTracker';
import { categories, checkAndDisplayShift, chipLook } from './serviceRows';

const timing = (fields: Partial<ServiceTiming>): ServiceTiming => ({
  scheduleType: 1,
  serviceTime: '',
  serviceShift: '',
  adhocDate: null,
  isDueBy: false,
  isProvided: false,
  isChartingAllowed: false,
  scheduleRangeStart: null,
  scheduleRangeEnd: null,
  ...fields,
});

// Type 20 moves between headings with its outcome, and outcome 2 leaves it under All alone, as
// does the unlisted type 200. The text '7' has to match like the number 7.
test.each([
  [{ typeId: 90 }, ['All', 'Medical']],
  [{ typeId: 20, outcomeTypeId: 0 }, ['All', 'PCP']],
  [{ typeId: 20, outcomeTypeId: 1 }, ['All', 'Behavioral']],
  [{ typeId: 20, outcomeTypeId: 2 }, ['All']],
  [{ typeId: 2669 }, ['All', 'PCP']],
  [{ typeId: '7' as unknown as number }, ['All', 'Daily Living']],
  [{ typeId: -1 }, ['All', 'Others']],
  [{ typeId: 200 }, ['All']],
])('the categories of %j', (row, titles) => {
  expect(categories.filter(({ holds }) => holds(row as ServiceRow)).map(({ title }) => title)).toEqual(titles);
});

// The cases fix the precedence: as needed and ad hoc ignore shift and time, a shift beats a time,
// and a time beats the range. Dates are written day first, so 7/3/2025 is 7 March.
test.each<[string, Partial<ServiceTiming>]>([
  ['As Needed', { scheduleType: 0, serviceShift: 'Morning' }],
  ['7/3/2025 02:30 pm', { scheduleType: 5, adhocDate: '2025-03-07T14:30:00', serviceTime: '09:00AM' }],
  ['7/3/2025 02:30 pm', { scheduleType: 5, adhocDate: '2025-03-07 14:30:00' }],
  ['Morning', { serviceShift: 'Morning', serviceTime: '09:00AM' }],
  ['09:00AM', { scheduleType: 7, serviceTime: '09:00AM', scheduleRangeStart: '2025-03-01T00:00:00' }],
  [
    '1 - 7 Mar',
    { scheduleType: 7, scheduleRangeStart: '2025-03-01T00:00:00', scheduleRangeEnd: '2025-03-07T00:00:00' },
  ],
  ['Not specified', {}],
])('a chip says "%s"', (text, fields) => {
  expect(checkAndDisplayShift(timing(fields))).toBe(text);
});

// The flag for charting matters to a date range alone: a weekly timing is open although the flag
// is false.
test.each([
  ['provided', { scheduleType: 7, isProvided: true }],
  ['open', { scheduleType: 7, isChartingAllowed: true }],
  ['closed', { scheduleType: 7 }],
  ['provided', { isProvided: true }],
  ['open', {}],
])('a chip looks %s', (look, fields) => {
  expect(chipLook(timing(fields))).toBe(look);
});
