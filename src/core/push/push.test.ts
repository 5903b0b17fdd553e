/*
 * Follows a push message from the messaging kit to the screen it opens. The kit is replaced by a
 * small mock whose permission, first message and listeners the tests set or call by hand, while
 * the project's own messaging, tapTarget and hook code runs on top of it. Navigation is mocked as
 * well, so an opened screen shows up as a call to navigate. Each hook is unmounted at the end,
 * since the set of listeners is shared by the tests.
 */
import { renderHook, waitFor } from '@testing-library/react-native';
import { useServices } from '../../testing/services';
import { navigate } from '../navigation/navigationRef';
import { store } from '../storage/store';
import { openLayers } from '../ui/over/openLayers';
import { tapTarget } from './tapTarget';
import { useFirebaseNotificationListener } from './useFirebaseNotificationListener';

jest.mock('../navigation/navigationRef', () => ({ navigate: jest.fn() }));

type Listener = (message: { messageId?: string; data?: object }) => void;
/**
 * Jest lifts jest.mock above the declarations and lets its factory use outer variables only when
 * their names begin with mock. These are read inside functions that run later, once they have
 * their values.
 */
const mockListeners = new Set<Listener>();
const mockService = { permission: 1, first: null as object | null };
jest.mock('@react-native-firebase/messaging', () => ({
  AuthorizationStatus: { AUTHORIZED: 1, PROVISIONAL: 2 },
  getMessaging: () => ({}),
  requestPermission: async () => mockService.permission,
  getToken: async () => 'device-token',
  // Reading the first message empties it, so a second read gives null. The test with two people
  // depends on this.
  getInitialNotification: async () => {
    const { first } = mockService;
    mockService.first = null;
    return first;
  },
  onNotificationOpenedApp: (_: object, listener: Listener) => {
    mockListeners.add(listener);
    return () => mockListeners.delete(listener);
  },
}));

const services = useServices();
const registrations = () => services.requests('/main/api/user/addpntoken/');

beforeEach(async () => {
  // Changes the object in place, because the mocked functions hold on to this very one.
  Object.assign(mockService, { permission: 1, first: null });
  jest.mocked(navigate).mockClear();
  // Both values come back in the registration test: this one as the authorization header, and
  // loginId 5 as staffId 5.
  await store.write('usertoken', 'Bearer T-ann');
  await store.write('userInfo', '{"loginId":5}');
});

const alert = (notiId: string) => ({ route: 'AlertDetail', params: { notiId } });

// The rows fix the order of the choices: an announcement wins over ncId, ncId wins over the
// message's id, and an empty ncId falls back to the id. An id with a hyphen opens nothing by
// itself.
test.each([
  [{ id: '17' }, alert('17')],
  [{ id: '17', data: {} }, alert('17')],
  [{ id: 'a-17' }, undefined],
  [
    { id: '1', data: { channelId: 'Announcement', announcementId: 42, ncId: '17' } },
    { route: 'AnnouncementDetail', params: { detail: 42, isNotification: true } },
  ],
  [{ id: 'a-1', data: { ncId: '17' } }, alert('17')],
  [{ id: 'a-1', data: { ncId: '' } }, undefined],
  [{ id: '1', data: { ncId: '' } }, alert('1')],
])('a tap on %j opens %j', (notification, target) => {
  expect(tapTarget(notification)).toEqual(target);
});

test('the device is registered for the signed-in person, and the console learns neither token nor text', async () => {
  const { result, unmount } = renderHook(useFirebaseNotificationListener);
  await waitFor(() => expect(result.current.token).toBe('device-token'));
  await waitFor(async () => expect(await registrations()).toHaveLength(1));
  expect((await registrations())[0]).toMatchObject({
    body: { staffId: 5, token: 'device-token' },
    headers: { authorization: 'Bearer T-ann' },
  });
  // The two numbers differ on purpose: the screen must open for ncId 8, not for message 3.
  mockListeners.forEach((listener) => listener({ messageId: '3', data: { ncId: '8', text: 'Ann Lee fell' } }));
  expect(navigate).toHaveBeenCalledWith('AlertDetail', { notiId: '8' });
  // Reads console.log as a mock, so one has to be in place before this test runs.
  expect(JSON.stringify(jest.mocked(console.log).mock.calls)).not.toMatch(/device-token|T-ann|Ann Lee/);
  unmount();
});

test('after signing out and in again a tap opens one screen', async () => {
  const first = renderHook(useFirebaseNotificationListener);
  // Waits until the listener is in place, so that unmounting really has one to take off.
  await waitFor(() => expect(mockListeners.size).toBe(1));
  first.unmount();
  const second = renderHook(useFirebaseNotificationListener);
  await waitFor(() => expect(second.result.current.token).toBe('device-token'));
  // A listener left over from the first mount would make this 2, and one tap would navigate twice.
  expect(mockListeners.size).toBe(1);
  second.unmount();
});

test('a tapped message opens its screen, and no sheet stays over it', async () => {
  const close = jest.fn();
  // Stands in for an open sheet. It is taken off again below, so it doesn't stay in the shared
  // list of layers.
  const takeOff = openLayers.add({ close });
  mockService.first = { messageId: '1', data: { ncId: '9' } };
  const { unmount } = renderHook(useFirebaseNotificationListener);
  await waitFor(() => expect(navigate).toHaveBeenCalledWith('AlertDetail', { notiId: '9' }));
  expect(close).toHaveBeenCalledTimes(1);
  takeOff();
  unmount();
});

test('an alert that one person tapped does not open for the next', async () => {
  const first = renderHook(useFirebaseNotificationListener);
  await waitFor(() => expect(first.result.current.token).toBe('device-token'));
  // The kit keeps each tap as the one that started the app, too.
  mockService.first = { messageId: '1', data: { ncId: '9' } };
  // The tap handler in onTap reads the first message and so empties it. Without that read the
  // second mount would find it and navigate once more.
  mockListeners.forEach((listener) => listener({ messageId: '1', data: { ncId: '9' } }));
  first.unmount();
  const second = renderHook(useFirebaseNotificationListener);
  await waitFor(() => expect(second.result.current.token).toBe('device-token'));
  expect(jest.mocked(navigate).mock.calls).toEqual([['AlertDetail', { notiId: '9' }]]);
  second.unmount();
});

test('an iPhone’s own number of a message is no alert', async () => {
  // This id has no hyphen, so tapTarget would take it for an alert's. On iOS onTap passes an empty
  // id instead, which together with missing data gives no target; the log line awaited below shows
  // that empty id.
  mockService.first = { messageId: '1741350000' };
  const { result, unmount } = renderHook(useFirebaseNotificationListener);
  await waitFor(() => expect(console.log).toHaveBeenCalledWith('Notification opened:', '', undefined));
  await waitFor(() => expect(result.current.token).toBe('device-token'));
  expect(navigate).not.toHaveBeenCalled();
  unmount();
});

test('without permission nothing is set up', async () => {
  // 0 is neither AUTHORIZED (1) nor PROVISIONAL (2), so askPermission answers false.
  mockService.permission = 0;
  const { result, unmount } = renderHook(useFirebaseNotificationListener);
  await waitFor(() => expect(console.log).toHaveBeenCalledWith('User has not granted notification permissions'));
  expect([result.current.token, mockListeners.size, await registrations()]).toEqual(['', 0, []]);
  unmount();
});
