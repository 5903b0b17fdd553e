/** Saving: sent once, never for somebody else, and told wherever the person is by then. */
import { act, waitFor } from '@testing-library/react-native';
import { storeToken } from '../core/storage/records';
import { showMessage } from '../core/ui/over/banner';
import { openScreen } from '../testing/probe';
import { useServices } from '../testing/services';
import { Links } from './links';
import type { Ended, SaveSteps } from './saving';

// Jest lifts this above the imports, so the showMessage imported here is a mock whose calls the
// tests can read.
jest.mock('../core/ui/over/banner');

/**
 * The smallest screen that can save. It renders nothing, so the tests read its state, the requests
 * and the calls of showMessage.
 */
class Form extends Links {
  /**
   * Goes through the test services. The steps are spread last, so a test can replace the before of
   * 0.
   */
  save = (steps: SaveSteps = {}) =>
    this.saveBy(
      async () => {
        const ended = await this.outcome({ host: 'baseUrl', path: '/api/onetoone', method: 'POST', body: {} });
        // No outcome is handed on as it is, neither success nor failure. Any status but 200
        // becomes a failure.
        return ended && (ended.status === 200 ? { success: 'Sent' } : { failure: 'Not sent' });
      },
      { before: 0, ...steps },
    );
  /**
   * Sends no request: the test holds the promise and decides when and how the save ends.
   */
  saveSlowly = (answer: Promise<Ended>) => this.saveBy(() => answer, { before: 0, what: 'Walk outdoors' });
  override render() {
    return null;
  }
}

const services = useServices();
// Several tests count the calls of showMessage or expect none, so calls must not carry over from
// the test before.
beforeEach(() => {
  jest.clearAllMocks();
});
const PATH = '/main/api/onetoone';

test.each([
  [{ body: null }, { successMsg: 'Sent', errormsg: false }],
  [{ status: 500 }, { successMsg: 'Not sent', errormsg: true }],
  [{ drop: true }, { successMsg: 'Not sent', errormsg: true }],
])('answered %j, the window says %j', async (answer, told) => {
  const { screen } = await openScreen(Form);
  await services.next({ path: PATH, ...answer });
  await act(() => screen.save());
  // saving stays true after the answer, because the window remains open to tell the result until
  // closeSaving is called.
  expect(screen.state).toMatchObject({ saving: true, ...told });
});

test('a second press sends nothing, and the next save after "Close" is sent', async () => {
  const { screen } = await openScreen(Form);
  const press = async () => screen.save();
  // Both presses start before any answer is in. The third one below comes after the answer, but
  // the window is still open, so it sends nothing either.
  await act(() => Promise.all([press(), press()]));
  await act(() => screen.save());
  expect(await services.requests(PATH)).toHaveLength(1);
  act(() => screen.closeSaving());
  expect(screen.state.saving).toBe(false);
  await act(press);
  expect(await services.requests(PATH)).toHaveLength(2);
});

const AS_BEFORE = {
  successMsg: 'It was saved as it stood before your last changes. Open it from the list to change it.',
  errormsg: true,
};
// Each row gives the steps of both presses, the status of the first answer, the number of requests
// and what is told at the end. With forms "a" and "b", a first answer of 200 leaves it at one
// request unless replaces is set; after a 500 the second goes out as well.
test.each([
  ['an edit follows', [{}, {}], 200, 2, { successMsg: 'Sent' }],
  ['the same new record counts', [{ form: 'a' }, { form: 'a' }], 200, 1, { successMsg: 'Sent', errormsg: false }],
  ['a new record that was changed is not made twice', [{ form: 'a' }, { form: 'b' }], 200, 1, AS_BEFORE],
  ['what may be replaced follows', [{ form: 'a' }, { form: 'b', replaces: true }], 200, 2, { successMsg: 'Sent' }],
  ['a new record follows one that was refused', [{ form: 'a' }, { form: 'b' }], 500, 2, { successMsg: 'Sent' }],
])('pressed again before the first answer has come: %s', async (_case, [first, second], status, sent, told) => {
  const { screen } = await openScreen(Form);
  await services.next({ path: PATH, held: true, status, body: null });
  await services.next({ path: PATH, body: null });
  // void keeps the promise from act, which would otherwise be handed one that waits for the held
  // answer.
  act(() => void screen.save(first));
  // The first request must be under way before the window is closed, or the second press would not
  // meet an unanswered save.
  await services.asked(PATH);
  act(screen.closeSaving);
  let again!: Promise<unknown>;
  act(() => void (again = screen.save(second)));
  // Gives the second save time to go out; that there is still one request afterwards shows that it
  // waits for the first answer.
  await act(() => new Promise((done) => setTimeout(done, 50)));
  expect(await services.requests(PATH)).toHaveLength(1);
  await services.release();
  await act(() => again);
  expect(screen.state).toMatchObject(told);
  expect(await services.requests(PATH)).toHaveLength(sent);
});

test('how a save ended is not told over a later one', async () => {
  const { screen } = await openScreen(Form);
  const answers: ((ended: Ended) => void)[] = [];
  // The promise's callback runs at once, so answers holds the resolvers in the order of the
  // presses, and shift ends the oldest save first.
  const press = () => act(() => void screen.saveSlowly(new Promise((answer) => answers.push(answer))));
  const end = (ended: Ended) => act(async () => answers.shift()?.(ended));
  press();
  act(screen.closeSaving);
  press();
  await act(() => new Promise((done) => setTimeout(done, 50)));
  // The first save fails while the window already belongs to the second, so its failure appears
  // nowhere.
  await end({ failure: true });
  expect(showMessage).not.toHaveBeenCalled();
  await end({ success: true });
  await waitFor(() => expect(screen.state.successMsg).toBe(true));
  expect(showMessage).not.toHaveBeenCalled();
});

test('what is changed back after a failure is sent again: the change may have arrived', async () => {
  const { screen } = await openScreen(Form);
  await services.next({ path: PATH, body: null });
  await services.next({ path: PATH, drop: true });
  await services.next({ path: PATH, body: null });
  // The last form equals the first, which was saved with 200. It still has to be sent, because "b"
  // may have reached the server although its answer was dropped.
  for (const form of ['a', 'b', 'a']) {
    await act(() => screen.save({ form, replaces: true }));
    act(screen.closeSaving);
  }
  expect(await services.requests(PATH)).toHaveLength(3);
});

test('a save goes out though the one before is never answered and the screen was left', async () => {
  const { screen, close } = await openScreen(Form);
  // Switched on only after the screen has opened, so that opening it runs on real timers.
  jest.useFakeTimers();
  void screen.saveSlowly(new Promise(() => {}));
  await act(() => jest.advanceTimersByTimeAsync(10));
  act(screen.closeSaving);
  let ended: Ended;
  void screen.saveSlowly(Promise.resolve({ success: 'Sent' })).then((end) => (ended = end));
  await act(() => jest.advanceTimersByTimeAsync(10));
  close();
  // The second save is still waiting behind the first when the screen goes. It must end by itself
  // within the next 20 seconds of fake time.
  expect(ended).toBeUndefined();
  await jest.advanceTimersByTimeAsync(20_000);
  jest.useRealTimers();
  expect(ended).toEqual({ success: 'Sent' });
});

test('what was saved is not sent for whoever signs in meanwhile', async () => {
  const { screen } = await openScreen(Form);
  await act(async () => {
    // Not awaited yet: with before at 20 the request has still to go out when the new token is
    // stored.
    const saved = screen.save({ before: 20 });
    await storeToken('Bearer T-owner');
    expect(await saved).toBeUndefined();
  });
  expect(await services.requests(PATH)).toEqual([]);
});

const NOT_SAVED = 'Not saved: your session has ended.';
const MAYBE_SAVED = 'It may have been saved.';
/**
 * What is told depends on how far the save got: not saved if it was refused or never sent, perhaps
 * saved if it was sent and the answer was still out, and nothing at all once somebody else is in.
 */
const endings: [string, { status?: number; held?: boolean; before?: number }, string, string | undefined][] = [
  ['refused with it', { status: 401 }, '', NOT_SAVED],
  ['still waiting to be sent', { before: 50 }, '', NOT_SAVED],
  ['answered too late', { held: true }, '', MAYBE_SAVED],
  ['answered when somebody else is in', { held: true }, 'Bearer T-owner', undefined],
];
test.each(endings)(
  'a save that is %s when its session ends is told by no name',
  async (_case, { before, ...answer }, next, told) => {
    const { screen, close } = await openScreen(Form);
    await services.next({ path: PATH, ...answer });
    let saving!: Promise<unknown>;
    act(() => void (saving = screen.save({ before: before ?? 0, what: 'Nora' })));
    // The order makes the case: the request arrives, then the session changes, and only then is
    // the answer let through. A 401 needs no new token, since the answer itself ends the session.
    if (answer.held) await services.asked(PATH);
    if (!answer.status) await storeToken(next);
    if (answer.held) await services.release();
    await act(() => saving);
    close();
    // Calls are lists of arguments, so this stands for exactly one call with one argument, or for
    // none.
    const said = told ? [[expect.objectContaining({ message: told })]] : [];
    expect(jest.mocked(showMessage).mock.calls).toEqual(said);
    // objectContaining lets other fields pass, so the whole calls are searched for the name.
    expect(JSON.stringify(jest.mocked(showMessage).mock.calls)).not.toContain('Nora');
  },
);

test.each([
  ['the window is closed', { success: 'Success' }, { message: 'Success', description: 'Walk outdoors' }],
  ['the screen is closed', { failure: true }, { description: '"Walk outdoors" has not been saved' }],
] as const)('an answer that comes after %s is told over the next screen', async (left, ended, told) => {
  const { screen, close } = await openScreen(Form);
  let answer!: (ended: Ended) => void;
  act(() => void screen.saveSlowly(new Promise((resolve) => (answer = resolve))));
  // Closing the window leaves the screen in place, while close takes the screen away. Either way
  // no window is left to tell the result, so showMessage has to, and only once.
  if (left === 'the window is closed') act(screen.closeSaving);
  else close();
  await act(async () => answer(ended));
  await waitFor(() => expect(showMessage).toHaveBeenCalled());
  expect(showMessage).toHaveBeenCalledTimes(1);
  expect(showMessage).toHaveBeenCalledWith(expect.objectContaining(told));
});

test('a success leads on once its screen is in front', async () => {
  const { screen, navigation } = await openScreen(Form);
  const leave = jest.fn();
  // Set before the save, so that the success finds its screen behind another one and has to wait
  // for focus.
  navigation.isFocused.mockReturnValue(false);
  await services.next({ path: PATH, body: true });
  await act(() => screen.save({ leave }));
  await waitFor(() => expect(navigation.addListener).toHaveBeenCalledWith('focus', expect.anything()));
  expect(leave).not.toHaveBeenCalled();
  // The mocked navigation sends no events, so the test calls the listener that was registered
  // last; its second argument is the callback.
  navigation.addListener.mock.lastCall?.[1]();
  expect(leave).toHaveBeenCalledTimes(1);
});
