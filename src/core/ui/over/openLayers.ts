import { noteUncovered } from '../../device/secondTaps';

/** What lies over the screens now, the topmost last. A browser's back button closes it before it leaves a screen. */
interface Layer {
  /** Without it the layer stays until its work is done. */
  close?: () => void;
}

let layers: readonly Layer[] = [];
const listeners = new Set<() => void>();

const change = (next: readonly Layer[]) => {
  layers = next;
  listeners.forEach((listener) => listener());
};

export const openLayers = {
  count: () => layers.length,
  closeTop: () => layers.at(-1)?.close?.(),
  /** For a way on that doesn't begin on the screen, and would open beneath them. */
  closeAll: () => [...layers].reverse().forEach(({ close }) => close?.()),
  /** Gives the way to take it off. */
  add: (layer: Layer): (() => void) => {
    change([...layers, layer]);
    return () => {
      noteUncovered();
      change(layers.filter((other) => other !== layer));
    };
  },
  listen: (listener: () => void): (() => void) => {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  },
};
