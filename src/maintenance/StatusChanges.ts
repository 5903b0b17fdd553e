/** Steps of a request's life, and telling colleagues about them. */
import { SAVE_WINDOW, savedBefore } from '../base/saving';
import type { Call, Outcome } from '../base/screenBase';
import { IN_PROGRESS } from '../core/careTexts';
import { formatDateTimeToString, formatDateToString, getCurrentDate } from '../core/datetime';
import { isAnswerLost } from '../core/http/send';
import { actionSheet, alertDialog } from '../core/ui';
import type { Id } from '../core/userInfo';
import { answeredInTime, wait } from '../core/wait';
import { whichOne } from '../core/whichOne';
import { LookUps } from './LookUps';
import type { Action, Option } from './menu';
import { pushRecord } from './pushes';
import { REFERENCE_TYPE } from './referenceType';
import { isSaved, OLDER_REQUEST } from './Requests';
import { APPROVED, COMPLETED, DEFERRED, REJECTED, workState } from './status';
import type { Assignee, MrDetails } from './types';

const nameOf = ({ id, description }: MrDetails) => whichOne(`MR# ${id}`, description);

/** A success is told this much later: until then the servers settle what the next screen asks for. */
export const TELL_AFTER = 3000;

/** What a look at a completed request finds: it names neither who did it nor their notes. */
const COMPLETED_BY_NOW = 'completed';
const NOTES_UNSEEN = 'It is completed by now. If your notes are missing, add them as a comment.';

export abstract class StatusChanges<P = object, S = object> extends LookUps<P, S> {
  private changing = new Set<string>();

  /** One change of a request at a time: a second tap would log it twice. */
  private async change(id: Id, call: Omit<Call, 'host'>, done: () => unknown): Promise<void> {
    if (this.changing.has(String(id))) return;
    this.changing.add(String(id));
    const isNewest = this.startLoad(`change of ${id}`);
    const sending = this.sendChange({ host: 'baseUrl', ...call });
    const ended = await answeredInTime(sending);
    this.changing.delete(String(id));
    if (ended) return this.endChange(ended.answer, done);
    this.endChange({ status: 0 }, done);
    const late = await sending;
    if (!late || isAnswerLost(late)) return;
    // After a newer change only the list can tell.
    if (isNewest()) this.endChange(late, done);
    else this._onRefreshMr();
  }
  private endChange(answer: Outcome<unknown> | undefined, done: () => unknown): void {
    if (!answer) return;
    // Whoever has gone back meanwhile sees the request as it was before.
    if (this.isClosed) this.tellList();
    if (isSaved(answer)) return void done();
    const isLost = isAnswerLost(answer);
    const unknown = 'No answer came. Look how the request stands before you change it again.';
    this.showFailure(isLost ? unknown : 'The request was not changed.');
    // Nobody knows, or a colleague was quicker: what is shown next comes from the server.
    if (isLost || answer.status === 404) this._onRefreshMr();
  }

  private setStatus(id: Id, Status: number | null, Mode: string, done: () => void) {
    const path = `/api/maintenance-request/save/${parseInt(String(id), 10)}`;
    return this.change(id, { path, method: 'POST', body: { Id: id, Status, Mode } }, done);
  }
  async approveUnApproveMaintenanceRequest(request: MrDetails, id: Id, status: number | null): Promise<void> {
    await this.setStatus(id, status, 'requestMarkApproved', () => {
      this._onRefreshMr();
      if (status === APPROVED) this.revokeNotificationStatusChange(request, status);
    });
  }
  async rejectMaintenanceRequest(_request: MrDetails, id: Id, status: number): Promise<void> {
    await this.setStatus(id, status, 'requestMarkRejected', this._onRefreshMr);
  }
  async undoRejectedMaintenanceRequest({ id }: MrDetails): Promise<void> {
    await this.setStatus(id, null, 'requestMarkApproved', this._onRefreshMr);
  }

  /** Without a schedule there is nothing to log the work on. */
  private logCall(request: MrDetails, StatusId: number, date: string, time: string, notes?: string) {
    const [task] = request.objService;
    const schedule = task?.serviceSchedule?.[0];
    if (!schedule) return undefined;
    const body = {
      TaskId: task.service_Id,
      ScheduleId: schedule.schedule_Id,
      TaskDate: date,
      TaskTime: time,
      StatusId,
      TimeTaken: '',
      ...(notes !== undefined && { Notes: notes }),
    };
    return { path: '/api/task-tracker/log', method: 'POST', body } as const;
  }
  private async logWork(request: MrDetails, status: number): Promise<void> {
    const now = getCurrentDate();
    const call = this.logCall(request, status, formatDateToString(now), formatDateTimeToString(now));
    if (!call) return this.showFailure('The request has no schedule to log the work on.');
    await this.change(request.id, call, () => {
      this._onRefreshMr();
      this.revokeNotificationStatusChange(request, status);
    });
  }
  inProgressMaintenanceRequest(request: MrDetails): Promise<void> {
    return this.logWork(request, IN_PROGRESS);
  }
  defferedMaintenanceRequest(request: MrDetails): Promise<void> {
    return this.logWork(request, DEFERRED);
  }
  /** Takes back the step that tells how the work stands. */
  async undoInProgressMaintenanceRequest({ id, objService }: MrDetails): Promise<void> {
    const log = objService[0]?.serviceSchedule?.[0]?.careTrackerLog?.[0];
    if (log) await this.change(id, { path: `/api/task-tracker/log/${log.id}`, method: 'DELETE' }, this._onRefreshMr);
  }
  /** The archive has an entry for the task, which the record names, and one for its schedule, which the row does. */
  async unArchivedMaintenanceRequest(request: MrDetails, scheduleId: Id | null): Promise<void> {
    const path = `/api/task-tracker/undo/${request.taskArchiveId}/${scheduleId}`;
    await this.change(request.id, { path, method: 'POST' }, () => {
      this._onRefreshMr();
      this.revokeNotificationStatusChange(request, IN_PROGRESS);
    });
  }

  markAsReviewedConfirm(id: Id): void {
    const question = 'Do you want to mark this request as reviewed?';
    this.askFirst('Mark as reviewed', question, () => void this.markAsReviewedAPI(id));
  }
  async markAsReviewedAPI(id: Id): Promise<void> {
    const reviewedOn = formatDateTimeToString(getCurrentDate());
    const body = { dataType: REFERENCE_TYPE, dataId: id, reviewedOn };
    await this.change(id, { path: '/api/Utilities/save-data-review', method: 'POST', body }, () => this.reviewed());
  }
  protected reviewed(): void {}

  deleteRequest(request: MrDetails): void {
    const question = 'This will delete selected  Maintenance Request permanently?';
    this.askFirst('Just checking . . .', question, () => void this.deleteMRApi(request.id), {
      about: nameOf(request),
    });
  }
  /** On the server the others move up: the next page begins one earlier, and there is one fewer in all. */
  async deleteMRApi(id: Id): Promise<void> {
    await this.change(id, { path: `/api/maintenance-request/delete/${id}`, signedIn: true }, () => {
      const { maintenanceRequestsListDataSource: shown = [], isLoadingRequests } = this.state;
      // A list that is on its way may still have it.
      if (this.searchMaintenanceRequestById(id) < 0) return isLoadingRequests && this._onRefreshMr();
      if (shown.length === 1) return this._onRefreshMr();
      this.update(({ maintenanceRequestsListDataSource: rows = [], startRequests = 0 }) => ({
        maintenanceRequestsListDataSource: rows
          .filter((row) => String(row.id) !== String(id))
          .map((row) => ({ ...row, rowscount: row.rowscount - 1 })),
        startRequests: startRequests - 1,
      }));
      // What was asked for before may leave one out.
      if (isLoadingRequests) void this.maintenanceRequestsApi(true);
    });
  }

  /** Tells whether it was completed. */
  async completeMaintenanceRequestsApi(notes: string, date: string, dateTime: string, request: MrDetails) {
    const call = this.logCall(request, COMPLETED, date, dateTime, notes);
    const form = { notes, date, dateTime };
    const sent = { form, older: OLDER_REQUEST, what: `MR# ${request.id}`, written: notes };
    return this.tellSave(
      SAVE_WINDOW,
      'Something went Wrong.',
      async () => {
        if (!call) return { failure: 'The request has no schedule to log the work on.' };
        const answer = await this.sendOnce(
          form,
          () => this.outcome({ host: 'baseUrl', ...call }),
          async () => {
            const now = await this.readRequest(request.id);
            return now && workState(now) === 'completed' && COMPLETED_BY_NOW;
          },
        );
        if (!answer) return undefined;
        if (!isSaved(answer)) return { failure: 'Something went Wrong,.', isLost: isAnswerLost(answer) };
        // Found by a later press, it may be a colleague's work: the notes are not known to be there.
        const isUnsure = notes !== '' && answer.isOlder !== undefined && answer.body === COMPLETED_BY_NOW;
        const told = isUnsure ? '' : answer.sent.notes;
        this.revokeNotificationMarkDone(request, told, answer.sent.date, answer.sent.dateTime);
        // Once the form was left, nobody else has the notes.
        if (isUnsure && this.isClosed) {
          alertDialog(`MR# ${request.id}`, `${NOTES_UNSEEN}\n\n${notes}`);
          return undefined;
        }
        if (isUnsure) return { failure: NOTES_UNSEEN, isStored: true };
        if (answer.isOlder) return savedBefore(sent);
        await wait(TELL_AFTER);
        return { success: 'Request Completed Successfully.' };
      },
      sent,
    );
  }

  /** Opens a request's menu and does what is chosen. The list's row names the archive's entry for the schedule. */
  protected async offerActions(options: Option[], request: MrDetails, archiveScheduleId: Id | null = null) {
    const title = 'Maintenance Request Options';
    const chosen = await actionSheet({
      title,
      about: nameOf(request),
      options: options.map(({ label }) => label),
      cancel: 'Cancel',
    });
    const action = chosen === undefined ? undefined : options[chosen].action;
    if (action) this.doAction(action, request, archiveScheduleId);
  }
  private doAction(action: Action, request: MrDetails, archiveScheduleId: Id | null): void {
    const actions: Record<Action, () => unknown> = {
      approve: () => this.approveUnApproveMaintenanceRequest(request, request.id, APPROVED),
      takeBackApproval: () => this.approveUnApproveMaintenanceRequest(request, request.id, null),
      reject: () => this.rejectMaintenanceRequest(request, request.id, REJECTED),
      takeBackRejection: () => this.undoRejectedMaintenanceRequest(request),
      assign: () => this.goToAddAssignRequests(request),
      seeAssignment: () => this.goToAssignDetailMaintenanceRequest(request),
      markDone: () => this.goToMarkDoneMR(request),
      begin: () => this.inProgressMaintenanceRequest(request),
      defer: () => this.defferedMaintenanceRequest(request),
      takeBackWork: () => this.undoInProgressMaintenanceRequest(request),
      unArchive: () => this.unArchivedMaintenanceRequest(request, archiveScheduleId),
      comment: () => this.goToCommentsRequest(request),
      delete: () => this.deleteRequest(request),
    };
    void actions[action]();
  }

  // Telling colleagues: what was saved stays saved, whatever comes of it
  protected push(path: string, body: object): void {
    void this.outcome({ host: 'baseUrl', path: `/api/invoke2/${path}`, method: 'POST', body, signedIn: true });
  }
  revokeNotificationStatusChange(request: MrDetails, status: number): void {
    this.push('mr-status-change/', { ...pushRecord(request), status });
  }
  revokeNotificationMarkDone(request: MrDetails, comments: string, date: string, dateTime: string): void {
    const completed = { comments, completedOnDate: date, completedOnTime: dateTime };
    this.push('mr-marked-done/', { ...pushRecord(request), ...completed });
  }
  revokeNotificationAssingment(request: MrDetails, assignedto: Assignee[]): void {
    this.push(`mr-assigned/${parseInt(String(request.programId), 10)}`, { ...pushRecord(request), assignedto });
  }
  revokeNotificationMRUrgent(request: MrDetails): void {
    this.push(`mr-urgent/${parseInt(String(request.programId), 10)}`, pushRecord(request));
  }
}
