/*
 * Lists the people who are checked in and lets the user tick them, then check them out or remove
 * their check-ins. A tick becomes an item in individualsChecked only after the number of people
 * and the time have been checked; the button "Check Out" and the removal both work on those items.
 * Values typed in the window are kept by visit, and a tick takes them along. After each load,
 * ticks are compared with the new rows. One loader window serves both requests, and discarding
 * tells which of them it speaks for.
 */
import { StyleSheet, View } from 'react-native';
import { APP, TYPE } from '../core/constants';
import { isEmpty } from '../core/helpers';
import { alertDialog, Button, colors, Icon, Loaderwithmsgcomponent, spacing } from '../core/ui';
import { AttendanceList } from './AttendanceList';
import { CheckedInLine } from './CheckedInLine';
import { isBlocked } from './compliance';
import { type AttendanceFilters, hasProgram, NO_STREAM, type StoredFilters } from './filters';
import { isTicked, stillListed, ticked, tickOf, unticked, whoIsMeant } from './selection';
import type { AttendanceCheckItem, AttendanceResidentRow } from './types';
import { validateStartEndTime } from './utilities';
import { CheckInModal, type CheckInResult } from './windows';
import { peopleChoice } from './windows/NOPList';

interface State {
  /** The window of a removal is open. */
  discarding: boolean;
}

/** Who is in the building: to check people out, or to take a mistaken check-in back. */
export default class ManageCheckedinScanned extends AttendanceList<State> {
  override startState() {
    return { ...this.attendanceState(), discarding: false };
  }
  /**
   * The loads are not started here directly: resetFilter is handed to openEachTime, so they belong
   * to each opening of the screen and not just to its creation.
   */
  override componentDidMount() {
    void this.getPermissions();
    this.keepToToday();
    this.openEachTime(this.resetFilter);
  }

  resetFilter() {
    void this.getAttendanceConfigration();
    void this.fundingStreamActiveApi();
    void this.getAttendanceScan();
    void this.getSavedLocation();
  }
  /**
   * The program is asked for first, and the stream only once there is a program. The stream counts
   * as not chosen only if both id and title are those of NO_STREAM.
   */
  protected override checkRecord({ filters, isStored }: StoredFilters) {
    if (!isStored) return;
    const { fS_Id, title } = filters.selectedFundingStream;
    if (!hasProgram(filters)) this.programAlert();
    else if (fS_Id === NO_STREAM.fS_Id && title === NO_STREAM.title) this.update({ showFSModal: true });
  }
  programAlert() {
    alertDialog('WARNING', 'Check out require selecting the program.', [
      { text: 'Cancel', style: 'cancel' },
      { text: 'Choose', onPress: this.openFilters },
    ]);
  }
  selectWorkingLocation(filters: AttendanceFilters) {
    void this.checkedInlistResidentsAgainstPrograms(filters, 'checkout');
  }
  /** Whoever has left meanwhile must not be checked out again, over the true time. */
  override async checkedInlistResidentsAgainstPrograms(filters: AttendanceFilters, mode?: string) {
    const present = await super.checkedInlistResidentsAgainstPrograms(filters, mode);
    await this.updated({});
    // Read after both awaits, so that it is the new list. If there are still no rows, nothing is
    // known about who has left and the ticks stay as they are.
    const rows = this.rowsOf('checkInNotRes');
    // Works on the ticks held at the moment of the update, so one that was set while the list was
    // loading is not lost to an older copy.
    if (rows) this.update(({ individualsChecked }) => ({ individualsChecked: stillListed(individualsChecked, rows) }));
    return present;
  }

  checkoutAttendancePermission() {
    return this.checkPermission(APP.ATTENDANCE_MARK, TYPE.ADD);
  }
  deleteAttendancePermission() {
    return this.checkPermission(APP.ATTENDANCE_MARK, TYPE.DELETE);
  }
  /**
   * Asks for the right to delete, not to add. The removal of all who are ticked needs it on top of
   * deleteAttendancePermission.
   */
  markByOtherAttendancePermission() {
    return this.checkPermission(APP.ATTENDANCE_BY_OTHERS, TYPE.DELETE);
  }

  // Ticking
  onCheckBoxAction(row: AttendanceResidentRow) {
    const { individualsChecked, needsPeople } = this.state;
    // Taking a tick away needs none of the checks below.
    if (isTicked(individualsChecked, row)) return void this.cancelTag(row);
    // The row's number steps in only for undefined. With nothing typed and 2 in the row the tick
    // takes 2; a number that was typed and cleared to an empty string stays empty.
    const { numberofPeople = row.numberOfPeople, note } = this.enteredForTick(row) ?? {};
    // The people are asked for only if needsPeople is set and no number is known. Otherwise the
    // tick goes straight on to the check of the time.
    if (!needsPeople || !isEmpty(numberofPeople)) return void this.checkbox(row, numberofPeople, note);
    alertDialog('WARNING', 'Check out requires entering the number of people.', [
      { text: 'Cancel', style: 'cancel' },
      { text: 'Choose', onPress: () => this.showModalFunc(row) },
    ]);
  }
  /** Nobody leaves before they came: the place's own clock counts. Gives whether it is so. */
  checkbox(row: AttendanceResidentRow, numberOfPeople = row.numberOfPeople, notes = row.notes): boolean {
    const now = this.getCurrentTimeWithTimeZone(this.state.attendanceFilters?.selectedLocation.data.currentId);
    const { isValid, error } = validateStartEndTime(row.checkInTime, now);
    if (!isValid) {
      alertDialog('Warning!', error ?? undefined);
      return false;
    }
    // Built only once the time has been accepted, so a refused person leaves the ticks untouched.
    const item = this.itemOf(row, numberOfPeople, notes);
    this.update(({ individualsChecked }) => ({ individualsChecked: ticked(individualsChecked, item, row) }));
    return true;
  }
  /**
   * Ticks again with the new values, because the item made at the first tick holds the old ones.
   * Who is not ticked stays so, and the values wait for a later tick.
   */
  protected override renewTick(row: AttendanceResidentRow) {
    const typed = this.enteredForTick(row);
    if (typed && isTicked(this.state.individualsChecked, row)) this.checkbox(row, typed.numberofPeople, typed.note);
  }
  cancelTag(row: AttendanceResidentRow) {
    this.update(({ individualsChecked }) => ({ individualsChecked: unticked(individualsChecked, row) }));
  }
  /**
   * Turns a row into what the requests send. idIndex is the place in the loaded list of the first
   * row with the same id and stream, or -1 if there is none or no list. Null and undefined become
   * empty strings, and an undefined stream becomes 0, though the search compares the stream as the
   * row has it.
   */
  private itemOf(
    row: AttendanceResidentRow,
    numberOfPeople = row.numberOfPeople,
    notes = row.notes,
  ): AttendanceCheckItem {
    const { id, name, fsId = 0, checkInTime } = row;
    return {
      idIndex: (this.rowsOf('checkInNotRes') ?? []).findIndex((one) => one.id === id && one.fsId === row.fsId),
      individualId: id,
      residentId: id,
      checked: true,
      startTime: checkInTime ?? '',
      name,
      fsId,
      numberOfPeople: numberOfPeople ?? '',
      notes: notes ?? '',
    };
  }

  // Number of people and note
  /** Each funding stream has its row, and who comes back in the afternoon another one. */
  protected override visitOf(row: AttendanceResidentRow) {
    // With a base key of "k", stream 3 and time "08:10" this gives "k,3,08:10". A missing stream
    // leaves its place empty, as in "k,,08:10", so the parts do not shift.
    return [super.visitOf(row), row.fsId, row.checkInTime].join();
  }
  showModalFunc(residentInfo: AttendanceResidentRow) {
    this.update({ residentInfo });
  }
  /**
   * The values are kept before the tick is tried. If the time is refused, checkbox gives false and
   * the window stays open, with nothing typed lost.
   */
  onSuccessFunc({ selectedResident, numberofPeople, note }: CheckInResult<AttendanceResidentRow>) {
    this.keepEntered(selectedResident, { numberofPeople, note });
    if (this.checkbox(selectedResident, numberofPeople, note)) this.closeModalFunc();
  }

  // Checking out and taking back
  enableCheckbox() {
    const { attendanceFilters: filters, individualsChecked: items, locationDefaults } = this.state;
    if (!filters || items.length === 0) return;
    const { date1, selectedLocation, selectedFundingStream } = filters;
    // Raised before the request starts, so the loader window is up while it runs. closeLoader
    // takes it down again.
    this.update({ checkingOut: true });
    void this.checkOutResidentsApi(
      date1,
      selectedLocation.data.currentId,
      items,
      filters,
      selectedFundingStream.fS_Id,
      locationDefaults,
    );
  }
  /** One mistaken check-in is named by its row; without one it is for all who are ticked. */
  discardCheckins(row?: AttendanceResidentRow) {
    // The ticks are read when "Yes" is pressed, not when the question is put. A named row makes an
    // item of its own and need not be ticked.
    const yes = () => this.proceedDiscardCheckin(row ? [this.itemOf(row)] : this.state.individualsChecked);
    // "No" also clears all ticks, and so does closing the question without an answer, since
    // onDismiss gets the same function.
    const no = this.removeSelectedItemFromList;
    const buttons = [
      { text: 'Yes', onPress: yes },
      { text: 'No', onPress: no },
    ];
    const question = `${this.resLabel(1)} will be removed from check-in list.`;
    const about = row ? row.name : whoIsMeant(this.state.individualsChecked);
    alertDialog('Remove', question, buttons, { about, cancelable: true, onDismiss: no });
  }
  /**
   * Calls without an argument on purpose: used directly as the press handler, discardCheckins
   * would take whatever the press hands over for a row.
   */
  protected discardTicked() {
    this.discardCheckins();
  }
  removeSelectedItemFromList() {
    this.update({ individualsChecked: [] });
  }
  /**
   * An empty list sends nothing and opens no window. This is the path of both a single row and all
   * who are ticked.
   */
  proceedDiscardCheckin(items: AttendanceCheckItem[]) {
    const { attendanceFilters: filters } = this.state;
    if (!filters || items.length === 0) return;
    this.setState({ discarding: true });
    void this.discardCheckedInResidentsApi(filters.date1, filters.selectedLocation.data.currentId, items, filters);
  }
  /**
   * Serves as the close handler after success and after failure. It lowers the flags of both
   * requests, because the window is shown while either checkingOut or discarding is set.
   */
  closeLoader() {
    this.forgetChange();
    this.setState({ discarding: false });
    this.update({ checkingOut: false, checkoutMsg: false, errormsg: false });
  }

  protected title() {
    return `Check ${this.resLabel(0)} Out`;
  }
  protected showMsg() {
    return `No ${this.resLabel(1)} Checked-In`;
  }

  protected override controls() {
    const isAnyTicked = this.state.individualsChecked.length > 0;
    // Removing many at once needs both rights, whereas the delete button on a single line in
    // dataRander asks only for the first.
    const mayRemove = this.deleteAttendancePermission() && this.markByOtherAttendancePermission();
    // "Remove" comes with the first tick. The bar is one line with it too, or the next tap would meet another person.
    const tight = mayRemove && styles.tight;
    return (
      <View style={styles.controls}>
        {this.checkoutAttendancePermission() && (
          <Button
            title="Check Out"
            accessibilityLabel={
              isAnyTicked ? `checkout all selected ${this.resLabel(0)}` : `select atleast one ${this.resLabel(1)}`
            }
            disabled={!isAnyTicked}
            onPress={this.enableCheckbox}
            buttonStyle={[styles.checkOut, tight]}
          />
        )}
        {isAnyTicked && mayRemove && (
          <Button
            type="clear"
            title="Remove "
            accessibilityLabel={`Remove all ${this.resLabel(0)}`}
            onPress={this.discardTicked}
            buttonStyle={tight}
            titleStyle={styles.remove}
          />
        )}
        <Button
          type="outline"
          title="Scan QR"
          icon={mayRemove ? undefined : <Icon name="qr-code-scanner" size={22} color={colors.accent} />}
          onPress={this.checkOutScan}
          buttonStyle={tight}
          containerStyle={styles.scan}
        />
      </View>
    );
  }

  /**
   * removeLabel does two things: it is the spoken label of the delete button, and leaving it
   * undefined hides that button from users without the right.
   */
  protected dataRander(row: AttendanceResidentRow) {
    const { individualsChecked, attendanceConfigration } = this.state;
    return (
      <CheckedInLine
        row={row}
        entered={this.enteredForTick(row)}
        settings={attendanceConfigration.facilitySettings}
        isBlocked={isBlocked(row, attendanceConfigration.facilitySettings)}
        isTicked={isTicked(individualsChecked, row)}
        removeLabel={this.deleteAttendancePermission() ? `select atleast one ${this.resLabel(1)}` : undefined}
        isAnyTicked={individualsChecked.length > 0}
        onTick={this.onCheckBoxAction}
        onEdit={this.showModalFunc}
        onRemove={this.discardCheckins}
      />
    );
  }

  protected override windows() {
    const { residentInfo: person, attendanceFilters: filters, checkingOut, discarding } = this.state;
    const { checkoutMsg, errormsg, locationDefaults, individualsChecked } = this.state;
    const people = this.resLabel(0);
    // For a ticked person the window starts from what the tick holds, otherwise from the row.
    const noted = person && (tickOf(individualsChecked, person) ?? person);
    // Typed values come before both. A typed record decides the number even if its number is
    // missing, while a missing note still falls back to the tick or the row.
    const typed = person && this.enteredFor(person);
    return (
      <>
        {this.fundingStreamChoice()}
        {person && filters && (
          <CheckInModal
            residentInfo={person}
            selectedPOF={peopleChoice(typed ? typed.numberofPeople : noted?.numberOfPeople)}
            selectedNotes={typed?.note ?? noted?.notes ?? ''}
            numberOfPeopleFlag={this.state.needsPeople}
            fromCheckoutScreen
            onSuccess={this.onSuccessFunc}
            onClose={this.closeModalFunc}
          />
        )}
        <Loaderwithmsgcomponent
          showLoaderOverall={checkingOut || discarding}
          loaderMsg={discarding ? `Removing ${people}` : `Checking Out ${people}`}
          checkinMsg={checkoutMsg}
          errorMsg={errormsg}
          location={discarding ? undefined : locationDefaults}
          closeLoader={this.closeLoader}
          closeLoaderSuccess={this.closeLoader}
        />
      </>
    );
  }
}

/**
 * The left margin of auto pushes the scan button to the far end, whether or not the buttons before
 * it are shown. The tight padding makes room for all three on one line.
 */
const styles = StyleSheet.create({
  controls: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  checkOut: { backgroundColor: colors.success },
  tight: { paddingHorizontal: spacing.sm },
  remove: { color: colors.danger },
  scan: { marginLeft: 'auto' },
});
