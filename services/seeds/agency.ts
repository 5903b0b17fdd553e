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
  // trips, trainings, maintenance, messages, on-call log, signatures
  2201: 'rwex', 1002: 'rwe', 257: 'r', 138: 'r', 350: 'rwe', 500: 'rwe', 506: 'r', 530: 'rwe', 799: 'rw',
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
  // reads private reports too, classifies, adds and removes documents and signatures
  person('supervisor', 22, 'Ingrid Vasquez', {
    roleId: 24, designation: 'House Manager', rights: { ...careWorker, 209: 'r', 210: 're', 222: 'r', 799: 'rwx' },
  }),
  // files reports as private ones only, and signs none
  person('relief', 24, 'Omar Haddad', { rights: { ...careWorker, 1982: 'r', 799: '' } }),
  // Removes check-ins, but not the day's own: that is for the owner.
  person('lead', 23, 'Lena Haas', { designation: 'House Lead', rights: { ...careWorker, 119: 'rwex' } }),
  person('sheets', 24, 'Amara Diallo', { hasTimeSheet: true }),
  person('submits', 25, 'Leo Hartmann', { rights: { ...careWorker, 3003: 'r' } }),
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
