/*
 * Gives NetInfo's `fetch` set answers to see when `checkInternetConnectivity` resolves and which
 * text it rejects with.
 */
import NetInfo from '@react-native-community/netinfo';
import { checkInternetConnectivity } from './network';

const reports = (isConnected: boolean | null, isInternetReachable: boolean | null) =>
  jest.spyOn(NetInfo, 'fetch').mockResolvedValue({ isConnected, isInternetReachable } as never);

test('a connection is enough; with neither sign the text to show is handed on', async () => {
  // Null stands for a phone that hasn't tried the internet yet; the connection alone must do.
  reports(true, null);
  await expect(checkInternetConnectivity()).resolves.toBeUndefined();
  reports(false, false);
  await expect(checkInternetConnectivity()).rejects.toThrow('You are not connected to the Internet');
  await expect(checkInternetConnectivity({ errorMessage: 'Offline' })).rejects.toThrow('Offline');
});
