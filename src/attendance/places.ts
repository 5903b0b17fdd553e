/** Where and when somebody came or went, in one line. */
import type { GeoLocation } from './types';

export const placeLine = (
  word: 'Checkin' | 'Checkout',
  place: GeoLocation | null | undefined,
  time: string | null | undefined,
): string => {
  const title = place?.title;
  if (!time) return title ?? '';
  return title ? `${title} on ${time}` : `${word} on ${time}`;
};
