/** What the odometer and amount fields take, and how the three figures of a trip make up each other. */
import type { Reading } from '../types';

const LONGEST = 7;

/** The text as the field keeps it: up to seven digits, also written "48,213". Anything else empties it. */
export function acceptedReading(text: string): string {
  const digits = text.replace(/[,\s]/g, '');
  return /^\d{1,7}$/.test(digits) ? digits : '';
}

/** 0 is a value. */
export const isGiven = (value: Reading | undefined): boolean => value !== undefined && value !== null && value !== '';

/** What the field shows of a value; one below 0 is none. */
export const shownReading = (value: Reading | undefined): string =>
  isGiven(value) && Number(value) >= 0 ? String(value) : '';

/** The text when it may stand as an amount; nothing when the keystroke is ignored. */
export const acceptedAmount = (text: string): string | undefined =>
  text === '' || (/^\d{0,7}(\.\d{0,2})?$/.test(text) && Number(text) <= 9_999_999.9) ? text : undefined;

/** The reading in what was recognised on a photo, or why there is none. Groups of digits run together. */
export function processText(text: string | false | undefined): { reading: string } | { warning: string } {
  if (!text) return { warning: 'No Reading found' };
  const reading = text.replace(/[^0-9]/g, '');
  if (!Number(reading)) return { warning: 'No odometer reading found' };
  if (reading.length > LONGEST) return { warning: 'Odometer reading length out of range' };
  return { reading };
}

export interface Figures {
  startingMileage?: Reading;
  endingMileage?: Reading;
  totalMileage?: Reading;
}
export type Figure = 'Start' | 'End' | 'Total';

const whole = (value: Reading | undefined): number => parseInt(String(value ?? ''), 10);
const written = (value: number): string => (Number.isNaN(value) ? '' : String(value));

/** Works out the third figure when one field is left; the one left never changes by it. */
export function calculateMileage(left: Figure, figures: Figures): Required<Figures> {
  let start = whole(figures.startingMileage);
  let end = whole(figures.endingMileage);
  let total = whole(figures.totalMileage);
  // 0 is a reading to start from, but no end and no distance.
  const [hasStart, hasEnd, hasTotal] = [start >= 0, end > 0, total > 0];
  if (left === 'Start') {
    if (hasStart && hasEnd) total = end - start;
    else if (hasStart && hasTotal) end = start + total;
  } else if (left === 'End') {
    if (hasEnd && hasTotal) start = end - total;
    else if (hasStart && hasEnd) total = end - start;
  } else if (hasStart && hasTotal) end = start + total;
  else if (hasEnd && hasTotal) start = end - total;
  return { startingMileage: written(start), endingMileage: written(end || NaN), totalMileage: written(total || NaN) };
}
