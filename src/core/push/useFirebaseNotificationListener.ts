import { useEffect, useState } from 'react';
import { endpoints } from '../config/endpoints';
import { jsonHeaders, send } from '../http/send';
import { navigate } from '../navigation/navigationRef';
import { getloggedInUserInfo } from '../storage/records';
import { openLayers } from '../ui/over/openLayers';
import { messaging } from './messaging';
import { tapTarget, type Notification } from './tapTarget';

const TOPIC = 'fcm_FirebaseNotifiction_default_channel';

/** A notification's text may name the people served, so the console gets only its id and channel. */
function open(notification: Notification): void {
  console.log('Notification opened:', notification.id, notification.data?.channelId);
  const target = tapTarget(notification);
  if (!target) return;
  openLayers.closeAll();
  navigate(target.route, target.params);
}

/** The server sends to this device from now on. */
async function register(token: string): Promise<void> {
  const profile = await getloggedInUserInfo();
  const answer = await send({
    method: 'POST',
    url: `${endpoints.baseUrl}/api/user/addpntoken/`,
    headers: jsonHeaders,
    body: { staffId: profile ? profile.loginId : undefined, token },
  });
  console.log('Push registration:', answer.failed ? answer.failed.message : answer.status);
}

/**
 * Push messages for the signed-in person, for as long as the view that uses this is there. A message that arrives
 * while the app is in front changes nothing; only a tap leads somewhere.
 */
export function useFirebaseNotificationListener() {
  const [token, setToken] = useState('');

  useEffect(() => {
    let isHere = true;
    let stopListening = () => {};
    const setUp = async () => {
      if (!(await messaging.askPermission()) || !isHere) return;
      stopListening = messaging.onTap(open);
      const issued = await messaging.getToken();
      if (!issued || !isHere) return;
      setToken(issued);
      await register(issued);
    };
    setUp().catch((error) => console.log('Push set-up:', error));
    return () => {
      isHere = false;
      stopListening();
    };
  }, []);

  return {
    token,
    subscribeToTopic: async () => {
      await messaging.subscribeToTopic(TOPIC);
      console.log('Subscribed to topic!');
    },
    unregister: messaging.unregister,
  };
}
