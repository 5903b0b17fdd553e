/*
 * Pins down the helpers of ./utilities with small tables of inputs and expected results. Three
 * groups cover clock time validation, spans and ages, and lists and texts. The age and past-day
 * checks depend on the current time, so that test freezes the clock, and a hook after each test
 * gives the real one back.
 */
import {
  addIsSelectedBit,
  calculateAgeFromDB,
  calculateTechniqueRelativeSpan,
  checkDateCompare,
  getChildren,
  getFirstCharFromString,
  getRestrictiveProceduresIds,
  getSelectedItems,
  getTimeDifferenceinHours,
  getTimeDifferenceinMints,
  getTimeMints,
  validateStartEndTime,
} from './utilities';

// Without this the frozen clock of the spans test would leak into whatever runs after it.
afterEach(() => void jest.useRealTimers());

const FORMAT = 'Invalid time format';
const ORDER = 'End time cannot be earlier than start time';
// Equal times pass, because an end is refused when it is strictly earlier. 11:30 PM to 12:15 AM
// fails since both count as one day, with no rollover past midnight.
test.each([
  ['09:05 AM', '04:10 PM', null],
  ['09:05 AM', '09:05 AM', null],
  ['9:05 am', '10:00 AM', null],
  ['12:15 AM', '01:00 AM', null],
  ['11:30 PM', '12:15 AM', ORDER],
  ['', '12:15 AM', FORMAT],
  ['Select Time', '12:15 AM', FORMAT],
  ['13:05 PM', '04:10 PM', FORMAT],
  [null, undefined, FORMAT],
])('from %s to %s: %s', (start, end, error) => {
  expect(validateStartEndTime(start, end)).toMatchObject({ isValid: error === null, error });
});

test('spans and ages', () => {
  jest.useFakeTimers({ now: new Date('2025-03-07T09:05:00') });
  const [from, to] = ['2025-03-07T08:00:00', '2025-03-07T10:15:00'];
  expect([getTimeDifferenceinHours(from, to), getTimeDifferenceinMints(from, to)]).toEqual([2, 15]);
  // Truncation and remainder keep the sign: -135 minutes give -2 hours and -15 minutes.
  expect([getTimeDifferenceinHours(to, from), getTimeDifferenceinMints(to, from)]).toEqual([-2, -15]);
  expect(getTimeMints('9:05 AM', '1:00 PM')).toBe(235);
  // On the frozen 7 March 2025 a birthday today already counts (62), while one tomorrow does not
  // (61).
  expect(['1963-03-07', '1963-03-08', '1963-02-09'].map(calculateAgeFromDB)).toEqual([62, 61, 62]);
  // An unreadable date becomes NaN, and NaN compares as false.
  expect(['2025-03-06', '2025-03-08', 'soon'].map(checkDateCompare)).toEqual([true, false, false]);
  expect(calculateTechniqueRelativeSpan({ hours: '1', minutes: 2, seconds: 3 })).toBe(3723);
  // A zero counts as unset here, so { hours: 0 } gives undefined and not 0.
  expect([{ seconds: 30 }, { hours: 0 }, null].map(calculateTechniqueRelativeSpan)).toEqual([30, undefined, undefined]);
});

test('lists and texts', () => {
  const picked = { id: 1, isSelected: true };
  expect(getSelectedItems([picked, null, { id: 2, isSelected: false }])).toEqual([picked]);
  expect(getSelectedItems(undefined)).toEqual([]);
  expect(addIsSelectedBit([{ id: 1 }])).toEqual([{ id: 1, isSelecetd: false }]);
  expect(getChildren([{ id: 1 }, { id: '1' }, { id: 2 }], 1)).toHaveLength(2);
  expect(getRestrictiveProceduresIds([{ enumId: 3 }, { enumId: 5 }])).toBe('3,5');
  // One word gives its first two letters, several give initials cut to two. Other characters are
  // dropped first, so O'Hara is one word and 42 leaves nothing.
  expect(['grace', 'Grace M. Lee', "O'Hara", '42', ''].map((name) => getFirstCharFromString(name))).toEqual([
    'GR',
    'GM',
    'OH',
    '',
    '',
  ]);
});
