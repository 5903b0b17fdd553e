/**
 * What was sent to make a record, or to tell people something, and has had no answer. It stands under what it is about:
 * a screen's own form, or a text where more than one screen could send it. It outlasts its screen, not the session.
 */
export interface Unanswered {
  /** What went out, which may differ from what the form holds by now. */
  sent?: unknown;
  /** Completes "There was no answer to the last try: …". */
  mayBe: string;
  /** The server can be looked at before it is sent again. */
  canLook?: boolean;
  /** What it was answered with, where a later try takes that over. */
  answer?: unknown;
  /** A later try waits for the answer, or has found what it did: the answer needs no other telling. */
  isAwaited?: boolean;
  /** Nothing more will come of it. */
  isOver?: boolean;
  /** Whether it was stored after all, once that is known. */
  settled: Promise<boolean>;
  settle(isStored: boolean): void;
}

const open = new Map<unknown, Unanswered>();

export const unansweredOf = (about: unknown): Unanswered | undefined => open.get(about);

export function noteUnanswered(about: unknown, details: Omit<Unanswered, 'settled' | 'settle'>): Unanswered {
  let tell!: (isStored: boolean) => void;
  const settled = new Promise<boolean>((done) => (tell = done));
  const own: Unanswered = {
    ...details,
    settled,
    settle(isStored) {
      // A later try may have taken its place, and may be open still.
      if (open.get(about) === own) open.delete(about);
      tell(isStored);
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
