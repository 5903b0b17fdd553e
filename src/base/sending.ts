/** What goes out to change something: once, for the person who sent it, also when the answer gets lost. */
import { isAnswerLost } from '../core/http/send';
import { noteUnanswered, type Unanswered, unansweredOf } from '../core/http/unanswered';
import { onLateSave, tellLateSave } from '../core/navigation/lateSaves';
import type { RouteName } from '../core/navigation/routeNames';
import { getloggedInUserToken } from '../core/storage/records';
import { showMessage } from '../core/ui/over/banner';
import { confirm } from '../core/ui/over/dialogs';
import { palette } from '../core/ui/theme/tokens';
import { answeredInTime } from '../core/wait';
import type { Call, Outcome } from './screenBase';
import { SmallHelpers } from './smallHelpers';

/** What would be there twice if it were sent twice. */
export interface Repeatable {
  /** Said before it is sent again after a lost answer: "the trip may already be saved". */
  mayBe: string;
  /** A name for it where other screens could send it, too; otherwise it is this screen's form. */
  about?: string;
}

/** What became of something sent once. */
export interface SentOnce<Sent = unknown> extends Outcome<unknown> {
  /** What went out, and is there if it was taken. */
  sent: Sent;
  /** That is how it was before, not how it is now. */
  isOlder?: boolean;
}

const NOT_SAVED = { message: 'Not saved: your session has ended.' };
const MAYBE_SAVED = {
  message: 'It may have been saved.',
  description: 'Your session has ended: look before you send it again.',
};
/** Long enough to be seen behind the change to the sign-in. */
const END = { type: 'warning', color: palette.gray1, duration: 10_000 };

/** For what has no window to close: an answer that takes too long counts as lost. */
export async function orLost<T>(answer: Promise<Outcome<T> | undefined>): Promise<Outcome<T> | undefined> {
  const ended = await answeredInTime(answer);
  return ended ? ended.answer : { status: 0 };
}

const isSame = (one: unknown, other: unknown) => JSON.stringify(one) === JSON.stringify(other);

export abstract class Sending<P = object, S = object> extends SmallHelpers<P, S> {
  /** Under this the screen's own form is remembered. */
  protected readonly ownForm: object = {};

  /** For lists: loads anew when one of these forms has saved something after it was left. */
  protected onLateSave(forms: readonly RouteName[], reload: () => void): void {
    this.atClose(onLateSave(this.props.navigation, forms, reload));
  }

  /** For them: what this form sent is there, or may be, and no screen has shown it. */
  protected tellList(): void {
    tellLateSave(this.props.route.name);
  }

  /** The session in which something is sent, for `toldOfEnd`. */
  protected startSending(): Promise<string | false> {
    this.sending = { isRefused: false, mayCount: false, isUnsent: false, isOnce: false };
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
  /** For work in several steps: tells before each whether it is still the same session. */
  protected async thisSession(): Promise<() => Promise<boolean>> {
    const session = await getloggedInUserToken();
    return async () => (await getloggedInUserToken()) === session;
  }

  /**
   * For changes without a window: what the request ended with; nothing when its session has, which the sign-in tells.
   * What is `repeatable` is remembered until its answer comes: ask `maySend` first.
   */
  protected async sendChange<T>(call: Call, repeatable?: Repeatable): Promise<Outcome<T> | undefined> {
    const session = await this.startSending();
    const noted = repeatable && noteUnanswered(repeatable.about ?? this.ownForm, repeatable);
    const answer = await this.outcome<T>(call);
    if (noted) this.noteEnd(noted, answer);
    if (!answer) void this.toldOfEnd(session);
    return answer;
  }
  private noteEnd(noted: Unanswered, answer: Outcome<unknown> | undefined) {
    if (answer && isAnswerLost(answer)) noted.isOver = true;
    else noted.settle(answer);
  }

  /**
   * Before something goes out a second time whose first answer got lost, the person decides. An answer that comes
   * meanwhile decides by itself: what was refused may be sent.
   */
  protected async maySend(about: unknown = this.ownForm): Promise<'yes' | 'no' | 'stored'> {
    const last = unansweredOf(about);
    if (!last || 'sent' in last) return 'yes';
    const answer = await this.askToRepeat(last);
    return typeof answer === 'object' ? 'stored' : answer ? 'yes' : 'no';
  }
  /**
   * The one place that asks this. An answer that comes meanwhile closes the question: what was stored is given, and what
   * was refused may go out. Whoever has signed in since has said yes to nothing.
   */
  private async askToRepeat(last: Unanswered): Promise<boolean | Outcome<unknown>> {
    const isThisSession = await this.thisSession();
    last.isAwaited = true;
    const question = `There was no answer to the last try: ${last.mayBe}.`;
    const answer = await confirm('Send it again?', question, { until: last.isOver ? undefined : last.late });
    if (typeof answer === 'boolean') last.isAwaited = false;
    if (!answer || !(await isThisSession())) return false;
    return answer === true || answer.status !== 200 || answer;
  }

  /** For comments and messages: the one before has arrived after all, and this one says something else. */
  protected askToAdd(last = 'comment was added', ok = 'Add'): Promise<boolean> {
    return confirm(`${ok} this one, too?`, `Your last ${last} as it stood before your changes.`, { ok });
  }

  /**
   * After a lost answer `look` says whether what went out is there, before anything is sent a second time: what it finds
   * counts as the answer, false lets the request go out. Where it can't tell, the person decides, or the first answer
   * if it comes meanwhile.
   */
  protected async sendOnce<Sent>(
    what: Sent,
    send: () => Promise<Outcome<unknown> | undefined>,
    look: (sent: Sent) => Promise<unknown>,
    mayBe = 'it may already be there',
    /** Where one screen can send several things at a time. */
    about: unknown = this.ownForm,
  ): Promise<SentOnce<Sent> | undefined> {
    const isThisSession = await this.thisSession();
    // A look that takes too long can't tell.
    const lookFor = async (sent: Sent) => {
      const ended = await answeredInTime(look(sent));
      return ended ? ended.answer : undefined;
    };
    const last = unansweredOf(about);
    if (last) {
      const sent = last.sent as Sent;
      const before = { sent, isOlder: !isSame(sent, what) };
      const found = await lookFor(sent);
      if (!(await isThisSession())) return undefined;
      if (found) {
        last.isAwaited = true;
        last.settle({ status: 200, body: found });
        return { status: 200, body: found, ...before };
      }
      // What is still under way may only not be there yet.
      if (found === undefined || !last.isOver) {
        const answer = await this.askToRepeat(last);
        if (typeof answer === 'object') return { ...answer, ...before };
        if (!answer) return undefined;
      }
    }
    const noted = noteUnanswered(about, { sent: what, mayBe });
    const answer = await send();
    if (answer) this.noteSent(answer);
    this.sending.isOnce = true;
    if (!answer || !isAnswerLost(answer)) {
      noted.settle(answer);
      // A form has one thing to send: what a later press went on from is told there.
      const isTold = noted.isAwaited && about === this.ownForm && answer?.status === 200;
      return answer && !isTold ? { ...answer, sent: what } : undefined;
    }
    const found = (await isThisSession()) && (await lookFor(what));
    if (!(await isThisSession())) return undefined;
    if (found) noted.settle({ status: 200, body: found });
    else noted.isOver = true;
    return { ...(found ? { status: 200, body: found } : answer), sent: what };
  }
}
