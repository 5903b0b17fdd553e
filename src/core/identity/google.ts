/** Google's own sign-in on the phone. The servers exchange its id token for a session. */
import { GoogleSignin } from '@react-native-google-signin/google-signin';
import { settings } from '../config/settings';

const configure = () =>
  GoogleSignin.configure({
    webClientId: settings.googleClientId,
    iosClientId: settings.googleIosClientId,
    offlineAccess: true,
  });

/** Undefined when the person closes the account chooser. */
export async function googleIdToken(): Promise<string | undefined> {
  configure();
  await GoogleSignin.hasPlayServices();
  const { data } = await GoogleSignin.signIn();
  return data?.idToken ?? undefined;
}

/** Takes back the app's access to the account, so that the next person on this phone is asked anew. */
export async function leaveGoogle(): Promise<void> {
  configure();
  try {
    await GoogleSignin.revokeAccess();
  } finally {
    await GoogleSignin.signOut();
  }
}
