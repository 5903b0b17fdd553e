/** One way to save: progress, then how it ended, then the way on. `ResultModal` draws these fields. */
import { getloggedInUserToken } from '../core/storage/records';
import { showMessage } from '../core/ui/over/banner';
import type { Call, Mapped } from './screenBase';
import { SmallHelpers } from './smallHelpers';

declare module './screenState' {
  interface LoadedState {
    /** The window over the form is open. */
    saving?: boolean;
    /** How it ended, in words where there are some; not set while it is under way. */
    successMsg?: string | boolean;
  }
}

export interface SaveSteps {
  /** The form's progress shows this long before anything is sent. */
  before?: number;
  success?: string;
  failure?: string;
  /** Runs this long after a success, unless the person has gone elsewhere; without it a button leads on. */
  leave?: () => void;
  after?: number;
}

const wait = (milliseconds: number) => new Promise((done) => setTimeout(done, milliseconds));

export abstract class Saving<P = object, S = object> extends SmallHelpers<P, S> {
  /** The save under way; a second press meanwhile does nothing. */
  private runningSave?: object;

  /** Gives the answer back when it was saved, else nothing. */
  protected saveCall<T>(call: Call, steps?: SaveSteps): Promise<T | undefined> {
    return this.saveBy(() => this.request<T>(call), steps);
  }

  /**
   * The same for what takes more than one request. Leaving the screen doesn't stop it: what was saved is sent, unless
   * the person has signed out.
   */
  protected async saveBy<T>(
    send: () => Promise<Mapped<T> | undefined>,
    { before = 1000, success, failure, leave, after = 0 }: SaveSteps = {},
  ): Promise<T | undefined> {
    if (this.runningSave) return undefined;
    const own = (this.runningSave = {});
    this.update({ saving: true, successMsg: false, errormsg: false });
    const session = await getloggedInUserToken();
    await wait(before);
    if ((await getloggedInUserToken()) !== session) return undefined;
    const answer = await send().catch((error) => this.handleException(error));
    const worked = Boolean(answer) && answer !== 403;
    if (this.runningSave === own) {
      this.runningSave = undefined;
      this.update(worked ? { successMsg: success ?? true } : { successMsg: failure ?? true, errormsg: true });
      if (worked && leave) this.after(after, () => this.props.navigation.isFocused() && leave());
    } else if (worked) {
      showMessage({ message: success ?? 'Saved', type: 'success' });
    } else {
      this.showFailure(failure);
    }
    return worked ? (answer as T) : undefined;
  }

  /** Closes the window. An answer that comes only now is told over whatever screen is open. */
  closeSaving(): void {
    this.runningSave = undefined;
    this.update({ saving: false, successMsg: false, errormsg: false });
  }
}
