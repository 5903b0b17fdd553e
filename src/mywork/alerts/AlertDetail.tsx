/*
 * Loads one alert by the id in the route and shows its subject and HTML body. A link tapped in the
 * body goes through openLink, which drops addresses that are not access links and fetches a
 * one-time token for those that may carry one. The floating menu leads to follow-ups and comments
 * with the id that the state holds, not the one from the route.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { Links } from '../../base/links';
import type { ScreenProps } from '../../base/screenBase';
import { openOutside } from '../../core/device/openOutside';
import {
  alertDialog,
  colors,
  FloatingButton,
  HtmlOrTextRenderer,
  layout,
  Loader,
  LoadFailed,
  ScreenHeader,
  spacing,
  type,
  WebView,
} from '../../core/ui';
import type { Id } from '../../core/userInfo';
import { withLook } from '../pageLook';
import { isAccessLink, mayHaveToken, withToken } from './accessLink';

interface OneTimeToken {
  isSuccess?: boolean;
  value?: string;
}

/** One alert, and the ways to its comments and follow-ups. */
export default class AlertDetail extends Links<ScreenProps<{ notiId?: Id }>> {
  override componentDidMount() {
    this.open();
  }
  /**
   * Serves both the first load and the retry button. A route without an id sends an empty string.
   */
  open() {
    void this.notificationDetailApi(this.params.notiId ?? '');
  }

  /** Only links that sign the person in lead anywhere. */
  async openLink(address: string) {
    if (!isAccessLink(address)) return;
    // The address is handed on as a promise, so openOutside is called at once and does the waiting
    // for the token itself.
    const target = mayHaveToken(address) ? this.signedAddress(address) : Promise.resolve(address);
    if (!(await openOutside(target))) alertDialog('Something went wrong');
  }
  /**
   * Resolves to undefined when there is no answer, when isSuccess is anything but true, or when
   * the value is empty. The bare address is not used as a fallback then.
   */
  private async signedAddress(address: string): Promise<string | undefined> {
    const { syncUniqueId } = await this.getDeviceInfo();
    const path = `/api/auth/onetimetoken?deviceid=${syncUniqueId}`;
    const answer = await this.outcome<OneTimeToken | null>({ host: 'authUrl', path, on401: 'failure' });
    // The answer or its body can be missing, and the empty object lets both fields read as
    // undefined instead of throwing.
    const { isSuccess, value } = answer?.body ?? {};
    return isSuccess === true && value ? withToken(address, value) : undefined;
  }

  /** Notes and follow-ups belong to the alert, whose id comes with the detail. */
  addFollowUp() {
    this.goToAddFollowUp(this.state.ncId);
  }
  openFollowUps() {
    this.addfollowupslist(this.state.ncId, '');
  }
  openComments() {
    this.goToComments(this.state.ncId);
  }

  override render() {
    // The detail is tested before the failure, so an alert already in the state stays on screen
    // even if a later load is marked lost. Until ncId is there, the floating button is disabled.
    const { notificationDetailDataSource: detail, notificationDetailLost, notificationBody, ncId } = this.state;
    return (
      <View style={styles.screen}>
        <ScreenHeader title="Alert" align="left" onClose={this.prevScreen} style={styles.header} />
        {detail ? (
          <ScrollView contentContainerStyle={styles.page}>
            <HtmlOrTextRenderer content={detail.subject} style={styles.subject} />
            {Boolean(notificationBody) && <WebView htmlContent={withLook(notificationBody)} onLink={this.openLink} />}
          </ScrollView>
        ) : notificationDetailLost ? (
          <LoadFailed text="The alert could not be loaded." onRetry={this.open} />
        ) : (
          <Loader />
        )}
        <FloatingButton
          icon="more-horiz"
          label="Follow-ups and comments"
          disabled={!ncId}
          actions={[
            { title: 'Add Follow Up', icon: 'add-task', onPress: this.addFollowUp },
            { title: 'Follow Ups', icon: 'checklist', onPress: this.openFollowUps },
            { title: 'Comments', icon: 'chat', onPress: this.openComments },
          ]}
        />
      </View>
    );
  }
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.surface },
  header: { paddingLeft: spacing.lg },
  page: { ...layout.column, gap: spacing.md, padding: spacing.lg, paddingBottom: 100 },
  subject: { ...type.heading, fontSize: 18 },
});
