import { Alert, ToastAndroid } from 'react-native';
import { drawAlert, drawMenu } from './drawnDialogs';
import { type AlertRequest, alertText } from './dialogRequests';

/** The system's alert has room for three buttons, and can't be closed from here. */
export const showAlert = (alert: AlertRequest): void =>
  alert.buttons.length > 3 || alert.until
    ? drawAlert(alert)
    : Alert.alert(alert.title, alertText(alert), alert.buttons, {
        cancelable: alert.cancelable,
        onDismiss: alert.onDismiss,
      });

export const showMenu = drawMenu;

export const showToast = (text: string): void => ToastAndroid.show(text, ToastAndroid.SHORT);
