/**
 * A night shift belongs to two days, so the hour decides which night a chosen day means. Decided anew at each load, the
 * night would change under the hands of whoever works over midnight or charts after the shift's end.
 */
import { minutesOfDay } from '../core/datetime';
import { isStillCharted } from './careTrackerRules';

const DAY = 24 * 60;
/** Once the last entries are written, a longer pause makes the same day and shift a new choice. */
const PAUSE = 2 * 60;

let last = { choice: '', decided: '', asked: '' };

/** The time of day that decides for the choice: the one at which this work began. */
export function decidingTime(choice: string, now: string, end: string): string {
  const pause = (minutesOfDay(now) - minutesOfDay(last.asked) + DAY) % DAY;
  const decided = choice === last.choice && (isStillCharted(end, now) || pause < PAUSE) ? last.decided : now;
  last = { choice, decided, asked: now };
  return decided;
}
