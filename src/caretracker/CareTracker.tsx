import { StyleSheet, View } from 'react-native';
import { Links } from '../base/links';
import type { ScreenProps } from '../base/screenBase';
import { careWindow } from '../base/careTrackerRules';
import { isShiftRunning } from '../base/shifts';
import {
  getDateTodayFull,
  getDateTodayFullPass,
  getServerCurrentDate,
  readDate,
  wholeYearsSince,
} from '../core/datetime';
import { onAppFront } from '../core/device/appFront';
import { lastFirst } from '../core/names';
import { onReturn } from '../core/navigation/onReturn';
import { GetCareTrackerFilter } from '../core/storage/records';
import type { CareTrackerResident, LocationTime, Shift } from '../core/types/careTracker';
import type { ShortRecord } from '../core/types/people';
import {
  colors,
  FiltersNote,
  Icon,
  IconButton,
  layout,
  MenuButton,
  PagedList,
  PickerSheet,
  ScreenHeader,
  spacing,
} from '../core/ui';
import { PATIENCE } from '../core/wait';
import { isNightUnderWay } from './charting/times';
import { ChosenPersonField } from './ChosenPersonField';
import { DayAndShift } from './DayAndShift';
import { type CareTrackerFilters, defaultAssignee, filtersOf, restoreFilters } from './filters';
import { PersonRow } from './PersonRow';
import { toShiftDetail, wholeDay } from './shifts';

/** How often the open list looks for the next day. */
const DAY_WATCH = 5 * 60_000;
const PERSON_PICKER = 3;
const PICKER_PAGE = 50;

interface Params {
  unAssignedPerm?: boolean;
}

/** The people with care due on a day and in a shift. */
export default class CareTracker extends Links<ScreenProps<Params>, Partial<CareTrackerFilters>> {
  /** The way back from the filters brings no parameters, so this is taken once. */
  private unAssignedPerm = this.params.unAssignedPerm;
  /** From the first list on, the shift is the user's own. */
  private isListStarted = false;
  /** A day that the person chose stays, also overnight. */
  private isDayChosen = false;
  /** Ends with the latest look at the location's day. */
  private dayFollowed = Promise.resolve();
  /** What the picker's rows were looked up with. */
  private searched = '';

  override startState() {
    return { jumpdate: getDateTodayFull(), caretrackerRefreshing: true };
  }

  override componentDidMount() {
    void this.open();
    this.clearIndividual();
    this.atClose(onReturn(this.props.navigation, this.lookAtDay));
    const watch = setInterval(this.lookAtDay, DAY_WATCH);
    this.atClose(() => clearInterval(watch));
    this.atClose(onAppFront(this.lookAtDay));
  }

  private async open() {
    const decided = Promise.all([
      this.shifDisplayAccodingSerTime(this.shiftApi()),
      this.takeToday(),
      this.getCareTrackerSetting(),
    ]);
    await this.atMost(PATIENCE, decided);
    if (!this.isListStarted) this.reload();
  }

  /** It can be another day at the location than on the phone; its shifts count by its own. */
  private async takeToday() {
    const jumpdate = getDateTodayFullPass(await getServerCurrentDate());
    if (!this.isListStarted) this.setState({ jumpdate });
  }

  lookAtDay() {
    this.dayFollowed = this.followDay();
  }
  /**
   * The list may stay open overnight: the morning's care must not be filed under yesterday. A shift that the person has
   * just chosen stays.
   */
  private async followDay(chosen?: Shift) {
    const mayFollow = () => this.isListStarted && !this.isDayChosen && this.props.navigation.isFocused();
    if (!mayFollow()) return;
    const path = '/api/location/0/currentdatetime';
    const answer = await this.request<LocationTime>({ host: 'baseUrl', path, on401: 'failure' });
    const text = answer && answer !== 403 ? answer.locationDateTime : undefined;
    // The digits count as they stand, whatever zone the text names.
    const now = readDate(text, 'YYYY-MM-DDTHH:mm:ss');
    if (!text || !now || !mayFollow()) return;
    const jumpdate = getDateTodayFullPass(now);
    const { jumpdate: date = '', serviceWindow } = this.state;
    const window = chosen ? careWindow({ date, ...toShiftDetail(chosen) }, '23:59:59') : serviceWindow;
    if (jumpdate === date || isNightUnderWay(window, now)) return;
    const running = this.state.shiftDataSource?.findLast((shift) => isShiftRunning(shift, text.slice(11, 16)));
    this.takeShift(chosen ?? running ?? wholeDay);
    await this.updated({ jumpdate });
    this.reload();
  }
  /** By the phone's clock, which is there at once. */
  private isDayBefore() {
    return !this.isDayChosen && this.state.jumpdate !== getDateTodayFull();
  }

  private reload() {
    this.isListStarted = true;
    this._onRefreshCareTrackers(this.unAssignedPerm);
  }

  override displaySerTimeapi(shift: Shift, time: string) {
    if (!this.isListStarted && isShiftRunning(shift, time)) this.takeShift(shift);
  }

  private takeShift(shift: Shift) {
    const shiftDetail = toShiftDetail(shift);
    this.setState({ ...shiftDetail, shiftDetail });
  }

  pickShift(shift: Shift) {
    this.takeShift(shift);
    this.reload();
    // Who takes over from the night means this morning, not the one before it.
    if (this.isDayBefore()) this.dayFollowed = this.followDay(shift);
  }

  pickDate(jumpdate: string) {
    // An iPhone's sheet hands on the day that stands there when it is closed by "Cancel".
    if (getDateTodayFullPass(jumpdate) !== getDateTodayFullPass(this.state.jumpdate)) this.isDayChosen = true;
    this.setState({ jumpdate }, this.reload);
    void this.storeCaretrackerServicesDates(jumpdate);
  }

  /** The agency may have one kind of assignee that its staff usually look at. */
  async getCareTrackerSetting() {
    const setting = await this.ctSetting();
    const selectedAssignedto = defaultAssignee(setting && typeof setting === 'object' && setting.assignedTo);
    if (!selectedAssignedto || this.isListStarted) return;
    this.setState({ selectedAssignedto });
    await this.storeCareTrackerFilters({ selectedAssignedto });
  }

  /** The filter screen has stored its choices and is about to close. */
  async returnData() {
    this.reload();
    await this.resetFilter();
  }

  async resetFilter() {
    const stored = await GetCareTrackerFilter();
    this.setState({ ...restoreFilters(stored, this.resLabel()), careTrackerFilters: stored || [] });
  }

  async applyFilter() {
    const careTrackerFilters = filtersOf(this.state);
    this.setState({ careTrackerFilters });
    await this.storeCareTrackerFilters(careTrackerFilters);
    this.reload();
  }

  pickIndividual(selectedIndividual: ShortRecord) {
    this.setState({ selectedIndividual, visibleModal: null }, this.applyFilter);
  }

  clearIndividual(done?: () => void) {
    this.setState({ selectedIndividual: { id: 0, text: `Search ${this.resLabel()} By Last Name` } }, done);
  }
  showEverybody() {
    this.clearIndividual(this.applyFilter);
  }

  openPicker() {
    this.setState({ visibleModal: PERSON_PICKER });
    this.search('');
  }
  closePicker() {
    this.setState({ visibleModal: null });
  }

  private search(text: string) {
    this.searched = text;
    this.setState({ individualsFilterDataSource: [], individualsFilterDataBasicSource: [] });
    void this.getIndividualByProgramId(null, 1, PICKER_PAGE, text);
  }
  moreIndividuals() {
    const { isFetchingIndividual, hasMoreIndividualsFilterDataRecord, currentPageNo } = this.state;
    if (isFetchingIndividual || !hasMoreIndividualsFilterDataRecord) return;
    void this.getIndividualByProgramId(null, (currentPageNo ?? 1) + 1, PICKER_PAGE, this.searched);
  }

  morePeople() {
    this._careTrackersOnScroll(this.unAssignedPerm);
  }

  async openPerson({ residentId, imagePath }: CareTrackerResident) {
    // Right after the night the list may still be the last day's.
    if (this.isDayBefore() && !isNightUnderWay(this.state.serviceWindow, new Date())) {
      await this.atMost(PATIENCE, this.dayFollowed);
    }
    const { jumpdate, shiftDetail } = this.state;
    this.goToServices(residentId, imagePath, jumpdate, shiftDetail, this.unAssignedPerm);
  }

  renderPerson(person: CareTrackerResident) {
    const name = lastFirst(person);
    const age = wholeYearsSince(this.setdate(person.dob)) ?? '';
    const about = `${this.getResidentGender(person.gender) ?? ''} / ${age}`;
    return <PersonRow person={person} name={name} about={about} onPress={this.openPerson} />;
  }

  override render() {
    const { jumpdate, shiftId, shiftDataSource, selectedIndividual, visibleModal } = this.state;
    const { caretrackersdataSource: people, caretrackerRefreshing, nodataShow } = this.state;
    const { hasMoreRecordsCaretracker, isLoadingCaretracker, isfilter } = this.state;
    const plural = this.resLabel(0);
    return (
      <View style={styles.screen}>
        <ScreenHeader
          title={this.getCustomLabel('ctLabelSetting', 'Tracker')}
          left={<MenuButton label="menu" onPress={this.DrawerOpen} />}
          right={
            <IconButton label="filters" onPress={this.residentFilters}>
              <Icon name="filter-list" size={28} color={isfilter ? colors.accent : colors.text} />
            </IconButton>
          }
        />
        <DayAndShift
          date={jumpdate}
          onDate={this.pickDate}
          shifts={shiftDataSource}
          shiftId={shiftId}
          onShift={this.pickShift}
        >
          <ChosenPersonField person={selectedIndividual} onOpen={this.openPicker} onClear={this.showEverybody} />
          {/* They outlast the screen and the session: nobody should take a part of the people for all. */}
          {isfilter && <FiltersNote missing="everybody" style={styles.narrowed} />}
        </DayAndShift>
        <PagedList
          drawnFrom={this.state}
          rows={people}
          keyOf={({ residentId }) => String(residentId)}
          renderRow={this.renderPerson}
          loading={caretrackerRefreshing}
          hasMore={hasMoreRecordsCaretracker}
          loadingMore={isLoadingCaretracker}
          ahead={0.1}
          onMore={this.morePeople}
          empty={{
            icon: 'warning',
            text: `No ${this.resLabel()} found`,
            isKnown: nodataShow === true,
            onRetry: this.reload,
          }}
        />
        <PickerSheet
          open={visibleModal === PERSON_PICKER}
          title={plural}
          items={this.state.individualsFilterDataSource}
          labelOf={({ text }) => text}
          loading={this.state.isFetchingIndividual}
          onRetry={this.state.individualsLost ? () => this.search(this.searched) : undefined}
          searchPlaceholder={`Search ${plural} By Last Name`}
          emptyText="No Individual Found"
          onSearch={this.search}
          onMore={this.moreIndividuals}
          onPick={this.pickIndividual}
          onClose={this.closePicker}
        />
      </View>
    );
  }
}

const styles = StyleSheet.create({
  screen: layout.screen,
  narrowed: { marginTop: spacing.sm, paddingHorizontal: 0, paddingBottom: 0 },
});
