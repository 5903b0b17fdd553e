/** What gets no answer: it is looked for, asked about, and never sent for somebody else. */
import NetInfo from '@react-native-community/netinfo';
import { act, waitFor } from '@testing-library/react-native';
import { isAnswerLost } from '../core/http/send';
import { forgetUnanswered } from '../core/http/unanswered';
import { storeToken } from '../core/storage/records';
import { showMessage } from '../core/ui/over/banner';
import { alertDialog, confirm } from '../core/ui/over/dialogs';
import { openScreen } from '../testing/probe';
import { useServices } from '../testing/services';
import { Links } from './links';
import type { Ended } from './saving';

jest.mock('../core/ui/over/banner');
// Nothing is drawn by the mocked dialogs: a question ends only as a test lets `confirm` end, and
// buttons are pressed by hand from the recorded calls.
jest.mock('../core/ui/over/dialogs');

const PATH = '/main/api/onetoone';
const call = { host: 'baseUrl', path: '/api/onetoone', method: 'POST' } as const;

class Form extends Links {
  /**
   * The default `undefined` means that the look can't tell, so without another value a repeated
   * send goes to the person.
   */
  look = jest.fn(async (_sent: string): Promise<unknown> => undefined);
  /**
   * The same text is remembered as what went out and wrapped as the request body, so a later look
   * and `isOlder` compare plain strings.
   */
  once = (body: string) => this.sendOnce(body, () => this.outcome({ ...call, body: [body] }), this.look);
  /** As a form without a look. */
  save = () =>
    this.saveBy(
      async (): Promise<Ended> => {
        const answer = await this.outcome({ ...call, body: [] });
        // No answer at all stays `undefined`, which is neither success nor failure. Otherwise only
        // 200 is a success, and `isLost` tells a refusal from an answer that never came.
        return answer?.status === 200 ? { success: true } : answer && { failure: true, isLost: isAnswerLost(answer) };
      },
      {
        before: 0,
        form: 'walked',
        mayBe: 'it may be there',
        about: 'a walk at noon',
        what: 'Walk',
        written: 'Twice round the pond',
      },
    );
  override render() {
    return null;
  }
}

const services = useServices();
beforeEach(() => {
  // This clears recorded calls but keeps implementations, so a `mockResolvedValue` from an earlier
  // test still holds until it is replaced.
  jest.clearAllMocks();
  // `save` is remembered under the name "a walk at noon", not under its screen, so without this
  // the next test's form would be asked about it.
  forgetUnanswered();
});

// The columns are what is pressed the second time, what the look finds, what the person answers,
// how many requests went out in all, and the result. In the second row "a" went out and "b" is
// pressed: the two differ, so the row found is marked as older.
test.each([
  ['found as it is now', 'a', 'row', false, 1, { status: 200, body: 'row' }],
  ['found as it was before', 'b', 'row', false, 1, { status: 200, body: 'row', isOlder: true }],
  ['not there', 'a', false, false, 2, { status: 200 }],
  ['nobody can tell, and the person says no', 'a', undefined, false, 1, undefined],
  ['nobody can tell, and the person says yes', 'a', undefined, true, 2, { status: 200 }],
])('sent again after a lost answer: %s', async (_case, next, found, agreed, sent, ended) => {
  const { screen } = await openScreen(Form);
  await services.next({ path: PATH, drop: true });
  await services.next({ path: PATH, body: true });
  expect(await act(() => screen.once('a'))).toMatchObject({ status: 0 });
  // Set only after the first try, because `sendOnce` also looks right after a lost answer. A row
  // found there would settle the first try with 200 instead of the status 0 expected above.
  screen.look.mockResolvedValue(found);
  jest.mocked(confirm).mockResolvedValue(agreed);
  const again = await act(() => screen.once(next));
  if (ended) expect(again).toMatchObject(ended);
  else expect(again).toBeUndefined();
  // What went out is looked for, not what the form holds by now.
  expect(screen.look).toHaveBeenLastCalledWith('a');
  // A plain `false` needs no question here, since the first try is over: the request goes out
  // again by itself. Only `undefined` leaves it to the person.
  expect(confirm).toHaveBeenCalledTimes(found === undefined ? 1 : 0);
  expect(await services.requests(PATH)).toHaveLength(sent);
});

test('whoever has signed in during the look sends nothing', async () => {
  const { screen } = await openScreen(Form);
  await services.next({ path: PATH, drop: true });
  await act(() => screen.once('a'));
  // The token changes inside the look, whose `false` would normally let the request go out. The
  // session is compared before that result is used, so the second press ends with nothing.
  screen.look.mockImplementation(async () => {
    await storeToken('Bearer T-owner');
    return false;
  });
  expect(await act(() => screen.once('a'))).toBeUndefined();
  expect(await services.requests(PATH)).toHaveLength(1);
});

test('another form asks, too, before it sends the same again; after the next sign-in nobody does', async () => {
  const first = await openScreen(Form);
  await services.next({ path: PATH, drop: true });
  await act(first.screen.save);
  first.close();
  const { screen } = await openScreen(Form);
  jest.mocked(confirm).mockResolvedValue(false);
  await act(screen.save);
  // The first try is over, so there is no late answer to wait for: `until` is undefined, which
  // this matcher treats as equal to an empty object.
  expect(confirm).toHaveBeenCalledWith('Send it again?', expect.stringContaining('it may be there'), {});
  expect(await services.requests(PATH)).toHaveLength(1);
  // `confirm` would still answer no, so a second request can only mean that the question was not
  // asked.
  forgetUnanswered();
  await act(screen.save);
  expect(await services.requests(PATH)).toHaveLength(2);
});

test('what never left is told as that, and what may have arrived before it stays remembered', async () => {
  const { screen } = await openScreen(Form);
  // The message is read while the saving window is still open, and the window is then closed for
  // the next press.
  const press = async () => {
    await act(screen.save);
    const { successMsg } = screen.state;
    act(screen.closeSaving);
    return successMsg;
  };
  const offline = jest.spyOn(NetInfo, 'fetch').mockResolvedValue({ isConnected: false } as never);
  // The second round matters: had the first offline try been remembered, `confirm` would have been
  // called by now.
  for (let tries = 0; tries < 2; tries += 1) {
    await services.next({ path: PATH, drop: true });
    expect(await press()).toBe('You are offline. Nothing was sent.');
  }
  expect(confirm).not.toHaveBeenCalled();

  offline.mockResolvedValue({ isConnected: true } as never);
  await services.next({ path: PATH, drop: true });
  expect(await press()).toMatch('It may already be there');
  jest.mocked(confirm).mockResolvedValue(true);
  offline.mockResolvedValue({ isConnected: false } as never);
  await services.next({ path: PATH, drop: true });
  // The try before that one did leave.
  expect(await press()).toMatch('It may already be there');
  offline.mockRestore();
  jest.mocked(confirm).mockResolvedValue(false);
  await press();
  // The two questions belong to the last two presses. Both follow the one try that left while
  // online, and the offline try between them did not wipe it out.
  expect(confirm).toHaveBeenCalledTimes(2);
  // Two offline tries, one online and one more offline were recorded by the local services; the
  // fifth press stopped at the question.
  expect(await services.requests(PATH)).toHaveLength(4);
});

test.each(['save', 'once'] as const)('an open question sends nothing for whoever has signed in (%s)', async (way) => {
  const { screen } = await openScreen(Form);
  const press = () => (way === 'save' ? screen.save() : screen.once('a'));
  await services.next({ path: PATH, held: true, body: true });
  act(() => void press());
  await services.asked(PATH);
  if (way === 'save') act(screen.closeSaving);
  // The question stays open until the first answer arrives, like a dialog in which nobody presses
  // a button.
  jest.mocked(confirm).mockImplementationOnce((_title, _text, { until } = {}) => until as Promise<never>);
  let again!: Promise<unknown>;
  act(() => void (again = press()));
  // The question has to be open before the token changes: `askToRepeat` reads its session just
  // before asking, and a token stored earlier would count as its own.
  await waitFor(() => expect(confirm).toHaveBeenCalled());
  await storeToken('Bearer T-owner');
  await services.release();
  expect(await act(() => again)).toBeUndefined();
  expect(await services.requests(PATH)).toHaveLength(1);
});

test('what is still under way is asked about, though the server doesn’t have it yet', async () => {
  const { screen } = await openScreen(Form);
  // A `false` from the look isn't enough while the first request is held: it is not over yet, so
  // the person is asked all the same.
  screen.look.mockResolvedValue(false);
  await services.next({ path: PATH, held: true, body: true });
  const first = screen.once('a');
  await services.asked(PATH);
  jest.mocked(confirm).mockResolvedValue(false);
  expect(await act(() => screen.once('a'))).toBeUndefined();
  await act(services.release);
  await first;
  expect(await services.requests(PATH)).toHaveLength(1);
});

test('the question closes when the answer comes: what was refused goes out, what was stored does not', async () => {
  // After 500 the question closes with leave to send, and the second queued answer is used. After
  // 200 the stored answer counts for the second press as well, so one request is enough. Both
  // rounds therefore end in success.
  for (const [status, sent] of [
    [500, 2],
    [200, 1],
  ]) {
    const { screen, close } = await openScreen(Form);
    // Requests are counted for each round, so those of the round before must go.
    await services.forget();
    await services.next({ path: PATH, held: true, status, body: true });
    await services.next({ path: PATH, body: true });
    act(() => void screen.save());
    await services.asked(PATH);
    act(screen.closeSaving);
    jest.mocked(confirm).mockImplementationOnce((_title, _text, { until } = {}) => until as Promise<never>);
    let again!: Promise<Ended>;
    act(() => void (again = screen.save()));
    await services.release();
    expect(await act(() => again)).toEqual({ success: true });
    expect(await services.requests(PATH)).toHaveLength(sent);
    close();
  }
});

test.each([
  [200, 1, { isOlder: true, sent: 'a' }],
  [500, 2, { isOlder: undefined, sent: 'b' }],
])('where nobody can look, the first answer decides as well: after %i there are %i', async (status, sent, ended) => {
  const { screen } = await openScreen(Form);
  await services.next({ path: PATH, held: true, status, body: true });
  await services.next({ path: PATH, body: true });
  const first = screen.once('a');
  await services.asked(PATH);
  // With `look` giving `undefined`, the second press waits on the first answer. A 200 comes back
  // as "a", marked older than the "b" now pressed; a 500 lets "b" go out.
  jest.mocked(confirm).mockImplementationOnce((_title, _text, { until } = {}) => until as Promise<never>);
  const again = screen.once('b');
  await act(services.release);
  // `toMatchObject` wants an expected key to be present even when its value is undefined, and a
  // freshly sent result has no `isOlder`; the spread fills it in.
  expect({ isOlder: undefined, ...(await again) }).toMatchObject({ status: 200, ...ended });
  // One of the two tells colleagues what is there.
  expect((await first)?.status).toBe(status === 200 ? undefined : 500);
  expect(await services.requests(PATH)).toHaveLength(sent);
});

/** The screen is left while its save is under way. */
async function leaveWhileSaving(answer: { status?: number; drop?: boolean }) {
  const { screen, close } = await openScreen(Form);
  await services.next({ path: PATH, held: true, ...answer });
  const saving = screen.save();
  await services.asked(PATH);
  // The order counts: the request has arrived, the screen closes, and only then is the answer let
  // go, so it finds no form to show it.
  close();
  await services.release();
  await saving;
}

test('what was written on a screen that has closed is offered to be sent again', async () => {
  await leaveWhileSaving({ status: 500 });
  const offer = jest.mocked(alertDialog);
  await waitFor(() =>
    expect(offer).toHaveBeenCalledWith('"Walk" has not been saved', 'Twice round the pond', expect.anything()),
  );
  await services.next({ path: PATH, body: true });
  // The third argument holds the buttons, and the second of them sends the same again. After a
  // refusal it does so at once, without a look.
  offer.mock.lastCall?.[2]?.[1].onPress?.();
  await waitFor(() => expect(showMessage).toHaveBeenCalledWith(expect.objectContaining({ type: 'success' })));
  expect(await services.requests(PATH)).toHaveLength(2);
});

test('after a lost answer people can look first: the question comes back, but not for the next person', async () => {
  await leaveWhileSaving({ drop: true });
  const offer = jest.mocked(alertDialog);
  await waitFor(() => expect(offer).toHaveBeenCalledTimes(1));
  const look = () => {
    // The newest offer is read on each call, so the second `look` presses the button of the
    // question that came back.
    const button = offer.mock.lastCall?.[2]?.[1];
    expect(button?.text).toBe('Look first');
    button?.onPress?.();
  };
  // Fake time starts before the button is pressed, so the wait it begins can be stepped through:
  // nothing at 19 seconds, the question again at 20.
  jest.useFakeTimers();
  look();
  await jest.advanceTimersByTimeAsync(19_000);
  expect(offer).toHaveBeenCalledTimes(1);
  await jest.advanceTimersByTimeAsync(1_000);
  expect(offer).toHaveBeenCalledTimes(2);
  look();
  await storeToken('Bearer T-owner');
  // The full 20 seconds pass again, but under another token, so the count stays at two. The async
  // form also lets promises such as the token read finish between timers.
  await jest.advanceTimersByTimeAsync(20_000);
  // Real timers return before the last check, so a failure there can't leave fake ones to later
  // tests.
  jest.useRealTimers();
  expect(offer).toHaveBeenCalledTimes(2);
});
