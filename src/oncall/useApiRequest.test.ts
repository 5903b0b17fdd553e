/*
 * Drives the hook with promises that the test settles by hand, so that answers can arrive in the
 * opposite order to the requests.
 */
import { act, renderHook } from '@testing-library/react-native';
import { useApiRequest } from './useApiRequest';

type Answer = { status: number; data: string; statusText: string };

test('of two requests only the later one counts, whichever answers first', async () => {
  const answers: ((answer: Answer) => void)[] = [];
  const ask = (_program: number) => new Promise<Answer>((answer) => answers.push(answer));
  const { result } = renderHook(() => useApiRequest(ask));
  const answer = (at: number, data: string) => act(async () => answers[at]({ status: 200, data, statusText: '' }));
  // Both requests start in this order, so `answers[0]` belongs to 7 and `answers[1]` to 9.
  act(() => void [7, 9].map((program) => result.current.request(program)));
  await answer(1, 'Willow Court');
  await answer(0, 'Maple House');
  expect(result.current).toMatchObject({ loading: false, response: 'Willow Court', status: 200 });

  act(() => void [7, 9].map((program) => result.current.request(program)));
  // Index 2 is the earlier request of the second pair. The one at index 3 is still open, so
  // loading must stay on.
  await answer(2, 'Maple House');
  expect(result.current.loading).toBe(true);
});

test('an operation that throws ends as a failure', async () => {
  // The hook logs the failure; the mock keeps that out of the test's output.
  const logged = jest.spyOn(console, 'error').mockImplementation();
  const { result } = renderHook(() => useApiRequest(() => Promise.reject<Answer>(new Error('no way'))));
  await act(async () => expect((await result.current.request()).status).toBeUndefined());
  expect(result.current).toMatchObject({ loading: false, response: null, error: new Error('no way') });
  logged.mockRestore();
});
