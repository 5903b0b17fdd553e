/*
 * Runs the three pickers as whole screens against prepared server answers and checks what they
 * hand back to the form. Each test sets up any special answer before it opens the screen, because
 * the screens start loading as soon as they mount.
 */
import { fireEvent, screen as seen, waitFor } from '@testing-library/react-native';
import { alertDialog } from '../../core/ui/over/dialogs';
import { openScreen } from '../../testing/probe';
import { useServices } from '../../testing/services';
import AddTypeOfIncidents from './AddTypeOfIncidents';
import SelectIndividualsInvolved from './SelectIndividualsInvolved';
import SelectStaffPresent from './SelectStaffPresent';

jest.mock('../../core/ui/over/dialogs');

const services = useServices();
/**
 * `findByRole` waits for the row to appear, so the tests need no separate wait for the lists to
 * load.
 */
const tap = async (name: string) => fireEvent.press(await seen.findByRole('checkbox', { name }));
const done = async () => fireEvent.press(await seen.findByRole('button', { name: 'Done' }));

test('an agency that wants one person a report gets one', async () => {
  const returnData = jest.fn();
  await services.next({ path: '/main/api/facility/get-settings', body: { irSelectMultiResidents: 1 } });
  await openScreen(SelectIndividualsInvolved, {}, { returnData });
  await tap('Lee, Grace');
  await tap('Solberg, Henrik');
  // Henrik's tap is refused while Grace is chosen. Only after her removal does the same tap count,
  // which is why he alone is handed back.
  expect(alertDialog).toHaveBeenLastCalledWith('One Resident is allowed.');
  fireEvent.press(seen.getByRole('button', { name: 'Remove Lee, Grace' }));
  await tap('Solberg, Henrik');
  await done();
  const henrik = { residentId: 15, checked: true, name: 'Solberg, Henrik' };
  expect(returnData.mock.calls).toEqual([['individualsInvolved', [henrik]]]);
});

test('staff who have left are told apart, and listed only when asked for', async () => {
  const returnData = jest.fn();
  const gone = { id: 90, checked: true, name: 'Somebody Else', act: false };
  await openScreen(SelectStaffPresent, {}, { returnData, selectedStaff: [gone] });
  await tap('Kern, Tobias');
  // Two people are selected here but one box is ticked: the one who has left is not among the
  // rows. The `true` expected at the end comes from that unlisted person.
  expect(seen.queryAllByRole('checkbox', { checked: true })).toHaveLength(1);
  await done();
  expect(returnData.mock.lastCall).toEqual(['stafPresent', [gone, expect.objectContaining({ id: 13 })], true]);
});

test('types that failed to load are not said to be none, and what was chosen stays', async () => {
  const returnData = jest.fn();
  const fall = { value: 3, text: 'Fall', selected: true };
  await services.next({ path: '/main/api/IR/facilitytype/0', status: 500 });
  await openScreen(AddTypeOfIncidents, {}, { returnData, selectedTypes: [fall] });
  await seen.findByText('Try again');
  // A failed load leaves the list as empty as a real lack of types does, so the two messages must
  // be told apart.
  expect(seen.queryByText('No incident types found.')).toBeNull();
  await done();
  expect(returnData.mock.lastCall).toEqual(['typeOfIncidents', [fall]]);

  // Loading again must not touch the selection: 'Fall', passed in at the start, is still first
  // when 'Wrong dose' joins it.
  fireEvent.press(seen.getByText('Try again'));
  fireEvent.press(await seen.findByRole('tab', { name: 'Medication' }));
  await tap('Wrong dose');
  await done();
  const wrongDose = { value: 22, selected: true, text: 'Wrong dose', medicationFieldVisibility: 1 };
  expect(returnData.mock.lastCall).toEqual(['typeOfIncidents', [fall, { ...wrongDose, staffResponsibleVisiblity: 1 }]]);
  // Exactly two requests, both for list 0: the failed one and the retry. A third would mean that a
  // change of state had started a load by itself.
  expect((await services.requests('/IR/facilitytype/')).map(({ path }) => path.at(-1))).toEqual(['0', '0']);
});

test('whoever may not add to the reporting centre chooses from a list of their own', async () => {
  await services.next({ path: '/auth/api/permissions', body: { 203: 'rw' } });
  await openScreen(AddTypeOfIncidents);
  // Waiting for a group first gives the next check its meaning, since the text would also be
  // absent while the list is loading.
  await waitFor(() => expect(seen.getByRole('tab', { name: 'Injury' })).toBeOnTheScreen());
  expect(seen.queryByText('State reportable')).toBeNull();
});
