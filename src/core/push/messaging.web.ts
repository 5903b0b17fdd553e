/** The servers send to phones only. */
import type { PushMessaging } from './messagingTypes';

export const messaging: PushMessaging = {
  askPermission: async () => false,
  getToken: async () => '',
  onTap: () => () => {},
  subscribeToTopic: async () => {},
  unregister: async () => {},
};
