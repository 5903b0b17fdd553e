/** Who is on board of a trip of either kind. */
import type { Leg, NewLeg } from '../src/mileage/types';
import { streamTitle } from './attendance';
import { Refusal } from './http/answer';
import {
  anything,
  type Check,
  id,
  list,
  loose,
  nullable,
  number,
  oneOf,
  optional,
  type Read,
  record,
  text,
} from './http/checks';
import { type Call, del, post, type Route } from './http/routes';
import type { State } from './state';

/**
 * Rides of both kinds are saved through one route. These numbers in ReferenceTypeId tell saveLeg
 * which list of trips to search.
 */
const KIND = { agency: 87, personal: 88 } as const;

/** Typed digits or a number; an empty field is null or an empty text. */
export const reading: Check<number | null> = (value, name) => {
  if (value === null || value === undefined || value === '') return null;
  // Only text has to match the pattern: '0042' passes and becomes 42, while '12.5', '-3' and eight
  // digits are refused. A value that is already a number goes straight to the number check.
  if (typeof value === 'string' && !/^\d{1,7}$/.test(value)) throw new Refusal(400, `${name} must be a reading`);
  return number(Number(value), name);
};

/**
 * Only id, residentId and residentName are used by boarded. The other fields come back from an
 * earlier answer and are ignored, because readings and places of a ride are changed through
 * saveLeg.
 */
const wholeLeg = {
  id: optional(id),
  residentId: id,
  residentName: text,
  startingReading: anything,
  startingReadingLocation: anything,
  endingReading: anything,
  endingReadingLocation: anything,
  ohId: anything,
  ohTitle: anything,
  programTitle: anything,
  fsId: anything,
  fsTitle: anything,
  customCodeId: anything,
};
/**
 * Being optional matters: a missing list and an empty one mean different things to boarded.
 */
export const sentLegs = optional(list(record(wholeLeg)));
export const newLegs = list(record({ residentId: id, residentName: text }));

/** Rides sent with their id stay as they are, the others are new. Without the field all stay. */
export function boarded(state: State, legs: Leg[], sent?: (NewLeg & { id?: number })[]): Leg[] {
  // An empty list is not a missing one: it takes everybody off the trip. With rides 4 and 5
  // stored, sending ride 4 and one without an id keeps 4, adds a new ride and drops 5.
  if (!sent) return legs;
  return sent.map(({ id: legId, residentId, residentName }) => {
    const known = legs.find((one) => one.id === legId);
    // Ids are looked up only among the rides of this trip. A new trip has none, so any id sent
    // with it is refused.
    if (legId !== undefined && !known) throw new Refusal(400, `the trip has no ride ${legId}`);
    // A known ride is returned as stored, and a name or resident sent along with its id changes
    // nothing.
    return known ?? { id: state.nextId(), residentId: Number(residentId), residentName, endingReading: 0 };
  });
}

/**
 * An Id of 0 stands for a ride that is not stored yet.
 */
const legBody = record({
  Id: id,
  FSId: optional(id),
  OHId: optional(id),
  MileageLogId: id,
  ReferenceTypeId: oneOf(KIND.agency, KIND.personal),
  ResidentId: id,
  StartingReading: reading,
  StartingReadingLocation: nullable(text),
  EndingReading: reading,
  EndingReadingLocation: loose(text),
  CustomCodeTitle: optional(text),
  CustomCodeId: optional(id),
});

/**
 * Adds or replaces one ride of a stored trip. Trip and resident are checked before anything is
 * written.
 */
function saveLeg({ state, body }: Call<Read<typeof legBody>>): Leg {
  // A trip id counts only within its kind, so the right id with the wrong kind ends in the 404
  // below.
  const trips = body.ReferenceTypeId === KIND.personal ? state.personalTrips : state.agencyTrips;
  const trip = trips.find((one) => one.id === body.MileageLogId);
  if (!trip) throw new Refusal(404, 'there is no such trip of this kind');
  const resident = state.residents.find((one) => one.id === body.ResidentId);
  if (!resident) throw new Refusal(400, 'ResidentId is unknown');
  // Without OHId no program matches, and the ride gets a null id and empty titles.
  const program = state.programs.find((one) => one.id === body.OHId);
  // The resident's name comes from the state, written as last name, comma, first name. The ride is
  // built afresh, so a field left out of the body is emptied and does not keep its old value.
  const leg: Leg = {
    id: body.Id || state.nextId(),
    residentId: resident.id,
    residentName: `${resident.lastName}, ${resident.firstName}`,
    startingReading: body.StartingReading,
    startingReadingLocation: body.StartingReadingLocation,
    endingReading: body.EndingReading ?? 0,
    endingReadingLocation: body.EndingReadingLocation ?? '',
    ohId: program?.id ?? null,
    ohTitle: program?.title ?? '',
    programTitle: program?.title ?? '',
    fsId: body.FSId ?? null,
    fsTitle: streamTitle(body.FSId ?? 0),
    customCodeId: body.CustomCodeId ?? null,
  };
  if (!body.Id) trip.legs.push(leg);
  else if (trip.legs.some((one) => one.id === body.Id)) {
    // Replaces the ride in its place, so the order on board stays the same.
    trip.legs = trip.legs.map((one) => (one.id === body.Id ? leg : one));
  } else throw new Refusal(404, 'the trip has no such ride');
  return leg;
}

export const rideRoutes: Route[] = [
  post('/main/api/vehicles/mileage/resident-mileage-log/add', legBody, saveLeg),
  del('/main/api/resident-mileage/delete/:leg', ({ state, id: idOf }) => {
    // The request names only the ride, so trips of both kinds are searched. If no trip has it, the
    // answer is false.
    const trip = [...state.personalTrips, ...state.agencyTrips].find(({ legs }) =>
      legs.some((one) => one.id === idOf('leg')),
    );
    if (trip) trip.legs = trip.legs.filter((one) => one.id !== idOf('leg'));
    return trip !== undefined;
  }),
];
