import { getUniqueDeviceID } from '../../core/device';
import { RequestFailure } from '../../core/http/requestFailure';
import { finishedSession, finishSignIn, storeUnfinishedSession } from '../../core/storage/pendingSignIn';
import {
  getloggedInUserInfo,
  storeClientIdLastLogin,
  storeClientLogoLastLogin,
  storeCompanyCodeLastLogin,
} from '../../core/storage/records';
import { confirm } from '../../core/ui/over/dialogs';
import type { UserInfo } from '../../core/userInfo';
import { readProfile } from '../signIn/profile';
import { API } from '../signIn/requests';
import type { SessionLink } from './links';

const nameOf = ({ firstName, lastName }: UserInfo) =>
  [firstName, lastName].filter(Boolean).join(' ') || 'another person';

/** Nobody loses a running session to a link without a word. */
async function mayReplace(newcomer: UserInfo): Promise<boolean> {
  if (!(await finishedSession())) return true;
  const current = (await getloggedInUserInfo()) || {};
  if (current.loginId !== undefined && current.loginId === newcomer.loginId) return true;
  return confirm('Switch account?', `${nameOf(current)} is signed in. Continue as ${nameOf(newcomer)}?`, {
    ok: 'Switch',
    cancel: 'Stay signed in',
  });
}

/**
 * Any page or app can open a link, so its session counts only once the server has told whose it is. A refused one
 * changes nothing. Tells whether the session was taken over, and fails when the server can't be asked.
 */
export async function registerUserByToken({ token, companyCode }: SessionLink): Promise<boolean> {
  // The way back from the medication app: the person stays where they were, with what they had typed.
  if ((await finishedSession()) === token) return false;
  let profile: UserInfo;
  try {
    const answer = await API.getUserProfileWithTimeZones(token);
    if (answer.status !== 200) return false;
    profile = readProfile(answer.data) || {};
  } catch (error) {
    if (error instanceof RequestFailure && error.response) return false;
    throw error;
  }
  const { data: organisations } = await API.getRegisteredKeysByDeviceId(await getUniqueDeviceID());
  if (!(await mayReplace(profile))) return false;
  const organisation = Array.isArray(organisations) && organisations.find((row) => row.facilityCode === companyCode);
  if (organisation) {
    await storeCompanyCodeLastLogin(organisation.facilityCode);
    await storeClientLogoLastLogin(organisation.logo || '');
    await storeClientIdLastLogin(organisation.clientId);
  }
  await storeUnfinishedSession(token);
  await finishSignIn();
  return true;
}
