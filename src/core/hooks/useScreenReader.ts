import { useSyncExternalStore } from 'react';
import { AccessibilityInfo } from 'react-native';

let isOn = false;
let changes: { remove: () => void } | undefined;
/** Every row of a long list asks: the phone is asked once for all of them. */
const listeners = new Set<() => void>();

const hear = (now: boolean) => {
  isOn = now;
  listeners.forEach((tell) => tell());
};

function listen(tell: () => void) {
  listeners.add(tell);
  if (!changes) {
    changes = AccessibilityInfo.addEventListener('screenReaderChanged', hear);
    AccessibilityInfo.isScreenReaderEnabled().then(hear, () => {});
  }
  return () => {
    listeners.delete(tell);
    if (listeners.size > 0) return;
    changes?.remove();
    changes = undefined;
  };
}

/** Whether the phone reads the screen aloud. */
export const useScreenReader = (): boolean => useSyncExternalStore(listen, () => isOn);
