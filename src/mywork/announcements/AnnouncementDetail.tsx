/*
 * Shows one announcement, handed over whole or looked up by its id, and sends the reader's answer
 * where the setting requires one. The confirm button, the header, the back key and the closing of
 * the screen all lead to `answer`, which `isAnswered` lets through once. Leaving doesn't wait for
 * the outcome, so a confirmation that fails is reported by a message afterwards. Loading ends in
 * either `detail` or `isLost`, from which `render` chooses what to draw.
 */
import { StyleSheet, View } from 'react-native';
import { Links } from '../../base/links';
import type { ScreenProps } from '../../base/screenBase';
import { onBackKey } from '../../core/device/backKey';
import type { Id } from '../../core/userInfo';
import {
  colors,
  FormPage,
  Icon,
  Loader,
  LoadFailed,
  ScreenHeader,
  showMessage,
  spacing,
  Text,
  type,
  WebView,
} from '../../core/ui';
import { withLook } from '../pageLook';
import type { SentAnnouncement } from '../types';
import { AcknowledgementForm } from './AcknowledgementForm';
import { ImageCarousel } from './ImageCarousel';
import {
  acknowledgement,
  announcementMarkServed,
  getAnnouncementDetailById,
  isComplete,
  saveAnnouncementAcknowledgement,
} from './requests';

interface Params {
  /** The announcement from the list, or its id from a push message. */
  detail?: SentAnnouncement | Id;
  /**
   * When set, `detail` is taken as an id and looked up; otherwise it must be the whole record, for
   * no request is made.
   */
  isNotification?: boolean;
}

interface State {
  detail?: SentAnnouncement;
  /**
   * False without a `detail` means that loading still goes on.
   */
  isLost: boolean;
}

/** One announcement. Where the agency wants an answer, every way out sends one. */
export default class AnnouncementDetail extends Links<ScreenProps<Params>, State> {
  /** The first answer counts. */
  private isAnswered = false;
  /**
   * Starts as a function that does nothing, so it can be called before any handler was taken.
   */
  private freeBackKey = () => {};

  override startState() {
    return { isLost: false };
  }
  override componentDidMount() {
    void this.open();
    const { navigation } = this.props;
    this.takeBackKey();
    this.atClose(navigation.addListener('focus', this.takeBackKey));
    this.atClose(navigation.addListener('blur', () => this.freeBackKey()));
    this.atClose(() => this.freeBackKey());
    // A gesture or the browser's back button.
    this.atClose(() => this.answer(false));
  }
  /** Another screen may lie over this one, and then the key is that one's. */
  private takeBackKey() {
    // Releasing first keeps one handler at a time, as mounting and a focus event can both lead
    // here.
    this.freeBackKey();
    this.freeBackKey = onBackKey(this.close);
    // An answer may have been given just before another screen came on top. The delayed exit was
    // skipped then, so it is made up for on return.
    if (this.isAnswered) this.prevScreen();
  }

  async open() {
    // Clears an earlier failure, so that a retry shows the loader again.
    this.setState({ isLost: false });
    const detail = await this.find();
    this.setState({ detail, isLost: !detail });
    void announcementMarkServed(detail?.sentNotificationId ?? 0);
  }
  private async find(): Promise<SentAnnouncement | undefined> {
    const { detail, isNotification } = this.params;
    let found: unknown = detail;
    if (isNotification) {
      // The check for blank text is needed because `Number('')` is 0 and would pass as finite. So
      // '42' is looked up, while '' and 'abc' end as not found without a request.
      const isId = String(detail ?? '').trim() !== '' && Number.isFinite(Number(detail));
      const answer = isId && (await getAnnouncementDetailById(detail as Id));
      found = answer && answer.success ? answer.data : undefined;
    }
    // Records from either source are checked here, since `page` reads nested fields without
    // guarding them.
    return isComplete(found as SentAnnouncement) ? (found as SentAnnouncement) : undefined;
  }

  close() {
    this.saveAcknowledgement(false);
  }
  confirm() {
    this.saveAcknowledgement(true);
  }
  /** It doesn't wait for the server. */
  private saveAcknowledgement(isAcknowledged: boolean) {
    // After the first answer the exit is already arranged, so further presses do nothing.
    if (this.isAnswered) return;
    // Nothing was sent, because no answer is wanted or the detail hasn't come, so there is no
    // reason to delay leaving.
    if (!this.answer(isAcknowledged)) return this.prevScreen();
    // Half a second later the person may have moved to another screen, and going back would then
    // close that one.
    this.after(500, () => this.props.navigation.isFocused() && this.prevScreen());
  }
  /** Whether an answer is wanted, and now on its way. */
  private answer(isAcknowledged: boolean): boolean {
    const { detail } = this.state;
    if (this.isAnswered || !detail?.announcementDto.announcementSetting?.requireAcknowledgement) return false;
    // Set before sending: leaving runs the close handler, which calls `answer(false)` and would
    // otherwise send a refusal right after a confirmation.
    this.isAnswered = true;
    void this.send(detail, isAcknowledged);
    return true;
  }
  private async send(detail: SentAnnouncement, isAcknowledged: boolean) {
    const reply = acknowledgement(detail, this.loginUserInfo.loginId, isAcknowledged);
    // Only a failed confirmation is worth a message; an answer of false that fails is dropped
    // silently.
    if ((await saveAnnouncementAcknowledgement(reply)) || !isAcknowledged) return;
    const description = 'Please open the announcement and confirm it again';
    showMessage({ message: 'Your acknowledgement was not sent', description, type: 'danger' });
  }

  override render() {
    const { detail, isLost } = this.state;
    return (
      <View style={styles.screen}>
        <ScreenHeader
          left="drawer"
          onLeft={this.DrawerOpen}
          title="Announcement Detail"
          onClose={this.close}
          closeLabel="Announcements List"
        />
        {detail ? (
          this.page(detail)
        ) : isLost ? (
          <LoadFailed text="The announcement could not be loaded." onRetry={this.open} />
        ) : (
          <Loader />
        )}
      </View>
    );
  }

  private page({ sentDate, announcementDto }: SentAnnouncement) {
    const { announcementDetail, announcementAttachments, announcementSetting } = announcementDto;
    const zone = { date: sentDate, outputFormat: 'MM/DD/YYYY', staffId: this.loginUserInfo.loginId };
    // Attachments take the place of the text: with even one picture the carousel is drawn and the
    // description is not.
    const pictures = (announcementAttachments ?? []).map(({ documentPath }) => ({ imageUrl: documentPath }));
    return (
      <FormPage>
        <View style={styles.top}>
          <Icon name="campaign" size={28} color={colors.accent} />
          <Text accessibilityRole="header" style={styles.title}>
            {announcementDetail.title}
          </Text>
        </View>
        <Text style={styles.date}>Sent Date: {this.getDateObjectByTimeZone(zone) || ''}</Text>
        {pictures.length > 0 ? (
          <ImageCarousel imagesData={pictures} />
        ) : (
          <WebView htmlContent={withLook(announcementDetail.description)} />
        )}
        {announcementSetting?.requireAcknowledgement && (
          <AcknowledgementForm ackStyle={announcementSetting.ackStyle} onConfirm={this.confirm} />
        )}
      </FormPage>
    );
  }
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.surface },
  top: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  title: { ...type.title, flex: 1 },
  date: { ...type.small, fontStyle: 'italic', textAlign: 'right', color: colors.textSoft },
});
