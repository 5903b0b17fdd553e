import type { AlertButton, MenuRequest } from './dialogRequests';
import { showAlert, showMenu, showToast } from './systemDialogs';

export type { AlertButton };

/** A message that must be answered. Without buttons it has one, "OK". */
export function alertDialog(
  title: string,
  message?: string,
  buttons: AlertButton[] = [{ text: 'OK' }],
  { cancelable = false }: { cancelable?: boolean } = {},
): void {
  showAlert({ title, message, buttons: buttons.length > 0 ? buttons : [{ text: 'OK' }], cancelable });
}

/** True when the user chose `ok`. */
export const confirm = (
  title: string,
  message: string,
  { ok = 'Yes', cancel = 'Cancel' }: { ok?: string; cancel?: string } = {},
): Promise<boolean> =>
  new Promise((answer) =>
    alertDialog(title, message, [
      { text: cancel, style: 'cancel', onPress: () => answer(false) },
      { text: ok, onPress: () => answer(true) },
    ]),
  );

/** A short line at the bottom that goes by itself. */
export const toast = (text: string): void => showToast(text);

/** The chosen option's place in the list; nothing when the menu was closed. */
export const actionSheet = (menu: Omit<MenuRequest, 'onClose'>): Promise<number | undefined> =>
  new Promise((answer) => showMenu({ ...menu, onClose: answer }));
