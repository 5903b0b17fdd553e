/*
 * Drives the real wall against local services to show that a post takes one decision at a time,
 * even from two walls.
 */
import { act, screen as seen } from '@testing-library/react-native';
import { alertDialog } from '../core/ui/over/dialogs';
import { openScreen } from '../testing/probe';
import { useServices } from '../testing/services';
import { APPROVED, DENIED } from './postMenu';
import Wall from './Wall';

jest.mock('../core/ui/over/banner');
jest.mock('../core/ui/over/dialogs');

const services = useServices();
const DECIDE = '/api/vellory/posts/approve-deny/';

test('a post has one decision at a time, and can be denied once the approval has failed', async () => {
  const { screen } = await openScreen(Wall);
  // `held` keeps the answer back, so the approval is still open while both denials are tried.
  await services.next({ path: `/main${DECIDE}801/${APPROVED}`, status: 500, held: true });
  let approving!: Promise<void>;
  act(() => void (approving = screen.handleApproveDenyPost(801, APPROVED)));
  await services.asked(DECIDE);
  await act(() => screen.handleApproveDenyPost(801, DENIED));
  // A second wall shares the module's `deciding` map, so its denial sends nothing either.
  const { screen: openedSince } = await openScreen(Wall);
  await act(() => openedSince.handleApproveDenyPost(801, DENIED));
  expect(await services.requests(DECIDE)).toHaveLength(1);
  await act(async () => {
    await services.release();
    await approving;
  });
  expect(seen.queryByText('Updating your post')).toBeNull();
  await act(() => screen.handleApproveDenyPost(801, DENIED));
  expect(await services.requests(DECIDE)).toHaveLength(2);
  // The one dialog is the success of the last denial.
  expect(alertDialog).toHaveBeenCalledTimes(1);
});
