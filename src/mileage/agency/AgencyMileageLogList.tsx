/*
 * Loads and shows the trips of one vehicle page by page, and leads from a row to editing, ending,
 * signing, deleting or the people of a trip. Loads start either from page 0, through reset or
 * reload, or from the page after the last one, through loadNext. Both meet in loadPageOf, which
 * drops answers that are no longer wanted and passes the others to showPage. Rights come in as
 * props and decide which actions a row is given.
 */
import type { ReactElement } from 'react';
import { countedPage } from '../../base/rows';
import type { PagedFields, ScreenProps } from '../../base/screenBase';
import { CUSTSIGNFORMS } from '../../core/constants';
import { onReturn } from '../../core/navigation/onReturn';
import { PagedList } from '../../core/ui';
import { MileageLogListItemOption } from '../components/MileageLogListItemOption';
import { tripName } from '../components/tripParts';
import { AGENCY } from '../legs/variant';
import { LISTS, warnOfLoss } from '../lists';
import { RecordList } from '../RecordList';
import { deleteAgencyMileageLog, getAgencyMileageLog, PAGE } from '../requests';
import type { AgencyTrip, AgencyVehicleRecord } from '../types';
import { MileageLogListItem } from './MileageLogListItem';

interface Inputs extends ScreenProps {
  vehicle: AgencyVehicleRecord;
  header: ReactElement;
  isAddAllowed: boolean;
  isEditAllowed: boolean;
  isDeleteAllowed: boolean;
  canSeeSignature: boolean;
  /** Set while the person's rights are missing. */
  retryRights?: () => unknown;
}
interface State {
  trips: AgencyTrip[];
  /** The last page that came; the first is 0. */
  page: number;
}

/**
 * Tells showPage which fields of the state to work on, so the names must match those used in this
 * class. isLoading and refreshing are set to true here but not cleared by this class; that is left
 * to showPage.
 */
const LIST = {
  rows: 'trips',
  place: 'page',
  more: 'hasMoreRecords',
  busy: ['isLoading', 'refreshing'],
} satisfies PagedFields;

/** The trips of one vehicle. For another vehicle it is drawn anew. */
export class AgencyMileageLogList extends RecordList<Inputs, State> {
  override startState() {
    return { trips: [], page: 0, hasMoreRecords: false };
  }
  protected override wantedLists() {
    return { settings: LISTS.settings, templates: LISTS.templates };
  }
  override componentDidMount() {
    super.componentDidMount();
    this.reset();
    // Coming back to the screen starts over from page 0, since a trip may have been changed on the
    // screen that was left. atClose receives what onReturn gives back, so that it ends with this
    // list.
    this.atClose(onReturn(this.props.navigation, this.reset));
    // A late save goes to reload and not to reset: the rows on the screen are replaced when the
    // answer comes instead of vanishing first.
    this.onLateSave(['AddOrEditAgencyMileageLog', 'AddOrEditIndividualMileage'], this.reload);
  }

  private reset() {
    // hasMoreRecords falls with the rows, so the emptied list doesn't claim a next page before the
    // first has come.
    this.setState({ trips: [], hasMoreRecords: false });
    this.reload();
  }
  /** The rows stay until the new ones are there. */
  private reload() {
    // What the cards lack may have been lost before.
    this.offered.loadFailed();
    // Not held back by isLoading, unlike loadNext: a fresh start may overtake a load that is still
    // running.
    void this.loadPageOf(0);
  }
  private refresh() {
    this.setState({ refreshing: true });
    this.reset();
  }
  private loadNext() {
    // Reaching the end of the list can be reported more than once; while a load runs, further
    // reports are ignored. After page 2 the next request is for page 3.
    if (!this.state.isLoading) void this.loadPageOf(this.state.page + 1);
  }
  private async loadPageOf(page: number) {
    // Taken before the request goes out, so that the answer can be checked against any load begun
    // since.
    const isWanted = this.startLoad('trips');
    this.setState({ isLoading: true });
    // For page 0 nothing is held, even if reload has left old rows on the screen: they are to be
    // replaced, not added to.
    const held = page > 0 ? this.state.trips : [];
    const found = await countedPage<AgencyTrip>({
      shown: held,
      place: page,
      step: 1,
      size: PAGE,
      countOf: ({ counts }) => counts,
      keyOf: ({ id }) => id,
      ask: async (place) => {
        const answer = await getAgencyMileageLog(place, this.props.vehicle.id);
        // An answer that is no longer wanted gives undefined, so it is not counted as a failure.
        if (!isWanted()) return undefined;
        return answer.success ? { status: 200, body: answer.data } : { status: 0 };
      },
    });
    if (!found) return;
    const { page: rows, place } = found;
    const all = rows && [...held, ...rows];
    // Counts distinct trips, because rows can shift between two requests and a page may repeat
    // one. Say trips 1 to 20 are held and the page brings 20 to 39: that is 40 rows but 39 trips,
    // so with a total of 40 there is still more to ask for. If the page failed, number is 0 and
    // more is undefined.
    const number = new Set(all?.map(({ id }) => id)).size;
    this.showPage(LIST, rows, {
      next: page > 0,
      place,
      // A trip deleted meanwhile still counts in the first row: only an empty page tells the end.
      more: rows && rows.length > 0 && Number(all?.[0].counts) > number,
      keyOf: ({ id }) => id,
      lost: warnOfLoss,
    });
  }

  /**
   * The three flags mean add, end and edit, in this order: Add Entry sets the first, this method
   * the second, the edit action of a row the third.
   */
  private endTrip(trip: AgencyTrip) {
    this.goToAddOrEditAgencyMileageLog(false, true, false, trip);
  }
  private signTrip(trip: AgencyTrip) {
    this.goToMileageLogSignature(trip, CUSTSIGNFORMS.FLEET_DISTANCE_LOG);
  }
  private addPerson(trip: AgencyTrip) {
    this.goToAddOrEditIndividualMileage(true, false, false, trip, undefined, 'agency');
  }
  private viewPeople(trip: AgencyTrip) {
    this.goToIndividualMileageList('agencyMileage', trip);
  }
  private remove(trip: AgencyTrip) {
    const { id } = trip;
    this.deleteRecord(id, {
      about: tripName(trip),
      remove: () => deleteAgencyMileageLog(id),
      // Only null counts as gone; any other result of the load leaves the trip standing.
      isGone: async () => (await AGENCY.load(id)) === null,
      onDeleted: this.refresh,
    });
  }

  renderTrip(trip: AgencyTrip) {
    // Without the right to edit or delete, the row gets undefined in place of a handler.
    const { vehicle, isAddAllowed, isEditAllowed, isDeleteAllowed, canSeeSignature } = this.props;
    return (
      <MileageLogListItemOption
        about={tripName(trip)}
        onEdit={isEditAllowed ? () => this.goToAddOrEditAgencyMileageLog(false, false, true, trip) : undefined}
        onDelete={isDeleteAllowed ? () => this.remove(trip) : undefined}
        isDeleting={this.isDeleting(trip.id)}
      >
        <MileageLogListItem
          mileageLog={trip}
          vehicle={vehicle}
          mileageSetting={this.mileageSetting}
          inspectionList={this.rowsOf('templates')}
          inspectionLost={this.lostNotice(['templates'])}
          individualLabel={this.resLabel(1)}
          loginId={this.loginUserInfo.loginId}
          isAddAllowed={isAddAllowed}
          canSeeSignature={canSeeSignature}
          onEnd={this.endTrip}
          onSign={this.signTrip}
          onAddPerson={this.addPerson}
          onViewPeople={this.viewPeople}
        />
      </MileageLogListItemOption>
    );
  }

  override render() {
    // Rows depend on more than their trip: rights and vehicle come from the props, the marks of
    // loading from the state. That is why both stand in drawnFrom.
    const { trips, isLoading, refreshing, hasMoreRecords, nodataShow } = this.state;
    return (
      <PagedList
        rows={trips}
        drawnFrom={[this.state, this.props]}
        keyOf={({ id }) => String(id)}
        renderRow={this.renderTrip}
        loading={isLoading}
        refreshing={refreshing}
        hasMore={hasMoreRecords}
        loadingMore={isLoading}
        ahead={0.5}
        firstRows={4}
        onRefresh={this.refresh}
        onMore={this.loadNext}
        header={
          <>
            {this.props.header}
            {this.lostNotice(['settings'], this.props.retryRights)}
          </>
        }
        empty={{
          text: 'No Transportation Log found!',
          isKnown: Boolean(nodataShow),
          onRetry: this.reset,
        }}
      />
    );
  }
}
