/** A staff member is assigned once, whatever becomes of the answers. */
import { act, waitFor } from '@testing-library/react-native';
import { openScreen } from '../../testing/probe';
import { useServices } from '../../testing/services';
import AddContact from './AddContact';

const services = useServices();
const ASSIGN = '/main/api/onetoone';
const priya = { id: 15, text: 'Raman, Priya', fullName: 'Priya Raman', roleId: 11 };

test('pressed again while the first answer is under way', async () => {
  const { screen, navigation } = await openScreen(AddContact, { selectedStaff: priya } as never, {
    id: 12,
    programId: 7,
  });
  // Queued before the press, and held so that the first request stays unanswered until release.
  await services.next({ method: 'POST', path: ASSIGN, held: true, body: true });
  act(() => void screen.createAssignAPIFunc());
  await waitFor(async () => expect(await services.requests(ASSIGN, 'POST')).toHaveLength(1));
  act(screen.closeSaving);
  let again!: Promise<unknown>;
  // The second press is kept as a promise and awaited only after release, because the held answer
  // cannot arrive before that.
  act(() => void (again = screen.createAssignAPIFunc()));
  await services.release();
  await act(() => again);
  await waitFor(() => expect(navigation.goBack).toHaveBeenCalledTimes(1));
  // Still one POST: the second press must not have sent its own.
  expect(await services.requests(ASSIGN, 'POST')).toHaveLength(1);
});
