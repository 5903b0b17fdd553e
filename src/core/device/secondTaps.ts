/** Phones let nothing be tapped while a screen gives way to another. */
export const ignoreSecondTaps = () => {};
