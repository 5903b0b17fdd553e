/** The last clock-in or clock-out, until it is known whether it counted. It outlasts its form, not the session. */
import { noteUnanswered, startLook, type Unanswered, unansweredOf } from '../core/http/unanswered';

interface SentPunch {
  /** What the server says of the person if it counted. */
  isClockIn: boolean;
  /** Its form has closed, so nobody can send it again. */
  isLeft: () => boolean;
  /** It counted: sends what belongs to it. */
  complete: () => Promise<unknown>;
}

const ABOUT = 'the last punch';

export const notePunch = (sent: SentPunch): Unanswered =>
  noteUnanswered(ABOUT, { sent, mayBe: 'it may already be recorded' });

/**
 * For each question whether the person is clocked in: called when it is asked. The function it gives takes the answer,
 * which says nothing about what was sent since.
 */
export function startPunchLook(): (isClockIn: boolean) => Promise<unknown> {
  const last = unansweredOf(ABOUT);
  const looked = startLook();
  return async (isClockIn) => {
    if (!last || unansweredOf(ABOUT) !== last) return;
    const sent = last.sent as SentPunch;
    if (sent.isClockIn === isClockIn) {
      const completing = sent.complete();
      // The next form waits for none of it.
      return sent.isLeft() ? undefined : completing;
    }
    // Neither its comment nor that of a try before it may join a later one.
    if (sent.isLeft()) looked((about) => about === ABOUT);
  };
}
