/** How a change of who is there goes out, and how it ends: by its answer, or by the list behind it. */
import { rowsOf } from '../base/rows';
import type { LocationDefaults } from '../base/screenState';
import { isAnswerLost } from '../core/http/send';
import { showMessage } from '../core/ui';
import { waitAtMost } from '../core/wait';
import { type AttendanceFilters, hasProgram, windowQuery } from './filters';
import type { removedMessage } from './messages';
import { geoLocation } from './position';
import { type Listed, Queries } from './Queries';
import { stillListed } from './selection';
import type { AttendanceCheckItem, AttendanceResidentRow, CheckOutRow, GeoLocation, ScanRow } from './types';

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
export interface ScanEnd {
  message: Message;
  failed?: boolean;
  refused?: boolean;
  row?: Partial<ScanRow>;
}

/** How long a lost answer waits for the list that tells the same. */
const LONGEST_LOOK = 10_000;

export const failedScan = (message: Message): ScanEnd => ({ message, failed: true });

export abstract class Changes<P = object, S = object> extends Queries<P, S> {
  /** The change under way: a second tap would send it twice, and be told that nobody was left. */
  private running?: { look?: () => Promise<Listed | void> | undefined };

  /** Its end is told over whatever screen is open by then. */
  override componentWillUnmount() {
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

  protected async changeList<Row extends object>(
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
  protected judgeGone(items: AttendanceCheckItem[], present: AttendanceResidentRow[], words: typeof removedMessage) {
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
    const placeOf = (filters: AttendanceFilters) => JSON.stringify(windowQuery(filters, 'checkout'));
    return placeOf(inForce) === placeOf(sentFor) ? present : undefined;
  }

  /** A person whose badge was read. The window opens at once and stays with the result. Gives whether it worked. */
  protected async changeScanned<Row extends CheckOutRow | ScanRow>(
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
}
