import type { Notification } from './tapTarget';

export interface PushMessaging {
  askPermission: () => Promise<boolean>;
  /** What the servers address this device by; "" where there is no push. */
  getToken: () => Promise<string>;
  /** Tells each tapped notification, also the one that started the app. Gives the way to stop. */
  onTap: (listener: (notification: Notification) => void) => () => void;
  subscribeToTopic: (topic: string) => Promise<void>;
  /** The device can't be reached any more. */
  unregister: () => Promise<void>;
}
