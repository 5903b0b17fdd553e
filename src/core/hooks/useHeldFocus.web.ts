import { type RefObject, useLayoutEffect } from 'react';
import type { View } from 'react-native';

/** On a phone a text field would bring up the keyboard. */
const TEXT = 'input, textarea, iframe';

/** For whoever works with the keyboard alone: where they were when something came over a screen they are again after it. */
export function useHeldFocus(isCovered: boolean, cover?: RefObject<View | null>): void {
  useLayoutEffect(() => {
    if (!isCovered) return;
    const held = document.activeElement;
    (cover?.current as unknown as HTMLElement | null | undefined)?.focus();
    return () => {
      // What was covered can't be reached before it is drawn again.
      requestAnimationFrame(() => {
        if (held instanceof HTMLElement && !held.matches(TEXT)) held.focus({ preventScroll: true });
      });
    };
  }, [isCovered, cover]);
}
