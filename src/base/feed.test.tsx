/** What staff write into the feed, and what becomes of it on a bad connection. */
import { act, waitFor } from '@testing-library/react-native';
import { finish, openProbe } from '../testing/probe';
import { useServices } from '../testing/services';
import { getloggedInUserToken, removeToken } from '../core/storage/records';
import { alertDialog } from '../core/ui/over/dialogs';
import { showMessage } from '../core/ui/over/banner';

// Jest lifts these calls above the imports, so the feed gets the mocks too. No real dialog opens;
// the tests read the buttons from the recorded call.
jest.mock('../core/ui/over/banner');
jest.mock('../core/ui/over/dialogs');

const services = useServices();
const dialog = jest.mocked(alertDialog);
beforeEach(() => {
  // Several tests count calls exactly, so calls recorded by an earlier test must not remain.
  jest.clearAllMocks();
});

/** Presses a button of the last dialog. */
const press = (text: string) =>
  act(async () => dialog.mock.lastCall?.[2]?.find((button) => button.text === text)?.onPress?.());

/**
 * Recorded requests are looked up by a part of their path, so the "/main" in front can be left out
 * here. The planned answers name it.
 */
const SAVE = '/api/vellory/posts/save';
/**
 * Each post starts with two likes and none of one's own, so a like shows as 3 and taking it back
 * as 2.
 */
const posts = (...ids: number[]) => ids.map((id) => ({ id, totalLikes: 2, isLikedByMe: false }));

// A refusal or a failure is a clear no, and the title says so. A dropped or empty answer leaves
// open whether the post was stored, so the dialog asks instead of claiming a loss.
test.each([
  ['refused', { status: 403 }, 'Your post was not saved'],
  ['failed', { status: 500 }, 'Your post was not saved'],
  ['unanswered', { drop: true }, 'Send your post again?'],
  ['answered with nothing', { body: null }, 'Send your post again?'],
])('a post whose saving is %s can be sent again after the composer has closed', async (_case, answer, title) => {
  const returnData = jest.fn();
  const { screen, navigation, close } = await openProbe({ postText: 'A sunny day' }, { returnData });
  await services.next({ path: `/main${SAVE}`, ...answer });
  await act(async () => screen.upload_image_s3());
  // The composer closes without waiting for the outcome of saving; the failure becomes known
  // later.
  expect(navigation.goBack).toHaveBeenCalledTimes(1);
  expect(returnData).toHaveBeenLastCalledWith(false, true);
  // From here on the screen is gone, so the dialog and its second try must work without it.
  close();

  await waitFor(() => expect(dialog).toHaveBeenCalledTimes(1));
  expect(dialog.mock.lastCall?.[0]).toBe(title);
  expect(returnData.mock.lastCall?.slice(0, 2)).toEqual([true, false]);
  await press('Try again');
  await waitFor(async () => expect(await services.requests(SAVE)).toHaveLength(2));
  const [first, second] = await services.requests(SAVE);
  expect(second).toMatchObject({ status: 200, body: { postContent: 'A sunny day', status: '1' } });
  // The second try sends the same body again, although the composer that held the text has closed.
  expect(second.body).toEqual(first.body);
  expect(navigation.goBack).toHaveBeenCalledTimes(1);
});

test('a new post whose answer got lost is looked for on the wall before anybody is asked', async () => {
  const returnData = jest.fn();
  const { screen } = await openProbe({ postText: 'A sunny day' }, { returnData });
  // A row of the real wall serves as the pattern for the stored post. It has to be loaded before
  // the list answers below are planned, or this load would use up the first of them.
  const [row] = await finish(() => screen.wallPostsApi(false)).then(() => screen.state.dataSource!);
  const posted = { ...row, id: 9001, createdBy: 12, postContent: 'A sunny day' };
  await services.next({ path: `/main${SAVE}`, drop: true });
  // The wall is asked twice around the saving: before it the post is missing, after the lost
  // answer it is there. That difference shows that the post was stored, so nobody is asked and
  // nothing is sent twice.
  await services.next({ path: '/main/api/vellory/posts/list', body: [] });
  await services.next({ path: '/main/api/vellory/posts/list', body: [posted] });
  await act(async () => screen.upload_image_s3());
  await waitFor(() => expect(returnData).toHaveBeenLastCalledWith(true, false, undefined));
  expect(dialog).not.toHaveBeenCalled();
  expect(await services.requests(SAVE)).toHaveLength(1);
});

test('whoever signs out before their post has left reads that it is not saved', async () => {
  const { screen } = await openProbe({ postText: 'A sunny day' });
  const LIST = '/main/api/vellory/posts/list';
  // The wall is asked before the post is sent. Holding that answer opens a gap in which the user
  // can sign out.
  await services.next({ path: LIST, held: true });
  await act(async () => screen.upload_image_s3());
  await services.asked(LIST);
  // The token must be gone before the held answer is released; the other way round, the post could
  // leave while the user is still signed in.
  await removeToken();
  await services.release();
  await waitFor(() => expect(showMessage).toHaveBeenCalledTimes(1));
  expect(showMessage).toHaveBeenCalledWith(expect.objectContaining({ message: expect.stringMatching(/^Not saved/) }));
  expect(await services.requests(SAVE)).toEqual([]);
});

test('a picture whose address failed once comes with the next page', async () => {
  const { screen } = await openProbe();
  // Enough failures for the picture addresses of the whole first page, so that the picture chosen
  // below surely has none.
  await services.next({ path: '/main/api/s3files/pinloom/download-url', status: 500, times: 50 });
  await finish(() => screen.wallPostsApi(false));
  // A row without images compares undefined with 0, which is false, so the search passes over it.
  const pictured = screen.state.dataSource!.find(({ images }) => images?.[0]?.sourceId > 0)!;
  // Reads the state anew at each call, because loading may replace the row and the old object
  // would not show the address.
  const address = () => screen.state.dataSource!.find(({ id }) => id === pictured.id)!.postImagePath;
  expect(address()).toBeUndefined();
  // Clears away the failures that are left over, so that the addresses can be fetched from now on.
  await services.reset();
  await finish(() => screen.wallPostsApi(true));
  await waitFor(() => expect(address()).toMatch(/^http/));
});

test('a picture that could not be uploaded is not left out: the post waits for another try', async () => {
  const { screen } = await openProbe({ postText: 'Look!', imageData: { uri: 'file:///a.jpg', type: 'image/jpeg' } });
  // The first upload fails and the second succeeds. The method is replaced on this one screen, so
  // other tests keep the real one.
  const upload = jest.fn().mockResolvedValueOnce(false).mockResolvedValueOnce(true);
  screen.uploadFileToS3 = upload;
  await act(async () => screen.upload_image_s3());
  await waitFor(() => expect(dialog).toHaveBeenCalledTimes(1));
  // Without its picture the post must not be sent, not even as text alone.
  expect(await services.requests(SAVE)).toEqual([]);
  await press('Try again');
  await waitFor(async () => expect(await services.requests(SAVE)).toHaveLength(1));
  const [{ body }] = await services.requests(SAVE);
  // The saved address is the one given to the last upload, the one that succeeded.
  expect(body).toMatchObject({ images: [{ url: upload.mock.lastCall?.[0] }] });
});

test('a comment that was not sent comes back, above what has been typed since', async () => {
  const { screen } = await openProbe({ postComment: 'Well done' });
  // Two failures, one for each sending in this test: first into an empty field, then into one with
  // new text.
  await services.next({ path: '/main/api/vellory/comments/save', status: 500, times: 2 });
  await act(() => screen.opostCommentAdding(801, 'Well done'));
  expect(screen.state.postComment).toBe('Well done');
  expect(showMessage).toHaveBeenCalledTimes(1);

  // The sending is started but not awaited, so that "Another" is typed while the request is still
  // open. The failed text then has to join the new one and not overwrite it.
  await act(async () => {
    const sending = screen.opostCommentAdding(801, 'Well done');
    screen.setState({ postComment: 'Another' });
    await sending;
  });
  expect(screen.state.postComment).toBe('Well done\nAnother');
});

// A comment counts as sent only if the thread shows a new one with the same text and the right
// writer. Without a writer, or when the thread cannot be read, the text goes back into the field,
// since losing it would be worse than asking again.
test.each([
  ['there', [{ id: 9, comment: 'Well done', staffId: 12 }], ''],
  ['there without a writer', [{ id: 9, comment: 'Well done' }], 'Well done'],
  ['not there', [{ id: 8, comment: 'Well done' }], 'Well done'],
  ['not to be seen', false, 'Well done'],
])('a comment whose answer got lost, and that is %s', async (_, thread, left) => {
  // Comment 8 has the same text and is known before the sending. Finding it again must not pass
  // for proof that the new one has arrived.
  const { screen } = await openProbe({ commentsDataSource: [{ id: 8, comment: 'Well done' }], commentsStart: 0 });
  await services.next({ path: '/main/api/vellory/comments/save', drop: true });
  await services.next({ path: '/main/api/vellory/comments/list', body: thread, status: thread ? 200 : 500 });
  await act(() => screen.opostCommentAdding(801, 'Well done'));
  expect(screen.state.postComment).toBe(left);
  // An empty field goes together with the found comment 9 in the thread; a text handed back goes
  // together with an unchanged thread.
  expect(screen.state.commentsDataSource?.map(({ id }) => id)).toEqual(left ? [8] : [8, 9]);
});

// Both the answer to the comment and the look at the thread fail at first, so the outcome stays
// open until the second try.
test('a comment that nobody could look for is looked for before it is sent again', async () => {
  const { screen } = await openProbe();
  await act(() => screen.commentsPostsApi(false, 801));
  const shown = screen.state.commentsDataSource?.length ?? 0;
  const comment = 'Well done';
  await services.next({ path: '/main/api/vellory/comments/save', drop: true });
  await services.next({ path: '/main/api/vellory/comments/list', status: 500 });
  await act(() => screen.opostCommentAdding(801, comment));
  expect(screen.state.postComment).toBe(comment);
  // The server has stored it all the same.
  const [{ body }] = await services.requests('comments/save');
  const headers = { 'Content-Type': 'application/json', Authorization: 'Bearer T-staff' };
  const address = `${services.address}/main/api/vellory/comments/save`;
  // Stores the comment past the screen, which therefore knows nothing of it and has to find it in
  // the thread.
  await fetch(address, { method: 'POST', headers, body: JSON.stringify(body) });
  // Empties the record of requests, so that the last check sees just those of the second try.
  await services.forget();
  await act(() => screen.opostCommentAdding(801, comment));
  expect(screen.state.postComment).toBe('');
  expect(screen.state.commentsDataSource).toHaveLength(shown + 1);
  // The second try found the comment in the thread: it is shown, the field is empty, and nothing
  // was posted again.
  expect(await services.requests('comments/save')).toEqual([]);
});

test('a comment that fails after its screen has closed can be sent again', async () => {
  const { screen, close } = await openProbe();
  await services.next({ path: '/main/api/vellory/comments/save', status: 500 });
  let sending: Promise<void>;
  // The braces and void keep the promise from act, which would otherwise turn asynchronous and
  // wait for it. The request has to be open still when the screen closes.
  act(() => void (sending = screen.opostCommentAdding(801, 'Well done')));
  close();
  await act(() => sending);
  // With the screen closed there is no field to put the text back into, so a dialog shows it and
  // offers the second try.
  await waitFor(() => expect(dialog).toHaveBeenCalledWith('Your text was not sent', 'Well done', expect.anything()));
  await press('Try again');
  await waitFor(async () => expect(await services.requests('comments/save')).toHaveLength(2));
});

test('a failed page keeps the rows, and the next scroll asks for it again', async () => {
  const { screen } = await openProbe({ dataSource: posts(1, 2), start: 0, isLoading: false, hasMoreRecords: true });
  await services.next({ path: '/main/api/vellory/posts/list', status: 500 });
  await services.next({ path: '/main/api/vellory/posts/list', body: [] });
  for (const attempt of [1, 2]) {
    await act(async () => screen._wallPostsOnScroll());
    await waitFor(async () => expect(await services.requests('posts/list')).toHaveLength(attempt));
    // The next scroll waits until loading has ended, so that it counts as a new request and does
    // not fall into the running one.
    await waitFor(() => expect(screen.state.isLoading).toBe(false));
  }
  // The next page starts at 0 + 15. A failure must not move the start, or the second request would
  // skip 30 and leave out 15 posts.
  expect((await services.requests('posts/list')).map(({ body }) => (body as { skip: number }).skip)).toEqual([15, 15]);
  expect(screen.state.dataSource).toHaveLength(2);
});

test('a like is taken back when the request fails', async () => {
  const { screen } = await openProbe({ dataSource: posts(801) });
  await services.next({ path: '/main/api/vellory/likes/save', drop: true });
  let ended: Promise<void>;
  act(() => void (ended = screen.likePostByStaff(801)));
  // The like shows before the server has answered: 2 becomes 3.
  expect(screen.state.dataSource?.[0]).toMatchObject({ isLikedByMe: true, totalLikes: 3 });
  await act(() => ended);
  expect(screen.state.dataSource).toEqual(posts(801));

  // A refresh has taken it back already.
  await services.next({ path: '/main/api/vellory/likes/save', drop: true });
  act(() => void (ended = screen.likePostByStaff(801)));
  // The refresh sets the count back to 2 while the request is open. Undoing the like must then
  // change nothing; subtracting once more would give 1.
  await act(async () => screen.setState({ dataSource: posts(801) }));
  await act(() => ended);
  expect(screen.state.dataSource).toEqual(posts(801));
});

// However often the heart is tapped, one request at a time is on its way, and the last tap decides
// what follows it.
test.each([
  ['answered late', { held: true }],
  ['whose answer gets lost', { held: true, drop: true }],
])('a like %s is taken back by a later tap, and only then', async (_name, answer) => {
  const { screen } = await openProbe({ dataSource: posts(801) });
  await services.next({ path: '/main/api/vellory/likes/save', ...answer });
  let ended!: Promise<void>;
  act(() => void (ended = screen.likePostByStaff(801)));
  await services.asked('vellory/likes');
  // These three taps end at "not liked" while the first POST is still held. They send nothing
  // themselves, which the count of one request confirms.
  await act(() => screen.unLikePostByStaff(801));
  await act(() => screen.likePostByStaff(801));
  await act(() => screen.unLikePostByStaff(801));
  expect(await services.requests('vellory/likes')).toHaveLength(1);
  await act(async () => {
    await services.release();
    await ended;
  });
  const sent = await services.requests('vellory/likes');
  // The held POST is followed by a single DELETE, since the server may have stored the like, even
  // where its answer got lost. The taps in between are never sent.
  expect(sent.map(({ method }) => method)).toEqual(['POST', 'DELETE']);
  expect(screen.state.dataSource).toEqual(posts(801));
});

// The picture goes only after the post has been deleted; a post that still exists on the server
// would otherwise lose its picture.
test.each([
  [200, 1],
  [403, 0],
  [500, 0],
])('a delete answered %s: the picture is deleted %s times, and a failure is told', async (status, deletions) => {
  const post = { id: 801, images: [{ url: 'images/garden.jpg' }] };
  const { screen } = await openProbe({ dataSourcePostsByResident: [post] });
  if (status !== 200) await services.next({ path: '/main/api/vellory/posts/delete', status });
  await act(() => screen.confirmDeletePost(801));
  expect(screen.state.dataSourcePostsByResident).toEqual([]);
  expect(await services.requests('/s3files/pinloom/delete')).toHaveLength(deletions);
  // One message for a failure and none for a success: 1 - 0 and 1 - 1.
  expect(showMessage).toHaveBeenCalledTimes(1 - deletions);
});

/** Answers to the same path, in the order of the requests. */
async function answers(path: string, ...bodies: unknown[]) {
  // One after another, because the order of planning decides which request gets which body.
  for (const body of bodies) await services.next({ path: `/main${path}`, body });
}
const LIST = '/api/vellory/posts/list';
/**
 * Both ends are included: range(1, 15) has 15 numbers, a full page.
 */
const range = (from: number, to: number) => Array.from({ length: to - from + 1 }, (_, index) => from + index);
const ids = (rows: { id?: number }[] | undefined) => rows?.map(({ id }) => id);

test('new and deleted posts neither repeat nor skip one on the next page', async () => {
  // Post 15 ends the first page and begins the second, as happens when posts shift between two
  // requests. It must appear once.
  await answers(LIST, posts(...range(1, 15)), posts(...range(15, 29)));
  const { screen } = await openProbe();
  await act(() => screen.wallPostsApi(false));
  await act(() => screen.confirmDeletePost(3));
  await act(() => screen.wallPostsApi(true));
  // After post 3 is deleted the later ones move up by one, so the next page starts at 15 - 1 = 14.
  expect((await services.requests(LIST)).map(({ body }) => (body as { skip: number }).skip)).toEqual([0, 14]);
  expect(ids(screen.state.dataSource)).toEqual(range(1, 29).filter((id) => id !== 3));
});

test('a page that brings only posts shown already is followed by the next', async () => {
  // The second page holds nothing new, so a third is fetched without another scroll. It has a
  // single post, fewer than a page, which ends the list.
  await answers(LIST, posts(...range(1, 15)), posts(...range(1, 15)), posts(16));
  const { screen } = await openProbe();
  await act(() => screen.wallPostsApi(false));
  await act(() => screen.wallPostsApi(true));
  await waitFor(() => expect(ids(screen.state.dataSource)).toEqual(range(1, 16)));
  expect(screen.state.hasMoreRecords).toBe(false);
});

// Only a proper empty list clears the rows. A refusal, a failure or an answer of the wrong shape
// says nothing about the posts, so 1 and 2 stay, and with rows to show postsLost stays false.
test.each([
  ['none', { body: [] }, [], false],
  ['a refusal', { status: 403 }, [1, 2], false],
  ['a failure', { status: 500 }, [1, 2], false],
  ['another shape', { body: { posts: [] } }, [1, 2], false],
])('refreshing posts: after %s the list holds what is known', async (_case, answer, left, isLost) => {
  const { screen } = await openProbe({ dataSource: posts(1, 2) });
  await services.next({ path: `/main${LIST}`, ...answer });
  await act(() => screen.wallPostsApi(false));
  expect(ids(screen.state.dataSource)).toEqual(left);
  expect(screen.state.postsLost).toBe(isLost);
});

// The details come as a list with one post, and its status must replace the old one together with
// the text.
test('an edited post brings its new status', async () => {
  const { screen } = await openProbe({ dataSource: [{ id: 801, status: 3, postContent: 'Old' }] });
  await answers('/api/vellory/posts/details/801', [{ id: 801, status: 1, postContent: 'New', images: [] }]);
  await act(() => screen.updatePost(801));
  expect(screen.state.dataSource?.[0]).toMatchObject({ status: 1, postContent: 'New' });
});

test('a second press on "Post" sends nothing more', async () => {
  const { screen, navigation } = await openProbe({ postText: 'A sunny day' });
  await act(async () => screen.upload_image_s3());
  await act(async () => screen.upload_image_s3());
  // Waits for the saving to be answered, so that a second closing would have had time to happen
  // before the count.
  await services.answered(SAVE);
  expect(navigation.goBack).toHaveBeenCalledTimes(1);
});

test('an upload that ends the session offers no other try', async () => {
  const { screen } = await openProbe({ postText: 'Look!', imageData: { uri: 'file:///a.jpg', type: 'image/jpeg' } });
  await services.next({ path: '/main/api/s3files/pinloom/upload-url', status: 401 });
  await act(async () => screen.upload_image_s3());
  // The 401 for the upload address removes the token. Another try could not succeed without
  // signing in, so no dialog is offered.
  await waitFor(async () => expect(await getloggedInUserToken()).toBe(false));
  expect(dialog).not.toHaveBeenCalled();
  expect(await services.requests(SAVE)).toEqual([]);
});

const THREAD = '/api/vellory/comments/list';
/**
 * The server sends a thread from the newest to the oldest comment, while the screen shows it the
 * other way round.
 */
const newestFirst = (from: number, to: number) =>
  range(from, to)
    .reverse()
    .map((id) => ({ id }));

// Missing from its old place, the comment counts as deleted and nothing is told. If it is still
// there, or the thread is refused, the user reads of the failure.
test.each([
  ['gone', newestFirst(1, 15).filter(({ id }) => id !== 8), 0],
  ['still there', newestFirst(1, 15), 1],
  ['out of reach', false, 1],
])('a comment whose deletion got no answer is looked for where it stood: %s', async (_case, now, told) => {
  await answers(THREAD, newestFirst(6, 20), newestFirst(1, 5));
  const { screen } = await openProbe();
  await act(() => screen.commentsPostsApi(false, 801));
  await act(() => screen.commentsPostsApi(true, 801));
  await services.next({ path: '/main/api/vellory/comments/delete/', drop: true });
  await services.next({ path: `/main${THREAD}`, ...(now ? { body: now } : { status: 403 }) });
  await act(() => screen.confirmDeleteComment(8));
  // From the newest, counted from 0, comment 8 of 20 stands at 12. A page of 15 from 5 reaches
  // from 5 to 19, so it is found even if the thread has shifted a little.
  expect((await services.bodies(THREAD)).at(-1)).toMatchObject({ skip: 5 });
  expect(showMessage).toHaveBeenCalledTimes(told);
});

test('a thread runs from old to new, whatever was written and deleted between its pages', async () => {
  // Comment 6 comes on both pages and must be shown once.
  await answers(THREAD, newestFirst(6, 20), newestFirst(1, 6));
  await answers('/api/vellory/comments/save', [{ id: 21 }]);
  await answers('/api/vellory/comments/delete/', true);
  const { screen } = await openProbe({ cpostId: 801 });
  await act(() => screen.commentsPostsApi(false, 801));
  expect(ids(screen.state.commentsDataSource)).toEqual(range(6, 20));
  await act(() => screen.opostCommentAdding(801, 'Hello'));
  await act(() => screen.confirmDeleteComment(20));
  await act(() => screen.commentsPostsApi(true, 801));
  expect(ids(screen.state.commentsDataSource)).toEqual([...range(1, 19), 21]);
  // Deleting 20 moves the next start from 15 to 14, while writing 21 does not move it. The
  // server's thread now runs 21, 19, 18 and so on, with 6 at place 14: the pages overlap by one
  // and leave no gap.
  expect((await services.requests(THREAD)).map(({ body }) => (body as { skip: number }).skip)).toEqual([0, 14]);
});

// With the first load failed, the new comment would stand alone and look like the whole thread.
test('a comment written into a thread that did not come loads it anew', async () => {
  await services.next({ path: `/main${THREAD}`, status: 500 });
  const { screen } = await openProbe({ cpostId: 801 });
  await act(() => screen.commentsPostsApi(false, 801));
  expect(screen.state.threadLost).toBe(true);
  await answers(THREAD, newestFirst(1, 3));
  await act(() => screen.opostCommentAdding(801, 'Hello'));
  // The reload is not part of what opostCommentAdding waits for, so the rows may come a little
  // later.
  await waitFor(() => expect(ids(screen.state.commentsDataSource)).toEqual([1, 2, 3]));
});
