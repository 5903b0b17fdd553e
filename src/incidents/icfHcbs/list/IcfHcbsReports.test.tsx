/*
 * Drives the ICF report list by its labels against prepared service answers, and checks what the
 * report menu does when an answer is late or fails. An answer is set up before the step that asks
 * for it. `open` grants rights and waits for the cards' menu buttons, so that `press` finds
 * something to touch. The last test opens the screen itself, because there the rights have to fail
 * first.
 */
import { act, fireEvent, screen as seen, waitFor } from '@testing-library/react-native';
import { alertDialog } from '../../../core/ui/over/dialogs';
import { openScreen } from '../../../testing/probe';
import { useServices } from '../../../testing/services';
import IcfHcbsReports from './IcfHcbsReports';

jest.mock('../../../core/ui/over/dialogs');

const services = useServices();
const RIGHTS = '/auth/api/permissions';
const DETAIL = '/main/api/ir/icf/detail/';
const all = { 1918: 'rwex', 1919: 'r', 1920: 'rwex', 1921: 'rwex', 1944: 'r' };

const open = async (rights: object = all) => {
  jest.clearAllMocks();
  await services.next({ path: RIGHTS, body: rights });
  const opened = await openScreen(IcfHcbsReports, {}, {}, 'icfIncidentReports');
  await seen.findAllByLabelText(/^Menu of/);
  return opened;
};
const press = (label: string | RegExp, at = 0) => act(async () => fireEvent.press(seen.getAllByLabelText(label)[at]));

test('a detail that comes late opens nothing once another menu is open, and closes no other menu', async () => {
  const { navigation } = await open();
  // Both outcomes have to be dropped: a good answer must not navigate, a failed one must not
  // alert.
  for (const answer of [{}, { status: 500 }]) {
    await services.forget();
    await services.next({ path: `${DETAIL}*`, held: true, ...answer });
    await press(/^Menu of/, 0);
    await press('Supervisor Action');
    await services.asked(DETAIL);
    await press('Close');
    await press(/^Menu of/, 1);
    // The first menu's answer arrives while the second report's menu is open, so it belongs to an
    // opening that is gone.
    await act(services.release);
    await services.answered(DETAIL);
    expect([navigation.navigate.mock.calls, jest.mocked(alertDialog).mock.calls]).toEqual([[], []]);
    expect(seen.getByLabelText('Supervisor Action')).toBeOnTheScreen();
    await press('Close');
  }
});

test('a detail that can’t be had is told, and the way to the report itself stays open', async () => {
  const { navigation } = await open();
  await services.next({ path: `${DETAIL}*`, status: 500 });
  await press(/^Menu of/);
  await press('Nursing Section');
  await waitFor(() => expect(alertDialog).toHaveBeenCalledWith('Warning', 'Something went wrong, Try again'));
  // The menu closes before the alert, so it has to be opened again below.
  expect(seen.queryByLabelText('Nursing Section')).toBeNull();
  await press(/^Menu of/);
  // This section needs no detail, so the failed request cannot block it.
  await press('Incident Communication');
  expect(navigation.navigate).toHaveBeenCalledWith(
    'icfInidentCommunication',
    { irId: 3001, report: expect.objectContaining({ id: 3001 }) },
    { pop: true },
  );
});

test('without the rights, what may be missing is told, and asked for again', async () => {
  await services.next({ path: RIGHTS, status: 500 });
  await openScreen(IcfHcbsReports, {}, {}, 'icfIncidentReports');
  await seen.findByText(/^Not everything could be loaded/);
  await services.next({ path: RIGHTS, body: { 1916: 'rw' } });
  await press('Try again');
  await seen.findByLabelText('Report An Incident');
  expect(seen.queryByText(/^Not everything could be loaded/)).toBeNull();
});
