/*
 * Drives the single-choice field as a user would: it is drawn closed, its button opens the sheet,
 * and a row or "Close" is pressed. The checks look at what reached the callback and whether the
 * sheet's header is gone.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { draw } from '../../../testing/draw';
import { SelectSingleItemModal } from './SelectSingleItemModal';

const field = (items: (object | string | null)[], pick = jest.fn()) => {
  draw(
    <SelectSingleItemModal
      placeholderText="Choose"
      modalHeaderText="Reasons"
      listOfItem={items}
      labelKey="title"
      onPressAction={pick}
    />,
  );
  fireEvent.press(screen.getByRole('button', { name: 'Reasons, Choose' }));
  return pick;
};

test.each([
  ['a record by its label', { title: 'Absent', id: 13 }, 'Absent'],
  ['a plain text', 'Refused', 'Refused'],
])('%s is handed back whole, and the sheet closes', (_case, item, label) => {
  const pick = field([item]);
  fireEvent.press(screen.getByText(label));
  // One call with one argument: a record comes back with its `id`, not just as the label that was
  // pressed.
  expect(pick.mock.calls).toEqual([[item]]);
  expect(screen.queryByText('Reasons')).toBeNull();
});

test('a record without a label leaves an empty row that can be chosen; "Close" hands back nothing', () => {
  const unnamed = { id: 1 };
  const pick = field([unnamed]);
  fireEvent.press(screen.getByRole('button', { name: 'Close' }));
  expect(pick).not.toHaveBeenCalled();
  fireEvent.press(screen.getByRole('button', { name: 'Reasons, Choose' }));
  // An empty label gives no text to search for, so the row is found by position, as the last
  // button drawn.
  fireEvent.press(screen.getAllByRole('button').at(-1)!);
  expect(pick.mock.calls).toEqual([[unnamed]]);
});
