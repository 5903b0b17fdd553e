/** What notes on alerts and comments on posts have in common: pages that grow upwards, sending, removing. */
import { isAnswerLost } from '../core/http/send';
import type { Id } from '../core/userInfo';
import { indexById, isGone, rowsOf, withoutId } from './rows';
import { type Call, isDone } from './screenBase';
import type { Row, RowList } from './screenState';
import { ServiceLog } from './serviceLog';
import { ownAmong } from './writers';

declare module './screenState' {
  interface LoadedState {
    /** The offset of the last page that came; none before the first. */
    commentsStart?: number;
    /** The list scrolls to its end after the next drawing. */
    newcomment?: boolean;
    /** The text of the input. */
    postComment?: string;
    taskCommentsListDataSource?: Row[];
    taskCommentsListIsLoading?: boolean;
    alertCommentsListIsLoading?: boolean;
    /** The thread did not come. */
    threadLost?: boolean;
  }
}

/** How many comments come at once. */
export const PAGE = 15;

const keyOf = ({ id, ThreadId }: Row): unknown => id ?? ThreadId;

/** Comments added or taken away meanwhile move a row this far at most from where it stood. */
const AROUND = 7;

export abstract class CommentThreads<P = object, S = object> extends ServiceLog<P, S> {
  /** For each thread shown: its rows as the server has them now, around a place counted from the newest. */
  private rowsNow: Partial<Record<RowList, (place: number) => Promise<Row[] | undefined>>> = {};

  protected hasMoreComments(): boolean {
    return !this.state.isCommentsLoading && this.state.commentsHasMoreRecords;
  }

  /** Pages arrive newest first and are turned round; earlier ones are laid before those shown. */
  protected loadThread(list: RowList, path: string, nextPage: boolean, postId: Id): Promise<void> {
    const { commentsStart } = this.state;
    const isFirst = !nextPage || commentsStart === undefined;
    const skip = isFirst ? 0 : Math.max(0, commentsStart + PAGE);
    const failed = () => {
      this.update({ isCommentsLoading: false, threadLost: isFirst });
      if (!isFirst) this.showFailure('The comments could not be loaded');
    };
    const call = { host: 'baseUrl', path, method: 'POST' } as const;
    this.rowsNow[list] = (place) =>
      this.rowsLeft({ ...call, body: { take: PAGE, skip: Math.max(0, place - AROUND), postId } });
    this.update({ isCommentsLoading: true, newcomment: false, threadLost: false });
    return this.load<Row[]>(
      { ...call, body: { take: PAGE, skip, postId }, newest: list },
      (answer) => {
        if (!Array.isArray(answer)) return failed();
        this.update((state) => ({
          isCommentsLoading: false,
          commentsHasMoreRecords: answer.length >= PAGE,
          newcomment: isFirst && answer.length > 0,
          commentsStart: isFirst
            ? 0
            : answer.length > 0
              ? Math.max(0, (state.commentsStart ?? 0) + PAGE)
              : commentsStart,
        }));
        this.changeRows(list, (shown) => {
          const later = isFirst ? [] : shown;
          // New comments push the others on, so a page can begin with some that are shown already.
          return [...answer.filter(({ id }) => indexById(later, id) < 0).reverse(), ...later];
        });
      },
      failed,
    );
  }

  /** A thread that comes in one answer. "No comments" is said only when that is known. */
  protected loadWholeThread(
    list: 'taskCommentsListDataSource' | 'alertCommentsListDataSource',
    call: Call,
    threadOf: (answer: unknown) => unknown = (answer) => answer,
  ): Promise<void> {
    const busy = list === 'taskCommentsListDataSource' ? 'taskCommentsListIsLoading' : 'alertCommentsListIsLoading';
    const ended = (threadLost: boolean) => this.update({ [busy]: false, threadLost });
    this.rowsNow[list] = () => this.rowsLeft<Row>(call, (answer) => rowsOf(threadOf(answer)));
    this.update({ [busy]: true, threadLost: false });
    return this.load<unknown>(
      { ...call, newest: list },
      (answer) => {
        const thread = rowsOf<Row>(threadOf(answer));
        if (thread) this.update({ [list]: thread });
        ended(!thread);
      },
      () => ended(true),
    );
  }

  /**
   * The input empties at once. When sending fails it gets the text back, above what was typed since. `ask` brings the
   * thread as it is now: where only the answer got lost the text is there, and nobody should send it twice.
   */
  protected async sendTyped(
    list: RowList,
    text: string,
    call: Call,
    ask: () => Promise<Row[] | undefined>,
    sent?: () => void,
    /** The new row in the answer. */
    rowOf: (answer: unknown) => unknown = (answer) => (answer as Row[])[0],
  ): Promise<void> {
    const giveBack = () =>
      this.update(({ postComment }) => ({ postComment: postComment ? `${text}\n${postComment}` : text }));
    const failed = (reason: string) => {
      if (this.isClosed) {
        const send = () => void this.sendTyped(list, text, call, ask, sent, rowOf);
        return void this.offerAgain(reason, text, send);
      }
      giveBack();
      this.showFailure(`${reason}. Please try again`);
    };
    this.update({ postComment: '' });
    if (!text || text === 'null') return;
    const known = new Set((this.state[list] ?? []).map(keyOf));
    const isThisSession = await this.thisSession();
    const send = async () => {
      const answer = await this.sendChange<unknown>({ ...call, method: 'POST', signedIn: true });
      const [row] = rowsOf<Row>(answer?.status === 200 && answer.body ? [rowOf(answer.body)] : []) ?? [];
      return row ? { status: 200, body: row } : answer;
    };
    const look = () => this.findSent(text, known, ask);
    const about = `comment ${JSON.stringify(call.body)}`;
    const answer = await this.sendOnce(text, send, look, 'your text may already be there', about);
    if (!(await isThisSession())) return;
    if (!answer) return giveBack();
    const { status, body: row } = answer;
    if (status !== 200 || !row || typeof row !== 'object')
      return failed(isAnswerLost(answer) ? 'There was no answer' : 'Your text was not sent');
    this.update({ newcomment: true });
    this.changeRows(list, (shown) => (shown.some((one) => keyOf(one) === keyOf(row)) ? shown : [...shown, row]));
    sent?.();
  }

  /**
   * The row that has come since with this text, written by this person: a colleague may have said the same. A thread that
   * was not there before tells nothing.
   */
  private async findSent(text: string, known: ReadonlySet<unknown>, ask: () => Promise<Row[] | undefined>) {
    const rows = await ask();
    if (!rows || (known.size === 0 && rows.length > 1)) return undefined;
    const alike = rows.filter((row) => !known.has(keyOf(row)) && Object.values(row).includes(text));
    return ownAmong(this.loginUserInfo, alike);
  }

  /** The row goes at once. When the request fails it comes back with the thread, and the person is told. */
  protected removeRow(list: RowList, id: Id, path: string, done?: () => void): Promise<void> {
    return this.removeRowBy(list, id, 'id', { host: 'baseUrl', path: path + id, method: 'DELETE' }, done);
  }
  /** The same for services that name their rows and delete them in another way. */
  protected async removeRowBy(list: RowList, id: Id, key: string, call: Call, done?: () => void): Promise<void> {
    const shown = this.state[list] ?? [];
    const place = shown.length - 1 - indexById(shown, id, key);
    this.changeRows(list, (rows) => withoutId(rows, id, key));
    const answer = await this.outcome({ ...call, signedIn: true });
    if (!answer) return;
    const isDeleted = await isGone(isDone(answer), async () => this.rowsNow[list]?.(place), id, key);
    if (!isDeleted) this.showFailure('The comment is not deleted. Open the comments again to see it');
    if (isDeleted || answer.status > 0) done?.();
  }
}
