/** The signed-in person: profile, rights, password, sign-out. */
import type {
  IRVersionSetting,
  LoginMethod,
  PasswordChangeResult,
  PasswordStatus,
  SystemSetting,
} from '../src/core/types/session';
import type { UserInfo } from '../src/core/userInfo';
import { Refusal } from './http/answer';
import { id, optional, record, text } from './http/checks';
import { type Call, get, post, type Route } from './http/routes';
import { photo } from './pictures';
import { homeOf } from './programs';
import { changePassword } from './signIn';
import { timeCardProfile } from './timecard';

/**
 * Built anew on each call, so a changed clock or changed data shows at once. The lists at the end
 * cover all staff, residents and programs of the state, not just those of the caller.
 */
function profile({ state, user, origin }: Call<undefined>): UserInfo {
  const { loginId, firstName, lastName, designation, roleId, canOwnerClockInOut, isBlocked } = user;
  // The user's company must be the code of a known organisation; otherwise reading alfId below
  // throws.
  const company = state.organisations.find(({ code }) => code === user.company)!;
  return {
    loginId,
    firstName,
    lastName,
    designation,
    roleId,
    roleName: state.roles.find((one) => one.id === roleId)?.text,
    canOwnerClockInOut,
    fullName: `${firstName} ${lastName}`,
    imagePath: photo(origin, loginId),
    cellPhone: state.staff.find(({ id }) => id === loginId)?.cellPhone,
    alfId: company.alfId,
    alfTypeInt: company.alfTypeInt,
    hasMobileEmarAccess: user.hasMobileEmarAccess,
    isAccessBlockedDueToGeneralTrainings: isBlocked,
    ...timeCardProfile(user, state.clock.now()),
    individualLabel: 'Individual',
    individualLabelPlural: 'Individuals',
    staffOhids: state.staff.map((one) => ({ staffId: one.id, ohId: homeOf(state, one.id) })),
    residentLocations: state.residents.map((one) => ({ residentId: one.id, locationId: one.programId })),
    ohTimezones: state.programs.map((one) => ({ ohId: one.id, locationId: one.id, timeZoneId: one.timeZoneId })),
  };
}

/**
 * The exact number of referenceTypeIds a request for labels has to carry; 21 or 23 are refused.
 */
const LABEL_TYPES = 22;

/**
 * Sign-out deletes by the whole Authorization header, the same key under which openSession stores
 * a session, and answers true only if there was one. One-time tokens take their number from
 * nextId, so no two from the same state are equal.
 */
export const sessionRoutes: Route[] = [
  get('/main/api/user/basicprofile_with_timezone', profile),
  get('/main/api/user/basicprofile', profile),
  get('/main/api/vellory/staff/profile', profile),
  get('/main/api/facilitysettings/get-all-label-list', ({ state, queries }) => {
    // Typed as unknown because the parameter may be absent or not a list; both cases end in the
    // 400 below.
    const wanted: unknown = queries.referenceTypeIds;
    if (!Array.isArray(wanted) || wanted.length !== LABEL_TYPES) {
      throw new Refusal(400, `referenceTypeIds must come ${LABEL_TYPES} times`);
    }
    return state.labels;
  }),
  get('/auth/api/permissions', ({ user }) => user.rights),
  get('/auth/api/jwt/gettime', ({ state }) => state.clock.now().toISOString()),
  get('/auth/api/auth/onetimetoken', ({ state, query }) => ({
    isSuccess: query('deviceid') !== '',
    value: `once+${state.nextId()}`,
  })),
  get('/auth/api/v2/device/sign-out', ({ state, headers }) => state.sessions.delete(String(headers.authorization))),
  get('/main/api/IR/version-setting', (): IRVersionSetting => ({
    isDDAOpen: true,
    isIndianaOpen: false,
    isOHIOOpen: false,
    isIowaOpen: true,
  })),
  get('/main/api/IR/verify-mobile-access', () => true),
  get('/main/api/auth/login-method', ({ user }): LoginMethod => ({ loginMethod: user.cameBy ?? 'Password' })),
  get('/main/api/user/password-expiration-status', ({ user }): PasswordStatus => {
    // Only undefined means that no expiry is near. A user with 5 days left gets NearExpiry with 5,
    // and 0 days counts as near as well.
    const days = user.daysUntilExpiry;
    return days === undefined
      ? { status: 'Valid', details: { daysUntilExpiry: 90 } }
      : { status: 'NearExpiry', details: { daysUntilExpiry: days } };
  }),
  post('/main/api/user/addpntoken/', record({ staffId: id, token: text }), () => true),
  post('/main/api/facilitysettings/systemsettings', record({ Keyname: text }), (): SystemSetting[] => [
    { keyname: 'AndriodVersion', keyvalue: '1.0.0' },
    { keyname: 'IOSVersion', keyvalue: '1.0.0' },
  ]),
  post(
    '/main/api/staff/update-password/',
    record({ oldPassword: text, staffId: id, password: optional(text) }),
    ({ user, body }): PasswordChangeResult => {
      // Checked first, so a request for somebody else ends in 403 whatever passwords it holds.
      if (body.staffId !== user.loginId) throw new Refusal(403, 'only your own password can be changed');
      // Near its expiry a password is replaced without typing the old one.
      const isKnown = body.oldPassword === user.password || (!body.oldPassword && user.daysUntilExpiry !== undefined);
      // changePassword returns an empty text on success, hence the negation below. A missing new
      // password becomes '' and fails the length rule. A wrong old password that was typed is
      // refused even near the expiry; only an empty one is let through. Success clears
      // daysUntilExpiry, so the next change needs the old password again.
      const message = isKnown ? changePassword(user, body.password ?? '') : 'The old password is wrong.';
      return { isScussess: !message, message };
    },
  ),
];
