import type { ScrollViewProps } from 'react-native';

export interface RefreshProps {
  refreshing: boolean;
  onRefresh: () => void;
}

export interface RefreshScrollViewProps extends ScrollViewProps, RefreshProps {}
