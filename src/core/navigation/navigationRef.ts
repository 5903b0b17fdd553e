/** Navigation for code that has no screen at hand. Until the root container is attached, nothing happens. */
import { CommonActions, createNavigationContainerRef, DrawerActions } from '@react-navigation/native';

export const navigationRef = createNavigationContainerRef<Record<string, object | undefined>>();

/** Returns to the route when it lies in the stack already, instead of laying a second copy over it. */
export function navigate(name: string, params?: object): void {
  if (navigationRef.isReady()) navigationRef.navigate(name, params, { pop: true });
}

export function goBack(): void {
  if (navigationRef.isReady() && navigationRef.canGoBack()) navigationRef.goBack();
}

export function openDrawer(): void {
  if (navigationRef.isReady()) navigationRef.dispatch(DrawerActions.openDrawer());
}

interface Resettable {
  reset: (state: { index: number; routes: { name: string; params?: object }[] }) => void;
}

/** Replaces the whole stack of the nearest navigator that has the route. Without a screen's navigation the focused one counts. */
export function resetTo(navigation: Resettable | undefined, name: string, params?: object): void {
  const state = { index: 0, routes: [{ name, params }] };
  if (navigation) navigation.reset(state);
  else if (navigationRef.isReady()) navigationRef.dispatch(CommonActions.reset(state));
}
