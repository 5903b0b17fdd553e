/**
 * In a browser the address never shows where the app is: route parameters hold people's records and sessions. A link
 * is read once at the start and taken out of the address at once.
 */
import { useEffect } from 'react';
import { navigationRef } from '../../core/navigation/navigationRef';
import { stateOfLink } from './links';

export const startLinks = { initialState: stateOfLink(window.location.pathname), linking: undefined };

interface NavigatorState {
  type?: string;
  index?: number;
  routes: { state?: unknown }[];
}

/** How many screens lie under the one that is shown, through all navigators. */
function depthOf(state: NavigatorState | undefined): number {
  if (!state) return 0;
  const index = state.index ?? 0;
  return (state.type === 'stack' ? index : 0) + depthOf(state.routes[index]?.state as NavigatorState | undefined);
}

const depthShown = () => depthOf(navigationRef.getRootState() as NavigatorState | undefined);

/**
 * The browser's back button does what a phone's does. The history holds one entry for each screen to go back to, and
 * nothing about the screens themselves, so a signed-out session can't be paged back to.
 */
export function useBrowserBack() {
  useEffect(() => {
    window.history.replaceState({ depth: 0 }, '', '/');
    let depth = 0;
    let ownSteps = 0;

    const follow = () => {
      const shown = depthShown();
      for (; depth < shown; depth++) window.history.pushState({ depth: depth + 1 }, '', '/');
      if (depth > shown) {
        ownSteps++;
        window.history.go(shown - depth);
        depth = shown;
      }
    };

    const onPop = (event: PopStateEvent) => {
      if (ownSteps > 0) {
        ownSteps--;
        return;
      }
      const wanted = (event.state as { depth?: number } | null)?.depth ?? 0;
      const before = depth;
      depth = wanted;
      for (let step = before; step > wanted && navigationRef.canGoBack(); step--) navigationRef.goBack();
      // A screen that refuses to be left keeps its entry; a way forward that no longer exists is taken back.
      follow();
    };

    window.addEventListener('popstate', onPop);
    const stop = navigationRef.addListener('state', follow);
    return () => {
      window.removeEventListener('popstate', onPop);
      stop();
    };
  }, []);
}
