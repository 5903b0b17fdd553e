/** Short texts about what a person is given, and how it went. */
import type { ServiceDetail } from './types/careTracker';
import { colors, palette } from './ui/theme/tokens';

interface MedicationKind {
  isTreatment?: boolean;
  isControlled?: boolean;
  /** Given on a standing order. */
  isSO?: boolean;
  isPRN?: boolean;
  isPsychotropic?: boolean;
}

/** The badges that name a medication's kind. */
export function MedicationType(medication: MedicationKind): { title: string; color: string }[] {
  if (medication.isTreatment) return [{ title: 'Treatment', color: colors.success }];
  const given = medication.isSO ? 'SO' : medication.isPRN ? 'PRN' : 'Routine';
  return [
    ...(medication.isControlled ? [{ title: 'Controlled', color: colors.danger }] : []),
    { title: given, color: colors.accent },
    ...(medication.isPsychotropic ? [{ title: 'Psychotropic', color: palette.purple }] : []),
  ];
}

/** The readings that a service asks for. */
export const getReadingString = (service: Partial<Pick<ServiceDetail, 'serviceReadings'>>): string =>
  (service.serviceReadings ?? []).map(({ readingText }) => readingText).join(', ');

/** The outcomes of a service by their ids, in words. */
export const serviceStatusTitles = (person: string): readonly string[] => [
  'Not Completed',
  'Completed',
  'Service Provided',
  'Provided Assistance',
  'Provided Supervision',
  'Completed Independently',
  'Occurrence Noticed',
  'Occurrence Not Noticed',
  `${person} Refused`,
  'Services Provided',
  'In-Progress',
  'Services Omitted',
  'Canceled',
  'Marked as Absent',
  'Marked as Participated',
  'Offered Alternate Activity',
  'Marked as Physically Not Able',
];

/** A service or task that somebody has begun, by the same ids. */
export const IN_PROGRESS = 10;

/** Stands for a value that isn't there. */
export const NONE = '--';
