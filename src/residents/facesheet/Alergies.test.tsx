/*
 * Checks which addresses the allergy tab asks for and what it then shows, for an agency with plain
 * lists and one with assessments. The stored profile can be made slow to read, to prove that the
 * tab does not choose its source before it knows the agency.
 */
import { act, screen } from '@testing-library/react-native';
import type { ScreenNavigation } from '../../base/screenBase';
import { storeToken, storeUserinfo } from '../../core/storage/records';
import { store } from '../../core/storage/store';
import { draw } from '../../testing/draw';
import { useServices } from '../../testing/services';
import Alergies from './Alergies';

const services = useServices();
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

/**
 * Called under fake timers, so the test's clock decides when it ends.
 */
const wait = (milliseconds: number) => new Promise((resolve) => setTimeout(resolve, milliseconds));

const assessment = ['/main/api/assessment?type=ALLERGY&residentId=12&programId=0'];
const lists = ['/main/api/medication/allergies/12'];

test.each([
  [243, 0, lists, 'Penicillin, Bee stings'],
  [244, 0, assessment, 'Use the epinephrine pen, call 911'],
  [244, 1200, assessment, 'Use the epinephrine pen, call 911'],
])('agency %s, its profile read in %s ms', async (alfId, delay, paths, known) => {
  await storeToken('Bearer T-staff');
  await storeUserinfo({ loginId: 12, alfId });
  // Taken before the spy is set, or the mock would call itself.
  const { read } = store;
  jest.spyOn(store, 'read').mockImplementation(async (key) => {
    if (key === 'userInfo') await wait(delay);
    return read(key);
  });
  // The person's record is read for the header, too, whatever the agency.
  const asked = async () =>
    (await services.requests())
      .filter(({ path }) => path !== '/main/api/v2/resident/12')
      .map(({ path, query }) => [path, new URLSearchParams(query as Record<string, string>)].filter(String).join('?'))
      .sort();

  jest.useFakeTimers();
  draw(
    <Alergies navigation={{} as ScreenNavigation} route={{ key: 'allergies', name: 'Alergies', params: { id: 12 } }} />,
  );
  await act(() => jest.advanceTimersByTimeAsync(400));
  // After 400 ms nothing may have been asked yet, even when the profile is read at once.
  expect(await act(asked)).toEqual([]);
  await act(() => jest.advanceTimersByTimeAsync(500 + delay));
  // `findByText` polls, so it needs the real clock again.
  jest.useRealTimers();
  expect(await screen.findByText(known)).toBeOnTheScreen();
  expect(await act(asked)).toEqual(paths);
});
