/*
 * Checks where the store puts the token, what the first access after an install clears away, and
 * what the record readers and writers give for odd texts and for a failing store. Tests write
 * through the store or straight into one of the two places beneath it, then read through the
 * records.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { secureText } from './secureText';
import * as records from './records';
import { forgetFirstRun, store } from './store';

// Clearing the ordinary store also removes the mark of an installed app, and forgetFirstRun drops
// the remembered check, so each test begins like a new install.
beforeEach(async () => {
  await AsyncStorage.clear();
  await secureText.remove('usertoken');
  forgetFirstRun();
});
afterEach(() => jest.restoreAllMocks());

test('the session is kept in the protected store only, whoever asks for it', async () => {
  await records.storeToken('Bearer abc');
  expect(await AsyncStorage.getItem('usertoken')).toBeNull();
  expect(await records.getloggedInUserToken()).toBe('Bearer abc');
  expect(await store.read('usertoken')).toBe('Bearer abc');
});

test('a new install does not find the last owner’s session', async () => {
  // Written past the store, as going through it would set the installed mark first and the entry
  // would then count as the present owner's.
  await secureText.write('usertoken', 'Bearer old');
  expect(await records.getloggedInUserToken()).toBe(false);
  await records.storeToken('Bearer new');
  // Acts as a restart: the check runs again, finds the mark set by the read above and leaves the
  // new token alone.
  forgetFirstRun();
  expect(await records.getloggedInUserToken()).toBe('Bearer new');
});

// Texts that count as none differ by reader and by case: "null" is no token, but for the services
// dates it is an ordinary text and only "NULL" or "" is none. Broken JSON gives undefined for the
// profile and {} for the SSO settings.
test.each([
  [records.getloggedInUserToken, 'usertoken', 'null', false],
  [records.getCompanyId, 'companyId:key', '', false],
  [records.getCaretrackerServicesDates, 'caretrackerServicesDates:key', 'null', 'null'],
  [records.getCaretrackerServicesDates, 'caretrackerServicesDates:key', 'NULL', false],
  [records.getloggedInUserInfo, 'userInfo', 'NULL', false],
  [records.getloggedInUserInfo, 'userInfo', '{"firstName":"Ann"}', false],
  [records.getloggedInUserInfo, 'userInfo', '{"loginId":""}', false],
  [records.getloggedInUserInfo, 'userInfo', '{"loginId":5}', { loginId: 5 }],
  [records.getloggedInUserInfo, 'userInfo', '{', undefined],
  [records.GetCareTrackerFilter, 'filters:key', '[]', []],
  [records.getLoginType, 'loginType:key', null, null],
  [records.getSSOLoginSettings, 'SSOLoginSettings:key', null, null],
  [records.getSSOLoginSettings, 'SSOLoginSettings:key', '{', {}],
])('%p of %s holding %p', async (read, key, text, expected) => {
  // A null text removes the entry, so those rows show what a reader makes of a missing one.
  await store.write(key, text);
  expect(await (read as () => Promise<unknown>)()).toEqual(expected);
});

test('a failing store gives each reader and writer its own failure result', async () => {
  const full = new Error('disk full');
  jest.spyOn(AsyncStorage, 'getItem').mockRejectedValue(full);
  jest.spyOn(AsyncStorage, 'setItem').mockRejectedValue(full);
  jest.spyOn(AsyncStorage, 'removeItem').mockRejectedValue(full);
  const log = jest.spyOn(console, 'error').mockImplementation();
  // The token lies in the protected store, but the check for a former install reads AsyncStorage
  // first, so its failure reaches this reader as well.
  expect(await records.getloggedInUserToken()).toBe(false);
  expect(await records.getIrFilters()).toBeUndefined();
  expect(await records.getLoginType()).toBe(0);
  expect(await records.storeLoginType('pasword')).toBe(0);
  expect(await records.removeLoginType()).toBe(full);
  expect(await records.StoreAgencyVehicle({})).toBe(false);
  // StoreAgencyVehicle fails silently; the module settings writer below is made with logging on.
  expect(log).not.toHaveBeenCalled();
  expect(await records.storeIRModuleSettings({})).toBe(false);
  expect(log).toHaveBeenCalledWith('error', full);
  // storeUserinfo has no catch of its own, so its caller must handle the failure.
  await expect(records.storeUserinfo({})).rejects.toBe(full);
});
