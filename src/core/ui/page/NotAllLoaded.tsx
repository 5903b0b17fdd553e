/*
 * Draws a notice with a retry button, for content that may have come only in part. It keeps no
 * state: a press goes straight to the caller's onRetry.
 */
import { StyleSheet, View } from 'react-native';
import { Button } from '../basics/Button';
import { Text } from '../basics/Text';
import { Icon } from '../theme/icons';
import { colors, radius, spacing, type } from '../theme/tokens';

export function NotAllLoaded({ onRetry }: { onRetry: () => void }) {
  return (
    <View role="alert" style={styles.notice}>
      <Icon name="cloud-off" size={28} color={colors.warning} />
      <Text style={styles.text}>Not everything could be loaded. What is missing here may still be on record.</Text>
      <Button type="outline" title="Try again" onPress={onRetry} />
    </View>
  );
}

/**
 * The text fills the row but asks for at least 200, so in a narrow window the button wraps below
 * it and flex-end sets it at the right.
 */
const styles = StyleSheet.create({
  notice: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: spacing.md,
    padding: spacing.lg,
    borderRadius: radius.lg,
    backgroundColor: colors.warningSoft,
  },
  text: { ...type.bodyStrong, flex: 1, minWidth: 200 },
});
