/*
 * Checks people in one at a time by the badge that is read, for the day, program and funding
 * stream of the stored record. An id that is read goes to identify, which refuses people already
 * on the list of those present and looks up the others; the window then asks about the person, and
 * onSuccess checks the list once more before booking. That list and the id being looked up are
 * what keep one badge from being handled twice. Each return to the screen closes what was open and
 * loads everything again.
 */
import { NO_PROGRAM_NODE } from '../core/programs/tree';
import { alertDialog, Button } from '../core/ui';
import { type AttendanceFilters, type FilterKind, hasProgram, hasStream, type StoredFilters } from './filters';
import { isMonthOpen } from './month';
import { ScanBar } from './ScanBar';
import { ScanScreen, scanStyles } from './ScanScreen';

/** People come in: by their badge, or found by name. */
export default class CheckInScan extends ScanScreen {
  protected title = 'Check In';
  protected working = 'Checking In';
  protected override dayMode = 'scancheckin';
  /** Asked for already: the same badge stays in view for seconds. */
  private lookingUp?: number;

  /**
   * Starts as an empty object, since content already hands it to isMonthOpen before
   * getLockDownInformation has an answer.
   */
  override startState() {
    return { ...super.startState(), lockdownAttendance: {} };
  }
  /**
   * keepToToday sets the flag by which getAttendanceScan moves a record of an earlier day on to
   * today. openEachTime runs resetFilter at once, then again on each return.
   */
  override componentDidMount() {
    super.componentDidMount();
    void this.getLockDownInformation();
    this.keepToToday();
    this.openEachTime(this.resetFilter);
  }

  /** Somebody else may have come in meanwhile, on another phone. */
  resetFilter() {
    this.closeScanner();
    this.normalCloseLoader();
    // None of these loads is awaited, so they may end in any order and none may count on another's
    // result.
    void this.fundingStreamActiveApi();
    void this.getQuickScanLists();
    void this.getAttendanceScan();
    void this.getSavedLocation();
  }

  /**
   * Asks for one thing at a time, the program before the stream. With nothing stored it asks for
   * neither.
   */
  protected override checkRecord({ filters, isStored }: StoredFilters) {
    if (!isStored) return;
    if (!hasProgram(filters)) this.programAlert();
    else if (!hasStream(filters)) this.openStreams();
  }
  programAlert() {
    alertDialog('WARNING', 'Check In requires selecting the program.', [
      { text: 'Cancel', style: 'cancel' },
      { text: 'Choose', onPress: this.openDayFilter },
    ]);
  }
  selectFSFunc() {
    alertDialog('Error Message', 'Please select funding stream', [
      { text: 'Cancel', style: 'cancel' },
      { text: 'OK', onPress: this.openStreams },
    ]);
  }
  /** The funding stream outlives the program here, and can be replaced but not removed. */
  protected override without(filters: AttendanceFilters) {
    return { ...filters, selectedLocation: NO_PROGRAM_NODE };
  }
  /**
   * Only the program can be taken off, so without needs no look at the kind. For other chips the
   * stream warning comes up.
   */
  protected removeChip(kind: FilterKind) {
    if (kind === 'program') this.removeFilterSelected(kind);
    else this.closeFNModalFunc();
  }

  /**
   * A look-up begun under the former record is dropped before the new one loads.
   */
  selectWorkingLocation(filters: AttendanceFilters) {
    this.forgetLookUp();
    if (hasProgram(filters)) void this.getLocationInfoById(filters.selectedLocation.data.currentId);
    void this.checkedInlistResidentsAgainstPrograms(filters);
    void this.loadCounts(filters);
  }

  protected override forgetLookUp() {
    this.lookingUp = undefined;
    this.startLoad('scanned');
  }
  /**
   * Gives -1 also while the list hasn't come, so nobody is refused then; onSuccess asks again for
   * that reason.
   */
  searchScannedResidentById(id: number) {
    return (this.rowsOf('checkInNotRes') ?? []).findIndex((row) => row.id === id);
  }
  /**
   * While badge 41 is being looked up, further readings of 41 end here. Another badge takes over
   * from it.
   */
  protected identify(residentId: number) {
    if (residentId === this.lookingUp) return;
    this.forgetLookUp();
    if (this.searchScannedResidentById(residentId) >= 0) return this.refuseScan('Already scanned Qr code');
    this.lookingUp = residentId;
    // The id is cleared even if the screen has been left, or that badge would be ignored on coming
    // back. Only the window depends on the focus.
    const ended = (end: () => void) => {
      this.lookingUp = undefined;
      if (this.props.navigation.isFocused()) end();
    };
    // An answer without a row means that the badge is unknown; a failed request is refused with
    // true, a failure without words.
    void this.getResidentsInfo(
      [residentId],
      this.state.attendanceFilters!,
      ([row]) => ended(() => (row ? this.askAbout(row) : this.refuseScan('Invalid Qr Code'))),
      () => ended(() => this.refuseScan(true)),
    );
  }

  /** On a slow line the window was open before the list had come. */
  override async onSuccess(residentId: number, numberOfPeople: string, note: string) {
    if (this.searchScannedResidentById(residentId) >= 0) this.refuseScan('Already scanned Qr code');
    else await super.onSuccess(residentId, numberOfPeople, note);
  }

  /**
   * The screen is updated before the rest is stored on the phone. Ids that aren't waiting change
   * nothing.
   */
  override async spliceResidentsFromScannedList(ids: number[]) {
    const rest = this.state.checkInQuickRes.filter(({ id }) => !ids.includes(id));
    this.update({ checkInQuickRes: rest });
    await this.storeAttendanceQuickScanList(rest);
  }

  protected openIssues() {
    this.go('searchResident', { isScanned: true });
  }

  protected listButton() {
    return (
      <Button
        type="outline"
        title={`Check-In ${this.resLabel(0)}`}
        onPress={this.gotoSearchResident}
        buttonStyle={scanStyles.way}
      />
    );
  }
  /**
   * The first bar counts scans kept on the phone, the second those the dashboard reports; a
   * missing count is taken as 0, and a bar at 0 isn't drawn.
   */
  protected foot() {
    const waiting = this.state.checkInQuickRes.length;
    const issues = this.state.attendanceDashboardResponse.scannedInCount ?? 0;
    return (
      <>
        {waiting > 0 && <ScanBar count={waiting} text={`${this.showSingleOrMulti(waiting)} Scanned`} />}
        {issues > 0 && (
          <ScanBar
            count={issues}
            text={`${this.showSingleOrMulti(issues)} has issue`}
            action="Solve"
            actionLabel="Press to view list has issue to check-in"
            onPress={this.openIssues}
          />
        )}
      </>
    );
  }
  protected override filterBar() {
    return super.filterBar(this.removeChip);
  }
  /**
   * For a month that isn't open the content stays empty, so nothing can be scanned from it.
   */
  protected override content() {
    const { attendanceFilters: filters, LoginUserInfo, lockdownAttendance } = this.state;
    return isMonthOpen(filters?.date1, LoginUserInfo, lockdownAttendance) ? super.content() : <></>;
  }
}
