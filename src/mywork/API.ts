/** What My Work asks the servers: tasks and what was done about them, mentions, and the follow-ups of alerts. */
import { indexById, isGone, rowsOf, withoutId } from '../base/rows';
import type { Call, Change } from '../base/screenBase';
import type { ScreenState } from '../base/screenState';
import { Links } from '../base/links';
import { IN_PROGRESS } from '../core/careTexts';
import { getDateToday } from '../core/datetime';
import { isAnswerLost } from '../core/http/send';
import { startLook } from '../core/http/unanswered';
import { getloggedInUserInfo, jsonReader } from '../core/storage/records';
import type { LocationTime } from '../core/types/careTracker';
import { alertDialog, showMessage } from '../core/ui';
import type { Id } from '../core/userInfo';
import { ALERT, followUpBody, type FollowUpForm, followUpProblem } from './followUps/followUp';
import {
  dueBy,
  isNarrowed,
  pastDueLimit,
  storedTaskFilter,
  taskListRequest,
  taskRange,
  type TaskRange,
  tasksOfType,
  withMoreTasks,
} from './tasks/taskQuery';
import type { FollowUpTask, TaskLog, TaskRecord, TaskSchedule } from './types';
import { canProcessService, logOfAnswer, showMarkDoneButton, trackerLog, type WorkStatus } from './tasks/workStatus';

/**
 * Merged into the state of each screen built on the class below. All fields are optional, so a
 * screen needn't set them at the start, and the code reads a missing one as "not yet" or "no".
 */
interface WorkState {
  // The task list
  taskListDataSource?: TaskRecord[];
  refreshTaskList?: boolean;
  /** A further page is under way, not the first. */
  isLoadingOlder?: boolean;
  /** A filter may hide some. */
  isNarrowed?: boolean;
  /** The last page that came, and how far back it looked for overdue tasks. */
  currentPage?: number;
  /**
   * Kept from the last page that came, because the limit of the following page is worked out from
   * it.
   */
  pastDueDate?: Date;
  isDueByDate?: boolean;
  dueByDate?: string;
  /** Only today's list goes on into the past. */
  todayChecked?: boolean;

  // One occurrence of a task
  taskLogIsLoading?: boolean;
  taskLogIsLoadinginProgress?: boolean;
  undoTaskLoging?: boolean;

  // Follow-ups
  saveBtn?: boolean;
  nodataShowFollowups?: boolean;
  followUpsLoading?: boolean;
}

interface MentionFilter {
  fromDate?: string;
  toDate?: string;
  timePeriod?: string;
}
/**
 * Read again for each load of the mentions, so a changed filter counts from the next refresh.
 */
const storedMentionFilter = jsonReader<MentionFilter>('mentionsFilters:key');

/** Followed by the occurrence and the mark. */
const markOf = (taskId: Id) => `mark of task ${taskId},`;
/**
 * Task 12 gives "myWrokTasks-12" for both fields. Reading and adding share this text as the
 * thread's key; with another spelling the comments already written would no longer be found.
 */
const threadOf = (taskId: Id) => ({ section: `myWrokTasks-${taskId}`, sourceId: `myWrokTasks-${taskId}` });

/**
 * Asks for a thread from its start. Loading the comments and checking them after sending use the
 * same call, so both see the same rows.
 */
const threadCall = (taskId: Id): Call => ({
  host: 'listTaskCommons',
  path: '',
  method: 'POST',
  body: { ...threadOf(taskId), last: null },
  withoutCookies: true,
});
/**
 * A null answer gives undefined rather than an error.
 */
const threadsIn = (answer: unknown) => (answer as { threads?: unknown } | null)?.threads;

/**
 * Screens extend this class and show its state; the requests themselves run through helpers
 * inherited from Links. Changes that mustn't happen twice share one guard, so a task can't be
 * marked while a follow-up is being sent. Where an answer gets lost, the methods say that the
 * change may have happened, or look at what the server has now, instead of reporting a plain
 * failure.
 */
export abstract class API<P = object, S = object> extends Links<P, S & WorkState> {
  /** What the tasks shown were asked for with. */
  private shownTasks?: string;
  /** A log or a follow-up is on its way: a second tap must not send it twice. */
  private isSending = false;
  /** The follow-ups of the alert shown, as the server has them now. */
  private followUpsNow?: () => Promise<FollowUpTask[] | undefined>;
  /** Taking back this log got no answer. */
  private maybeUndone?: Id;

  /**
   * TypeScript can't see that a change of WorkState fits a state that is still generic here. The
   * cast is made once, so the methods below needn't repeat it.
   */
  protected override update(change: Change<ScreenState & WorkState>, done?: () => void) {
    super.update(change as Change<ScreenState>, done);
  }

  // Tasks
  _onRefreshTaskList(next = false): void {
    // Exactly one of the two flags is set, so a refresh and a further page can be shown
    // differently.
    this.update({ refreshTaskList: !next, isLoadingOlder: next, showLoaderOverall: true });
    void this.taskListsVarforApi(next);
  }
  async taskListsVarforApi(next = false): Promise<void> {
    const stored = await storedTaskFilter();
    // Read after the wait for the stored filter, so dates changed meanwhile are used.
    const { date1, date2 } = this.state;
    this.update({ isNarrowed: isNarrowed(stored) });
    await this.taskListApi(taskRange({ date1, date2 }, stored), (stored && stored.taskType?.id) || '', next);
  }
  /**
   * While the same list is loaded again its rows stay, also when that fails. A later page that is lost leaves the
   * place as it was, so that the next scroll asks for it again.
   */
  async taskListApi(range: TaskRange, type: string, next = false): Promise<void> {
    const { currentPage = 0, pastDueDate, isDueByDate, dueByDate } = this.state;
    // With page 2 shown, scrolling asks for page 3 and a refresh for page 0. The number is stored
    // only when the page has come.
    const page = next ? currentPage + 1 : 0;
    const pastDue = pastDueLimit(page, pastDueDate);
    const body = taskListRequest(range, { page, pastDue, isDueByDate, dueByDate });
    // Page and overdue limit are left out: they differ between loads of one and the same list, and
    // counting them would empty the list at a mere refresh.
    const search = JSON.stringify([range, type, body.dueStatus, body.dueByDate]);
    if (!next) {
      const isSame = search === this.shownTasks;
      this.shownTasks = search;
      // Another search empties the list at once, so old tasks aren't taken for results of the new
      // filter. The same search leaves the rows alone.
      this.update({
        ...(!isSame && { taskListDataSource: [], nodataShow: false, hasMoreRecords: false }),
        dueByDate: dueBy(range, dueByDate),
      });
    }
    const ended = { refreshTaskList: false, showLoaderOverall: false };
    const looked = startLook();
    // Serves both a failed request and an answer that is no list. After a failed first page
    // nodataShow is false, so that a failure doesn't read as "no tasks"; the message comes only if
    // rows are still shown.
    const failed = () => {
      this.update({ ...ended, ...(!next && { nodataShow: false }) });
      if (this.state.taskListDataSource?.length) this.showFailure('The tasks could not be loaded');
    };
    await this.load<unknown>(
      { host: 'baseUrl', path: '/api/task/list/', method: 'POST', body, newest: 'tasks' },
      (answer) => {
        const came = rowsOf<TaskRecord>(answer);
        if (!came) return failed();
        const shown = came.map(({ id }) => markOf(id));
        // Picks the marks that belong to tasks on this page. The comma closing each text matters:
        // "mark of task 1," doesn't match "mark of task 12,5", which it would without the comma.
        // All rows that came are used, also those the type filter hides.
        looked((about) => shown.some((mark) => String(about).startsWith(mark)));
        const tasks = tasksOfType(came, type);
        this.update((state) => ({
          ...ended,
          taskListDataSource: withMoreTasks(next ? (state.taskListDataSource ?? []) : [], tasks),
          hasMoreRecords: tasks.length > 0 && state.todayChecked === true,
          nodataShow: !next && tasks.length === 0,
          currentPage: page,
          pastDueDate: pastDue,
        }));
      },
      failed,
    );
  }

  /** On the screen itself; over whatever has been opened since, with what it is about. */
  private tellFailure(text: string, about: string): void {
    // A message drawn on this screen would go unseen once another one covers it.
    if (this.props.navigation.isFocused()) this._showMessage(text);
    else showMessage({ message: text, description: about, type: 'danger' });
  }

  // What was done about one occurrence
  canProcessService(task: TaskRecord, schedule: TaskSchedule): WorkStatus {
    return canProcessService(task, schedule, this.loginUserInfo.loginId);
  }
  showMarkDoneButton(task: TaskRecord, schedule: TaskSchedule, status: WorkStatus): boolean {
    return showMarkDoneButton(task, schedule, status, this.loginUserInfo.loginId);
  }
  /**
   * Hands the changed occurrence to `done` once the server has the log; nothing when only the list can tell how it stands.
   * One change at a time.
   */
  async markAsDoneAPICal(
    task: TaskRecord,
    schedule: TaskSchedule,
    status: number,
    done: (changed?: TaskSchedule) => void,
  ): Promise<void> {
    // The guard is a plain field because state may be applied later, and a second tap could slip
    // in before that.
    if (this.isSending) return;
    // Names this very change: task 12 with schedule 5 begins "mark of task 12,5,", followed by
    // date and status. The check before sending and the sending itself must use the same text to
    // recognise an earlier try.
    const about = markOf(task.id) + [schedule.schedule_Id, schedule.adminDate, status].join();
    this.isSending = true;
    this.update({ errormessageshow: false });
    this.update(status === IN_PROGRESS ? { taskLogIsLoadinginProgress: true } : { taskLogIsLoading: true });
    // Each way out passes through here; a path without it would block all later changes and leave
    // the spinner turning.
    const ended = (message?: string) => {
      this.isSending = false;
      this.update({ taskLogIsLoading: false, taskLogIsLoadinginProgress: false });
      if (message) this.tellFailure(message, 'The task was not marked');
    };
    const may = await this.maySend(about);
    if (may !== 'yes') {
      ended();
      // 'stored' means the mark is there already, but without a log to show, so the caller is told
      // to look at the list.
      return may === 'stored' ? done() : undefined;
    }
    // The log takes its time from the server's location and not from the device, whose clock may
    // be wrong or in another zone.
    const time = await this.outcome<LocationTime>({ host: 'baseUrl', path: '/api/location/0/currentdatetime' });
    if (!time) return ended();
    const now = time.status === 200 && time.body?.locationDateTime;
    // Nothing has been sent yet, so this failure can be told plainly.
    if (!now) return ended('Something went Wrong,Try again later');
    const call: Call = {
      host: 'baseUrl',
      path: '/api/task-tracker/log',
      method: 'POST',
      body: trackerLog(task, schedule, status, now),
      on401: 'failure',
    };
    const answer = await this.sendChange<unknown>(call, { about, mayBe: 'the task may already be marked' });
    if (!answer) return ended();
    // A status of 200 with an empty body counts as a failure, because the log to show is built
    // from that body.
    if (answer.status !== 200 || !answer.body) return ended('Something went wrong, Try again later.');
    const log = logOfAnswer(answer.body, status, time.body!, this.loginUserInfo);
    // Released before the caller is told, so that it can start another change right away.
    ended();
    // A new object with the log added at the end; the occurrence passed in stays as it was.
    done({ ...schedule, careTrackerLog: [...(schedule.careTrackerLog ?? []), log] });
  }
  /** Hands over the same. */
  async undoTaskLog(schedule: TaskSchedule, log: TaskLog, done: (changed?: TaskSchedule) => void): Promise<void> {
    if (this.isSending) return;
    this.isSending = true;
    this.update({ undoTaskLoging: true, errormessageshow: false });
    // The id is brought to a whole number: "45.0" and 45 both lead to /log/45.
    const path = `/api/task-tracker/log/${parseInt(String(log.id), 10)}`;
    const answer = await this.sendChange<unknown>({ host: 'baseUrl', path, method: 'DELETE' });
    this.isSending = false;
    this.update({ undoTaskLoging: false });
    if (!answer) return;
    if (answer.status !== 200 || !answer.body) {
      // What a colleague or a lost try has taken back can't be taken back again.
      const isLost = isAnswerLost(answer);
      // A 404 means the log is gone. A clear refusal means the same if an earlier try for this log
      // went unanswered, since that try may have worked. Either way the caller gets no occurrence
      // and has to ask the list.
      if (answer.status === 404 || (!isLost && !answer.isUnsent && this.maybeUndone === log.id)) return done();
      // Only one log is remembered; a later lost answer for another replaces it.
      if (isLost) this.maybeUndone = log.id;
      return this.tellFailure('Something went wrong', 'The task was not changed');
    }
    const logs = schedule.careTrackerLog ?? [];
    // If the log isn't in the occurrence at hand, that occurrence is out of date, and undefined
    // sends the caller to the list.
    const isThere = indexById(logs, log.id) >= 0;
    done(isThere ? { ...schedule, careTrackerLog: withoutId(logs, log.id!) } : undefined);
  }

  // Comments on a task
  taskCommentsList(taskId: Id): Promise<void> {
    return this.loadWholeThread('taskCommentsListDataSource', threadCall(taskId), threadsIn);
  }
  async taskCommentsAdding(taskId: Id, text: string): Promise<void> {
    // Without a task or a logged-in user nothing is sent, and no message is shown.
    if (!taskId || !(await getloggedInUserInfo())) return;
    const call: Call = { host: 'addTaskCommons', path: '', body: { ...threadOf(taskId), Details: text } };
    // If the thread was loading or had been lost while the comment was sent, the rows on screen
    // may lack it, so the whole thread is loaded.
    const sent = () => {
      const { taskCommentsListIsLoading, threadLost } = this.state;
      if (taskCommentsListIsLoading || threadLost) void this.taskCommentsList(taskId);
    };
    await this.sendTyped(
      'taskCommentsListDataSource',
      text,
      call,
      () => this.requestRows(threadCall(taskId), (answer) => rowsOf(threadsIn(answer))),
      sent,
      (answer) => (answer as { threadItem?: unknown }).threadItem,
    );
  }
  taskDeleteComment(threadId: Id, about?: string): void {
    this.askToDelete(() => void this.taskConfirmDeleteComment(threadId), about);
  }
  async taskConfirmDeleteComment(ThreadId: Id): Promise<void> {
    if (!ThreadId) return;
    // Comments are told apart by ThreadId, not id; the name has to match in the row and in the
    // body.
    const call: Call = { host: 'deleteTaskComment', path: '', method: 'POST', body: { ThreadId }, on401: 'ignore' };
    await this.removeRowBy('taskCommentsListDataSource', ThreadId, 'ThreadId', call);
  }
  searchTaskCommentItemById(threadId: Id): number {
    return indexById(this.state.taskCommentsListDataSource, threadId, 'ThreadId');
  }

  // Mentions
  _onRefreshMentionsList(): void {
    this.update({ refreshNotificationList: true, showLoaderOverall: true });
    void this.mentionListsVarforApi();
  }
  async mentionListsVarforApi(): Promise<void> {
    // With no filter stored, or parts of it missing, the range is today from 00:00 to 23:59 and
    // the period is '24hour'.
    const { fromDate, toDate, timePeriod } = (await storedMentionFilter()) || {};
    await this.mentionListApi({
      fromDate: `${fromDate || getDateToday()} 00:00`,
      toDate: `${toDate || getDateToday()} 23:59`,
      timePeriod: timePeriod || '24hour',
    });
  }
  /**
   * Mentions are notifications of one type, so they share the notification list, which is also
   * where a deleted one is taken out.
   */
  mentionListApi({ fromDate, toDate, timePeriod }: Required<MentionFilter>): Promise<void> {
    const search = { locationId: '', residentId: '', type: 'Comment Mention' };
    return this.loadNotifications({ ...search, startDate: fromDate, endDate: toDate, timePeriod }, false);
  }
  confirmdDeleteMention(id: Id, about?: string): void {
    this.askFirst('Confirm \n', 'Are you sure want to delete?', () => void this.deleteMention(id), { about });
  }
  async deleteMention(id: Id): Promise<void> {
    const path = `/api/notification/delete/${parseInt(String(id), 10)}`;
    this.update({ errormessageshow: false });
    // Deleting isn't guarded by isSending, so it can run beside a mark or a follow-up.
    const answer = await this.outcome({ host: 'baseUrl', path, method: 'DELETE' });
    if (!answer) return;
    if (answer.status !== 200) return this.tellFailure('Something went wrong', 'The mention was not deleted');
    // The list may fail to come anew.
    this.update(({ notificationListDataSource: rows = [] }) => ({ notificationListDataSource: withoutId(rows, id) }));
    this._onRefreshMentionsList();
  }

  // Follow-ups of an alert
  async saveFollowUp(form: FollowUpForm, saved: () => void): Promise<void> {
    // Checked before the guard is taken: an incomplete form sends nothing and blocks nothing.
    const problem = followUpProblem(form);
    if (problem) {
      this.update({ saveBtn: true });
      return alertDialog(problem);
    }
    if (this.isSending) return;
    this.isSending = true;
    // No text about the change is given here, unlike for marks, and any answer but 'yes' stops the
    // sending.
    const maySend = (await this.maySend()) === 'yes';
    if (!maySend) {
      this.isSending = false;
      return this.update({ saveBtn: true });
    }
    this.update({ errormessageshow: false });
    await this.sendFollowUp(form, saved);
  }
  /**
   * Kept apart from the checks above so that a second try, offered after the form has closed, can
   * send the same form directly.
   */
  private async sendFollowUp(form: FollowUpForm, saved: () => void): Promise<void> {
    const call: Call = { host: 'baseUrl', path: '/api/core-task/create/0/3', method: 'POST', body: followUpBody(form) };
    const answer = await this.sendChange(call, { mayBe: 'the follow-up may already be saved' });
    // Released before the answer is judged, so no outcome keeps the guard.
    this.isSending = false;
    if (!answer) return;
    if (answer.status === 200 && answer.body) {
      // With the screen closed, this message is the only sign of success given here; `saved` is
      // called either way.
      if (this.isClosed) showMessage({ message: 'Saved', description: form.title, type: 'success' });
      return saved();
    }
    // The form is no longer there to be sent again, so its title and description go into the
    // offer. After a lost answer the wording warns that a second try might create a duplicate.
    if (this.isClosed) {
      const isLost = isAnswerLost(answer);
      const title = isLost ? 'There was no answer. The follow-up may already be there' : 'The follow-up was not saved';
      const text = `${form.title}\n${form.description}`;
      return this.offerAgain(title, text, () => void this.sendFollowUp(form, saved), isLost);
    }
    this.update({ saveBtn: true });
    this.tellFailure('Something went wrong', 'The follow-up was not saved');
  }
  getAlertfollowUps(alertId: Id): Promise<void> {
    const call: Call = { host: 'baseUrl', path: `/api/core-task/get-list?refId=${alertId}&refType=${ALERT}` };
    // Remembers the call for the alert shown, so that a later delete can ask for the same list
    // again.
    this.followUpsNow = () => this.rowsLeft<FollowUpTask>(call);
    const ended = { followUpsLoading: false };
    const failed = () => {
      this.update({ ...ended, nodataShowFollowups: false });
      if (this.state.followuplists?.length) this.showFailure('The follow-ups could not be loaded');
    };
    this.update({ followUpsLoading: true });
    return this.load<unknown>(
      { ...call, newest: 'followUps' },
      (answer) => {
        const rows = rowsOf<FollowUpTask>(answer);
        if (!rows) return failed();
        // Shown in the reverse of the server's order. reverse() turns the array itself around,
        // which leaves its length as it was.
        this.update({ ...ended, followuplists: rows.reverse(), nodataShowFollowups: rows.length === 0 });
      },
      failed,
    );
  }
  deleteFollowUp(followUpId: Id, about?: string): void {
    this.askToDelete(() => void this.confirmDeleteFollowUp(followUpId), about);
  }
  async confirmDeleteFollowUp(followUpId: Id): Promise<void> {
    if (!followUpId) return;
    const path = `/api/core-task/delete/${followUpId}`;
    const answer = await this.outcome({ host: 'baseUrl', path, method: 'DELETE' });
    if (!answer) return;
    const isDeleted = answer.status === 200 && Boolean(answer.body);
    // Gives undefined if no alert's follow-ups have been asked for yet, which is not the same as
    // an empty list.
    const left = async () => this.followUpsNow?.();
    // Gets the delete's result together with a way to ask for the present list, since the answer
    // alone can't tell whether a lost request took effect. Follow-ups carry their id as
    // service_Id.
    if (!(await isGone(isDeleted, left, followUpId, 'service_Id')))
      return alertDialog('Something went wrong, Try again later.');
    // Works on the rows as they are after the waits, so a list loaded in between isn't overwritten
    // with an older one. Removing the last row turns on the "no data" note.
    this.update(({ followuplists = [] }) => {
      const left = withoutId(followuplists, followUpId, 'service_Id');
      return { followuplists: left, nodataShowFollowups: left.length === 0 };
    });
  }
}
