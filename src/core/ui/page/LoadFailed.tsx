import { StyleSheet, View } from 'react-native';
import { Button } from '../basics/Button';
import { Icon } from '../theme/icons';
import { Text } from '../basics/Text';
import { colors, spacing, type } from '../theme/tokens';

interface Props {
  text?: string;
  /** The button's title. */
  retry?: string;
  onRetry: () => void;
}

/** Stands where a failure left nothing to show, so that nobody takes it for "there is none". */
export function LoadFailed({ text = 'The list could not be loaded.', retry = 'Try again', onRetry }: Props) {
  return (
    <View role="alert" style={styles.notice}>
      <Icon name="cloud-off" size={56} color={colors.borderStrong} />
      <Text style={styles.text}>{text}</Text>
      <Button type="outline" title={retry} onPress={onRetry} />
    </View>
  );
}

const styles = StyleSheet.create({
  notice: { alignItems: 'center', gap: spacing.md, padding: spacing.xxl },
  text: { ...type.body, textAlign: 'center', color: colors.textSoft },
});
