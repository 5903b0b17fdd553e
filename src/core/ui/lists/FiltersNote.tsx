import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Text } from '../basics/Text';
import { colors, spacing, type } from '../theme/tokens';

interface Props {
  /** Such as "every report". */
  missing: string;
  style?: StyleProp<ViewStyle>;
  /** The way to lift the filters. */
  children?: ReactNode;
}

/** Above a list that stored filters narrow: what is missing must not read as not there. */
export const FiltersNote = ({ missing, style, children }: Props) => (
  <View style={[styles.note, style]}>
    <Text style={styles.text}>Filters are on: not {missing} may be shown.</Text>
    {children}
  </View>
);

const styles = StyleSheet.create({
  note: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: spacing.lg, paddingBottom: spacing.sm },
  text: { ...type.small, flex: 1, color: colors.warning },
});
