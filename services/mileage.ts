/** Trips with the own car and with the agency's vehicles. */
import type { AgencyTrip, AgencyVehicleRecord, PersonalTrip, StaffEntry } from '../src/mileage/types';
import { isoMinute } from './clock';
import { Refusal } from './http/answer';
import {
  anything,
  type Check,
  flag,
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
import { type Call, del, get, post, put, type Route } from './http/routes';
import { boarded, newLegs, reading, rideRoutes, sentLegs } from './mileageRides';
import { staffName } from './programs';
import { moment } from './schedules';
import {
  customCodes,
  glCodes,
  inspectionTemplates,
  mileageSettings,
  type StoredAgencyTrip,
  type StoredPersonalTrip,
  vehicles,
} from './seeds/mileage';
import { fullName } from './seeds/people';
import type { State, User } from './state';

/**
 * The three numbers are keys into the rights record that holds reads. Listing everybody's own-car
 * trips and setting their status ask for APPROVE, writing to agency trips asks for VEHICLES, and
 * writing to own-car trips asks for OWN_CAR.
 */
const APPROVE = 2202;
const VEHICLES = 1002;
const OWN_CAR = 2201;

/**
 * Rights come in two shapes. An array grants everything when its first element is 1 and nothing
 * otherwise, whatever module and letter are asked for. A record maps a module number to a string
 * of letters, so { 2201: 'we' } grants w and e on 2201. A module absent from the record grants
 * nothing.
 */
const holds = ({ rights }: User, module: number, letter: string) =>
  Array.isArray(rights) ? rights[0] === 1 : Boolean((rights as Record<number, string>)[module]?.includes(letter));
/**
 * The save functions pass w for a new trip and e for a change, and the delete routes pass x. It
 * throws, so it has to run before anything in the state is touched.
 */
function insist(user: User, module: number, letter: string) {
  if (!holds(user, module, letter)) throw new Refusal(403, `the right ${letter} on ${module} is missing`);
}

/**
 * An empty field counts as no cost: null, undefined and '' all become 0 before the number check.
 * Typed text is converted first, so '12.5' is checked as 12.5.
 */
const amount: Check<number> = (value, name) => number(Number(value || 0), name);

// Trips with the own car

const times = { mileageDate: moment, mileageEndDate: nullable(moment) };
/**
 * The answers carry these fields and a client sends them back with a changed trip. They are
 * accepted in whatever form they come, and the save functions don't read them. Creator and title
 * are worked out again for the next answer.
 */
const readOnly = { createdBy: anything, createdByID: anything, createdOn: anything, glCodeTitle: anything };
const ownTrip = {
  id,
  status: oneOf(0, 1),
  vehicleId: oneOf(0),
  staffId: id,
  ...times,
  mileagetime: nullable(text),
  mileageEndtime: nullable(text),
  startingMileage: reading,
  endingMileage: reading,
  totalMileage: reading,
  plateNumber: loose(text),
  startingLocation: text,
  endingLocation: loose(text),
  purposeOfTrip: loose(text),
  reason: loose(text),
  additionalCost: amount,
  glCodeId: loose(id),
  residentVehicleMileageLogs: optional(list(anything)),
};
/**
 * A new own-car trip must carry id 0, and its passengers come without ride ids, since no ride is
 * stored yet.
 */
const newOwnTrip = record({ ...ownTrip, id: oneOf(0), residentMileageLogs: newLegs });
/**
 * A changed trip is mostly an earlier answer sent back, so the read-only fields have to be let
 * through. Its rides may carry ids or be left out altogether, and boarded treats these cases
 * differently.
 */
const knownOwnTrip = record({
  ...ownTrip,
  ...readOnly,
  residentMileageLogs: sentLegs,
  residentMileageLogsDTO: anything,
});
/**
 * The id picks the check: 0 or a missing id leads to newOwnTrip, 12 leads to knownOwnTrip. The
 * optional access lets a missing body reach newOwnTrip instead of failing here with a type error.
 */
const ownTripBody: Check<Read<typeof newOwnTrip> | Read<typeof knownOwnTrip>> = (value, name) =>
  ((value as { id?: number } | undefined)?.id ? knownOwnTrip : newOwnTrip)(value, name);

/**
 * A trip without a code, or with a code that is not in the list, gets an empty title.
 */
const glTitle = (code: number | null) => glCodes.find((one) => one.id === code)?.title ?? '';

/**
 * Turns the short stored names (start, end, total, legs) into those of the answer. Titles and
 * names are looked up on each call and not stored, so a renamed person shows up at once. The
 * person behind createdBy is the trip's staffId, so it follows a change of staffId.
 */
const asOwnTrip = (state: State, trip: StoredPersonalTrip): PersonalTrip => ({
  id: trip.id,
  status: trip.status,
  vehicleId: 0,
  staffId: trip.staffId,
  mileageDate: trip.mileageDate,
  mileageEndDate: trip.mileageEndDate,
  startingMileage: trip.start,
  endingMileage: trip.end,
  totalMileage: trip.total,
  plateNumber: trip.plateNumber,
  startingLocation: trip.startingLocation,
  endingLocation: trip.endingLocation,
  purposeOfTrip: trip.purposeOfTrip,
  reason: trip.reason,
  additionalCost: trip.additionalCost,
  glCodeId: trip.glCodeId,
  glCodeTitle: glTitle(trip.glCodeId),
  residentMileageLogs: trip.legs,
  createdBy: staffName(state, trip.staffId),
  createdByID: trip.staffId,
  createdOn: trip.createdOn,
});

/**
 * Hands out the stored object itself, not a copy. The status route writes to it directly, and
 * saving and deleting find it again in the list by identity.
 */
function ownTripOf({ personalTrips }: State, tripId: number) {
  const found = personalTrips.find((one) => one.id === tripId);
  if (!found) throw new Refusal(404, 'there is no such trip');
  return found;
}

/**
 * Builds the trip completely before storing it. A refusal from the rights, the lookup or boarded
 * therefore leaves the list of trips as it was.
 */
function saveOwnTrip({ state, user, body }: Call<Read<typeof ownTripBody>>): PersonalTrip {
  insist(user, OWN_CAR, body.id ? 'e' : 'w');
  // Stays undefined for a new trip, and the lines below use that to decide between keeping old
  // values and making new ones.
  const before = body.id ? ownTripOf(state, body.id) : undefined;
  // A save replaces the whole trip. Only id, createdOn and the known rides come from the stored
  // one, so an optional text left out of the body becomes empty and does not keep its old value. A
  // missing ending or total reading is stored as 0, while an empty starting reading stays null.
  const trip: StoredPersonalTrip = {
    id: before?.id ?? state.nextId(),
    staffId: body.staffId,
    status: body.status,
    mileageDate: isoMinute(body.mileageDate),
    mileageEndDate: body.mileageEndDate && isoMinute(body.mileageEndDate),
    purposeOfTrip: body.purposeOfTrip ?? '',
    glCodeId: body.glCodeId ?? null,
    start: body.startingMileage,
    end: body.endingMileage ?? 0,
    total: body.totalMileage ?? 0,
    plateNumber: body.plateNumber ?? '',
    startingLocation: body.startingLocation,
    endingLocation: body.endingLocation ?? '',
    reason: body.reason ?? '',
    additionalCost: body.additionalCost,
    legs: boarded(state, before?.legs ?? [], body.residentMileageLogs),
    createdOn: before?.createdOn ?? isoMinute(state.clock.now()),
  };
  // The saved trip goes to the front, also after a change. For a new trip before is undefined, so
  // the filter drops nothing.
  state.personalTrips = [trip, ...state.personalTrips.filter((one) => one !== before)];
  return asOwnTrip(state, trip);
}

/**
 * Turns '03/09/2024 23:59' into '2024-03-09 23:59'. With the year first, two such texts compare in
 * the order of time. If the pattern does not match, the empty list leaves time undefined, which
 * leads to the refusal.
 */
const periodDay: Check<string> = (value, name) => {
  const [, month, day, year, time] = /^(\d\d)\/(\d\d)\/(\d{4}) (00:00|23:59)$/.exec(text(value, name)) ?? [];
  if (!time) throw new Refusal(400, `${name} must be a day with 00:00 or 23:59`);
  return `${year}-${month}-${day} ${time}`;
};
const ownTripList = record({ isSelf: oneOf(0, 1), userId: id, startDate: periodDay, endDate: periodDay });

/**
 * Lists the trips of one period with both ends included. The dates are compared as text, which
 * relies on mileageDate being stored with the year first, like the bounds from periodDay.
 */
function ownTrips({ state, user, body }: Call<Read<typeof ownTripList>>): PersonalTrip[] {
  const { isSelf, userId, startDate, endDate } = body;
  if (isSelf && userId !== user.loginId) throw new Refusal(400, 'userId must be the signed-in person');
  // The right to approve widens the list to all staff only when isSelf is 1. With 0 the list is
  // narrowed to userId, for approvers too.
  const seesAll = isSelf === 1 && holds(user, APPROVE, 'r');
  return state.personalTrips
    .filter((one) => seesAll || one.staffId === userId)
    .filter(({ mileageDate }) => mileageDate >= startDate && mileageDate <= endDate)
    .map((one) => asOwnTrip(state, one));
}

// Trips with the agency's vehicles

const vehicleTrip = {
  vehicleId: id,
  mileageDate: moment,
  startingReading: reading,
  isPreTripVehicleInspection: flag,
  glCode: loose(id),
  inspectionTemplateOptions: list(record({ id, title: text })),
};
/**
 * A new agency trip has no end yet: neither end date nor ending reading is part of this check.
 */
const newVehicleTrip = record({ ...vehicleTrip, readingUnit: oneOf(1, 2), residentMileageLogs: newLegs });
/**
 * Adds what is known once the trip is over, and lets through the computed fields that
 * asVehicleTrip had put into the answer. The rides to be saved are read from residentMileageLogs,
 * while the answer carries them as residentMileageLogsDTO.
 */
const knownVehicleTrip = record({
  ...vehicleTrip,
  ...readOnly,
  ...times,
  id,
  endingReading: reading,
  purposeOfTrip: loose(text),
  residentMileageLogs: sentLegs,
  readingUnit: anything,
  readingUnitName: anything,
  mileageDiff: anything,
  residentMileageLogsDTO: anything,
  vehicleBasicInfo: anything,
  createdByName: anything,
  counts: anything,
});
type KnownVehicleTrip = Read<typeof knownVehicleTrip>;
/**
 * The fields that only a known trip has are typed as Partial, so saveVehicleTrip has to provide
 * for each of them being undefined. The cast is needed because the two checks return different
 * types.
 */
const vehicleTripBody: Check<Read<typeof newVehicleTrip> & Partial<KnownVehicleTrip>> = (value, name) =>
  ((value as { id?: number } | undefined)?.id ? knownVehicleTrip : newVehicleTrip)(value, name) as never;

/**
 * The difference is worked out only once there is an ending reading: 1200 to 1250 gives 50, while
 * an end of 0 gives 0 and not -1200. An empty start counts as 0. Unlike in asOwnTrip, createdBy is
 * the person's id here and the name stands in createdByName.
 */
function asVehicleTrip(state: State, trip: StoredAgencyTrip, counts?: number): AgencyTrip {
  // The lookup has to succeed, because the unit and the vehicle's own id are read from it.
  // saveVehicleTrip keeps this true by refusing unknown vehicles, and seeded trips must name
  // existing ones as well.
  const vehicle = vehicles.find((one) => one.id === trip.vehicleId)!;
  return {
    id: trip.id,
    vehicleId: vehicle.id,
    readingUnit: vehicle.readingUnit,
    readingUnitName: vehicle.readingUnitName,
    mileageDate: trip.mileageDate,
    mileageEndDate: trip.mileageEndDate,
    startingReading: trip.start,
    endingReading: trip.end,
    mileageDiff: trip.end ? trip.end - (trip.start ?? 0) : 0,
    purposeOfTrip: trip.purposeOfTrip,
    glCode: trip.glCodeId,
    glCodeTitle: glTitle(trip.glCodeId),
    isPreTripVehicleInspection: trip.isPreTripVehicleInspection,
    inspectionTemplateOptions: trip.inspectionTemplateOptions,
    residentMileageLogsDTO: trip.legs,
    vehicleBasicInfo: { vehicleId: vehicle.vehicleId },
    createdBy: trip.staffId,
    createdByName: staffName(state, trip.staffId),
    createdOn: trip.createdOn,
    ...(counts !== undefined && { counts }),
  };
}

function saveVehicleTrip({ state, user, body }: Call<Read<typeof vehicleTripBody>>): AgencyTrip {
  insist(user, VEHICLES, body.id ? 'e' : 'w');
  // A new trip has no id to match, so before stays undefined and the trip is treated as new below.
  const before = state.agencyTrips.find((one) => one.id === body.id);
  if (body.id && !before) throw new Refusal(404, 'there is no such trip');
  if (!vehicles.some((one) => one.id === body.vehicleId)) throw new Refusal(400, 'vehicleId is unknown');
  // The trip stays with the person who first entered it, even when somebody else changes it. A new
  // one belongs to the signed-in user.
  const trip: StoredAgencyTrip = {
    id: before?.id ?? state.nextId(),
    vehicleId: body.vehicleId,
    staffId: before?.staffId ?? user.loginId,
    mileageDate: isoMinute(body.mileageDate),
    mileageEndDate: body.mileageEndDate ? isoMinute(body.mileageEndDate) : null,
    purposeOfTrip: body.purposeOfTrip ?? '',
    glCodeId: body.glCode ?? null,
    start: body.startingReading,
    end: body.endingReading ?? 0,
    legs: boarded(state, before?.legs ?? [], body.residentMileageLogs),
    isPreTripVehicleInspection: body.isPreTripVehicleInspection,
    inspectionTemplateOptions: body.inspectionTemplateOptions,
    createdOn: before?.createdOn ?? isoMinute(state.clock.now()),
  };
  // A changed trip keeps its place in the list, unlike an own-car trip, and a new one goes to the
  // front. Since vehicleTrips does not sort, this order is what the pages show.
  state.agencyTrips = before
    ? state.agencyTrips.map((one) => (one === before ? trip : one))
    : [trip, ...state.agencyTrips];
  return asVehicleTrip(state, trip);
}

const vehicleTripList = record({
  take: oneOf(30),
  skip: number,
  vehicleId: optional(id),
  facilityId: id,
  id: nullable(id),
});

/**
 * An undefined vehicleId or a null trip id switches that filter off.
 */
function vehicleTrips({ state, body }: Call<Read<typeof vehicleTripList>>): AgencyTrip[] {
  const { take, skip, vehicleId, id: tripId } = body;
  const found = state.agencyTrips
    .filter((one) => vehicleId === undefined || one.vehicleId === vehicleId)
    .filter((one) => tripId === null || one.id === tripId);
  // Here skip counts pages, not rows: skip 2 with take 30 gives rows 60 to 89. Each row carries
  // the number of matches before paging, so a page past the end is an empty list without a total.
  return found.slice(skip * take, (skip + 1) * take).map((one) => asVehicleTrip(state, one, found.length));
}

// What is chosen from

const first1000 = record({ take: oneOf(1000), skip: oneOf(0) });
/**
 * Gives undefined for an unknown id, which the assignment route turns into null.
 */
const vehicleOf = (vehicleId: number) => vehicles.find((one) => one.id === vehicleId);

/**
 * Leaves out programId. Which program a vehicle belongs to is answered by the assignment route.
 */
const fleet = (): AgencyVehicleRecord[] => vehicles.map(({ programId: _, ...vehicle }) => vehicle);

const notice = record({ id, value: number, type: text, Title: text, LocationName: text });

export const mileageRoutes: Route[] = [
  put('/main/api/mileage/list', ownTripList, ownTrips),
  get('/main/api/mileage/details/:trip', ({ state, id: idOf }) => asOwnTrip(state, ownTripOf(state, idOf('trip')))),
  post('/main/api/mileage/save', ownTripBody, saveOwnTrip),
  del('/main/api/mileage/delete/:trip', ({ state, user, id: idOf }) => {
    insist(user, OWN_CAR, 'x');
    // Refuses an unknown trip with 404 before the list is filtered.
    const found = ownTripOf(state, idOf('trip'));
    state.personalTrips = state.personalTrips.filter((one) => one !== found);
    return true;
  }),
  post('/main/api/mileage/status/:trip', record({ status: oneOf('1') }), ({ state, user, id: idOf }) => {
    // Setting the status takes the letter r on APPROVE, the same right that opens everybody's
    // trips in ownTrips.
    insist(user, APPROVE, 'r');
    // The body carries the status as the text '1', but the stored status is a number, so the
    // number is written here.
    ownTripOf(state, idOf('trip')).status = 1;
    return true;
  }),

  post('/main/api/vehicles/list-short', record({ take: oneOf(9999), skip: oneOf(0) }), fleet),
  post('/main/api/vehicles/mileage/list-short', vehicleTripList, vehicleTrips),
  post('/main/api/vehicles/mileage/add', vehicleTripBody, saveVehicleTrip),
  get('/main/api/vehicles/mileage/delete/:trip', ({ state, user, id: idOf }) => {
    insist(user, VEHICLES, 'x');
    const rest = state.agencyTrips.filter((one) => one.id !== idOf('trip'));
    // An unknown id is no error here. The list keeps its length and the answer is false.
    const isDeleted = rest.length < state.agencyTrips.length;
    state.agencyTrips = rest;
    return isDeleted;
  }),
  get('/main/api/vehicles/assignment/get/:vehicle', ({ state, id: idOf }) => {
    // An unknown vehicle gives an undefined programId, which matches no program, so the answer is
    // null and not a refusal.
    const program = state.programs.find((one) => one.id === vehicleOf(idOf('vehicle'))?.programId);
    return program ? { programId: program.id, programName: program.title } : null;
  }),
  post('/main/api/invoke2/excessive-mileage', notice, () => true),

  ...rideRoutes,

  get('/main/api/mileage-rate-setting/details', ({ user }) => mileageSettings[user.company]),
  get('/main/api/user/get-assinged-staff-list', ({ state }): StaffEntry[] =>
    state.staff.filter(({ isActive }) => isActive).map((one) => ({ staffId: one.id, staffName: fullName(one) })),
  ),
  post('/main/api/mileage/gl-code/list-short', first1000, () => glCodes),
  post('/main/api/mileage-settings/custom-code/list-short', first1000, () => customCodes),
  post(
    '/main/api/inspection-template/list-short',
    record({ take: oneOf(1000), skip: oneOf(0), facilityId: id }),
    () => inspectionTemplates,
  ),
];
