/*
 * Offers editing, commenting on and deleting a call from an action sheet, for screens that extend
 * it. Opening the menu first waits for the rights that CallRights loads, then lists only what they
 * allow. Editing fetches the call again beforehand, and deleting asks for confirmation; both end
 * in afterDelete when the call turns out to be gone.
 */
import { isGone } from '../base/rows';
import { actionSheet, confirm, showMessage } from '../core/ui';
import { PATIENCE } from '../core/wait';
import { CallRights } from './CallRights';
import { nameOf } from './callTime';
import { ON_CALL_LOG_API } from './requests';
import type { OnCallLogRecord } from './types';

/** What can be done with a call, from the list as well as from the call itself. */
export abstract class CallMenu<P = object, S = object> extends CallRights<P, S> {
  /**
   * Runs after a delete from here, and also when editing finds that the call no longer exists.
   */
  protected abstract afterDelete(): void;

  /** As the agency calls it. */
  protected get logName(): string {
    return this.getCustomLabel('OnCallLogLabel', 'On Call Log');
  }

  async openMenu(call: OnCallLogRecord) {
    // The wait below can outlast the tap: a newer opening of the menu or a screen out of focus
    // means no sheet is shown.
    const isWanted = this.startLoad('menu');
    await this.rightsOrTime;
    if (!isWanted() || !this.props.navigation.isFocused()) return;
    const { permissions } = this;
    const actions = [
      ...(permissions.editOnCallLogsPermission ? [{ text: 'Edit', run: this.editCall }] : []),
      { text: 'Comment', run: this.commentOnCall },
      ...(permissions.deletOnCallLogsPermission ? [{ text: 'Delete', run: this.deleteCall }] : []),
    ];
    // The position depends on the rights: 2 with Edit, Comment and Delete, 1 without Edit, and -1
    // without Delete, which is passed on as undefined.
    const destructive = actions.findIndex(({ text }) => text === 'Delete');
    const chosen = await actionSheet({
      title: 'Menu Title',
      about: nameOf(call),
      options: actions.map(({ text }) => text),
      destructive: destructive < 0 ? undefined : destructive,
    });
    // Compared with undefined because 0 is a valid choice, the first action.
    if (chosen !== undefined) void actions[chosen].run(call);
  }

  /** The call may have been on the screen for hours: what colleagues have written since must not be written over. */
  async editCall(call: OnCallLogRecord) {
    // Starts as the call on the screen and is kept if the answer fails or takes too long. A 200
    // replaces it with the fresh row, or with undefined when there is no row, and that is read as
    // deleted.
    let data: OnCallLogRecord | undefined = call;
    const latest = ON_CALL_LOG_API.getOnCallLogDetail(call.id).then((answer) => {
      if (answer.status === 200) data = answer.data?.[0];
    });
    await this.atMost(PATIENCE, latest);
    if (!this.props.navigation.isFocused()) return;
    if (data) return this.go('AddOrEditOnCallLog', { data, OCLPermissions: this.knownPermissions });
    showMessage({ message: `This ${this.logName} has been deleted`, type: 'warning' });
    this.afterDelete();
  }
  commentOnCall({ id, programId }: OnCallLogRecord) {
    this.go('OnCallLogComment', { id, programId });
  }
  async deleteCall(call: OnCallLogRecord) {
    const { id } = call;
    const question = `This will delete selected ${this.logName} permanently?`;
    if (!(await confirm('Confirm Deletion', question, { ok: 'OK', about: nameOf(call) }))) return;
    const { status } = await ON_CALL_LOG_API.deleteOnCallLog(id);
    // The status of the delete does not settle it alone: isGone also gets a way to look the call
    // up again, and its answer picks the message.
    if (!(await isGone(status === 200, async () => (await ON_CALL_LOG_API.getOnCallLogDetail(id)).data, id))) {
      showMessage({ message: 'Something went wrong', type: 'danger' });
      return;
    }
    showMessage({ message: 'Success', description: 'Selected Record Deleted Successfully', type: 'success' });
    this.afterDelete();
  }
}
