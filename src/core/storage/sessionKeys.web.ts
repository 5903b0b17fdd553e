export const TOKEN = 'usertoken';

/**
 * Each tab of a browser has a session of its own. What decides about a record belongs to it: whose it is, its day,
 * program or vehicle, its signature. Or one person's records would go out as another's. So does the agency: name and
 * password must not go to another tab's. Tabs share what narrows a list.
 */
export const keptWithSession = [
  TOKEN,
  'userInfo',
  'signInPending:key',
  'companyId:key',
  'clientId:key',
  'clientLogo:key',
  'loginType:key',
  'updatePassword:key',
  'caretrackerServicesDates:key',
  'shift:key',
  'agencyVehicle',
  'attendanceFilters:key',
  'signature:key',
];
