/** Announcements: the pages of the list, and the one answer that each detail sends. */
import { act, fireEvent, screen as drawn, waitFor } from '@testing-library/react-native';
import { onBackKey } from '../../core/device/backKey';
import { showMessage } from '../../core/ui/over/banner';
import { alertDialog } from '../../core/ui/over/dialogs';
import { openScreen } from '../../testing/probe';
import { useServices } from '../../testing/services';
import AnnouncementDetail from './AnnouncementDetail';
import AnnouncementList from './AnnouncementList';

// Jest lifts these calls above the imports, so showMessage and alertDialog are already recording
// mocks when the screens load them.
jest.mock('../../core/ui/over/banner');
jest.mock('../../core/ui/over/dialogs');
// The mock keeps the handler that it was given, so a test can call it as the back key would, and
// returns a function that does nothing.
jest.mock('../../core/device/backKey', () => ({ onBackKey: jest.fn(() => () => {}) }));

const services = useServices();
// Clears the recorded calls but leaves the implementations, so onBackKey still returns its
// function in each test.
beforeEach(() => void jest.clearAllMocks());

const LIST = '/main/api/announcement/user-announcement-list';
const REPLY = '/main/api/announcement-response/save';

// The first page brings 20 rows. The second request fails, and its repeat carries the same
// CursorId of 50, so a failure must not move the cursor. The 8 rows that then come make 28, and as
// 8 is less than the limit of 20 there is no more to ask for.
test('the list goes on from its last row, asks for a lost page again, and ends with a short one', async () => {
  const { screen } = await openScreen(AnnouncementList);
  const shown = (count: number) => waitFor(() => expect(screen.state.announcementData).toHaveLength(count));
  await shown(20);
  // The failing answer is laid ready before the end of the list is reached, as that is what sends
  // the request.
  await services.next({ path: LIST, status: 401 });
  act(screen.onEndReached);
  await waitFor(() => expect(alertDialog).toHaveBeenCalledWith('Warning', 'Something went wrong.'));
  act(screen.onEndReached);
  await shown(28);
  expect(screen.state.hasMoreRecord).toBe(false);
  expect(await services.bodies(LIST)).toEqual([0, 50, 50].map((CursorId) => ({ CursorId, Limit: 20 })));
});

const openByPush = (detail: unknown) => openScreen(AnnouncementDetail, {}, { detail, isNotification: true });

// 'I agree ' with a blank at its end is refused, while 'I AGREE' passes, so capitals don't matter
// but the extra blank does.
test('typed words are sent once as a yes; the way out afterwards sends nothing more', async () => {
  const { screen, navigation } = await openByPush(137);
  const words = await drawn.findByPlaceholderText('Please type "I Agree"');
  fireEvent.changeText(words, 'I agree ');
  fireEvent.press(drawn.getByText('Done'));
  expect(alertDialog).toHaveBeenCalledWith('Warning', 'Please type "I Agree"');
  fireEvent.changeText(words, 'I AGREE');
  await services.next({ path: REPLY, status: 500 });
  fireEvent.press(drawn.getByText('Done'));
  // Closing while the answer is still under way must neither send a second one, a no, nor go back
  // twice.
  act(() => screen.close());
  await waitFor(() => expect(navigation.goBack).toHaveBeenCalledTimes(1));
  await waitFor(() => expect(showMessage).toHaveBeenCalledTimes(1));
  expect(await services.bodies(REPLY)).toEqual([
    { SentNotificationId: 37, AnnouncementId: 137, ScheduleId: 237, UserId: 12, IsAcknowledged: true },
  ]);
});

test('the back key says no where an answer is wanted', async () => {
  const { navigation } = await openByPush(136);
  await drawn.findByText('Holiday requests');
  // Takes the handler registered last, since an earlier one may belong to an older draw.
  act(() => jest.mocked(onBackKey).mock.lastCall![0]());
  await waitFor(() => expect(navigation.goBack).toHaveBeenCalled());
  expect(await services.bodies(REPLY)).toMatchObject([{ IsAcknowledged: false }]);
});

// Nothing on the screen is pressed here: close comes from openScreen, so the no has to be sent as
// the screen goes away.
test('whoever leaves by a gesture has not confirmed it', async () => {
  const { close } = await openByPush(136);
  await drawn.findByText('Holiday requests');
  close();
  await waitFor(async () => expect(await services.bodies(REPLY)).toMatchObject([{ IsAcknowledged: false }]));
});

test('an announcement that doesn’t come can be asked for again, or left', async () => {
  await services.next({ path: '/main/api/announcement-notification/get', status: 500 });
  const { screen, navigation } = await openByPush('131');
  fireEvent.press(await drawn.findByText('Try again'));
  await drawn.findByText('Flu shots on Thursday');
  act(() => screen.close());
  expect(navigation.goBack).toHaveBeenCalledTimes(1);
  expect(await services.requests(REPLY)).toHaveLength(0);
  const served = await services.bodies('/main/api/announcement-notification/mark-notification-served');
  // The marks are expected in this order: one with 0, then one with the loaded record's own 31.
  expect(served).toEqual([{ sentNotificationId: 0 }, { sentNotificationId: 31 }]);
});
