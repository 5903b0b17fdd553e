/**
 * Texts kept on the phone. Everything goes through here, so that the session token is never found in the
 * ordinary store, whoever asks for it.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { secureText } from './secureText';
import { keptWithSession, TOKEN } from './sessionKeys';

const INSTALLED = 'installed:key';

let firstRun: Promise<void> | undefined;

/** iOS keeps protected entries when the app is removed: a new install must not find the last owner's session. */
const forgetFormerInstall = () =>
  (firstRun ??= (async () => {
    if (await AsyncStorage.getItem(INSTALLED)) return;
    await secureText.remove(TOKEN);
    await AsyncStorage.setItem(INSTALLED, 'yes');
  })().catch((error) => {
    firstRun = undefined;
    throw error;
  }));

async function place(key: string) {
  if (!keptWithSession.includes(key))
    return { read: AsyncStorage.getItem, write: AsyncStorage.setItem, remove: AsyncStorage.removeItem };
  await forgetFormerInstall();
  return secureText;
}

export const store = {
  read: async (key: string): Promise<string | null> => (await place(key)).read(key),
  /** A missing value is removed, not written as the text "undefined". */
  write: async (key: string, text: string | null | undefined): Promise<void> =>
    text == null ? (await place(key)).remove(key) : (await place(key)).write(key, text),
  remove: async (key: string): Promise<void> => (await place(key)).remove(key),
};

/** For tests: the next read behaves like the first after a start. */
export const forgetFirstRun = () => {
  firstRun = undefined;
};
