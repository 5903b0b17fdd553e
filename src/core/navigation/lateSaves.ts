/** Saves that ended after their form was left, for the lists behind it. */
import type { RouteName } from './routeNames';

interface Screen {
  isFocused(): boolean;
  addListener(event: 'focus', listener: () => void): () => void;
}

const listeners = new Set<(form: string) => void>();

/** Something may have been saved that no screen has shown yet. */
export const tellLateSave = (form: string): void => [...listeners].forEach((listener) => listener(form));

/** Calls back when one of these forms did that: at once, or when the screen is back in front. Gives the way to stop. */
export function onLateSave(screen: Screen, forms: readonly RouteName[], action: () => void): () => void {
  let isBehind = false;
  const listener = (form: string) => {
    if (!(forms as readonly string[]).includes(form)) return;
    if (screen.isFocused()) action();
    else isBehind = true;
  };
  listeners.add(listener);
  const stop = screen.addListener('focus', () => {
    if (isBehind) action();
    isBehind = false;
  });
  return () => {
    listeners.delete(listener);
    stop();
  };
}
