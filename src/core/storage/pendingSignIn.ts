/**
 * A sign-in stores its session before its last step: a code, a new password or the profile may still follow. Until
 * the signed-in screens open, a restart must not take that session for a finished one.
 */
import { getloggedInUserToken, storeToken } from './records';
import { store } from './store';

const KEY = 'signInPending:key';

/**
 * The mark comes first: an app that ends in between has a mark without a session, never the reverse. The profile of
 * whoever was signed in before goes: it must never stand in for the newcomer's.
 */
export async function storeUnfinishedSession(token: string): Promise<void> {
  await store.write(KEY, 'yes');
  await store.remove('userInfo');
  await storeToken(token);
}

export const finishSignIn = async (): Promise<void> => {
  try {
    await store.remove(KEY);
  } catch (error) {
    console.log(error);
  }
};

/** The stored session, unless its sign-in was left half way. */
export const finishedSession = async (): Promise<string | false> => {
  const token = await getloggedInUserToken();
  return token && !(await store.read(KEY)) ? token : false;
};
