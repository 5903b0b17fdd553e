/** Where the rides of a trip with the own car differ from those of the agency's vehicles. */
import type { Id } from '../../core/userInfo';
import { firstFound, PATIENCE, waitAtMost } from '../../core/wait';
import { hasTripEnded } from '../personal/tripStatus';
import { getAgencyMileageLog, getMileageDetail } from '../requests';
import type { AgencyTrip, Leg, PersonalTrip, Reading } from '../types';

const LONGEST = 10_000;

export interface TripOnLegs {
  /** With whole records of its rides, as the forms need it. */
  trip: (PersonalTrip | AgencyTrip) & { residentMileageLogsDTO: Leg[] };
  /** The number painted on the vehicle, or its plate; empty when there is nothing to show. */
  vehicle: string;
  start?: Reading;
  hasEnded: boolean;
}

export interface Variant {
  /** Null when the trip is gone, nothing when it could not be had. */
  load: (id: Id) => Promise<TripOnLegs | null | undefined>;
  /** How the form of a ride knows the kind of trip. */
  mileageType?: 'personal';
  /** A trip saved without its rides keeps them. */
  keepsRides?: true;
}

export const PERSONAL: Variant = {
  async load(id) {
    const answer = await getMileageDetail(id);
    if (!answer.success) return answer.isGone ? null : undefined;
    const trip = answer.data as PersonalTrip | null;
    if (!trip?.id) return null;
    return {
      trip: { ...trip, residentMileageLogsDTO: (trip.residentMileageLogs ?? []) as Leg[] },
      vehicle: trip.plateNumber ?? '',
      start: trip.startingMileage,
      hasEnded: Number(trip.endingMileage) > 0 || hasTripEnded(trip),
    };
  },
  mileageType: 'personal',
  keepsRides: true,
};

export const AGENCY: Variant = {
  async load(id) {
    const answer = await getAgencyMileageLog(0, undefined, id);
    if (!answer.success) return undefined;
    const trip = answer.data?.[0];
    if (!trip) return null;
    return {
      trip: { ...trip, residentMileageLogsDTO: trip.residentMileageLogsDTO ?? [] },
      vehicle: trip.vehicleBasicInfo?.vehicleId ?? '',
      start: trip.startingReading,
      hasEnded: Number(trip.endingReading) > 0,
    };
  },
};

/**
 * A trip as it is right before something is saved, for which nobody should wait long. One that would lose the rides that
 * nobody knows of is asked for twice.
 */
export async function loadSoon({ load, keepsRides }: Variant, id: Id): Promise<TripOnLegs | undefined> {
  const first = load(id);
  const soon = await waitAtMost(PATIENCE, first);
  if (soon || keepsRides) return soon ?? undefined;
  return (await waitAtMost(LONGEST - PATIENCE, firstFound(first, load(id)))) ?? undefined;
}
