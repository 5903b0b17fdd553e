/** The list of people: which day and which shift it is about. */
import { act, fireEvent, screen as drawn, waitFor } from '@testing-library/react-native';
import { getDateTodayFullPass, writeDate } from '../core/datetime';
import { openScreen } from '../testing/probe';
import { useServices } from '../testing/services';
import CareTracker from './CareTracker';

const services = useServices();
const LIST = '/caretracker/api/v2/caretracker/residents';

const dayFromNow = (days: number) => new Date(Date.now() + days * 86_400_000);

/**
 * Waits for the first list, because the screen doesn't follow the location's day before its list
 * has started.
 */
async function openList() {
  const { screen } = await openScreen(CareTracker);
  await services.answered(LIST);
  return screen;
}

test('a date field that was cancelled chooses no day: the list still follows the morning', async () => {
  const screen = await openList();
  const tomorrow = dayFromNow(1);
  // The location's clock is put on tomorrow at 08:00, so its date differs from the one the screen
  // opened with.
  const isThere = { locationDateTime: writeDate(tomorrow, 'YYYY-MM-DDT08:00:00') };
  const look = async () => {
    await services.next({ path: '/main/api/location/0/currentdatetime', body: isThere, times: 9 });
    await act(async () => screen.lookAtDay());
  };
  // The day stays unchosen only if this text names the same day as the one on show.
  act(() => screen.pickDate(writeDate(undefined, 'MM/DD/YYYY')));
  await look();
  // The day changes after the location's answer has come, hence the wait.
  await waitFor(() => expect(screen.state.jumpdate).toBe(getDateTodayFullPass(tomorrow)));

  const chosen = writeDate(dayFromNow(-3), 'MM/DD/YYYY');
  // Three days back differs from the day on show, so it counts as chosen and a further look leaves
  // it alone.
  act(() => screen.pickDate(chosen));
  await look();
  expect(screen.state.jumpdate).toBe(chosen);
});

test('of two shifts with one name the tapped one is chosen', async () => {
  const shift = { name: 'Day', startTime: '07:00:00', endTime: '15:00:00' };
  // The first two differ in nothing but their id, so a choice by name or times could not tell them
  // apart.
  const shifts = [
    { ...shift, id: 1 },
    { ...shift, id: 2 },
    { ...shift, id: 3, name: 'All' },
  ];
  // Has to be ready before the screen opens, which asks for its shifts on mounting.
  await services.next({ path: '/main/api/facility/shifts/', body: shifts });
  const screen = await openList();
  // Index 1 is the second match drawn: for 'Day' that is shift 2. For 'All' it is shift 3, as
  // another 'All' is drawn before it.
  for (const [name, at, id] of [
    ['Day', 1, 2],
    ['All', 1, 3],
  ] as const) {
    fireEvent.press((await drawn.findAllByText(name))[at]);
    await waitFor(() => expect(screen.state.shiftId).toBe(id));
  }
});
