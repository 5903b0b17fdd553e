/** Who is signed in: loaded at the end of every sign-in and at each start. */
import { checkInternetConnectivity } from '../../core/device';
import { errorText } from '../../core/errorText';
import { isEmpty } from '../../core/helpers';
import { RequestFailure, statusOf } from '../../core/http/requestFailure';
import { getloggedInUserInfo, getloggedInUserToken, storeUserinfo } from '../../core/storage/records';
import { store } from '../../core/storage/store';
import type { UserInfo, UserInfoRecord } from '../../core/userInfo';
import { PATIENCE, waitAtMost } from '../../core/wait';
import { API } from './requests';

/** Another sign-in or sign-out has overtaken this one: what it answers concerns nobody any more. */
export class SessionChanged extends Error {}

export const isRefusedSession = (error: unknown): boolean => statusOf(error) === 401;

/** False when the server has none. Fails for the page with which a guest network answers everything. */
export function readProfile(answer: unknown): UserInfo | false {
  if (isEmpty(answer)) return false;
  if (typeof answer !== 'object') throw new Error('The answer is no profile');
  return answer as UserInfo;
}

/**
 * The profile with the agency's own words, if they can be had soon; false when the server has none. Fails when it can't be
 * loaded.
 */
export async function getuserprofile(): Promise<UserInfo | false> {
  await checkInternetConnectivity();
  const session = await getloggedInUserToken();
  try {
    const asked = API.getCustomLabel().catch(() => undefined);
    const profile = await API.getUserProfileWithTimeZones();
    const labels = await waitAtMost(PATIENCE, asked);
    if ((await getloggedInUserToken()) !== session) throw new SessionChanged();
    const person = readProfile(profile.data);
    if (!person) return false;
    const record = { ...person, customLabel: labels?.data };
    // Screens read this copy as soon as they open. When it can't be kept, the fresh profile still counts.
    await storeUserinfo(record).catch((error) => console.log(error));
    return record;
  } catch (error) {
    if (error instanceof RequestFailure && error.response?.stale) throw new SessionChanged();
    console.log('The profile could not be loaded:', errorText(error));
    throw error;
  }
}

/** A profile just loaded is also the stored one. The stored one steps in when the server gave none. */
export async function updateUserContext(profile: UserInfo | false, context: UserInfoRecord): Promise<void> {
  const stored = profile ? undefined : await getloggedInUserInfo();
  context.setLoginUserInfo(profile || (stored && !isEmpty(stored.staffOhids) ? stored : undefined));
}

export async function check(profile: UserInfo | false, context: UserInfoRecord): Promise<void> {
  try {
    if (await store.read('usertoken')) await updateUserContext(profile, context);
  } catch {
    // Whoever asked has the profile and sets it.
  }
}
