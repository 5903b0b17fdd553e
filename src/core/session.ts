/** The end of a session. It needs no screen: one may have closed by the time a request of its is refused. */
import { endpoints } from './config/endpoints';
import { jsonHeaders, send } from './http/send';
import { leaveGoogle } from './identity';
import { resetTo } from './navigation/navigationRef';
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

/**
 * Ends the session on the phone, whatever the server says. The remembered organisation stays, so that its sign-in
 * screen opens next.
 */
export async function signOut(): Promise<void> {
  console.log('logout');
  endSessionOverlays();
  // Read to its end before it is removed; then nobody waits for the server, so signing out works offline, too.
  void endDeviceSession(await getloggedInUserToken());
  await removeToken().catch((error) => console.log(error));
  await finishSignIn();
  void leaveIdentityProvider().catch((error) => console.log(error));
  const [accessCode, clientId, clientLogo] = [await getCompanyId(), await getClientId(), await getClientLogo()];
  if (accessCode && clientId && clientLogo) {
    resetTo('Login', { accessCode, clientId, clientLogo, companyName: 'Login Information' });
  } else {
    resetTo('UpdateRegistrationKeys');
  }
}
