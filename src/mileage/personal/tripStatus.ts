/** What a trip with the own car allows, and the order in which trips stand. */
import { toDateOrNull } from '../../core/datetime';
import { isEmpty } from '../../core/helpers';
import type { SortOrder } from '../components/MileageLogPersonalFilter';
import type { PersonalTrip } from '../types';

/** It has a reading or a distance, and a place where it ended. */
export const hasTripEnded = ({ endingMileage, totalMileage, endingLocation }: PersonalTrip): boolean =>
  (Number(endingMileage) > 0 || Number(totalMileage) > 0) && Boolean(endingLocation);

const momentOf = ({ mileageDate }: PersonalTrip) => toDateOrNull(mileageDate)?.getTime() ?? 0;

/** By their beginning. Trips of the same minute, and all without an order, stay as they are. */
export function sortedTrips(trips: readonly PersonalTrip[], order?: SortOrder): PersonalTrip[] {
  if (!order) return [...trips];
  const direction = order === 'DESC' ? -1 : 1;
  // Reading a date takes long enough that hundreds of trips show it: each is read once.
  return trips
    .map((trip) => ({ trip, moment: momentOf(trip) }))
    .sort((a, b) => direction * (a.moment - b.moment))
    .map(({ trip }) => trip);
}

/** "---" for what is missing; an empty text is one that was entered. */
export const textOr = (text: string | null | undefined, none = '---'): string => text ?? none;
export const textOrNone = (text: string | null | undefined): string => (isEmpty(text) ? '---' : String(text));
/** Readings, distances and amounts count from above 0. */
export const aboveZero = (value: number | string | null | undefined, none = '---'): string =>
  Number(value) > 0 ? String(value) : none;

/** What somebody approves. */
type Approved = Pick<PersonalTrip, 'startingMileage' | 'endingMileage' | 'totalMileage' | 'additionalCost'>;

export const figuresOf = (trip: Approved): [title: string, value: string][] => [
  ['Starting Odometer', aboveZero(trip.startingMileage)],
  ['Ending Odometer', aboveZero(trip.endingMileage)],
  ['Total Distance', aboveZero(trip.totalMileage)],
  ['Additional Cost', aboveZero(trip.additionalCost)],
];
export const sameFigures = (one: Approved, other: Approved): boolean => {
  const values = (trip: Approved) => figuresOf(trip).map(([, value]) => Number(value));
  return JSON.stringify(values(one)) === JSON.stringify(values(other));
};
/** An approval given since the trip was opened holds for the figures it was given for. */
export const statusFor = (form: Approved, trip: PersonalTrip, now: PersonalTrip = trip): number =>
  now.status === trip.status || sameFigures(form, now) ? now.status : 0;
