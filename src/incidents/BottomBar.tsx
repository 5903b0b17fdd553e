/*
 * Draws one or two buttons of equal width in a row, the optional one to the left of the main one.
 * It holds no state: both the wording and what a press does come from the caller.
 */
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Button, colors, layout, spacing } from '../core/ui';

interface Action {
  title: string;
  onPress: () => void;
  disabled?: boolean;
}

/** The ways out of a screen, always in reach: what was meant on the right. */
export function BottomBar({ other, main }: { other?: Action; main: Action }) {
  // Added to the normal padding, so a device with an inset of 0 still gets spacing.md below the
  // buttons.
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.bar, { paddingBottom: bottom + spacing.md }]}>
      <View style={styles.buttons}>
        {other && <Button type="outline" {...other} containerStyle={styles.button} />}
        <Button {...main} containerStyle={styles.button} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    paddingTop: spacing.md,
    paddingHorizontal: spacing.md,
    borderTopWidth: 1,
    borderColor: colors.border,
    backgroundColor: colors.surface,
  },
  buttons: { ...layout.column, flexDirection: 'row', gap: spacing.md },
  button: { flex: 1 },
});
