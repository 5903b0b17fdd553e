import { StyleSheet, View } from 'react-native';
import { Button, colors, Icon, spacing, Text, type } from '../core/ui';

/** An empty list after a failure: nobody should take it for a list of nothing to do. */
export function LoadFailed({ onRetry }: { onRetry: () => void }) {
  return (
    <View style={styles.notice}>
      <Icon name="cloud-off" size={56} color={colors.borderStrong} />
      <Text style={styles.text}>The list could not be loaded.</Text>
      <Button type="outline" title="Try again" onPress={onRetry} />
    </View>
  );
}

const styles = StyleSheet.create({
  notice: { alignItems: 'center', gap: spacing.md, padding: spacing.xxl },
  text: { ...type.body, textAlign: 'center', color: colors.textSoft },
});
