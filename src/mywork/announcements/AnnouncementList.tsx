/*
 * Lists announcements page by page and opens the one that is pressed. Mounting, refreshing,
 * retrying and returning to the screen all start over from cursor 0, while scrolling goes on from
 * the last id that came. Both ways run through `loadMoreData`, which drops an answer no longer
 * wanted and hands the rest to the inherited `showPage`. That method finds its state fields
 * through `LIST`.
 */
import { StyleSheet, View } from 'react-native';
import { Links } from '../../base/links';
import { rowsOf } from '../../base/rows';
import type { PagedFields, ScreenProps } from '../../base/screenBase';
import { onReturn } from '../../core/navigation/onReturn';
import { alertDialog, layout, PagedList, ScreenHeader } from '../../core/ui';
import type { SentAnnouncement } from '../types';
import { AnnouncementListItem } from './AnnouncementListItem';
import { getAnnouncementList, isComplete, PAGE } from './requests';

interface State {
  announcementData: SentAnnouncement[];
  isLoading: boolean;
  hasMoreRecord: boolean;
  /** The last announcement that came. */
  cursor: number;
}

/**
 * Maps the roles that `showPage` works with to this screen's state fields; `satisfies` makes the
 * compiler check the names against `State`.
 */
const LIST = {
  rows: 'announcementData',
  place: 'cursor',
  more: 'hasMoreRecord',
  busy: ['isLoading'],
} satisfies PagedFields<State>;

/** What the agency tells its staff. */
export default class AnnouncementList extends Links<ScreenProps, State> {
  override startState() {
    // Loading starts as true, so reaching the end of the still empty list asks for nothing.
    return { announcementData: [], isLoading: true, hasMoreRecord: false, cursor: 0 };
  }
  override componentDidMount() {
    this.onRefreshControl();
    // What was opened meanwhile is drawn as read.
    this.atClose(onReturn(this.props.navigation, this.onRefreshControl));
  }

  onRefreshControl() {
    // The old cursor may stay, since `onEndReached` is held off by `isLoading` until the new page
    // has set it.
    this.setState({ announcementData: [], hasMoreRecord: false });
    void this.loadMoreData(0);
  }
  onEndReached() {
    // Without this check, reaching the end again during a load would ask for the same page twice.
    if (!this.state.isLoading) void this.loadMoreData(this.state.cursor);
  }
  private async loadMoreData(cursor: number) {
    // Taken before the request and asked after it, so a page requested before a refresh isn't
    // added to the refreshed rows.
    const isWanted = this.startLoad('announcements');
    this.setState({ isLoading: true, nodataShow: false });
    const answer = await getAnnouncementList(cursor);
    if (!isWanted()) return;
    // Undefined stands for a failed load, which must stay distinct from an empty page.
    const page = answer.success ? rowsOf<SentAnnouncement>(answer.data) : undefined;
    // Incomplete rows are left out of the drawing only. The cursor and the test for more use the
    // unfiltered page: a full page that loses two rows still counts as full, and the next request
    // starts behind its true last row.
    this.showPage(LIST, page?.filter(isComplete), {
      next: cursor > 0,
      place: page?.at(-1)?.sentNotificationId ?? 0,
      more: page?.length === PAGE,
      keyOf: ({ sentNotificationId }) => sentNotificationId,
      lost: () => {
        // A refresh can fail while another screen is in front, and the dialog would then appear
        // over that one.
        if (this.props.navigation.isFocused()) alertDialog('Warning', 'Something went wrong.');
      },
    });
  }

  renderItem(item: SentAnnouncement) {
    const zone = { date: item.sentDate, outputFormat: 'MM/DD/YYYY', staffId: this.loginUserInfo.loginId };
    const sentDate = this.getDateObjectByTimeZone(zone) || '';
    return <AnnouncementListItem item={item} sentDate={sentDate} gotoDetail={this.open} />;
  }
  open(item: SentAnnouncement) {
    this.goToAnnouncementDetail(item);
  }

  override render() {
    // `nodataShow` is set to false when a load starts, and the empty text counts as known only
    // when it is exactly true.
    const { announcementData, isLoading, hasMoreRecord, nodataShow } = this.state;
    return (
      <View style={styles.screen}>
        <ScreenHeader
          left="drawer"
          onLeft={this.DrawerOpen}
          title="Announcements"
          onClose={this.prevScreen}
          closeLabel="Announcements List"
        />
        <PagedList
          drawnFrom={this.state}
          rows={announcementData}
          keyOf={({ sentNotificationId }) => String(sentNotificationId)}
          renderRow={this.renderItem}
          loading={isLoading}
          hasMore={hasMoreRecord}
          loadingMore={isLoading}
          ahead={0.5}
          onRefresh={this.onRefreshControl}
          onMore={this.onEndReached}
          empty={{
            icon: 'campaign',
            text: 'No Announcements Found.',
            isKnown: nodataShow === true,
            onRetry: this.onRefreshControl,
          }}
        />
      </View>
    );
  }
}

const styles = StyleSheet.create({ screen: layout.screen });
