/** Checking people in and out, and taking that back. */
import type { LocationDefaults, ScreenState } from '../base/screenState';
import { Changes, failedScan, type ScanEnd } from './Changes';
import { type AttendanceFilters, hasProgram } from './filters';
import { checkedInMessage, checkedOutMessage, removedMessage, scansMessage } from './messages';
import type { AttendanceCheckItem, CheckOutRow, QuickScanEntry, ScanRow } from './types';

/**
 * The tests compare this text letter by letter, so it can't be changed here alone.
 */
const CHECKED_IN = 'Checked-In sucessfully';
const CHECKED_OUT = 'Checked Out sucessfully';

/**
 * A valid row counts as checked out only if it names at least one funding stream: `{ valid: true,
 * fsList: [] }` gives false, and so does a missing `fsList`.
 */
const isOut = ({ valid, fsList }: CheckOutRow) => valid && Boolean(fsList?.length);
const isDiscarded = ({ discarded }: { discarded?: boolean }) => discarded === true;

/**
 * Each public method describes one request and leaves the sending and its possible endings to
 * changeList or changeScanned. `read` turns the answered rows into a message, `reload` fetches the
 * list afterwards, and `judge` decides from the list of people present when no answer came.
 */
export abstract class API<P = object, S = object> extends Changes<P, S> {
  /** The service counts the person from now on, so the screen does too. */
  private addRow(list: 'checkInNotRes' | 'checkOutNotRes', filters: AttendanceFilters, row: object) {
    const program = filters.selectedLocation.data.currentId;
    this.update((state) => {
      // The day may have been changed while the request was under way. A row for 7 March must not
      // land in the list of 6 March, so the state is then left as it is.
      if (state.attendanceFilters && state.attendanceFilters.date1 !== filters.date1) return {};
      const lists = state[list] as Record<string, object[]>;
      // Builds new objects instead of pushing into the old ones and leaves the lists of other
      // programs alone. With `{ 7: [a] }` and program 7 the result is `{ 7: [a, b] }`; a program
      // without a list starts with an empty one.
      return { [list]: { ...lists, [program]: [...(lists[program] ?? []), row] } } as Partial<ScreenState>;
    });
  }

  /** Whoever had come or left already keeps what was noted then. What was noted here isn't lost with the window. */
  private withNotes(message: string, items: AttendanceCheckItem[], former: { id?: number }[]): string {
    const shown = this.rowsOf('checkInNotRes') ?? [];
    // An empty note is never worth a warning, nor is one that the shown row of the same person
    // already carries word for word.
    const isNew = ({ residentId, notes }: AttendanceCheckItem) =>
      notes && !shown.some((row) => row.id === residentId && row.notes === notes);
    // Keeps only new notes of people in `former`. If 13 had already come and "has fever" was typed
    // for them, that note is quoted; notes of people who were accepted just now are not.
    const typed = items.filter((item) => isNew(item) && former.some(({ id }) => id === item.residentId));
    const notes = typed.map((item) => `“${item.notes}”`).join(', ');
    return notes ? `${message} \n \n Your note may be missing: ${notes}` : message;
  }

  checkInScanApi(
    filters: AttendanceFilters,
    residentId: number,
    location: LocationDefaults,
    numberOfPeople: string,
    notes: string,
  ): Promise<boolean> {
    const programId = filters.selectedLocation.data.currentId;
    const body = {
      date: filters.date1,
      startTime: this.getCurrentTimeWithTimeZone(programId),
      programId,
      residentIds: [residentId],
      fsId: filters.selectedFundingStream.fS_Id,
      numberOfPeople,
      notes,
    };
    // The order decides the message: a person who wasn't scanned in is first checked for an
    // earlier scan, then for being no valid one, and otherwise fails without words. Somebody
    // scanned in without a funding stream is no failure, but isn't added to the list of those
    // checked in either.
    const read = (row: ScanRow): ScanEnd => {
      if (!row.sacnnedIn) {
        if (row.alreadySacnnedIn) return failedScan(`Already scanned ${this.resLabel(1)}`);
        return failedScan(row.notValidResident ? `Not a valid ${this.resLabel(1)}` : true);
      }
      if (!row.checkedInFsId) return { message: 'No funding stream assigned', row };
      this.addRow('checkInNotRes', filters, row);
      return { message: CHECKED_IN, row };
    };
    return this.changeScanned(filters, residentId, location, {
      path: 'scan-n-checkin/',
      body,
      impossible: 'Already scanned Qr code',
      read,
      // Being on the list of those present proves that the scan got through, although its answer
      // was lost. The list names the funding stream `fsTitle`, so it is copied to the field that
      // scan rows use. If the person isn't there, the result stays undefined and nothing is
      // claimed.
      judge: (person) => person && { message: CHECKED_IN, row: { ...person, checkedInFsTitle: person.fsTitle } },
    });
  }

  checkOutResidentBySingleScan(
    filters: AttendanceFilters,
    residentId: number,
    location: LocationDefaults,
    numberOfPeople: string,
    notes: string,
  ): Promise<boolean> {
    const programId = filters.selectedLocation.data.currentId;
    const body = {
      date: filters.date1,
      endTime: this.getCurrentTimeWithTimeZone(programId),
      programId,
      items: [{ residentId }],
      fsId: filters.selectedFundingStream.fS_Id,
      isScan: true,
      numberOfPeople,
      notes,
    };
    // Two refusals are kept apart: the row isn't valid at all, or it is valid but names no funding
    // stream. Both still pass the row on. Only a real check-out adds it to the list.
    const read = (row: CheckOutRow): ScanEnd => {
      if (!row.valid) return { message: 'Cannot Check Out! Try Again', refused: true, row };
      if (!isOut(row)) return { message: 'No Funding Stream Found, Try Again', refused: true, row };
      this.addRow('checkOutNotRes', filters, row);
      return { message: CHECKED_OUT, row };
    };
    // Looked up before the request is sent, because the person may no longer be in the list by the
    // time `judge` needs their row.
    const known = this.rowsOf('checkInNotRes')?.find(({ id }) => id === residentId);
    return this.changeScanned(filters, residentId, location, {
      path: 'checkout-multiple',
      body,
      impossible: 'Something Went Wrong',
      read,
      // The reverse of checking in: whoever is absent from the list of those present has left, so
      // absence means success and presence leaves the question open.
      judge: (person) => (person ? undefined : { message: CHECKED_OUT, row: known }),
      mode: 'checkout',
    });
  }

  /** `mode` tells from which list they were chosen. Gives whether all are there now. */
  async checkInResidentsApi(
    date: string,
    programId: number,
    items: AttendanceCheckItem[],
    filters: AttendanceFilters,
    mode = 'checkingResidentName',
    location: LocationDefaults = this.state.locationDefaults,
  ): Promise<boolean> {
    const ended = await this.changeList<{ id?: number; alreadyCheckedIn?: boolean }>(filters, {
      path: 'checkin',
      items,
      // `place` comes from changeList and can be newer than the `location` passed in, since a
      // stored position takes precedence.
      body: (place) => ({ date, programId, geoLocation: place, items }),
      location,
      result: 'checkinMsg',
      // Of three rows with one already checked in, two count as new. If all were there before, the
      // message says so and the full number is handed on instead of 0. An empty answer isn't taken
      // for that case, because `isKnown` needs at least one row.
      read: (rows) => {
        const former = rows.filter(({ alreadyCheckedIn }) => alreadyCheckedIn);
        const count = rows.length - former.length;
        // Most often the answer to the first try got lost.
        const isKnown = rows.length > 0 && count === 0;
        const message = isKnown ? 'Already checked in' : checkedInMessage(count, this.resLabel);
        return { message: this.withNotes(message, items, former), count: isKnown ? rows.length : count };
      },
      // `inForce` holds the filters in force when the answer has come, not those the request was
      // sent with, so the list fits the day now on screen.
      reload: (inForce) =>
        mode === 'checkinscannedresidents'
          ? this.scannedlistResidentsAgainstPrograms(inForce)
          : this.residentsApiRequestAttendance(false, inForce),
      failure: 'Something Went wrong',
    });
    return ended?.rows !== undefined;
  }

  async checkOutResidentsApi(
    date: string,
    programId: number,
    items: AttendanceCheckItem[],
    filters: AttendanceFilters,
    fsId = 0,
    location: LocationDefaults = this.state.locationDefaults,
  ): Promise<void> {
    // The time is taken at the press, in the time zone of the program, so waiting for a position
    // or an answer doesn't move it.
    const endTime = this.getCurrentTimeWithTimeZone(programId);
    await this.changeList<CheckOutRow>(filters, {
      path: 'checkout-multiple',
      items,
      body: (place) => ({ date, endTime, programId, items, fsId, isScan: false, geoLocation: place }),
      location,
      result: 'checkoutMsg',
      read: (rows) => {
        const { message, count } = this.readCheckOut(rows);
        // A row that isn't valid stands for somebody who had already left, whose note from then is
        // kept. A note typed here for them would otherwise vanish unnoticed.
        const former = rows.filter(({ valid }) => !valid);
        return { message: this.withNotes(message, items, former), count };
      },
      reload: (inForce) => this.checkedInlistResidentsAgainstPrograms(inForce, 'checkout'),
      judge: (present) => this.judgeGone(items, present, checkedOutMessage),
    });
  }
  /**
   * Shared by the check-out of a list and that of many scans, so both count alike. Three valid
   * rows, one of them with an empty `fsList`, give a count of 2.
   */
  protected readCheckOut(rows: CheckOutRow[]) {
    const count = rows.filter(isOut).length;
    return { message: checkedOutMessage(count, this.resLabel), count };
  }

  async discardCheckedInResidentsApi(
    date: string,
    programId: number,
    items: AttendanceCheckItem[],
    filters: AttendanceFilters,
    _fsId?: number,
    onConflict?: (items: AttendanceCheckItem[]) => void,
  ): Promise<void> {
    const ended = await this.changeList<{ discarded?: boolean }>(filters, {
      path: 'discard-checkin',
      items,
      body: () => ({ date, programId, items }),
      location: this.state.locationDefaults,
      result: 'checkoutMsg',
      read: this.readRemoval,
      reload: (inForce) => this.checkedInlistResidentsAgainstPrograms(inForce, 'checkout'),
      judge: (present) => this.judgeGone(items, present, removedMessage),
      conflict: 'Status is already marked for this day. Deletion is not allowed.',
      dropsChoice: true,
    });
    // Runs after changeList has finished. By then `dropsChoice` has emptied the choice in the
    // state, so the caller gets the people from `items`.
    if (ended?.status === 409) onConflict?.(items);
  }
  /**
   * Handed over as `read` without a wrapper although it uses `this`, so it depends on being bound
   * to the screen.
   */
  protected readRemoval(rows: { discarded?: boolean }[]) {
    const count = rows.filter(isDiscarded).length;
    return { message: removedMessage(count, this.resLabel), count };
  }

  /** People who were scanned in, but never got a funding stream. */
  async discardScannedResidentsApi(
    date: string,
    programId: number,
    items: Pick<AttendanceCheckItem, 'residentId'>[],
    filters: AttendanceFilters,
    mode?: string,
  ): Promise<void> {
    await this.changeList<{ discarded?: boolean }>(filters, {
      path: 'discard-scan',
      items,
      body: () => ({ date, programId, residentIds: items.map(({ residentId }) => residentId) }),
      location: this.state.locationDefaults,
      result: 'checkoutMsg',
      read: this.readRemoval,
      // Only the list of scanned people is loaded again here; with any other `mode` no list is
      // fetched.
      reload: (inForce) =>
        mode === 'checkinscannedresidents' ? this.scannedlistResidentsAgainstPrograms(inForce) : undefined,
      failure: 'Something Went wrong',
      conflict: 'Something Went wrong',
      dropsChoice: true,
    });
  }

  // Many scans at once, kept on the phone until they are sent
  async checkOutMultiScanApi(
    filters: AttendanceFilters,
    residents: QuickScanEntry[],
    location: LocationDefaults,
  ): Promise<void> {
    const { date1: date, selectedLocation, selectedFundingStream } = filters;
    this.update({ checkingOut: true });
    if (!hasProgram(filters)) return this.update({ checkoutMsg: true, errormsg: true });
    const items = residents.map(({ id }) => ({ residentId: id }));
    const programId = selectedLocation.data.currentId;
    const ended = await this.changeList<CheckOutRow>(filters, {
      path: 'checkout-multiple',
      body: (geo) => ({ date, programId, items, fsId: selectedFundingStream.fS_Id, isScan: true, geoLocation: geo }),
      location,
      result: 'checkoutMsg',
      read: (rows) => (rows.length ? this.readCheckOut(rows) : { message: true, count: 0 }),
    });
    // Without rows it isn't known whether the service took the scans, so they stay in the state
    // and on the phone and can be sent again.
    if (!ended?.rows) return;
    this.update({ checkOutQuickRes: [] });
    // The stored copy has to go as well as the one in the state, or the same scans would come back
    // when the list is next read from the phone.
    await this.storeCheckOutAttendanceQuickScanList([]);
  }

  async checkInMultiScanApi(
    filters: AttendanceFilters,
    residents: QuickScanEntry[],
    location: LocationDefaults,
  ): Promise<void> {
    if (!residents.length || !hasProgram(filters)) return this.update({ checkinMsg: true, errormsg: true });
    const programId = filters.selectedLocation.data.currentId;
    const residentIds = residents.map(({ id }) => id);
    // Built once before sending, so all people of this batch share one start time; only the
    // position is added later.
    const body = { date: filters.date1, startTime: this.getCurrentTimeWithTimeZone(programId), programId, residentIds };
    const ended = await this.changeList<ScanRow>(filters, {
      path: 'scan-n-checkin/',
      body: (place) => ({ ...body, geoLocation: place }),
      location,
      result: 'checkinMsg',
      read: (rows) => (rows.length ? scansMessage(rows, this.resLabel) : { message: true, count: 0 }),
    });
    // An empty answer leaves the scans where they are. Otherwise the ids that were sent are taken
    // out, on screens that have this optional method.
    if (ended?.rows?.length) await this.spliceResidentsFromScannedList?.(residentIds);
  }
  /** Screens that keep such a list take these people out of it. */
  spliceResidentsFromScannedList?(residentIds: number[]): Promise<void>;
}
