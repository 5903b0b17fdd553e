/*
 * Shows the list of requests, narrowed by priority or by the filters, and opens the menu of a
 * card. State starts as a first load; after that `_onRefreshMr` reads the list anew on mounting,
 * on return to the screen, after a late save and when the priority changes, while `more` asks for
 * further rows. Holding a card reads its record first, and the menu is built from that record and
 * what the user may do with it.
 */
import { StyleSheet, View } from 'react-native';
import { APP, TYPE } from '../../core/constants';
import { shownText } from '../../base/rows';
import { onReturn } from '../../core/navigation/onReturn';
import {
  Button,
  Cardforerror,
  ChipRow,
  colors,
  DrawingGuard,
  FiltersNote,
  Icon,
  layout,
  MenuButton,
  NotificationsButton,
  PagedList,
  ScreenHeader,
  spacing,
  Text,
  type,
} from '../../core/ui';
import { API } from '../API';
import { cardOptions } from '../menu';
import { REQUEST_FORMS } from '../Requests';
import type { MrRow } from '../types';
import { CardMaintenanceRequests } from './CardMaintenanceRequests';

interface State {
  /** The card whose menu is on the way. */
  asked?: number;
}

/**
 * Texts, not numbers, because "All" is the empty one that the state starts with.
 */
const priorities = [
  { key: '', label: 'All' },
  { key: '3', label: 'Normal' },
  { key: '1', label: 'Urgent' },
];

/** What is broken in the agency's homes, and what became of it. */
export default class MaintenanceRequests extends API<object, State> {
  /**
   * Refreshing is already true at the first drawing, before any request is sent, so the empty list
   * starts out as loading.
   */
  override startState() {
    return { priority: '', maintenanceRequestsListDataSource: [], irRefreshingRequests: true };
  }
  /**
   * The screen stays mounted beneath the ones opened from it, so mounting alone would leave old
   * rows after a change there: hence the reloads on return and after a save that ends late.
   */
  override componentDidMount() {
    void this.getPermissions();
    this._onRefreshMr();
    this.atClose(onReturn(this.props.navigation, this._onRefreshMr));
    this.onLateSave([...REQUEST_FORMS, 'detailMaintenanceRequest'], this._onRefreshMr);
  }

  /**
   * Reloads only once the state is set; called right after `setState`, the refresh could still
   * read the former priority.
   */
  pickPriority(priority: string) {
    this.setState({ priority }, this._onRefreshMr);
  }
  private more() {
    void this.maintenanceRequestsApi(true);
  }

  /** The options go by the record, not by the row. Another card held since counts instead. */
  async openOptions({ id, taskArchiveScheduleId }: MrRow): Promise<void> {
    // Taken before the wait: if another card is held meanwhile, this one is no longer wanted.
    const isWanted = this.startLoad('options');
    this.setState({ asked: id });
    const request = await this.readRequest(id);
    // Leaves `asked` alone, as it now belongs to the other card; clearing it here would stop that
    // card's spinner too early.
    if (!isWanted()) return;
    // Before the check for a failure, so the spinner ends in both cases.
    this.setState({ asked: undefined });
    if (!request) return this.showFailure('The options of the request could not be loaded.');
    // The user may have gone to another screen during the wait; the menu must not open over that
    // one.
    if (!this.props.navigation.isFocused()) return;
    // The archive schedule is taken from the row, all else from the record just read.
    await this.offerActions(cardOptions(request, this.allowed(request)), request, taskArchiveScheduleId);
  }

  /**
   * Each row has a guard of its own, so one that can't be drawn shows the message in its place and
   * the others stay.
   */
  private card(request: MrRow) {
    const failed = <Text style={styles.broken}>Something went wrong</Text>;
    const draw = () => (
      <CardMaintenanceRequests
        request={request}
        isAsked={this.state.asked === request.id}
        onOpen={this.goToMaintenanceRequestsDetail}
        onOptions={this.openOptions}
      />
    );
    return <DrawingGuard draw={draw} fallback={failed} />;
  }

  override render() {
    return (
      <View style={layout.screen}>
        <ScreenHeader
          title="Maintenance Requests"
          left={<MenuButton onPress={this.DrawerOpen} />}
          right={<NotificationsButton onPress={this.goToNotificationList} />}
        />
        <DrawingGuard draw={() => this.page()} fallback={<Cardforerror msg="Something went wrong" />} />
      </View>
    );
  }

  /**
   * Runs inside the guard in `render`, so the header with its menu button remains if this part
   * fails.
   */
  private page() {
    const { maintenanceRequestsListDataSource: rows = [], priority = '', isNarrowed, nodataShow } = this.state;
    // One flag serves as both `loading` and `refreshing`. The rows are drawn from more than
    // themselves: `card` reads `asked` as well, so the whole state goes to the list as
    // `drawnFrom`. "No Request Found" counts as known only when `nodataShow` is exactly true, not
    // while it is still undefined.
    const { irRefreshingRequests: isFirst, isLoadingRequests, hasMoreRecordsRequests } = this.state;
    return (
      <>
        <View style={styles.top}>
          {this.checkPermission(APP.MAINTENANCE_REQUEST, TYPE.ADD) && (
            <Button
              title="New Request"
              icon={<Icon name="add" color={colors.onAccent} />}
              onPress={this.goToAddRequests}
            />
          )}
        </View>
        <ChipRow items={priorities} selected={priority} onPick={this.pickPriority} label="Priority" title="Priority:" />
        <PagedList
          drawnFrom={this.state}
          rows={rows}
          keyOf={({ id }) => String(id)}
          renderRow={this.card}
          firstRows={5}
          loading={isFirst}
          refreshing={isFirst}
          hasMore={hasMoreRecordsRequests}
          loadingMore={isLoadingRequests}
          ahead={0.1}
          onRefresh={this._onRefreshMr}
          onMore={this.more}
          bar={
            <>
              <Text style={styles.count}>{shownText(rows, ({ rowscount }) => rowscount)}</Text>
              <Button
                type={isNarrowed ? 'solid' : 'outline'}
                title="Filters"
                accessibilityLabel={isNarrowed ? 'Filters, on' : 'Filters'}
                icon={<Icon name="filter-list" size={20} color={isNarrowed ? colors.onAccent : colors.accent} />}
                onPress={this.openMrFilters}
              />
            </>
          }
          header={isNarrowed ? <FiltersNote missing="every request" /> : null}
          empty={{
            icon: 'warning',
            text: 'No Request Found',
            isKnown: nodataShow === true,
            onRetry: this._onRefreshMr,
          }}
        />
      </>
    );
  }
}

const styles = StyleSheet.create({
  top: { ...layout.column, paddingHorizontal: spacing.lg, paddingTop: spacing.md },
  count: { ...type.label, flexShrink: 1, color: colors.textSoft },
  broken: { ...type.heading, padding: spacing.lg },
});
