/** Organisations, their registration keys, and who may sign in. */
import type { RightsAnswer } from '../../src/core/types/session';

export interface Organisation {
  key: string;
  code: string;
  name: string;
  clientId: string;
  hasLogo: boolean;
  isActive: boolean;
  defaultLogin: boolean;
  googleSSO: boolean;
  microsoftSSO: boolean;
  alfId: number;
  alfTypeInt: number;
}

export interface User {
  name: string;
  password: string;
  company: string;
  loginId: number;
  firstName: string;
  lastName: string;
  designation: string;
  roleId: number;
  rights: RightsAnswer;
  canOwnerClockInOut: boolean;
  /** Works with time sheets: clocks in for administrative time and is bound to the pay period. */
  hasTimeSheet?: boolean;
  hasMobileEmarAccess: boolean;
  /** What signing in leads to when it is not simply the dashboard. */
  signIn?: 'code' | 'codeRefused' | 'newPassword' | 'refused';
  /** How they came in last; by password when not set. */
  cameBy?: 'Google' | 'Microsoft';
  isBlocked: boolean;
  daysUntilExpiry?: number;
}

const ways = { defaultLogin: true, googleSSO: true, microsoftSSO: true };

export const organisations = (): Organisation[] => [
  {
    key: '1111-222333', code: 'DEMO1', name: 'Demo Agency One', clientId: 'client-demo1', hasLogo: true, isActive: true,
    ...ways, alfId: 244, alfTypeInt: 2,
  },
  {
    key: '2222-333444', code: 'DEMO2', name: 'Demo Agency Two', clientId: 'client-demo2', hasLogo: false, isActive: true,
    ...ways, defaultLogin: false, microsoftSSO: false, alfId: 150, alfTypeInt: 1,
  },
  {
    key: '3333-444555', code: 'DEMO3', name: 'Demo Agency Three', clientId: 'client-demo3', hasLogo: true,
    isActive: false, ...ways, alfId: 151, alfTypeInt: 1,
  },
];

/** Module ids with their letters: r view, w add, e edit, x delete. */
const careWorker: RightsAnswer = {
  // people and their facesheets
  1: 'r', 2: 'r', 58: 'r', 59: 'r', 60: 'r', 1609: 'rwex', 1803: 'rwe', 2237: 'r',
  // attendance
  118: 'rwe', 119: 'rwe', 125: 'r',
  // care tracker: charting assigned and other programs, editing and undoing; not charting ahead of time (283)
  19: 'r', 2259: 'r', 407: 'r', 408: 'r', 409: 'r', 544: 'r', 545: 'r', 546: 'r', 547: 'r', 548: 'r',
  // feed, incident reports, time card
  3001: 'r', 511: 'rwe', 513: 'r', 202: 'rwe', 203: 'rw', 210: 'r', 237: 'r', 1916: 'rwe', 1928: 'rwe', 325: 'rwe', 326: 'r',
  // trips, trainings, signatures
  2201: 'rwex', 1002: 'rwe', 257: 'r', 138: 'r', 799: 'rw',
  // maintenance: the work on what they are assigned
  350: 'rwe', 393: 'e', 394: 'e', 411: 'e', 423: 'e',
  // messages
  500: 'rwe', 506: 'r',
  // on-call log and its attachments
  530: 'rwe', 2040: 'rwe',
};

/** What a house manager may do besides. */
const supervisor: RightsAnswer = {
  ...careWorker,
  // incident reports: reads private ones too, classifies, adds and removes documents and signatures
  209: 'r', 210: 're', 222: 'r', 799: 'rwx',
  // reports of the ICF and HCBS programs, private ones and every follow-up among them
  1918: 'rwex', 1919: 'rwex', 1920: 'rwex', 1921: 'rwex', 1922: 'rwex', 1923: 'rwex', 1944: 'r', 1945: 'r',
  1930: 'rwex', 1931: 'rwex', 1932: 'rwex', 1933: 'rwex', 1934: 'rwex', 1947: 'r', 1948: 'r',
  // trips: approves them, and deletes those of the agency's vehicles
  2202: 'r', 1002: 'rwex',
  // maintenance: approves, rejects, assigns, reviews, and sees staff's profiles
  10: 'r', 350: 'rwex', 351: 're', 393: 're', 394: 're', 395: 're', 396: 'rwe', 410: 're', 411: 're', 423: 'e', 428: 'w', 2261: 're',
  // messages: all but deleting only their own replies
  501: 'r', 503: 'r', 504: 'r', 505: 'r', 506: 'r', 508: 'r',
  // on-call log: deletes, too
  530: 'rwex', 2040: 'rwex',
};

const person = (name: string, loginId: number, fullName: string, changes: Partial<User> = {}): User => {
  const [firstName, lastName] = fullName.split(' ');
  return {
    name,
    password: `${name}-pass1!`,
    company: 'DEMO1',
    loginId,
    firstName,
    lastName,
    designation: 'Direct Support Professional',
    roleId: 3,
    rights: careWorker,
    canOwnerClockInOut: true,
    hasMobileEmarAccess: true,
    isBlocked: false,
    ...changes,
  };
};

export const users = (): User[] => [
  person('staff', 12, 'Nora Whitfield', { password: 'p&ss w0rd' }),
  person('norights', 13, 'Tobias Kern', { rights: {}, hasMobileEmarAccess: false }),
  person('owner', 14, 'Adaeze Okonjo', { roleId: 2, designation: 'Owner', canOwnerClockInOut: false, rights: [1] }),
  person('mfa', 15, 'Priya Raman', { signIn: 'code', roleId: 11, designation: 'Nurse' }),
  person('mfadenied', 16, 'Colin Marsh', { signIn: 'codeRefused' }),
  person('expired', 17, 'Yusuf Demir', { signIn: 'newPassword' }),
  person('near', 18, 'Hanna Lindqvist', { daysUntilExpiry: 5 }),
  person('blocked', 19, 'Marco Bellini', { isBlocked: true }),
  person('locked', 20, 'Elise Fontaine', { signIn: 'refused' }),
  person('supervisor', 22, 'Ingrid Vasquez', { roleId: 24, designation: 'House Manager', rights: supervisor }),
  // files reports as private ones only, HCBS reports not even so, and signs none
  person('relief', 24, 'Omar Haddad', { rights: { ...careWorker, 1982: 'r', 799: '', 1984: 'r', 1945: 'r', 1985: 'r' } }),
  person('lead', 23, 'Lena Haas', {
    designation: 'House Lead',
    rights: {
      ...careWorker,
      // removes check-ins, but not the day's own: that is for the owner
      119: 'rwex',
      // changes follow-ups of ICF and HCBS reports, but begins none
      1918: 're', 1919: 're', 1920: 're', 1921: 're', 1930: 're', 1931: 're', 1932: 're',
      // deletes their own replies
      502: 'r',
    },
  }),
  person('sheets', 24, 'Amara Diallo', { hasTimeSheet: true }),
  // reads others' reviews of ICF and HCBS reports, and writes none
  person('submits', 25, 'Leo Hartmann', { rights: { ...careWorker, 3003: 'r', 1923: 'r', 1934: 'r' } }),
  person('robin', 21, 'Robin Castellano', { company: 'DEMO2' }),
];

/** The code that the person `mfa` reads off the authenticator. */
export const AUTHENTICATOR_CODE = '123456';

/** Accounts at the outside identity providers; their ids follow the provider's letter, as in "g-ok". */
export const identityAccounts = [
  { id: 'ok', title: 'Nora Whitfield', note: 'known to the agency' },
  { id: 'mfa', title: 'Priya Raman', note: 'known; the agency also asks for a code' },
  { id: 'unknown', title: 'Sam Passerby', note: 'the agency does not know this address' },
  { id: '403', title: 'Elise Fontaine', note: 'known, but the account is locked' },
  { id: '500', title: 'Faulty Account', note: 'the agency’s server fails on it' },
];

export const labels = () => [
  { keyword: 'ctLabelSetting', valueString: 'Care Tracker' },
  { keyword: 'OnCallLogLabel', valueString: 'On Call Log' },
];
