/*
 * Drives a probe screen through turnOnTracking and refreshLocation, with the position functions
 * and the dialog mocked. A position that comes must end up both in the state and in the store; one
 * that does not must lead to the settings dialog and leave the known place alone. Whether the
 * dialog was offered is remembered in the module and outlives a test, so the cases that count
 * offers begin with refreshLocation, which resets it.
 */
import { act, waitFor } from '@testing-library/react-native';
import { addressOf, canReadPosition, readPosition } from '../core/location';
import { store } from '../core/storage/store';
import { alertDialog } from '../core/ui/over/dialogs';
import { openProbe } from '../testing/probe';

jest.mock('../core/location');
jest.mock('../core/ui/over/dialogs');

const there = { currentLatitude: 40.1, currentLongitude: -74.2 };
const before = { currentLatitude: 1, currentLongitude: 2, currentLocation: 'Oak Road 1' };

beforeEach(() => {
  // This clears the recorded calls but not the implementations, so the good answers are set again
  // below; otherwise a refusal arranged by one case would last into the next.
  jest.clearAllMocks();
  jest.mocked(canReadPosition).mockResolvedValue(true);
  jest.mocked(readPosition).mockResolvedValue({ latitude: 40.1, longitude: -74.2 });
});

test.each([
  ['with its address', async () => 'Juniper Lane 5', 'Juniper Lane 5'],
  ['with the former address when none is found', async () => undefined, 'Oak Road 1'],
  ['with the former address when the look-up fails', () => Promise.reject(new Error('offline')), 'Oak Road 1'],
])('the position is shown and kept %s', async (_case, lookUp, currentLocation) => {
  jest.mocked(addressOf).mockImplementation(lookUp);
  const { screen } = await openProbe({ locationDefaults: before });
  await act(() => screen.turnOnTracking());
  expect(screen.state.locationDefaults).toEqual({ ...there, currentLocation });
  expect(JSON.parse((await store.read('currentLocation:key')) ?? '')).toEqual({ ...there, currentLocation });
  expect(alertDialog).not.toHaveBeenCalled();
});

test.each([
  ['the permission is refused', () => jest.mocked(canReadPosition).mockResolvedValue(false)],
  ['no position comes', () => jest.mocked(readPosition).mockRejectedValue(new Error('timed out'))],
])(
  'when %s, the settings are offered once, then only to whoever asks, and the known place stays',
  async (_case, arrange) => {
    arrange();
    const { screen } = await openProbe({ locationDefaults: before });
    // The offer comes by a timer after the call, hence the waiting. Comparing all titles also
    // catches any other dialog.
    const offers = (count: number) =>
      waitFor(() =>
        expect(jest.mocked(alertDialog).mock.calls.map(([title]) => title)).toEqual(Array(count).fill('Open settings')),
      );
    await act(async () => screen.refreshLocation());
    await offers(1);
    await act(() => screen.turnOnTracking());
    // An unwanted offer would come late too, so it gets 20 ms to appear before the count is
    // checked again.
    await new Promise((done) => setTimeout(done, 20));
    await offers(1);
    await act(async () => screen.refreshLocation());
    await offers(2);
    expect(screen.state.locationDefaults).toEqual(before);
  },
);

test('a position that fails after its screen has closed asks for nothing', async () => {
  // The promise below puts its own reject function here as soon as it is built, so the test
  // decides when the position fails.
  let fail = (_reason: Error) => {};
  jest.mocked(readPosition).mockReturnValue(new Promise((_done, refuse) => (fail = refuse)));
  const { screen, close } = await openProbe();
  // Not awaited yet: it stays pending until fail is called, which must come after close.
  const tracking = screen.turnOnTracking();
  close();
  await act(async () => {
    fail(new Error('timed out'));
    await tracking;
    await new Promise((done) => setTimeout(done, 20));
  });
  expect(alertDialog).not.toHaveBeenCalled();
});
