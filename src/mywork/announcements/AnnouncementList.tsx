import { StyleSheet, View } from 'react-native';
import { Links } from '../../base/links';
import { rowsOf } from '../../base/rows';
import type { ScreenProps } from '../../base/screenBase';
import { onReturn } from '../../core/navigation/onReturn';
import { alertDialog, layout, LoadFailed, PagedList, ScreenHeader } from '../../core/ui';
import type { SentAnnouncement } from '../types';
import { AnnouncementListItem } from './AnnouncementListItem';
import { getAnnouncementList, isComplete, PAGE } from './requests';

interface State {
  announcementData: SentAnnouncement[];
  isLoading: boolean;
  hasMoreRecord: boolean;
  /** The last page did not come. */
  isLost: boolean;
}

/** What the agency tells its staff. */
export default class AnnouncementList extends Links<ScreenProps, State> {
  startState() {
    return { announcementData: [], isLoading: true, hasMoreRecord: false, isLost: false };
  }
  componentDidMount() {
    this.onRefreshControl();
    // What was opened meanwhile is drawn as read.
    this.atClose(onReturn(this.props.navigation, this.onRefreshControl));
  }

  onRefreshControl() {
    this.setState({ announcementData: [] });
    void this.loadMoreData(0);
  }
  onEndReached() {
    const { isLoading, announcementData } = this.state;
    if (!isLoading) void this.loadMoreData(announcementData.at(-1)?.sentNotificationId ?? 0);
  }
  private async loadMoreData(cursor: number) {
    const isWanted = this.startLoad('announcements');
    this.setState({ isLoading: true, isLost: false });
    const answer = await getAnnouncementList(cursor);
    if (!isWanted()) return;
    const page = answer.success ? rowsOf<SentAnnouncement>(answer.data) : undefined;
    if (!page) {
      if (this.props.navigation.isFocused()) alertDialog('Warning', 'Something went wrong.');
      return this.setState({ isLoading: false, isLost: true });
    }
    this.setState(({ announcementData }) => ({
      announcementData: [...announcementData, ...page.filter(isComplete)],
      hasMoreRecord: page.length === PAGE,
      isLoading: false,
    }));
  }

  renderItem(item: SentAnnouncement) {
    const zone = { date: item.sentDate, outputFormat: 'MM/DD/YYYY', staffId: this.loginUserInfo.loginId };
    const sentDate = this.getDateObjectByTimeZone(zone) || '';
    return <AnnouncementListItem item={item} sentDate={sentDate} gotoDetail={this.open} />;
  }
  open(item: SentAnnouncement) {
    this.goToAnnouncementDetail(item);
  }

  render() {
    const { announcementData, isLoading, hasMoreRecord, isLost } = this.state;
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
          empty={
            isLost ? (
              <LoadFailed onRetry={this.onRefreshControl} />
            ) : (
              { icon: 'campaign', text: 'No Announcements Found.' }
            )
          }
        />
      </View>
    );
  }
}

const styles = StyleSheet.create({ screen: layout.screen });
