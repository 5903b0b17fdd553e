/*
 * Checks the window for progress and results, both directly and through two of its wrappers: which
 * words and buttons a mix of props brings up, which callback a button calls, and when a missing
 * answer opens a way out. The last test runs on fake timers, so the half minute passes at once.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { draw } from '../../../testing/draw';
import { Commonloaderwithmsgcomponent, Loaderwithmsgcomponent, ResultModal } from './ResultModal';

/**
 * The labels in the order drawn. An empty list means that the window offers no way out, or that
 * there is no window.
 */
const buttons = () => screen.queryAllByRole('button').map((button) => button.props.accessibilityLabel);

// Each row holds a name, the props, the texts expected and the buttons expected. `errorMsg` alone
// still counts as working, because the stage looks for an outcome first and only then asks whether
// it failed.
test.each([
  ['working', { loaderMsg: 'Saving' }, ['Saving'], []],
  ['an error without an outcome is still working', { errorMsg: true, loaderMsg: 'Saving' }, ['Saving'], []],
  ['done', { showMsg: 'Success', loaderMsg: 'Saving' }, ['Success'], ['Done']],
  ['done without words', { showMsg: true }, [], ['Done']],
  ['failed', { showMsg: 'No shift today', errorMsg: true }, ['No shift today'], ['Close']],
  ['failed without words', { showMsg: true, errorMsg: true }, ['Something went wrong, try again.'], ['Close']],
])('%s', (_case, props, texts, shownButtons) => {
  // `closeLoader` is left out, so the late message can't come up here; `closeLoaderSuccess` is
  // needed for a success to show its button.
  const shown = { ...props, closeLoaderSuccess: jest.fn() };
  const { redraw } = draw(<Commonloaderwithmsgcomponent {...shown} />);
  // Without `showLoaderOverall` the window stays closed, even when an outcome is set.
  expect(buttons()).toEqual([]);
  redraw(<Commonloaderwithmsgcomponent showLoaderOverall {...shown} />);
  texts.forEach((text) => expect(screen.getByText(text)).toBeOnTheScreen());
  // Counts every text that isn't empty, button titles included, so an unexpected message fails the
  // row. "Success" with its "Done" makes 2.
  expect(screen.queryAllByText(/./)).toHaveLength(texts.length + shownButtons.length);
  expect(buttons()).toEqual(shownButtons);
});

test('each button calls its own operation, and nothing closes the window by itself', () => {
  const close = jest.fn();
  const done = jest.fn();
  const result = (errorMsg: boolean) => (
    <Loaderwithmsgcomponent
      showLoaderOverall
      checkinMsg="Checked in"
      errorMsg={errorMsg}
      location={{ currentLocation: '12 Elm Street' }}
      closeLoader={close}
      closeLoaderSuccess={done}
    />
  );
  const { redraw } = draw(result(false));
  expect(screen.getByText('12 Elm Street')).toBeOnTheScreen();
  // `ResultModal` gives its layer no `onClose`, so this tap has nothing to call and neither count
  // moves. The backdrop is hidden from screen readers, and the query has to ask for hidden
  // elements.
  fireEvent.press(screen.getByTestId('backdrop', { includeHiddenElements: true }));
  fireEvent.press(screen.getByRole('button', { name: 'Done' }));
  expect([close.mock.calls.length, done.mock.calls.length]).toEqual([0, 1]);
  redraw(result(true));
  // The address is passed as `extra`, which is drawn for a success only.
  expect(screen.queryByText('12 Elm Street')).toBeNull();
  fireEvent.press(screen.getByRole('button', { name: 'Close' }));
  expect([close.mock.calls.length, done.mock.calls.length]).toEqual([1, 1]);
});

test('after half a minute without an answer the way back to the form opens, unless files are under way', () => {
  jest.useFakeTimers();
  const close = jest.fn();
  const window = (settings: object) => <ResultModal open working="Saving" onClose={close} {...settings} />;
  const { redraw } = draw(window({ sendsFiles: true }));
  // Twice the waiting time, and still no button: `sendsFiles` keeps the wait from starting.
  act(() => void jest.advanceTimersByTime(60_000));
  expect(buttons()).toEqual([]);
  redraw(window({}));
  // The wait begins with the redraw above, and the 60 seconds before it don't count: nothing after
  // 29 seconds, the way out after 30.
  act(() => void jest.advanceTimersByTime(29_000));
  expect(buttons()).toEqual([]);
  act(() => void jest.advanceTimersByTime(1_000));
  expect(screen.getByText(/^No answer yet. It may have been saved/)).toBeOnTheScreen();
  fireEvent.press(screen.getByRole('button', { name: 'Close' }));
  expect(close).toHaveBeenCalledTimes(1);
  // The next save waits its own half minute.
  redraw(window({ open: false }));
  redraw(window({}));
  expect(buttons()).toEqual([]);
  jest.useRealTimers();
});
