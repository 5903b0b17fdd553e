/*
 * Draws the bar below a screen: an area for any content, and on top of it a bar of one or two
 * buttons. The area asks its context whether it lies in a layer, and so fits both places without
 * being told.
 */
import { type ReactNode, useContext } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Button } from '../basics/Button';
import { InLayer } from '../over/inLayer';
import { colors, layout, spacing } from '../theme/tokens';

interface Action {
  title: string;
  onPress: () => void;
  disabled?: boolean;
  loading?: boolean;
}

/** Always in reach below a screen. */
export function BottomArea({ children }: { children: ReactNode }) {
  const insets = useSafeAreaInsets();
  // Adding the inset on a screen too would leave the gap twice, as screens already end above the
  // system's bar.
  const bottom = useContext(InLayer) ? insets.bottom : 0;
  return (
    <View style={[styles.bar, { paddingBottom: bottom + spacing.md }]}>
      <View style={layout.column}>{children}</View>
    </View>
  );
}

/** The ways out of a screen: what was meant on the right. */
export const BottomBar = ({ other, main }: { other?: Action; main: Action }) => (
  <BottomArea>
    <View style={styles.buttons}>
      {other && <Button type="outline" {...other} containerStyle={styles.button} />}
      <Button {...main} containerStyle={styles.button} />
    </View>
  </BottomArea>
);

/**
 * Both buttons grow equally: two share the width in halves, and a lone `main` fills it.
 */
const styles = StyleSheet.create({
  bar: {
    paddingTop: spacing.md,
    paddingHorizontal: spacing.md,
    borderTopWidth: 1,
    borderColor: colors.border,
    backgroundColor: colors.surface,
  },
  buttons: { flexDirection: 'row', gap: spacing.md },
  button: { flex: 1 },
});
