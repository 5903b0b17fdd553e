/*
 * Checks how the signed-in person's profile is loaded, stored and handed to the app's context,
 * with the emphasis on whose profile it is. Each test begins with a stored token and the profile
 * of a former person. Failed, overtaken or unusable answers must leave that stored profile as it
 * was.
 */
import { storeUnfinishedSession } from '../../core/storage/pendingSignIn';
import { getloggedInUserInfo, storeToken, storeUserinfo } from '../../core/storage/records';
import { useServices } from '../../testing/services';
import { check, getuserprofile, isRefusedSession, SessionChanged } from './profile';

const services = useServices();
const path = '/main/api/user/basicprofile_with_timezone';
const words = '/main/api/facilitysettings/get-all-label-list';
/**
 * The filled staffOhids matters: updateUserContext accepts a stored profile as a fallback only
 * when that list is not empty.
 */
const former = { loginId: 99, firstName: 'Former', staffOhids: [{ staffId: 99, ohId: 7 }] };

beforeEach(async () => {
  await storeToken('Bearer T-staff');
  await storeUserinfo(former);
});

test('the profile comes with the agency’s words and is stored before anybody reads it', async () => {
  const profile = await getuserprofile();
  expect(profile).toMatchObject({ firstName: 'Nora', customLabel: expect.any(Array) });
  expect(await getloggedInUserInfo()).toEqual(profile);
});

test('a refused session leaves the stored profile alone', async () => {
  await services.next({ path, status: 401 });
  const failure = await getuserprofile().catch((error: unknown) => error);
  expect(isRefusedSession(failure)).toBe(true);
  expect(await getloggedInUserInfo()).toEqual(former);
});

test.each([
  [path, { status: 200, body: { loginId: 12 } }],
  [path, { status: 401 }],
  [words, { status: 200, body: [] }],
  [words, { status: 500 }],
])('%s answered %j after another person’s sign-in concerns nobody', async (asked, answer) => {
  await services.next({ path: asked, ...answer, held: true });
  // The expectation is attached before the answer is released, so the rejection already has a
  // handler when it comes. The token changes between services.asked and services.release, that is,
  // after getuserprofile has noted the old session but before it compares.
  const late = expect(getuserprofile()).rejects.toBeInstanceOf(SessionChanged);
  await services.asked(asked);
  await storeToken('Bearer T-norights');
  await services.release();
  await late;
  expect(await getloggedInUserInfo()).toEqual(former);
});

test('the whole app gets the fresh profile; the stored one only when the server gave none', async () => {
  const setLoginUserInfo = jest.fn();
  const context = { loginUserInfo: {}, setLoginUserInfo };
  await check({ loginId: 12 }, context);
  await check(false, context);
  await storeToken('');
  await check({ loginId: 12 }, context);
  // Three calls leave two entries: the given profile, then the stored one in place of false. The
  // last call sets nothing, because check looks for a stored token first.
  expect(setLoginUserInfo.mock.calls).toEqual([[{ loginId: 12 }], [former]]);
});

test('an empty answer never shows the person who was signed in before', async () => {
  await storeUnfinishedSession('Bearer T-norights');
  // An empty body makes getuserprofile give false, so check turns to the stored profile. After
  // storeUnfinishedSession that must no longer be the former person, and the context gets
  // undefined.
  await services.next({ path, body: {} });
  const setLoginUserInfo = jest.fn();
  await check(await getuserprofile(), { loginUserInfo: {}, setLoginUserInfo });
  expect(setLoginUserInfo.mock.calls).toEqual([[undefined]]);
});

test('the page of a guest network is no profile', async () => {
  // A text is neither empty nor an object, so readProfile throws before storeUserinfo is reached.
  await services.next({ path, body: '<html>Accept the terms</html>' });
  await expect(getuserprofile()).rejects.toThrow();
  expect(await getloggedInUserInfo()).toEqual(former);
});
