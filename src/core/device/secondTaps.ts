/** Phones let nothing be tapped while a screen gives way to another. */
export const ignoreSecondTaps = () => {};

/** Below a closed window, and between the pages of one screen, they do: what discards or saves has to mind them. */
export const SECOND_TAPS_ARRIVE = true;

const SOON = 500;
let uncoveredAt = -Infinity;

/** A screen or window has closed: a second tap on its "Done" lands on what lies below. */
export const noteUncovered = (): void => {
  uncoveredAt = Date.now();
};
/** For what discards something. */
export const isSecondTap = (): boolean => Math.abs(Date.now() - uncoveredAt) < SOON;
