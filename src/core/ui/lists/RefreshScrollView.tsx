import { RefreshControl, ScrollView } from 'react-native';
import type { RefreshScrollViewProps } from './refreshProps';
import { colors } from '../theme/tokens';

/** A page that loads anew when it is pulled down. */
export function RefreshScrollView({ refreshing, onRefresh, ...rest }: RefreshScrollViewProps) {
  return (
    <ScrollView
      {...rest}
      refreshControl={<RefreshControl refreshing={refreshing} onRefresh={onRefresh} colors={[colors.accent]} />}
    />
  );
}
