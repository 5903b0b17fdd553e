/*
 * Adapts ScreenHeader to the props used here, with going back as the default left action.
 */
import type { ReactNode } from 'react';
import type { ScreenNavigation } from '../../base/screenBase';
import { ScreenHeader } from '../../core/ui';

interface Props {
  title: string;
  leftComponent?: ReactNode;
  /** Opens the drawer instead of going back. */
  drawerIcon?: boolean;
  rightComponent?: ReactNode;
  navigation: Pick<ScreenNavigation, 'goBack' | 'openDrawer'>;
}

/**
 * leftComponent replaces only what is drawn on the left; the action handed over still follows
 * drawerIcon.
 */
export const Header = ({ title, leftComponent, drawerIcon, rightComponent, navigation }: Props) => (
  <ScreenHeader
    title={title}
    left={leftComponent ?? (drawerIcon ? 'drawer' : 'back')}
    onLeft={() => (drawerIcon ? navigation.openDrawer() : navigation.goBack())}
    right={rightComponent}
  />
);
