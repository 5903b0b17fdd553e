/*
 * One tappable row of the side menu, with an icon and a label; what happens on a press is up to
 * the caller.
 */
import { Pressable, StyleSheet } from 'react-native';
import { colors, Icon, type IconName, spacing, Text, type } from '../../core/ui';

/**
 * The label is cut to one line on screen, while the accessibility label keeps it whole.
 */
export function DrawerItem({ label, icon, onPress }: { label: string; icon: IconName; onPress: () => void }) {
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={label}
      onPress={onPress}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      <Icon name={icon} size={24} color={colors.accent} />
      <Text numberOfLines={1} style={styles.label}>
        {label}
      </Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.lg, minHeight: 48, paddingHorizontal: spacing.xl },
  pressed: { backgroundColor: colors.accentSoft },
  label: { ...type.body, flex: 1 },
});
