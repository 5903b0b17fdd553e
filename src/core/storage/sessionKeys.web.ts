export const TOKEN = 'usertoken';

/**
 * Each tab of a browser has a session of its own. Whose it is, the day chosen for charting and the
 * vehicle belong to it, or one person's records would go out under another's name, date or vehicle.
 */
export const keptWithSession = [
  TOKEN,
  'userInfo',
  'signInPending:key',
  'caretrackerServicesDates:key',
  'shift:key',
  'agencyVehicle',
];
