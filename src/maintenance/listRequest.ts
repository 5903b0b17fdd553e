/** What the list asks for: the tab's priority, and the filter that lasts on the phone. */
import type { MrFilter } from './types';

export const REQUESTS_PAGE = 20;

/** The ids are the servers' codes plus one. */
export const mrStatusOptions = [
  { id: 0, text: 'Open' },
  { id: 1, text: 'Approved' },
  { id: 7, text: 'Rejected' },
  { id: 3, text: 'Assigned' },
  { id: 4, text: 'InProgress' },
  { id: 6, text: 'Deferred' },
  { id: 5, text: 'Completed' },
];

export const BY_REQUEST_DATE = 1;

export function listBody(stored: Partial<MrFilter> | false | null | undefined, priority: string, skip: number) {
  const filter = stored || {};
  const program = filter.selectedLocation?.data?.currentId;
  const type = filter.selectedType?.id;
  const statuses = (filter.selectedStatusArry ?? []).map(({ id }) => parseInt(String(id), 10) - 1);
  return {
    DateFilterType: filter.DateFilterType || BY_REQUEST_DATE,
    Priority: priority,
    fromDate: filter.fromDate || '',
    ohId: program && program !== -1 ? program : '',
    recordsPerPage: REQUESTS_PAGE,
    requestedBy: filter.selectedRequestedBy?.id || '',
    skip,
    toDate: filter.toDate || '',
    urgent: '',
    roleId: filter.selectedRole?.id || 0,
    staffId: filter.selectedUser?.id || 0,
    ...(type && { RequestType: type }),
    ...(statuses.length > 0 && { Status: statuses.join(','), Statuses: statuses }),
    ...(filter.showArchived === true && { showArchived: true }),
  };
}

/** Whether it shows only some of the requests, or others than usual. */
export function isNarrowed(stored: Parameters<typeof listBody>[0]): boolean {
  const asked = { ...listBody(stored, '', 0), DateFilterType: BY_REQUEST_DATE };
  return JSON.stringify(asked) !== JSON.stringify(listBody(false, '', 0));
}
