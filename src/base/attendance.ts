/** Residents' check-in and check-out. The attendance screens have requests of their own. */
import type { Id } from '../core/userInfo';
import { indexById } from './rows';
import type { Mapped } from './screenBase';
import type { Row } from './screenState';
import { Signatures } from './signatures';

declare module './screenState' {
  interface LoadedState {
    checkInIsLoading?: boolean;
    /**
     * True only for the half second between a successful check and the closing of the modal.
     */
    checkInIsLoadingdone?: boolean;
    checkInDataSource?: Row;
    checkinlistdataSource?: Row[];
    noData?: boolean;
  }
}

/**
 * Compared both with the whole answer and with its `message`, since the error can come in either
 * form.
 */
const SERVER_ERROR = 'Internal Server Error';

type Answer = Mapped<Row | typeof SERVER_ERROR>;

/**
 * Once this is false, the type narrows to a row, so the callers can read `message` and `id`.
 */
const isRefused = (answer: Answer): answer is 403 | false | typeof SERVER_ERROR =>
  !answer || answer === 403 || answer === SERVER_ERROR;

export abstract class Attendance<P = object, S = object> extends Signatures<P, S> {
  fundingStreamApi(): Promise<void> {
    const path = '/api/fundingstream/list/get-auth-funding-streams-short?ohId=null';
    // Emptied first, so that streams loaded earlier are not offered while the new ones are on
    // their way.
    this.update({ fundingStreamResponse: [] });
    return this.load<Row[][]>({ host: 'baseUrl', path }, (answer) => {
      // The streams are the first list inside the answer; anything else gives an empty list.
      this.update({ fundingStreamResponse: (Array.isArray(answer) && answer[0]) || [] });
    });
  }

  checkInApi(residentId: Id, fsId: Id, programId: Id): Promise<void> {
    const body = { residentId, fsId, programId };
    return this.sendCheck('/api/attendance/checkin/', body, 'Checkin not allowed', (record) => {
      // A resident not listed yet is appended. One already listed is replaced in the same place,
      // unless the server says `alreadyCheckedIn`, in which case the earlier row stays.
      const place = this.searchResidentsCheckins(record.id);
      if (place < 0) this.changeChecked('checkInNotRes', (rows) => [...rows, record]);
      else if (!record.alreadyCheckedIn)
        this.changeChecked('checkInNotRes', (rows) => rows.map((row, index) => (index === place ? record : row)));
    });
  }
  checkOutApi(residentId: Id, fsId: Id, programId: Id): Promise<void> {
    const body = { residentId, fsId, programId };
    return this.sendCheck('/api/attendance/checkout', body, 'Checkout not allowed', (record) => {
      // A second check-out with the same id adds no second row and leaves the first as it was.
      if (this.searchResidentsCheckout(record.id) < 0)
        this.changeChecked('checkOutNotRes', (rows) => [...rows, record]);
    });
  }
  private sendCheck(path: string, body: object, refusal: string, keep: (record: Row) => void): Promise<void> {
    return this.load<Row | typeof SERVER_ERROR>({ host: 'baseUrlAttendance', path, method: 'POST', body }, (answer) => {
      if (isRefused(answer)) return this.endCheck(refusal);
      if (answer.message === SERVER_ERROR) return this.endCheck('Something went wrong');
      this.update({ checkInDataSource: answer, checkInIsLoading: false, checkInIsLoadingdone: true });
      // Both lists are searched by id, so a record without one is shown as the result but not
      // listed.
      if (answer.id) keep(answer);
      this.after(500, () => this.update({ visibleModal: null, checkInIsLoadingdone: false }));
    });
  }
  private changeChecked(list: 'checkInNotRes' | 'checkOutNotRes', change: (rows: Row[]) => Row[]): void {
    // Builds on the rows that `update` hands in, not on `this.state`, so changes in quick
    // succession don't drop each other's rows. The list must already be an array, as the callers
    // spread or map it.
    this.update((state) => ({ [list]: change(state[list] as Row[]) }));
  }
  private endCheck(message: string): void {
    // The modal is told to close first, and the message follows half a second later.
    this.update({ checkInIsLoading: false, visibleModal: null });
    this.after(500, () => this._showMessage(message));
  }

  searchCheckInResidents(fsId: Id, programId: Id): Promise<void> {
    const path = '/api/attendance/checkedInResidents';
    this.update({ checkInIsLoading: true });
    return this.load<Row | typeof SERVER_ERROR>(
      { host: 'baseUrlAttendance', path, method: 'POST', body: { fsId, programId } },
      (answer) => {
        // Cleared before the answer is judged, so a refused search doesn't leave the residents of
        // the previous one on screen.
        this.update({ checkinlistdataSource: [] });
        if (isRefused(answer) || answer.message === SERVER_ERROR) return this.endCheck('Something went wrong');
        const rows = Array.isArray(answer) ? (answer as Row[]) : [];
        this.update({ checkinlistdataSource: rows, noData: rows.length === 0 });
        this.update({ checkInIsLoading: false, visibleModal: null });
      },
    );
  }

  searchResidentsCheckins(id: Id): number {
    return indexById(this.state.checkInNotRes as Row[], id);
  }
  searchResidentsCheckout(id: Id): number {
    return indexById(this.state.checkOutNotRes as Row[], id);
  }
}
