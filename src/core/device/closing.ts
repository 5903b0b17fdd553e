/** Only a browser's page can be closed or loaded again with a form in it. Gives the way to stop. */
export const askBeforeClosing =
  (_isBegun: () => boolean): (() => void) =>
  () => {};
