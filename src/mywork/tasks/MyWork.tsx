/*
 * Lists the tasks of a chosen period, with chips for the period and a bar for due-by tasks and the
 * filter screen. Chips and due-by changes end in reload(), which goes from state to stored record
 * to request. The filter screen stores its own record and calls onLoadFunction() instead. On a
 * return the list goes back to today, unless isFiltered says that a filter has just been set.
 */
import { StyleSheet, View } from 'react-native';
import type { ScreenProps } from '../../base/screenBase';
import { onNewDay } from '../../core/navigation/onNewDay';
import { onReturn } from '../../core/navigation/onReturn';
import type { Id } from '../../core/userInfo';
import { ChipRow, colors, FiltersNote, layout, PagedList } from '../../core/ui';
import { API } from '../API';
import type { TaskSchedule } from '../types';
import { DueByBar } from './DueByBar';
import { chipRecord, daysOf, storedTaskFilter, type TaskPeriod, taskPeriods, TO_ME } from './taskQuery';
import { type TaskRow, taskRows, withSchedule } from './taskRows';
import { TaskRowView } from './TaskRowView';

/**
 * Not a period: onLoadFunction() lights this chip, and a tap on it does nothing.
 */
const CUSTOM = 'customChecked';
const chips = [
  ...taskPeriods.map((period) => ({ ...period, icon: 'access-time' as const })),
  { key: CUSTOM, label: 'Custom', disabled: true },
] as const;

interface State {
  /** The lit chip. */
  lit: TaskPeriod | typeof CUSTOM;
  /** The last one chosen here. */
  dateDirectCheck: TaskPeriod;
  /**
   * Whether the due-by checkbox is offered at all; isDueByDate says whether it is ticked.
   */
  showDueByDate: boolean;
}

/** The tasks of a period, one row for each time that one is due. */
export class MyWork extends API<ScreenProps, State> {
  /** The filter screen has started a load and is about to give way to this list. */
  private isFiltered = false;

  override startState() {
    const today = 'todayChecked' as const;
    // showLoaderOverall starts true, so timeFrame() turns chips away while the first load is under
    // way.
    return { lit: today, dateDirectCheck: today, showDueByDate: false, showLoaderOverall: true };
  }
  override componentDidMount() {
    void this.open();
    this.atClose(onReturn(this.props.navigation, this.shownAgain));
    this.atClose(onNewDay(this.props.navigation, this.refresh));
  }
  /** A filter lasts as long as the list that it was made for. */
  private async open() {
    // The stored filter is reset before the first load, because syncStorageFilters() builds its
    // record on the stored one and an old filter would otherwise shape this list.
    await this.taskListFilters({ selectedLocation: '', selectedAssignedto: TO_ME });
    await this.show('todayChecked');
  }
  shownAgain() {
    // Read and cleared at once, so a filter survives one return only and the next goes back to
    // today.
    const isFiltered = this.isFiltered;
    this.isFiltered = false;
    if (!isFiltered) void this.timeFrame('todayChecked');
  }

  async timeFrame(period: TaskPeriod) {
    const { showLoaderOverall, isLoadingOlder } = this.state;
    // A load under way turns a new period away, unless it only fetches older rows.
    if (!showLoaderOverall || isLoadingOlder) await this.show(period);
  }
  private async show(period: TaskPeriod) {
    const days = daysOf(period);
    // The period's isDueByDate both offers the checkbox and ticks it.
    await this.reload(period, { ...days, showDueByDate: days.isDueByDate });
  }
  pickChip(key: TaskPeriod | typeof CUSTOM) {
    if (key !== CUSTOM) void this.timeFrame(key);
  }
  toggleDueBy() {
    // Uses dateDirectCheck and not lit, as lit may be CUSTOM, which is no period. reload() then
    // lights that period's chip again.
    void this.reload(this.state.dateDirectCheck, { isDueByDate: !this.state.isDueByDate });
  }
  pickDueBy(dueByDate: string) {
    void this.reload(this.state.dateDirectCheck, { dueByDate });
  }
  /** The list reads the stored record, so that is written first. */
  private async reload(period: TaskPeriod, change: Partial<MyWork['state']>) {
    const lit = { lit: period, dateDirectCheck: period, todayChecked: period === 'todayChecked' };
    // Waits for setState's callback, because syncStorageFilters() reads the dates and the period
    // from this.state and would otherwise store the old ones.
    await new Promise<void>((done) =>
      this.setState({ ...lit, ...change, showLoaderOverall: true } as MyWork['state'], done),
    );
    await this.syncStorageFilters();
    this._onRefreshTaskList();
  }
  private async syncStorageFilters() {
    const { date1 = '', date2 = '', dateDirectCheck } = this.state;
    await this.taskListFilters(chipRecord({ date1, date2, period: dateDirectCheck }, await storedTaskFilter()));
  }

  /** The filter screen has stored its choices. */
  onLoadFunction() {
    // No record is written here: syncStorageFilters() would put a chip's record over the one just
    // stored. The load waits until the state is set.
    this.isFiltered = true;
    this.setState(
      { lit: CUSTOM, todayChecked: false, showDueByDate: true, isDueByDate: true },
      this._onRefreshTaskList,
    );
  }
  /** After midnight the lit chip means other days, whatever of the old ones is still under way. */
  refresh() {
    const { lit, date1 } = this.state;
    // With today lit since 6 March, daysOf() gives another date1 on the 7th, so the new days are
    // stored and loaded. It calls show() because timeFrame() would give way to a load under way.
    // With the same day or CUSTOM the stored record still holds.
    if (lit !== CUSTOM && daysOf(lit).date1 !== date1) void this.show(lit);
    else this._onRefreshTaskList();
  }
  handleLoadMore() {
    // The end of the list can be reached again before the next page is there, so a load under way
    // stops a second request.
    if (this.state.hasMoreRecords && !this.state.showLoaderOverall) this._onRefreshTaskList(true);
  }

  /** The detail has changed one occurrence. */
  returnData(taskId: Id, scheduleId: Id, schedule: TaskSchedule) {
    // It takes both ids to find the row, as one task has a row for each time that it is due.
    const changed = withSchedule(this.state.taskListDataSource ?? [], taskId, scheduleId, schedule);
    if (changed) this.setState({ taskListDataSource: changed });
    // A list that is on its way doesn't know of the change.
    if (!changed || this.state.showLoaderOverall) this._onRefreshTaskList();
  }

  taskRenderRow({ task, schedule }: TaskRow) {
    return <TaskRowView task={task} schedule={schedule} onPress={this.goToTaskDetail} />;
  }

  /**
   * Row keys join the task's id and the index, since a task can fill several rows: id 7 in the
   * first two gives "7 0" and "7 1".
   */
  override render() {
    const { lit, showDueByDate, isDueByDate = false, dueByDate, showLoaderOverall = false, nodataShow } = this.state;
    const { isNarrowed } = this.state;
    return (
      <View style={styles.page}>
        <ChipRow items={chips} selected={lit} onPick={this.pickChip} color={colors.success} label="Period" />
        <PagedList
          drawnFrom={this.state}
          rows={taskRows(this.state.taskListDataSource)}
          keyOf={({ task }, index) => `${task.id} ${index}`}
          renderRow={this.taskRenderRow}
          loading={showLoaderOverall}
          refreshing={this.state.refreshTaskList}
          hasMore={this.state.hasMoreRecords}
          loadingMore={showLoaderOverall}
          onRefresh={this.refresh}
          onMore={this.handleLoadMore}
          bar={
            <DueByBar
              isShown={showDueByDate}
              isOn={isDueByDate}
              date={dueByDate}
              onToggle={this.toggleDueBy}
              onDate={this.pickDueBy}
              onFilter={this.goToFilter}
            />
          }
          header={isNarrowed ? <FiltersNote missing="every task" /> : null}
          empty={{ icon: 'warning', text: 'No Task Found', isKnown: nodataShow === true, onRetry: this.refresh }}
        />
      </View>
    );
  }
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: layout.screen.backgroundColor },
});
