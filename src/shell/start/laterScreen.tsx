/**
 * Every screen but the splash. The splash needs none of their code, so it comes up at once and their code is read
 * while it is shown. It waits for them before it opens one: a navigator drawn after its route has opened would
 * never tell its first screen that it is in front.
 */
import type { ComponentType } from 'react';
import { asScreen } from '../navigation';

type Screens = typeof import('./screens');

let screens: Screens;

export async function loadScreens(): Promise<void> {
  screens = await import('./screens');
}

export const laterScreen = (name: keyof Screens) =>
  function LaterScreen(props: object) {
    const Screen: ComponentType<object> = asScreen(screens[name]);
    return <Screen {...props} />;
  };
