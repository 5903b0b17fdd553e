/**
 * Push messages on phones. The service is loaded when first used: a build without its configuration files works,
 * only without push.
 */
import { PermissionsAndroid, Platform } from 'react-native';
import type { PushMessaging } from './messagingTypes';

async function service() {
  // eslint-disable-next-line @typescript-eslint/no-require-imports -- loaded at the first use, not with the app
  const kit = require('@react-native-firebase/messaging') as typeof import('@react-native-firebase/messaging');
  return { kit, device: kit.getMessaging() };
}

/** Android asks since version 13. */
async function askOnAndroid(): Promise<boolean> {
  if (Number(Platform.Version) < 33) return true;
  const answer = await PermissionsAndroid.request(PermissionsAndroid.PERMISSIONS.POST_NOTIFICATIONS, {
    title: 'Notification Permission',
    message: 'This app needs notification permissions to receive alerts',
    buttonPositive: 'OK',
  });
  if (answer !== PermissionsAndroid.RESULTS.GRANTED) console.log('Notification permission denied');
  return answer === PermissionsAndroid.RESULTS.GRANTED;
}

async function askOnIos(): Promise<boolean> {
  const { kit, device } = await service();
  const answer = await kit.requestPermission(device, { alert: true, badge: true, sound: true });
  const { AUTHORIZED, PROVISIONAL } = kit.AuthorizationStatus;
  const granted = answer === AUTHORIZED || answer === PROVISIONAL;
  if (!granted) console.log('User has not granted notification permissions');
  return granted;
}

export const messaging: PushMessaging = {
  askPermission: () => (Platform.OS === 'ios' ? askOnIos() : askOnAndroid()),

  getToken: async () => {
    const { kit, device } = await service();
    return kit.getToken(device);
  },

  onTap: (listener) => {
    let stop: (() => void) | undefined;
    let stopped = false;
    const start = async () => {
      const { kit, device } = await service();
      if (stopped) return;
      // An iPhone's is the service's own and looks like an alert's.
      const idOf = (messageId = '') => (Platform.OS === 'ios' ? '' : messageId);
      const tell = ({ messageId, data }: { messageId?: string; data?: object }) =>
        listener({ id: idOf(messageId), data });
      stop = kit.onNotificationOpenedApp(device, (tapped) => {
        tell(tapped);
        // The kit keeps it as the one that started the app, too: read once, it doesn't open for whoever signs in next.
        kit.getInitialNotification(device).catch((error) => console.log('Notifications:', error));
      });
      const first = await kit.getInitialNotification(device);
      if (first && !stopped) tell(first);
    };
    start().catch((error) => console.log('Notifications:', error));
    return () => {
      stopped = true;
      stop?.();
    };
  },

  subscribeToTopic: async (topic) => {
    const { kit, device } = await service();
    await kit.subscribeToTopic(device, topic);
  },

  unregister: async () => {
    const { kit, device } = await service();
    await kit.deleteToken(device);
  },
};
