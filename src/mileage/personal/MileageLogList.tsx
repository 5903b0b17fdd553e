/*
 * Loads the trips of one period and person, keeps them sorted in state and draws each as a card
 * with its menu. A new period or person empties the list and asks the server again, while a new
 * sort order only rearranges the rows in hand. What a card offers comes back here to open another
 * screen, approve or delete, and a successful approval or deletion loads the list anew. The rights
 * arrive as props and decide which of these a card gets.
 */
import { rowsOf } from '../../base/rows';
import type { PagedFields, ScreenProps } from '../../base/screenBase';
import { CUSTSIGNFORMS } from '../../core/constants';
import { onReturn } from '../../core/navigation/onReturn';
import { confirm, PagedList } from '../../core/ui';
import { PATIENCE, waitAtMost } from '../../core/wait';
import type { SortOrder } from '../components/MileageLogPersonalFilter';
import { MileageLogListItemOption } from '../components/MileageLogListItemOption';
import { tripName } from '../components/tripParts';
import type { Period } from '../dates';
import { PERSONAL } from '../legs/variant';
import { LISTS, warn, warnOfLoss } from '../lists';
import { RecordList } from '../RecordList';
import { approvePersonalMileageLog, deletePersonalMileageLog, getPersonalMileageLog } from '../requests';
import type { PersonalTrip, StaffEntry } from '../types';
import { MileageLogListItem } from './MileageLogListItem';
import { figuresOf, sameFigures, sortedTrips } from './tripStatus';

interface Inputs extends ScreenProps, Period {
  /** Without somebody in particular the server decides whose trips these are. */
  staff?: StaffEntry;
  /**
   * Applied here and not sent to the server, so a change needs no request.
   */
  sortBy?: SortOrder;
  isAddAllowed: boolean;
  isEditAllowed: boolean;
  isDeleteAllowed: boolean;
  /** The person approves trips. */
  isChangeStatusAllowed: boolean;
  canSeeSignature: boolean;
  /** Set while the person's rights are missing. */
  retryRights?: () => unknown;
}
interface State {
  /**
   * Kept in the order shown. loadTrips empties it first, reload replaces it only when an answer is
   * there.
   */
  trips: PersonalTrip[];
}

/**
 * Names the state fields that showPage works with. The satisfies check keeps the literal names, so
 * a wrong one fails to compile.
 */
const LIST = {
  rows: 'trips',
  place: 'start',
  more: 'hasMoreRecords',
  busy: ['isLoading', 'refreshing'],
} satisfies PagedFields;

/** The trips with the own car of some days. */
export class MileageLogList extends RecordList<Inputs, State> {
  override startState() {
    return { trips: [] };
  }
  protected override wantedLists() {
    return { settings: LISTS.settings };
  }
  override componentDidMount() {
    super.componentDidMount();
    void this.loadTrips();
    this.atClose(onReturn(this.props.navigation, this.loadTrips));
    // A save that comes through late uses reload and not loadTrips, so the rows on screen do not
    // vanish meanwhile.
    this.onLateSave(['AddOrEditMileageLog', 'AddOrEditIndividualMileage'], this.reload);
  }
  override componentDidUpdate(before: Readonly<Inputs>, state: object) {
    super.componentDidUpdate(before, state);
    const { startDate, endDate, staff, sortBy } = this.props;
    // People are compared by id, so a new object for the same person loads nothing. Nobody chosen
    // counts as 0, which fits the request: it treats any id not above 0 as the signed-in person.
    const isSame =
      startDate === before.startDate &&
      endDate === before.endDate &&
      (staff?.staffId ?? 0) === (before.staff?.staffId ?? 0);
    if (!isSame) void this.loadTrips();
    else if (sortBy !== before.sortBy) this.setState(({ trips }) => ({ trips: sortedTrips(trips, sortBy) }));
  }

  async loadTrips(refreshing = false) {
    // Emptied before the request, so that trips of the former period or person never stand under
    // the new choice.
    this.setState({ trips: [], refreshing });
    await this.reload();
  }
  /** The rows stay until the new ones are there. */
  private async reload() {
    // Asked again after the request and before the answer touches the state, so an answer nobody
    // wants any more changes nothing.
    const isWanted = this.startLoad('trips');
    // What the cards lack may have been lost before.
    this.offered.loadFailed();
    this.setState({ isLoading: true });
    // Period and person are read before the request, but the sort order after it, so an order
    // chosen during the wait still applies.
    const { staff, startDate, endDate } = this.props;
    const answer = await getPersonalMileageLog(staff, startDate, endDate);
    if (!isWanted()) return;
    // A failed request gives undefined and not an empty list, which keeps a loss apart from a
    // period without trips.
    const trips = answer.success ? rowsOf<PersonalTrip>(answer.data) : undefined;
    // The request has no paging and brings the whole period at once, hence no next page and
    // nothing more to load.
    this.showPage(LIST, trips && sortedTrips(trips, this.props.sortBy), {
      next: false,
      place: 0,
      more: false,
      lost: warnOfLoss,
    });
  }
  refresh() {
    void this.loadTrips(true);
  }

  private endTrip(trip: PersonalTrip) {
    // The three flags stand for adding, ending and correcting, in this order: a new entry passes
    // true, false, false and the Edit option false, false, true.
    this.goToAddOrEditMileageLog(false, true, false, trip);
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
  private async approve(trip: PersonalTrip) {
    const { id } = trip;
    const isThisSession = await this.thisSession();
    // The figures the person has last seen. If the card says 12 for the distance and the server
    // now has 15, the question shows 15; after a yes, 15 is what the next load is compared with,
    // and the loop goes on until both agree. A no reloads the list instead.
    let shown = trip;
    // Also while the question stands the driver can correct it.
    for (;;) {
      const found = await waitAtMost(PATIENCE, PERSONAL.load(id));
      if (!(await isThisSession())) return;
      const now = found?.trip as PersonalTrip | undefined;
      // Figures are compared as numbers, so "12" equals 12, and a missing value equals 0.
      if (!now || sameFigures(shown, now)) break;
      const figures = figuresOf(now).map((figure) => figure.join(': '));
      const question = ['Somebody has changed this trip meanwhile. It now has:', ...figures].join('\n');
      if (!(await confirm('Approve this trip?', question, { ok: 'Approve', about: tripName(now) }))) {
        return void this.loadTrips();
      }
      shown = now;
    }
    // Only the id and the new status are sent, no figures, so the approval holds for whatever the
    // server has by then. That is why the loop above compares first.
    const answer = await approvePersonalMileageLog(id);
    // Success alone is not enough: an answer without data warns too, and the rows stay.
    if (answer.success && answer.data) void this.loadTrips();
    else warn();
  }
  private remove(trip: PersonalTrip) {
    const { id } = trip;
    this.deleteRecord(id, {
      about: tripName(trip),
      remove: () => deletePersonalMileageLog(id),
      // Only null counts as gone; any other result of the load does not.
      isGone: async () => (await PERSONAL.load(id)) === null,
      onDeleted: () => void this.loadTrips(),
    });
  }

  renderTrip(trip: PersonalTrip) {
    // A missing right reaches the option menu as a missing callback, not as a flag.
    const { isAddAllowed, isEditAllowed, isDeleteAllowed, isChangeStatusAllowed, canSeeSignature } = this.props;
    return (
      <MileageLogListItemOption
        about={tripName(trip)}
        onEdit={isEditAllowed ? () => this.goToAddOrEditMileageLog(false, false, true, trip) : undefined}
        onDelete={isDeleteAllowed ? () => this.remove(trip) : undefined}
        isDeleting={this.isDeleting(trip.id)}
      >
        <MileageLogListItem
          mileageLog={trip}
          mileageSetting={this.mileageSetting}
          individualLabel={this.resLabel(1)}
          loginId={this.loginUserInfo.loginId}
          isAddAllowed={isAddAllowed}
          isChangeStatusAllowed={isChangeStatusAllowed}
          canSeeSignature={canSeeSignature}
          onEnd={this.endTrip}
          onSign={this.signTrip}
          onAddPerson={this.addPerson}
          onViewPeople={this.viewPeople}
          onApprove={this.approve}
        />
      </MileageLogListItemOption>
    );
  }

  override render() {
    // The rows are drawn from state and props as a whole, because renderTrip reads the rights from
    // the props and not from the trip.
    const { trips, isLoading, refreshing, nodataShow } = this.state;
    return (
      <PagedList
        rows={trips}
        drawnFrom={[this.state, this.props]}
        keyOf={({ id }) => String(id)}
        renderRow={this.renderTrip}
        loading={isLoading}
        refreshing={refreshing}
        onRefresh={this.refresh}
        header={this.lostNotice(['settings'], this.props.retryRights)}
        empty={{
          text: 'No Transportation Log Found!',
          isKnown: Boolean(nodataShow),
          onRetry: () => void this.loadTrips(),
        }}
      />
    );
  }
}
