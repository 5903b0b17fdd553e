import { Pressable, ScrollView, StyleSheet } from 'react-native';
import { Text } from '../basics/Text';
import { colors, radius, spacing, touchTarget, type } from '../theme/tokens';

export interface Chip<Key extends string | number> {
  key: Key;
  label: string;
}

export interface ChipRowProps<Key extends string | number> {
  items: readonly Chip<Key>[];
  selected: Key;
  onPick: (key: Key) => void;
  color?: string;
  /** What is chosen here, for screen readers. */
  label?: string;
}

/** One choice of a few, side by side. */
export function ChipRow<Key extends string | number>({
  items,
  selected,
  onPick,
  color = colors.accent,
  label,
}: ChipRowProps<Key>) {
  return (
    <ScrollView
      horizontal
      role="tablist"
      aria-label={label}
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      style={styles.row}
      contentContainerStyle={styles.chips}
    >
      {items.map((item) => {
        const isSelected = item.key === selected;
        return (
          <Pressable
            key={item.key}
            accessibilityRole="tab"
            aria-selected={isSelected}
            onPress={() => onPick(item.key)}
            style={[styles.chip, isSelected && { backgroundColor: color, borderColor: color }]}
          >
            <Text numberOfLines={1} style={[styles.text, isSelected && styles.selectedText]}>
              {item.label}
            </Text>
          </Pressable>
        );
      })}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  row: { flexGrow: 0, flexShrink: 0 },
  chips: { gap: spacing.sm, paddingHorizontal: spacing.lg, paddingVertical: spacing.sm },
  chip: {
    minHeight: touchTarget,
    justifyContent: 'center',
    paddingHorizontal: spacing.lg,
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: radius.round,
    backgroundColor: colors.surface,
  },
  text: { ...type.label, color: colors.textSoft },
  selectedText: { color: colors.onAccent },
});
