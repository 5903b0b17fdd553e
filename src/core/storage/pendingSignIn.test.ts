/*
 * Takes one sign-in from unfinished to finished through the store.
 */
import { finishedSession, finishSignIn, storeUnfinishedSession } from './pendingSignIn';
import { getloggedInUserInfo, storeUserinfo } from './records';

test('a sign-in left half way is no session after a restart; a finished one is', async () => {
  // The profile of an earlier person; storeUnfinishedSession removes it, hence the second false
  // below.
  await storeUserinfo({ loginId: 99 });
  await storeUnfinishedSession('Bearer T-staff');
  expect([await finishedSession(), await getloggedInUserInfo()]).toEqual([false, false]);
  await finishSignIn();
  expect(await finishedSession()).toBe('Bearer T-staff');
});
