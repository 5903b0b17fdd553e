/*
 * Tests the staff field from the outside: it is drawn with three rows, opened by its button, and
 * then rows, "Back", "Done" or the search are used. The callback's calls show what a form would
 * receive, and the closed field's text shows what the user would see. Single choice is found by
 * the role radio and several choices by checkbox, so the helpers take or assume a role.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { draw } from '../../../testing/draw';
import { type PickRow, SelectStaffFeild } from './SelectStaffFeild';

// A list draws further rows by a timer, for which no test here waits.
beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const rows: PickRow[] = [
  { id: 1, text: 'Nurse', lastName: 'Raman', firstName: 'Priya', isActive: true },
  { id: 2, text: 'Lead Nurse', lastName: 'Kern', firstName: 'Tobias', isActive: true },
  { id: 3, text: 'Direct Care', lastName: 'Marsh', firstName: 'Colin', isActive: false },
];

/**
 * Settings are spread last and so replace the defaults, which are several choices with nothing
 * held.
 */
const open = (settings: Partial<Parameters<typeof SelectStaffFeild>[0]> = {}) => {
  const onClose = jest.fn();
  draw(
    <SelectStaffFeild
      data={rows}
      selctedData={[]}
      title="Staff"
      placeHolderText="Select"
      onClose={onClose}
      {...settings}
    />,
  );
  // Without a name this query fails on a second match, so the closed field must be the sole button
  // at this point.
  fireEvent.press(screen.getByRole('button'));
  return onClose;
};
const shown = () => screen.queryAllByRole('checkbox').map(({ props }) => props.accessibilityLabel);
const tap = (name: string, role = 'checkbox') => fireEvent.press(screen.getByRole(role, { name }));
const ids = (onClose: jest.Mock) => onClose.mock.calls.map(([chosen]) => chosen.map(({ id }: PickRow) => id));

test('one choice closes the list, and the next opening marks nothing', () => {
  const onClose = open({ singleSelect: true });
  tap('Nurse', 'radio');
  expect(ids(onClose)).toEqual([[1]]);
  fireEvent.press(screen.getByRole('button', { name: 'Staff, Nurse' }));
  // The pick lives on as the field's text while the marked selection is emptied, so no radio is
  // checked.
  expect(screen.queryAllByRole('radio', { checked: true })).toEqual([]);
  fireEvent.press(screen.getByRole('button', { name: 'Back' }));
  // Leaving by the arrow hands back an empty list and also drops the text of the earlier pick.
  expect(ids(onClose)).toEqual([[1], []]);
  expect(screen.getByText('Select')).toBeOnTheScreen();
});

test('the field shows whom its form holds, also after other answers, a late name and a cleared choice', () => {
  const field = (held: PickRow[], onClose = jest.fn()) => (
    <SelectStaffFeild
      singleSelect
      data={rows}
      selctedData={held}
      title="Staff"
      placeHolderText="Select"
      onClose={onClose}
    />
  );
  const { redraw } = draw(field([{ id: 1 }]));
  // An id without any name has nothing to show, so the prompt stays until the same id comes with
  // its text.
  expect(screen.getByText('Select')).toBeOnTheScreen();
  redraw(field([rows[0]]));
  fireEvent.press(screen.getByRole('button', { name: 'Staff, Nurse' }));
  tap('Lead Nurse', 'radio');
  // The form answers with the row just picked here. The ids match, so the field keeps its text and
  // still marks nothing.
  redraw(field([rows[1]]));
  fireEvent.press(screen.getByRole('button', { name: 'Staff, Lead Nurse' }));
  expect(screen.queryAllByRole('radio', { checked: true })).toEqual([]);
  fireEvent.press(screen.getByRole('button', { name: 'Back' }));
  redraw(field([]));
  expect(screen.getByText('Select')).toBeOnTheScreen();
  redraw(field([rows[2]]));
  expect(screen.getByText('Direct Care')).toBeOnTheScreen();
});

test('several choices are handed back with "Done", in the order of the list', () => {
  const onClose = open();
  for (const name of ['Direct Care', 'Nurse', 'Lead Nurse']) tap(name);
  fireEvent.press(screen.getByRole('button', { name: 'Remove Lead Nurse' }));
  expect(onClose).not.toHaveBeenCalled();
  fireEvent.press(screen.getByRole('button', { name: 'Done' }));
  // Tapped as 3, 1, 2 and with 2 removed, the rows come back as 1, 3.
  expect(ids(onClose)).toEqual([[1, 3]]);
});

test('the search finds beginnings of words; inactive rows can be left out', () => {
  open({ activeOnly: true });
  expect(shown()).toEqual(['Nurse', 'Lead Nurse']);
  const search = screen.getByPlaceholderText('Search ...');
  fireEvent.changeText(search, 'nur');
  // Matches are ordered by last name here: Kern, the Lead Nurse, comes before Raman, the Nurse.
  expect(shown()).toEqual(['Lead Nurse', 'Nurse']);
  fireEvent.changeText(search, 'urse');
  expect(shown()).toEqual([]);
  // A lone bracket is no valid regular expression; as a search text it has to find nothing rather
  // than throw.
  fireEvent.changeText(search, '(');
  expect(shown()).toEqual([]);
});
