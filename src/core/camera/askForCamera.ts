/*
 * Gets permission for the camera, asking the system only if it isn't granted yet and may still be
 * asked for. Once it may not, the dialog offers the way to the settings.
 */
import { Camera } from 'expo-camera';
import { Linking } from 'react-native';
import { alertDialog } from '../ui';

const openSettings = () => void Linking.openSettings().catch((error: unknown) => console.log('Settings:', error));

/** True once the camera may be used. Otherwise the person has been told why not. */
export async function askForCamera(): Promise<boolean> {
  try {
    const before = await Camera.getCameraPermissionsAsync();
    if (before.granted) return true;
    if (before.canAskAgain) {
      const answer = await Camera.requestCameraPermissionsAsync();
      if (!answer.granted) alertDialog('Permission denied');
      return answer.granted;
    }
    alertDialog('Permission Blocked', 'Allow camera access from settings', [
      { text: 'Cancel', style: 'cancel' },
      { text: 'Open Settings', onPress: openSettings },
    ]);
  } catch {
    alertDialog('Something went wrong. Please try again.');
  }
  // Reached after the blocked dialog, which isn't waited for, and after an error; a later call
  // checks the permission afresh.
  return false;
}
