/** Checking in several people at once, ticked in a list. */
import { StyleSheet } from 'react-native';
import { Button, colors, Icon, IconButton, Loaderwithmsgcomponent, Text, type } from '../core/ui';
import { AttendanceScreen } from './AttendanceScreen';
import { ComplianceBar } from './ComplianceBar';
import { hasProgram } from './filters';
import { PersonLine } from './PersonLine';
import { bookedStream, isTicked, ticked, tickOf, unticked } from './selection';
import type { AttendanceCheckItem, AttendanceResidentRow, ResidentStream } from './types';
import { CheckInModal, type CheckInResult } from './windows';
import { type PeopleChoice, peopleChoice } from './windows/NOPList';

export interface CheckInListState {
  /** The window of a check-in is open. */
  checkingin: boolean;
  /** The number of people for all who don't have one of their own. */
  configurationData?: PeopleChoice;
}

/** What was typed for one person. */
export type Typed = Pick<AttendanceCheckItem, 'numberOfPeople' | 'notes' | 'isNOPAdded'>;

/**
 * A tick puts an item into individualsChecked, and enableCheckbox sends all of them in one
 * request. What was typed is also kept apart from the ticks, in the entries of AttendanceScreen,
 * so it outlives unticking. The window for one person writes to both places.
 */
export abstract class CheckInList<S = object> extends AttendanceScreen<object, S & CheckInListState> {
  protected override barMode = 'resLastName';
  protected override dayMode = 'resLastName';
  /** From which list the people are checked in. */
  protected mode = 'checkingResidentName';

  // Ticking. Here a resident stands in one row.
  checkbox(row: AttendanceResidentRow, typed: Typed = {}, stream = bookedStream(row.fsList)) {
    // Without a funding stream there is no fsId to book under, so such a row can't be ticked.
    if (!stream) return;
    // The typed values are spread last, so that their isNOPAdded wins over the false above them. A
    // plain tick keeps the false and can still take the number meant for all.
    const item: AttendanceCheckItem = {
      individualId: row.id,
      residentId: row.id,
      checked: true,
      startTime: this.startOf(row),
      name: row.name,
      fsId: stream.fsId,
      isNOPAdded: false,
      ...typed,
    };
    this.update(({ individualsChecked }) => ({ individualsChecked: ticked(individualsChecked, item, { id: row.id }) }));
  }
  /** People come when they are ticked, not when the list is sent. */
  protected startOf(_row: AttendanceResidentRow): string {
    // Asked for with the program of the record in force, and with undefined while there is no
    // record.
    return this.getCurrentTimeWithTimeZone(this.state.attendanceFilters?.selectedLocation.data.currentId);
  }
  /**
   * Unticking leaves the saved entry alone, so ticking the same person again brings the number and
   * the note back. What was left by "Skip" or "Close" doesn't come along.
   */
  protected toggle(row: AttendanceResidentRow) {
    if (!isTicked(this.state.individualsChecked, { id: row.id })) this.tick(row, this.typedBefore(row));
    else
      this.update(({ individualsChecked }) => ({ individualsChecked: unticked(individualsChecked, { id: row.id }) }));
  }
  /**
   * Turns a saved entry into the fields of a tick. An empty number doesn't count as the person's
   * own: number '' with a note gives isNOPAdded false, so the number for all can still fill it in,
   * while '4' gives true and stays.
   */
  private typedBefore(row: AttendanceResidentRow): Typed | undefined {
    const entered = this.enteredForTick(row);
    if (!entered) return undefined;
    const { numberofPeople: numberOfPeople, note: notes } = entered;
    return { numberOfPeople, notes, isNOPAdded: numberOfPeople !== '' };
  }
  /**
   * Called by closeModalFunc after it has kept the entry, so the new values are found here.
   * Somebody without a tick isn't ticked by this.
   */
  protected override renewTick(row: AttendanceResidentRow) {
    const typed = this.typedBefore(row);
    if (typed && isTicked(this.state.individualsChecked, { id: row.id })) this.checkbox(row, typed);
  }
  /**
   * New ticks from toggle and onSuccessFunc go through here, while a change to an existing tick
   * calls checkbox directly. An override therefore affects only people who aren't ticked yet.
   */
  protected tick(row: AttendanceResidentRow, typed?: Typed) {
    this.checkbox(row, typed);
  }

  /**
   * Reads the tick itself, not the kept entry, and gives nothing for somebody without a tick.
   */
  protected typedFor(row: AttendanceResidentRow): Typed | undefined {
    return tickOf(this.state.individualsChecked, { id: row.id });
  }
  /**
   * Setting residentInfo is what opens the window of one person; closeModalFunc clears it again.
   */
  showModalFunc(residentInfo: AttendanceResidentRow) {
    this.update({ residentInfo });
  }
  /**
   * What is confirmed in the window counts as the person's own, so enableCheckbox won't put the
   * number for all over it.
   */
  onSuccessFunc({ selectedResident, numberofPeople, note }: CheckInResult<AttendanceResidentRow>) {
    const typed = { numberOfPeople: numberofPeople, notes: note, isNOPAdded: true };
    // Replaces the whole entry, so anything left earlier by "Skip" or "Close" is gone and can't
    // come up in the window instead of this.
    this.keepEntered(selectedResident, { numberofPeople, note });
    const isKnown = isTicked(this.state.individualsChecked, { id: selectedResident.id });
    if (isKnown) this.checkbox(selectedResident, typed);
    else this.tick(selectedResident, typed);
    // Called without values on purpose: the entry is kept and the tick is set by now, so only the
    // window has to go.
    this.closeModalFunc();
  }

  // Checking in
  protected canCheckIn() {
    // Decides both whether the button is enabled and whether enableCheckbox goes on.
    const { attendanceFilters: filters, individualsChecked } = this.state;
    return filters !== undefined && hasProgram(filters) && individualsChecked.length > 0;
  }
  async enableCheckbox() {
    const { attendanceFilters: filters, individualsChecked, configurationData, locationDefaults } = this.state;
    if (!filters || !this.canCheckIn()) return;
    // With 2 chosen for all, somebody ticked without a number goes out with 2, and somebody with a
    // 4 of their own keeps 4. The copies are only for sending; the ticks in the state stay as they
    // were.
    const items = configurationData
      ? individualsChecked.map((item) =>
          item.isNOPAdded ? item : { ...item, numberOfPeople: configurationData.value },
        )
      : individualsChecked;
    // Opens the window before the request starts, so that it shows the progress and then the
    // outcome.
    this.showCheckIn(true);
    const program = filters.selectedLocation.data.currentId;
    const { date1 } = filters;
    const isDone = await this.checkInResidentsApi(date1, program, items, filters, this.mode, locationDefaults);
    // Who comes back in the afternoon doesn't come with the note of the morning.
    if (isDone) items.forEach(({ residentId }) => this.forgetEntered({ id: residentId }));
  }
  /**
   * Clears the last outcome on opening as well as on closing, or the next check-in would start
   * with the old message. The cast is there because TypeScript can't check a partial state against
   * the generic S.
   */
  private showCheckIn(checkingin: boolean) {
    this.update({ checkinMsg: false, errormsg: false });
    this.setState({ checkingin } as Partial<CheckInListState> as never);
  }
  /**
   * Letting go of the change comes first: an answer still on its way is then told as a message
   * over the screen instead of being written into this window. After the answer has come, there is
   * no change left to let go.
   */
  closeLoader() {
    this.forgetChange();
    this.showCheckIn(false);
  }

  protected checkInButton(title = 'Check In') {
    return (
      <Button
        title={title}
        disabled={!this.canCheckIn()}
        onPress={this.enableCheckbox}
        containerStyle={styles.end}
        buttonStyle={styles.checkIn}
      />
    );
  }

  /**
   * Without a stream the person is still shown, but the box and the line don't react and the edit
   * button is missing. The remove button depends only on whether a way to remove was given.
   */
  protected personLine(row: AttendanceResidentRow, stream?: ResidentStream, remove?: () => void) {
    const isPayable = Boolean(stream);
    // Shows only what a tick would take along; something left by "Skip" would look here as if it
    // were going to be sent.
    const { numberofPeople, note } = this.enteredForTick(row) ?? {};
    // A number 3 with the note "late" reads "3 Number of people living, late". With neither, the
    // text is empty and its line isn't drawn.
    const entered = [numberofPeople && `${numberofPeople} Number of people living`, note].filter(Boolean).join(', ');
    const toggle = isPayable ? () => this.toggle(row) : undefined;
    return (
      <PersonLine
        name={row.name}
        imagePath={row.imagePath}
        box={{
          label: isPayable ? `press to select or unselect ${row.name}` : `cannot be Selected ${row.name}`,
          isTicked: isTicked(this.state.individualsChecked, { id: row.id }),
          onPress: toggle,
        }}
        onPress={toggle}
        actions={
          <>
            {isPayable && (
              <IconButton label={`Edit ${row.name}`} onPress={() => this.showModalFunc(row)}>
                <Icon name="edit" size={22} color={colors.accent} />
              </IconButton>
            )}
            {remove && (
              <IconButton label={`Remove ${row.name}`} onPress={remove}>
                <Icon name="delete" size={22} color={colors.danger} />
              </IconButton>
            )}
          </>
        }
        below={
          <ComplianceBar
            row={row}
            settings={this.state.attendanceConfigration.facilitySettings}
            compliance={stream?.compliance}
          />
        }
      >
        <Text adjustsFontSizeToFit numberOfLines={1} style={styles.stream}>
          {stream?.title ?? 'No Funding Stream'}
        </Text>
        {/* Also without a tick: a line that came with it would move the next person under the finger. */}
        {entered !== '' && (
          <Text numberOfLines={1} style={styles.entered}>
            {entered}
          </Text>
        )}
      </PersonLine>
    );
  }

  protected checkInWindows() {
    const { residentInfo: person, attendanceFilters: filters, checkingin, checkinMsg, errormsg } = this.state;
    const typed = person && this.typedFor(person);
    // The kept entry goes first, including one that was left unsaved. After it comes what the tick
    // holds, and for the number last the choice for all.
    const entered = person && filters && this.enteredFor(person);
    const people = typed?.isNOPAdded ? peopleChoice(typed.numberOfPeople) : this.state.configurationData;
    return (
      <>
        {person && filters && (
          <CheckInModal
            residentInfo={person}
            selectedPOF={entered ? peopleChoice(entered.numberofPeople) : people}
            selectedNotes={entered?.note ?? typed?.notes}
            numberOfPeopleFlag={this.state.needsPeople}
            onSuccess={this.onSuccessFunc}
            onClose={this.closeModalFunc}
          />
        )}
        <Loaderwithmsgcomponent
          showLoaderOverall={checkingin}
          loaderMsg={`Checking In ${this.resLabel(0)}`}
          checkinMsg={checkinMsg}
          errorMsg={errormsg}
          location={this.state.locationDefaults}
          closeLoader={this.closeLoader}
          closeLoaderSuccess={this.closeLoader}
        />
      </>
    );
  }
}

const styles = StyleSheet.create({
  end: { marginLeft: 'auto' },
  checkIn: { backgroundColor: colors.success },
  entered: { ...type.small, color: colors.textSoft },
  stream: { ...type.small, fontStyle: 'italic', color: colors.textSoft },
});
