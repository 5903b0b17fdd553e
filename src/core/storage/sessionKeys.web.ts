export const TOKEN = 'usertoken';

/**
 * Each tab of a browser has a session of its own. Whose it is and the day chosen for charting belong to it, or one
 * person's records would go out under another's name and date.
 */
export const keptWithSession = [TOKEN, 'userInfo', 'signInPending:key', 'caretrackerServicesDates:key', 'shift:key'];
