import type { OnCallFilterRecord } from '../core/onCallLog/filters';
import type { Id } from '../core/userInfo';
import type { OnCallLogQuery } from './types';

export const PAGE_SIZE = 10;

/** Of lists only the first entry counts. "N/A" is the person 0. */
const first = (picked: readonly { id: Id }[] | null | undefined): Id => picked?.[0]?.id ?? '';

/** What the list asks for; no stored filter leaves everything open. */
export const listQuery = (page: number, filter?: Partial<OnCallFilterRecord> | null): OnCallLogQuery => ({
  skip: page * PAGE_SIZE,
  recordsPerPage: PAGE_SIZE,
  DateFilterType: 1,
  ohId: filter?.program?.id || '',
  typeId: first(filter?.typeOfCall),
  subTypeId: filter?.subTypeOfCall?.id || '',
  fromDate: filter?.fromDate || null,
  toDate: filter?.toDate || null,
  perSupportedIds: filter?.individuals?.[0]?.residentId ?? '',
  staffId: first(filter?.staffCalling),
  managerId: first(filter?.recordedBy),
});

/** Whether a filter keeps calls out of the list. */
export const isNarrowed = (query: OnCallLogQuery): boolean =>
  Object.entries(listQuery(0)).some(
    ([field, open]) => field !== 'skip' && query[field as keyof OnCallLogQuery] !== open,
  );
