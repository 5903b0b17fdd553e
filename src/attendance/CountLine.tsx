/*
 * Draws a card with a number in a circle, a title and a text, which can be pressed only if onPress
 * is given. Without it the card loses its button role and its chevron and is disabled. isUrgent
 * swaps the colours of card, circle and words together, so that the words stay readable on the
 * danger colour.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { colors, Icon, layout, radius, shadows, spacing, Text, type } from '../core/ui';

interface Props {
  /** Not there while it is unknown: the circle stays empty. */
  count?: number;
  title: string;
  /**
   * Read out for the whole card, so it has to contain the count as well.
   */
  text: string;
  /** All of it in one sentence. */
  label: string;
  isUrgent?: boolean;
  onPress?: () => void;
}

/** How many people stand at one point of the day. */
export const CountLine = ({ count, title, text, label, isUrgent = false, onPress }: Props) => (
  <Pressable
    accessibilityRole={onPress && 'button'}
    accessibilityLabel={label}
    disabled={!onPress}
    onPress={onPress}
    style={({ pressed }) => [styles.line, isUrgent && styles.urgent, pressed && styles.pressed]}
  >
    <View style={[styles.circle, isUrgent && styles.urgentCircle]}>
      <Text style={[styles.count, isUrgent && styles.urgentCount]}>{count}</Text>
    </View>
    <View style={styles.words}>
      <Text style={[styles.title, isUrgent && styles.urgentText]}>{title}</Text>
      <Text style={[styles.text, isUrgent && styles.urgentText]}>{text}</Text>
    </View>
    {onPress && <Icon name="chevron-right" size={26} color={isUrgent ? colors.onAccent : colors.textSoft} />}
  </Pressable>
);

/**
 * Used as the height but only as the least width: a long number stretches the circle into a pill
 * instead of being cut off.
 */
const CIRCLE = 48;

const styles = StyleSheet.create({
  line: { ...layout.card, flexDirection: 'row', alignItems: 'center', gap: spacing.lg, boxShadow: shadows.resting },
  urgent: { backgroundColor: colors.danger },
  pressed: { opacity: 0.7 },
  circle: {
    minWidth: CIRCLE,
    height: CIRCLE,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: spacing.sm,
    borderRadius: radius.round,
    backgroundColor: colors.background,
  },
  urgentCircle: { backgroundColor: colors.surface },
  count: type.heading,
  urgentCount: { color: colors.danger },
  words: { flex: 1 },
  title: type.bodyStrong,
  text: { ...type.small, color: colors.textSoft },
  urgentText: { color: colors.onAccent },
});
