/** What the on-call log's form, list and filters share. */
import { type DateInput, writeKnownDate } from '../datetime/format';
import { isEmpty } from '../helpers';
import type { Id } from '../userInfo';

export { findProgramById } from '../programs/tree';
export { showValidationMessages } from '../textLimits';

/** The log's number among the servers' modules. */
export const OCL_MODULE_ID = 25;

interface CallForm {
  date?: unknown;
  time?: unknown;
  program?: unknown;
  staffCalling?: unknown;
  typeOfCall?: unknown;
}

/**
 * One empty field is enough to fail. A text of blanks counts as empty, so a time of "  " gives
 * false.
 */
export const validateForm = ({ date, time, program, staffCalling, typeOfCall }: CallForm): boolean =>
  ![date, time, program, staffCalling, typeOfCall].some(isEmpty);

/**
 * An empty or unreadable date comes out as null, so callers have a single value to test for.
 */
const written = (date: DateInput, pattern: string): string | null => writeKnownDate(date, pattern) || null;

export const getFormattedDate = (date?: DateInput): string | null => written(date, 'MM/DD/YYYY');
export const getFormattedTime = (date?: DateInput): string | null => written(date, 'hh:mm A');

/**
 * Whatever is not an array becomes the empty list, so the filters built on this return [] instead
 * of throwing.
 */
const listed = <T>(records: readonly T[] | null | undefined): readonly T[] => (Array.isArray(records) ? records : []);

/**
 * Ids are compared as text, so 7 finds "7". The missing id is ruled out by name and not by
 * falsiness, which keeps 0 a usable id.
 */
export const filterStaffById = <T extends { id: Id }>(records: readonly T[] | null | undefined, id?: Id | null): T[] =>
  id === undefined || id === null ? [] : listed(records).filter((record) => String(record.id) === String(id));

/** The ids come as one text, "3, 7", or as a single id. */
export function filterStaffByMultipleIds<T extends { residentId: Id }>(
  records: readonly T[] | null | undefined,
  ids?: Id | null,
): T[] {
  // "3, 7" becomes ["3", "7"]; without the trim the second would be " 7" and match nothing. Here 0
  // counts as no id, unlike in filterStaffById.
  const wanted = ids
    ? String(ids)
        .split(',')
        .map((id) => id.trim())
    : [];
  return listed(records).filter(({ residentId }) => wanted.includes(String(residentId)));
}

/**
 * Returns copies and leaves the residents untouched. The trim removes the blank that a missing
 * name leaves: only a last name "Lee" gives "Lee".
 */
export const addResidentName = <T extends { firstName?: string | null; lastName?: string | null }>(
  residents?: readonly T[] | null,
): (T & { residentName: string })[] | undefined =>
  residents?.map((resident) => ({
    ...resident,
    residentName: `${resident.firstName ?? ''} ${resident.lastName ?? ''}`.trim(),
  }));

/**
 * Ids must match in type too: 3 does not find "3". No picks give an empty list, while no residents
 * give undefined.
 */
export const filterResidentsById = <T extends { residentId: Id }>(
  picked: readonly { residentId: Id }[] | null | undefined,
  residents?: readonly T[] | null,
): T[] | undefined =>
  residents?.filter(({ residentId }) => picked?.some((resident) => resident.residentId === residentId));

/**
 * Only a true isDeleted removes a record; null or a missing flag keeps it.
 */
export const getNonDeletedItems = <T extends { isDeleted?: boolean | null }>(
  records: readonly T[] | null | undefined,
): T[] => listed(records).filter(({ isDeleted }) => isDeleted !== true);
