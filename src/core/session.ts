/** The end of a session. It needs no screen: one may have closed by the time a request of its is refused. */
import { Image } from 'expo-image';
import { endpoints } from './config/endpoints';
import { transfer } from './files/transfer';
import { jsonHeaders, send } from './http/send';
import { forgetUnanswered } from './http/unanswered';
import { leaveGoogle } from './identity';
import { resetTo } from './navigation/navigationRef';
import { otherTabs } from './otherTabs';
import { finishSignIn } from './storage/pendingSignIn';
import {
  getClientId,
  getClientLogo,
  getCompanyId,
  getloggedInUserToken,
  getLoginType,
  removeLoginType,
  removeToken,
} from './storage/records';
import { endSessionOverlays } from './ui/over/overlays';

/** Tells the server that this device's session is over. */
export async function endDeviceSession(session: string | false): Promise<void> {
  const url = `${endpoints.authUrl}/api/v2/device/sign-out`;
  if (session) await send({ method: 'GET', url, headers: jsonHeaders, session });
}

async function leaveIdentityProvider() {
  const isGoogle = (await getLoginType()) === 'Web_Google';
  await removeLoginType();
  if (isGoogle) await leaveGoogle();
}

/** What was looked at and picked is kept on disk; the next person at the phone has no right to it. */
const forgetFiles = async () => {
  transfer.removeAll();
  await Promise.all([Image.clearMemoryCache(), Image.clearDiskCache()]);
};

/**
 * Ends the session on the phone, whatever the server says. The remembered organisation stays, so that its sign-in
 * screen opens next.
 */
export async function signOut(): Promise<void> {
  console.log('logout');
  endSessionOverlays();
  // Read to its end before it is removed; then nobody waits for the server, so signing out works offline, too.
  const session = await getloggedInUserToken();
  void endDeviceSession(session);
  await removeToken().catch((error) => console.log(error));
  forgetUnanswered();
  await finishSignIn();
  if (session) otherTabs.tellEnd(session);
  void leaveIdentityProvider().catch((error) => console.log(error));
  void forgetFiles().catch((error) => console.log(error));
  const [accessCode, clientId, clientLogo] = [await getCompanyId(), await getClientId(), await getClientLogo()];
  if (accessCode && clientId && clientLogo) {
    resetTo('Login', { accessCode, clientId, clientLogo, companyName: 'Login Information' });
  } else {
    resetTo('UpdateRegistrationKeys');
  }
}

/** Signs out together with another tab of the same session. Gives the way to stop. */
export const followSignOuts = () =>
  otherTabs.onEnd(async (ended) => {
    if ((await getloggedInUserToken()) === ended) await signOut();
  });
