/*
 * Draws a row of equal buttons, each an icon over its title, from a list that the caller has
 * already narrowed to what is allowed.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { colors, Icon, type IconName, spacing, Text, touchTarget, type } from '../../core/ui';

export interface ThreadAction {
  /**
   * Also the React key and the spoken label, so no two actions in one bar may share it.
   */
  title: string;
  icon: IconName;
  onPress: () => void;
}

/** What can be done with a whole thread. */
export const ThreadActions = ({ actions }: { actions: readonly ThreadAction[] }) => (
  <View style={styles.bar}>
    {actions.map(({ title, icon, onPress }) => (
      <Pressable
        key={title}
        accessibilityRole="button"
        accessibilityLabel={title}
        onPress={onPress}
        style={({ pressed }) => [styles.action, pressed && styles.pressed]}
      >
        <Icon name={icon} size={24} color={colors.accent} />
        <Text maxFontSizeMultiplier={1.2} numberOfLines={1} style={styles.title}>
          {title}
        </Text>
      </Pressable>
    ))}
  </View>
);

/**
 * With `flex: 1`, six actions get a sixth of the width each. Titles therefore keep to one line and
 * grow at most 1.2 times, from 12 to 14.4.
 */
const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    justifyContent: 'space-evenly',
    paddingVertical: spacing.xs,
    borderBottomWidth: 1,
    borderBottomColor: '#D9D9D9',
  },
  action: { flex: 1, minHeight: touchTarget + 8, alignItems: 'center', justifyContent: 'center', gap: 2 },
  pressed: { opacity: 0.5 },
  title: { ...type.small, fontSize: 12, color: colors.accentPressed },
});
