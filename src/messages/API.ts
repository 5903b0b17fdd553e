/** The request class of the message board. A list that could not be loaded is missing; an empty one has none. */
import { Links } from '../base/links';
import { rowsOf, withoutId } from '../base/rows';
import type { Change, Outcome } from '../base/screenBase';
import type { ScreenState } from '../base/screenState';
import { isAnswerLost } from '../core/http/send';
import type { ProgramTreeNode } from '../core/programs/tree';
import type { RoleRecord, StaffShort } from '../core/types/people';
import type { Id } from '../core/userInfo';
import { PATIENCE, waitAtMost } from '../core/wait';
import { type Directory, directoryOf, withPosters } from './posters';
import { contextOf } from './recipients';
import type {
  GroupChoice,
  MessageThread,
  ProgramChoice,
  RecepientsContext,
  Recipient,
  RoleChoice,
  SearchAnswer,
  SearchHit,
  StaffGroupRow,
  SubscriberChange,
  ThreadDetail,
  ThreadList,
  ThreadLog,
  ThreadReply,
} from './types';

/**
 * The inbox, a single thread and its log share this shape, so each field is optional and a screen
 * fills just those its own requests touch.
 */
export interface BoardState {
  messagesListDataSource?: MessageThread[];
  /** Where the next page begins; only the service can read it. */
  threadLast?: unknown;
  /**
   * Read by deleteThreadApi too: a list emptied while this is set is loaded afresh instead of
   * standing empty.
   */
  hasMoreRecordsMessages?: boolean;
  /** What a search covers; not set before the inbox has had an answer. */
  allThreads?: { ThreadId: Id }[];
  refreshingMessages?: boolean;
  showLoaderOverallMessages?: boolean;
  isLoadingMessages?: boolean;
  /** Names and photos of those who write. */
  staffList?: Directory;
  messageDetail?: ThreadDetail;
  /** The thread did not come. */
  isThreadLost?: boolean;
  historyLogList?: ThreadLog[];
  logListIsLoading?: boolean;
}

/**
 * Names the state fields that loadPage works on: the rows, the cursor, the "more" mark and the
 * busy flags. They are plain strings, so a field renamed in BoardState has to be renamed here as
 * well.
 */
const THREADS = {
  rows: 'messagesListDataSource',
  place: 'threadLast',
  more: 'hasMoreRecordsMessages',
  busy: ['refreshingMessages', 'showLoaderOverallMessages', 'isLoadingMessages'],
};
const BOARD = { host: 'baseMessageBoard', method: 'POST', signedIn: true } as const;

const DELETE = { text: 'Delete', style: 'destructive' } as const;

export abstract class API<P = object, S = object> extends Links<P, S & BoardState> {
  /**
   * Holds the promise and not its result, so callers that come while the names are loading share
   * one request.
   */
  private names?: Promise<void>;

  /**
   * The parent knows just the common screen state; the cast lets subclasses change board fields
   * and does nothing at run time.
   */
  protected override update(change: Change<ScreenState & BoardState>, done?: () => void) {
    super.update(change as Change<ScreenState>, done);
  }

  // Who has written
  async getStaff(): Promise<StaffShort[] | undefined> {
    return rowsOf<StaffShort>(await this.getMentionSuggestionsList());
  }
  /** Asked for once a screen; after a failure again, until the names are there. */
  private staffDirectory(): Promise<void> {
    // The reset in loadNames comes after its first await, and so after this assignment; it can't
    // be overwritten by it.
    return (this.names ??= this.loadNames());
  }
  private async loadNames() {
    const staff = await this.getStaff();
    if (!staff) {
      // Must be cleared before the retry: staffDirectory would otherwise hand back the finished
      // promise and send no new request. An empty staff list is no failure and stops the retries.
      this.names = undefined;
      return this.askLater(() => void this.staffDirectory());
    }
    const staffList = directoryOf(staff);
    // A conversation may have been drawn before the names came, so it gets them here as well.
    // Without one, messageDetail stays undefined.
    this.update(({ messageDetail }) => ({
      staffList,
      messageDetail: messageDetail && withPosters(messageDetail, staffList),
    }));
  }

  /** As the reader's clocks show it. */
  protected postedOn({ PostedDate: date }: Pick<ThreadReply, 'PostedDate'>): string {
    const zone = { inputFormat: 'MM/DD/YYYY hh:mm A', staffId: this.loginUserInfo.loginId };
    return this.getDateObjectByTimeZone({ ...zone, date }) || '';
  }

  // The inbox
  _onRefreshMessages(): void {
    // The old cursor stays in the state, but messagesApi(false) sends an empty body and so begins
    // at the first page.
    this.update({
      messagesListDataSource: [],
      hasMoreRecordsMessages: false,
      refreshingMessages: true,
      showLoaderOverallMessages: true,
    });
    void this.messagesApi(false);
  }
  async messagesApi(next: boolean): Promise<void> {
    // Not awaited: the rows may be drawn without names and get them when the directory arrives.
    void this.staffDirectory();
    this.update({ isLoadingMessages: true });
    const { threadLast: last } = this.state;
    // Besides giving back the rows, this stores what a search covers. An answer without threads
    // counts as an empty page, not as a failure.
    const threadsOf = (answer: unknown) => {
      const { threads, allThreads } = answer as Partial<ThreadList>;
      // Not every page names what a search covers.
      this.update((before) => ({ allThreads: allThreads ?? before.allThreads ?? [] }));
      return rowsOf<MessageThread>(threads ?? []);
    };
    // A lost further page calls showFailure; for a lost first page no handler is passed.
    await this.loadPage<MessageThread>(
      { ...BOARD, path: 'threads', body: next && last ? { last } : {}, newest: 'threads' },
      THREADS,
      {
        next,
        rowsOf: threadsOf,
        cursorOf: (answer) => (answer as ThreadList).last,
        emptyKeepsPlace: true,
        // Ids come as numbers or as text; as strings, 2002 and "2002" are the same row.
        keyOf: ({ ThreadId }) => String(ThreadId),
        lost: next ? this.showFailure : undefined,
      },
    );
  }

  deleteThread(threadId: Id, about?: string): void {
    const question =
      'You will not be notified for future replies. But you can still see this conversation in deleted messages.';
    this.askFirst('Are you Sure?', question, () => void this.deleteThreadApi(threadId), { ...DELETE, about });
  }
  async deleteThreadApi(ThreadId: Id): Promise<void> {
    // Hidden, not removed for good: the question has promised that the conversation can still be
    // seen among the deleted messages.
    const body = { ThreadId, IsHidden: true, IsPermanent: false };
    const answer = await this.outcome<{ StatusChanged?: unknown }>({ ...BOARD, path: 'hide-thread', body });
    if (!answer) return;
    // Status 200 alone is not enough. If StatusChanged is false or missing, the row stays and the
    // failure is shown.
    if (answer.status !== 200 || !answer.body?.StatusChanged) return this.showFailure();
    // Read from the state after the answer, so that rows which arrived in the meantime are kept.
    const left = withoutId(this.state.messagesListDataSource ?? [], ThreadId, 'ThreadId');
    this.update({ messagesListDataSource: left, nodataShow: left.length === 0 });
    // With one row shown and more pages waiting, deleting it would leave an empty screen, so the
    // list starts again from the first page.
    if (left.length === 0 && this.state.hasMoreRecordsMessages) this._onRefreshMessages();
  }

  // One thread
  async messagesDetailApi(ThreadId: Id): Promise<void> {
    const isNewest = this.startLoad('thread');
    this.update({ isThreadLost: false });
    // Started before the thread is asked for, so that both load side by side.
    const names = this.staffDirectory();
    const answer = await this.outcome<ThreadDetail>({ ...BOARD, path: 'thread', body: { ThreadId } });
    if (!answer || !isNewest()) return;
    const detail = answer.status === 200 && answer.body?.thread ? answer.body : undefined;
    if (!detail) {
      // An older conversation stays on the screen and needs a message; with none there,
      // isThreadLost alone tells it.
      if (this.state.messageDetail) this.showFailure();
      return this.update({ isThreadLost: true });
    }
    // Waits for the names for a limited time. If they come later, loadNames puts them into the
    // conversation.
    await this.atMost(PATIENCE, names);
    // Checked a second time, since a newer load may have begun during the wait for the names.
    if (isNewest()) this.update(({ staffList }) => ({ messageDetail: withPosters(detail, staffList) }));
  }

  /**
   * Who is in a conversation by now: from an old list, people whom a colleague has taken out would come back in. Nothing
   * when it can't be had soon.
   */
  protected async contextNow(ThreadId: Id): Promise<RecepientsContext | undefined> {
    const call = { ...BOARD, path: 'thread', body: { ThreadId } };
    // Goes without startLoad and leaves the state alone, so it neither outdates a running load of
    // the thread nor redraws it.
    const answer = await waitAtMost(PATIENCE, this.outcome<ThreadDetail>(call));
    return answer?.status === 200 ? answer.body?.thread?.RecepientsContext : undefined;
  }

  override deleteComment(threadId: Id, messageId: Id, about?: string): void {
    const action = () => void this.deleteCommentApi(threadId, messageId);
    this.askFirst('Are you Sure?', 'Want to delete this comment?', action, { ...DELETE, about });
  }
  async deleteCommentApi(threadId: Id, messageId: Id): Promise<void> {
    // Route parameters may carry ids as text; "341" is sent as 341.
    const body = { ThreadId: Number(threadId), MessageId: Number(messageId) };
    const answer = await this.outcome({ ...BOARD, path: 'delete-comment', body });
    if (!answer) return;
    // A refusal such as 500 only shows the failure, a lost answer shows it and reloads, and 200
    // only reloads.
    if (answer.status !== 200) this.showFailure();
    // Without an answer it may be gone all the same.
    if (answer.status === 200 || isAnswerLost(answer)) await this.messagesDetailApi(threadId);
  }

  async logListApi(ThreadId: Id): Promise<void> {
    // Counted under its own key, apart from loads of the thread.
    const isNewest = this.startLoad('log');
    this.update({ logListIsLoading: true });
    const answer = await this.outcome<{ Logs?: ThreadLog[] }>({
      ...BOARD,
      path: 'subscribers-logs',
      body: { ThreadId },
    });
    if (!answer || !isNewest()) return;
    // Without the right to see the log (403) it reads as empty; after other failures the list is
    // missing, which offers another try.
    const historyLogList = answer.status === 403 ? [] : rowsOf<ThreadLog>(answer.body?.Logs);
    this.update({ historyLogList, logListIsLoading: false });
  }

  /** Who is notified from now on: the changes, and the whole new line. */
  updateSubscribersApi(
    ThreadId: Id,
    MessageId: Id,
    Added: SubscriberChange[],
    Removed: SubscriberChange[],
    people: readonly Recipient[],
  ): Promise<Outcome<unknown> | undefined> {
    // Only the "To" line counts here, so the other two are passed empty and just the one field is
    // sent on.
    const { selectedStaffToBeNotified } = contextOf({ to: people, cc: [], bcc: [] });
    const body = { ThreadId, Added, Removed, MessageId, RecepientsContext: { selectedStaffToBeNotified } };
    return this.outcome({ ...BOARD, path: 'update-subscribers', body });
  }

  /** Nothing when it failed. */
  searchMessageApi(text: string, threads: readonly { ThreadId: Id }[]): Promise<SearchHit[] | undefined> {
    const body = { text, threads: threads.map(({ ThreadId }) => ThreadId) };
    // An answer without hits gives an empty list, which means nothing was found; undefined is left
    // for failures.
    return this.requestRows<SearchHit>({ ...BOARD, path: 'search', body }, (answer) =>
      rowsOf((answer as SearchAnswer).searchResponse?.hits?.hit ?? []),
    );
  }

  // Who can be written to
  _onSelectGroup() {
    return this.requestRows<StaffGroupRow>({ host: 'baseUrl', path: '/api/staffgroup/list' });
  }
  _onSelectRoleRefresh() {
    return this.requestRows<RoleRecord>({ host: 'baseUrl', path: '/api/user/roles' });
  }
  _onSelectProgramRefresh() {
    return this.requestRows<ProgramTreeNode>({ host: 'baseUrl', path: '/api/oh/get' });
  }
  /** Who belongs to all of the kinds of which something is chosen. Nothing when it failed, null after a sign-out. */
  async onFilterStaffList(
    groups: readonly GroupChoice[],
    roles: readonly RoleChoice[],
    programs: readonly ProgramChoice[],
  ): Promise<Recipient[] | null | undefined> {
    // Groups and roles go by their id, programs by their locationId. A kind with nothing chosen is
    // sent as an empty list.
    const body = {
      GroupIds: groups.map(({ id }) => id),
      RoleIds: roles.map(({ id }) => id),
      ProgramIds: programs.map(({ locationId }) => locationId),
    };
    const path = '/api/staff/GetStaffListByLocation';
    const answer = await this.outcome({ host: 'baseUrl', path, method: 'POST', body });
    if (!answer) return null;
    return answer.status === 200 ? rowsOf<Recipient>(answer.body) : undefined;
  }
}
