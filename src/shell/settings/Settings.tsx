import { Pressable, StyleSheet, View } from 'react-native';
import { Links } from '../../base/links';
import { APP, TYPE } from '../../core/constants';
import {
  colors,
  Icon,
  IconButton,
  IconFontAwesome,
  layout,
  radius,
  ScreenHeader,
  spacing,
  Text,
  type,
} from '../../core/ui';

export class Settings extends Links {
  componentDidMount() {
    void this.getPermissions();
  }

  changePasswordPermission() {
    if (!this.checkPermission(APP.STAFF_CHANGE_PASSWORD, TYPE.VIEW)) return null;
    return (
      <Pressable
        accessibilityRole="button"
        accessibilityLabel="Update Password"
        onPress={() => this.gotoupdatepassword('SIDEDRAWER')}
        style={({ pressed }) => [styles.row, pressed && styles.pressed]}
      >
        <Icon name="lock-outline" size={24} color={colors.accent} />
        <Text style={styles.label}>Update Password</Text>
        <Icon name="chevron-right" size={24} color={colors.textFaint} />
      </Pressable>
    );
  }

  render() {
    return (
      <View style={styles.page}>
        <ScreenHeader
          title="Settings"
          left={
            <IconButton label="Open Menu" onPress={this.DrawerOpen}>
              <IconFontAwesome name="bars" size={24} color={colors.text} />
            </IconButton>
          }
          right={
            <IconButton label="Open Notifications" onPress={this.goToNotificationList}>
              <IconFontAwesome name="bell-o" size={22} color={colors.text} />
            </IconButton>
          }
        />
        <View style={styles.content}>{this.changePasswordPermission()}</View>
        {this.state.verNumber !== '' && <Text style={styles.version}>Version number {this.state.verNumber}</Text>}
      </View>
    );
  }
}

const styles = StyleSheet.create({
  page: layout.screen,
  content: { flex: 1, ...layout.column, padding: spacing.lg },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    minHeight: 60,
    paddingHorizontal: spacing.lg,
    borderRadius: radius.lg,
    backgroundColor: colors.surface,
  },
  pressed: { opacity: 0.6 },
  label: { ...type.bodyStrong, flex: 1 },
  version: { ...type.small, padding: spacing.lg, fontStyle: 'italic', textAlign: 'center', color: colors.textSoft },
});
