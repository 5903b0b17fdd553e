import type { ScrollViewProps } from 'react-native';

export interface RefreshProps {
  refreshing: boolean;
  onRefresh: () => void;
}

export interface RefreshButtonProps extends RefreshProps {
  /** Without its word, at the end of a line. */
  isSmall?: boolean;
}

export interface RefreshScrollViewProps extends ScrollViewProps, RefreshProps {}
