/*
 * Draws the settings page: a header, the row that leads to the password screen and the version
 * number. The permission check, the navigation methods and the state it reads are all inherited
 * through Links.
 */
import { StyleSheet, View } from 'react-native';
import { Links } from '../../base/links';
import { APP, TYPE } from '../../core/constants';
import { colors, layout, MenuRow, NotificationsButton, ScreenHeader, spacing, Text, type } from '../../core/ui';

export class Settings extends Links {
  /**
   * Starts the request for permissions without waiting, so the page is drawn before the answer.
   */
  override componentDidMount() {
    void this.getPermissions();
  }

  /**
   * Without the view permission it returns null, which React draws as nothing.
   */
  changePasswordPermission() {
    if (!this.checkPermission(APP.STAFF_CHANGE_PASSWORD, TYPE.VIEW)) return null;
    const open = () => this.gotoupdatepassword('SIDEDRAWER');
    return <MenuRow icon="lock-outline" title="Update Password" onPress={open} />;
  }

  override render() {
    // The content area takes the free height even when it is empty, which keeps the version at the
    // bottom.
    return (
      <View style={styles.page}>
        <ScreenHeader
          title="Settings"
          left="drawer"
          onLeft={this.DrawerOpen}
          right={<NotificationsButton onPress={this.goToNotificationList} />}
        />
        <View style={styles.content}>{this.changePasswordPermission()}</View>
        {this.state.verNumber !== '' && <Text style={styles.version}>Version number {this.state.verNumber}</Text>}
      </View>
    );
  }
}

const styles = StyleSheet.create({
  page: layout.screen,
  content: { flex: 1, ...layout.column },
  version: { ...type.small, padding: spacing.lg, fontStyle: 'italic', textAlign: 'center', color: colors.textSoft },
});
