/*
 * Draws a small label with a number of replies, in the accent colour when they are new and in a
 * faint one otherwise. Zero would read "0 Replies", so leaving it out is up to the caller.
 */
import { StyleSheet } from 'react-native';
import { colors, radius, spacing, Text, type } from '../core/ui';

/** "1 Reply", "3 Replies". */
export const RepliesBadge = ({ count, isNew = false }: { count: number; isNew?: boolean }) => (
  <Text allowFontScaling={false} style={[styles.badge, isNew && styles.new]}>
    {count} {count === 1 ? 'Reply' : 'Replies'}
  </Text>
);

const styles = StyleSheet.create({
  badge: {
    ...type.label,
    alignSelf: 'flex-start',
    marginTop: spacing.xs,
    paddingHorizontal: spacing.sm,
    paddingVertical: 2,
    borderRadius: radius.sm,
    overflow: 'hidden',
    color: colors.onAccent,
    backgroundColor: colors.textFaint,
  },
  new: { backgroundColor: colors.accent },
});
