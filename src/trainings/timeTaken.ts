import { toDateOrNull } from '../core/datetime';

const MINUTE = 60_000;
const HOUR = 60;
const DAY = 24 * HOUR;

/** How long a quiz took. The whole span is rounded first, so that no hour has 60 minutes. */
export function timeTaken(from: string | null | undefined, to: string | null | undefined): string {
  const [start, end] = [toDateOrNull(from ?? null), toDateOrNull(to ?? null)];
  if (!start || !end) return '-';
  const span = Math.round((end.getTime() - start.getTime()) / MINUTE);
  const parts = [
    [Math.floor(span / DAY), ' day'],
    [Math.floor((span % DAY) / HOUR), ' hour(s)'],
    [span % HOUR, ' minute(s)'],
  ] as const;
  return parts.map(([count, unit]) => (count ? count + unit : '')).join('') || ' 0 minutes';
}
