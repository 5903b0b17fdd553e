/** One way to save: progress, then how it ended, then the way on, in a window that `saveWindow` draws. */
import type { ReactElement, ReactNode } from 'react';
import { isAnswerLost } from '../core/http/send';
import { getloggedInUserToken } from '../core/storage/records';
import { showMessage } from '../core/ui/over/banner';
import { confirm } from '../core/ui/over/dialogs';
import { Loaderircomponent } from '../core/ui/over/ResultModal';
import { wait, waitAtMost } from '../core/wait';
import type { Call, Outcome } from './screenBase';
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

/** The fields that a window reads. */
export interface SaveWindow {
  open: string;
  message: string;
  error: string;
  /** A failure's words stand in `error`, and `message` is only true. */
  wordsInError?: boolean;
}
const WINDOW: SaveWindow = { open: 'saving', message: 'successMsg', error: 'errormsg' };
/** The same fields where screens look for a failure's words in `errormsg`. */
export const SAVE_WINDOW: SaveWindow = { ...WINDOW, wordsInError: true };

export interface SaveWindowSettings {
  /** What is being done, under the animation. */
  working?: string;
  /** Files are under way, which may take long: no way out is offered meanwhile. */
  sendsFiles?: boolean;
  /** Where a screen has more than one window. */
  window?: SaveWindow;
  /** Shows the words of a failure that stand in the window's `error`. */
  saysWhy?: boolean;
  /** Of a success. Without it the screen leads on by itself. */
  onDone?: () => void;
  doneTitle?: string;
  /** Below the words of a success. */
  extra?: ReactNode;
  /** Of a failure; the window just closes unless told. */
  onClose?: () => void;
}

export interface FormSent {
  /**
   * What the form holds, where sending it twice would make a second record or tell people twice. Once it is stored, or
   * under way, it isn't sent again, also when its window was closed before the answer came.
   */
  form?: unknown;
  /** What was changed since is sent all the same, most often because it takes the place of what is stored. */
  replaces?: boolean;
}

export interface SaveSteps extends FormSent {
  /** The form's progress shows this long before anything is sent. */
  before?: number;
  /** Runs after a success, once the screen is in front; without it a button leads on. */
  leave?: () => void;
  /** How long the success shows before that. */
  after?: number;
  /** Where a screen has more than one window. */
  window?: SaveWindow;
  /** What is saved, such as a service's name: for messages over other screens. */
  what?: string;
}

/** How long a save waits for the one before it, which may never be answered. */
const LONGEST_TURN = 20_000;
export const SAVED_BEFORE: Ended = { failure: 'It was saved as it stood before your last changes.' };
const isStored = (ended: Ended | void) => ended === SAVED_BEFORE || Boolean(ended && 'success' in ended);

/** What a window says at the end. */
export function endedFields({ message, error, wordsInError }: SaveWindow, ended: NonNullable<Ended>) {
  if ('success' in ended) return { [message]: ended.success, [error]: false };
  // Windows that give no reasons give this one.
  return wordsInError && ended !== SAVED_BEFORE
    ? { [message]: true, [error]: ended.failure }
    : { [message]: ended.failure, [error]: true };
}

const NOT_SAVED = { message: 'Not saved: your session has ended.' };
const MAYBE_SAVED = {
  message: 'It may have been saved.',
  description: 'Your session has ended: look before you send it again.',
};
/** Long enough to be seen behind the change to the sign-in. */
const END = { type: 'warning', duration: 10_000 };

const wordsOf = (text: string | true) => (text === true ? undefined : text);

export abstract class Saving<P = object, S = object> extends SmallHelpers<P, S> {
  /** The save that the window shows; a second press does nothing until it is closed. */
  private shownSave?: { window: SaveWindow };

  /** The last save of this screen that is under way or went well. */
  private newestSave?: { content?: string; ended: Promise<Ended> };

  /**
   * Leaving the screen doesn't stop it: what was saved is sent, unless the person has signed out. Saves go one after
   * another: answers whose window was closed could otherwise arrive last, and take the place of newer ones.
   */
  protected async saveBy<T>(send: () => Promise<Ended<T>>, steps: SaveSteps = {}): Promise<Ended<T>> {
    const { before = 1000, leave, after = 0, window = WINDOW, what, ...sent } = steps;
    if (this.shownSave) return undefined;
    const own = (this.shownSave = { window });
    const isShown = () => this.shownSave === own;
    const broken = (error: unknown) => {
      this.handleException(error);
      return { failure: true } as const;
    };
    this.atClose(() => {
      if (isShown()) this.shownSave = undefined;
    });
    this.update({ [window.open]: true, [window.message]: false, [window.error]: false });

    const session = await this.startSending();
    await wait(before);
    const ended = await this.inTurn(sent, async () => {
      const isSameSession = (await getloggedInUserToken()) === session;
      return isSameSession ? send().catch(broken) : undefined;
    });

    const isSaved = ended !== undefined && 'success' in ended;
    if ((!isSaved && (await this.toldOfEnd(session, ended !== undefined))) || !ended) {
      if (isShown()) this.closeSaving();
    } else if (!isShown()) {
      if ('failure' in ended) this.showFailure(what ? `"${what}" has not been saved` : wordsOf(ended.failure));
      else showMessage({ message: wordsOf(ended.success) ?? 'Saved', description: what, type: 'success' });
    } else {
      this.update(endedFields(window, ended));
      if ('success' in ended && leave) this.after(after, () => this.whenInFront(leave));
    }
    return ended;
  }

  private async inTurn<T>({ form, replaces }: FormSent, send: () => Promise<Ended<T>>): Promise<Ended<T>> {
    const last = this.newestSave;
    const content = form ? JSON.stringify(form) : undefined;
    const sendNext = async () => {
      const before = last && (await waitAtMost(LONGEST_TURN, last.ended));
      if (!content || !last?.content || !isStored(before)) return send();
      if (content === last.content) return before as Ended<T>;
      return replaces ? send() : (SAVED_BEFORE as Ended<T>);
    };
    const own = (this.newestSave = { content, ended: sendNext() });
    const ended = await own.ended;
    // What failed may have taken the place of the one before, if only its answer got lost.
    if (!isStored(ended) && this.newestSave === own) this.newestSave = replaces ? undefined : last;
    return ended;
  }

  /** The session in which something is sent, for `toldOfEnd`. */
  protected startSending(): Promise<string | false> {
    this.sending = { isRefused: false, mayCount: false };
    return getloggedInUserToken();
  }
  /**
   * For what was sent and is not known to be saved: if its session has ended, the sign-in says so. It names nothing, and
   * whoever has signed in since is told nothing.
   */
  protected async toldOfEnd(session: string | false, isUnsure = false): Promise<boolean> {
    const { isRefused, mayCount } = this.sending;
    const now = await getloggedInUserToken();
    if (!isRefused && now === session) return false;
    if (!now || now === session) showMessage({ ...(mayCount || isUnsure ? MAYBE_SAVED : NOT_SAVED), ...END });
    return true;
  }

  /** For changes without a window: what the request ended with; nothing when its session has, which the sign-in tells. */
  protected async sendChange<T>(call: Call): Promise<Outcome<T> | undefined> {
    const session = await this.startSending();
    const answer = await this.outcome<T>(call);
    if (!answer) void this.toldOfEnd(session);
    return answer;
  }

  private isUnsure = false;
  /**
   * An answer can get lost after the server did the work. Then `look` says whether it is done, before anything is sent
   * a second time: what it finds counts as the answer, false lets the request go out, nothing means that it can't tell.
   */
  protected async sendOnce(
    send: () => Promise<Outcome<unknown> | undefined>,
    look: () => Promise<unknown>,
  ): Promise<Outcome<unknown> | undefined> {
    const seen = async () => {
      const found = await look();
      if (found) this.isUnsure = false;
      return found;
    };
    if (this.isUnsure) {
      const found = await seen();
      if (found !== false) return found ? { status: 200, body: found } : { status: 0 };
    }
    this.isUnsure = true;
    const answer = await send();
    if (!answer || !isAnswerLost(answer)) {
      this.isUnsure = false;
      return answer;
    }
    const found = await seen();
    return found ? { status: 200, body: found } : answer;
  }

  /** Where nobody can look: before something goes out a second time whose first answer got lost: "the trip may already be saved". */
  protected mayRepeat(whatMayBe: string): Promise<boolean> {
    return confirm('Send it again?', `There was no answer to the last try: ${whatMayBe}.`);
  }

  /** Somebody may have gone on meanwhile, by a notification: the screen in front is not this one's to close. */
  protected whenInFront(action: () => void) {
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
    const { open, message, error } = this.shownSave?.window ?? WINDOW;
    this.shownSave = undefined;
    this.update({ [open]: false, [message]: false, [error]: false });
  }

  /** Sends at once, and tells whether it was saved. */
  protected async tellSave(
    window: SaveWindow,
    failure: string,
    save: () => Promise<Ended>,
    sent: FormSent = {},
  ): Promise<boolean> {
    const send = () =>
      save().catch((error): Ended => {
        this.handleException(error);
        return { failure };
      });
    const ended = await this.saveBy(send, { ...sent, before: 0, window });
    return ended !== undefined && 'success' in ended;
  }

  /** Back to the opener, which reloads. Only the window goes: the save counts as open, so that no press repeats it. */
  closeLoaderSuccess(): void {
    if (!this.state.saving) return;
    this.update({ saving: false });
    this.handBack();
    this.after(500, this.prevScreen);
  }

  /** Draws the window of a save: whoever saves puts it at the end of the screen. */
  saveWindow({
    window = WINDOW,
    saysWhy = false,
    onDone,
    onClose = this.closeSaving,
    working,
    ...shown
  }: SaveWindowSettings = {}): ReactElement {
    const fields = this.state as unknown as Record<string, string | boolean | undefined>;
    const failure = fields[window.error];
    return (
      <Loaderircomponent
        {...shown}
        loaderMsg={working}
        showLoaderOverall={fields[window.open]}
        successMsg={saysWhy && typeof failure === 'string' ? failure : fields[window.message]}
        errorMsg={failure}
        closeLoaderSuccess={onDone}
        closeLoader={onClose}
      />
    );
  }
}
