import type { AlertButton, AlertRequest, MenuRequest } from './dialogRequests';
import { showAlert, showMenu, showToast } from './systemDialogs';

export type { AlertButton };

const openAlerts = new Set<object>();

/** The last message without a choice, as long as it is open. */
let openMessage: { words: string; alert: object } | undefined;

/** Whether somebody still has to answer. What goes on behind the alert may have to wait for it. */
export const isAlertOpen = (): boolean => openAlerts.size > 0;

/** For a press on what an alert would cover: there is none, whether it told its end or not. */
export const forgetAlerts = (): void => {
  openAlerts.clear();
  openMessage = undefined;
};

/** A message that must be answered. Without buttons it has one, "OK", and isn't laid over an equal one. */
export function alertDialog(
  title: string,
  message?: string,
  buttons: AlertButton[] = [],
  {
    about,
    cancelable = false,
    onDismiss,
    outlivesSession,
    until,
  }: Partial<Pick<AlertRequest, 'about' | 'cancelable' | 'onDismiss' | 'outlivesSession' | 'until'>> = {},
): void {
  const alert = {};
  const words = JSON.stringify([title, message]);
  const isMessage = buttons.length === 0 && !onDismiss;
  if (isMessage && openMessage?.words === words) return;
  // What a newer one covers is said again.
  openMessage = isMessage ? { words, alert } : undefined;
  const ending = (action?: () => void) => () => {
    openAlerts.delete(alert);
    if (openMessage?.alert === alert) openMessage = undefined;
    action?.();
  };
  openAlerts.add(alert);
  showAlert({
    title,
    message,
    about,
    buttons: (buttons.length > 0 ? buttons : [{ text: 'OK' }]).map((one) => ({ ...one, onPress: ending(one.onPress) })),
    cancelable,
    onDismiss: ending(onDismiss),
    outlivesSession,
    until,
  });
}

/** True when the user chose `ok`. With `until` the question may answer itself: then it closes and gives that answer. */
export const confirm = <T = never>(
  title: string,
  message: string,
  {
    ok = 'Yes',
    cancel = 'Cancel',
    about,
    until,
  }: { ok?: string; cancel?: string; about?: string; until?: Promise<T> } = {},
): Promise<boolean | T> =>
  new Promise((answer) => {
    const buttons: AlertButton[] = [
      { text: cancel, style: 'cancel', onPress: () => answer(false) },
      { text: ok, onPress: () => answer(true) },
    ];
    void until?.then(answer);
    alertDialog(title, message, buttons, { about, until });
  });

/** A short line at the bottom that goes by itself. */
export const toast = (text: string): void => showToast(text);

/** The chosen option's place in the list; nothing when the menu was closed. */
export const actionSheet = (menu: Omit<MenuRequest, 'onClose'>): Promise<number | undefined> =>
  new Promise((answer) => showMenu({ ...menu, onClose: answer }));
