/*
 * Draws a row with two actions while a screen reader is reported as on, and checks that the choice
 * made in the action sheet runs the matching action.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { AccessibilityInfo, Text } from 'react-native';
import { draw } from '../../../testing/draw';
import { actionSheet } from '../over/dialogs';
import { SwipeRow } from './SwipeRow';

// Resolves to 1, the index of the second option, so Undo has to run and not Edit.
jest.mock('../over/dialogs', () => ({ actionSheet: jest.fn(async () => 1) }));

test('a screen reader finds what others reach by a swipe', async () => {
  jest.spyOn(AccessibilityInfo, 'isScreenReaderEnabled').mockResolvedValue(true);
  const undo = jest.fn();
  draw(
    <SwipeRow
      actions={[
        { title: 'Edit', onPress: () => {} },
        { title: 'Undo', onPress: undo },
      ]}
    >
      <Text>Breakfast</Text>
    </SwipeRow>,
  );
  fireEvent.press(await screen.findByRole('button', { name: 'Row actions' }));
  // The action runs only after the sheet's promise has settled; this wait gives it time to.
  await screen.findByText('Breakfast');
  expect(actionSheet).toHaveBeenCalledWith({ options: ['Edit', 'Undo'] });
  expect(undo).toHaveBeenCalledTimes(1);
});
