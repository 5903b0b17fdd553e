/*
 * Lets the first load of a widget fail inside a form, retries it, and checks that the text field
 * beside it is still there.
 */
import { fireEvent, screen as seen } from '@testing-library/react-native';
import { Text, TextInput } from 'react-native';
import { draw } from '../../testing/draw';
import { onDemand } from './onDemand';

test('a widget that does not come leaves the form round it as it is, and can be asked for again', async () => {
  jest.spyOn(console, 'log').mockImplementation(() => {});
  // Fails once, then gives Text as the widget.
  const load = jest.fn().mockRejectedValueOnce(new Error('offline')).mockResolvedValue(Text);
  const Widget = onDemand<{ children: string }>(load);
  draw(
    <>
      <TextInput aria-label="Note" />
      <Widget>Left arm</Widget>
      <Widget>Right arm</Widget>
    </>,
  );
  // Both places offer a retry; only the first is pressed.
  fireEvent.press((await seen.findAllByText('Try again'))[0]);
  await seen.findByText('Left arm');
  expect(seen.getByText('Right arm')).toBeOnTheScreen();
  expect(seen.getByLabelText('Note')).toBeOnTheScreen();
  // One failed load and one retry, though two widgets are drawn: they share the code, so the retry
  // fills both.
  expect(load).toHaveBeenCalledTimes(2);
});
