import { Links } from '../../base/links';
import { OLDER, savedBefore } from '../../base/saving';
import type { ScreenProps } from '../../base/screenBase';
import { isAnswerLost } from '../../core/http/send';
import { OCL_MODULE_ID } from '../../core/onCallLog/helpers';
import { showMessage } from '../../core/ui';
import type { Id } from '../../core/userInfo';
import { asOutcome, ON_CALL_LOG_API, taskPath } from '../requests';
import type { CoreTask } from '../types';

interface Sending<Body> {
  /** The task's title, and what was written about it, for whoever has left before it ended. */
  what: string;
  written: string;
  body: Body;
  send: () => Promise<{ status?: number; data: unknown }>;
  /** Whether a task shows that what went out was done, when no answer told. Nothing: it can't tell. */
  isDone: (task: CoreTask, sent: Body) => boolean | undefined;
  callId: Id;
  /** Tells the others what went out; nobody waits for it. */
  tell: (sent: Body) => void;
  success: string;
}

/** What adding a follow-up and completing one have in common. */
export abstract class TaskForm<Params, Form extends object> extends Links<
  ScreenProps<Params>,
  /** What is missing is told once the person has pressed the button, until it is there. */
  Form & { isChecked: boolean }
> {
  protected get path() {
    return taskPath(this.loginUserInfo);
  }

  protected async submit<Body>({
    what,
    written,
    body,
    send,
    isDone,
    callId,
    tell,
    success,
  }: Sending<Body>): Promise<void> {
    // Neither a task nor its completion can be changed.
    const sent = { form: body, older: OLDER };
    await this.saveBy(
      async () => {
        const isThisSession = await this.thisSession();
        const answer = await this.sendOnce(
          body,
          () => send().then(asOutcome),
          (before) => this.isThere(callId, (task) => isDone(task, before)),
          'it may already be saved',
        );
        if (!answer) return undefined;
        if (answer.status !== 200 || !(await isThisSession()))
          return { failure: 'Something went wrong.', isLost: isAnswerLost(answer) };
        tell(answer.sent);
        return answer.isOlder ? savedBefore(sent) : { success };
      },
      { ...sent, what, written, leave: () => this.leave(success) },
    );
  }
  private leave(description: string): void {
    this.hideSaving();
    showMessage({ message: 'Success', description, type: 'success' });
    this.prevScreen();
  }

  /** Nothing when that can't be told. */
  private async isThere(callId: Id, isDone: (task: CoreTask) => boolean | undefined): Promise<boolean | undefined> {
    const { status, data } = await ON_CALL_LOG_API.getFollowUpActionList(callId, OCL_MODULE_ID, this.path);
    if (status !== 200) return undefined;
    const found = (data ?? []).map(isDone);
    return found.includes(true) || (found.includes(undefined) ? undefined : false);
  }
}
