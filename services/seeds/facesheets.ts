/** Medical and personal facts of the people served. Grace Lee (12) has something on every tab; others have less. */
import type {
  AddressInfo, AllergyAssessment, DiagnosisAssessment, FacesheetContact, Medication, PersonalInfo, ServiceContact, StaffingRatio,
} from '../../src/core/types/facesheet';
import { type Clock, DAY, isoTime, later } from '../clock';
import type { Resident } from './people';

/**
 * Picked by the resident's id modulo the length of the list, so adding a colour changes the look
 * of people already there.
 */
const HAIR = ['Grey', 'Black', 'Brown', 'Blond'];
const EYES = ['Brown', 'Blue', 'Green', 'Hazel'];

/**
 * Everything that isn't on the resident is worked out from the id, so the same person gets the
 * same facts on every run. Id 12 gives height 5' 0", grey hair, brown eyes, admission in 2010 and
 * living situation 13. The admission year stays within 2010 to 2021 and the living situation
 * within 1 to 18.
 */
export const personalInfo = ({ id, dob, gender }: Resident): PersonalInfo => ({
  dob, gender,
  height: `5' ${id % 12}"`,
  hairColor: HAIR[id % HAIR.length],
  eyeColor: EYES[id % EYES.length],
  admitDate: `20${10 + (id % 12)}-06-07`,
  distinguishChar: id === 12 ? 'Small scar over the right eyebrow' : '',
  livingSituation: (id % 18) + 1,
});

/**
 * Only ids divisible by 3, such as 12 and 15, have a work address; for the others it is null as a
 * whole, not an object with blank fields.
 */
export const addresses = ({ id }: Resident, programNames: string): AddressInfo => ({
  homeAddress: {
    homeAddress: `${id} Juniper Lane`, homeAddressLine2: null, city: 'Harborview', state: 'NY', zipCode: '10999',
    county: 'Rockland',
  },
  workAddress:
    id % 3 === 0
      ? { workAddress: '8 Mill Street', workAddressLine2: 'Rear entrance', wCity: 'Harborview', wState: 'NY', wZipCode: '10999' }
      : null,
  behaviorSupport: { behaviorSupportTitle: id === 13 ? 'Positive support plan' : 'None' },
  programNames,
});

/**
 * Keyed by resident id, like the other tables below. Residents 12, 15 and 18 have an entry; for
 * anybody else the lookup gives undefined, which the Record type doesn't show.
 */
const allergies: Record<number, AllergyAssessment> = {
  12: {
    allergies: [
      { name: 'Penicillin', reaction: 'Rash and swelling', response: 'Stop at once, call the nurse' },
      { name: 'Bee stings', reaction: 'Trouble breathing', response: 'Use the epinephrine pen, call 911' },
    ],
    otherAllergies: 'Strong perfume', isEpipenRequired: true, comments: 'The pen is in the red pouch by the front door.',
  },
  15: {
    allergies: [{ name: 'Shellfish', reaction: 'Hives', response: 'Give the antihistamine on file' }],
    otherAllergies: '', isEpipenRequired: false, comments: '',
  },
  18: {
    allergies: [{ name: 'Latex', reaction: 'Itching', response: 'Use nitrile gloves only' }],
    otherAllergies: '', isEpipenRequired: false, comments: '',
  },
};

/**
 * cateId is 1 for the bodily illnesses here and 2 for the anxiety disorder. Diagnoses outside the
 * list go into otherDiagnosis as free text.
 */
const diagnoses: Record<number, DiagnosisAssessment> = {
  12: {
    diagnosis: [
      { description: 'Type 2 diabetes', cateId: 1 }, { description: 'Hypertension', cateId: 1 },
      { description: 'Generalized anxiety disorder', cateId: 2 },
    ],
    otherDiagnosis: 'Hearing loss, left ear', comments: '',
  },
  15: { diagnosis: [{ description: "Parkinson's disease", cateId: 1 }], otherDiagnosis: '', comments: 'Fall risk' },
  22: { diagnosis: [{ description: 'Type 1 diabetes', cateId: 1 }], otherDiagnosis: '', comments: '' },
};

/**
 * All medicines share one start date and one last update. isPRN is false unless passed, as it is
 * for the acetaminophen that is taken for pain.
 */
const medication = (medName: string, dosage: string, instructions: string, isPRN = false): Medication => ({
  startDate: '2024-06-07', medName, dosage, instructions, isPRN, updatedBy: 'Priya Raman', updatedOn: '2024-06-07T09:15:00',
});

/**
 * Resident 22's insulin refers to a sliding chart, whose text is in readingRange in the care
 * seeds; the two belong together.
 */
const medications: Record<number, Medication[]> = {
  12: [
    medication('Metformin', '500 mg', 'One tablet with breakfast and dinner'),
    medication('Lisinopril', '10 mg', 'One tablet every morning'),
    medication('Acetaminophen', '325 mg', 'Two tablets for pain, at most every 6 hours', true),
  ],
  15: [medication('Carbidopa-levodopa', '25/100 mg', 'One tablet three times a day, on time')],
  22: [medication('Insulin lispro', 'By the sliding chart', 'Before meals')],
};

/**
 * Text fields start as empty strings and rest overrides them. The flags such as isHealthCare have
 * no default, so they are undefined, not false, on contacts that don't set them.
 */
const contact = (id: number, firstName: string, lastName: string, rest: Partial<FacesheetContact>): FacesheetContact => ({
  id, firstName, lastName, contactType: 'Family Member', relationship: '', address: '', city: '', state: '', zip: '',
  cellPhone: '', contactNo: '', workPhone: '', email: '',
  ...rest,
});

/**
 * isFinancer and isFinance are two separate fields: the son has the first, the lawyer the second.
 * Phone numbers are spread over three fields too, and each contact here fills just one of them.
 */
const contacts: Record<number, FacesheetContact[]> = {
  12: [
    contact(501, 'Daniel', 'Lee', {
      relationship: 'Son', isHealthCare: true, isFinancer: true, address: '40 Orchard Road', city: 'Nyack', state: 'NY',
      zip: '10960', cellPhone: '555-0140', email: 'daniel.lee@example.org',
    }),
    contact(502, 'Ruth', 'Calloway', {
      contactType: 'Power Of Attorney', relationship: 'Lawyer', isFinance: true, isProperty: true, workPhone: '555-0177',
    }),
    contact(503, 'Omar', 'Haddad', { contactType: 'Physician', relationship: 'Primary care', contactNo: '555-0190' }),
  ],
};

const bios: Record<number, string> = {
  12: 'Grace taught piano for thirty years. She loves tea in the garden, crosswords and her grandson Milo.',
  19: 'Samuel knows every train timetable in the state. Ask him about the night express.',
};

/**
 * These texts are HTML, unlike the bios. The first has a bare less-than sign before 90. An HTML
 * parser keeps it as text because a space follows, but a simple pattern that strips tags would
 * swallow everything up to the next greater-than sign.
 */
const instructions: Record<number, string> = {
  12: '<p>Speak to her <b>right</b> side.</p><p>Call the nurse when BP < 90 or > 160.</p><ul><li>Max 2 staff in the room</li></ul>',
  15: '<p>Never leave alone on the stairs.</p>',
};

/**
 * An empty string means that no ratio is set for that place or time.
 */
const ratio = (id: number, residentId: number, rest: Partial<StaffingRatio>): StaffingRatio => ({
  id, residentId, minRatio: false, atAllTime: '', atCenter: '', inCommunity: '', atHome: '', atJobsite: '', duringTravel: '',
  overNight: '', duringMedical: '', supports: [], comments: '', updatedByName: 'Oskar Novak', updatedOn: '2024-06-07T14:20:00',
  ...rest,
});

/**
 * Ratios are text and the first number may be missing, as in ":3", so splitting at the colon can
 * give an empty part. Resident 15 has minRatio set and every ratio blank.
 */
const ratios: Record<number, StaffingRatio> = {
  12: ratio(5, 12, { atHome: '2:5', inCommunity: '1:2', overNight: ':3', supports: [{ text: 'Transfers' }, { text: 'Meals' }] }),
  15: ratio(6, 15, { minRatio: true }),
};

/**
 * These are the tables themselves, not copies: a change made through this object lasts as long as
 * the module is loaded.
 */
export const facesheets = { allergies, diagnoses, medications, contacts, bios, instructions, ratios };

/**
 * The part of a service contact that is stored, plus the program and who made the assignment.
 */
export type Assignment = Pick<ServiceContact, 'id' | 'staffId' | 'residentId' | 'assignedTill' | 'assignedOn' | 'isPrimary' | 'isOneToOne'> & {
  programId: number;
  createdByName: string;
};

/** Which staff stand by whom. */
export const assignments = (clock: Clock): Assignment[] => {
  // Takes days relative to now: on(-30) lies a month back, on(14) two weeks ahead. The dates thus
  // move with the clock.
  const on = (days: number) => isoTime(later(clock.now(), days * DAY));
  // By default an assignment is for resident 12 in program 7, began 30 days ago and has no end.
  // Assigning another resident means setting programId as well, as 703 does.
  const assignment = (id: number, staffId: number, rest: Partial<Assignment>): Assignment => ({
    id, staffId, residentId: 12, programId: 7, assignedTill: null, assignedOn: on(-30), isPrimary: false, isOneToOne: false,
    createdByName: 'Oskar Novak',
    ...rest,
  });
  // One of each sort: a primary one, one that ends in 14 days, and a one-to-one for another
  // resident.
  return [
    assignment(701, 12, { isPrimary: true }),
    assignment(702, 15, { assignedTill: on(14) }),
    assignment(703, 19, { residentId: 15, programId: 9, isOneToOne: true }),
  ];
};
