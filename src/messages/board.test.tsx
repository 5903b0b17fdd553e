/** Reading conversations: their list, one of them, and what a failure leaves on the screen. */
import { act, fireEvent, screen as seen, waitFor } from '@testing-library/react-native';
import { showMessage } from '../core/ui/over/banner';
import { openScreen } from '../testing/probe';
import { useServices } from '../testing/services';
import Message from './inbox/Message';
import SearchMessage from './inbox/SearchMessage';
import MessageDetail from './thread/MessageDetail';
import MessageLogs from './thread/MessageLogs';

// The automatic mock shows no banner and records the calls, so tests can count the failures told
// to the user.
jest.mock('../core/ui/over/banner');

const services = useServices();
// Without this, calls of showMessage from earlier tests would add to the counts expected below.
beforeEach(() => jest.clearAllMocks());

const BOARD = '/board/live/';
const press = (name: string | RegExp) => fireEvent.press(seen.getByRole('button', { name }));
const shows = (text: string | RegExp) => waitFor(() => expect(seen.getByText(text)).toBeOnTheScreen());
/**
 * The id is text here, as in a route, while some tests call the same methods with a number.
 */
const opened = { singleMessage: { ThreadId: '2002' } };
/**
 * Undefined while the list is missing, which differs from 0 for an empty one.
 */
const shown = (screen: Message) => screen.state.messagesListDataSource?.length;

// Walks through three pages of 10, 10 and 5 threads, with one failure after the first.
test('pages follow the cursor as it came, and a lost one is asked for again', async () => {
  const { screen } = await openScreen(Message);
  await waitFor(() => expect(shown(screen)).toBe(10));
  await services.next({ path: `${BOARD}threads`, status: 500 });
  await act(() => screen.messagesApi(true));
  // The failed page leaves the 10 rows in place and shows one message.
  expect([shown(screen), jest.mocked(showMessage).mock.calls.length]).toEqual([10, 1]);
  await act(async () => press('Show more'));
  await waitFor(() => expect(shown(screen)).toBe(20));
  await act(() => screen.messagesApi(true));
  expect([shown(screen), screen.state.hasMoreRecordsMessages]).toEqual([25, false]);
  const last = { after: 2010 };
  // The cursor after 2010 is sent twice because the failed page did not move it; only the page
  // that arrived leads on to 2020. The first request has no cursor at all.
  expect(await services.bodies(`${BOARD}threads`)).toEqual([{}, { last }, { last }, { last: { after: 2020 } }]);
  // Four calls of messagesApi share one request for the names.
  expect(await services.requests('/user/list/short')).toHaveLength(1);
});

test('a search goes on covering all conversations when a further page does not name them', async () => {
  const { screen } = await openScreen(Message);
  await waitFor(() => expect(shown(screen)).toBe(10));
  const [thread] = screen.state.messagesListDataSource!;
  // The copied thread gets an unused id, so it counts as a new row, and the answer leaves out
  // allThreads. That makes 10 + 1 rows, while the 25 conversations known from the first page
  // remain.
  await services.next({ path: `${BOARD}threads`, body: { threads: [{ ...thread, ThreadId: 1 }] } });
  await act(() => screen.messagesApi(true));
  expect([shown(screen), screen.state.allThreads?.length]).toEqual([11, 25]);
});

test('a list that did not come never reads as none, and cannot be searched yet', async () => {
  await services.next({ path: `${BOARD}threads`, drop: true });
  const { screen, navigation } = await openScreen(Message, { messageSearch: 'Walter' });
  await shows('The list could not be loaded.');
  expect(seen.queryByText('No Message Found')).toBeNull();
  // No answer has set allThreads yet, so openSearch must not navigate.
  act(() => screen.openSearch());
  expect(navigation.navigate).not.toHaveBeenCalled();
  press('Try again');
  await shows('Subject: Walter');
  act(() => screen.openSearch());
  const [route, { searchText, allThreads }] = navigation.navigate.mock.lastCall!;
  // The search covers all 25 conversations although only the first page has been loaded.
  expect([route, searchText, allThreads.length]).toEqual(['SearchMessage', 'Walter', 25]);
});

test('a thread shows who wrote it, what in its lines, and whether it was read', async () => {
  // Holding back the names proves that the rows don't wait for them: the text is there first, the
  // name only after the release.
  await services.next({ path: '/main/api/user/list/short', held: true });
  await openScreen(Message);
  await shows('Grace: insulin 1\n0.5 ml before supper, not after.');
  expect(seen.queryByText('Priya Raman')).toBeNull();
  await act(() => services.release());
  await shows('Priya Raman');
  expect(seen.getAllByLabelText('Unread')).toHaveLength(1);
  expect(seen.getByText('100 Replies')).toBeOnTheScreen();
});

test('names that could not be had are asked for again, in a conversation too', async () => {
  // Both held and failing: the conversation is drawn first, and the request for the names fails
  // only on release.
  await services.next({ path: '/main/api/user/list/short', status: 500, held: true });
  const { screen } = await openScreen(MessageDetail, {}, opened);
  // Replaces the screen's pause with 50 ms, so that the retry falls within the time waitFor
  // allows.
  Object.assign(screen, { after: (_pause: number, step: () => void) => setTimeout(step, 50) });
  await shows(/Please write the incident report/);
  expect(screen.state.messageDetail?.thread.Name).toBeUndefined();
  await act(() => services.release());
  await waitFor(() => expect(screen.state.messageDetail?.thread.Name).toBe('Nora Whitfield'));
  // Names have to reach the replies nested below a comment too, not just the thread itself.
  expect(screen.state.messageDetail?.comments?.[0].CommentReplies?.[1].Name).toBe('Priya Raman');
});

test('a thread leaves the list once the board has hidden it, and not before', async () => {
  const { screen } = await openScreen(Message);
  await shows('Subject: Walter');
  // The request succeeds but reports no change, which has to count as a failure: the row stays and
  // one message is shown.
  await services.next({ path: `${BOARD}hide-thread`, body: { StatusChanged: false } });
  await act(() => screen.deleteThreadApi(2002));
  expect(seen.getByText('Subject: Walter')).toBeOnTheScreen();
  expect(showMessage).toHaveBeenCalledTimes(1);
  // This time the id is passed as text and the board's normal answer applies, so 10 rows become 9.
  await act(() => screen.deleteThreadApi('2002'));
  expect(seen.queryByText('Subject: Walter')).toBeNull();
  expect(shown(screen)).toBe(9);
});

test('a conversation that did not come can be asked for again; a failed reload leaves it', async () => {
  // With nothing loaded before, the failure takes the place of the conversation and offers another
  // try.
  await services.next({ path: `${BOARD}thread`, status: 403 });
  const { screen } = await openScreen(MessageDetail, {}, opened);
  await shows('The conversation could not be loaded.');
  press('Try again');
  await waitFor(() => expect(seen.getAllByText('Priya Raman')).toHaveLength(2));
  // Now a conversation is on the screen, so the same kind of failure shows one message and leaves
  // it standing.
  await services.next({ path: `${BOARD}thread`, status: 500 });
  await act(() => screen.messagesDetailApi(2002));
  expect(showMessage).toHaveBeenCalledTimes(1);
  expect(seen.getByText('Walter')).toBeOnTheScreen();
});

test('ways to act on a conversation come with the rights, however late', async () => {
  // With the rights held back, "Reply All" is there already while "Forward" has to wait for them.
  await services.next({ path: '/auth/api/permissions', held: true });
  const { navigation } = await openScreen(MessageDetail, {}, opened);
  await waitFor(() => expect(seen.getByRole('button', { name: 'Reply All' })).toBeOnTheScreen());
  // Nora has written it herself.
  expect(seen.queryByRole('button', { name: 'Reply' })).toBeNull();
  expect(seen.queryByRole('button', { name: 'Forward' })).toBeNull();
  await act(() => services.release());
  await waitFor(() => press('Forward'));
  expect(navigation.navigate.mock.lastCall?.[0]).toBe('ForwardConversation');
});

// Each row pairs the rights with the options expected: 502 adds "Delete", 503 adds nothing to the
// two that need no right.
test.each([
  [{}, ['Reply', 'Thread']],
  [{ 502: 'r' }, ['Reply', 'Delete', 'Thread']],
  [{ 503: 'r' }, ['Reply', 'Thread']],
])('with the rights %j one’s own message offers %j', async (rights, options) => {
  await services.next({ path: '/auth/api/permissions', body: rights, times: 2 });
  const { screen } = await openScreen(MessageDetail, {}, opened);
  // The options depend on both answers, so the menu is opened only when rights and conversation
  // are there.
  await waitFor(() => expect(screen.state.permissionsPassed && screen.state.messageDetail).toBeTruthy());
  // A copy of the second comment with its poster replaced, which makes it the signed-in person's
  // own.
  const message = { ...screen.state.messageDetail!.comments![1], PostedBy: 'tlv_al244_12' };
  act(() => void screen.messageOptions(message));
  const offered = await waitFor(() => seen.getAllByRole('menuitem'));
  // One more than the options listed, for "Cancel"; a surplus option would fail here.
  expect(offered).toHaveLength(options.length + 1);
  for (const name of options) expect(seen.getByRole('menuitem', { name })).toBeOnTheScreen();
  // Closes the menu, so that it is not left open when the test ends.
  fireEvent.press(seen.getByRole('menuitem', { name: 'Cancel' }));
});

// The count of comments goes from 2, through a failed attempt that changes nothing, to 1 after the
// reload.
test('a deleted message goes with the next load; a failed one stays with a word', async () => {
  const { screen } = await openScreen(MessageDetail, {}, opened);
  await waitFor(() => expect(screen.state.messageDetail?.comments).toHaveLength(2));
  await services.next({ path: `${BOARD}delete-comment`, status: 500 });
  await act(() => screen.deleteCommentApi('2002', '341'));
  expect([screen.state.messageDetail?.comments?.length, jest.mocked(showMessage).mock.calls.length]).toEqual([2, 1]);
  await act(() => screen.deleteCommentApi('2002', '341'));
  expect(screen.state.messageDetail?.comments).toHaveLength(1);
  // Index 1 is the second attempt; the ids given as text arrive as numbers.
  expect((await services.bodies(`${BOARD}delete-comment`))[1]).toEqual({ ThreadId: 2002, MessageId: 341 });
});

// Each screen gets a failure first and then an answer without rows, and must show a different text
// for each. For the search that answer is an empty object, with no hits field at all.
test.each([
  ['the log', MessageLogs, 'subscribers-logs', { Logs: [] }, 'No Log Found', { threadId: 2002 }],
  ['a search', SearchMessage, 'search', {}, "We couldn't found anything.", { searchText: 'x' }],
] as const)('%s tells "none" from "not loaded"', async (_case, Screen, path, none, text, params) => {
  await services.next({ path: BOARD + path, status: 500 });
  await services.next({ path: BOARD + path, body: none });
  await openScreen<MessageLogs>(Screen as never, {}, params);
  await shows('The list could not be loaded.');
  press('Try again');
  await shows(text);
});

test('only the newest search counts, and its hits lead to their conversation', async () => {
  const params = { searchText: 'nothing', allThreads: [{ ThreadId: 2001 }, { ThreadId: 2002 }] };
  // Holds the first search open, so that its answer comes after that of the second.
  await services.next({ path: `${BOARD}search`, held: true });
  const { screen, navigation } = await openScreen(SearchMessage, {}, params);
  await services.asked(`${BOARD}search`);
  act(() => screen.type('insulin'));
  act(() => void screen.search());
  await shows('<p>Grace: insulin 1</p><p>0.5 ml before supper, not after.</p>');
  await act(() => services.release());
  // Waits until both searches have been answered; only then does the hit still on the screen prove
  // that the late answer was dropped.
  await services.answered(`${BOARD}search`, 2);
  press(/Grace: insulin/);
  expect(navigation.navigate.mock.lastCall?.slice(0, 2)).toEqual([
    'MessageDetail',
    { singleMessage: { ThreadId: '2001' } },
  ]);
});
