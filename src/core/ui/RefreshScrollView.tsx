import { RefreshControl, ScrollView, type ScrollViewProps } from 'react-native';
import { colors } from './tokens';

export interface RefreshScrollViewProps extends ScrollViewProps {
  refreshing: boolean;
  onRefresh: () => void;
}

/** A page that loads anew when it is pulled down. */
export function RefreshScrollView({ refreshing, onRefresh, ...rest }: RefreshScrollViewProps) {
  return (
    <ScrollView
      {...rest}
      refreshControl={<RefreshControl refreshing={refreshing} onRefresh={onRefresh} colors={[colors.accent]} />}
    />
  );
}
