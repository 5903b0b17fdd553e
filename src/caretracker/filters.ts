/** The record that narrows the care tracker's lists, kept on the phone between visits. */
import { CT_ASSIGNED_BY } from '../core/constants';
import { isEmpty } from '../core/helpers';
import { NO_PROGRAM_NODE, type ProgramTreeNode } from '../core/programs/tree';
import type { GroupActivity } from '../core/types/careTracker';
import type { ShortRecord } from '../core/types/people';

export type Assignee = { id: number; title: string };

export interface CareTrackerFilters {
  selectedGroupActivity: GroupActivity;
  selectedLocation: ProgramTreeNode;
  selectedAssignedto: Assignee;
  selectedIndividual: ShortRecord;
}

/** `person` is the agency's word for one of the people served. */
export const noFilters = (person: string): CareTrackerFilters => ({
  selectedGroupActivity: { id: 0, title: 'Select Group Activity' },
  selectedLocation: NO_PROGRAM_NODE,
  selectedAssignedto: { id: 0, title: 'Select Assigned to' },
  selectedIndividual: { id: 0, text: `Select ${person}` },
});

/** What is stored of a screen's state. */
export const filtersOf = (state: Partial<CareTrackerFilters>): Partial<CareTrackerFilters> => {
  const { selectedGroupActivity, selectedLocation, selectedAssignedto, selectedIndividual } = state;
  return { selectedGroupActivity, selectedLocation, selectedAssignedto, selectedIndividual };
};

/** Other writers keep only some of the fields; a missing one means no choice. */
export function restoreFilters(stored: unknown, person: string): CareTrackerFilters {
  const filters = noFilters(person);
  const record = (stored ?? {}) as Partial<CareTrackerFilters>;
  const field = <K extends keyof CareTrackerFilters>(name: K): CareTrackerFilters[K] =>
    isEmpty(record[name]) ? filters[name] : record[name]!;
  return {
    selectedGroupActivity: field('selectedGroupActivity'),
    selectedLocation: field('selectedLocation'),
    selectedAssignedto: field('selectedAssignedto'),
    selectedIndividual: field('selectedIndividual'),
  };
}

/** The agency's usual assignee. Only a number names one, and 0 means that there is none. */
export const defaultAssignee = (assignedTo: unknown): Assignee | undefined =>
  CT_ASSIGNED_BY.find(({ id }) => id !== 0 && id === assignedTo);
