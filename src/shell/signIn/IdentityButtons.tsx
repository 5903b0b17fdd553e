/*
 * Shows the sign-in buttons of outside identity providers side by side. A provider is offered by
 * passing its props and left out by passing undefined, so no separate flag is needed.
 */
import { StyleSheet, View } from 'react-native';
import { Button, colors, IconFontAwesome, spacing } from '../../core/ui';

interface IdentityButton {
  busy: boolean;
  onPress: () => void;
}

/** The other ways in that the organisation offers. */
export function IdentityButtons({ google, microsoft }: { google?: IdentityButton; microsoft?: IdentityButton }) {
  // An empty row would still take up a gap in a parent that spaces its children.
  if (!google && !microsoft) return null;
  return (
    <View style={styles.row}>
      {google && <ProviderButton title="Google" icon="google" {...google} />}
      {microsoft && <ProviderButton title="Microsoft" icon="windows" {...microsoft} />}
    </View>
  );
}

/**
 * Each button has a busy state of its own, so the spinner appears only on the provider that was
 * pressed.
 */
function ProviderButton({
  title,
  icon,
  busy,
  onPress,
}: IdentityButton & { title: string; icon: 'google' | 'windows' }) {
  return (
    <Button
      type="outline"
      title={title}
      accessibilityLabel={title}
      icon={<IconFontAwesome name={icon} color={colors.textSoft} />}
      loading={busy}
      onPress={onPress}
      containerStyle={styles.button}
      buttonStyle={styles.body}
      titleStyle={styles.title}
    />
  );
}

/**
 * The buttons share the width equally; a single one fills the row.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: spacing.md },
  button: { flex: 1 },
  body: { borderColor: colors.borderStrong },
  title: { color: colors.text },
});
