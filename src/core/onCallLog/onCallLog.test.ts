/*
 * Runs the on-call log's filters through the store and checks the helpers of its form. The first
 * two tests mount useFilters on the same key that getOnCallLogFilters reads, so what the hook
 * saves can be read back as the list would read it. The remaining tests call the helpers directly
 * with small values. Only the stored key is shared between tests, and it is removed before each
 * one.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { store } from '../storage/store';
import { getOnCallLogFilters, initialForm, setOnCallLogFilters, useFilters } from './filters';
import { filterStaffByMultipleIds, getFormattedTime, showValidationMessages, validateForm } from './helpers';

const KEY = 'ON_CALL_FILTERS';
beforeEach(() => store.remove(KEY));

test('a screen changes some filters and keeps the others, and the list reads what it stored', async () => {
  expect(await getOnCallLogFilters()).toBeNull();
  await setOnCallLogFilters({ ...initialForm, individuals: [{ residentId: 12, residentName: 'Ann Lee' }] });
  const { result } = renderHook(() => useFilters(KEY));
  // Saving has to wait for the stored record: before that the hook holds initialForm, and the
  // merge would write individuals as null.
  await waitFor(() => expect(result.current.loading).toBe(false));
  await act(() => result.current.saveFilters({ fromDate: '03/05/2024' }));
  expect(await getOnCallLogFilters()).toEqual({
    ...initialForm,
    fromDate: '03/05/2024',
    individuals: [{ residentId: 12, residentName: 'Ann Lee' }],
  });
  await act(() => result.current.clearFilters());
  // Clearing leaves an empty object in the hook and nothing in the store, hence {} beside null.
  expect([result.current.filters, await getOnCallLogFilters()]).toEqual([{}, null]);
});

test('unreadable filters are told to the console and end the loading', async () => {
  const logged = jest.spyOn(console, 'error').mockImplementation();
  // A lone brace is incomplete JSON, so JSON.parse throws inside load, which logs and gives
  // undefined; the hook then keeps initialForm.
  await store.write(KEY, '{');
  const { result } = renderHook(() => useFilters(KEY));
  await waitFor(() => expect(result.current.loading).toBe(false));
  expect(result.current.filters).toEqual(initialForm);
  expect(logged).toHaveBeenCalledWith('Error loading filters', expect.anything());
  logged.mockRestore();
});

test('a call needs its date, time, program, caller and type', () => {
  const call = {
    date: '03/05/2024',
    time: '09:05 AM',
    program: { label: 'West' },
    staffCalling: [{}],
    typeOfCall: [{}],
  };
  expect(validateForm(call)).toBe(true);
  expect(validateForm({ ...call, time: '  ' })).toBe(false);
});

// The last row holds the edge: 0 is falsy, so it is taken as no id at all.
test.each([
  ['3, 7', [3, 7]],
  [7, [7]],
  [0, []],
])('residents by the ids %p', (ids, expected) => {
  const residents = [{ residentId: 3 }, { residentId: 5 }, { residentId: 7 }];
  expect(filterStaffByMultipleIds(residents, ids).map(({ residentId }) => residentId)).toEqual(expected);
});

test('texts of the form', () => {
  expect([getFormattedTime('2024-03-05T09:05:00'), getFormattedTime(''), getFormattedTime('soon')]).toEqual([
    '09:05 AM',
    null,
    null,
  ]);
  // One character over the limit: 1000 - 1001 = -1. The blanks in the next check use up nothing,
  // so all 1000 remain.
  expect(showValidationMessages(1000, 'a'.repeat(1001))).toBe('-1 (Maximum 1000)');
  expect(showValidationMessages(1000, '   ')).toBe('1000 (Maximum 1000)');
});
