/** Before sign-in: the phone registers at organisations, and the token endpoint opens sessions. */
import type { RegisteredKeyRecord, TokenResponse } from '../src/core/types/session';
import { Refusal } from './http/answer';
import { anything, filled, oneOf, optional, record, text } from './http/checks';
import { get, open, post, type Route } from './http/routes';
import { accountOf } from './identity';
import { AUTHENTICATOR_CODE, type Organisation } from './seeds/agency';
import type { State, User } from './state';

/**
 * Shared by the install and register-key requests, so a field added here is expected in both.
 * Registrations are kept under deviceId.
 */
const device = {
  deviceId: filled,
  timezone: text,
  os: text,
  make: text,
  model: text,
  deviceTitle: text,
  old: optional(text),
};

/**
 * The fields common to all four sign-in forms. cellLock is compared as text because form fields
 * carry no booleans.
 */
const fromApp = {
  client_Id: filled,
  cellLock: oneOf('true', 'false'),
  AppType: oneOf('TLV'),
  deviceId: text,
  appVersion: text,
};
/**
 * One check per kind of grant. They run inside grant, once grant_type is known, because each kind
 * needs other fields; the route itself therefore accepts any body.
 */
const forms = {
  password: record({
    ...fromApp,
    grant_type: text,
    username: text,
    password: text,
    timezone: text,
    required_mfa_auth: optional(text),
    old: optional(text),
  }),
  code: record({ ...fromApp, grant_type: text, timezone: text, Authorization: text, code: text }),
  identity: record({ ...fromApp, grant_type: text, timezone: text, Authorization: filled, old: optional(text) }),
  newPassword: record({ ...fromApp, grant_type: text, newPassword: filled, Authorization: filled }),
};

const LOCKED = 'Your account is locked. Please contact your supervisor.';

/**
 * The token follows from the user's name, so a second sign-in gives the same token and overwrites
 * the same entry. Signing out once therefore ends the session for every device that uses it.
 */
function openSession(state: State, user: User): TokenResponse {
  state.sessions.set(`Bearer T-${user.name}`, user);
  return { token_type: 'bearer', access_token: `T-${user.name}`, scope: 'User', isValid: true };
}

/** The token of a first step opens nothing: only the step that follows accepts it. */
const firstStep = (user: User, rest: TokenResponse): TokenResponse => ({
  token_type: 'bearer',
  access_token: `P-${user.name}`,
  ...rest,
});

/**
 * Runs after the credentials have matched, and decides what they lead to. Only the default case
 * stores a session; the first steps leave the state untouched. TokenId is what the Web_MfaAuth
 * grant expects back, and codeRefused sends none.
 */
function signIn(state: State, user: User): TokenResponse {
  switch (user.signIn) {
    case 'refused':
      throw new Refusal(403, LOCKED);
    case 'code':
      return firstStep(user, { scope: 'Mfa', isValid: true, TokenId: `M-${user.name}` });
    case 'codeRefused':
      return firstStep(user, { scope: 'Mfa', isValid: false, message: 'Set up your authenticator on the web first.' });
    case 'newPassword':
      return firstStep(user, { scope: 'ResetPassword', isValid: true });
    default:
      return openSession(state, user);
  }
}

/**
 * An account is a provider letter, a dash and a kind. With letter "g", "g-ok" leaves "ok", which
 * means staff, or robin at DEMO2, while "m-ok" is refused. The kinds 403 and 500 produce those
 * failures on demand.
 */
function userByIdentity(state: State, company: Organisation, idToken: string, letter: string): User {
  const account = accountOf(state, idToken);
  if (!account?.startsWith(`${letter}-`)) throw new Refusal(400, 'the id token is of no known account');
  const kind = account.slice(2);
  if (kind === '403') throw new Refusal(403, LOCKED);
  if (kind === '500') throw new Refusal(500, 'the identity could not be looked up');
  // A kind not listed here gives undefined, matches no user and ends in the 400 below.
  const name = { ok: company.code === 'DEMO2' ? 'robin' : 'staff', mfa: 'mfa' }[kind];
  const user = state.users.find((one) => one.name === name && one.company === company.code);
  if (!user) throw new Refusal(400, 'no staff member has this email address');
  return user;
}

/**
 * Eight characters pass and seven fail. An empty text means that the rule is met.
 */
function passwordRules(password: string) {
  return password.length >= 8 ? '' : 'The password must be at least 8 characters long.';
}

/**
 * Returns the reason for a refusal, or an empty text once the password is changed. The length is
 * checked first, and nothing on the user changes unless both rules are met. Sessions point to the
 * same user object, so they see the change at once.
 */
export function changePassword(user: User, password: string): string {
  const message =
    passwordRules(password) || (password === user.password ? 'Choose a password you have not used before.' : '');
  if (!message) {
    user.password = password;
    user.daysUntilExpiry = undefined;
    // Only the demand for a new password is lifted; a user who needs a code still needs it at the
    // next sign-in.
    if (user.signIn === 'newPassword') user.signIn = undefined;
  }
  return message;
}

/**
 * Reads grant_type from the unchecked body, since it decides which form check applies.
 */
function grant(state: State, company: Organisation, body: unknown): TokenResponse {
  const find = (test: (user: User) => boolean) => {
    const user = state.users.find((one) => one.company === company.code && test(one));
    if (!user) throw new Refusal(400, 'the credentials are wrong');
    return user;
  };
  const kind = (body as { grant_type?: unknown } | undefined)?.grant_type;
  switch (kind) {
    case 'password': {
      const { username, password } = forms.password(body, 'the form');
      const user = find(({ name, password: own }) => name === username && own === password);
      // The user object outlives a session. Without this, the login method would still read Google
      // or Microsoft after a later sign-in by password.
      user.cameBy = undefined;
      return signIn(state, user);
    }
    case 'Web_MfaAuth': {
      const { Authorization, code } = forms.code(body, 'the form');
      // Authorization holds the TokenId from the first step, such as "M-mfa" for a user named mfa.
      // The session is then opened directly, because signIn would ask for the code again.
      const user = find(({ name }) => Authorization === `M-${name}`);
      if (code !== AUTHENTICATOR_CODE) throw new Refusal(400, 'the code is wrong');
      return openSession(state, user);
    }
    case 'Web_Google':
    case 'Web_Azure': {
      const { Authorization } = forms.identity(body, 'the form');
      const isGoogle = kind === 'Web_Google';
      const user = userByIdentity(state, company, Authorization, isGoogle ? 'g' : 'm');
      user.cameBy = isGoogle ? 'Google' : 'Microsoft';
      return signIn(state, user);
    }
    case 'Web_ResetPassword': {
      const { Authorization, newPassword } = forms.newPassword(body, 'the form');
      // Accepts the token of a first step as well as that of an open session.
      const user = state.users.find(({ name }) => [`P-${name}`, `T-${name}`].includes(Authorization));
      if (!user) throw new Refusal(401, 'the session is unknown');
      const message = changePassword(user, newPassword);
      // A password that breaks a rule is answered with isValid false and the reason, not with an
      // error status, and no session is opened.
      return message ? { isValid: false, message } : openSession(state, user);
    }
    default:
      throw new Refusal(400, `the grant type ${String(kind)} is unknown`);
  }
}

/**
 * The id is the place in the device's own list plus one, so the same organisation can have
 * different ids on two devices.
 */
const keyRecord = (company: Organisation, at: number, origin: string): RegisteredKeyRecord => ({
  id: at + 1,
  facilityCode: company.code,
  facilityName: company.name,
  clientId: company.clientId,
  logo: company.hasLogo ? `${origin}/main/pictures/logo-${company.code}.svg` : '',
  isActive: company.isActive,
  defaultLogin: company.defaultLogin,
  googleSSO: company.googleSSO,
  microsoftSSO: company.microsoftSSO,
});

/**
 * Each of these goes through open at the end of the list, because the caller has no session yet.
 */
export const signInRoutes: Route[] = [
  post('/main/api/v2/device/install', record({ ...device, deviceName: text }), () => ({ success: true })),
  get('/main/api/v2/device/get-registered-keys/', ({ state, query, origin }) => {
    // A device that never registered has no set here and gets an empty list. The order is that of
    // the organisations, not of registration.
    const codes = state.registrations.get(query('deviceId'));
    return state.organisations
      .filter(({ code }) => codes?.has(code))
      .map((company, at) => keyRecord(company, at, origin));
  }),
  post(
    '/main/api/v2/device/register-key',
    record({ ...device, Key: filled, AppType: optional(oneOf('TLV')) }),
    (call) => {
      const { state, body } = call;
      const company = state.organisations.find(({ key }) => key === body.Key);
      if (!company) throw new Refusal(400, 'Your key is not valid');
      // A set keeps each code once, so registering the same key again changes nothing.
      const codes = state.registrations.get(body.deviceId) ?? new Set();
      state.registrations.set(body.deviceId, codes.add(company.code));
      return { success: true };
    },
  ),
  post('/auth/oauth/access', anything, ({ state, body, query }) => {
    const company = state.organisations.find(({ code }) => code === query('CompanyId'));
    // An inactive organisation gets the same answer as an unknown one.
    if (!company?.isActive) throw new Refusal(400, 'the organisation is unknown');
    // The body has not been checked yet and may be missing, hence the cast and the optional
    // access.
    const clientId = (body as { client_Id?: unknown } | undefined)?.client_Id;
    if (clientId !== company.clientId) throw new Refusal(400, 'client_Id is not that of the organisation');
    return grant(state, company, body);
  }),
].map(open);
