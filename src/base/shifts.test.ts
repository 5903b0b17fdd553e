/*
 * Checks the edges of a shift: the start counts, the end doesn't, and a shift may run over
 * midnight.
 */
import { isShiftRunning } from './shifts';

const day = { startTime: '07:00', endTime: '15:00' };
/**
 * Starting at 1320 and ending at 360 minutes, it runs when either now >= 1320 or now < 360 holds.
 */
const night = { startTime: '22:00', endTime: '06:00' };
const wholeDay = { startTime: '00:00', endTime: '23:59' };

test.each([
  ['the afternoon is no early morning', night, '14:05:00', false],
  ['before midnight', night, '23:30:00', true],
  ['after midnight', night, '05:59:00', true],
  ['the next shift begins when this one ends', night, '06:00:00', false],
  ['at its start', day, '07:00:00', true],
  ['at its end', day, '15:00:00', false],
  ['the last minute of the day', wholeDay, '23:59:30', true],
])('a shift at a time: %s', (_case, shift, time, isRunning) => {
  expect(isShiftRunning(shift, time)).toBe(isRunning);
});
