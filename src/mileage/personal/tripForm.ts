/** The form of a trip with the own car: what it holds, what keeps it from being saved, what is sent. */
import { momentToday } from '../dates';
import { type Figures, isGiven } from '../odometer/readings';
import { getIndividualArray, legsOf } from '../onBoard';
import { lacksEnd, sentTimes, type TripTimes, tripTimes } from '../tripTimes';
import type { Code, Individual, MileageSettings, PersonalTrip, Problem, Reading } from '../types';
import type { Id } from '../../core/userInfo';

export interface PersonalForm extends TripTimes, Required<Figures> {
  plateNumber: string;
  startingLocation: string;
  endingLocation: string;
  purposeOfTrip: string;
  additionalCost: Reading;
  reason: string;
  selectedIndividuals: Individual[];
}

/** A loaded 0 stands for "not there", except where the odometer began. */
const unlessZero = (value?: Reading): Reading => (Number(value) ? (value as Reading) : '');

export const personalForm = (trip?: PersonalTrip): PersonalForm => ({
  ...tripTimes(trip),
  startingMileage: trip?.startingMileage ?? '',
  endingMileage: unlessZero(trip?.endingMileage),
  totalMileage: unlessZero(trip?.totalMileage),
  plateNumber: trip?.plateNumber ?? '',
  startingLocation: trip?.startingLocation ?? '',
  endingLocation: trip?.endingLocation ?? '',
  purposeOfTrip: trip?.purposeOfTrip ?? '',
  additionalCost: trip?.additionalCost ?? '',
  reason: trip?.reason ?? '',
  selectedIndividuals: getIndividualArray(trip?.residentMileageLogs),
});

/** Up to ten letters, digits and blanks. */
export const isPlate = (text: string): boolean => /^[A-Za-z0-9\s]{0,10}$/.test(text);

interface Asked {
  settings?: MileageSettings;
  glCode?: Code;
  /** It is ended or corrected, not begun. */
  isLoaded: boolean;
}

/** Nothing when the trip can be saved. */
export function personalProblem(form: PersonalForm, { settings, glCode, isLoaded }: Asked): Problem | undefined {
  const { startingMileage, endingMileage, totalMileage } = form;
  const [hasStart, hasEnd, hasTotal] = [startingMileage, endingMileage, totalMileage].map(isGiven);
  const [start, end, total] = [startingMileage, endingMileage, totalMileage].map((value) => Math.trunc(Number(value)));
  const lacksPlace = form.endingLocation === '';

  if (lacksEnd(form, settings)) return { missing: 'end' };
  if (!hasStart && !hasTotal) return { text: 'Either the starting odometer or the total mileage is required.' };
  if (hasStart && hasEnd && end < start) return { text: 'Ending Odometer Should be Greater Than Starting Odometer.' };
  if (hasStart && !(start >= 0)) return { text: 'Starting Odometer must be valid.' };
  if (hasEnd && !(end > 0)) return { text: 'Ending Odometer must be valid.' };
  if (hasEnd && lacksPlace) return { missing: 'endingLocation' };
  if (hasTotal && !(total > 0)) return { text: 'Total mileage must be valid.' };
  if (hasTotal && lacksPlace) return { missing: 'endingLocation' };
  if ([hasStart, hasEnd, hasTotal].filter(Boolean).length === 2) return { text: 'All Value Must be Valid.' };
  if (form.startingLocation === '') return { missing: 'startingLocation' };
  const asksPlate = settings?.showPlateNumber && settings.plateNumberMandatory;
  if (asksPlate && form.plateNumber.trim() === '') return { missing: 'plateNumber' };
  if (settings?.glCode && !(Number(glCode?.id) > 0)) return { missing: 'glCode' };
  if (!isLoaded) return undefined;
  if (!hasEnd && !hasTotal) return { text: 'Either the Ending odometer or the total mileage is required.' };
  return lacksPlace ? { missing: 'endingLocation' } : undefined;
}

interface Sent {
  settings?: MileageSettings;
  glCode?: Code;
  loginId?: Id;
  /** What is ended or corrected. All that it carries goes back. */
  trip?: PersonalTrip;
  /** People are chosen on the trip itself. */
  choosesPeople: boolean;
}

export function personalRecord(form: PersonalForm, { settings, glCode, loginId, trip, choosesPeople }: Sent) {
  const { selectedIndividuals, mileageTime, endMileageTime } = form;
  const values = {
    ...sentTimes(form, settings),
    mileagetime: momentToday(mileageTime),
    mileageEndtime: momentToday(endMileageTime),
    startingMileage: form.startingMileage,
    endingMileage: form.endingMileage,
    totalMileage: form.totalMileage,
    plateNumber: form.plateNumber,
    startingLocation: form.startingLocation,
    endingLocation: form.endingLocation,
    additionalCost: form.additionalCost,
    purposeOfTrip: form.purposeOfTrip,
    reason: form.reason,
    glCodeId: glCode?.id,
  };
  if (!trip) {
    return {
      id: 0,
      status: 0,
      vehicleId: 0,
      staffId: loginId,
      ...values,
      residentVehicleMileageLogs: [],
      // Whoever was chosen before the agency's settings came stays on board.
      residentMileageLogs: legsOf(selectedIndividuals),
    };
  }
  // Left out, the rides stay on the server as they are.
  const legs = trip.residentMileageLogsDTO?.length ? trip.residentMileageLogsDTO : trip.residentMileageLogs;
  const residentMileageLogs = choosesPeople
    ? legsOf(selectedIndividuals, legs)
    : (trip.residentMileageLogsDTO ?? undefined);
  return { ...trip, ...values, residentMileageLogs };
}
