/*
 * Checks how a stored filter becomes an alert query and how rows of one resident merge, under a
 * frozen clock that makes the default dates predictable.
 */
import { alertQuery, uniqueResidents } from './alertLists';

// Months count from 0, so 2 is March: the default dates read 2024-3-5.
beforeAll(() => jest.useFakeTimers({ now: new Date(2024, 2, 5, 14, 30) }));
afterAll(() => jest.useRealTimers());

const today = { startDate: '2024-3-5 00:00', endDate: '2024-3-5 23:59', locationId: '', residentId: '', type: '' };

test.each([
  ['nothing stored', null, today],
  ['nothing chosen', { selectedLocation: { data: { currentId: -1 } }, selectedIndividual: { residentId: 0 } }, today],
  ['a start time only', { fromTime: '08:00' }, { ...today, startDate: '2024-3-5 08:00' }],
  [
    'a full filter',
    {
      fromDate: '3/1/2024',
      toDate: '3/4/2024',
      selectedLocation: { data: { currentId: 3 } },
      selectedIndividual: { residentId: 12 },
      selectedAlertType: 'BM',
    },
    { startDate: '3/1/2024 00:00', endDate: '3/4/2024 23:59', locationId: 3, residentId: 12, type: 'BM' },
  ],
])('alerts asked for with %s', (_case, filters, query) => {
  expect(alertQuery(filters)).toEqual(query);
});

// Resident 5 comes with 2 and 3, which makes 5, and keeps the place of its first row, ahead of
// resident 7.
test('a resident of several programs comes once, with the differences added up', () => {
  const row = (residentId: number, DIFF: number) => ({ residentId, residentName: '', DIFF });
  expect(uniqueResidents([row(5, 2), row(7, 1), row(5, 3)])).toEqual([row(5, 5), row(7, 1)]);
});
