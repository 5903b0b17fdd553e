/*
 * Checks that the picker for the responsible staff member holds one person at a time, and that it
 * reports under its own field name instead of the one it inherits.
 */
import { act, fireEvent, screen as seen } from '@testing-library/react-native';
import { alertDialog } from '../../core/ui/over/dialogs';
import { openScreen } from '../../testing/probe';
import { useServices } from '../../testing/services';
import SelectStaffResponsibleError from './SelectStaffResponsibleError';

jest.mock('../../core/ui/over/dialogs');
const services = useServices();

test('one staff member is named, and another only after the first is taken back', async () => {
  const returnData = jest.fn();
  const jasmin = { id: 88, checked: true, name: 'Torres, Jasmin', act: true };
  const { close } = await openScreen(SelectStaffResponsibleError, {}, { selectedStaff: [jasmin], returnData });
  await services.answered('/api/user/list/short');
  // This tap must only raise the warning. Had it replaced Jasmin, there would be no tag of hers
  // left to remove in the next step.
  act(() => fireEvent.press(seen.getByLabelText('Marsh, Colin')));
  expect(alertDialog).toHaveBeenCalledWith('Warning', 'One Staff is allowed.');
  act(() => fireEvent.press(seen.getByLabelText('Remove Torres, Jasmin')));
  act(() => fireEvent.press(seen.getByLabelText('Marsh, Colin')));
  act(() => fireEvent.press(seen.getByText('Done')));
  close();
  expect(returnData.mock.calls).toEqual([
    ['stafPresentResonsibleError', [{ id: 16, checked: true, name: 'Marsh, Colin', act: true }], false],
  ]);
});
