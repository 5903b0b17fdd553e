/** Who gets a message. Nobody may come in, or fall out, unseen. */
import { act, fireEvent, screen as seen, waitFor } from '@testing-library/react-native';
import { showMessage } from '../../core/ui/over/banner';
import { openScreen } from '../../testing/probe';
import { useServices } from '../../testing/services';
import ChoiceList from './ChoiceList';
import MessageSelectPrograms from './MessageSelectPrograms';
import SelectRecipients from './SelectRecipients';
import UpdateRecipients from './UpdateRecipients';

// Jest's automatic mock takes the banner's place, so the tests can count and read messages without
// drawing them.
jest.mock('../../core/ui/over/banner');

const services = useServices();
// Forgets the calls of earlier tests; the checks for exactly one message would otherwise count
// those as well.
beforeEach(() => jest.clearAllMocks());

const FILTER = 'GetStaffListByLocation';
const priya = { id: 15, text: 'Priya Raman', role: 11 };
/**
 * This id is text while the others are numbers, yet the directory row must be recognised as
 * ticked.
 */
const colin = { id: '16', text: 'Colin Marsh', role: 3 };
const hanna = { id: 18, text: 'Hanna Lindqvist', role: 11 };
const nurses = { id: 8, Name: 'Nurses on call' };
const button = (name: string) => seen.getByRole('button', { name });
const tick = (name: string) => fireEvent.press(seen.getByRole('checkbox', { name }));
/**
 * Rows exist only once the directory has loaded, so a test waits for a known one before it ticks
 * anybody.
 */
const staffIsHere = () => waitFor(() => expect(seen.getByRole('checkbox', { name: 'Priya Raman' })).toBeOnTheScreen());

test('people are ticked by value, looked for by name, and handed back in the order of choice', async () => {
  const returnData = jest.fn();
  await openScreen(SelectRecipients, {}, { staffSelected: [colin, priya], returnData });
  await staffIsHere();
  expect(seen.getByRole('checkbox', { name: 'Colin Marsh' })).toBeChecked();
  // Petra has left the agency.
  expect(seen.queryByText('Petra Vance')).toBeNull();
  // "li" also occurs inside "Colin", but one row is expected, so matching anywhere in the name
  // would fail this check.
  fireEvent.changeText(seen.getByLabelText('Search staff'), 'li');
  expect(seen.getAllByRole('checkbox')).toHaveLength(1);
  tick('Hanna Lindqvist');
  fireEvent.changeText(seen.getByLabelText('Search staff'), '');
  tick('Colin Marsh');
  fireEvent.press(button('Done'));
  // From [colin, priya], Hanna is added at the end and the tap on Colin takes him out, which
  // leaves [priya, hanna]. The empty lists are the roles, groups and programs.
  expect(returnData.mock.calls).toEqual([[[priya, hanna], [], [], []]]);
});

test('a group replaces the people chosen before, and a mere look into it brings nobody back', async () => {
  const { screen } = await openScreen(SelectRecipients, {}, { staffSelected: [colin], isFilter: true });
  await staffIsHere();
  // Holding the answer back makes the time in between visible: Done has to be disabled while the
  // people may still be replaced.
  await services.next({ path: `/main/api/staff/${FILTER}`, held: true });
  act(() => screen.groupsReturn([nurses]));
  await services.asked(FILTER);
  expect(button('Done')).toBeDisabled();
  await act(() => services.release());
  await waitFor(() => expect(button('Done')).toBeEnabled());
  // Colin is gone: the people found take the place of those chosen, they do not join them.
  expect(screen.state.staffSelected).toEqual([priya, hanna]);
  expect(await services.bodies(FILTER)).toEqual([{ GroupIds: [8], RoleIds: [], ProgramIds: [] }]);

  tick('Hanna Lindqvist');
  // A new object with the same id, as a look into the picker would return it. No look-up may
  // start, or Hanna, who was just unticked, would be back.
  await act(async () => screen.groupsReturn([{ ...nurses }]));
  expect(screen.state.staffSelected).toEqual([priya]);
  // Removing the last filter sends no request and leaves the people alone, so the count below
  // stays at one.
  await act(async () => screen.groupsReturn([]));
  expect(await services.requests(FILTER)).toHaveLength(1);
  expect(screen.state.staffSelected).toEqual([priya]);
});

test('after a failed look-up the people are as they were, and the same group asks again', async () => {
  const { screen } = await openScreen(SelectRecipients, {}, { staffSelected: [colin], isFilter: true });
  await staffIsHere();
  await services.next({ path: `/main/api/staff/${FILTER}`, status: 500 });
  act(() => screen.groupsReturn([nurses]));
  await waitFor(() => expect(showMessage).toHaveBeenCalledTimes(1));
  await waitFor(() => expect(button('Done')).toBeEnabled());
  expect(screen.state.staffSelected).toEqual([colin]);
  // The same choice would normally be ignored as unchanged; only the failure before it lets this
  // one ask again.
  act(() => screen.groupsReturn([nurses]));
  await waitFor(() => expect(screen.state.staffSelected).toEqual([priya, hanna]));
});

test('a group in which nobody is left changes no recipient, and says so', async () => {
  const { screen } = await openScreen(SelectRecipients, {}, { staffSelected: [colin], isFilter: true });
  await staffIsHere();
  // An empty list is a successful answer, so a warning is expected here and the recipients stay.
  await services.next({ path: `/main/api/staff/${FILTER}`, body: [] });
  act(() => screen.groupsReturn([nurses]));
  await waitFor(() => expect(showMessage).toHaveBeenCalledWith(expect.objectContaining({ type: 'warning' })));
  expect(screen.state.staffSelected).toEqual([colin]);
});

test('of two look-ups only the newer one counts', async () => {
  const { screen } = await openScreen(SelectRecipients, {}, { isFilter: true });
  await staffIsHere();
  // Only the first look-up is held. The second overtakes it, and the nurses arrive last, when they
  // must not count any more.
  await services.next({ path: `/main/api/staff/${FILTER}`, held: true });
  act(() => screen.groupsReturn([nurses]));
  await services.asked(FILTER);
  act(() => screen.groupsReturn([{ id: 7, Name: 'Maple House evenings' }]));
  // Checked twice: when the newer answer is in, and again after the older one has arrived.
  const evenings = () => expect(screen.state.staffSelected.map(({ id }) => id)).toEqual([12, 13, 19]);
  await waitFor(evenings);
  await act(() => services.release());
  // Without waiting for both answers, the last check could pass merely because the older one was
  // still on its way.
  await services.answered(FILTER, 2);
  evenings();
});

test.each([
  ['MessageSelectGroup', 'selectedGroup', 'Maple House evenings', { id: 7, Name: 'Maple House evenings' }],
  ['MessageSelectRole', 'selectedRole', 'Nurse', { id: 11, Name: 'Nurse' }],
])('%s hands back what was chosen, by its arrow too', async (route, parameter, name, choice) => {
  const returnData = jest.fn();
  const gone = { id: 99, Name: 'No longer offered' };
  // The chosen id is text where the loaded row has a number, and the second entry is not offered
  // at all. The first must still show as ticked, and the second must not get lost.
  const before = [{ ...choice, id: String(choice.id) }, gone];
  await openScreen(ChoiceList, {}, { [parameter]: before, returnData }, route);
  await waitFor(() => expect(seen.getByRole('checkbox', { name })).toBeChecked());
  // Two taps take the choice out and put it back at the end, now with the loaded row's numeric id.
  // That explains the expected [gone, choice].
  tick(name);
  tick(name);
  fireEvent.press(button('Back'));
  expect(returnData).toHaveBeenCalledWith([gone, choice]);
  // The taps must not have changed the caller's own array.
  expect(before).toHaveLength(2);
});

test('programs are chosen one by one; those with others below them are headings', async () => {
  const returnData = jest.fn();
  await openScreen(MessageSelectPrograms, {}, { returnData });
  await waitFor(() => expect(seen.getByRole('header', { name: 'Harbor Region' })).toBeOnTheScreen());
  expect(seen.queryByRole('checkbox', { name: 'Closed Programs' })).toBeNull();
  tick('Maple House');
  expect(seen.getByRole('checkbox', { name: 'Maple House' })).toBeChecked();
  fireEvent.press(button('Done'));
  expect(returnData).toHaveBeenCalledWith([{ locationId: 7, name: 'Maple House' }]);
});

test('a changed line is left only once the board has taken it', async () => {
  const returnData = jest.fn();
  const params = { staffSelected: [priya, colin], threadId: 2002, messageId: '', returnData };
  const { navigation } = await openScreen(UpdateRecipients, {}, params);
  await staffIsHere();
  tick('Colin Marsh');
  tick('Tobias Kern');
  await services.next({ path: '/board/live/update-subscribers', status: 500 });
  fireEvent.press(button('Save'));
  // A second press during the save must not send anything; `more` being empty at the end shows
  // that it did not.
  fireEvent.press(button('Save'));
  // Too late for this save.
  tick('Tobias Kern');
  await waitFor(() => expect(showMessage).toHaveBeenCalledTimes(1));
  expect(navigation.goBack).not.toHaveBeenCalled();
  // Tobias was ticked before the save. Had the tap during the save counted, his box would be empty
  // now.
  expect(seen.getByRole('checkbox', { name: 'Tobias Kern' })).toBeChecked();
  await waitFor(() => expect(button('Save')).toBeEnabled());
  fireEvent.press(button('Save'));
  await waitFor(() => expect(returnData).toHaveBeenCalledTimes(1));
  expect(navigation.goBack).toHaveBeenCalledTimes(1);
  const [lost, taken, ...more] = await services.bodies('update-subscribers');
  // A failed save must not count as done: the next one has to send the same changes again.
  expect(taken).toEqual(lost);
  expect(more).toEqual([]);
  // Priya is in neither list of changes because she stays. The context holds everybody who
  // remains, keyed by id.
  expect(taken).toEqual({
    ThreadId: 2002,
    Added: [{ id: 'tlv_al244_13', name: 'Tobias Kern' }],
    Removed: [{ id: 'tlv_al244_16', name: 'Colin Marsh' }],
    MessageId: '',
    RecepientsContext: {
      selectedStaffToBeNotified: { 13: { id: 13, text: 'Tobias Kern', role: 3 }, 15: priya },
    },
  });
});

test('what a colleague has changed in the line meanwhile stays, and what was ticked here comes on top', async () => {
  // The conversation has Priya and Colin by now; it had only Hanna when its screen was loaded.
  await openScreen(UpdateRecipients, {}, { staffSelected: [hanna], threadId: 2002, messageId: '' });
  await staffIsHere();
  tick('Tobias Kern');
  fireEvent.press(button('Save'));
  await services.answered('update-subscribers');
  // Measured against the Priya and Colin of now, ticking Tobias is the only change made here.
  // Nobody is removed, although the screen was opened with Hanna alone.
  expect(await services.bodies('update-subscribers')).toMatchObject([
    { Added: [{ name: 'Tobias Kern' }], Removed: [], RecepientsContext: { selectedStaffToBeNotified: { 15: priya } } },
  ]);
});
