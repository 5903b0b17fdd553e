import { fireEvent, screen } from '@testing-library/react-native';
import { draw } from '../../../testing/draw';
import { Commonloaderwithmsgcomponent, Loaderwithmsgcomponent } from './ResultModal';

const buttons = () => screen.queryAllByRole('button').map((button) => button.props.accessibilityLabel);

test.each([
  ['working', { loaderMsg: 'Saving' }, ['Saving'], []],
  ['an error without an outcome is still working', { errorMsg: true, loaderMsg: 'Saving' }, ['Saving'], []],
  ['done', { showMsg: 'Success', loaderMsg: 'Saving' }, ['Success'], ['Done']],
  ['done without words', { showMsg: true }, [], ['Done']],
  ['failed', { showMsg: 'No shift today', errorMsg: true }, ['No shift today'], ['Close']],
  ['failed without words', { showMsg: true, errorMsg: true }, ['Something went wrong, try again.'], ['Close']],
])('%s', (_case, props, texts, shownButtons) => {
  const { redraw } = draw(<Commonloaderwithmsgcomponent {...props} />);
  expect(buttons()).toEqual([]);
  redraw(<Commonloaderwithmsgcomponent showLoaderOverall {...props} />);
  texts.forEach((text) => expect(screen.getByText(text)).toBeOnTheScreen());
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
  fireEvent.press(screen.getByTestId('backdrop', { includeHiddenElements: true }));
  fireEvent.press(screen.getByRole('button', { name: 'Done' }));
  expect([close.mock.calls.length, done.mock.calls.length]).toEqual([0, 1]);
  redraw(result(true));
  expect(screen.queryByText('12 Elm Street')).toBeNull();
  fireEvent.press(screen.getByRole('button', { name: 'Close' }));
  expect([close.mock.calls.length, done.mock.calls.length]).toEqual([1, 1]);
});
