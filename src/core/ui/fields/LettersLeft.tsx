import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { isNearLimit, showValidationMessages } from '../../textLimits';
import { Text } from '../basics/Text';
import { colors, type } from '../theme/tokens';

interface Props {
  limit: number;
  text: string | null | undefined;
  /** From the beginning, not only near the end. */
  always?: boolean;
  style?: StyleProp<TextStyle>;
}

/** Below a long text: how much room is left. */
export const LettersLeft = ({ limit, text, always = false, style }: Props) =>
  always || isNearLimit(limit, text) ? (
    <Text style={[styles.left, (text?.length ?? 0) >= limit && styles.full, style]}>
      {showValidationMessages(limit, text)}
    </Text>
  ) : null;

const styles = StyleSheet.create({
  left: { ...type.small, color: colors.textSoft },
  full: { color: colors.danger },
});
