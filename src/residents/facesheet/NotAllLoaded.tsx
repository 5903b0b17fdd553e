/*
 * Tells that something could not be read and offers another try. FacesheetTab puts it above the
 * content, so what did arrive stays visible.
 */
import { StyleSheet, View } from 'react-native';
import { Button, colors, Icon, radius, spacing, Text, type } from '../../core/ui';

/**
 * In a tab onRetry is readAll, which sets isReading, so the loader replaces this notice until the
 * read ends.
 */
export function NotAllLoaded({ onRetry }: { onRetry: () => void }) {
  return (
    <View role="alert" style={styles.notice}>
      <Icon name="cloud-off" size={28} color={colors.warning} />
      <Text style={styles.text}>Not everything could be loaded. What is missing here may still be on record.</Text>
      <Button type="outline" title="Try again" onPress={onRetry} />
    </View>
  );
}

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
