/*
 * Draws the closed state of a selection field as one pressable card that previews the picks. The
 * whole card, chevron included, shares the single onAction, so the tags cannot be tapped one by
 * one.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { colors, Icon, palette, radius, spacing, Text, touchTarget, type } from '../../core/ui';
import { lastFirst, type PickRow } from './picking';

interface Props {
  /**
   * An empty string leaves the title line out altogether.
   */
  title: string;
  /**
   * Order matters, as the first two rows become the tags. Two picks show two tags and no chevron;
   * five show the first two and the chevron, with no count of the other three.
   */
  data: readonly PickRow[];
  onAction: () => void;
}

/** The first two of those picked, and a sign that there are more. */
export const RestrictiveComponent = ({ title, data, onAction }: Props) => (
  <Pressable accessibilityRole="button" onPress={onAction} style={styles.card}>
    {title !== '' && <Text style={styles.title}>{title}</Text>}
    <View style={styles.row}>
      {data.slice(0, 2).map((row) => (
        <Text key={row.id} numberOfLines={1} style={styles.tag}>
          {lastFirst(row)}
        </Text>
      ))}
      {data.length > 2 && (
        <View style={styles.more}>
          <Icon name="chevron-right" size={20} color={colors.text} accessibilityLabel="More" />
        </View>
      )}
    </View>
  </Pressable>
);

/**
 * Tags may shrink and are cut to one line, so long names stay within the row. The automatic left
 * margin pushes the chevron to the right edge.
 */
const styles = StyleSheet.create({
  card: {
    minHeight: touchTarget,
    gap: spacing.sm,
    padding: spacing.md,
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: radius.md,
    backgroundColor: colors.surface,
  },
  title: { ...type.label, color: colors.textSoft },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  tag: {
    ...type.body,
    flexShrink: 1,
    paddingHorizontal: spacing.md,
    paddingVertical: spacing.xs,
    borderRadius: radius.sm,
    backgroundColor: colors.border,
  },
  more: {
    width: 28,
    height: 28,
    marginLeft: 'auto',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.round,
    backgroundColor: palette.yellow,
  },
});
