import type { ComponentType, JSXElementConstructor } from 'react';
import type { ScreenNavigation } from '../base/screenBase';

/** What the screens outside the class chain use of the navigation kit. */
export type ShellNavigation = Pick<ScreenNavigation, 'navigate' | 'reset' | 'goBack' | 'canGoBack' | 'isFocused'>;

export interface ShellScreenProps<Params extends object = Record<string, unknown>> {
  navigation: ShellNavigation;
  route: { params?: Params };
}

/** The navigation kit can't name what each screen makes of its parameters. */
export const asScreen = (screen: JSXElementConstructor<never>) => screen as unknown as ComponentType<object>;

/** Every screen draws its own header. In a browser it is as high as the window, so that its lists scroll, not the page. */
export const stackOptions = { headerShown: false, cardStyle: { flex: 1 } } as const;
