/*
 * Lists one person's services for a day and a shift, narrowed by a category or a search. The shift
 * and day live in state, and each change of them is stored and followed by a new load that reads
 * the state again. Two loads meet in the list: the services themselves, and the programs that
 * decide which services this user may see. Rows are filtered at render time, so an access answer
 * that comes late needs no second request for services.
 */
import { StyleSheet, View } from 'react-native';
import { Links } from '../base/links';
import type { ScreenProps } from '../base/screenBase';
import type { ShiftDetail } from '../base/screenState';
import { APP, TYPE } from '../core/constants';
import { doResidentHasProgram } from '../core/datetime';
import { joinedName } from '../core/names';
import { onReturn } from '../core/navigation/onReturn';
import { wordStartSearch } from '../core/search';
import type { ServiceRow, Shift } from '../core/types/careTracker';
import type { Id } from '../core/userInfo';
import {
  ChipRow,
  colors,
  layout,
  type EmptyList,
  PagedList,
  PersonTitle,
  ScreenHeader,
  SearchBar,
  spacing,
} from '../core/ui';
import { DayAndShift } from './DayAndShift';
import { ServiceCard } from './ServiceCard';
import { categories, type CategoryFlag } from './serviceRows';
import { toShiftDetail } from './shifts';

interface Params {
  id: Id;
  img: string | null;
  datesel: string;
  shift?: ShiftDetail;
  unAssignedPerm?: boolean;
}

interface State {
  tagId: Id;
  search: string;
  category: CategoryFlag;
  /** Whose services may be seen has been asked for, with or without success. */
  isAccessAsked: boolean;
}

/**
 * Stands in when no shift was handed over or its shiftId is 0, so the times sent with a request
 * are always filled in.
 */
const dayFromMidnight: ShiftDetail = { shiftId: 0, shiftText: 'All', startTime: '00:00:00', endTime: '23:59:00' };

/** One person's services on a day and in a shift. */
export default class CareTrackerServices extends Links<ScreenProps<Params>, State> {
  /**
   * A shift with shiftId 0 counts as none: { shiftId: 0 } is replaced by 'All' from 00:00:00 to
   * 23:59:00. The list starts as refreshing, so the first render doesn't claim that it is empty.
   */
  override startState() {
    const { id, img, datesel, shift } = this.params;
    return {
      ...(shift?.shiftId ? shift : dayFromMidnight),
      tagId: id,
      residentImage: img,
      jumpdate: datesel,
      servicesRefreshing: true,
      search: '',
      category: 'allActive' as const,
      isAccessAsked: false,
    };
  }

  override componentDidMount() {
    const { id, datesel, shift } = this.params;
    void this.shiftApi();
    void this.residentProfileApi(id);
    // Without a real shift an empty array is stored, not the whole-day entry that the state uses.
    void this.storeCaretrackerServicesShift(shift?.shiftId ? shift : []);
    void this.storeCaretrackerServicesDates(datesel);
    this.refreshScreen();
    this.atClose(onReturn(this.props.navigation, this.refreshScreen));
    // A save that finishes late reloads with keepsRows set, unlike an ordinary refresh.
    this.onLateSave(['CareTrackerAddOrEditService'], () => this.loadServices(true));
  }

  private async loadAccess() {
    void this.getPermissions();
    // Only the programs are waited for. The permissions are requested alongside, and isAccessAsked
    // doesn't tell whether they have come.
    await this.getAssignedProgramswithResidents();
    this.setState({ isAccessAsked: true });
  }

  refreshScreen() {
    this.loadServices();
  }
  private loadServices(keepsRows = false) {
    // Access is asked for again on each load until the programs are there, so pulling to refresh
    // or trying again also repeats an access request that failed.
    if (!this.state.assignedProgramswithResidents) void this.loadAccess();
    const { tagId, shiftId, startTime, endTime } = this.state;
    void this.serviceListApi(tagId, shiftId, startTime, endTime, this.params.unAssignedPerm, keepsRows);
  }

  /** Also called by the service's own screen when something was charted or undone there. */
  returnData(residentId: Id, shiftId: number, startTime: string, endTime: string) {
    // The person and shift come from the caller, not from this screen's state.
    void this.serviceListApi(residentId, shiftId, startTime, endTime, this.params.unAssignedPerm);
  }

  pickShift(shift: Shift) {
    const shiftDetail = toShiftDetail(shift);
    // The reload runs as the setState callback because loadServices reads the shift from state.
    // Called straight after setState, it could still send the former shift's id and times.
    this.setState(shiftDetail, this.refreshScreen);
    void this.storeCaretrackerServicesShift(shiftDetail);
  }

  pickDate(jumpdate: string) {
    // As with the shift, the reload waits until the new day is in state.
    this.setState({ jumpdate }, this.refreshScreen);
    void this.storeCaretrackerServicesDates(jumpdate);
  }

  /** A category and a search each choose from all services, so one ends the other. */
  pickCategory(category: CategoryFlag) {
    this.setState({ category, search: '' });
  }
  searchServices(search: string) {
    this.setState({ category: 'allActive', search });
  }

  /**
   * With this permission the programs don't matter: each loaded service is shown, and the list
   * needn't wait for the access request.
   */
  private get seesAll(): boolean {
    return this.checkPermission(APP.CARETRACKER_UN_ASSIGN_PROGRAM_SERVICE, TYPE.VIEW);
  }

  /**
   * Access is applied first, so neither a search nor a category can bring up a service the user
   * may not see. A search then looks through all visible services, whatever their category. With
   * the text cleared, the category decides again, which by then is allActive.
   */
  private shownServices(): ServiceRow[] {
    const { servicesDataBasic, assignedProgramswithResidents, tagId, search, category } = this.state;
    const { seesAll } = this;
    const visible = (servicesDataBasic ?? []).filter(
      ({ locationId }) => seesAll || doResidentHasProgram(assignedProgramswithResidents, locationId, tagId),
    );
    if (search) return wordStartSearch(visible, search, 'title');
    // The assertion holds because the state's category is either the initial allActive or a flag
    // from a chip, and the chips are made from this same array. Removing allActive from categories
    // would break it.
    return visible.filter(categories.find(({ flag }) => flag === category)!.holds);
  }

  openService(service: ServiceRow) {
    const { tagId, residentImage, shiftId, startTime, endTime, jumpdate } = this.state;
    // The service's screen gets the shift and day as they are now, which may differ from the
    // params this screen was opened with.
    this.servicedetail(tagId, residentImage, service, shiftId, startTime, endTime, jumpdate);
  }

  renderService(service: ServiceRow) {
    return <ServiceCard service={service} onPress={this.openService} />;
  }

  /** Stays while a list loads anew, so that nothing jumps. */
  private narrowing() {
    const { servicesDataBasic, servicesRefreshing, category, search } = this.state;
    // The loaded services are counted here, not the filtered ones. A search that matches nothing
    // therefore keeps its search bar, and the text can be changed or cleared.
    if (!servicesRefreshing && !servicesDataBasic?.length) return null;
    return (
      <>
        <ChipRow items={categoryChips} selected={category} onPick={this.pickCategory} color={colors.success} />
        <View style={styles.search}>
          <SearchBar value={search} placeholder="Search service..." onChangeText={this.searchServices} />
        </View>
      </>
    );
  }

  /** Services that are there but can't be shown must not look like nothing due. */
  private emptyNotice(): EmptyList {
    const { servicesDataBasic, assignedProgramswithResidents, nodataShow, jumpdate } = this.state;
    const onRetry = this.refreshScreen;
    // This case comes first, since an answer of no services for the day is a known result although
    // servicesDataBasic may be empty.
    if (nodataShow) {
      return { icon: 'warning', text: `No Service Found with this date ${jumpdate}`, isKnown: true, onRetry };
    }
    // The emptiness is known only if services were loaded and the user's access to them is
    // settled. With five services loaded but neither programs nor the permission, isKnown is
    // false, because the five may merely be hidden.
    const isKnown = Boolean(servicesDataBasic?.length && (assignedProgramswithResidents || this.seesAll));
    return { text: 'No matching service', isKnown, onRetry };
  }

  override render() {
    const { fName, lName, residentImage, jumpdate, shiftId, shiftDataSource, servicesRefreshing } = this.state;
    // Until access has been asked for, rows may be missing only because the programs aren't there
    // yet, so the list counts as loading. Someone who sees all services doesn't wait.
    const isAccessAwaited = !this.state.isAccessAsked && !this.seesAll;
    const name = joinedName([fName, lName]);
    return (
      <View style={styles.screen}>
        <ScreenHeader
          align="left"
          title={<PersonTitle name={name} imagePath={residentImage} />}
          onClose={this.prevScreen}
        />
        <DayAndShift
          date={jumpdate}
          onDate={this.pickDate}
          shifts={shiftDataSource}
          shiftId={shiftId}
          onShift={this.pickShift}
        />
        <PagedList
          drawnFrom={this.state}
          rows={this.shownServices()}
          keyOf={({ id }) => String(id)}
          loading={servicesRefreshing || isAccessAwaited}
          refreshing={servicesRefreshing}
          onRefresh={this.refreshScreen}
          header={this.narrowing()}
          empty={this.emptyNotice()}
          renderRow={this.renderService}
        />
      </View>
    );
  }
}

/**
 * The flag serves as the chip's key, so what pickCategory receives can go into state as it is.
 */
const categoryChips = categories.map(({ flag, title }) => ({ key: flag, label: title }));

const styles = StyleSheet.create({
  screen: layout.screen,
  search: { paddingHorizontal: spacing.lg, paddingBottom: spacing.sm },
});
