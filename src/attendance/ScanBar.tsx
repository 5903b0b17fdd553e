/*
 * Draws a bar with a number, the words that belong to it and, if the caller names an action, a
 * button at the right. It holds no state.
 */
import { StyleSheet, View } from 'react-native';
import { Badge, Button, colors, Icon, spacing, Text, type } from '../core/ui';

interface Props {
  count: number;
  /**
   * Read out together with the number: 3 and "waiting" are announced as "3 waiting".
   */
  text: string;
  /**
   * Left out, there is no button, and `actionLabel` and `onPress` have no effect.
   */
  action?: string;
  actionLabel?: string;
  onPress?: () => void;
}

/** How many scans still wait for something, at the foot of the screen. */
export const ScanBar = ({ count, text, action, actionLabel, onPress }: Props) => (
  <View style={styles.bar}>
    <View accessible accessibilityLabel={`${count} ${text}`} style={styles.words}>
      <Badge label={count} size={32} paddingHorizontal={12} backgroundColor={colors.warning} />
      <Text style={styles.text}>{text}</Text>
    </View>
    {action && (
      <Button
        type="clear"
        title={action}
        accessibilityLabel={actionLabel}
        icon={<Icon name="chevron-right" size={24} color={colors.accent} />}
        iconPosition="right"
        onPress={onPress}
      />
    )}
  </View>
);

/**
 * `words` may shrink, so a long text gives way to the button.
 */
const styles = StyleSheet.create({
  bar: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingLeft: spacing.lg,
    borderTopWidth: 1,
    borderTopColor: colors.border,
    backgroundColor: colors.surface,
  },
  words: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  text: type.bodyStrong,
});
