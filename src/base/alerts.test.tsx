/*
 * Checks that the shift is picked by the location's clock. The shifts are loaded before the
 * choice, which looks only through those in state, and the result is awaited because it is written
 * after a short delay.
 */
import { act, waitFor } from '@testing-library/react-native';
import { openProbe } from '../testing/probe';
import { useServices } from '../testing/services';

const services = useServices();

test.each([
  ['14:05', 'Day'],
  ['02:05', 'Night'],
  ['15:00', 'Evening'],
])('at %s at the location, the %s shift is chosen', async (time, name) => {
  await services.clock(`2025-03-07T${time}:00`);
  const { screen } = await openProbe();
  await act(() => screen.shiftApi());
  await act(() => screen.shifDisplayAccodingSerTime());
  await waitFor(() => expect(screen.state.shiftText).toBe(name));
  expect(screen.state.shiftDetail).toMatchObject({ shiftText: name, shiftId: screen.state.shiftId });
});
