/** What counts as a change where a colleague has saved the same trip or ride, and what its fields are called. */
import type { AgencyForm } from './agency/tripForm';
import { getDateFormat, TIME } from './dates';
import type { LegForm } from './legs/legForm';
import type { PersonalForm } from './personal/tripForm';
import type { Comparison } from './RecordForm';
import type { TripTimes } from './tripTimes';
import type { Code, Reading } from './types';

/** Readings and amounts come back as numbers, and 0 stands for none. */
const figure = (value?: Reading) => Number(value) || '';
/**
 * Codes and funding streams are the same when their ids are, whatever their titles say.
 */
const id = (chosen?: { id?: number }) => chosen?.id;
/** Picked it is "9:05 AM", loaded "09:05 AM". */
const time = (text: string) => getDateFormat(text, TIME, TIME);

/** The code that a trip is booked on is part of its form. */
export interface Booked {
  selectedGlCode?: Code;
}

/**
 * An id of 0, null or undefined means that no code is booked. A trip without a title still gives a
 * code, with an empty one.
 */
export const bookedOn = (id?: number | null, trip?: { glCodeTitle?: string | null }): Code | undefined =>
  id ? { id, title: trip?.glCodeTitle ?? '' } : undefined;

/**
 * A date belongs to its time: the date of one person with the time of another would be a moment
 * that neither of them gave.
 */
const TIMES: (keyof TripTimes)[][] = [
  ['mileageDate', 'mileageTime'],
  ['endMileageDate', 'endMileageTime'],
];
const TRIP_COUNTS = { mileageTime: time, endMileageTime: time, selectedGlCode: id };
const TRIP_TITLES = {
  mileageDate: 'Start Date',
  mileageTime: 'Start Time',
  endMileageDate: 'End Date',
  endMileageTime: 'End Time',
  purposeOfTrip: 'Purpose Of Trip',
  selectedGlCode: 'Gl Code',
};

/**
 * The total goes with its two readings, since a total from one person need not fit the odometer of
 * another. Through figure, “7.50” and 7.5 are the same cost, and so are an empty field and 0.
 */
export const OWN_CAR: Comparison<PersonalForm & Booked> = {
  together: [...TIMES, ['startingMileage', 'endingMileage', 'totalMileage']],
  lists: { selectedIndividuals: 'id' },
  counts: {
    ...TRIP_COUNTS,
    startingMileage: figure,
    endingMileage: figure,
    totalMileage: figure,
    additionalCost: figure,
  },
  titles: {
    ...TRIP_TITLES,
    startingMileage: 'Starting Odometer',
    endingMileage: 'Ending Odometer',
    totalMileage: 'Total Mileage',
    startingLocation: 'Starting Location',
    endingLocation: 'Ending Location',
    additionalCost: 'Additional Cost',
    plateNumber: 'License Plate#',
    reason: 'Reason',
  },
};

/**
 * What was typed as “48210” and loaded as 48210 must not count as a change.
 */
const READINGS = { startingReading: figure, endingReading: figure };

/**
 * The two readings are not grouped, so a start from one person can meet an end from another. Their
 * order therefore has to be checked after merging.
 */
export const VEHICLE: Comparison<AgencyForm & Booked> = {
  together: TIMES,
  lists: { selectedIndividuals: 'id', selectedInspectionIds: 'id' },
  counts: { ...TRIP_COUNTS, ...READINGS },
  titles: {
    ...TRIP_TITLES,
    startingReading: 'Starting Odometer',
    endingReading: 'Ending Odometer',
    isPreTripVehicleInspection: 'Inspection',
  },
};

/**
 * A funding stream is grouped with its program, so the two are decided on as a pair. Programs are
 * told apart by ohId, the other choices by id.
 */
export const RIDE: Comparison<LegForm> = {
  together: [['selectedProgram', 'selectedFundingStream']],
  counts: { ...READINGS, selectedProgram: (program) => program?.ohId, selectedFundingStream: id, customeCodeItem: id },
  titles: {
    selectedProgram: 'Program',
    selectedFundingStream: 'Funding Stream',
    startingReading: 'Starting Odometer',
    endingReading: 'Ending Odometer',
    startingLocation: 'Starting Location',
    endingLocation: 'Ending Location',
  },
};
