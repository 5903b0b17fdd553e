import { AppState } from 'react-native';

/** Calls back each time the app comes back to the front. Gives the way to stop. */
export function onAppFront(action: () => void): () => void {
  const listener = AppState.addEventListener('change', (state) => {
    if (state === 'active') action();
  });
  return () => listener.remove();
}
