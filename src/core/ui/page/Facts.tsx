/*
 * Small building blocks for screens that show a record: cards, titled values, chips, a dividing
 * line and two ready cards for when there is nothing to show. They hold no state and draw just
 * what they are given. A `Fact` or `FactRow` is meant as content of a card, and all the blocks
 * share one style sheet, so a change to `title` or `value` there shows in both forms.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { isWords, Text } from '../basics/Text';
import { NONE } from '../../careTexts';
import { Icon } from '../theme/icons';
import { colors, layout, radius, spacing, type } from '../theme/tokens';

/**
 * The gap between children comes from the card's style, so they need no margins of their own.
 */
export const Card = ({ children }: { children?: ReactNode }) => <View style={styles.card}>{children}</View>;

/** A card that leads to more. */
export const CardButton = ({ children, onPress }: { children: ReactNode; onPress: () => void }) => (
  <Pressable
    accessibilityRole="button"
    onPress={onPress}
    style={({ pressed }) => [styles.card, styles.button, pressed && styles.pressed]}
  >
    <View style={styles.texts}>{children}</View>
    <Icon name="more-vert" size={24} color={colors.textFaint} />
  </Pressable>
);

/**
 * Without `label` the title and the value are read as separate texts; with it the whole fact
 * becomes one element for screen readers.
 */
interface FactProps {
  title: string;
  /** A text, or what is drawn in its place. */
  children?: ReactNode;
  /** Both in one sentence, for screen readers. */
  label?: string;
}

/** A value under its title. */
export const Fact = ({ title, children, label }: FactProps) => (
  <View accessible={label !== undefined} accessibilityLabel={label} style={styles.fact}>
    <Text style={styles.title}>{title}</Text>
    {isWords(children) ? <Text style={styles.value}>{children}</Text> : children}
  </View>
);

/** A value beside its title, where several records are compared. */
export const FactRow = ({
  title,
  children,
  strong = false,
}: {
  title: string;
  /**
   * Goes straight into a `Text`, hence strings only. Null or undefined keeps the row, with nothing
   * beside its title.
   */
  children?: string | null;
  strong?: boolean;
}) => (
  <View style={styles.row}>
    <Text style={[styles.title, styles.rowTitle]}>{title}</Text>
    <Text style={[styles.value, styles.rowValue, strong && styles.strong]}>{children}</Text>
  </View>
);

/**
 * The index is the key because a name may occur twice; chips hold no state, so a changed order
 * does no harm. An empty list still draws the empty wrapper.
 */
export const Chips = ({ names }: { names: readonly string[] }) => (
  <View style={styles.chips}>
    {names.map((name, index) => (
      <Text key={index} style={styles.chip}>
        {name}
      </Text>
    ))}
  </View>
);

export const Rule = () => <View style={styles.rule} />;

/**
 * Says that there is nothing, whereas `Unknown` leaves open whether there is something.
 */
export const NoInformation = () => (
  <Card>
    <Text style={styles.none}>No Information Found</Text>
  </Card>
);

/** Stands for what could not be read. */
export const Unknown = () => (
  <Card>
    <Text style={styles.value}>{NONE}</Text>
  </Card>
);

/**
 * `rowTitle` takes 34% and never shrinks, so the values of rows below one another start at the
 * same place. `minWidth: 0` lets a long value wrap in a browser instead of pushing the row wider.
 */
const styles = StyleSheet.create({
  card: { gap: spacing.md, ...layout.card },
  button: { flexDirection: 'row', alignItems: 'center' },
  pressed: { backgroundColor: colors.accentSoft },
  texts: { flex: 1, gap: spacing.xs },
  fact: { gap: 2 },
  row: { flexDirection: 'row', alignItems: 'baseline', gap: spacing.md },
  title: { ...type.label, color: colors.textSoft },
  rowTitle: { width: '34%', flexShrink: 0 },
  value: { ...type.body, color: colors.text },
  rowValue: { flex: 1, minWidth: 0 },
  strong: { fontFamily: type.bodyStrong.fontFamily },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm, paddingTop: spacing.xs },
  chip: {
    ...type.body,
    paddingHorizontal: spacing.md,
    paddingVertical: spacing.xs,
    borderWidth: 1,
    borderColor: colors.borderStrong,
    borderRadius: radius.md,
  },
  rule: { height: 1, backgroundColor: colors.border },
  none: { ...type.body, fontStyle: 'italic', color: colors.textSoft },
});
