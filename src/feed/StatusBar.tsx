/*
 * Draws one pressable row with a list's name and a down arrow. It keeps no state: the parent
 * passes the name and opens the menu itself when `onPress` fires.
 */
import { Pressable, StyleSheet } from 'react-native';
import { colors, Icon, spacing, Text, touchTarget, type } from '../core/ui';

/** Names the list that is shown, and opens the choice of another. */
export const StatusBar = ({ name, onPress }: { name: string; onPress: () => void }) => (
  <Pressable accessibilityRole="button" aria-haspopup="menu" onPress={onPress} style={styles.bar}>
    <Text style={type.label}>{name}</Text>
    <Icon name="arrow-drop-down" size={24} color={colors.text} />
  </Pressable>
);

/**
 * `minHeight` lets the row grow with larger text.
 */
const styles = StyleSheet.create({
  bar: {
    minHeight: touchTarget,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.xs,
    borderBottomWidth: 1,
    borderColor: colors.border,
    backgroundColor: colors.surface,
  },
});
