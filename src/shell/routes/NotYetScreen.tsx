/*
 * Tells a person that a feature can't be used yet. NotYetScreen is a whole page with a header and
 * a Back button, and fills its middle with NotYetNotice. The notice brings no header or navigation
 * of its own, so it can also be drawn inside another page, such as a tab.
 */
import { StyleSheet, View } from 'react-native';
import type { ScreenNavigation } from '../../base/screenBase';
import { Button, colors, Icon, layout, radius, ScreenHeader, spacing, Text, type } from '../../core/ui';

/**
 * The header's button opens the drawer, so the way to the previous screen is the button below the
 * notice.
 */
export function NotYetScreen({ feature, navigation }: { feature: string; navigation: ScreenNavigation }) {
  return (
    <View style={styles.page}>
      <ScreenHeader left="drawer" onLeft={navigation.openDrawer} title={feature} />
      <NotYetNotice feature={feature} />
      <Button title="Back" type="outline" onPress={navigation.goBack} containerStyle={styles.back} />
    </View>
  );
}

/** Says plainly that a feature is missing, so that nobody waits for it or takes it for a fault. */
export function NotYetNotice({ feature }: { feature: string }) {
  // The notice takes all the height left over, which pushes the Back button of the full page to
  // the bottom.
  return (
    <View style={styles.notice}>
      <View style={styles.mark}>
        <Icon name="construction" size={36} color={colors.accent} />
      </View>
      <Text style={styles.title}>Not here yet</Text>
      <Text style={styles.text}>“{feature}” is still being built.</Text>
    </View>
  );
}

/**
 * The text stops at 360 wide, so a long feature name wraps on a broad screen.
 */
const styles = StyleSheet.create({
  page: layout.screen,
  notice: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: spacing.md, padding: spacing.xl },
  mark: {
    width: 80,
    height: 80,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.round,
    backgroundColor: colors.accentSoft,
  },
  title: { ...type.title, textAlign: 'center' },
  text: { ...type.body, maxWidth: 360, textAlign: 'center', color: colors.textSoft },
  back: { width: 200, alignSelf: 'center', marginBottom: spacing.xxl },
});
