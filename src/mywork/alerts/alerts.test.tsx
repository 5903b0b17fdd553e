/** Alerts and mentions: what is asked for, late answers, and links that sign the person in. */
import { act, fireEvent, screen as drawn, waitFor } from '@testing-library/react-native';
import { endpoints } from '../../core/config/endpoints';
import { openOutside } from '../../core/device/openOutside';
import { store } from '../../core/storage/store';
import { alertDialog } from '../../core/ui/over/dialogs';
import { finish, openScreen } from '../../testing/probe';
import { useServices } from '../../testing/services';
import Addfollowup from '../followUps/Addfollowup';
import AddFollowUpslist from '../followUps/AddFollowUpslist';
import AlertDetail from './AlertDetail';
import AlertFilters from './AlertFilters';
import { Alerts } from './Alerts';
import { Mentions } from './Mentions';

// The dialogs and the opener of links are mocked so that tests can read what they were called
// with.
jest.mock('../../core/ui/over/banner');
jest.mock('../../core/ui/over/dialogs');
jest.mock('../../core/device/openOutside');
/** Gestures have no native side here. */
jest.mock('../../core/ui/lists/SwipeRow', () => jest.requireActual('../../core/ui/lists/SwipeRow.web'));

const services = useServices();
// This clears recorded calls but keeps implementations, so a test that depends on how
// `openOutside` behaves sets that itself.
beforeEach(() => void jest.clearAllMocks());

const LIST = '/main/api/notification/list/';
/**
 * `hasRead` can be null as well as a boolean, and the tests below treat null as a case of its own.
 */
const alert = (id: number, hasRead: boolean | null = false) => ({ id, subject: `Alert ${id}`, createdOn: '', hasRead });

test('a period keeps the filtered program, a new list forgets it, and a late read mark finds its row', async () => {
  await services.next({ path: LIST, body: [alert(1), alert(2)] });
  const { screen, close } = await openScreen(Alerts);
  await drawn.findByText('Alert 2');
  const filter = { selectedLocation: { label: 'Maple House', data: { currentId: 7 } } };
  // Written only after the first list has come, so the first request carries no program and the
  // next one, for the new period, carries 7.
  await store.write('alertFilters:key', JSON.stringify(filter));

  // The answer to the read mark is held back, so the list can be replaced while the mark is still
  // on its way.
  await services.next({ path: '/main/api/notification/markread/2', held: true, body: true });
  fireEvent.press(drawn.getByText('Alert 2'));
  // Alert 2 changes its place between the two lists. A mark set by the old position would hit
  // another row, so it has to be found by id.
  await services.next({ path: LIST, body: [alert(2), alert(3, null), alert(1)] });
  fireEvent.press(drawn.getByText('Last Week'));
  await drawn.findByText('Alert 3');
  await act(() => services.release());
  // The answer 2, 3, 1 is expected as 1, 3, 2 in the state, with only alert 2 turned read and the
  // null of alert 3 left as it came.
  await waitFor(() =>
    expect(screen.state.notificationListDataSource).toEqual([alert(1), alert(3, null), alert(2, true)]),
  );
  // Alert 3 has null for `hasRead`, not false. Pressing it must send no read mark, which the count
  // of one request at the end checks.
  fireEvent.press(drawn.getByText('Alert 3'));
  close();

  await services.next({ path: LIST, body: [alert(9)] });
  await openScreen(Alerts);
  await drawn.findByText('Alert 9');
  const asked = await services.bodies<Record<string, string>>(LIST);
  // One entry for each list request: the first opening, the period with the stored filter, and the
  // second opening, which starts without the program again.
  expect(asked.map(({ locationId }) => locationId)).toEqual(['', 7, '']);
  // Month and day may have one digit or two, and the period starts at midnight.
  expect(asked[1].startDate).toMatch(/^\d{1,2}\/\d{1,2}\/\d{4} 00:00$/);
  expect(await services.requests('markread')).toHaveLength(1);
});

// A 500 offers a retry and claims nothing about the number of alerts, while a 403 is shown as a
// list known to be empty.
test('a failed list is not an empty one', async () => {
  await services.next({ path: LIST, status: 500 });
  await openScreen(Alerts);
  await drawn.findByText('Try again');
  // The `^0` part also catches a count of zero, which would be as misleading as the empty text.
  expect(drawn.queryByText(/No Alert Found|^0/)).toBeNull();
  await services.next({ path: LIST, status: 403 });
  fireEvent.press(drawn.getByText('Try again'));
  await drawn.findByText('No Alert Found');
});

// Unlike the list of alerts above, mentions answer a 403 with a retry, and choosing a period must
// work as a new attempt too.
test('mentions that are refused at first can be asked for again', async () => {
  await services.next({ path: LIST, status: 403 });
  const { screen } = await openScreen(Mentions);
  await drawn.findByText('Try again');
  fireEvent.press(drawn.getByText('View All'));
  await drawn.findByText('Tobias named you in a note on the garden group');
  expect((await services.bodies(LIST)).at(-1)).toMatchObject({ type: 'Comment Mention', timePeriod: 'all' });
  // The answer to the delete is dropped, so the person has to be told that it went wrong.
  await services.next({ path: '/main/api/notification/delete/', drop: true });
  await finish(() => screen.deleteMention(56));
  await drawn.findByText('Something went wrong');
});

/**
 * Opens alert 54 and waits for its subject, so callers start with the detail loaded. The body is
 * null, and the bare `<` in the subject must be drawn as text.
 */
async function openAlert(detail: object = {}) {
  await services.next({
    path: '/main/api/notification/detail/',
    body: { subject: 'BP < 90, call', body: null, ...detail },
  });
  const opened = await openScreen(AlertDetail, {}, { notiId: 54 });
  await drawn.findByText('BP < 90, call');
  return opened;
}

test.each([
  ['an own host', `${endpoints.baseUrl}/user/access/7?a=1#top`, true],
  ['another host', 'https://elsewhere.example/user/access/7', false],
])('a link to %s', async (_, address, isSigned) => {
  // The mock awaits its target because the address may be handed over as a promise, while the
  // token is still being fetched.
  jest.mocked(openOutside).mockImplementation(async (target) => Boolean(await target));
  const { screen } = await openAlert();
  // The status is 500 but the body says `isSuccess`, and the link is still expected to be signed:
  // the body decides.
  await services.next({ path: '/auth/api/auth/onetimetoken', status: 500, body: { isSuccess: true, value: 'x+y' } });
  await finish(() => screen.openLink(address));
  // The own address already has a query, so the token joins with & before the anchor: `?a=1#top`
  // becomes `?a=1&deviceAuthorizationOTP=x%2By#top`.
  const signed = address.replace('#', '&deviceAuthorizationOTP=x%2By#');
  expect(await jest.mocked(openOutside).mock.lastCall?.[0]).toBe(isSigned ? signed : address);
  expect(await services.requests('onetimetoken')).toHaveLength(isSigned ? 1 : 0);
  // An address without `/user/access/` must add no call to `openOutside`, so the count stays at
  // the one from the link before.
  await finish(() => screen.openLink('https://elsewhere.example'));
  expect(openOutside).toHaveBeenCalledTimes(1);
});

test('without a token nothing opens', async () => {
  jest.mocked(openOutside).mockImplementation(async (target) => Boolean(await target));
  const { screen } = await openAlert();
  // A `value` is there, but `isSuccess` is false, so it must not be used as a token.
  await services.next({ path: '/auth/api/auth/onetimetoken', body: { isSuccess: false, value: 'x' } });
  await finish(() => screen.openLink(`${endpoints.baseUrl}/user/access/7`));
  expect(alertDialog).toHaveBeenCalledWith('Something went wrong');
});

// The detail brings no id, although the route has 54. The button for follow-ups stays disabled
// rather than falling back on the route's id.
test('an alert without a page still shows its subject, and waits for its own id', async () => {
  await openAlert();
  expect(drawn.getByLabelText('Follow-ups and comments')).toBeDisabled();
});

const form = { textName: 'Take it again', description: 'At noon', date1: '03/08/2024' };
const SAVE = '/main/api/core-task/create/0/3';

test('a follow-up is saved once, and a refusal is no success', async () => {
  const { screen, navigation } = await openScreen(Addfollowup, form, { ucId: 510 });
  // The form is filled but nobody is assigned yet, so the save must stop at the dialog.
  await finish(screen.save);
  expect(alertDialog).toHaveBeenCalledWith('Please assign users');
  act(() => screen.selectedTagsFunction([15, 13].map((userId) => ({ userId, checked: true, name: '' }))));
  await services.next({ path: SAVE, status: 403 });
  fireEvent.press(drawn.getByText('Save'));
  await drawn.findByText('Something went wrong');
  expect(navigation.popTo).not.toHaveBeenCalled();
  // Both calls run in one `act`, before a render could disable anything. With the refused attempt
  // before them, the total must be two requests, not three.
  act(() => {
    screen.save();
    screen.save();
  });
  await waitFor(() => expect(navigation.popTo).toHaveBeenCalledWith('AddFollowUpslist', { notiId: 510, resId: '' }));
  expect(await services.requests(SAVE)).toHaveLength(2);
});

// With the form out of focus, `popTo` would move a screen that the person has since gone to; the
// list is refreshed through `returnApi` instead.
test('a follow-up saved after its form was left is brought to the list behind it', async () => {
  const returnApi = jest.fn();
  const filled = { ...form, selectedTags: [{ userId: 15, checked: true, name: '' }] };
  const { screen, navigation } = await openScreen(Addfollowup, filled, { ucId: 510, returnApi });
  navigation.isFocused.mockReturnValue(false);
  act(() => screen.save());
  await waitFor(() => expect(returnApi).toHaveBeenCalled());
  expect(navigation.popTo).not.toHaveBeenCalled();
});

test('a follow-up refused after its form was left can be sent again', async () => {
  const filled = { ...form, selectedTags: [{ userId: 15, checked: true, name: '' }] };
  const { screen, close } = await openScreen(Addfollowup, filled, { ucId: 510 });
  await services.next({ path: SAVE, held: true, status: 500 });
  act(() => screen.save());
  // Waits until the save has been asked for, so that the form closes while its request is under
  // way.
  await services.asked(SAVE);
  close();
  await services.release();
  await waitFor(() => expect(alertDialog).toHaveBeenCalled());
  // The form is gone by now, so the dialog has to carry the name and the description itself, and
  // its last button sends the same body again.
  const [, text, buttons] = jest.mocked(alertDialog).mock.lastCall!;
  expect(text).toBe('Take it again\nAt noon');
  buttons!.at(-1)!.onPress!();
  await services.answered(SAVE, 2);
  const [first, second] = await services.bodies(SAVE);
  expect(second).toEqual(first);
});

test('the list of follow-ups tells a failure from none, and a refused delete keeps the card', async () => {
  await services.next({ path: '/main/api/core-task/get-list', status: 500 });
  const { screen } = await openScreen(AddFollowUpslist, {}, { notiId: 510 });
  const retry = await drawn.findByText('Try again');
  const card = { service_Id: 8, title: 'Call', description: '', createdOn: '' };
  await services.next({ path: '/main/api/core-task/get-list', body: [card] });
  fireEvent.press(retry);
  await drawn.findByText('Call', { includeHiddenElements: true });
  // Queues the answer to the delete and, if given, the one to the list request that follows it,
  // then deletes card 8.
  const remove = async (answer: object, left?: object) => {
    await services.next({ path: '/main/api/core-task/delete/8', ...answer });
    if (left) await services.next({ path: '/main/api/core-task/get-list', ...left });
    await finish(() => screen.confirmDeleteFollowUp(8));
  };
  // First a plain refusal with the card still listed, then a lost answer whose follow-up list
  // fails as well. Neither proves the card gone, so it stays and each brings one dialog.
  await remove({ status: 403 }, { body: [card] });
  await remove({ drop: true }, { status: 403 });
  expect(jest.mocked(alertDialog).mock.calls).toEqual([
    ['Something went wrong, Try again later.'],
    ['Something went wrong, Try again later.'],
  ]);
  expect(screen.state.followuplists).toHaveLength(1);
  // Only the answer got lost.
  await remove({ drop: true }, { body: [] });
  await drawn.findByText('No Record Found');
});

test('the filter opens, and its choices are stored before the list is told', async () => {
  // An empty array parses but holds none of the choices, so the filter has to open with its
  // defaults.
  await store.write('alertFilters:key', '[]');
  const returnApi = jest.fn();
  await openScreen(AlertFilters, {}, { returnApi });
  fireEvent.press(await drawn.findByLabelText(/Select Alert Type/));
  fireEvent.press(await drawn.findByText('Missed Medication'));
  fireEvent.press(drawn.getByText('Apply Filter'));
  await waitFor(() => expect(returnApi).toHaveBeenCalled());
  // Read straight after `returnApi` was called: a list that reloads at that moment must already
  // find the new choice in the store.
  expect(JSON.parse((await store.read('alertFilters:key'))!)).toMatchObject({
    selectedAlertType: 'Missed Medication',
    selectedIndividual: { residentId: 0, residentName: 'Select Resident' },
  });
});
