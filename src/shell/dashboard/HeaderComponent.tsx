/*
 * Fills the shared screen header for the dashboard. Extending Links gives it the drawer and
 * notification actions, which work on the navigation that the dashboard passes in.
 */
import { StyleSheet, View } from 'react-native';
import { Links } from '../../base/links';
import { CachedImage, fonts, NotificationsButton, ScreenHeader, spacing, Text } from '../../core/ui';

/** The bar over the dashboard: the menu, the app's name, the notifications. */
export class HeaderComponent extends Links {
  /**
   * The logo and the name are grouped as one accessible element, so a screen reader says "Care"
   * once instead of stopping at both.
   */
  override render() {
    return (
      <ScreenHeader
        left="drawer"
        onLeft={this.DrawerOpen}
        title={
          <View accessible accessibilityLabel="Care" style={styles.brand}>
            <CachedImage source={require('../../assets/img/logo.png')} resizeMode="contain" style={styles.logo} />
            <Text style={styles.name}>Care</Text>
          </View>
        }
        right={<NotificationsButton onPress={this.goToNotificationList} />}
      />
    );
  }
}

const styles = StyleSheet.create({
  brand: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: spacing.sm },
  logo: { width: 34, height: 34 },
  name: { fontFamily: fonts.bold, fontSize: 22 },
});
