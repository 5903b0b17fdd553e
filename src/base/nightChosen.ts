/**
 * A night shift belongs to two days, so the hour decides which night a chosen day means. Decided anew at each load, the
 * night would change under the hands of whoever works over midnight or charts after the shift's end.
 */
import { minutesOfDay } from '../core/datetime';

const DAY = 24 * 60;
/** So long after the shift's end, or after the last look, the same day and shift are a new choice. */
const AFTERWARDS = 2 * 60;

let last = { choice: '', decided: '', asked: '' };

/** The time of day that decides for the choice: the one at which this work began. */
export function decidingTime(choice: string, now: string, end: string): string {
  const pause = (minutesOfDay(now) - minutesOfDay(last.asked) + DAY) % DAY;
  const isStillCharted = minutesOfDay(now) <= minutesOfDay(end) + AFTERWARDS;
  const decided = choice === last.choice && (isStillCharted || pause < AFTERWARDS) ? last.decided : now;
  last = { choice, decided, asked: now };
  return decided;
}
