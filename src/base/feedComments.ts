/** Comments on the posts of the photo feed, and who a colleague is. */
import type { StaffPopupInfo } from '../core/types/feed';
import type { Id } from '../core/userInfo';
import { FeedComposer } from './feedComposer';
import { PAGE } from './commentThreads';
import { indexById } from './rows';
import type { Row } from './screenState';

declare module './screenState' {
  interface LoadedState {
    /** The post whose comments are shown. */
    cpostId?: Id;
    /** The profile in the popup; false while there is none. */
    staffInfo?: StaffPopupInfo | false;
  }
}

export abstract class FeedComments<P = object, S = object> extends FeedComposer<P, S> {
  commentsPostsApi(nextPage: boolean, postId: Id): Promise<void> {
    // The first argument names the state field that holds the thread; sending and deleting below
    // use the same field.
    return this.loadThread('commentsDataSource', '/api/vellory/comments/list', nextPage, postId);
  }
  _commentsPostsLoadMore(postId: Id): void {
    if (this.hasMoreComments()) void this.commentsPostsApi(true, postId);
  }
  _commentsPostsOnScroll(_position: unknown, postId: Id): void {
    this._commentsPostsLoadMore(postId);
  }
  _taskCommentsPostsLoadMore(taskId: Id): void {
    // A screen without taskCommentsPostsApi simply loads nothing.
    if (this.hasMoreComments()) this.taskCommentsPostsApi?.(true, taskId);
  }
  reverseArrayComments<T>(comments: readonly T[]): T[] {
    // Array.reverse changes the array it is called on, so a copy is turned and the caller's list,
    // which may belong to the state, stays as it was.
    return [...comments].reverse();
  }

  /**
   * Without a post, 0 included, nothing is sent. Otherwise sendTyped gets the request, a way to
   * look for the comment if the answer gets lost, and what to do once the comment is there.
   */
  async opostCommentAdding(postId: Id, text: string): Promise<void> {
    if (!postId) return;
    const body = { commentId: 0, comment: text, sommentParentId: 0, replyParentId: 0, postId };
    const call = { host: 'baseUrl', path: '/api/vellory/comments/save', method: 'POST', body } as const;
    // The newest page of the same thread, where a comment just stored would appear. It is passed
    // as a function, so that it runs only when sendTyped calls it.
    const thread = { ...call, path: '/api/vellory/comments/list', body: { take: PAGE, skip: 0, postId } };
    const ask = () => this.requestRows<Row>(thread);
    await this.sendTyped('commentsDataSource', text, call, ask, () => {
      this.handBack(this.state.cpostId);
      // Alone in a thread that has not come, the new comment would hide the others.
      if (this.state.commentsStart === undefined) void this.commentsPostsApi(false, postId);
    });
  }
  // eslint-disable-next-line @typescript-eslint/no-explicit-any -- screens replace it by one with other arguments
  deleteComment(...args: any[]): unknown {
    // Deleting waits for the answer to the question. The first argument is the comment's id, the
    // second an optional text for askToDelete.
    return this.askToDelete(() => void this.confirmDeleteComment(args[0] as Id), args[1] as string | undefined);
  }
  async confirmDeleteComment(commentId: Id): Promise<void> {
    if (!commentId) return;
    const tellFeed = () => this.handBack(this.state.cpostId);
    // The start has to be corrected before removeRow, while the comment can still be found in the
    // list. With a page of 15, a start of 0 becomes -1 and the next page begins at 14. For a
    // thread that has not come, or a comment not in it, the start stays.
    const { commentsStart } = this.state;
    // The older ones move up by one.
    if (commentsStart !== undefined && this.searchCommentItemById(commentId) >= 0)
      this.update({ commentsStart: commentsStart - 1 });
    await this.removeRow('commentsDataSource', commentId, '/api/vellory/comments/delete/', tellFeed);
  }
  searchCommentItemById(commentId: Id): number {
    return indexById(this.state.commentsDataSource, commentId);
  }

  updatePostCommentsCounts(postId: Id): Promise<void> {
    // Differs from updatePostByResidentCommentsCounts in the list whose post gets the new number;
    // the other list keeps its old one.
    return this.countComments('dataSource', postId);
  }
  updatePostByResidentCommentsCounts(postId: Id): Promise<void> {
    return this.countComments('dataSourcePostsByResident', postId);
  }
  private async countComments(feed: 'dataSource' | 'dataSourcePostsByResident', postId: Id): Promise<void> {
    if (!postId) return;
    const path = `/api/vellory/posts/counts/${postId}`;
    await this.load<{ totalComments?: number }>({ host: 'baseUrl', path, signedIn: true }, (answer) => {
      // After a failure or a refusal the post keeps its former number. A good answer without
      // totalComments counts as 0.
      if (answer && answer !== 403) this.changePost(feed, postId, () => ({ totalComments: answer.totalComments ?? 0 }));
    });
  }

  async getStaffPopupInfo(staffId: Id): Promise<void> {
    // Cleared first, so that the popup does not show the former colleague while the next one
    // loads. Without an id, or after a failure, it stays false.
    this.update({ staffInfo: false });
    if (!staffId) return;
    const path = `/api/vellory/staff/profile-by-id/${staffId}`;
    await this.load<StaffPopupInfo>({ host: 'baseUrl', path, signedIn: true, newest: 'staffInfo' }, (answer) => {
      if (answer && answer !== 403) this.update({ staffInfo: answer });
    });
  }
}
