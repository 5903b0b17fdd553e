/** What notes on alerts and comments on posts have in common: pages that grow upwards, sending, removing. */
import type { Id } from '../core/userInfo';
import { withoutId } from './rows';
import type { Call } from './screenBase';
import type { Row, RowList } from './screenState';
import { ServiceLog } from './serviceLog';

declare module './screenState' {
  interface LoadedState {
    /** The offset of the last page that came. */
    commentsStart?: number;
    /** The list scrolls to its end after the next drawing. */
    newcomment?: boolean;
    /** The text of the input. */
    postComment?: string;
  }
}

const PAGE = 15;

export abstract class CommentThreads<P = object, S = object> extends ServiceLog<P, S> {
  protected hasMoreComments(): boolean {
    return !this.state.isCommentsLoading && this.state.commentsHasMoreRecords;
  }

  /** The first page arrives newest first and is turned round; earlier pages are laid before it as they come. */
  protected loadThread(list: RowList, path: string, nextPage: boolean, postId: Id): Promise<void> {
    const skip = nextPage ? (this.state.commentsStart ?? 0) + PAGE : 0;
    const failed = () => {
      this.update({ isCommentsLoading: false });
      this.showFailure('The comments could not be loaded');
    };
    this.update({ isCommentsLoading: true, newcomment: false });
    return this.load<Row[]>(
      { host: 'baseUrl', path, method: 'POST', body: { take: PAGE, skip, postId }, newest: list },
      (answer) => {
        if (answer === false) return failed();
        const page = Array.isArray(answer) ? answer : [];
        this.update({
          isCommentsLoading: false,
          commentsHasMoreRecords: page.length >= PAGE,
          newcomment: page.length > 0 && skip === 0,
        });
        if (page.length === 0) return;
        this.update({ commentsStart: skip });
        this.changeRows(list, (shown) => (nextPage && shown.length > 0 ? [...page, ...shown] : [...page].reverse()));
      },
      failed,
    );
  }

  /** The input empties at once. When sending fails it gets the text back, unless something new stands there. */
  protected async sendTyped(list: RowList, text: string, call: Call, sent?: () => void): Promise<void> {
    const failed = () => {
      this.update(({ postComment }) => (postComment ? {} : { postComment: text }));
      this.showFailure('Your text was not sent. Please try again');
    };
    this.update({ postComment: '' });
    if (!text || text === 'null') return;
    await this.load<Row[]>(
      { ...call, method: 'POST', signedIn: true },
      (answer) => {
        if (!Array.isArray(answer) || answer.length === 0) return failed();
        this.update({ newcomment: true });
        this.changeRows(list, (shown) => [...shown, answer[0]]);
        sent?.();
      },
      failed,
    );
  }

  /** The row goes at once and does not come back when the request fails. */
  protected removeRow(list: RowList, id: Id, path: string, done?: () => void): Promise<void> {
    this.changeRows(list, (rows) => withoutId(rows, id));
    return this.load({ host: 'baseUrl', path: path + id, method: 'DELETE', signedIn: true }, () => done?.());
  }
}
