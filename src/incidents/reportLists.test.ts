/*
 * Pins down the edges of the report lookups and time conversions: which ids match, what an empty
 * or missing list gives, and which texts count as a time. The lookups run on small literal lists.
 * The conversions run in tables of input and expected text, under a clock held still because one
 * of them writes today's date.
 */
import * as lists from './reportLists';
import { convertTime12to24WithDate, convertTimeToDateObject } from './reportTimes';

/**
 * Neither ascending nor in the order asked for below, so a result that followed "12, 15" would
 * fail.
 */
const staff = [{ id: 15 }, { id: 12 }, { id: 7 }];

test('ids in a text are looked up as numbers, in the order of the list', () => {
  expect(lists.getStaffByID('12, 15', staff)).toEqual([{ id: 15 }, { id: 12 }]);
  expect(lists.getStaffByID('12a', staff)).toEqual([{ id: 12 }]);
  expect(lists.getStaffByID('99', staff)).toEqual([]);
  expect([lists.getStaffByID(' ', staff), lists.getStaffByID('12', null)]).toEqual(['', []]);
  expect(lists.getStaffBySingleID('7', staff)).toEqual({ id: 7 });
  // The "x" becomes NaN, which equals no role. The role '3' stays out because the ids are numbers
  // and are compared without conversion.
  expect(lists.filterByIds('3,x,5', [{ role: 5 }, { role: '3' }, { role: 3 }])).toEqual([{ role: 5 }, { role: 3 }]);
  expect(lists.filterByIds(undefined, [{ role: 5 }])).toEqual([]);
});

test('reviews are told apart by who wrote them, notifications by their type', () => {
  const reviews = [{ staffId: '12' }, { staffId: 7 }];
  expect(lists.filterByStaffId(reviews, 12)).toEqual([{ staffId: '12' }]);
  expect(lists.filterByStaffIdOwnReports(reviews, 12)).toEqual([{ staffId: 7 }]);
  expect([lists.compareStaffIdWithUpdatedBy(reviews, 7), lists.compareStaffIdWithUpdatedBy(null, 7)]).toEqual([
    true,
    false,
  ]);
  // Unlike the lookups by staff or section, the type is compared strictly, so 3 does not find '3'.
  expect(lists.getNotificationByTypeID(3, [{ typeId: '3' }])).toEqual([]);
  expect(lists.isSectionIdPresent(2, [{ sectionId: '2' }])).toBe(true);
  expect([3, 6, '3', 1, undefined].map(lists.checkReportStatusValid)).toEqual([false, false, false, true, true]);
});

test('a program is found at any depth', () => {
  const tree = [{ id: 1, children: [{ id: 2, children: [{ id: 3, children: null }] }] }, { id: 4 }];
  expect(lists.searchInResponse<{ id: number; children?: never[] | null }>(tree as never, 3)?.id).toBe(3);
  // The 7 is a place on the parent and an id on the child, so mixing up the two keys would show.
  const byPlace = [{ id: 1, place: 7, children: [{ id: 7, place: 9 }] }];
  expect(lists.searchInResponse<{ id: number; place: number }>(byPlace, 9, ({ place }) => place)?.id).toBe(7);
  expect(lists.searchInResponse([], 3)).toBeNull();
  expect(() => lists.searchInResponse({} as never, 3)).toThrow('not an array');
});

describe('times for the services', () => {
  // Months count from 0, so 5 is June and today reads 06/03/2024 in the table below.
  beforeAll(() => jest.useFakeTimers({ now: new Date(2024, 5, 3, 12) }));
  afterAll(() => jest.useRealTimers());

  test.each([
    ['9:05 PM', '06/03/2024 21:05'],
    ['9:05pm', '06/03/2024 21:05'],
    ['1:05 AM', '06/03/2024 1:05'],
    ['12:15 AM', '06/03/2024 00:15'],
    ['12:15 PM', '06/03/2024 12:15'],
    ['06/01/2024 21:30', '06/01/2024 21:30'],
    ['06/01/2024 3:05', '06/01/2024 3:05'],
    ['21:30', null],
    ['6/3/2024 21:30', null],
    ['', null],
  ])('%s', (text, written) => expect(convertTime12to24WithDate(text)).toBe(written));

  test.each([
    ['06/03/2024 9:30 PM', '2024-06-03T21:30:00Z'],
    ['06/03/2024', '2024-06-03T00:00:00Z'],
    ['06/03/2024 21:30', '2024-06-03T21:30:00Z'],
    ['soon', 'Invalid date'],
  ])('%s as a date', (text, written) => expect(convertTimeToDateObject(text)).toBe(written));
});
