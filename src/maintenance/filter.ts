/** The filter as the phone keeps it, field by field. */
import { NO_PROGRAM_NODE } from '../core/programs/tree';
import { BY_REQUEST_DATE } from './listRequest';
import type { MrFilter } from './types';

export const noFilter: MrFilter = {
  fromDate: '',
  toDate: '',
  selectedLocation: NO_PROGRAM_NODE,
  selectedRole: { id: '', text: 'Select Role' },
  selectedUser: { id: '', firstName: '', lastName: 'Select User' },
  selectedRequestedBy: { id: '', firstName: '', lastName: 'Select Requested By' },
  selectedType: { id: '', title: 'Select Type' },
  DateFilterType: BY_REQUEST_DATE,
  selectedStatusArry: [],
  showArchived: false,
};

/** Hidden requests are asked for anew each time. */
export function restoredFilter(stored: Partial<MrFilter> | false | null | undefined): MrFilter {
  const kept = Object.entries(stored || {}).filter(([name, value]) => name in noFilter && value);
  return { ...noFilter, ...(Object.fromEntries(kept) as Partial<MrFilter>), showArchived: false };
}
