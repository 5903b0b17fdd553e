import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect } from 'react';

/** What the stack and the drawer let a screen close off; its handle's type elsewhere needs none of it. */
export interface SwipedScreen {
  setOptions(options: object): void;
  getParent(): SwipedScreen | undefined;
}

/** Keeps a swipe from the side from leading back or opening the menu. Gives the way to allow it again. */
export function holdSideSwipes(screen: SwipedScreen): () => void {
  const menu = screen.getParent();
  screen.setOptions({ gestureEnabled: false });
  menu?.setOptions({ swipeEnabled: false });
  return () => {
    screen.setOptions({ gestureEnabled: undefined });
    menu?.setOptions({ swipeEnabled: undefined });
  };
}

/** For as long as the component shows. Outside a screen there is nothing to hold. */
export function useSideSwipesHeld(): void {
  const screen = useContext(NavigationContext) as SwipedScreen | undefined;
  useEffect(() => screen && holdSideSwipes(screen), [screen]);
}
