/*
 * Stacks a softly coloured title over the given children with a small gap; the title is text alone
 * and passes nothing on to them.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '../basics/Text';
import { colors, spacing, type } from '../theme/tokens';

/** A field of a form under its title. */
export const TitledField = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={styles.field}>
    <Text style={styles.title}>{title}</Text>
    {children}
  </View>
);

const styles = StyleSheet.create({
  field: { gap: spacing.xs },
  title: { ...type.label, color: colors.textSoft },
});
