/*
 * Tests alerts, questions, menus, toasts and banners as a user meets them: each test draws the
 * app's frame, opens something by its function, then presses or lets time pass. The overlay list
 * and the record of open alerts live at module level and outlast a test, so each test has to leave
 * nothing open, and the timers are run out after it.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { ActionSheetIOS } from 'react-native';
import { draw } from '../../../testing/draw';
import { OptionMenu } from './OptionMenu';
import { showMessage } from './banner';
import { actionSheet, alertDialog, confirm, forgetAlerts, isAlertOpen, toast } from './dialogs';
import { Text } from '../basics/Text';
import { endSessionOverlays } from './overlays';

const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));

beforeEach(() => {
  jest.useFakeTimers();
});
// The waiting timers run while the clock is still the fake one, so toasts and banners close before
// the next test. After the switch to real timers they could no longer be run from here.
afterEach(() => {
  act(() => jest.runAllTimers());
  jest.useRealTimers();
});

test('an alert stays until it is answered, and runs the answer only', () => {
  draw();
  const answers: string[] = [];
  act(() =>
    alertDialog('Warning', 'Start time is required.', [
      { text: 'Cancel', onPress: () => answers.push('Cancel') },
      { text: 'Ok', onPress: () => answers.push('Ok') },
    ]),
  );
  // The alert isn't cancelable, so a press outside must change nothing.
  fireEvent.press(screen.getByTestId('backdrop', { includeHiddenElements: true }));
  expect(screen.getByText('Start time is required.')).toBeOnTheScreen();
  press('Ok');
  expect(answers).toEqual(['Ok']);
  expect(screen.queryByText('Warning')).toBeNull();
});

test('an alert that may be dismissed tells so, and is open until then', () => {
  draw();
  const dismissed = jest.fn();
  // The empty title draws no heading. The end is told by `onDismiss`, which also takes the alert
  // off the list of open ones.
  act(() => alertDialog('', 'Remove it?', [{ text: 'Yes' }], { cancelable: true, onDismiss: dismissed }));
  expect(isAlertOpen()).toBe(true);
  fireEvent.press(screen.getByTestId('backdrop', { includeHiddenElements: true }));
  expect(dismissed).toHaveBeenCalledTimes(1);
  expect(isAlertOpen()).toBe(false);
});

test('an alert that never told its end is forgotten, and a late end takes no other with it', () => {
  draw();
  act(() => alertDialog('Lost'));
  // Clears the record only; the card of "Lost" is still drawn, which is why two "OK" texts are
  // found below.
  forgetAlerts();
  expect(isAlertOpen()).toBe(false);
  act(() => alertDialog('Shown'));
  // The first "OK" belongs to "Lost". Its end removes an entry that is no longer listed, so
  // "Shown" must still count as open.
  fireEvent.press(screen.getAllByText('OK')[0]);
  expect(isAlertOpen()).toBe(true);
  fireEvent.press(screen.getByText('OK'));
  expect(isAlertOpen()).toBe(false);
});

test('two lists that fail at once warn once; the next failure warns again', () => {
  draw();
  const warn = () => act(() => alertDialog('Warning', 'Something went wrong'));
  // The second call finds equal words still open and returns, so a single press has to clear
  // everything. That press also forgets the words, and so the second round can warn again.
  const failTwice = () => {
    warn();
    warn();
    press('OK');
    expect([isAlertOpen(), screen.queryByText('Warning')]).toEqual([false, null]);
  };
  failTwice();
  failTwice();
});

test('the end of a session closes what names people, and leaves what tells why', async () => {
  draw();
  let picked: Promise<unknown> | undefined;
  // Three cases at once: an alert that goes, one marked to stay, and a menu whose promise has to
  // settle although nobody chose.
  act(() => {
    alertDialog('Undo the care of Grace Lee?');
    alertDialog('Access Blocked', '', [], { outlivesSession: true });
    picked = actionSheet({ title: 'Grace Lee', options: ['Edit'] });
  });
  act(endSessionOverlays);
  expect(screen.queryAllByText(/Grace Lee/)).toEqual([]);
  expect(await picked).toBeUndefined();
  // Finds its button by name, which works only because the other alert with an "OK" has gone.
  press('OK');
  expect([isAlertOpen(), screen.queryByText('Access Blocked')]).toEqual([false, null]);
});

test("the end of a session also closes an iPhone's own menu, but none that was answered", () => {
  // Takes the real module, past any mock, since this is about the phone's own menu; the two spies
  // stand in for the system's part.
  const { showMenu } = jest.requireActual<typeof import('./systemDialogs')>('./systemDialogs');
  const show = jest.spyOn(ActionSheetIOS, 'showActionSheetWithOptions').mockImplementation(() => {});
  const dismiss = jest.spyOn(ActionSheetIOS, 'dismissActionSheet').mockImplementation(() => {});
  const onClose = jest.fn();
  showMenu({ about: 'Grace Lee', options: ['Edit'], onClose });
  // Plays the system's answer: the second argument of the first call is the callback, and 0 is
  // "Edit". That answer takes the menu's entry off the overlay list, so the session's end finds
  // nothing to dismiss.
  show.mock.calls[0][1](0);
  endSessionOverlays();
  expect(dismiss).not.toHaveBeenCalled();
  showMenu({ about: 'Grace Lee', options: ['Edit'], onClose });
  endSessionOverlays();
  expect(dismiss).toHaveBeenCalledTimes(1);
  // One answer each: 0 for the menu that was chosen from, nothing for the one the session closed.
  expect(onClose.mock.calls).toEqual([[0], [undefined]]);
});

test('an alert that an answer opens is not closed with the first', () => {
  draw();
  // The answer opens "Second" while "First" is still ending. Each alert is taken off by its own
  // identity, so ending the first can't reach the second.
  act(() => alertDialog('First', '', [{ text: 'Next', onPress: () => alertDialog('Second') }]));
  press('Next');
  expect(screen.getByText('Second')).toBeOnTheScreen();
  press('OK');
});

test.each([
  ['Yes', true],
  ['Cancel', false],
])('a question answered with %s gives %s', async (button, expected) => {
  draw();
  let answer: Promise<boolean> | undefined;
  act(() => {
    answer = confirm('Delete', 'Are you sure want to delete?', { about: 'MR# 302' });
  });
  expect(screen.getByText('MR# 302')).toBeOnTheScreen();
  press(button);
  await expect(answer).resolves.toBe(expected);
});

test('a menu closed without a choice gives nothing', async () => {
  draw();
  let picked: Promise<number | undefined> | undefined;
  act(() => {
    picked = actionSheet({ title: 'Options', about: 'MR# 302', options: ['Edit', 'Delete'] });
  });
  expect(screen.getByText('MR# 302')).toBeOnTheScreen();
  fireEvent.press(screen.getByTestId('backdrop', { includeHiddenElements: true }));
  await expect(picked).resolves.toBeUndefined();
});

test('an option menu runs the chosen action; its last entry only closes', async () => {
  const edit = jest.fn();
  // Only "Edit" has an action. It is pressed last, so the check at the start of each round holds
  // for "Close" and "Hide" too.
  draw(<OptionMenu options={['Edit', 'Hide', 'Close']} actions={[edit]} customButton={<Text>…</Text>} />);
  for (const name of ['Close', 'Hide', 'Edit']) {
    expect(edit).not.toHaveBeenCalled();
    press('More options');
    // The async `act` lets promises settle before the menu is looked for again.
    await act(async () => fireEvent.press(screen.getByRole('menuitem', { name })));
    expect(screen.queryByRole('menuitem')).toBeNull();
  }
  expect(edit).toHaveBeenCalledTimes(1);
});

test.each([
  ['danger', '#DA291C'],
  ['warning', '#FDC309'],
  ['success', '#2BBD69'],
  [undefined, '#0B69FF'],
])('a banner of type %s is %s, and goes by itself', (type, backgroundColor) => {
  draw();
  act(() => showMessage({ message: 'Care Tracker', description: 'Saved', type }));
  expect(screen.getByRole('alert')).toHaveStyle({ backgroundColor });
  // The banner's default duration, as none is given.
  act(() => jest.advanceTimersByTime(5000));
  expect(screen.queryByText('Saved')).toBeNull();
});

test('a newer toast takes the place of the one before, for its full time', () => {
  draw();
  act(() => toast('Future Time Not Allowed.'));
  // The first toast would end at 3000 ms. The second starts at 2000 and is looked for at 4000:
  // past the first one's timer, which must not close it, and before its own end at 5000.
  act(() => jest.advanceTimersByTime(2000));
  act(() => toast('Past Time Not Allowed.'));
  expect(screen.queryByText('Future Time Not Allowed.')).toBeNull();
  act(() => jest.advanceTimersByTime(2000));
  expect(screen.getByText('Past Time Not Allowed.')).toBeOnTheScreen();
});
