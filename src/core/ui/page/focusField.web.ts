import type { View } from 'react-native';
import { focusOn } from '../../hooks/focusOn';
import { openLayers } from '../over/openLayers';

/** The field, not its input: on a phone that would bring up the keyboard. A window that is open now keeps the focus. */
export function focusField(field: View): void {
  const place = field as unknown as HTMLElement;
  const focus = () => {
    if (!place.contains(document.activeElement)) focusOn(place);
  };
  if (openLayers.count() === 0) return focus();
  const stop = openLayers.listen(() => {
    if (openLayers.count() > 0) return;
    stop();
    // A window that closes hands the focus back to where it was before.
    requestAnimationFrame(focus);
  });
}
