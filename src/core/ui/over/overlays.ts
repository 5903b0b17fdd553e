import { type ReactNode, useSyncExternalStore } from 'react';

/** `screen`: covers the app until answered. `notice`: lies over everything and lets taps through. */
type OverlayPlace = 'screen' | 'notice';

interface Overlay {
  id: number;
  place: OverlayPlace;
  node: ReactNode;
  /** Tells its owner that the session's end has closed it. Without this it stays. */
  onSessionEnd?: () => void;
}

let open: readonly Overlay[] = [];
let lastId = 0;
const listeners = new Set<() => void>();

const change = (next: readonly Overlay[]) => {
  open = next;
  listeners.forEach((listener) => listener());
};

/** Draws something in the overlay host, from anywhere in the app, until `close` is called. */
export function openOverlay(
  place: OverlayPlace,
  draw: (close: () => void) => ReactNode,
  onSessionEnd?: () => void,
): () => void {
  lastId += 1;
  const id = lastId;
  const close = () => change(open.filter((overlay) => overlay.id !== id));
  change([...open, { id, place, node: draw(close), onSessionEnd }]);
  return close;
}

/** Menus and questions name the people served; the next person at the device must not read them. */
export function endSessionOverlays(): void {
  const ended = open.filter(({ onSessionEnd }) => onSessionEnd);
  change(open.filter(({ onSessionEnd }) => !onSessionEnd));
  ended.forEach(({ onSessionEnd }) => onSessionEnd?.());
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
