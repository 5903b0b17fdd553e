/*
 * Renders one chip for each picked row, and nothing for an empty list. It keeps no list of its
 * own: a tap reports the row through onRemove, and the chip goes away once the parent passes rows
 * without it.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { colors, Icon, radius, spacing, Text, touchTarget, type } from '../../core/ui';
import type { PickRow } from './picking';

interface Props<T> {
  /**
   * Ids must be unique here, since they serve as the React keys.
   */
  rows: readonly T[];
  /**
   * Gives both the visible text and the "Remove" label that is read out.
   */
  nameOf: (row: T) => string;
  onRemove: (row: T) => void;
}

/** What is picked so far; a tap takes one back. */
export const PickedChips = <T extends PickRow>({ rows, nameOf, onRemove }: Props<T>) =>
  rows.length > 0 && (
    <View style={styles.chips}>
      {rows.map((row) => (
        <Pressable
          key={row.id}
          accessibilityRole="button"
          accessibilityLabel={`Remove ${nameOf(row)}`}
          onPress={() => onRemove(row)}
          style={styles.chip}
        >
          <Text style={type.body}>{nameOf(row)}</Text>
          <Icon name="close" size={18} color={colors.danger} />
        </Pressable>
      ))}
    </View>
  );

const styles = StyleSheet.create({
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  chip: {
    minHeight: touchTarget,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    paddingHorizontal: spacing.md,
    borderRadius: radius.round,
    backgroundColor: colors.background,
  },
});
