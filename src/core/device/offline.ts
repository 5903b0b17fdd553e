import NetInfo from '@react-native-community/netinfo';

/** Only when that is certain: a phone that can't tell, or hasn't tried the internet yet, counts as connected. */
export const isOffline = (): Promise<boolean> =>
  NetInfo.fetch().then(
    ({ isConnected }) => isConnected === false,
    () => false,
  );
