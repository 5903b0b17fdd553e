export const wait = (milliseconds: number): Promise<void> => new Promise((done) => setTimeout(done, milliseconds));

/** Waits for something, but no longer than so many milliseconds. Other than a screen's own wait it outlasts the screen. */
export function waitAtMost<T>(milliseconds: number, work: Promise<T>): Promise<T | void> {
  let timer: ReturnType<typeof setTimeout>;
  const late = new Promise<void>((done) => (timer = setTimeout(done, milliseconds)));
  return Promise.race([work, late]).finally(() => clearTimeout(timer));
}

/** How long a screen waits for what decides about it, such as rights or settings. Then it goes on without. */
export const PATIENCE = 3000;
