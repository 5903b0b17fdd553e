import { ActionSheetIOS, Alert } from 'react-native';
import { drawToast } from './drawnDialogs';
import type { AlertRequest, MenuRequest } from './dialogRequests';

/** The phone's own dialogs: they come up over an open modal, where ours could not on iOS. */
export const showAlert = ({ title, message, buttons, cancelable }: AlertRequest): void =>
  Alert.alert(title, message, buttons, { cancelable });

export const showMenu = ({ title, options, destructive, cancel = 'Cancel', onClose }: MenuRequest): void =>
  ActionSheetIOS.showActionSheetWithOptions(
    { title, options: [...options, cancel], cancelButtonIndex: options.length, destructiveButtonIndex: destructive },
    (index) => onClose(index < options.length ? index : undefined),
  );

export const showToast = drawToast;
