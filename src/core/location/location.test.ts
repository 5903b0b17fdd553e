/*
 * Checks the address look-up against a test service and the position reading against a mocked
 * device module. The look-up tests queue an answer with services.next before they call, and the
 * first one then reads back the request that was sent. The reading test depends on a fake clock
 * instead, so no test waits the real 15 seconds.
 */
import * as Location from 'expo-location';
import { useServices } from '../../testing/services';
import { store } from '../storage/store';
import { addressOf, readPosition } from '.';

// Accuracy has to be in the mock, because position.ts reads Accuracy.High as soon as it is loaded.
jest.mock('expo-location', () => ({ getCurrentPositionAsync: jest.fn(), Accuracy: { High: 4 } }));

const services = useServices();
const here = { latitude: 40.5, longitude: -74.25 };

test('the map service is asked for the position and learns nothing of the session', async () => {
  // A stored token makes the check for a missing authorization header mean something.
  await store.write('usertoken', 'Bearer T-ann');
  await services.next({ path: '/geocode', status: 200, body: { results: [{ formatted_address: '1 Main St' }, {}] } });
  expect(await addressOf(here)).toBe('1 Main St');
  const [asked] = await services.requests('/geocode');
  expect(asked.query).toMatchObject({ latlng: '40.5,-74.25' });
  expect(asked.headers).not.toHaveProperty('authorization');
});

test('no result is no address, a refusal is a failure', async () => {
  await services.next({ path: '/geocode', status: 200, body: { results: [] } });
  expect(await addressOf(here)).toBeUndefined();
  await services.next({ path: '/geocode', status: 500 });
  await expect(addressOf(here)).rejects.toThrow('500');
});

test('a reading that does not come within 15 seconds fails', async () => {
  // This promise never settles, so only the timer can end the race.
  jest.mocked(Location.getCurrentPositionAsync).mockReturnValue(new Promise(() => {}));
  jest.useFakeTimers();
  // Not awaited yet: the fake clock stands still until it is advanced below, and waiting here
  // would hang. The fake timers must already be on, as readPosition sets its timer at once.
  const reading = expect(readPosition()).rejects.toThrow('timed out');
  jest.advanceTimersByTime(15000);
  await reading;
  jest.useRealTimers();
});
