/** The agency's vehicles, what it wants to know of trips, and the trips so far. */
import type {
  AgencyVehicleRecord,
  Code,
  InspectionTemplate,
  Leg,
  MileageSettings,
} from '../../src/mileage/types';
import { type Clock, DAY, HOUR, isoMinute, later } from '../clock';
import type { Size } from './people';

/** What both kinds of trip have in common; times are "YYYY-MM-DD HH:mm". */
interface StoredTrip {
  id: number;
  staffId: number;
  /**
   * Written by isoMinute, as are mileageEndDate and createdOn, so comparing the strings also
   * compares the times.
   */
  mileageDate: string;
  mileageEndDate: string | null;
  purposeOfTrip: string;
  glCodeId: number | null;
  /**
   * The odometer before the trip, and end the one after it. In the seeded trips the difference is
   * the distance driven.
   */
  start: number | null;
  end: number;
  legs: Leg[];
  createdOn: string;
}
export interface StoredPersonalTrip extends StoredTrip {
  status: number;
  total: number;
  plateNumber: string;
  startingLocation: string;
  endingLocation: string;
  reason: string;
  additionalCost: number;
}
/**
 * A trip in one of the agency's vehicles. Unlike the personal kind it stores no total, so the
 * distance has to come from start and end.
 */
export interface StoredAgencyTrip extends StoredTrip {
  vehicleId: number;
  isPreTripVehicleInspection: boolean;
  inspectionTemplateOptions: { id: number; title: string }[];
}

/**
 * The base for each organisation, which then lists only what differs. Since the type is spelled
 * out, a new setting has to be given its value here once, and organisations that do not mention it
 * inherit that.
 */
const off: MileageSettings = {
  endingDateTime: false, endingDateTimeMandatory: false, endingLocation: false, glCode: false, individualFundingStream: false,
  individualProgram: false, plateNumberMandatory: false, purposeOfTripMandatory: false, rate: 0, showDriverSignature: false,
  showPlateNumber: false, startingLocation: false, customCode: false, customCodeLabel: '',
};

/** By organisation. */
export const mileageSettings: Record<string, MileageSettings> = {
  DEMO1: {
    ...off, endingDateTime: true, individualProgram: true, individualFundingStream: true, showDriverSignature: true,
    showPlateNumber: true, rate: 0.67, customCode: true, customCodeLabel: 'Trip Code',
  },
  DEMO2: { ...off, glCode: true },
};

/**
 * The unit's number and its name are spread into a vehicle together, so that they cannot disagree.
 */
const MILES = { readingUnit: 2, readingUnitName: 'Miles' };
const KILOMETERS = { readingUnit: 1, readingUnitName: 'Kilometers' };

/**
 * A vehicle without programId, such as CAR-3, is tied to no program.
 */
export interface Vehicle extends AgencyVehicleRecord {
  programId?: number;
}
/**
 * One vehicle for each status from 1 to 4. This is a single array shared by all importers, so a
 * change made to it is seen everywhere until the module is loaded again.
 */
export const vehicles: Vehicle[] = [
  { id: 42, vehicleId: 'VAN-12', makeTitle: 'Calder', model: 'Transit 9', ...MILES, status: 1, statusName: 'Active', programId: 7 },
  { id: 43, vehicleId: 'CAR-3', makeTitle: 'Osprey', model: 'City', ...KILOMETERS, status: 2, statusName: 'In Service' },
  { id: 44, vehicleId: 'VAN-14', makeTitle: 'Calder', model: 'Lift', ...MILES, status: 3, statusName: 'Out of Order', programId: 9 },
  { id: 45, vehicleId: 'BUS-1', makeTitle: 'Merrow', model: 'Shuttle 16', ...MILES, status: 4, statusName: 'Reserved', programId: 44 },
];

/**
 * With satisfies the list is checked against InspectionTemplate but keeps its own inferred type,
 * which lets agencyTrips slice the options directly.
 */
export const inspectionTemplates = [
  { id: 30, title: 'Before each trip', inspectionTemplateOptions: [{ id: 301, title: 'Tires' }, { id: 302, title: 'Lights' }] },
] satisfies InspectionTemplate[];
export const glCodes: Code[] = [{ id: 51, title: '6110 Client transport' }, { id: 52, title: '6120 Staff travel' }];
/**
 * The ride helper gives its legs code 61, so that entry has to remain.
 */
export const customCodes: Code[] = [{ id: 61, title: 'Clinic visit' }, { id: 62, title: 'Day program' }];


/**
 * One resident's part of a trip. A reading of 0 for to stands for a leg that has not ended, and
 * the place of arrival is then left empty.
 */
const ride = (id: number, residentId: number, residentName: string, from: number, to: number): Leg => ({
  id, residentId, residentName, startingReading: from, startingReadingLocation: 'Maple House', endingReading: to,
  endingReadingLocation: to ? 'Harborview Clinic' : '', ohId: 7, ohTitle: 'Maple House', programTitle: 'Maple House', fsId: 71,
  fsTitle: 'Community Waiver', customCodeId: 61,
});

/**
 * Three trips written by hand, and for the large size 3000 more behind them. The result is not
 * sorted by time: 5003 began four hours ago but stands after 5002, which began 26 hours ago.
 */
export function personalTrips(size: Size, clock: Clock): StoredPersonalTrip[] {
  if (size === 'empty') return [];
  const trip = (id: number, hoursAgo: number, length: number, start: number, changes: Partial<StoredPersonalTrip> = {}) => {
    const began = later(clock.now(), -hoursAgo * HOUR);
    // Twelve units of distance for each hour: trip 5001 lasts 1.5 hours, so its total is 18 and it
    // ends at 24128. The changes are spread afterwards and total is not worked out again, so
    // whoever overrides start or end must pass a matching total. Trip 5002 ends at 24092, the same
    // reading as its leg.
    const total = length * 12;
    return {
      id, staffId: 12, status: 0, mileageDate: isoMinute(began), mileageEndDate: isoMinute(later(began, length * HOUR)),
      purposeOfTrip: 'Appointment at the clinic', glCodeId: null, start, end: start + total, total, legs: [],
      createdOn: isoMinute(began), plateNumber: 'HVN 204', startingLocation: 'Maple House', endingLocation: 'Harborview Clinic',
      reason: '', additionalCost: 0, ...changes,
    };
  };
  const known = [
    trip(5001, 3, 1.5, 24110),
    trip(5002, 26, 1, 24080, { status: 1, additionalCost: 4.5, legs: [ride(5101, 12, 'Lee, Grace', 24080, 24092)] }),
    trip(5003, 4, 2, 61200, { staffId: 16, purposeOfTrip: 'Groceries for Willow Court', plateNumber: 'KLM 77' }),
  ];
  // Half an hour gives a total of 6, and start moves by 6 as well, so each trip begins at the
  // reading where the one before it in the list ended. The ids start at 10,000, clear of the known
  // ones.
  const many = Array.from({ length: size === 'large' ? 3000 : 0 }, (_, at) => trip(10_000 + at, at / 100, 0.5, 30_000 + at * 6));
  return [...known, ...many];
}

/** VAN-12 has been out once a day; the latest trip stands first. */
export function agencyTrips(size: Size, clock: Clock): StoredAgencyTrip[] {
  // A count of 0 already yields an empty list, so no early return is needed for the empty size.
  const count = { empty: 0, default: 70, large: 4000 }[size];
  return Array.from({ length: count }, (_, at) => {
    const began = later(clock.now(), -(at + 1) * DAY);
    // Going back one trip takes 10 off the reading, and start is end - 10, so the trips join up:
    // the latest runs from 48203 to 48213 and the one before it ends at 48203. Even the last of
    // 4000 still starts at 8213, above zero.
    const end = 48_213 - at * 10;
    // The remainders mix the cases: two drivers in turn, an empty purpose on every fourth trip, a
    // leg on every third. slice(at % 2) keeps both inspection options on even trips and drops the
    // first on odd ones; it also gives each trip its own array.
    return {
      id: 20_000 + at, vehicleId: 42, staffId: at % 2 ? 16 : 12, mileageDate: isoMinute(began), mileageEndDate: isoMinute(later(began, HOUR)),
      purposeOfTrip: ['Day program', 'Swimming', 'Groceries', ''][at % 4], glCodeId: null, start: end - 10, end,
      legs: at % 3 ? [] : [ride(40_000 + at, 14, 'Brooks, Imani', end - 10, end)], createdOn: isoMinute(began),
      isPreTripVehicleInspection: false, inspectionTemplateOptions: inspectionTemplates[0].inspectionTemplateOptions.slice(at % 2),
    };
  });
}
