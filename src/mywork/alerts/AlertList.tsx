import type { ReactElement, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { alertQuery, storedAlertFilters } from '../../base/alertLists';
import { Links } from '../../base/links';
import type { ScreenProps } from '../../base/screenBase';
import { onNewDay } from '../../core/navigation/onNewDay';
import { onReturn } from '../../core/navigation/onReturn';
import type { NotificationRecord } from '../../core/types/alerts';
import { Button, ChipRow, colors, Icon, layout, PagedList, Text, type } from '../../core/ui';
import { type AlertPeriod, alertPeriods, choicesOf, daysOf } from './alertFilter';
import { NotificationRow } from './NotificationRow';

const chips = alertPeriods.map(({ key, label }) => ({ key, label, icon: 'access-time' as const }));

interface State {
  /** The period chosen last. */
  lit: AlertPeriod;
  /** The filter screen chose other days. */
  isCustom: boolean;
}

/** The alerts of a period. The tab and the list behind the bell show them each in its own way. */
export abstract class AlertList extends Links<ScreenProps, State> {
  /** What stands over the periods. */
  protected header(): ReactNode {
    return null;
  }
  protected abstract countWord(count: number): string;
  protected abstract title(subject: string, style: object): ReactElement;

  /** The first day that was asked for, unless the filter screen chose it. */
  private firstDay?: string;

  override startState() {
    return { lit: 'todayChecked' as const, isCustom: false, showLoaderOverall: true };
  }
  override componentDidMount() {
    void this.open();
    this.atClose(onNewDay(this.props.navigation, this.refresh));
    this.atClose(onReturn(this.props.navigation, this.refresh));
  }
  /** A filter lasts as long as the list that it was made for. */
  private async open() {
    await this.notificationListFilters([]);
    void this.notificationListApi(alertQuery());
    await this.syncStorageFilters('todayChecked');
  }

  pickPeriod(lit: AlertPeriod) {
    if (!this.state.showLoaderOverall) void this.show(lit);
  }
  private async show(lit: AlertPeriod) {
    this.setState({ lit, isCustom: false, showLoaderOverall: true });
    await this.syncStorageFilters(lit);
    this._onRefreshNotificationList();
  }
  /** Only the days are new: the program, the person and the kind stay as they were filtered. */
  private async syncStorageFilters(period: AlertPeriod) {
    const { date1, date2 } = daysOf(period);
    this.firstDay = date1;
    const choices = choicesOf(await storedAlertFilters(), this.resLabel(1));
    await this.notificationListFilters({
      fromDate: date1,
      toDate: date2,
      fromTime: '00:00',
      toTime: '23:59',
      ...choices,
    });
  }

  /** The filter screen has stored its choices. This list is loaded as soon as that closes. */
  onLoadFunctionForAlert() {
    this.firstDay = undefined;
    this.setState({ isCustom: true });
  }
  /** After midnight the lit chip means other days. */
  refresh() {
    const { lit } = this.state;
    if (this.firstDay && this.firstDay !== daysOf(lit).date1) void this.show(lit);
    else this._onRefreshNotificationList();
  }

  openAlert({ id, hasRead }: NotificationRecord, index: number) {
    this.goToAlertDetail(id);
    void this.AlertReadApi(id, index, hasRead);
  }
  notificationRanderRow(row: NotificationRecord, index: number) {
    return (
      <NotificationRow
        title={(style) => this.title(row.subject, style)}
        time={this.getDateObjectByTimeZone({ date: row.createdOn, staffId: this.loginUserInfo.loginId })}
        isUnread={row.hasRead !== true}
        onPress={() => this.openAlert(row, index)}
      />
    );
  }

  override render() {
    const { lit, isCustom, nodataShow, showLoaderOverall = false } = this.state;
    const { notificationListDataSource: rows = [] } = this.state;
    return (
      <View style={styles.page}>
        {this.header()}
        <ChipRow
          items={chips}
          selected={isCustom ? undefined : lit}
          onPick={this.pickPeriod}
          color={colors.success}
          label="Period"
        />
        <PagedList
          drawnFrom={this.state}
          rows={rows}
          keyOf={({ id }) => String(id)}
          renderRow={this.notificationRanderRow}
          loading={showLoaderOverall}
          refreshing={this.state.refreshNotificationList}
          onRefresh={this.refresh}
          bar={
            <>
              <Text style={styles.count}>
                {/* "0" is said only when that is known. */}
                {(rows.length > 0 || nodataShow) && (
                  <>
                    <Text style={styles.number}>{rows.length}</Text> {this.countWord(rows.length)}
                  </>
                )}
              </Text>
              <Button
                type="clear"
                title="Filters"
                icon={<Icon name="filter-list" size={22} color={colors.accent} />}
                onPress={this.goToAlterFilter}
              />
            </>
          }
          empty={{ icon: 'warning', text: 'No Alert Found', isKnown: nodataShow === true, onRetry: this.refresh }}
        />
      </View>
    );
  }
}

const styles = StyleSheet.create({
  page: layout.screen,
  count: { ...type.body, color: colors.textSoft },
  number: { ...type.bodyStrong, color: colors.text },
});
