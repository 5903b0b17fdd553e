/*
 * Fetches one alert by the id in its route params and draws the body as HTML. Mounting and the
 * retry button both go through `open`; the request's outcome is read back from two state fields,
 * which decide between page, failure text and loader.
 */
import { ScrollView, View } from 'react-native';
import { Links } from '../../base/links';
import type { ScreenProps } from '../../base/screenBase';
import { layout, Loader, LoadFailed, ScreenHeader, WebView } from '../../core/ui';
import type { Id } from '../../core/userInfo';
import { withLook } from '../pageLook';

/** The page of one notification. */
export default class NotificationDetail extends Links<ScreenProps<{ notiId?: Id }>> {
  override componentDidMount() {
    this.open();
  }
  open() {
    void this.notificationDetailApi(this.params.notiId ?? '');
  }

  override render() {
    // A detail that is present wins over `notificationDetailLost`; the loader is drawn while
    // neither is set.
    const { notificationDetailDataSource: detail, notificationDetailLost } = this.state;
    return (
      <View style={layout.screen}>
        <ScreenHeader title="Alert" onClose={this.prevScreen} />
        {detail ? (
          <ScrollView>
            <WebView htmlContent={withLook(detail.body)} />
          </ScrollView>
        ) : notificationDetailLost ? (
          <LoadFailed text="The alert could not be loaded." onRetry={this.open} />
        ) : (
          <Loader />
        )}
      </View>
    );
  }
}
