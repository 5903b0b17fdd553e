/** The stored record that narrows both lists of alerts, and the periods that they offer. */
import { lastDays } from '../../core/datetime';
import { NO_PROGRAM_NODE, type ProgramTreeNode } from '../../core/programs/tree';

export const alertPeriods = [
  { key: 'todayChecked', label: 'Today', days: 0 },
  { key: 'last24hourschecked', label: 'Last 24 Hours', days: 1 },
  { key: 'last48hourschecked', label: 'Last 48 Hours', days: 2 },
  { key: 'last72hourschecked', label: 'Last 72 Hours', days: 3 },
  { key: 'lastweek', label: 'Last Week', days: 7 },
  { key: 'lastmonth', label: 'Last Month', days: 30 },
] as const;
export type AlertPeriod = (typeof alertPeriods)[number]['key'];

export const daysOf = (period: AlertPeriod) => lastDays(alertPeriods.find(({ key }) => key === period)!.days);

export interface AlertChoices {
  selectedLocation: ProgramTreeNode;
  selectedIndividual: { residentId: number; residentName: string };
  selectedAlertType: string;
}

/** What a stored record narrows the lists to; `person` is the agency's word for one of the people served. */
export function choicesOf(stored: unknown, person: string): AlertChoices {
  const { selectedLocation, selectedIndividual, selectedAlertType } = (stored || {}) as Partial<AlertChoices>;
  return {
    selectedLocation: selectedLocation || NO_PROGRAM_NODE,
    selectedIndividual: selectedIndividual || { residentId: 0, residentName: `Select ${person}` },
    selectedAlertType: selectedAlertType || '',
  };
}

/** The names by which the servers know the kinds; the people in them are not renamed. */
export const alertTypes = [
  'Doctor Appointment Due',
  'Follow up with Hospital',
  'Incident Report',
  'Medication count adjusted',
  'Medication error occurred',
  'Medication omitted',
  'Medication refused',
  'Missed Medication',
  'Nurse Assessment Due',
  'Resident Admitted',
  'Resident Discharged',
  'Resident Status Changed',
  'Service Plan Due',
  'Upcoming Doctor Appointment',
] as const;
