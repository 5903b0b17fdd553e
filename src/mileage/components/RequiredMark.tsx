import { StyleSheet } from 'react-native';
import { colors, Text } from '../../core/ui';

/** Under a field that a save has found empty. */
export const RequiredMark = ({ isMissing }: { isMissing: boolean }) =>
  isMissing && <Text style={styles.mark}>Required</Text>;

const styles = StyleSheet.create({ mark: { lineHeight: 20, color: colors.required } });
