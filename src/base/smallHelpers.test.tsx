/*
 * Drives the helpers on an opened probe screen and reads the outcome from its state, with a fake
 * clock wherever time matters.
 */
import { act } from '@testing-library/react-native';
import { openProbe } from '../testing/probe';

afterEach(() => jest.useRealTimers());

test('the error line shows for five seconds', async () => {
  const { screen } = await openProbe();
  // Comes after the probe has opened, so that the awaited opening runs on real time.
  jest.useFakeTimers();
  act(() => screen._showMessage('Post should have text'));
  act(() => void jest.advanceTimersByTime(4999));
  expect(screen.state.errormessageshow).toBe('Post should have text');
  act(() => void jest.advanceTimersByTime(1));
  expect(screen.state.errormessageshow).toBe(false);
});

test('the progress runs up to exactly 1 and ends; closing the screen ends it early', async () => {
  const { screen, close } = await openProbe();
  jest.useFakeTimers();
  act(() => screen.animate());
  // The steps are random, so their number isn't known; this runs until no timer is left.
  act(() => void jest.runAllTimers());
  expect(screen.state).toMatchObject({ progress: 1, indeterminate: false });
  act(() => screen.animate());
  close();
  // The second run's 500 ms timer was pending, and closing has to clear it.
  expect(jest.getTimerCount()).toBe(0);
});

test('texts lose their extra blanks; a missing one stays missing', async () => {
  const { screen } = await openProbe();
  expect(screen.removeExtraSpacesFromString('  Ann \n\t Lee ')).toBe('Ann Lee');
  expect(screen.trimExtraSpaces(undefined)).toBeUndefined();
});
