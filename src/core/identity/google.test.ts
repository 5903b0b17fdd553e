import { GoogleSignin } from '@react-native-google-signin/google-signin';
import { leaveGoogle } from './google';

test('without a connection the next person on this phone still chooses an account of their own', async () => {
  jest.mocked(GoogleSignin.revokeAccess).mockRejectedValueOnce(new Error('offline'));
  // The rejection still comes out after the sign-out, so it is swallowed here to let the check
  // run.
  await leaveGoogle().catch(() => {});
  expect(GoogleSignin.signOut).toHaveBeenCalledTimes(1);
});
