import { Linking } from 'react-native';

/** Opens an address outside the app as soon as it is known; none opens nothing. False when it could not be opened. */
export async function openOutside(address: Promise<string | undefined>): Promise<boolean> {
  const known = await address;
  if (!known) return false;
  return Linking.openURL(known).then(
    () => true,
    () => false,
  );
}
