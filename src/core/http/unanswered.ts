/**
 * What was sent to make a record, or to tell people something, and has had no answer. It stands under what it is about:
 * a screen's own form, or a text where more than one screen could send it. It outlasts its screen, not the session.
 */
export interface Unanswered {
  /** Where the server can be looked at before it is sent again: what went out. The form may differ by now. */
  sent?: unknown;
  /** Completes "There was no answer to the last try: …". */
  mayBe: string;
  /** A later try waits for the answer, or has found what it did: the answer needs no other telling. */
  isAwaited?: boolean;
  /** Nothing more will come of it. */
  isOver?: boolean;
  /** It is known what became of it. */
  isSettled?: boolean;
  /** The answer, if one comes after all; nothing once the session has ended. */
  late: Promise<LateAnswer | undefined>;
  settle(answer: LateAnswer | undefined): void;
}
interface LateAnswer {
  /** 200: it was stored. */
  status: number;
  body?: unknown;
}

const open = new Map<unknown, Unanswered>();

export const unansweredOf = (about: unknown): Unanswered | undefined => open.get(about);

export function noteUnanswered(about: unknown, details: Omit<Unanswered, 'late' | 'settle'>): Unanswered {
  const earlier = open.get(about);
  let tell!: (answer: LateAnswer | undefined) => void;
  const late = new Promise<LateAnswer | undefined>((done) => (tell = done));
  const own: Unanswered = {
    ...details,
    late,
    settle(answer) {
      own.isSettled = true;
      // A later try may have taken its place, and may be open still.
      if (open.get(about) === own) {
        open.delete(about);
        // The one before may have arrived, whatever became of this one.
        if (earlier && !earlier.isSettled && answer?.status !== 200) open.set(about, earlier);
      }
      tell(answer);
    },
  };
  open.set(about, own);
  return own;
}

/**
 * For a load that shows how things stand: called when it begins. Once it has come, the function it gives forgets what
 * had ended by then: whoever sends that again has seen whether it is there.
 */
export function startLook(): (isShown: (about: unknown) => boolean) => void {
  const over = [...open].filter(([, { isOver }]) => isOver);
  return (isShown) =>
    over.forEach(([about, one]) => {
      if (isShown(about) && open.get(about) === one) open.delete(about);
    });
}

/** The next person has sent none of it. */
export const forgetUnanswered = (): void => open.clear();
