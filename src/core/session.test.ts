/*
 * Runs the real signOut with the real store module and a test service, while Google, file transfer
 * and navigation are mocks. Each test starts from the entries of a signed-in person, signs out,
 * then looks at what is left in the store, where navigation went and what the service was asked.
 * Because signOut leaves some of its work running when it returns, those results are waited for
 * and not read at once.
 */
import { Image } from 'expo-image';
import { waitFor } from '@testing-library/react-native';
import { useServices } from '../testing/services';
import { transfer } from './files/transfer';
import { leaveGoogle } from './identity';
import { resetTo } from './navigation/navigationRef';
import { signOut } from './session';
import { store } from './storage/store';

jest.mock('./identity', () => ({ leaveGoogle: jest.fn(async () => {}) }));
jest.mock('./files/transfer', () => ({ transfer: { removeAll: jest.fn() } }));
jest.mock('./navigation/navigationRef', () => ({ resetTo: jest.fn() }));

const services = useServices();
const SIGN_OUT = '/auth/api/v2/device/sign-out';
const login = {
  accessCode: 'DEMO1',
  clientId: 'client-demo1',
  clientLogo: 'logo.png',
  companyName: 'Login Information',
};

beforeEach(async () => {
  jest.clearAllMocks();
  await store.write('usertoken', 'Bearer T-staff');
  await store.write('userInfo', '{"loginId":12}');
  await store.write('signature:key', '{"name":"drawn"}');
  await store.write('currentLocation:key', '{"currentLocation":"12 Elm Street"}');
  await store.write('companyId:key', login.accessCode);
  await store.write('clientId:key', login.clientId);
});
afterEach(() => jest.restoreAllMocks());

// An empty logo counts as none, and the Login screen needs access code, client id and logo
// together, so the third row ends on the registration screen. The last column is the number of
// calls to leaveGoogle.
test.each([
  ['logo.png', 'Web_Google', ['Login', login], 1],
  ['logo.png', 'Web_Azure', ['Login', login], 0],
  ['', 'pasword', ['UpdateRegistrationKeys'], 0],
])('with the logo "%s" and the sign-in "%s" it ends on %j', async (logo, type, screen, googleSignOuts) => {
  await store.write('clientLogo:key', logo);
  await store.write('loginType:key', type);
  // signOut catches and logs this rejection, so a cache that can't be cleared must not stop it.
  const forget = jest.spyOn(Image, 'clearDiskCache').mockRejectedValueOnce(new Error('busy'));
  await signOut();
  expect(forget).toHaveBeenCalledTimes(1);
  expect(transfer.removeAll).toHaveBeenCalledTimes(1);
  expect(jest.mocked(resetTo).mock.calls).toEqual([screen]);
  const personal = ['usertoken', 'userInfo', 'signature:key', 'currentLocation:key'];
  expect(await Promise.all(personal.map(store.read))).toEqual(personal.map(() => null));
  await services.asked(SIGN_OUT);
  // The header still carries the token although the store has lost it by now: signOut reads it
  // first and hands it to the request.
  expect(await services.requests(SIGN_OUT)).toMatchObject([{ headers: { authorization: 'Bearer T-staff' } }]);
  await waitFor(() => expect(leaveGoogle).toHaveBeenCalledTimes(googleSignOuts));
  expect(await store.read('loginType:key')).toBeNull();
});

test('neither the network nor one entry that stays keeps the session on the phone', async () => {
  await services.next({ path: SIGN_OUT, drop: true });
  // Keeps the real function, as the spy would otherwise end up calling itself.
  const remove = store.remove;
  jest.spyOn(store, 'remove').mockImplementation(async (key) => {
    if (key === 'userInfo') throw new Error('The store is busy');
    await remove(key);
  });
  await signOut();
  // "userInfo" is the first entry removeToken takes, yet the token after it goes too: failures are
  // collected, thrown at the end and caught by signOut.
  expect(await store.read('usertoken')).toBeNull();
  expect(resetTo).toHaveBeenCalledTimes(1);
});

test('nobody waits for the server or for Google to sign out', async () => {
  await store.write('loginType:key', 'Web_Google');
  await services.next({ path: SIGN_OUT, held: true });
  // This promise never settles, so signOut would hang here if it awaited leaveGoogle.
  jest.mocked(leaveGoogle).mockReturnValueOnce(new Promise(() => {}));
  await signOut();
  expect(resetTo).toHaveBeenCalledTimes(1);
  await services.asked(SIGN_OUT);
  // No status means the request has arrived but is still unanswered, although signOut has
  // returned.
  expect((await services.requests(SIGN_OUT))[0].status).toBeUndefined();
});
