import NetInfo from '@react-native-community/netinfo';
import { useCallback, useState } from 'react';

/** Either sign is enough: a phone can be connected before it has tried the internet. */
async function isOnline(): Promise<boolean> {
  const { isConnected, isInternetReachable } = await NetInfo.fetch();
  return isConnected === true || isInternetReachable === true;
}

/** Rejects, with the text to show, when there is no connection. */
export async function checkInternetConnectivity({ errorMessage = '' } = {}): Promise<void> {
  try {
    if (!(await isOnline())) throw new Error(errorMessage || 'You are not connected to the Internet');
  } catch (error) {
    console.log('checkInternetConnectivity', error);
    throw error;
  }
}

export const isInternetReachableFunc = (): Promise<boolean> => isOnline().catch(() => false);

/** The connection as last asked for; false before the first time. */
export function useNetwork() {
  const [isConnected, setIsConnected] = useState(false);
  const checkConnection = useCallback(async () => setIsConnected(await isInternetReachableFunc()), []);
  return { isConnected, checkConnection };
}
