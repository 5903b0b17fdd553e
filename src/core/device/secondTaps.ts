/** Phones let nothing be tapped while a screen gives way to another. */
export const ignoreSecondTaps = () => {};

/** Below a closed window, and between the pages of one screen, they do: what discards or saves has to mind them. */
export const SECOND_TAPS_ARRIVE = true;
