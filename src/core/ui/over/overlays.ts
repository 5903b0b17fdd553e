import { type ReactNode, useSyncExternalStore } from 'react';

/** `screen`: covers the app until answered. `notice`: lies over everything and lets taps through. */
type OverlayPlace = 'screen' | 'notice';

interface Overlay {
  id: number;
  place: OverlayPlace;
  node: ReactNode;
}

let open: readonly Overlay[] = [];
let lastId = 0;
const listeners = new Set<() => void>();

const change = (next: readonly Overlay[]) => {
  open = next;
  listeners.forEach((listener) => listener());
};

/** Draws something in the overlay host, from anywhere in the app, until `close` is called. */
export function openOverlay(place: OverlayPlace, draw: (close: () => void) => ReactNode): () => void {
  lastId += 1;
  const id = lastId;
  const close = () => change(open.filter((overlay) => overlay.id !== id));
  change([...open, { id, place, node: draw(close) }]);
  return close;
}

export const useOverlays = (): readonly Overlay[] =>
  useSyncExternalStore(
    (listener) => {
      listeners.add(listener);
      return () => listeners.delete(listener);
    },
    () => open,
    () => open,
  );
