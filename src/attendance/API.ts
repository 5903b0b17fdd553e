/** Checking people in and out, and taking that back. */
import { rowsOf } from '../base/rows';
import type { LocationDefaults, ScreenState } from '../base/screenState';
import { isAnswerLost } from '../core/http/send';
import { showMessage } from '../core/ui';
import { waitAtMost } from '../core/wait';
import { type AttendanceFilters, hasProgram } from './filters';
import { checkedInMessage, checkedOutMessage, removedMessage, scansMessage } from './messages';
import { geoLocation } from './position';
import { type Listed, Queries } from './Queries';
import { stillListed } from './selection';
import type {
  AttendanceCheckItem,
  AttendanceResidentRow,
  CheckOutRow,
  GeoLocation,
  QuickScanEntry,
  ScanRow,
} from './types';

/** An outcome: words, or true for a failure without any. */
type Message = string | true;

/** For how many people a change was done, in words. */
interface Result {
  message: Message;
  count: number;
}

interface Ended<Row> {
  /** The rows of a 200; nothing after any other end. */
  rows?: Row[];
  status: number;
  /** It may have been done all the same: who is there since, where that could be asked. */
  present?: Listed;
  /** What the service says against it, where it does. */
  objection: Message;
}

interface ListChange<Row> {
  path: string;
  body: (place: GeoLocation) => object;
  location: LocationDefaults;
  /** Who was ticked for it. */
  items?: readonly { residentId: number }[];
  result: 'checkinMsg' | 'checkoutMsg';
  read: (rows: Row[]) => Result;
  /** The list behind the window, by the record that is in force when the answer comes. */
  reload?: (filters: AttendanceFilters) => Promise<Listed | void> | undefined;
  /** After a lost answer: how it ended, by who stands there now. */
  judge?: (present: AttendanceResidentRow[]) => Result | undefined;
  /** What a failure says that comes without words. */
  failure?: Message;
  conflict?: Message;
  /** The choice goes however it ends. */
  dropsChoice?: boolean;
}

interface Scan<Row> {
  path: string;
  body: object;
  /** Said where nobody can be meant. */
  impossible: string;
  read: (row: Row) => ScanEnd;
  /** After a lost answer: how it ended, by whether the person is there now. */
  judge: (person: AttendanceResidentRow | undefined) => ScanEnd | undefined;
  /** Of the list that tells it. */
  mode?: string;
}

/** What the window of one scan shows. */
interface ScanEnd {
  message: Message;
  failed?: boolean;
  refused?: boolean;
  row?: Partial<ScanRow>;
}

/** How long a lost answer waits for the list that tells the same. */
const LONGEST_LOOK = 10_000;

const CHECKED_IN = 'Checked-In sucessfully';
const CHECKED_OUT = 'Checked Out sucessfully';

const isOut = ({ valid, fsList }: CheckOutRow) => valid && Boolean(fsList?.length);
const isDiscarded = ({ discarded }: { discarded?: boolean }) => discarded === true;

const failedScan = (message: Message): ScanEnd => ({ message, failed: true });

export abstract class API<P = object, S = object> extends Queries<P, S> {
  /** The change under way: a second tap would send it twice, and be told that nobody was left. */
  private running?: { look?: () => Promise<Listed | void> | undefined };

  /** Its end is told over whatever screen is open by then. */
  componentWillUnmount() {
    super.componentWillUnmount();
    this.running = undefined;
  }
  /** The window was closed. Before an answer came, the list behind it tells for whom it is done, and unticks them. */
  protected forgetChange() {
    const { look } = this.running ?? {};
    this.running = undefined;
    void look?.();
  }

  /** Nothing comes back when another change is under way or the session is over. */
  private async change<Row extends object>(
    path: string,
    bodyAt: (place: GeoLocation) => object,
    location: LocationDefaults,
    look?: () => Promise<Listed | void> | undefined,
  ): Promise<(Ended<Row> & { isWatched: boolean }) | undefined> {
    if (this.running) return undefined;
    const own = (this.running = { look });
    const body = bodyAt(await geoLocation(location));
    const answer = await this.sendChange<unknown>({
      host: 'baseUrlAttendance',
      path: `/api/attendance/${path}`,
      method: 'POST',
      body,
    });
    // A second press would go over the true time, or book somebody twice.
    const present =
      (answer && isAnswerLost(answer) && (await waitAtMost(LONGEST_LOOK, Promise.resolve(look?.())))) || undefined;
    const isWatched = this.running === own;
    if (isWatched) this.running = undefined;
    if (!answer) return undefined;
    const { status, body: said } = answer;
    const listed = Array.isArray(said) ? said : (said as { residents?: unknown } | null | undefined)?.residents;
    return {
      isWatched,
      status,
      present,
      rows: status === 200 && Array.isArray(listed) ? rowsOf<Row>(listed) : undefined,
      objection: status === 409 && typeof said === 'string' && said.trim() ? said : true,
    };
  }

  private tellLate(message: Message, failed: boolean) {
    if (message === true) this.showFailure();
    else showMessage({ message, type: failed ? 'danger' : 'success' });
  }

  private async changeList<Row extends object>(
    sentFor: AttendanceFilters,
    change: ListChange<Row>,
  ): Promise<Ended<Row> | undefined> {
    const { items = [], result, read, reload, judge, failure = true, dropsChoice } = change;
    const look = () => this.lookFor(sentFor, reload);
    const ended = await this.change<Row>(change.path, change.body, change.location, look);
    if (!ended) return undefined;
    const { rows, status, present, objection, isWatched } = ended;
    const isConflict = status === 409;
    const { message, count } = (rows ? read(rows) : present && judge?.(present)) ?? {
      message: isConflict ? (change.conflict ?? objection) : failure,
      count: 0,
    };
    const sent = new Set(items.map(({ residentId }) => residentId));
    // Whoever closed the window before the answer came may have ticked others since.
    const remaining = (ticked: AttendanceCheckItem[]) =>
      isWatched ? [] : ticked.filter(({ residentId }) => !sent.has(residentId));
    this.update(({ individualsChecked }) => ({
      ...((rows || isConflict || dropsChoice) && { individualsChecked: remaining(individualsChecked) }),
      ...(isWatched && { [result]: message, errormsg: count === 0 }),
    }));
    if (!isWatched) this.tellLate(message, count === 0);
    if (rows) await look();
    return ended;
  }
  private judgeGone(items: AttendanceCheckItem[], present: AttendanceResidentRow[], words: typeof removedMessage) {
    const count = items.length - stillListed(items, present).length;
    return count > 0 ? { message: words(count, this.resLabel), count } : undefined;
  }
  /** The list of another day or program, chosen meanwhile, says nothing about the change. */
  private async lookFor(
    sentFor: AttendanceFilters,
    load?: (filters: AttendanceFilters) => Promise<Listed | void> | undefined,
  ) {
    const inForce = this.state.attendanceFilters ?? sentFor;
    const present = await load?.(inForce);
    return inForce === sentFor ? present : undefined;
  }

  /** A person whose badge was read. The window opens at once and stays with the result. Gives whether it worked. */
  private async changeScanned<Row extends CheckOutRow | ScanRow>(
    filters: AttendanceFilters,
    residentId: number,
    location: LocationDefaults,
    { path, body, impossible, read, judge, mode }: Scan<Row>,
  ): Promise<boolean> {
    if (this.running) return false;
    this.update({ normalScanningin: true, normalScaninMsg: false, normalErrormsg: false });
    if (!residentId || !hasProgram(filters)) {
      this.showScanEnd(failedScan(impossible));
      return false;
    }
    const load = (inForce: AttendanceFilters) => this.checkedInlistResidentsAgainstPrograms(inForce, mode);
    const look = () => this.lookFor(filters, load);
    const ended = await this.change<Row>(path, (place) => ({ ...body, geoLocation: place }), location, look);
    if (!ended) return false;
    const { present } = ended;
    const [row] = ended.rows ?? [];
    const seen = present ? judge(present.find(({ id }) => id === residentId)) : undefined;
    const end = row ? read(row) : (seen ?? failedScan(ended.objection));
    const worked = !end.failed && !end.refused;
    if (ended.isWatched) this.showScanEnd(end);
    else this.tellLate(end.message, !worked);
    return worked;
  }
  protected showScanEnd({ message, failed = false, refused = false, row }: ScanEnd) {
    this.update({
      normalScanningin: true,
      normalScaninMsg: message,
      normalErrormsg: failed,
      isScanRefused: refused,
      scannedResidentInfo: row,
    });
  }
  /** The service counts the person from now on, so the screen does too. */
  private addRow(list: 'checkInNotRes' | 'checkOutNotRes', filters: AttendanceFilters, row: object) {
    const program = filters.selectedLocation.data.currentId;
    this.update((state) => {
      if (state.attendanceFilters && state.attendanceFilters.date1 !== filters.date1) return {};
      const lists = state[list] as Record<string, object[]>;
      return { [list]: { ...lists, [program]: [...(lists[program] ?? []), row] } } as Partial<ScreenState>;
    });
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
    const read = (row: CheckOutRow): ScanEnd => {
      if (!row.valid) return { message: 'Cannot Check Out! Try Again', refused: true, row };
      if (!isOut(row)) return { message: 'No Funding Stream Found, Try Again', refused: true, row };
      this.addRow('checkOutNotRes', filters, row);
      return { message: CHECKED_OUT, row };
    };
    const known = this.rowsOf('checkInNotRes')?.find(({ id }) => id === residentId);
    return this.changeScanned(filters, residentId, location, {
      path: 'checkout-multiple',
      body,
      impossible: 'Something Went Wrong',
      read,
      judge: (person) => (person ? undefined : { message: CHECKED_OUT, row: known }),
      mode: 'checkout',
    });
  }

  /** `mode` tells from which list they were chosen. */
  async checkInResidentsApi(
    date: string,
    programId: number,
    items: AttendanceCheckItem[],
    filters: AttendanceFilters,
    mode = 'checkingResidentName',
    location: LocationDefaults = this.state.locationDefaults,
  ): Promise<void> {
    await this.changeList<{ alreadyCheckedIn?: boolean }>(filters, {
      path: 'checkin',
      items,
      body: (place) => ({ date, programId, geoLocation: place, items }),
      location,
      result: 'checkinMsg',
      read: (rows) => {
        const count = rows.filter(({ alreadyCheckedIn }) => !alreadyCheckedIn).length;
        // Most often the answer to the first try got lost.
        if (rows.length > 0 && count === 0) return { message: 'Already checked in', count: rows.length };
        return { message: checkedInMessage(count, this.resLabel), count };
      },
      reload: (inForce) =>
        mode === 'checkinscannedresidents'
          ? this.scannedlistResidentsAgainstPrograms(inForce)
          : this.residentsApiRequestAttendance(false, inForce),
      failure: 'Something Went wrong',
    });
  }

  async checkOutResidentsApi(
    date: string,
    programId: number,
    items: AttendanceCheckItem[],
    filters: AttendanceFilters,
    fsId = 0,
    location: LocationDefaults = this.state.locationDefaults,
  ): Promise<void> {
    const endTime = this.getCurrentTimeWithTimeZone(programId);
    await this.changeList<CheckOutRow>(filters, {
      path: 'checkout-multiple',
      items,
      body: (place) => ({ date, endTime, programId, items, fsId, isScan: false, geoLocation: place }),
      location,
      result: 'checkoutMsg',
      read: this.readCheckOut,
      reload: (inForce) => this.checkedInlistResidentsAgainstPrograms(inForce, 'checkout'),
      judge: (present) => this.judgeGone(items, present, checkedOutMessage),
    });
  }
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
    if (ended?.status === 409) onConflict?.(items);
  }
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
    if (!ended?.rows) return;
    this.update({ checkOutQuickRes: [] });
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
    const body = { date: filters.date1, startTime: this.getCurrentTimeWithTimeZone(programId), programId, residentIds };
    const ended = await this.changeList<ScanRow>(filters, {
      path: 'scan-n-checkin/',
      body: (place) => ({ ...body, geoLocation: place }),
      location,
      result: 'checkinMsg',
      read: (rows) => (rows.length ? scansMessage(rows, this.resLabel) : { message: true, count: 0 }),
    });
    if (ended?.rows?.length) await this.spliceResidentsFromScannedList?.(residentIds);
  }
  /** Screens that keep such a list take these people out of it. */
  spliceResidentsFromScannedList?(residentIds: number[]): Promise<void>;
}
