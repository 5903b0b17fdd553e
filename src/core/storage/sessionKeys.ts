export const TOKEN = 'usertoken';

/** What lies where the session does. A phone has one person at a time, so the rest needs no protected place. */
export const keptWithSession = [TOKEN];
