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
  /** Of one action. */
  width?: number;
  enabled?: boolean;
  children: ReactNode;
}
