/*
 * Lists the mentions of a chosen period and lets the person open or delete them. Every load goes
 * through show, whether it comes from the first mount, a chip, a pull, a new day or a return to
 * the screen. It works out the days, puts them in the state, stores the filter and then asks for
 * the list. Opening a mention also reports it as read.
 */
import { StyleSheet, View } from 'react-native';
import type { ScreenProps } from '../../base/screenBase';
import { lastDays } from '../../core/datetime';
import { onNewDay } from '../../core/navigation/onNewDay';
import { onReturn } from '../../core/navigation/onReturn';
import type { NotificationRecord } from '../../core/types/alerts';
import { ChipRow, colors, Errormessagescomponent, layout, PagedList, SwipeRow, Text, type } from '../../core/ui';
import { whichOne } from '../../core/whichOne';
import { API } from '../API';
import { mentionTitle } from './mentionText';
import { NotificationRow } from './NotificationRow';

/** By the names under which the server knows them. */
const periods = [
  { key: '24hour', label: '24 Hours', days: 1 },
  { key: '48hour', label: '48 Hours', days: 2 },
  { key: '72hour', label: '72 Hours', days: 3 },
  { key: '168hour', label: '1 Week', days: 7 },
  { key: 'all', label: 'View All', days: 30 },
] as const;
/**
 * Derived from the table, so a period added there is allowed here without a second edit.
 */
type Period = (typeof periods)[number]['key'];
const chips = periods.map(({ key, label }) => ({ key, label, icon: 'access-time' as const }));

interface State {
  timePeriod: Period;
}

/** Where colleagues named the signed-in person in a comment. */
export class Mentions extends API<ScreenProps, State> {
  override startState() {
    return { timePeriod: '24hour' as const };
  }
  override componentDidMount() {
    void this.show('24hour');
    this.atClose(onNewDay(this.props.navigation, this.refresh));
    this.atClose(onReturn(this.props.navigation, this.refresh));
  }

  /**
   * Taps are ignored while a list is loading, so that a second period cannot overtake the first. A
   * refresh does not pass through this check.
   */
  pickPeriod(timePeriod: Period) {
    if (!this.state.showLoaderOverall) void this.show(timePeriod);
  }
  /** The list reads the stored record, so that is written first. */
  private async show(timePeriod: Period) {
    // The lookup cannot miss, because Period is made of the table's own keys. For example,
    // "48hour" gives 2 days and "all" gives 30, so even "View All" has a limit.
    const { date1, date2 } = lastDays(periods.find(({ key }) => key === timePeriod)!.days);
    // Set before the wait, so the chip and the loader change at once and further taps on chips are
    // held off.
    this.setState({ timePeriod, date1, date2, showLoaderOverall: true });
    await this.mentionListFilters({ fromDate: date1, toDate: date2, timePeriod });
    this._onRefreshMentionsList();
  }
  /** The days may have changed since the chip was chosen. */
  refresh() {
    void this.show(this.state.timePeriod);
  }

  openMention({ id, hasRead }: NotificationRecord, index: number) {
    // The detail opens without waiting for the read report.
    this.goToMentionDetail(id);
    void this.AlertReadApi(id, index, hasRead);
  }
  notificationRanderRow(row: NotificationRecord, index: number) {
    const time = this.getDateObjectByTimeZone({ date: row.createdOn, staffId: this.loginUserInfo.loginId });
    // One description, made of title and time, names the row both for the swipe action and in the
    // delete confirmation.
    const about = whichOne(mentionTitle(row.subject), time);
    const onPress = () => this.confirmdDeleteMention(row.id, about);
    return (
      <View style={styles.row}>
        <SwipeRow about={about} actions={[{ title: 'Delete', color: colors.danger, onPress }]}>
          <NotificationRow
            title={(style) => (
              <Text numberOfLines={1} style={style}>
                {mentionTitle(row.subject)}
              </Text>
            )}
            time={time}
            isUnread={row.hasRead !== true}
            onPress={() => this.openMention(row, index)}
          />
        </SwipeRow>
      </View>
    );
  }

  override render() {
    // The days are shown above the list except for "all", where the bar is left empty although a
    // range is still stored.
    const { timePeriod, date1, date2, nodataShow, showLoaderOverall = false } = this.state;
    return (
      <View style={styles.page}>
        <ChipRow items={chips} selected={timePeriod} onPick={this.pickPeriod} color={colors.success} label="Period" />
        <Errormessagescomponent errormessageshow={this.state.errormessageshow} />
        <PagedList
          drawnFrom={this.state}
          rows={this.state.notificationListDataSource}
          keyOf={({ id }) => String(id)}
          renderRow={this.notificationRanderRow}
          loading={showLoaderOverall}
          refreshing={this.state.refreshNotificationList}
          onRefresh={this.refresh}
          bar={timePeriod === 'all' ? null : <Text style={styles.days}>{`${date1} - ${date2}`}</Text>}
          empty={{ icon: 'warning', text: 'No Mention Found', isKnown: nodataShow === true, onRetry: this.refresh }}
        />
      </View>
    );
  }
}

const styles = StyleSheet.create({
  page: layout.screen,
  row: { backgroundColor: colors.surface },
  days: { ...type.small, fontStyle: 'italic', color: colors.textSoft },
});
