import { ActivityIndicator, ScrollView, StyleSheet, View } from 'react-native';
import { Icon } from '../theme/icons';
import type { RefreshScrollViewProps } from './refreshProps';
import { IconButton } from '../page/ScreenHeader';
import { colors, radius, shadows, spacing, touchTarget } from '../theme/tokens';

/** A browser has no pull of its own for a part of the page, so a button stands in the corner. */
export function RefreshScrollView({ refreshing, onRefresh, ...rest }: RefreshScrollViewProps) {
  return (
    <View style={styles.page}>
      <ScrollView {...rest} contentContainerStyle={[rest.contentContainerStyle, styles.clear]} />
      <View style={styles.corner}>
        <IconButton label="Refresh" onPress={onRefresh} disabled={refreshing}>
          {refreshing ? (
            <ActivityIndicator color={colors.accent} />
          ) : (
            <Icon name="refresh" color={colors.textFaint} size={22} />
          )}
        </IconButton>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  /** The last row can be scrolled out from under the button. */
  clear: { paddingBottom: touchTarget + spacing.lg },
  corner: {
    position: 'absolute',
    right: spacing.sm,
    bottom: spacing.sm,
    width: touchTarget,
    height: touchTarget,
    borderRadius: radius.round,
    backgroundColor: colors.surface,
    boxShadow: shadows.raised,
  },
});
