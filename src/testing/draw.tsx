import { render } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { OverlayHost } from '../core/ui/over/OverlayHost';

const phone = {
  frame: { x: 0, y: 0, width: 390, height: 844 },
  insets: { top: 47, bottom: 34, left: 0, right: 0 },
};

const onPhone = (drawn: ReactNode) => (
  <SafeAreaProvider initialMetrics={phone}>
    {drawn}
    <OverlayHost />
  </SafeAreaProvider>
);

/** Draws widgets as the app's root does, with the alerts, menus and banners over them. */
export function draw(drawn: ReactNode = null) {
  const view = render(onPhone(drawn));
  return { redraw: (next: ReactNode) => view.rerender(onPhone(next)), close: view.unmount };
}
