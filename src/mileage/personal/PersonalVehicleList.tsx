import { StyleSheet, View } from 'react-native';
import { rowsOf } from '../../base/rows';
import type { PagedFields, ScreenProps } from '../../base/screenBase';
import { APP, CUSTSIGNFORMS, type RightKind, TYPE } from '../../core/constants';
import { onNewDay } from '../../core/navigation/onNewDay';
import { onReturn } from '../../core/navigation/onReturn';
import { Button, colors, Icon, IconButton, layout, NotAllLoaded, PagedList, spacing, SwipeRow } from '../../core/ui';
import { API } from '../API';
import { askToDelete } from '../components/askToDelete';
import { HeaderMileageLog } from '../components/HeaderMileageLog';
import { MileageLogPersonalFilter, type PersonalFilter } from '../components/MileageLogPersonalFilter';
import { rowOptions } from '../components/rowOptions';
import { TimeSegments } from '../components/TimeSegments';
import { getDateBySegments, type Segment } from '../dates';
import { LISTS, warn } from '../lists';
import { approvePersonalMileageLog, deletePersonalMileageLog, getPersonalMileageLog } from '../requests';
import type { PersonalTrip } from '../types';
import { MileageLogListItem } from './MileageLogListItem';
import { sortedTrips } from './tripStatus';

interface State extends PersonalFilter {
  trips: PersonalTrip[];
  isFilterVisible: boolean;
}

const LIST = {
  rows: 'trips',
  place: 'start',
  more: 'hasMoreRecords',
  busy: ['isLoading', 'refreshing'],
} satisfies PagedFields;

/** Trips with the own car over some days: of the signed-in person, or of somebody chosen. */
export default class PersonalVehicleList extends API<ScreenProps, State> {
  startState() {
    return { trips: [], isFilterVisible: false, selectedSegments: 'today' as const, ...getDateBySegments('today') };
  }
  protected wantedLists() {
    return { settings: LISTS.settings, ...(this.state.isFilterVisible && { staff: LISTS.staff }) };
  }
  componentDidMount() {
    super.componentDidMount();
    void this.getPermissions();
    void this.loadTrips();
    this.atClose(onReturn(this.props.navigation, this.loadTrips));
    this.atClose(onNewDay(this.props.navigation, this.followDay));
  }
  componentDidUpdate(props: object, before: Readonly<State>) {
    super.componentDidUpdate(props, before);
    const { startDate, endDate, selectedStaff } = this.state;
    const isSame =
      startDate === before.startDate &&
      endDate === before.endDate &&
      (selectedStaff?.staffId ?? 0) === (before.selectedStaff?.staffId ?? 0);
    if (!isSame) void this.loadTrips();
  }

  // The list

  async loadTrips(refreshing = false) {
    const isWanted = this.startLoad('trips');
    // What the cards lack may have been lost before.
    this.offered.loadFailed();
    this.setState({ trips: [], isLoading: true, refreshing });
    const { selectedStaff, startDate, endDate } = this.state;
    const answer = await getPersonalMileageLog(selectedStaff, startDate, endDate);
    if (!isWanted()) return;
    const trips = answer.success ? rowsOf<PersonalTrip>(answer.data) : undefined;
    this.showPage(LIST, trips && sortedTrips(trips, this.state.sortBy), {
      next: false,
      place: 0,
      more: false,
      lost: warn,
    });
  }
  refresh() {
    void this.loadTrips(true);
  }

  // What it shows

  dateSegment(selectedSegments: Segment) {
    this.setState({ selectedSegments, ...getDateBySegments(selectedSegments) });
  }
  /** Open over midnight, "Today" is another day. Dates that somebody picked stay. */
  private followDay() {
    const { selectedSegments } = this.state;
    if (selectedSegments) this.dateSegment(selectedSegments);
  }
  private order(sortBy: PersonalFilter['sortBy']) {
    this.setState(({ trips }) => ({ sortBy, trips: sortedTrips(trips, sortBy) }));
  }
  openFilterModel() {
    this.offered.forget(['staff']);
    this.setState({ isFilterVisible: true });
  }
  closeFilterModal() {
    this.setState({ isFilterVisible: false });
  }
  private applyFilter({ startDate, endDate, selectedSegments, sortBy, selectedStaff }: PersonalFilter) {
    this.order(sortBy);
    this.setState({ startDate, endDate, selectedSegments, selectedStaff, isFilterVisible: false });
  }
  private clearFilter() {
    this.order(undefined);
    this.dateSegment('today');
  }

  // What is done with a trip

  private addEntry() {
    this.goToAddOrEditMileageLog(true, false, false);
  }
  private endTrip(trip: PersonalTrip) {
    this.goToAddOrEditMileageLog(false, true, false, trip);
  }
  private editTrip(trip: PersonalTrip) {
    this.goToAddOrEditMileageLog(false, false, true, trip);
  }
  private signTrip(trip: PersonalTrip) {
    this.goToMileageLogSignature(trip, CUSTSIGNFORMS.FLEET_DISTANCE_LOG, 'personal');
  }
  private addPerson(trip: PersonalTrip) {
    this.goToAddOrEditIndividualMileage(true, false, false, trip, undefined, 'personal');
  }
  private viewPeople(trip: PersonalTrip) {
    this.goToIndividualMileageList('personal', trip);
  }
  private async approve({ id }: PersonalTrip) {
    const answer = await approvePersonalMileageLog(id);
    if (answer.success && answer.data) void this.loadTrips();
    else warn();
  }
  private remove({ id }: PersonalTrip) {
    askToDelete(
      () => deletePersonalMileageLog(id),
      () => void this.loadTrips(),
    );
  }

  renderTrip(trip: PersonalTrip) {
    const may = (kind: RightKind) => this.checkPermission(APP.MILEAGE, kind);
    return (
      <SwipeRow
        width={60}
        actions={rowOptions(
          may(TYPE.EDIT) ? () => this.editTrip(trip) : undefined,
          may(TYPE.DELETE) ? () => this.remove(trip) : undefined,
        )}
      >
        <MileageLogListItem
          mileageLog={trip}
          mileageSetting={this.mileageSetting}
          individualLabel={this.resLabel(1)}
          loginId={this.loginUserInfo.loginId}
          isAddAllowed={may(TYPE.ADD)}
          isChangeStatusAllowed={this.checkPermission(APP.MILEAGE_APPROVE, TYPE.VIEW)}
          canSeeSignature={this.checkPermission(APP.SIGNATURES, TYPE.VIEW)}
          onEnd={this.endTrip}
          onSign={this.signTrip}
          onAddPerson={this.addPerson}
          onViewPeople={this.viewPeople}
          onApprove={this.approve}
        />
      </SwipeRow>
    );
  }

  render() {
    const { trips, isLoading, refreshing, nodataShow, selectedSegments, isFilterVisible, rightsKnown } = this.state;
    const isIncomplete = rightsKnown === false || this.list('settings')?.status === 'failed';
    return (
      <View style={layout.screen}>
        <HeaderMileageLog
          title="Transportation Log"
          right={
            <IconButton label="Open Filters" onPress={this.openFilterModel}>
              <Icon name="filter-list" size={28} color={colors.text} />
            </IconButton>
          }
        />
        <View style={styles.band}>
          <View style={styles.bandContents}>
            {this.checkPermission(APP.MILEAGE, TYPE.ADD) && (
              <Button title="Add Entry" onPress={this.addEntry} buttonStyle={styles.add} />
            )}
            <TimeSegments selectedSegments={selectedSegments} dateSegment={this.dateSegment} />
          </View>
        </View>
        <PagedList
          rows={trips}
          drawnFrom={this.state}
          keyOf={({ id }) => String(id)}
          renderRow={this.renderTrip}
          loading={isLoading}
          refreshing={refreshing}
          onRefresh={this.refresh}
          header={isIncomplete ? <NotAllLoaded onRetry={this.loadMissing} /> : null}
          empty={{
            text: 'No Transportation Log Found!',
            isKnown: Boolean(nodataShow),
            onRetry: () => void this.loadTrips(),
          }}
        />
        {isFilterVisible && (
          <MileageLogPersonalFilter
            filter={this.state}
            staffList={this.list('staff')}
            onSave={this.applyFilter}
            onClear={this.clearFilter}
            onClose={this.closeFilterModal}
          />
        )}
      </View>
    );
  }
  /** Buttons may be missing because the rights or settings are. */
  private loadMissing() {
    void this.getPermissions();
    this.offered.loadFailed();
  }
}

const styles = StyleSheet.create({
  band: { borderBottomWidth: 1, borderColor: colors.border, backgroundColor: colors.surface },
  bandContents: { ...layout.column, gap: spacing.sm, padding: spacing.md },
  add: { backgroundColor: colors.success },
});
