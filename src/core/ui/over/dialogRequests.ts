export interface AlertButton {
  text: string;
  style?: 'default' | 'cancel' | 'destructive';
  onPress?: () => void;
}

export interface AlertRequest {
  title: string;
  message?: string;
  /** Which record it is about, as `whichOne` says it: on a line of its own. */
  about?: string;
  buttons: AlertButton[];
  /** The back button or a tap outside closes it, with no button's operation. */
  cancelable: boolean;
  onDismiss?: () => void;
  /** It stays when the session ends, for it tells why. */
  outlivesSession?: boolean;
  /** The question answers itself by then, and goes. */
  until?: Promise<unknown>;
}

export interface MenuRequest {
  title?: string;
  /** Which record the options are for, as `whichOne` says it. */
  about?: string;
  options: readonly string[];
  /** The option drawn as a warning. */
  destructive?: number;
  /** The text of the entry that only closes. */
  cancel?: string;
  onClose: (index: number | undefined) => void;
}

/** For the phone's own alert, which has one text. */
export const alertText = ({ message, about }: AlertRequest): string | undefined =>
  message && about ? `${message}\n\n${about}` : message || about;
