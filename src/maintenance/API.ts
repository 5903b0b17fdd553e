/** The request class of the maintenance requests: filing one, and by its ancestors everything else. */
import { SAVE_WINDOW, savedBefore } from '../base/saving';
import { isAnswerLost } from '../core/http/send';
import { wait } from '../core/wait';
import { listBody } from './listRequest';
import { isSaved, OLDER_REQUEST, RESUBMIT } from './Requests';
import { shownMoment, URGENT } from './status';
import { TELL_AFTER } from './StatusChanges';
import { Threads } from './Threads';
import type { NewRequest } from './form/newRequest';
import type { MrDetails, MrRow } from './types';

export abstract class API<P = object, S = object> extends Threads<P, S> {
  /** Tells whether it was filed. */
  addMaintenanceRequestsApi(body: NewRequest): Promise<boolean> {
    const sent = { form: body, older: OLDER_REQUEST, what: 'Maintenance Request', written: body.description };
    return this.tellSave(
      SAVE_WINDOW,
      RESUBMIT,
      async () => {
        // The 0 in the path stands where a stored request has its id, as in
        // `updateMRWithReasonForDelayApi`.
        const call = { host: 'baseUrl', path: '/api/maintenance-request/save/0', method: 'POST', body } as const;
        const mayBe = 'the request may already be filed';
        const answer = await this.sendOnce(body, () => this.outcome(call), this.findFiled, mayBe);
        // Ends the save with neither a success nor a failure.
        if (!answer) return undefined;
        const filed = answer.body as MrDetails | undefined;
        // A positive id is required as well. Without one `Number(undefined)` is NaN, and `!(NaN >
        // 0)` is true where `NaN <= 0` would let it pass.
        if (!isSaved(answer) || !(Number(filed?.id) > 0)) return { failure: RESUBMIT, isLost: isAnswerLost(answer) };
        // Comes before the check for an older request, so an urgent one found to be filed already
        // is announced too.
        if (filed!.priority === URGENT) this.revokeNotificationMRUrgent(filed!);
        if (answer.isOlder) return savedBefore(sent);
        await wait(TELL_AFTER);
        return { success: 'Request Saved Successfully.' };
      },
      sent,
    );
  }

  /** The newest requests hold it when only the answer got lost. False when they don't, nothing when they can't be had. */
  private async findFiled({
    requestedBy,
    programId,
    description,
    requestedDate,
  }: NewRequest): Promise<MrDetails | false | undefined> {
    // The later keys override what `listBody` gives, narrowing the list to this programme and
    // requester.
    const body = { ...listBody(false, '', 0), ohId: programId, requestedBy };
    const path = '/api/maintenance-request/list';
    const rows = await this.requestRows<MrRow>({ host: 'baseUrl', path, method: 'POST', body, on401: 'failure' });
    const isIt = (row: MrRow) =>
      row.description === description && shownMoment(row.requestedDate) === shownMoment(requestedDate);
    // Description and moment must both match; moments are compared as `shownMoment` gives them,
    // not as raw strings.
    const found = rows?.find(isIt);
    // An empty list gives `[] && false`, so false; a failed load stays undefined.
    return found ? this.readRequest(found.id) : rows && false;
  }
}
