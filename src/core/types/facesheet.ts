/** What the tabs of a resident's facesheet read, as the servers give it. */

export interface PersonalInfo {
  dob: string;
  gender: number;
  height: string;
  hairColor: string;
  eyeColor: string;
  admitDate: string;
  distinguishChar: string;
  livingSituation: number;
}

/**
 * Two levels can be empty: either address may be `null` as a whole, and one that is there may
 * still have `null` lines. The phone and email keys may be absent altogether.
 */
export interface AddressInfo {
  workAddress: {
    workAddress: string | null;
    workAddressLine2: string | null;
    wCity: string | null;
    wState: string | null;
    wZipCode: string | null;
    workCellPhone?: string;
    workEmail?: string;
    workPhone?: string;
  } | null;
  homeAddress: {
    homeAddress: string | null;
    homeAddressLine2: string | null;
    city: string | null;
    state: string | null;
    zipCode: string | null;
    county: string | null;
    homeEmail?: string;
    homePhone?: string;
  } | null;
  behaviorSupport: { behaviorSupportTitle: string } | null;
  programNames: string;
}

export interface ElectronicVisitInfo {
  otp: string;
  telephoneNo: string;
}

/**
 * The flags are optional and do not exclude each other, so one contact can belong under several
 * headings. An absent flag is `undefined`, which `=== false` would miss. `isFinancer` and
 * `isFinance` are two separate keys.
 */
export interface FacesheetContact {
  id: number;
  firstName: string;
  lastName: string;
  contactType: string | null;
  relationship: string;
  isFinancer?: boolean;
  isFinance?: boolean;
  isHealthCare?: boolean;
  isProperty?: boolean;
  isPersonal?: boolean;
  isLegalGuardian?: boolean;
  isSurrogate?: boolean;
  isLimitedGuardianShip?: boolean;
  isInvolvedInCare?: boolean;
  address: string;
  city: string;
  state: string;
  zip: string;
  cellPhone: string;
  contactNo: string;
  workPhone: string;
  email: string;
}

/**
 * The type allows an empty `allergies` beside a filled `otherAllergies`, so "no allergies" may be
 * shown only after looking at both.
 */
export interface AllergyAssessment {
  allergies: { name: string; reaction: string; response: string }[];
  otherAllergies: string;
  isEpipenRequired: boolean;
  comments: string;
}

/**
 * Both kinds of diagnosis share one list and are told apart by `cateId`; `otherDiagnosis` stands
 * outside it as text.
 */
export interface DiagnosisAssessment {
  /** `cateId` 1 is medical, 2 psychiatric. */
  diagnosis: { description: string; cateId: number }[];
  otherDiagnosis: string;
  comments: string;
}

export interface Medication {
  startDate: string;
  medName: string;
  dosage: string;
  instructions: string;
  isPRN: boolean;
  updatedBy: string;
  updatedOn: string;
}

export interface SpecialInstruction {
  spInstruction: string;
}

/** The ratios are "staff:individuals", or "" where none is set. */
export interface StaffingRatio {
  id: number;
  residentId: number;
  /**
   * A flag, unlike the ratios below it, which are text.
   */
  minRatio: boolean;
  /**
   * A ratio of "1:3" splits at the colon into 1 staff and 3 individuals. An unset one has no
   * second part, so test for it first.
   */
  atAllTime: string;
  atCenter: string;
  inCommunity: string;
  atHome: string;
  atJobsite: string;
  duringTravel: string;
  overNight: string;
  duringMedical: string;
  supports: { text: string }[];
  comments: string;
  updatedByName: string;
  updatedOn: string;
}

export interface ProgramOfResident {
  ohId: number;
  residentId: number;
  parentTitle: string;
  title: string;
}

export interface ServiceContact {
  id: number;
  staffId: number;
  residentId: number;
  firstName: string;
  lastName: string;
  roleName: string;
  jobTitle: string;
  cellPhone: string;
  phone: string;
  officePhone: string;
  /**
   * Check for `null` before formatting: `new Date(null)` is a valid date at the start of 1970, not
   * an error.
   */
  assignedTill: string | null;
  assignedOn: string;
  isPrimary: boolean;
  isOneToOne: boolean;
  createdByName: string;
}

export interface AssignableStaff {
  id: number;
  roleId: number;
  fullName: string;
  firstName: string;
  lastName: string;
}
