/** The first thing that keeps a step of the form from being left, as the text of its warning. */
import type { FacilitySettings } from '../../base/agencySettings';
import { isEmpty } from '../../core/helpers';
import { checkTimeIsValid } from '../helpers';
import { placeProblem } from './place';
import type { ReportRecord } from './record';
import { staffProblem } from './staffPresent';

/** What the agency asks for besides. */
export const noRequirements = {
  isNumberOfIndividualRequired: false,
  isStaffPresentRequired: false,
  isNumberOfStaffRequired: false,
  isNonStaffPresentRequired: false,
  showstaffAdditionalResponseFields: false,
};
/**
 * Taken from the object above, so a switch added there has to be set in `requirementsOf` too
 * before the code compiles.
 */
export type Requirements = typeof noRequirements;

/** The single switches count only while the agency's own checks are on as a whole. */
export function requirementsOf(settings: FacilitySettings): Requirements {
  // Both values must be exactly true. A setting that is missing or null counts as off, so an
  // agency without settings gets the same result as `noRequirements`.
  const isOn = (name: string) => settings.customValidation?.valueBit === true && settings[name]?.valueBit === true;
  return {
    isNumberOfIndividualRequired: isOn('numberOfIndividualsPresentAtTime'),
    isStaffPresentRequired: isOn('staffPresentAtTime'),
    isNumberOfStaffRequired: isOn('numberOfStaffPresentAtTime'),
    isNonStaffPresentRequired: isOn('nonStaffPresentAtTime'),
    showstaffAdditionalResponseFields: isOn('staffAdditionalResponse'),
  };
}

/**
 * Goes from top to bottom and returns at the first problem: one of the two dates, then the time
 * for each date given, then the report's own date and time, then the place. Undefined means the
 * step may be left.
 */
export function whenAndWhereProblem(record: ReportRecord, isOtherProgram: boolean): string | undefined {
  const occurred = record.dateOfIncidentOccurred;
  const discovered = record.dateOfIncidentDiscovery;
  if (isEmpty(occurred) && isEmpty(discovered)) {
    return 'Please provide either Incident Occurred or Incident Discovery details.';
  }
  const pairs = [
    [occurred, record.timeOfIncidentOccurred, 'Occurred'],
    [discovered, record.timeOfIncidentDiscovery, 'Discovery'],
  ] as const;
  for (const [date, time, name] of pairs) {
    // A pair without a date is skipped along with its time, so a time alone isn't looked at. The
    // check above makes sure that at least one pair gets past this.
    if (isEmpty(date)) continue;
    // The date goes through the lenient time check, which tells readable text from unreadable but
    // doesn't prove that the day exists.
    if (!checkTimeIsValid(date)) return `Please select a correct date for Incident ${name}.`;
    if (!checkTimeIsValid(time)) return `Please select a correct time for Incident ${name}.`;
  }
  if (!checkTimeIsValid(record.dateOfIncidentReported)) return 'Please select correct date of Incident Report';
  if (!checkTimeIsValid(record.timeOfIncidentReported)) return 'Please select correct time of Incident Report';
  return placeProblem(isOtherProgram, record);
}

/** `people` is the agency's plural word for the people served. */
export function whoAndWhatProblem(
  record: ReportRecord,
  required: Requirements,
  medicationNeed: number,
  people: string,
): string | undefined {
  if (record.individualsInvolved.length === 0) return `Please select ${people} Involved`;
  // Written as "not above 0" because parseInt gives NaN for null or 'three', and NaN fails every
  // comparison; `<= 0` would let those through.
  if (required.isNumberOfIndividualRequired && !(parseInt(record.numberOfIndividualsPresent ?? '', 10) > 0)) {
    return `Please Add Number of ${people} present at the time of Incident`;
  }
  // Only a need of 2 makes a medication compulsory; with 0 or 1 the list may stay empty.
  if (medicationNeed === 2 && record.medicationList.length === 0) return 'Please add at least one Medication';
  if (record.typeOfIncidents.length === 0) return 'Please select type of incident';
  // Asks for some answer, either an option or a chosen person. Whether the option's own details
  // are complete is left to `staffProblem` below, which runs even if the agency requires nothing
  // here.
  if (required.isStaffPresentRequired && record.staffOptionType === null && record.stafPresent.length === 0) {
    return 'Please select an option for Staff Present at the Time of Incident.';
  }
  const problem = staffProblem(record);
  if (problem) return problem;
  // Only an empty number is stopped, so '0' passes here, unlike the number of individuals above.
  return required.isNumberOfStaffRequired && isEmpty(record.numberOfStaffPresent)
    ? 'Please Add Number of Staff present at the time of Incident'
    : undefined;
}

export function whatHappenedProblem(record: ReportRecord, required: Requirements): string | undefined {
  if (required.isNonStaffPresentRequired && !record.nonStaff) {
    return 'Please Add Non-Staff Present at the time of Incident';
  }
  // Tests for any text at all, so null and '' are stopped but a single space is not.
  if (!record.descriptionOfIncident) return 'Please give description of incident';
  return record.staffInitialResponse ? undefined : 'Please give staff initial response';
}
