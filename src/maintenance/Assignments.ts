/** Giving a request to those who do the work, and telling the vendors among them. */
import { type Ended, type FormSent, SAVE_WINDOW, savedBefore, type SaveWindow } from '../base/saving';
import { isAnswerLost } from '../core/http/send';
import type { Id } from '../core/userInfo';
import { wait } from '../core/wait';
import {
  type Assignees,
  assigneesOf,
  type AssigneeEntry,
  type Choice,
  choiceOf,
  taskBody,
  vendorEmailBody,
} from './assignment';
import { isSaved, RESUBMIT } from './Requests';
import { StatusChanges, TELL_AFTER } from './StatusChanges';
import type { Assignment, MrDetails } from './types';

export const ASSIGN_WINDOW: SaveWindow = { ...SAVE_WINDOW, error: 'errorMsg' };

const NOT_TOLD = 'The assignment is saved, but the vendors could not be e-mailed.';
const NO_ADDRESSES = 'The vendors’ e-mail addresses could not be loaded.';
const NO_REASON = 'The assignment is saved, but the reason and the scheduled date are not.';
const TAKEN: Ended = { failure: 'The request has been assigned to others meanwhile.' };

/** What a form sends. */
export interface AssignmentForm extends Choice {
  due: string | null;
  scheduled: string | null;
  reason: string | null;
  emailVendors: boolean;
  withDocuments: boolean;
}

interface Change {
  taskId: number;
  isChanged: boolean;
  taskSaved: () => void;
  latest: (entered: AssignmentForm) => Promise<AssignmentForm | undefined>;
}

/** An empty list says no here, too. */
const hasAnswer = (answer: Parameters<typeof isSaved>[0]) =>
  isSaved(answer) && !(Array.isArray(answer.body) && answer.body.length === 0);

const inOrder = (ids: readonly number[]) => [...ids].sort((a, b) => a - b).join();

const taskCall = (body: ReturnType<typeof taskBody>) =>
  ({ host: 'baseUrl', path: `/api/core-task/check-duplicate-and-create/${body.id}/1`, method: 'POST', body }) as const;

export abstract class Assignments<P = object, S = object> extends StatusChanges<P, S> {
  async getAssignDetail(taskId: Id): Promise<void> {
    const isWanted = this.startLoad('assignment');
    this.update({ assginDetails: undefined, isAssignmentLost: false });
    const assginDetails = await this.readAssignment(taskId);
    if (isWanted()) this.update({ assginDetails, isAssignmentLost: !assginDetails });
  }
  /** Nothing when it could not be had. */
  protected async readAssignment(taskId: Id): Promise<Assignment | undefined> {
    const answer = await this.outcome<Assignment>({ host: 'baseUrl', path: `/api/core-task/view/${taskId}` });
    return answer?.status === 200 && answer.body ? answer.body : undefined;
  }

  /** How the first assignment ended that left something undone: pressing again can't make up for it here. */
  private handedOut?: Ended;
  /** Tells whether the request is assigned by now, whatever else went wrong. */
  async addAssignmentMRApi(request: MrDetails, form: AssignmentForm): Promise<boolean> {
    await this.tellAssignment(
      request,
      async () => {
        if (this.handedOut) return this.handedOut;
        const assignees = assigneesOf(form);
        if (typeof assignees === 'string') return { failure: assignees };
        const ended = await this.assignFirst(request, assignees, form.due);
        if (ended === TAKEN) return (this.handedOut = TAKEN);
        if (!ended || !('entries' in ended)) return ended;
        this.handedOut = { failure: NOT_TOLD };
        if (ended.assigntype !== 3 || !form.emailVendors) {
          this.revokeNotificationAssingment(request, ended.entries);
        } else if (!(await this.sendEmailToVender(request, ended.entries, form.withDocuments))) {
          return this.handedOut;
        }
        return ended.isOlder ? (this.handedOut = savedBefore()) : this.assigned();
      },
      { form },
    );
    return Boolean(this.handedOut);
  }

  /**
   * The task goes only when it was changed. Reason and date belong to the request: they are sent whatever becomes of
   * the vendors' e-mail. `taskSaved` runs at once: from then on the next press sends only the rest. `latest` gives the
   * form with what colleagues have changed meanwhile; nothing when the person wants to look again.
   */
  async updateAssignmentMRApi(
    request: MrDetails,
    entered: AssignmentForm,
    { taskId, isChanged, taskSaved, latest }: Change,
  ): Promise<void> {
    await this.tellAssignment(
      request,
      async () => {
        const isThisSession = await this.thisSession();
        const form = await latest(entered);
        if (!form || !(await isThisSession())) return undefined;
        const tells = form.type === 'external' && form.emailVendors;
        const vendors = tells ? await this.vendorsWithAddresses(form) : this.state.lists?.vendorsList?.rows;
        if (!vendors && tells) return { failure: NO_ADDRESSES };
        const assignees = assigneesOf(form, vendors);
        if (typeof assignees === 'string') return { failure: assignees };
        // Whoever signs in between two steps has changed nothing here.
        if (!(await isThisSession())) return undefined;
        if (isChanged) {
          // Sending the same change again does no harm.
          const answer = await this.outcome(taskCall(taskBody(request, assignees, form.due, taskId)));
          if (!answer) return undefined;
          if (!hasAnswer(answer)) return { failure: RESUBMIT };
          taskSaved();
        }
        if (tells) {
          const isTold = await this.sendEmailToVender(request, assignees.entries, form.withDocuments);
          if (!(await isThisSession())) return undefined;
          const isKept = await this.keepReason(request, form);
          if (!isTold) return { failure: isChanged ? NOT_TOLD : RESUBMIT };
          if (!isKept) this.showFailure(this.named(request, 'The reason and the scheduled date were not saved.'));
          return this.assigned();
        }
        if (isChanged) this.revokeNotificationAssingment(request, assignees.entries);
        const isKept = isChanged
          ? await this.keepReason(request, form)
          : await this.updateMRWithReasonForDelayApi(request, form);
        return isKept ? this.assigned() : { failure: isChanged ? NO_REASON : RESUBMIT };
      },
      { form: entered, replaces: true },
    );
  }

  private async tellAssignment(request: MrDetails, save: () => Promise<Ended>, sent: FormSent): Promise<void> {
    const named = <Words>(words: Words) => (typeof words === 'string' ? this.named(request, words) : words);
    const saveNamed = async () => {
      const ended = await save();
      if (!ended) return undefined;
      return 'success' in ended ? { success: named(ended.success) } : { ...ended, failure: named(ended.failure) };
    };
    const lost = `There was no answer. MR# ${request.id} may already be assigned: look at the list.`;
    await this.tellSave(ASSIGN_WINDOW, RESUBMIT, saveNamed, { ...sent, lost });
  }
  /** Once the form was left, nobody sees which request it is about. */
  private named({ id }: MrDetails, words: string): string {
    return this.isClosed ? `MR# ${id}: ${words}` : words;
  }
  private async assigned(): Promise<Ended> {
    await wait(TELL_AFTER);
    return { success: 'Assignment Saved Successfully.' };
  }

  /** Who has it, once it is stored; otherwise how the save ends. A request has one assignment: a colleague's stays. */
  private async assignFirst(
    request: MrDetails,
    assignees: Assignees,
    due: string | null,
  ): Promise<(Assignees & { isOlder?: boolean }) | Ended> {
    const look = (sent: Assignees) => this.holderOf(request, sent);
    const send = () => this.outcome(taskCall(taskBody(request, assignees, due)));
    const answer = await this.sendOnce({ ...assignees, due }, send, look);
    if (!answer) return undefined;
    const holder = hasAnswer(answer) ? answer.body : answer.status && (await look(assignees));
    if (holder === 'others') return TAKEN;
    return holder ? { ...answer.sent, isOlder: answer.isOlder } : { failure: RESUBMIT, isLost: isAnswerLost(answer) };
  }
  /** Who has the request by now. False for nobody, nothing when it can't be told. */
  private async holderOf(
    { id }: MrDetails,
    { assigntype, ids }: Assignees,
  ): Promise<'these' | 'others' | false | undefined> {
    const now = await this.readRequest(id);
    if (!now?.objService.length) return now && false;
    const assignment = await this.readAssignment(now.objService[0].service_Id);
    if (!assignment) return undefined;
    const found = assigneesOf(choiceOf(assignment));
    const isSame = typeof found !== 'string' && found.assigntype === assigntype && inOrder(found.ids) === inOrder(ids);
    return isSame ? 'these' : 'others';
  }

  /** The push follows only once the vendors are told. */
  async sendEmailToVender(request: MrDetails, entries: AssigneeEntry[], withDocuments: boolean): Promise<boolean> {
    const path = '/api/maintenance-request/send-email-to-vendor';
    const body = vendorEmailBody(request, entries, withDocuments);
    const answer = await this.outcome({ host: 'baseUrl', path, method: 'POST', body });
    if (!answer || !hasAnswer(answer)) return false;
    this.revokeNotificationAssingment(request, entries);
    return true;
  }

  /** An emptied reason is sent, too: the old one would stay. */
  private async keepReason(request: MrDetails, form: AssignmentForm): Promise<boolean> {
    if (!form.reason && !form.scheduled && !request.reasonForDelay) return true;
    return this.updateMRWithReasonForDelayApi(request, form);
  }
  async updateMRWithReasonForDelayApi({ id }: MrDetails, { reason, scheduled }: AssignmentForm): Promise<boolean> {
    const path = `/api/maintenance-request/save/${parseInt(String(id), 10)}`;
    const body = {
      Id: id,
      Mode: 'requestMarkedone',
      ReasonForDelay: reason,
      ScheduleDate: scheduled,
      isNewRequest: false,
    };
    const answer = await this.outcome({ host: 'baseUrl', path, method: 'POST', body });
    return Boolean(answer && hasAnswer(answer));
  }

  /** The vendors' list, waited for when a chosen one has no address yet. Nothing when it can't be had. */
  private async vendorsWithAddresses({ selectedVendors }: Choice) {
    const known = this.state.lists?.vendorsList;
    const list = known?.status === 'ready' ? known : undefined;
    if (list || selectedVendors.every(({ vendorEmail }) => vendorEmail)) return list?.rows ?? [];
    const { status, rows } = await this.getAssignedToVendorList();
    return status === 'ready' ? rows : undefined;
  }
}
