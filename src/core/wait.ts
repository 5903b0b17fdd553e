export const wait = (milliseconds: number): Promise<void> => new Promise((done) => setTimeout(done, milliseconds));

/** Waits for something, but no longer than so many milliseconds. Other than a screen's own wait it outlasts the screen. */
export function waitAtMost<T>(milliseconds: number, work: Promise<T>): Promise<T | void> {
  let timer: ReturnType<typeof setTimeout>;
  const late = new Promise<void>((done) => (timer = setTimeout(done, milliseconds)));
  return Promise.race([work, late]).finally(() => clearTimeout(timer));
}

/**
 * Waits for the answer to a change that keeps others back meanwhile. After half a minute it counts as lost, which gives
 * nothing: a server that never answers must not block a record for good.
 */
export const answeredInTime = <T>(answer: Promise<T>): Promise<{ answer: T } | void> =>
  waitAtMost(
    30_000,
    answer.then((value) => ({ answer: value })),
  );

/** Of two that ask for the same, whichever has it first. */
export const firstFound = <T>(one: Promise<T>, other: Promise<T>): Promise<T> =>
  Promise.race([one.then((found) => found ?? other), other.then((found) => found ?? one)]);

/** How long a screen waits for what decides about it, such as rights or settings. Then it goes on without. */
export const PATIENCE = 3000;
