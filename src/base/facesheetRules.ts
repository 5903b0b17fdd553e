/** Which form of the facesheet an agency uses, and the words for a contact's roles. */
import type { FacesheetContact } from '../core/types/facesheet';
import type { Id } from '../core/userInfo';

/** From this agency on, all have the newer facesheet. */
const NEWER = 243;
const ASSESSMENT_AGENCIES = [25, 149, 157, 170, 193, 207, 215, 220, 238];
const V2_AGENCIES = [...ASSESSMENT_AGENCIES, 37, 126, 206, 217];

export const hasV2Configuration = (agency: Id | null | undefined): boolean =>
  Number(agency) >= NEWER || V2_AGENCIES.includes(Number(agency));

/** Allergies and diagnoses come from assessments. Agency 243 itself still has the older lists. */
export const hasAssessments = (agency: Id | null | undefined): boolean =>
  Number(agency) > NEWER || ASSESSMENT_AGENCIES.includes(Number(agency));

type Role = [flag: keyof FacesheetContact, word: string];

const familyRoles: Role[] = [
  ['isFinancer', 'Finance'],
  ['isHealthCare', 'Health Care'],
  ['isProperty', 'Property'],
  ['isPersonal', 'Personal'],
  ['isLegalGuardian', 'Legal Guardian'],
  ['isLimitedGuardianShip', 'Limited Guardianship'],
  ['isInvolvedInCare', 'Involved In Care'],
  ['isSurrogate', 'Surrogate'],
];
const attorneyRoles: Role[] = [
  ['isFinance', 'Finance'],
  ['isHealthCare', 'Health Care'],
  ['isProperty', 'Property'],
  ['isPersonal', 'Personal'],
  ['isSurrogate', 'Surrogate'],
  ['isLegalGuardian', 'Legal Guardian'],
];

const isSet = (flag: unknown) => flag === true || flag === 1 || flag === '1';

/** "--" for a contact without a type; nothing for a type that has no roles. */
export function contactRoles(contact: FacesheetContact): string | undefined {
  const type = contact.contactType;
  if (type === undefined || type === null) return '--';
  const isAttorney = type === 'Power Of Attorney' || type.includes('POA');
  const roles = type === 'Family Member' ? familyRoles : isAttorney ? attorneyRoles : undefined;
  return roles
    ?.filter(([flag]) => isSet(contact[flag]))
    .map(([, word]) => word)
    .join(', ');
}
