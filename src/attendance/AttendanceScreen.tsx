/** What the attendance screens have in common: the record they work by, its bar, the phone's position. */
import { StyleSheet } from 'react-native';
import { onAppFront } from '../core/device/appFront';
import { onReturn } from '../core/navigation/onReturn';
import { jsonReader } from '../core/storage/records';
import { alertDialog, FiltersNote, layout, spacing } from '../core/ui';
import { API } from './API';
import { FilterBar } from './FilterBar';
import {
  asksForPeople,
  type AttendanceFilters,
  type FilterKind,
  hasProgram,
  hasStream,
  type StoredFilters,
  storedFilters,
  withoutFilter,
  withoutNames,
} from './filters';
import { isWhole, NOWHERE, storedPosition } from './position';
import { movedOn, seesDay } from './today';
import type { AttendanceResidentRow, FundingStreamOption, QuickScanEntry } from './types';
import { type Entered, FundingStream } from './windows';

type Visitor = Pick<AttendanceResidentRow, 'id' | 'fsId' | 'checkInTime'>;

interface Kept {
  /** Saved, or kept by a tap beside the window. */
  saved?: Entered;
  /** Left by "Skip" or "Close": only for the window, when it opens again. */
  left?: Entered;
}

/** In milliseconds. A tablet at the door is never put aside, so it doesn't come back to the front in the morning. */
const DAY_WATCH = 60_000;

const storedScans = {
  checkInQuickRes: jsonReader<QuickScanEntry[]>('attendanceQuickScanLists:key'),
  checkOutQuickRes: jsonReader<QuickScanEntry[]>('attendanceCheckOutQuickScanLists:key'),
};

export abstract class AttendanceScreen<P = object, S = object> extends API<P, S> {
  /** People are looked for by name here, so the names are kept. */
  protected searchesNames = false;
  /** A day left over from yesterday becomes today's here. */
  protected followsToday = false;
  /** What the filter screen is told when it is opened from the bar, and from its day. */
  protected barMode = 'checkin';
  protected dayMode = 'checkout';
  protected streamWarning = 'Check In requires selecting the funding stream.';

  protected quickScans: 'checkInQuickRes' | 'checkOutQuickRes' = 'checkInQuickRes';
  /** What was typed for somebody and is not recorded yet. */
  private entered = new Map<string, Kept>();
  /** The filter screen has given its record already: coming back, there is nothing left to load. */
  private isHandedBack = false;

  /** Loads what the record asks for. */
  abstract selectWorkingLocation(filters: AttendanceFilters): void;

  /** Runs when the screen opens and each time somebody comes back to it. */
  protected openEachTime(open: () => unknown) {
    void open();
    this.atClose(onReturn(this.props.navigation, open));
  }
  /** The phone may have lain there overnight. */
  protected keepToToday() {
    this.followsToday = true;
    const followDay = () => {
      const { attendanceFilters: filters } = this.state;
      const moved = filters && this.props.navigation.isFocused() && movedOn(filters);
      if (moved) void this.applyFilters(moved);
    };
    this.atClose(onAppFront(followDay));
    const watch = setInterval(followDay, DAY_WATCH);
    this.atClose(() => clearInterval(watch));
  }

  /** Reads the stored record and works by it. */
  async getAttendanceScan(always = false) {
    const wasHandedBack = this.isHandedBack;
    const stored = await this.readFilters(always);
    const { filters } = stored;
    if (!wasHandedBack || filters.date1 !== this.state.attendanceFilters?.date1) this.returnBackFilters(filters);
    this.isHandedBack = false;
    this.checkRecord(stored);
  }
  /** Asks for what the screen can't do without. */
  protected checkRecord(_stored: StoredFilters) {}

  /** With `always`, no other day than today stays. */
  protected async readFilters(always = false): Promise<StoredFilters> {
    const stored = await storedFilters();
    const filters = this.searchesNames ? stored.filters : withoutNames(stored.filters);
    const moved = this.followsToday ? movedOn(filters, always) : undefined;
    if (moved) await this.attendanceFilters(moved);
    else seesDay(filters);
    return { ...stored, filters: moved ?? filters };
  }

  /** A record from the store, from the filter screen, or with another funding stream. Old ticks meant another list. */
  override returnBackFilters(record: AttendanceFilters) {
    const attendanceFilters = this.searchesNames ? record : withoutNames(record);
    this.isHandedBack = !this.props.navigation.isFocused();
    const needsPeople = asksForPeople(attendanceFilters);
    this.update({ attendanceFilters, individualsChecked: [], needsPeople });
    this.selectWorkingLocation(attendanceFilters);
  }

  // Number of people and note, until they are recorded
  /** They are for one day in one program. */
  protected visitOf({ id }: Visitor) {
    const { date1, selectedLocation } = this.state.attendanceFilters!;
    return [date1, selectedLocation.data.currentId, id].join();
  }
  /** What the window opens with. */
  protected enteredFor(who: Visitor): Entered | undefined {
    const kept = this.entered.get(this.visitOf(who));
    return kept?.left ?? kept?.saved;
  }
  /** What a tick takes along. */
  protected enteredForTick(who: Visitor): Entered | undefined {
    return this.entered.get(this.visitOf(who))?.saved;
  }
  protected forgetEntered(who: Visitor): void {
    this.entered.delete(this.visitOf(who));
  }
  /** Gives the way to forget it again, whatever day is on show by then. */
  protected keepEntered(who: Visitor, saved: Entered): () => void {
    const visit = this.visitOf(who);
    this.entered.set(visit, { saved });
    return () => void this.entered.delete(visit);
  }
  closeModalFunc(changed?: Entered, isLeft = false) {
    const { residentInfo: person } = this.state;
    if (person && changed && isLeft) {
      this.entered.set(this.visitOf(person), { saved: this.enteredForTick(person), left: changed });
    } else if (person && changed) {
      this.keepEntered(person, changed);
      this.renewTick(person);
    }
    this.update({ residentInfo: undefined });
  }

  /** Whoever is ticked already is sent with what the tick holds, so that takes over what was typed since. */
  protected renewTick(_person: AttendanceResidentRow): void {}

  protected override async applyFilters(filters: AttendanceFilters) {
    await super.applyFilters(filters);
    // It was this screen's own change, even if another lies over it by now.
    this.isHandedBack = false;
  }

  removeFilterSelected(kind: FilterKind) {
    const question = `Are you sure want to remove ${this.removalWords(kind)}`;
    const buttons = [{ text: 'Yes', onPress: () => void this.proceedRemove(kind) }, { text: 'No' }];
    alertDialog('', question, buttons, { cancelable: true });
  }
  protected removalWords(kind: FilterKind) {
    return `${kind}? `;
  }
  protected without(filters: AttendanceFilters, kind: FilterKind) {
    return withoutFilter(filters, kind);
  }
  async proceedRemove(kind: FilterKind) {
    const attendanceFilters = this.without(this.state.attendanceFilters!, kind);
    this.update({ attendanceFilters });
    await this.attendanceFilters(attendanceFilters);
    this.selectWorkingLocation(attendanceFilters);
  }

  /** Scans that were kept on the phone. */
  async getQuickScanLists() {
    const kept = await storedScans[this.quickScans]();
    this.update({ [this.quickScans]: Array.isArray(kept) ? kept : [] });
  }

  /** The last known place serves until a new one has come. */
  async getSavedLocation(always = false) {
    const known = (await storedPosition()) ?? NOWHERE;
    this.update({ locationDefaults: known });
    if (always || !isWhole(known)) void this.turnOnTracking();
  }

  selcetedFSCallback(selectedFundingStream: FundingStreamOption) {
    this.update({ showFSModal: false });
    void this.applyFilters({ ...this.state.attendanceFilters!, selectedFundingStream });
  }
  /** Without a funding stream nothing can be booked here, so the way on is a choice or the way back. */
  closeFNModalFunc() {
    alertDialog('WARNING', this.streamWarning, [
      { text: 'Cancel', style: 'cancel', onPress: this.prevScreen },
      { text: 'OK' },
    ]);
  }

  protected openFilters() {
    this.goToAttendanceFilter(this.barMode);
  }
  protected openDayFilter() {
    this.goToAttendanceFilter(this.dayMode);
  }
  protected filterBar(onRemove: (kind: FilterKind) => void = this.removeFilterSelected) {
    return (
      <FilterBar
        filters={this.state.attendanceFilters}
        address={this.state.locationDefaults.currentLocation}
        onOpen={this.openFilters}
        onDay={this.openDayFilter}
        onRemove={onRemove}
        onLocate={this.refreshLocation}
      />
    );
  }
  /** Whoever was checked in under another funding stream is missing. */
  protected streamNote() {
    const { attendanceFilters: filters } = this.state;
    if (!filters || !hasStream(filters) || this.streamsOf().length === 1) return null;
    return <FiltersNote missing="everybody" style={styles.note} />;
  }
  protected fundingStreamChoice() {
    const { attendanceFilters: filters, showFSModal, fundinStreamLoader, fundingStreamsFailed } = this.state;
    return (
      <FundingStream
        showModal={showFSModal && filters !== undefined && hasProgram(filters)}
        listFTOfItem={this.streamsOf()}
        loader={fundinStreamLoader}
        onRetry={fundingStreamsFailed ? this.fundingStreamActiveApi : undefined}
        onSuccess={this.selcetedFSCallback}
        onClose={this.closeFNModalFunc}
      />
    );
  }
}

const styles = StyleSheet.create({ note: { ...layout.column, paddingTop: spacing.sm } });
