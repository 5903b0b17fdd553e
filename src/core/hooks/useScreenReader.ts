import { useSyncExternalStore } from 'react';
import { AccessibilityInfo } from 'react-native';

let isOn = false;

function listen(tell: () => void) {
  const hear = (now: boolean) => {
    isOn = now;
    tell();
  };
  const changes = AccessibilityInfo.addEventListener('screenReaderChanged', hear);
  AccessibilityInfo.isScreenReaderEnabled().then(hear, () => {});
  return () => changes.remove();
}

/** Whether the phone reads the screen aloud. */
export const useScreenReader = (): boolean => useSyncExternalStore(listen, () => isOn);
