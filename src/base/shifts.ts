/** Which shift runs at a time of day. Times are 24-hour texts, "14:30" or "14:30:00". */
import { minutesOfDay } from '../core/datetime';
import type { Shift } from '../core/types/careTracker';

/**
 * A shift runs up to its end, when the next one begins; one that ends at a minute 59 runs through that minute.
 * A start later than the end means over midnight.
 */
export function isShiftRunning({ startTime, endTime }: Pick<Shift, 'startTime' | 'endTime'>, time: string): boolean {
  const [now, start, end] = [time, startTime, endTime].map(minutesOfDay);
  const over = end % 60 === 59 ? end + 1 : end;
  return start < over ? start <= now && now < over : now >= start || now < over;
}
