/**
 * In a browser the address never shows where the app is: route parameters hold people's records and sessions. A link
 * is read once at the start and taken out of the address at once.
 */
import { useEffect } from 'react';
import { closeDrawer, navigationRef } from '../../core/navigation/navigationRef';
import { openLayers } from '../../core/ui/over/openLayers';
import { stateOfLink } from './links';

export const startLinks = { initialState: stateOfLink(window.location.pathname), linking: undefined };

interface NavigatorState {
  type?: string;
  index?: number;
  routes: { state?: unknown }[];
  /** The drawer's: it has an entry of its own while the menu is open. */
  history?: { type: string; status?: string }[];
}

const isMenuOpen = ({ type, history }: NavigatorState) =>
  type === 'drawer' && history?.some((entry) => entry.type === 'drawer' && entry.status === 'open') === true;

/** How many screens lie under what is shown, through all navigators. An open menu lies over its screen. */
function depthOf(state: NavigatorState | undefined): number {
  if (!state) return 0;
  const index = state.index ?? 0;
  return (
    (state.type === 'stack' ? index : Number(isMenuOpen(state))) +
    depthOf(state.routes[index]?.state as NavigatorState | undefined)
  );
}

const rootState = () => navigationRef.getRootState() as NavigatorState | undefined;
const depthShown = () => depthOf(rootState()) + openLayers.count();

const hasOpenMenu = (state: NavigatorState | undefined): boolean =>
  !!state && (isMenuOpen(state) || hasOpenMenu(state.routes[state.index ?? 0]?.state as NavigatorState | undefined));

/** As on a phone: first what lies over the screen, then the menu, then the screen itself. Work under way stays. */
function stepBack() {
  if (openLayers.count() > 0) openLayers.closeTop();
  else if (hasOpenMenu(rootState())) closeDrawer();
  else if (navigationRef.canGoBack()) navigationRef.goBack();
}

/**
 * The browser's back button does what a phone's does. The history holds one entry for each step to go back, and
 * nothing about the screens themselves, so a signed-out session can't be paged back to.
 */
export function useBrowserBack() {
  useEffect(() => {
    window.history.replaceState({ depth: 0 }, '', '/');
    let depth = 0;
    /** The history moves a moment after it is told to. Until then nothing else may change it. */
    let isMoving = false;

    const follow = () => {
      if (isMoving) return;
      const shown = depthShown();
      for (; depth < shown; depth++) window.history.pushState({ depth: depth + 1 }, '', '/');
      if (depth > shown) {
        isMoving = true;
        window.history.go(shown - depth);
        depth = shown;
      }
    };

    /** One at a time: a layer is gone only after the next drawing. */
    const goBack = (steps: number) => {
      if (steps > 0) {
        stepBack();
        setTimeout(goBack, 0, steps - 1);
        return;
      }
      // A screen that refuses to be left keeps its entry; a way forward that no longer exists is taken back.
      isMoving = false;
      follow();
    };
    /** Also after a move of its own: the person may have gone further back meanwhile. */
    const onPop = (event: PopStateEvent) => {
      const wanted = (event.state as { depth?: number } | null)?.depth ?? 0;
      const steps = depth - wanted;
      depth = wanted;
      isMoving = true;
      goBack(steps);
    };

    window.addEventListener('popstate', onPop);
    const stops = [navigationRef.addListener('state', follow), openLayers.listen(follow)];
    return () => {
      window.removeEventListener('popstate', onPop);
      stops.forEach((stop) => stop());
    };
  }, []);
}
