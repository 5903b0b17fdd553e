/*
 * Checks people out as their badges are scanned, building on ScanScreen. A scanned id goes to
 * identify, is looked up among the rows under checkInNotRes, and is either refused with a message
 * or handed to askAbout. Once onSuccess has run for a person, sentOut holds that visit, so a
 * second scan loads the list anew before it is judged. Scans still kept in checkOutQuickRes are
 * sent before the summary is opened.
 */
import { alertDialog, Button, Loaderwithmsgcomponent } from '../core/ui';
import { isBlocked } from './compliance';
import { type AttendanceFilters, type FilterKind, NO_STREAM, type StoredFilters } from './filters';
import { ScanScreen, scanStyles } from './ScanScreen';
import { validateStartEndTime } from './utilities';

/** People leave by their badge. Only who is checked in can be checked out. */
export default class CheckOutScan extends ScanScreen {
  protected title = 'Check Out';
  protected working = 'Checking Out';
  protected override isCheckOut = true;
  protected override barMode = 'scancheckout';
  protected override dayMode = 'scancheckout';
  protected override streamWarning = 'Check out requires selecting the funding stream.';
  protected override quickScans = 'checkOutQuickRes' as const;

  /** Who was sent out from here. The list knows nothing of it until it is loaded again. */
  private sentOut = new Set<string>();

  /**
   * None of these loads is awaited, so a scan can arrive while filters or rows are still absent.
   * findPresent therefore checks for both before it uses them.
   */
  override componentDidMount() {
    super.componentDidMount();
    this.keepToToday();
    void this.getAttendanceConfigration();
    void this.fundingStreamActiveApi();
    void this.getQuickScanLists();
    void this.getAttendanceScan();
    void this.getSavedLocation();
  }

  /**
   * A record that was not stored asks nothing. A stored one opens the choice of streams when its
   * title is still that of NO_STREAM.
   */
  protected override checkRecord({ filters, isStored }: StoredFilters) {
    if (isStored && filters.selectedFundingStream.title === NO_STREAM.title) this.openStreams();
  }
  selectFSFunc() {
    alertDialog('WARNING', this.streamWarning, [
      { text: 'Cancel', style: 'cancel' },
      { text: 'OK', onPress: this.openStreams },
    ]);
  }

  selectWorkingLocation(filters: AttendanceFilters) {
    void this.checkedInlistResidentsAgainstPrograms(filters, 'checkout');
  }
  /**
   * The base class has to finish first: the filters are read from the state after the await, not
   * before it.
   */
  override async proceedRemove(kind: FilterKind) {
    await super.proceedRemove(kind);
    void this.checkedOutlistResidentsAgainstProgramsScanPage(this.state.attendanceFilters!, 'checkout');
  }

  /**
   * The visit is noted before the await. The same badge held up again while the base class is
   * still at work then already takes the path of identifyAgain.
   */
  override async onSuccess(residentId: number, numberOfPeople: string, note: string) {
    this.sentOut.add(this.visitOf({ id: residentId }));
    await super.onSuccess(residentId, numberOfPeople, note);
  }
  /**
   * The key is built from the id alone, exactly as in onSuccess. If one of the two passed more of
   * the row, the keys might no longer match.
   */
  protected identify(residentId: number) {
    const { attendanceFilters: filters } = this.state;
    if (filters && this.sentOut.has(this.visitOf({ id: residentId }))) void this.identifyAgain(residentId, filters);
    else this.findPresent(residentId);
  }
  /**
   * The loaded list decides, not sentOut: whoever has come back since is found and can leave
   * again, and whoever is missing gets "Already checked out". A scan during another load is
   * dropped. The focus is checked after the waiting, because the screen may have been left by then
   * and must not raise a message over another one.
   */
  private async identifyAgain(residentId: number, filters: AttendanceFilters) {
    if (this.state.showLoaderOverall) return;
    await this.checkedInlistResidentsAgainstPrograms(filters, 'checkout');
    await this.updated({});
    if (this.props.navigation.isFocused()) this.findPresent(residentId, 'Already checked out');
  }
  /**
   * The checks run from the list to the person: filters and rows, an empty list, the row, the
   * compliance, and last the time. A text in missing replaces both "Resident not found" and
   * "Invalid Qr Code".
   */
  private findPresent(residentId: number, missing?: string) {
    const { attendanceFilters: filters, attendanceConfigration, showLoaderOverall } = this.state;
    const rows = this.rowsOf('checkInNotRes');
    if (!filters || (!rows && showLoaderOverall)) return;
    // No rows and no load under way: this scan is refused, but it starts the load that a later
    // scan needs.
    if (!rows) {
      this.refuseScan(true);
      return this.selectWorkingLocation(filters);
    }
    if (rows.length === 0 && !missing) return this.refuseScan('Resident not found');
    // One person can have several rows, and the last one counts. With the ids 7, 9, 7 a scan of 7
    // gives the third row.
    const row = rows.findLast(({ id }) => id === residentId);
    if (!row) return this.refuseScan(missing ?? 'Invalid Qr Code');
    const { facilitySettings } = attendanceConfigration;
    if (isBlocked(row, facilitySettings)) {
      const minimum = facilitySettings?.minimumComplianceForAttendance;
      return this.refuseScan(`${row.name} Compliance is less then ${minimum} for Attendance`);
    }
    const now = this.getCurrentTimeWithTimeZone(filters.selectedLocation.data.currentId);
    const { isValid, error } = validateStartEndTime(row.checkInTime, now);
    if (isValid) this.askAbout(row);
    else alertDialog('Warning!', error ?? undefined);
  }

  /** Scans kept on the phone are sent first, so that the summary has them. */
  protected openSummary() {
    // With kept scans the summary is not opened here but by closeLoaderSuccess, which foot hands
    // to the loader window. With none there is nothing to send and it opens at once.
    const { checkOutQuickRes, attendanceFilters: filters, locationDefaults } = this.state;
    if (filters && checkOutQuickRes.length > 0)
      void this.checkOutMultiScanApi(filters, checkOutQuickRes, locationDefaults);
    else this.manageCheckedOut();
  }
  closeLoader() {
    this.forgetChange();
    this.update({ checkingOut: false, checkoutMsg: false, errormsg: false });
  }
  override closeLoaderSuccess() {
    this.closeLoader();
    this.manageCheckedOut();
  }

  /** The list that this screen was opened from: going there closes it. */
  protected listButton() {
    return (
      <Button
        type="outline"
        title={`Checkout ${this.resLabel(0)}`}
        onPress={this.manageCheckedinScanned}
        buttonStyle={scanStyles.way}
      />
    );
  }
  protected foot() {
    const { checkingOut, checkoutMsg, errormsg, locationDefaults } = this.state;
    return (
      <>
        <Button type="outline" title="Summary" onPress={this.openSummary} containerStyle={scanStyles.foot} />
        <Loaderwithmsgcomponent
          showLoaderOverall={checkingOut}
          loaderMsg={`Checking Out ${this.resLabel(0)}`}
          checkinMsg={checkoutMsg}
          errorMsg={errormsg}
          location={locationDefaults}
          closeLoader={this.closeLoader}
          closeLoaderSuccess={this.closeLoaderSuccess}
        />
      </>
    );
  }
}
