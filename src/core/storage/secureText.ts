/** The phone's protected store. */
import * as SecureStore from 'expo-secure-store';

/**
 * expo-secure-store accepts only letters, digits, ".", "-" and "_" in a key, so a name like
 * "clientId:key" would be refused here.
 */
export const secureText = {
  read: (key: string): Promise<string | null> => SecureStore.getItemAsync(key),
  write: (key: string, text: string): Promise<void> => SecureStore.setItemAsync(key, text),
  remove: (key: string): Promise<void> => SecureStore.deleteItemAsync(key),
};
