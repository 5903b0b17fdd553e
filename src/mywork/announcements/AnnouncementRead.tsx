/*
 * Shows a bare page under the title "Announcement Detail" and makes one call on mounting, with the
 * id from its parameters.
 */
import { View } from 'react-native';
import { Links } from '../../base/links';
import type { ScreenProps } from '../../base/screenBase';
import { layout, NotificationsButton, ScreenHeader } from '../../core/ui';
import type { Id } from '../../core/userInfo';

/** Tells the server that an announcement has been read. */
export default class AnnouncementRead extends Links<ScreenProps<{ id?: Id }>> {
  override componentDidMount() {
    // Only null or undefined becomes 'NO-ID'; an id of 0 goes out as it is. Nothing here waits for
    // the answer.
    void this.AnnouncementReadApi(this.params.id ?? 'NO-ID');
  }
  override render() {
    return (
      <View style={layout.screen}>
        <ScreenHeader
          left="drawer"
          onLeft={this.DrawerOpen}
          title="Announcement Detail"
          right={<NotificationsButton onPress={this.goToNotificationList} />}
        />
      </View>
    );
  }
}
