/** The form of a trip with one of the agency's vehicles: what it holds, what keeps it from being saved, what is sent. */
import { sameId } from '../../core/helpers';
import { isGiven } from '../odometer/readings';
import { getIndividualArray, legsOf } from '../onBoard';
import { lacksEnd, sentTimes, type TripTimes, tripTimes } from '../tripTimes';
import type {
  AgencyTrip,
  AgencyVehicleRecord,
  Code,
  Individual,
  InspectionOption,
  InspectionTemplate,
  MileageSettings,
  Problem,
  Reading,
} from '../types';

export type ChosenVehicle = Partial<AgencyVehicleRecord>;

export interface AgencyForm extends TripTimes {
  startingReading: Reading;
  endingReading: Reading;
  purposeOfTrip: string;
  selectedIndividuals: Individual[];
  isPreTripVehicleInspection: boolean;
  /** Whole records, in the order in which they were ticked. */
  selectedInspectionIds: InspectionOption[];
}

export const agencyForm = (trip?: AgencyTrip): AgencyForm => ({
  ...tripTimes(trip),
  startingReading: trip?.startingReading ?? '',
  endingReading: trip?.endingReading || '',
  purposeOfTrip: trip?.purposeOfTrip ?? '',
  selectedIndividuals: getIndividualArray(trip?.residentMileageLogsDTO),
  isPreTripVehicleInspection: trip?.isPreTripVehicleInspection ?? false,
  selectedInspectionIds: trip?.inspectionTemplateOptions ?? [],
});

const unitNames: Record<number, string | undefined> = { 1: 'Km', 2: 'Miles' };
export const readingUnitMapping = (unit?: number): string | undefined => unitNames[Number(unit)];

/** The fleet's own record; a trip names its vehicle itself, also while the fleet can't be had or has lost it. */
export function vehicleOf(
  fleet: readonly AgencyVehicleRecord[],
  id: number | undefined,
  trip?: Partial<AgencyTrip>,
): ChosenVehicle | undefined {
  const known = fleet.find((one) => sameId(one.id, id));
  if (known || !trip || !sameId(trip.vehicleId, id)) return known;
  const { readingUnit, readingUnitName, vehicleBasicInfo } = trip;
  return { id: trip.vehicleId, vehicleId: vehicleBasicInfo?.vehicleId, readingUnit, readingUnitName };
}

/** It has a number, and one above 0 when it is made of digits. */
const isVehicle = (vehicle?: ChosenVehicle): boolean => {
  const number = vehicle?.vehicleId;
  return number !== undefined && number !== null && number !== '' && !(Number(number) <= 0);
};

interface Asked {
  settings?: MileageSettings;
  vehicle?: ChosenVehicle;
  glCode?: Code;
  isLoaded: boolean;
}

/** Nothing when the trip can be saved. */
export function agencyProblem(form: AgencyForm, { settings, vehicle, glCode, isLoaded }: Asked): Problem | undefined {
  // Nobody can choose another vehicle for a trip that is under way.
  if (!isLoaded && !isVehicle(vehicle)) return { missing: 'vehicle' };
  if (!isGiven(form.startingReading)) return { missing: 'odometer' };
  if (settings?.glCode && !(Number(glCode?.id) > 0)) return { missing: 'glCode' };
  if (!isLoaded) return undefined;
  if (!isGiven(form.endingReading)) return { missing: 'odometer' };
  if (!(Math.trunc(Number(form.endingReading)) > Math.trunc(Number(form.startingReading)))) {
    return { text: 'Ending Odometer Should be Greater Than Starting Odometer.' };
  }
  return lacksEnd(form, settings) ? { missing: 'end' } : undefined;
}

interface Sent {
  settings?: MileageSettings;
  vehicle?: ChosenVehicle;
  glCode?: Code;
  trip?: AgencyTrip;
  choosesPeople: boolean;
  /** Missing while nobody knows whether the agency has any. */
  templates?: readonly InspectionTemplate[];
}

export function getSaveMileagePayload(
  form: AgencyForm,
  { settings, vehicle, glCode, trip, choosesPeople, templates }: Sent,
) {
  const { mileageDate, mileageEndDate } = sentTimes(form, settings);
  const { startingReading, selectedIndividuals } = form;
  const inspection = templates?.length
    ? { isPreTripVehicleInspection: false, inspectionTemplateOptions: form.selectedInspectionIds }
    : {
        isPreTripVehicleInspection: form.isPreTripVehicleInspection,
        // What the driver inspected must outlive a list that didn't come.
        inspectionTemplateOptions: (!templates && trip?.inspectionTemplateOptions) || [],
      };
  if (!trip) {
    return {
      vehicleId: vehicle?.id,
      mileageDate,
      readingUnit: vehicle?.readingUnit,
      startingReading,
      ...inspection,
      residentMileageLogs: choosesPeople ? legsOf(selectedIndividuals) : [],
      glCode: glCode?.id,
    };
  }
  return {
    ...trip,
    mileageDate,
    mileageEndDate,
    startingReading,
    endingReading: form.endingReading,
    purposeOfTrip: form.purposeOfTrip,
    ...inspection,
    residentMileageLogs: choosesPeople
      ? legsOf(selectedIndividuals, trip.residentMileageLogsDTO)
      : (trip.residentMileageLogsDTO ?? undefined),
    glCode: glCode?.id,
  };
}
