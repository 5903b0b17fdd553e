/*
 * Lists the people scanned in for the shown program, so that they can be ticked with a funding
 * stream or removed. `selectWorkingLocation` loads them into `checkInNotRes`, `rowsOf` reads them
 * from there and `dataRander` draws each one. A tick goes straight to `checkbox`, or first through
 * `undecided` and the window for the streams when there are several. A removal is confirmed first,
 * and its window stays open until `closeRemoval`.
 */
import { View } from 'react-native';
import { APP, TYPE } from '../core/constants';
import { isEmpty } from '../core/helpers';
import { alertDialog, layout, Loaderwithmsgcomponent, ScreenHeader } from '../core/ui';
import { CheckInList, type CheckInListState, type Typed } from './CheckInList';
import { type AttendanceFilters, NO_STREAM } from './filters';
import { PeopleList } from './PeopleList';
import { bookedStream } from './selection';
import type { AttendanceResidentRow, FundingStreamOption } from './types';
import { FundingStream } from './windows';

interface State {
  /** Who can be paid for in several ways. */
  undecided?: { row: AttendanceResidentRow; typed?: Typed };
  /** The window of a removal is open. */
  discarding: boolean;
}

/** People who were scanned in, but whose time nobody pays for yet. */
export class ScannedResidents extends CheckInList<State> {
  protected override barMode = 'checkin';
  protected override dayMode = 'checkout';
  protected override mode = 'checkinscannedresidents';

  override startState(): ReturnType<typeof this.attendanceState> & State & CheckInListState {
    return { ...this.attendanceState(), checkingin: false, discarding: false };
  }
  /**
   * None of these is awaited, so the screen has to draw before their answers are there; `rowsOf`
   * gives undefined until a record exists.
   */
  override componentDidMount() {
    void this.getPermissions();
    void this.getAttendanceConfigration();
    void this.getAttendanceScan();
    void this.getSavedLocation();
  }
  /**
   * Loading this list also empties `individualsChecked` and asks for new counts, so a refresh
   * drops the ticks.
   */
  selectWorkingLocation(filters: AttendanceFilters) {
    void this.scannedlistResidentsAgainstPrograms(filters);
  }
  refreshScreen() {
    const { attendanceFilters: filters } = this.state;
    if (filters) this.selectWorkingLocation(filters);
  }

  /** They came when their badge was read. */
  protected override startOf(row: AttendanceResidentRow) {
    // An empty time falls back as well, not just a missing one.
    return row.checkInTime || super.startOf(row);
  }
  /** Something may have been noted with the scan already. */
  protected override typedFor(row: AttendanceResidentRow): Typed {
    // What was typed on this screen goes before what came with the scan. `??` turns only null and
    // undefined into empty text, so a number of 0 is kept.
    const { numberOfPeople, notes } = row;
    const scanned = { numberOfPeople: numberOfPeople ?? '', notes: notes ?? '', isNOPAdded: !isEmpty(numberOfPeople) };
    return super.typedFor(row) ?? scanned;
  }
  protected override tick(row: AttendanceResidentRow, typed = this.typedFor(row)) {
    // Two streams or more open the choice; one, none or a missing list needs no question. `typed`
    // waits in `undecided`, so the input is still there once a stream is picked.
    if ((row.fsList?.length ?? 0) > 1) this.setState({ undecided: { row, typed } });
    else this.checkbox(row, typed);
  }
  /**
   * The window knows a stream's id as `fS_Id` and the rows as `fsId`: `render` maps it one way and
   * this maps it back.
   */
  protected decide({ fS_Id: fsId, title }: FundingStreamOption) {
    const { undecided } = this.state;
    if (undecided) this.checkbox(undecided.row, undecided.typed, { fsId, title });
    this.leaveUndecided();
  }
  protected leaveUndecided() {
    this.setState({ undecided: undefined });
  }

  private discard({ id: residentId }: AttendanceResidentRow) {
    const { attendanceFilters: filters } = this.state;
    if (!filters) return;
    const program = filters.selectedLocation.data.currentId;
    // Opens the window before the call, so the outcome has a place to appear. Success and failure
    // are both closed by `closeRemoval`.
    this.setState({ discarding: true });
    void this.discardScannedResidentsApi(filters.date1, program, [{ residentId }], filters, this.mode);
  }
  private askToDiscard(row: AttendanceResidentRow) {
    // "No" has no handler, so only "Yes" leads to `discard`.
    const buttons = [{ text: 'Yes', onPress: () => this.discard(row) }, { text: 'No' }];
    const question = `${this.resLabel(1)} will be removed from check-in list.`;
    alertDialog('Remove', question, buttons, { about: row.name, cancelable: true });
  }
  /**
   * Clears the messages too, or the next removal would open with the last outcome.
   */
  protected closeRemoval() {
    this.forgetChange();
    this.setState({ discarding: false });
    this.update({ checkoutMsg: false, errormsg: false });
  }

  protected dataRander(row: AttendanceResidentRow) {
    // Without the permission to delete, the line gets undefined in place of a removal handler.
    const mayRemove = this.checkPermission(APP.ATTENDANCE_MARK, TYPE.DELETE);
    const chosen = this.state.individualsChecked.find(({ individualId }) => individualId === row.id);
    // With streams 4 and 7 and no tick, the line shows `NO_STREAM`; ticked with 7, it shows the
    // entry for 7. With stream 4 alone and no tick, `find` matches nothing and `bookedStream`
    // decides.
    const isUndecided = !chosen && (row.fsList?.length ?? 0) > 1;
    const stream = isUndecided
      ? { fsId: NO_STREAM.fS_Id, title: NO_STREAM.title }
      : (row.fsList?.find(({ fsId }) => fsId === chosen?.fsId) ?? bookedStream(row.fsList));
    return this.personLine(row, stream, mayRemove ? () => this.askToDiscard(row) : undefined);
  }

  override render() {
    const { undecided, discarding, checkoutMsg, errormsg } = this.state;
    // Undefined means that no rows are held for the program, as during loading, and makes
    // `isKnown` false. An empty array is a known, empty list. In both cases the check-in button is
    // left out.
    const rows = this.rowsOf('checkInNotRes');
    return (
      <View style={layout.screen}>
        <ScreenHeader title="Select Funding Streams" left="back" onLeft={this.prevScreen} />
        {this.filterBar()}
        <PeopleList
          bar={rows?.length ? this.checkInButton() : null}
          drawnFrom={this.state}
          rows={rows}
          isKnown={rows !== undefined}
          showMsg={`No ${this.resLabel(1)} Found`}
          renderRow={this.dataRander}
          loading={this.state.showLoaderOverall}
          onRefresh={this.refreshScreen}
        />
        {this.checkInWindows()}
        <FundingStream
          showModal={undecided !== undefined}
          listFTOfItem={undecided?.row.fsList?.map(({ fsId, title }) => ({ fS_Id: fsId, title }))}
          onSuccess={this.decide}
          onClose={this.leaveUndecided}
        />
        <Loaderwithmsgcomponent
          showLoaderOverall={discarding}
          loaderMsg={`Removing ${this.resLabel(0)}`}
          checkinMsg={checkoutMsg}
          errorMsg={errormsg}
          closeLoader={this.closeRemoval}
          closeLoaderSuccess={this.closeRemoval}
        />
      </View>
    );
  }
}
