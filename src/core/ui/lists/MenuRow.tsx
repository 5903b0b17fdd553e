/*
 * Draws a menu entry as one pressable row: icon, title and an arrow at the end. It holds no state,
 * and where it leads is up to `onPress`.
 */
import { Pressable, StyleSheet } from 'react-native';
import { Icon, type IconName } from '../theme/icons';
import { Text } from '../basics/Text';
import { colors, spacing, type } from '../theme/tokens';

/** One way on from a menu page. */
export function MenuRow({ icon, title, onPress }: { icon: IconName; title: string; onPress: () => void }) {
  // The label makes a screen reader announce the whole row by its title alone.
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={title}
      onPress={onPress}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      <Icon name={icon} size={26} color={colors.accent} />
      <Text style={styles.title}>{title}</Text>
      <Icon name="keyboard-arrow-right" size={26} color={colors.textFaint} />
    </Pressable>
  );
}

/**
 * The title takes the free width, which pushes the arrow to the edge. Its `fontFamily` must follow
 * the spread heading style to replace the font given there.
 */
const styles = StyleSheet.create({
  row: {
    minHeight: 60,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.lg,
    paddingHorizontal: spacing.lg,
    paddingVertical: spacing.md,
    borderBottomWidth: 1,
    borderBottomColor: colors.border,
    backgroundColor: colors.surface,
  },
  pressed: { backgroundColor: colors.accentSoft },
  title: { ...type.heading, fontFamily: type.body.fontFamily, flex: 1 },
});
