/*
 * Tries the three step checks and `requirementsOf` on one complete report, `whole`, which passes
 * each step. The table rows overlay a few fields on it and name the warning expected, with
 * undefined where the step may be left. The checks stop at the first problem, so a row has to
 * leave the fields checked earlier in order, or it would get their warning instead. Agency
 * requirements start from `noRequirements` and are switched on where a row needs them.
 */
import { blankRecord, type ReportRecord } from './record';
import {
  noRequirements,
  requirementsOf,
  whatHappenedProblem,
  whenAndWhereProblem,
  whoAndWhatProblem,
} from './stepChecks';

const program = { label: 'Maple House', data: { currentId: 7 } };
const grace = { residentId: 12, name: 'Lee, Grace', checked: true } as const;
const fall = { value: 3, text: 'Fall', selected: true } as const;
const jasmin = { id: 88, name: 'Torres, Jasmin', checked: true } as const;
/**
 * Only the discovery pair is filled in and the occurrence is left blank, which is enough for the
 * first step. The description is a single space on purpose: the check for it asks for any text at
 * all, so ' ' passes where '' doesn't.
 */
const whole: ReportRecord = {
  ...blankRecord(),
  dateOfIncidentDiscovery: '12/31/2024',
  timeOfIncidentDiscovery: '9:05 PM',
  dateOfIncidentReported: '12/31/2024',
  timeOfIncidentReported: '12:00 AM',
  selectedLocation: program,
  individualsInvolved: [grace],
  typeOfIncidents: [fall],
  descriptionOfIncident: ' ',
  staffInitialResponse: 'Called the nurse',
};
/**
 * `missing` is spread over `whole` last, so its fields win; an empty object leaves the report
 * complete.
 */
type Case = [missing: Partial<ReportRecord>, problem: string | undefined];

// The date of a pair is checked before its time. So 'soon' stops at the date, while '12/30/2024'
// gets past it and stops at the time of occurrence, which `whole` leaves blank.
test.each<Case>([
  [{}, undefined],
  [{ dateOfIncidentDiscovery: null }, 'Please provide either Incident Occurred or Incident Discovery details.'],
  [{ dateOfIncidentOccurred: 'soon' }, 'Please select a correct date for Incident Occurred.'],
  [{ dateOfIncidentOccurred: '12/30/2024' }, 'Please select a correct time for Incident Occurred.'],
  [{ timeOfIncidentDiscovery: null }, 'Please select a correct time for Incident Discovery.'],
  [{ dateOfIncidentReported: null }, 'Please select correct date of Incident Report'],
  [{ timeOfIncidentReported: null }, 'Please select correct time of Incident Report'],
  [{ selectedLocation: blankRecord().selectedLocation }, 'Please select Program'],
])('when and where: %j', (missing, problem) => {
  expect(whenAndWhereProblem({ ...whole, ...missing }, false)).toBe(problem);
});
test('another place needs its name and no program', () => {
  // With the program taken out again, the flag for another place decides which of the two is asked
  // for.
  const record = { ...whole, selectedLocation: blankRecord().selectedLocation };
  expect(whenAndWhereProblem(record, true)).toBe('Please mention Other Program');
  expect(whenAndWhereProblem({ ...record, otherLocation: 'The park' }, true)).toBeUndefined();
});

// The last two entries of a row may be left out; the callback then takes no requirements and a
// medication need of 0. The number of individuals is read with parseInt, so '3 or so' counts as 3
// and passes, while '0', '-2', 'three' and null don't give a number above 0.
test.each<[...Case, required?: Partial<typeof noRequirements>, medicationNeed?: number]>([
  [{}, undefined],
  [{ individualsInvolved: [] }, 'Please select Residents Involved'],
  ...['0', '-2', 'three', null].map((numberOfIndividualsPresent): [...Case, Partial<typeof noRequirements>] => [
    { numberOfIndividualsPresent },
    'Please Add Number of Residents present at the time of Incident',
    { isNumberOfIndividualRequired: true },
  ]),
  [{ numberOfIndividualsPresent: '3 or so' }, undefined, { isNumberOfIndividualRequired: true }],
  [{}, 'Please add at least one Medication', {}, 2],
  [{}, undefined, {}, 1],
  [{ typeOfIncidents: [] }, 'Please select type of incident'],
  [{}, 'Please select an option for Staff Present at the Time of Incident.', { isStaffPresentRequired: true }],
  [{ stafPresent: [jasmin] }, undefined, { isStaffPresentRequired: true }],
  [{ staffOptionType: 1 }, 'Please Select Staff Present At The Time of Incident.'],
  [{ staffOptionType: 2 }, 'Please add an explanation for unknown staff present.'],
  [{ staffOptionType: 3 }, undefined],
  [
    { numberOfStaffPresent: ' ' },
    'Please Add Number of Staff present at the time of Incident',
    { isNumberOfStaffRequired: true },
  ],
  [{ numberOfStaffPresent: '0' }, undefined, { isNumberOfStaffRequired: true }],
])('who and what: %j, %s', (missing, problem, required = {}, medicationNeed = 0) => {
  const record = { ...whole, ...missing };
  expect(whoAndWhatProblem(record, { ...noRequirements, ...required }, medicationNeed, 'Residents')).toBe(problem);
});

test.each<Case>([
  [{}, undefined],
  [{ descriptionOfIncident: '' }, 'Please give description of incident'],
  [{ staffInitialResponse: '' }, 'Please give staff initial response'],
])('what happened: %j', (missing, problem) => {
  expect(whatHappenedProblem({ ...whole, ...missing }, noRequirements)).toBe(problem);
});

test('the agency’s single checks count only while they are on as a whole', () => {
  // Without `customValidation` the true value of the first switch has no effect. Once that is on,
  // the first counts and the second, being false, still doesn't.
  const settings = { nonStaffPresentAtTime: { valueBit: true }, staffPresentAtTime: { valueBit: false } };
  expect(requirementsOf(settings)).toEqual(noRequirements);
  const required = requirementsOf({ ...settings, customValidation: { valueBit: true } });
  expect(required).toEqual({ ...noRequirements, isNonStaffPresentRequired: true });
  // The description and response of `whole` are there, so the missing non-staff entry is the one
  // thing left to warn about.
  expect(whatHappenedProblem(whole, required)).toBe('Please Add Non-Staff Present at the time of Incident');
});
