import * as Application from 'expo-application';
import * as SecureStore from 'expo-secure-store';
import { Platform } from 'react-native';

const KEY = 'deviceId';

/** iOS gives a new id after each install, so the first one is kept where it outlives the app. */
async function keptId(): Promise<string> {
  const kept = await SecureStore.getItemAsync(KEY);
  if (kept) return kept;
  const id = (await Application.getIosIdForVendorAsync()) ?? '';
  if (id) await SecureStore.setItemAsync(KEY, id);
  return id;
}

let asked: Promise<string> | undefined;

/** The servers tie the registered agencies to this id. */
export const uniqueId = (): Promise<string> =>
  (asked ??= (Platform.OS === 'ios' ? keptId() : Promise.resolve(Application.getAndroidId())).catch((error) => {
    asked = undefined;
    throw error;
  }));
