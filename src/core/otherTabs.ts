/** A phone has one window: nobody has to be told that a session has ended. */
export const otherTabs = {
  tellEnd: (_session: string): void => {},
  /** Gives the way to stop. */
  onEnd: (_listener: (session: string) => void) => () => {},
};
