/** Who stays signed in, and what the password screen is told. */
import { act } from '@testing-library/react-native';
import {
  getloggedInUserInfo,
  getloggedInUserToken,
  storeClientIdLastLogin,
  storeCompanyCodeLastLogin,
  storeToken,
} from '../core/storage/records';
import { nora, openProbe } from '../testing/probe';
import { useServices } from '../testing/services';

// Jest puts this mock in place before the imports load, so messages shown by the session code
// don't reach the real banner.
jest.mock('../core/ui/over/banner');

const services = useServices();

const PROFILE = '/api/user/basicprofile_with_timezone';

test('a refreshed profile reaches the store, the screen and the whole app', async () => {
  const { screen, navigation, shared } = await openProbe();
  // One call has to do it all: `loadProfile` fills the store and the screen, `updateUserContext`
  // hands the profile to the app, and `check` then opens the dashboard.
  await act(async () => void (await screen.getUserProfileWithTimeZones()));
  const profile = { loginId: 12, staffOhids: expect.any(Array), customLabel: expect.any(Array) };
  expect(await getloggedInUserInfo()).toMatchObject(profile);
  expect(screen.state.LoginUserInfo).toMatchObject(profile);
  expect(shared).toHaveBeenLastCalledWith(expect.objectContaining(profile));
  expect(navigation.navigate).toHaveBeenLastCalledWith('Dashboard', undefined, expect.anything());
});

test('a profile without programs is asked for once more, then the session ends', async () => {
  const { screen, logout } = await openProbe();
  // Five empty profiles are on offer, more than are needed, so the two requests counted below show
  // that the code gives up by itself. The first comes from `getUserProfileWithTimeZones`, the
  // second from `updateUserContext`, which then logs out.
  await services.next({ path: `/main${PROFILE}`, body: { ...nora, staffOhids: [] }, times: 5 });
  await act(async () => void (await screen.getUserProfileWithTimeZones()));
  expect(await services.requests(PROFILE)).toHaveLength(2);
  expect(logout).toHaveBeenCalledTimes(1);
});

test('a late 401 of an ended session leaves the next person signed in', async () => {
  const { screen, logout } = await openProbe();
  // `held` keeps the answer back until `release`, which leaves time to change the session in
  // between.
  await services.next({ path: '/main/api/facility/get-settings', status: 401, held: true });
  const asked = screen.getFacilityBasedSetting();
  // The request must have arrived before the token is replaced; otherwise it could go out under
  // the new session and its 401 would rightly belong to that one.
  await services.asked('get-settings');
  await storeToken('Bearer T-near');
  await services.release();
  expect(await asked).toBe(false);
  expect(logout).not.toHaveBeenCalled();
});

test('a late answer to a changed password leaves the next person signed in', async () => {
  const { screen, logout } = await openProbe();
  // `updatePasswordFunc` turns back before any request when it finds no company code or client id.
  await storeCompanyCodeLastLogin('DEMO1');
  await storeClientIdLastLogin('client-demo1');
  await services.next({ path: '/auth/oauth/access', status: 401, held: true });
  let changed!: Promise<void>;
  // The promise is kept, not awaited, because it can't settle before `release`. With `void` the
  // callback returns nothing, so `act` stays synchronous.
  act(() => void (changed = screen.updatePasswordFunc('n3w Passw0rd!')));
  await services.asked('/oauth/access');
  await storeToken('Bearer T-near');
  await act(async () => {
    await services.release();
    await changed;
  });
  // The token read after the answer differs from the one read before the request, so the method
  // returns before it looks at the 401.
  expect([await getloggedInUserToken(), logout.mock.calls]).toEqual(['Bearer T-near', []]);
});

const days = { details: { daysUntilExpiry: 5 } };
// Each row gives the server's answer, the method's result, what is stored afterwards and, for an
// expired password, the screen that opens with its data.
test.each([
  [
    { body: { status: 'Expired', ...days } },
    {},
    { status: 'Expired', daysUntilExpiry: 5 },
    ['Updatepassword', 'Expired'],
  ],
  [
    { body: { status: 'NearExpiry', ...days } },
    { status: 'NearExpiry', ...days },
    { status: 'NearExpiry', daysUntilExpiry: 5 },
  ],
  [{ body: { status: 'Valid' } }, { status: 'Valid' }, { status: 'NotApplicable', daysUntilExpiry: '' }],
  [{ status: 403 }, 403, { status: 'NotApplicable', daysUntilExpiry: '' }],
  [{ status: 404 }, {}, null],
  [{ status: 500 }, undefined, null],
  [{ drop: true }, undefined, null],
])('the password’s expiry answered %j gives %j', async (answer, result, stored, opened: string[] = []) => {
  const { screen, navigation, logout } = await openProbe();
  // Starting from null tells the rows apart: null afterwards means that nothing was written, while
  // 'NotApplicable' must have been written by this call.
  await screen.storeUpdatePaswordType(null as never);
  await services.next({ path: '/main/api/user/password-expiration-status', ...answer });
  await act(async () => expect(await screen.getPasswordExpirationStatus()).toEqual(result));
  expect(await screen.getUpdatePasswordType()).toEqual(stored);
  // Only the 404 row has nothing stored and yet a result, the empty object, so it alone expects a
  // logout. A 500 or a dropped connection gives undefined and keeps the session.
  expect(logout).toHaveBeenCalledTimes(stored || !result ? 0 : 1);
  if (opened.length)
    expect(navigation.navigate).toHaveBeenCalledWith(opened[0], { data: opened[1] }, expect.anything());
});

const LATER = 'Please try again later';
// The 401 row matters most here: changing a password must end in a message and not in a logout.
// The success text ends with a space, which the comparison includes.
test.each([
  [{ body: { isScussess: true } }, { errormsg: false, successMsg: 'Your password is successfully updated ' }],
  [{ body: { isScussess: false, message: 'Used before' } }, { errormsg: true, successMsg: 'Used before' }],
  [{ status: 401 }, { errormsg: true, successMsg: LATER }],
  [{ status: 403 }, { errormsg: true, successMsg: LATER }],
  [{ drop: true }, { errormsg: true, successMsg: LATER }],
])('a password change answered %j ends with %j', async (answer, outcome) => {
  const { screen, logout } = await openProbe();
  await services.next({ path: '/main/api/staff/update-password/', ...answer });
  await act(() => screen.changepasswordAPi('n3w Passw0rd!', 'old'));
  expect(screen.state).toMatchObject(outcome);
  expect(logout).not.toHaveBeenCalled();
});

/**
 * Type and token are joined for storage, so 'bearer' and 'T-new' are expected back as 'Bearer
 * T-new'.
 */
const renewed = { isValid: true, token_type: 'bearer', access_token: 'T-new' };
// Only the valid answer replaces the session. A 403 carries no words, so `successMsg` is then just
// true.
test.each([
  [{ body: renewed }, 'Bearer T-new', { errormsg: false, successMsg: 'Your password is successfully updated' }],
  [{ body: { isValid: false, message: 'Too short' } }, 'Bearer T-staff', { errormsg: true, successMsg: 'Too short' }],
  [{ status: 403 }, 'Bearer T-staff', { errormsg: true, successMsg: true }],
  [{ drop: true }, 'Bearer T-staff', { errormsg: true, successMsg: 'Something went wrong. Please try again later ' }],
])('replacing an expired password, answered %j, leaves the session %s', async (answer, session, outcome) => {
  const { screen } = await openProbe();
  await storeCompanyCodeLastLogin('DEMO1');
  await storeClientIdLastLogin('client-demo1');
  await services.next({ path: '/auth/oauth/access', ...answer });
  await act(() => screen.updatePasswordFunc('n3w Passw0rd!'));
  expect(screen.state).toMatchObject(outcome);
  expect(await getloggedInUserToken()).toBe(session);
  const [request] = await services.requests('/oauth/access');
  // The old token travels in the body without its 'Bearer ' prefix, and the request has no
  // authorization header.
  expect(request.body).toMatchObject({ grant_type: 'Web_ResetPassword', Authorization: 'T-staff' });
  expect(request.headers.authorization).toBeUndefined();
});
