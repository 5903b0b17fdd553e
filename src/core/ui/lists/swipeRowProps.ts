import type { ReactNode } from 'react';
import type { IconName } from '../theme/icons';

export interface SwipeAction {
  title: string;
  icon?: IconName;
  color?: string;
  onPress: () => void;
}

export interface SwipeRowProps {
  actions: readonly SwipeAction[];
  /** Which record it is, for the menu that stands in for swiping. */
  about?: string;
  /** Of one action. */
  width?: number;
  enabled?: boolean;
  /** One of the actions is under way: until it has ended there is no other. */
  busy?: boolean;
  children: ReactNode;
}
