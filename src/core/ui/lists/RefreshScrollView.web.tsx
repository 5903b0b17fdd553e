import { ActivityIndicator, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { Icon } from '../theme/icons';
import type { RefreshScrollViewProps } from './refreshProps';
import { IconButton } from '../page/ScreenHeader';
import { colors, radius, shadows, spacing, touchTarget } from '../theme/tokens';

/** From here on there is room beside the page's column. */
const WIDE = 900;

/** A browser has no pull of its own for a part of the page, so a button stands in the corner, or below a narrow page. */
export function RefreshScrollView({ refreshing, onRefresh, ...rest }: RefreshScrollViewProps) {
  const isWide = useWindowDimensions().width >= WIDE;
  return (
    <View style={styles.page}>
      <ScrollView {...rest} />
      <View style={[styles.button, isWide ? styles.corner : styles.below]}>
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
  button: { width: touchTarget, height: touchTarget, borderRadius: radius.round },
  corner: {
    backgroundColor: colors.surface,
    position: 'absolute',
    right: spacing.sm,
    bottom: spacing.sm,
    boxShadow: shadows.raised,
  },
  below: { alignSelf: 'flex-end', marginRight: spacing.sm },
});
