/*
 * Takes one lazily loaded screen through two failures in turn, a failed load and then a throw
 * while drawing, and checks that either can be retried and that Back still works.
 */
import { fireEvent, screen as drawn, waitFor } from '@testing-library/react-native';
import { Text } from 'react-native';
import { draw } from '../../testing/draw';
import type { ShellScreenProps } from '../navigation';
import { lazyScreen } from './lazyScreen';

test('a screen that can’t be read or drawn can be tried again, or left', async () => {
  // Both failures are provoked on purpose; muting the console keeps their reports out of the test
  // output.
  jest.spyOn(console, 'log').mockImplementation(() => {});
  jest.spyOn(console, 'error').mockImplementation(() => {});
  let isOdd = true;
  const Odd = () => {
    if (isOdd) throw new Error('an odd record');
    return <Text>Here</Text>;
  };
  // Rejects the first call only; the one made by the first retry delivers Odd.
  const load = jest.fn().mockRejectedValueOnce(new Error('offline')).mockResolvedValue(Odd);
  const Screen = lazyScreen(load);
  const goBack = jest.fn();
  draw(<Screen {...({ navigation: { goBack } } as unknown as ShellScreenProps)} />);
  fireEvent.press(await drawn.findByText('Try again'));
  await waitFor(() => expect(load).toHaveBeenCalledTimes(2));
  fireEvent.press(await drawn.findByLabelText('Back'));
  expect(goBack).toHaveBeenCalledTimes(1);
  // Odd is loaded by now, so the last retry only has to draw it again.
  isOdd = false;
  fireEvent.press(drawn.getByText('Try again'));
  await drawn.findByText('Here');
});
