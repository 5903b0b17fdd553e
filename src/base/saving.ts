/** One way to save: progress, then how it ended, then the way on. `ResultModal` draws these fields. */
import { getloggedInUserToken } from '../core/storage/records';
import { showMessage } from '../core/ui/over/banner';
import type { Call } from './screenBase';
import { SmallHelpers } from './smallHelpers';

declare module './screenState' {
  interface LoadedState {
    /** The window over the form is open. */
    saving?: boolean;
    /** How it ended, in words where there are some; not set while it is under way. */
    successMsg?: string | boolean;
  }
}

/** How a save ended, with its words where there are some. Nothing: it needs no telling, as after a sign-out. */
export type Ended<T = unknown> = { success: string | true; answer?: T } | { failure: string | true } | undefined;

export interface SaveSteps {
  /** The form's progress shows this long before anything is sent. */
  before?: number;
  /** Runs after a success, once the screen is in front; without it a button leads on. */
  leave?: () => void;
  /** How long the success shows before that. */
  after?: number;
  /** What is saved, such as a service's name: for messages over other screens. */
  what?: string;
}

interface Words {
  success?: string;
  failure?: string;
}

const wait = (milliseconds: number) => new Promise((done) => setTimeout(done, milliseconds));
const wordsOf = (text: string | true) => (text === true ? undefined : text);

export abstract class Saving<P = object, S = object> extends SmallHelpers<P, S> {
  /** The save that the window shows; a second press does nothing until it is closed. */
  private shownSave?: object;

  /** Any readable 200 counts as saved. */
  protected saveCall<T>(call: Call, { success, failure, ...steps }: SaveSteps & Words = {}): Promise<Ended<T>> {
    return this.saveBy(async () => {
      const ended = await this.outcome<T>(call);
      if (!ended) return undefined;
      // A page of a hotel's network answers with 200, too, but not in JSON.
      const isSaved = ended.status === 200 && ended.body !== undefined;
      return isSaved ? { success: success ?? true, answer: ended.body } : { failure: failure ?? true };
    }, steps);
  }

  /**
   * The same for what takes more than one request or reads its answer. Leaving the screen doesn't stop it: what was
   * saved is sent, unless the person has signed out.
   */
  protected async saveBy<T>(send: () => Promise<Ended<T>>, steps: SaveSteps = {}): Promise<Ended<T>> {
    const { before = 1000, leave, after = 0, what } = steps;
    if (this.shownSave) return undefined;
    const own = (this.shownSave = {});
    const isShown = () => this.shownSave === own;
    const broken = (error: unknown) => {
      this.handleException(error);
      return { failure: true } as const;
    };
    this.atClose(() => {
      if (isShown()) this.shownSave = undefined;
    });
    this.update({ saving: true, successMsg: false, errormsg: false });

    const session = await getloggedInUserToken();
    await wait(before);
    const isSameSession = (await getloggedInUserToken()) === session;
    const ended = isSameSession ? await send().catch(broken) : undefined;

    if (!ended) {
      if (isShown()) this.closeSaving();
    } else if (!isShown()) {
      if ('failure' in ended) this.showFailure(what ? `"${what}" has not been saved` : wordsOf(ended.failure));
      else showMessage({ message: wordsOf(ended.success) ?? 'Saved', description: what, type: 'success' });
    } else {
      const worked = 'success' in ended;
      this.update({ successMsg: worked ? ended.success : ended.failure, errormsg: !worked });
      if (worked && leave) this.after(after, () => this.whenInFront(leave));
    }
    return ended;
  }

  /** Somebody may have gone on meanwhile, by a notification: the screen in front is not this one's to close. */
  private whenInFront(action: () => void) {
    const { navigation } = this.props;
    if (navigation.isFocused()) return action();
    const stop = navigation.addListener('focus', () => {
      stop();
      action();
    });
    this.atClose(stop);
  }

  /** Closes the window. An answer that comes only now is told over whatever screen is open. */
  closeSaving(): void {
    this.shownSave = undefined;
    this.update({ saving: false, successMsg: false, errormsg: false });
  }
}
