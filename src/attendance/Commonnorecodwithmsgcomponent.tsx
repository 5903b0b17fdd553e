/*
 * Shows a message with a button to refresh in place of an empty list, and nothing at all while
 * loading.
 */
import { StyleSheet, View } from 'react-native';
import { Button, colors, Icon, spacing, Text, type } from '../core/ui';

interface Props {
  /**
   * While this is true the list may be empty only because it has not arrived, so no message is
   * shown.
   */
  showLoaderOverall: boolean;
  /**
   * The text itself, not a switch.
   */
  showMsg: string;
  refreshScreen: () => void;
}

/** Nobody stands in the list, for sure. */
export function Commonnorecodwithmsgcomponent({ showLoaderOverall, showMsg, refreshScreen }: Props) {
  if (showLoaderOverall) return null;
  return (
    <View style={styles.notice}>
      <Icon name="search-off" size={64} color={colors.borderStrong} />
      <Text style={styles.text}>{showMsg}</Text>
      <Button
        title="Refresh"
        icon={<Icon name="refresh" color={colors.onAccent} />}
        onPress={refreshScreen}
        buttonStyle={styles.button}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  notice: { alignItems: 'center', gap: spacing.lg, paddingTop: 56, paddingHorizontal: spacing.xl },
  text: { ...type.body, textAlign: 'center', color: colors.textSoft },
  button: { backgroundColor: colors.success },
});
