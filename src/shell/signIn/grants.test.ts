/*
 * Runs the three sign-in requests of ./grants against the test services and checks two channels
 * side by side: the result handed to the caller and the banners shown to the person. Answers for a
 * coming request are set with services.next, and services.requests tells what was really sent.
 * Each test starts from a remembered organisation and client id, without which login stops before
 * sending.
 */
import NetInfo from '@react-native-community/netinfo';
import { storeClientIdLastLogin, storeCompanyCodeLastLogin } from '../../core/storage/records';
import { showMessage } from '../../core/ui';
import { useServices } from '../../testing/services';
import { login, MFALogin, socailloginFunction } from './grants';

// Replaces the whole ui module, so banners are recorded as calls and nothing is drawn.
jest.mock('../../core/ui', () => ({ showMessage: jest.fn() }));

const services = useServices();
/**
 * The same shape that showRefusal builds; the offline banner differs only in its type.
 */
const banner = (description: string) => ({ message: 'Error Message', description, type: 'danger' });

beforeEach(async () => {
  // The mock is shared by the tests in this file, and several compare its complete list of calls,
  // so earlier banners have to go.
  jest.mocked(showMessage).mockClear();
  await storeCompanyCodeLastLogin('DEMO1');
  await storeClientIdLastLogin('client-demo1');
});

test('a password opens a session', async () => {
  const opened = { status: true, usertoken: 'Bearer T-staff', loginType: 'pasword' };
  expect(await login('staff', 'p&ss w0rd')).toMatchObject(opened);
});

test.each([
  ['', 'x', 'Please enter your username'],
  ['staff', '', 'Password can not be blank'],
])('"%s" with the password "%s" is not sent', async (user, password, message) => {
  expect(await login(user, password)).toMatchObject({ status: false, message });
  expect(await services.requests('/oauth/access')).toHaveLength(0);
});

test('without a remembered organisation nothing is sent', async () => {
  // Only the client id is removed: one missing record is enough for login to refuse, even with the
  // company code still there.
  await storeClientIdLastLogin(null);
  expect(await login('staff', 'x')).toMatchObject({ status: false, message: 'You are not allowed to login' });
  expect(await services.requests('/oauth/access')).toHaveLength(0);
});

test.each([400, 406])('refused with %i, the credentials are wrong', async (status) => {
  await services.next({ path: '/auth/oauth/access', status });
  expect(await MFALogin('123456', 'M-mfa')).toEqual({ status: false, message: 'Wrong Username/Password' });
});

test('a locked account is told in the server’s words, once', async () => {
  // The message stays undefined because the banner has told the reason; a text here would tell it
  // twice.
  expect(await login('locked', 'locked-pass1!')).toEqual({ status: false, message: undefined });
  expect(jest.mocked(showMessage).mock.calls).toEqual([
    [banner('Your account is locked. Please contact your supervisor.')],
  ]);
});

test.each([
  ['password', () => login('staff', 'p&ss w0rd')],
  ['code', () => MFALogin('123456', 'M-mfa')],
])('a server that fails is no refusal, and the console learns nothing of the %s', async (_what, signIn) => {
  // A null body makes postForm throw its own error although the request succeeded, while the 500
  // below is rethrown as it came. Neither may turn into a wrong-password result.
  await services.next({ path: '/auth/oauth/access', body: null });
  await expect(signIn()).rejects.toThrow();
  await services.next({ path: '/auth/oauth/access', status: 500 });
  await expect(signIn()).rejects.toThrow('500');
  expect(console.log).toHaveBeenCalled();
  // p%26ss is p&ss after form encoding, so the pattern catches the password both as typed and as
  // sent.
  expect(JSON.stringify(jest.mocked(console.log).mock.calls)).not.toMatch(/p&ss|p%26ss|123456|M-mfa/);
});

test('without a connection nothing is sent, and a banner says why', async () => {
  jest.spyOn(NetInfo, 'fetch').mockResolvedValueOnce({ isConnected: false, isInternetReachable: null } as never);
  await expect(login('staff', 'p&ss w0rd')).rejects.toThrow();
  expect(await services.requests('/oauth/access')).toHaveLength(0);
  expect(showMessage).toHaveBeenCalledWith({ ...banner('You are not connected to the Internet'), type: 'warning' });
});

test.each([
  ['g-ok', 'Web_Google', { status: true, usertoken: 'Bearer T-staff' }, []],
  ['m-ok', 'Web_Azure', { status: true, usertoken: 'Bearer T-staff' }, []],
  ['g-403', 'Web_Google', { status: true }, ['Your account is locked. Please contact your supervisor.']],
  [
    'g-unknown',
    'Web_Google',
    { status: false },
    ['Email not found: Please contact your system administrator for assistance.'],
  ],
  ['m-500', 'Web_Azure', { status: false }, ['Something Went wrong in Socail Login']],
] as const)('the id token %s', async (idToken, grant, expected, banners) => {
  // The g-403 row expects status true without data: the caller then neither leaves the provider
  // nor goes on to a next step, and the banner alone tells the refusal.
  expect(await socailloginFunction(idToken, 'DEMO1', grant)).toMatchObject(expected);
  expect(jest.mocked(showMessage).mock.calls).toEqual(banners.map((text) => [banner(text)]));
});

test('an exchange without an answer is left to the caller to tell', async () => {
  // A dropped request carries no status, so statusOf(error) ?? 0 finds no entry in
  // identityRefusals and the function gives undefined.
  await services.next({ path: '/auth/oauth/access', drop: true });
  expect(await socailloginFunction('g-ok', 'DEMO1', 'Web_Google')).toBeUndefined();
  expect(showMessage).not.toHaveBeenCalled();
});
