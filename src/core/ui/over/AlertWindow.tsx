import { type PropsWithChildren, useEffect } from 'react';
import { Keyboard } from 'react-native';
import { FullWindowOverlay } from 'react-native-screens';

/**
 * Above whatever is open: iOS shows no modal that is laid beside another, and whoever waits for the answer would wait
 * for ever. The keyboard would still cover it.
 */
export function AlertWindow({ children }: PropsWithChildren) {
  useEffect(() => Keyboard.dismiss(), []);
  return <FullWindowOverlay>{children}</FullWindowOverlay>;
}
