/*
 * The screen around the trip list: it holds the chosen period, person and sort order and passes
 * them down as props, where a change makes the list load or sort again. Quick segments and the
 * filter both end in the same state, and a segment is turned into dates at the moment it is
 * chosen, applied or carried into a new day. The rights are asked for once on opening, and each
 * drawing checks them again to decide what the list may offer.
 */
import { StyleSheet, View } from 'react-native';
import type { ScreenProps } from '../../base/screenBase';
import { APP, type RightKind, TYPE } from '../../core/constants';
import { onNewDay } from '../../core/navigation/onNewDay';
import { Button, colors, Icon, IconButton, layout, spacing } from '../../core/ui';
import { API } from '../API';
import { HeaderMileageLog } from '../components/HeaderMileageLog';
import { MileageLogPersonalFilter, type PersonalFilter } from '../components/MileageLogPersonalFilter';
import { TimeSegments } from '../components/TimeSegments';
import { getDateBySegments, type Segment } from '../dates';
import { LISTS } from '../lists';
import { MileageLogList } from './MileageLogList';

/**
 * Extends the filter's own shape, so the whole state can be handed to the filter as its starting
 * values.
 */
interface State extends PersonalFilter {
  isFilterVisible: boolean;
}

/** Trips with the own car over some days: of the signed-in person, or of somebody chosen. */
export default class PersonalVehicleList extends API<ScreenProps, State> {
  override startState() {
    return { isFilterVisible: false, selectedSegments: 'today' as const, ...getDateBySegments('today') };
  }
  protected override wantedLists() {
    // The staff are needed only to choose from, so they are not asked for until the filter is
    // open.
    return this.state.isFilterVisible ? { staff: LISTS.staff } : {};
  }
  override componentDidMount() {
    super.componentDidMount();
    void this.getPermissions();
    this.atClose(onNewDay(this.props.navigation, this.followDay));
  }

  dateSegment(selectedSegments: Segment) {
    // Segment and dates change in one step, so the list never sees a new segment's name with the
    // old dates. Person and sort order stay.
    this.setState({ selectedSegments, ...getDateBySegments(selectedSegments) });
  }
  /** Open over midnight, "Today" is another day. Dates that somebody picked stay. */
  private followDay() {
    // Empty when the dates were picked by hand, and then a new day changes nothing.
    const { selectedSegments } = this.state;
    if (selectedSegments) this.dateSegment(selectedSegments);
  }
  openFilterModel() {
    // Forgotten before the filter opens, so that wantedLists asks for the staff anew and not for a
    // list kept from an earlier opening.
    this.offered.forget(['staff']);
    this.setState({ isFilterVisible: true });
  }
  closeFilterModal() {
    this.setState({ isFilterVisible: false });
  }
  private applyFilter({ startDate, endDate, selectedSegments, sortBy, selectedStaff }: PersonalFilter) {
    // The filter may have been open over midnight.
    const period = selectedSegments ? getDateBySegments(selectedSegments) : { startDate, endDate };
    // One update for all, so the list loads once even if period and person both change. If only
    // the sort order differs, it just rearranges its rows. A person left empty in the filter
    // replaces the one chosen before.
    this.setState({ ...period, selectedSegments, sortBy, selectedStaff, isFilterVisible: false });
  }
  private clearFilter() {
    // dateSegment does not touch the sort order, so it is dropped separately.
    this.setState({ sortBy: undefined });
    this.dateSegment('today');
  }

  private addEntry() {
    this.goToAddOrEditMileageLog(true, false, false);
  }
  /**
   * Covers adding, editing and deleting. Approving and signatures are rights of their own, checked
   * with VIEW in render.
   */
  private may(kind: RightKind) {
    return this.checkPermission(APP.MILEAGE, kind);
  }

  override render() {
    // Only false offers a retry of the rights; while rightsKnown is still undefined, the list
    // shows none.
    const { startDate, endDate, sortBy, selectedStaff, selectedSegments, isFilterVisible, rightsKnown } = this.state;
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
            {this.may(TYPE.ADD) && <Button title="Add Entry" onPress={this.addEntry} buttonStyle={styles.add} />}
            <TimeSegments selectedSegments={selectedSegments} dateSegment={this.dateSegment} />
          </View>
        </View>
        <MileageLogList
          navigation={this.props.navigation}
          route={this.props.route}
          startDate={startDate}
          endDate={endDate}
          staff={selectedStaff}
          sortBy={sortBy}
          isAddAllowed={this.may(TYPE.ADD)}
          isEditAllowed={this.may(TYPE.EDIT)}
          isDeleteAllowed={this.may(TYPE.DELETE)}
          isChangeStatusAllowed={this.checkPermission(APP.MILEAGE_APPROVE, TYPE.VIEW)}
          canSeeSignature={this.checkPermission(APP.SIGNATURES, TYPE.VIEW)}
          retryRights={rightsKnown === false ? this.getPermissions : undefined}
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
}

const styles = StyleSheet.create({
  band: { borderBottomWidth: 1, borderColor: colors.border, backgroundColor: colors.surface },
  bandContents: { ...layout.column, gap: spacing.sm, padding: spacing.md },
  add: { backgroundColor: colors.success },
});
