import { ActionSheetIOS, Alert } from 'react-native';
import { drawAlert, drawToast } from './drawnDialogs';
import { type AlertRequest, alertText, type MenuRequest } from './dialogRequests';
import { openOverlay } from './overlays';

/** The phone's own dialogs: they come up over an open modal, where ours could not on iOS. */
export const showAlert = (alert: AlertRequest): void =>
  // The phone's own can't be closed from here.
  alert.until
    ? drawAlert(alert)
    : Alert.alert(alert.title, alertText(alert), alert.buttons, { cancelable: alert.cancelable });

export const showMenu = ({ title, about, options, destructive, cancel = 'Cancel', onClose }: MenuRequest): void => {
  // Draws nothing, only hears of the session's end. Forgotten with the answer: closing a menu that is gone ends the app.
  const forget = openOverlay(
    'screen',
    () => null,
    () => {
      ActionSheetIOS.dismissActionSheet();
      onClose(undefined);
    },
  );
  ActionSheetIOS.showActionSheetWithOptions(
    {
      title,
      message: about,
      options: [...options, cancel],
      cancelButtonIndex: options.length,
      destructiveButtonIndex: destructive,
    },
    (index) => {
      forget();
      onClose(index < options.length ? index : undefined);
    },
  );
};

export const showToast = drawToast;
