/** One way to save: progress, then how it ended, then the way on, in a window that `saveWindow` draws. */
import type { ReactElement, ReactNode } from 'react';
import { noteUnanswered, type Unanswered, unansweredOf } from '../core/http/unanswered';
import { getloggedInUserToken } from '../core/storage/records';
import { showMessage } from '../core/ui/over/banner';
import { Loaderircomponent } from '../core/ui/over/ResultModal';
import { wait, waitAtMost } from '../core/wait';
import { type Repeatable, Sending } from './sending';

declare module './screenState' {
  interface LoadedState {
    /** The window over the form is open. */
    saving?: boolean;
    /** How it ended, in words where there are some; not set while it is under way. */
    successMsg?: string | boolean;
  }
}

interface Failure {
  failure: string | true;
  /** There was no answer: the record may be there all the same. */
  isLost?: boolean;
  /** It is there, but not as the form has it now. */
  isStored?: boolean;
}
/** How a save ended, with its words where there are some. Nothing: it needs no telling, as after a sign-out. */
export type Ended<T = unknown> = { success: string | true; answer?: T } | Failure | undefined;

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

export interface FormSent extends Partial<Repeatable> {
  /**
   * What the form holds, where sending it twice would make a second record or tell people twice. Once it is stored, or
   * under way, it isn't sent again, also when its window was closed before the answer came.
   */
  form?: unknown;
  /** What was changed since is sent all the same, most often because it takes the place of what is stored. */
  replaces?: boolean;
  /** Asks before what was changed since goes out as well, and stands beside what is stored. */
  askToAdd?: () => Promise<boolean>;
  /** Said when its answer got lost, where that could make a second record. */
  lost?: string;
  /** Said when it is stored as it went out before, and isn't made a second time. */
  older?: string;
  /** What is saved, such as a service's name: for messages over other screens. */
  what?: string;
  /**
   * For new records: what was written, if anything. When it isn't saved, and the screen has closed, it is offered to be
   * sent again. What takes the place of a record could by then overwrite a newer one.
   */
  written?: string;
}

interface SaveShown {
  window: SaveWindow;
  note?: Unanswered;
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
  /** Said when it breaks off. */
  failure?: string;
}

/** How long a save waits for the one before it, which may never be answered. */
const LONGEST_TURN = 20_000;
/** For records that can't be changed once they are stored. */
export const OLDER = 'It was saved as it stood before your last changes.';
export const savedBefore = ({ older = `${OLDER} Open it from the list to change it.` }: FormSent = {}): Failure => ({
  failure: older,
  isStored: true,
});
/** In place of words about a lost answer. */
const OFFLINE = 'You are offline. Nothing was sent.';
const MAY_BE_THERE = 'There was no answer. It may already be there: look at the list.';

const isStored = (ended: Ended | void): boolean =>
  Boolean(ended && ('success' in ended || ('isStored' in ended && ended.isStored)));

const isLost = (ended: Ended): ended is Failure & { isLost: true } =>
  Boolean(ended && 'isLost' in ended && ended.isLost);

/** What a window says at the end. */
export function endedFields({ message, error, wordsInError }: SaveWindow, ended: NonNullable<Ended>) {
  if ('success' in ended) return { [message]: ended.success, [error]: false };
  // Windows that give no reasons give these.
  return wordsInError && !ended.isStored && !ended.isLost && ended.failure !== OFFLINE
    ? { [message]: true, [error]: ended.failure }
    : { [message]: ended.failure, [error]: true };
}

/** For whoever can't see the form any more. */
const unsaved = (ended: Ended, what: string): string =>
  isLost(ended) ? `There was no answer. "${what}" may already be there` : `"${what}" has not been saved`;

const wordsOf = (text: string | true) => (text === true ? undefined : text);

export abstract class Saving<P = object, S = object> extends Sending<P, S> {
  /** The save that the window shows; a second press does nothing until it is closed. */
  private shownSave?: SaveShown;
  /** The person is being asked whether to send it again. */
  private isAsking = false;

  private saveNumber = 0;
  /** The last save of this screen that is under way or went well. */
  private newestSave?: { content?: string; ended: Promise<Ended> };

  /**
   * Leaving the screen doesn't stop it: what was saved is sent, unless the person has signed out. Saves go one after
   * another: answers whose window was closed could otherwise arrive last, and take the place of newer ones. What would
   * make a second record after a lost answer isn't sent again without a question. `save` is told whether it comes later
   * than the press: colleagues may have been quicker.
   */
  protected async saveBy<T>(save: (hasWaited: boolean) => Promise<Ended<T>>, steps: SaveSteps = {}): Promise<Ended<T>> {
    if (this.shownSave || this.isAsking) return undefined;
    const pressed = Date.now();
    const send = () => save(Date.now() - pressed > 1000);
    const about = steps.about ?? this.ownForm;
    if (unansweredOf(about)) {
      this.isAsking = true;
      const answer = await this.maySend(about);
      this.isAsking = false;
      if (answer === 'no') return undefined;
      if (answer === 'stored' && !steps.replaces && !steps.askToAdd)
        return this.saveNow<T>(async () => savedBefore(steps), steps);
    }
    return this.saveNow(send, steps);
  }

  private async saveNow<T>(send: () => Promise<Ended<T>>, steps: SaveSteps): Promise<Ended<T>> {
    const { before = 0, leave, after = 0, window = WINDOW, what, written, failure = true, ...sent } = steps;
    const own: SaveShown = (this.shownSave = { window });
    const number = (this.saveNumber += 1);
    const isShown = () => this.shownSave === own && !this.isClosed;
    let isUnderWay = true;
    this.atClose(() => {
      // Whoever gives up and goes back sees what is there by now.
      if (isUnderWay) this.tellList();
    });
    this.update({ [window.open]: true, [window.message]: false, [window.error]: false });

    const session = await this.startSending();
    await wait(before);
    const broken = (error: unknown): Failure => {
      this.handleException(error);
      return { failure, isLost: Boolean(sent.mayBe) && this.sending.mayCount };
    };
    const came = await this.inTurn(sent, async () => {
      const isSameSession = (await getloggedInUserToken()) === session;
      return isSameSession ? this.noted(own, sent, () => send().catch(broken)) : undefined;
    });
    const ended = this.withWhy(came, steps);
    isUnderWay = false;

    const isSaved = ended !== undefined && 'success' in ended;
    if (isLost(ended) || (isSaved && !isShown())) this.tellList();
    if ((!isSaved && (await this.toldOfEnd(session, ended !== undefined))) || !ended) {
      if (isShown()) this.closeSaving();
    } else if (isShown()) {
      this.update(endedFields(window, ended));
      if (isSaved && leave) this.after(after, () => this.whenInFront(leave));
    } else if (!own.note?.isAwaited && this.saveNumber === number && (await getloggedInUserToken()) === session) {
      // After a later press only that one is told: it knows how this one ended. The next person is told nothing.
      const isGone = this.isClosed && !isStored(ended);
      if (!isGone || !what || written === undefined) this.tellOver(ended, what);
      else void this.offerAgain(unsaved(ended, what), written, () => void this.saveNow(send, steps), isLost(ended));
    }
    return ended;
  }
  /**
   * Tells a lost answer, and a save that never left, in words of their own. A form that says the same of every failure
   * goes on to do so.
   */
  private withWhy<T>(ended: Ended<T>, { mayBe, about, lost = MAY_BE_THERE }: SaveSteps): Ended<T> {
    if (isLost(ended)) return { ...ended, failure: lost };
    const { isUnsent, isOnce } = this.sending;
    if (!isUnsent || !(mayBe || isOnce) || !ended || 'success' in ended) return ended;
    // An earlier try may have arrived all the same.
    if (unansweredOf(about ?? this.ownForm)) return { ...ended, failure: lost, isLost: true };
    return ended.failure === lost ? ended : { ...ended, failure: OFFLINE };
  }
  /** Over whatever screen is open by then. */
  private tellOver(ended: NonNullable<Ended>, what?: string): void {
    if ('success' in ended) {
      return showMessage({ message: wordsOf(ended.success) ?? 'Saved', description: what, type: 'success' });
    }
    const look = isLost(ended) ? ': look at the list.' : '';
    this.showFailure(what && !ended.isStored ? unsaved(ended, what) + look : wordsOf(ended.failure));
  }
  /** What would make a second record stays known until its answer comes. */
  private async noted<T>(
    save: SaveShown,
    { mayBe, about }: FormSent,
    send: () => Promise<Ended<T>>,
  ): Promise<Ended<T>> {
    if (!mayBe) return send();
    const own = (save.note = noteUnanswered(about ?? this.ownForm, { mayBe }));
    const ended = await send();
    if (isLost(ended)) own.isOver = true;
    else own.settle(ended && { status: isStored(ended) ? 200 : 400 });
    return ended;
  }

  private async inTurn<T>(sent: FormSent, send: () => Promise<Ended<T>>): Promise<Ended<T>> {
    const { form, replaces, askToAdd } = sent;
    const last = this.newestSave;
    const content = form ? JSON.stringify(form) : undefined;
    const sendNext = async () => {
      const before = last && (await waitAtMost(LONGEST_TURN, last.ended));
      if (!content || !last?.content || !isStored(before)) return send();
      if (content === last.content) return before as Ended<T>;
      if (askToAdd) return (await askToAdd()) ? send() : undefined;
      return replaces ? send() : savedBefore(sent);
    };
    const own = (this.newestSave = { content, ended: sendNext() });
    const ended = await own.ended;
    // What failed may have taken the place of the one before, if only its answer got lost.
    if (!isStored(ended) && this.newestSave === own) this.newestSave = replaces ? undefined : last;
    return ended;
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
    const ended = await this.saveBy(save, { ...sent, window, failure });
    return ended !== undefined && 'success' in ended;
  }

  /** Only the window goes, for the screen is about to: the save counts as open, so that no press repeats it. */
  protected hideSaving(): void {
    this.update({ saving: false });
  }
  /** Back to the opener, which reloads. */
  closeLoaderSuccess(): void {
    if (!this.state.saving) return;
    this.hideSaving();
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
