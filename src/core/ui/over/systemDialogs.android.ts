import { ToastAndroid } from 'react-native';

/**
 * Ours, for the system's own alert gets lost: one asked for while another app is in front never shows, and a newer one
 * closes it unanswered.
 */
export { drawAlert as showAlert, drawMenu as showMenu } from './drawnDialogs';

export const showToast = (text: string): void => ToastAndroid.show(text, ToastAndroid.SHORT);
