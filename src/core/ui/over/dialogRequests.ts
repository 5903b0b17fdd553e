export interface AlertButton {
  text: string;
  style?: 'default' | 'cancel' | 'destructive';
  onPress?: () => void;
}

export interface AlertRequest {
  title: string;
  message?: string;
  buttons: AlertButton[];
  /** The back button or a tap outside closes it, with no button's operation. */
  cancelable: boolean;
  onDismiss?: () => void;
  /** It stays when the session ends, for it tells why. */
  outlivesSession?: boolean;
}

export interface MenuRequest {
  title?: string;
  options: readonly string[];
  /** The option drawn as a warning. */
  destructive?: number;
  /** The text of the entry that only closes. */
  cancel?: string;
  onClose: (index: number | undefined) => void;
}
