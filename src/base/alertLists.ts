/** Which alerts are asked for, and the residents they can be filtered by. */
import { getDateToday } from '../core/datetime/times';
import { jsonReader } from '../core/storage/records';
import type { AssignedResident } from '../core/types/alerts';
import type { Id } from '../core/userInfo';

/** As the filter screens store it. A program -1 and a resident 0 mean none. */
export interface AlertFilters {
  fromDate?: string;
  toDate?: string;
  fromTime?: string;
  toTime?: string;
  selectedLocation?: { data?: { currentId?: Id } };
  selectedIndividual?: { residentId?: Id; residentName?: string };
  selectedAlertType?: Id;
}

export const storedAlertFilters = jsonReader<AlertFilters>('alertFilters:key');

export interface AlertQuery {
  locationId: Id;
  residentId: Id;
  type: Id;
  startDate: string;
  endDate: string;
}

/** Without a filter, the alerts of today. */
export function alertQuery(filters?: AlertFilters | false | null): AlertQuery {
  const { fromDate, toDate, fromTime, toTime, selectedLocation, selectedIndividual, selectedAlertType } = filters || {};
  const programId = selectedLocation?.data?.currentId;
  return {
    locationId: Number(programId) === -1 ? '' : programId || '',
    residentId: selectedIndividual?.residentId || '',
    type: selectedAlertType || '',
    startDate: `${fromDate || getDateToday()} ${fromTime || '00:00'}`,
    endDate: `${toDate || getDateToday()} ${toTime || '23:59'}`,
  };
}

/** One row a resident, with the differences of all their rows added up. */
export function uniqueResidents(rows: readonly AssignedResident[]): AssignedResident[] {
  const residents = new Map<number, AssignedResident>();
  for (const row of rows) {
    const kept = residents.get(row.residentId);
    residents.set(row.residentId, kept ? { ...kept, DIFF: kept.DIFF + row.DIFF } : row);
  }
  return [...residents.values()];
}
