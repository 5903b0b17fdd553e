import { Linking } from 'react-native';
import { siblingLink, siblingStorePage } from '../update/stores';

/** Hands the session to the medication app; without that app on the phone its store page opens. */
export async function openSiblingApp(session: string, companyCode: string): Promise<void> {
  try {
    if (!siblingLink) throw new Error('no app to open');
    await Linking.openURL(`${siblingLink}://Login/${encodeURIComponent(session)}/${encodeURIComponent(companyCode)}`);
  } catch {
    // The failure quotes the link, and with it the session.
    await Linking.openURL(siblingStorePage).catch(() => console.log('The store did not open'));
  }
}
