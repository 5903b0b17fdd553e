/** What colleagues write about a request. The comment service keeps it, by a section for each request. */
import type { PickedFile } from '../core/files/picking';
import { storeFiles } from '../core/files/uploads';
import { isAnswerLost } from '../core/http/send';
import { escaped } from '../core/markup';
import { joinedName } from '../core/names';
import type { Mention } from '../base/mentionLists';
import { everyPage, isGone, rowsOf } from '../base/rows';
import type { Outcome } from '../base/screenBase';
import { orLost } from '../base/sending';
import { ownAmong } from '../base/writers';
import type { Id } from '../core/userInfo';
import { Documents } from './Documents';
import { isSaved } from './Requests';
import type { MrState } from './state';
import type { RequestThread } from './types';

const NOT_SENT = 'Your comment was not sent';

const sectionOf = (id: Id) => `mr-${id}`;

const THREAD = {
  rows: 'requestCommentsListDataSource',
  place: 'lastObj',
  more: 'hasMoreComments',
  busy: ['isLoading'],
} satisfies Record<string, keyof MrState | (keyof MrState)[]>;

export interface NewComment {
  text: string;
  file?: PickedFile;
  /** Whose names were tapped while it was written. */
  mentioned: Mention[];
}

interface Page {
  threads?: RequestThread[] | null;
  last?: unknown;
}
const threadsOf = (answer: unknown) => rowsOf<RequestThread>((answer as Page).threads ?? null);
const pageCall = (id: Id, last: unknown) =>
  ({
    host: 'listTaskCom',
    path: '',
    method: 'POST',
    body: { section: sectionOf(id), ...(last !== undefined && { last }) },
  }) as const;

export abstract class Threads<P = object, S = object> extends Documents<P, S> {
  /** Written here: later pages hold what is older. */
  private added = new Set<Id>();
  private isAdding = false;
  /** How the thread stood when the last comment went out; not set when it was not known. */
  private before?: { shown: Set<Id>; last: unknown };

  async commentsRequestListApi(id: Id, next: boolean): Promise<void> {
    const last = next ? this.state.lastObj : undefined;
    let isBlank = false;
    const rowsIn = (answer: unknown) => {
      const rows = threadsOf(answer);
      isBlank = rows?.length === 0;
      return rows;
    };
    this.update({ isLoading: true, commentsLost: false, newcomment: false });
    await this.loadPage<RequestThread>({ ...pageCall(id, last), newest: 'comments' }, THREAD, {
      next,
      cursorOf: (answer) => (answer as Page).last,
      rowsOf: rowsIn,
      keyOf: ({ ThreadId }) => ThreadId,
      lost: () => this.update({ commentsLost: true }),
    });
    if (isBlank) {
      await this.updated({});
      // It ends where the service hands on no place, not where a page holds nothing.
      if (this.state.hasMoreComments) return this.commentsRequestListApi(id, true);
    }
    if (this.added.size === 0) return;
    const isAdded = ({ ThreadId }: RequestThread) => this.added.has(ThreadId);
    this.update(({ requestCommentsListDataSource: rows = [] }) => ({
      requestCommentsListDataSource: [...rows.filter((row) => !isAdded(row)), ...rows.filter(isAdded)],
    }));
  }

  /**
   * True when the comment is there now, otherwise what became of it. Nothing when that is told elsewhere: after a second tap, or by the sign-in
   * when the session ended on the way.
   */
  async requestThreadAdding(id: Id, comment: NewComment): Promise<true | string | undefined> {
    if (this.isAdding) return undefined;
    this.isAdding = true;
    const session = await this.startSending();
    this.update({ isLoadingBtn: true });
    const ended = await this.send(id, comment);
    this.isAdding = false;
    this.update({ isLoadingBtn: false });
    if (ended === true) return true;
    if (await this.toldOfEnd(session)) return undefined;
    // Whoever decided against it has its text still, unless the screen has closed.
    return ended ?? (this.isClosed ? NOT_SENT : undefined);
  }
  /** Nothing when the person doesn't want it sent again. */
  private async send(id: Id, comment: NewComment): Promise<true | string | undefined> {
    const { text, file } = comment;
    const answer = await this.sendOnce(
      { text, file: file?.uri },
      () => this.sendThread(id, comment),
      (sent) => this.findAdded(id, sent.text),
      'the comment may already be there',
    );
    const added = answer && isSaved(answer) && (answer.body as { threadItem?: RequestThread }).threadItem;
    if (!added) return answer && (isAnswerLost(answer) ? 'There was no answer' : NOT_SENT);
    this.showAdded(id, added, comment.mentioned);
    if (!answer.isOlder) return true;
    return (await this.askToAdd()) ? this.send(id, comment) : undefined;
  }
  private async sendThread(id: Id, { text: Details, file }: NewComment): Promise<Outcome<unknown> | undefined> {
    const { requestCommentsListDataSource: rows, hasMoreComments, lastObj } = this.state;
    this.before = rows && {
      shown: new Set(rows.map(({ ThreadId }) => ThreadId)),
      last: hasMoreComments ? lastObj : undefined,
    };
    const { alfId } = this.loginUserInfo;
    // The fourth part has always been this word; readers build the same key.
    const place = (key: string) => [alfId, alfId, 'MR', 'undefined', 'Details', id, key].join('/');
    const files = file ? await storeFiles([file], { place }) : { stored: [], failed: [] };
    if (!files) return undefined;
    // Without its file it doesn't go out.
    if (files.failed.length > 0) return { status: 400 };
    const Attachments = files.stored.map((name) => ({ name, key: file!.name }));
    const body = { Details, section: sectionOf(id), ...(file && { Attachments }) };
    return orLost(this.outcome({ host: 'addTaskComment', path: '', method: 'POST', body }));
  }
  private showAdded(id: Id, added: RequestThread, mentioned: Mention[]): void {
    this.added.add(added.ThreadId);
    this.update(({ requestCommentsListDataSource: rows = [] }) => ({
      requestCommentsListDataSource: [...rows.filter(({ ThreadId }) => ThreadId !== added.ThreadId), added],
      newcomment: true,
    }));
    this.mrNotifyMentionstComment(added.Details, mentioned, id);
  }
  /** What the service has of it when only the answer got lost: the last of the person's comments not shown before. */
  private async findAdded(id: Id, text: string): Promise<{ threadItem: RequestThread } | false | undefined> {
    const { before } = this;
    // Who didn't know the thread can't tell.
    if (!before) return undefined;
    const isAlike = ({ ThreadId, Details }: RequestThread) => Details === text && !before.shown.has(ThreadId);
    const threads = await this.readThreads(id, before.last);
    const threadItem = threads && ownAmong(this.loginUserInfo, threads.filter(isAlike).reverse());
    return threadItem && { threadItem };
  }
  /** All that the service has, from a page on; nothing when it can't be told. */
  private readThreads(id: Id, from?: unknown): Promise<RequestThread[] | undefined> {
    return everyPage(async (cursor) => {
      const answer = await this.outcome<Page>(pageCall(id, cursor));
      return answer?.status === 200 && answer.body
        ? { rows: threadsOf(answer.body), last: answer.body.last }
        : { rows: undefined };
    }, from);
  }

  deleteThreadpop(id: Id, threadId: Id, about?: string): void {
    const question = 'Are you sure you want to delete this Note/File permanently?';
    this.askFirst('Delete Thread', question, () => void this.threadsDeleteApi(id, threadId), { about });
  }
  /** The row stays until the service agrees. */
  async threadsDeleteApi(id: Id, ThreadId: Id): Promise<void> {
    if (this.state.isDeletingThread) return;
    this.update({ isDeletingThread: true });
    const answer = await this.sendChange({ host: 'deleteTaskComment', path: '', method: 'POST', body: { ThreadId } });
    const isDeleted = answer && (await isGone(isSaved(answer), () => this.readThreads(id), ThreadId, 'ThreadId'));
    this.update({ isDeletingThread: false });
    if (!answer) return;
    if (!isDeleted) return this.showFailure('The comment was not deleted.');
    this.update(({ requestCommentsListDataSource: rows = [] }) => ({
      requestCommentsListDataSource: rows.filter((row) => String(row.ThreadId) !== String(ThreadId)),
    }));
  }

  /** Only those whose names still stand in the text are told. */
  mrNotifyMentionstComment(text: string, mentioned: Mention[], id: Id): void {
    const notify = this.getMentionedStaffFromText(text, mentioned).join(',');
    if (!notify) return;
    const { loginId, firstName, lastName } = this.loginUserInfo;
    const link = `#/app/maintenanceRequestsView/${loginId}/${id}`;
    const subject =
      `You were mentioned in a <a href='${link}' style='text-decoration: none;'>` +
      ` Maintenance Requests (<i> in Comment Sections </i>)</a> by ${escaped(joinedName([lastName, firstName]))}` +
      `<div> ${escaped(text)} </div>`;
    this.push('commentmention', { body: text, notify, subject });
  }
}
