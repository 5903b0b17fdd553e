/** Looking things up in the lists that belong to a report. Ids count as the numbers they are, unless told otherwise. */
import { isEmpty, sameId } from '../core/helpers';
import type { Id } from '../core/userInfo';

type List<T> = readonly T[] | null | undefined;

/** "12, 15" as numbers. A piece that begins with no digit matches nothing. */
export const idsOf = (text: unknown): number[] =>
  isEmpty(text)
    ? []
    : String(text)
        .split(',')
        .map((piece) => parseInt(piece, 10));

interface Node<T> {
  id?: Id;
  children?: T[] | null;
}
/** The first entry of a tree with the id, a parent before its children. Some know their entries by another id. */
export function searchInResponse<T extends Node<T>>(
  roots: T[],
  id: Id | null | undefined,
  idOf: (node: T) => Id | undefined = (node) => node.id,
): T | null {
  if (!Array.isArray(roots)) throw new Error('The provided response is not an array');
  for (const node of roots) {
    const found = sameId(idOf(node), id) ? node : searchInResponse(node.children ?? [], id, idOf);
    if (found) return found;
  }
  return null;
}

/** In the order of the list; "" when nobody is asked for. */
export function getStaffByID<T extends { id: Id }>(idText: string | null | undefined, staff: List<T>): T[] | '' {
  if (isEmpty(idText)) return '';
  const ids: Id[] = idsOf(idText);
  return (staff ?? []).filter(({ id }) => ids.includes(id));
}
/** Here a number and its text are the same. */
export const getStaffBySingleID = <T extends { id: Id }>(id: Id, staff: List<T>): T | undefined =>
  staff?.find((one) => String(one.id) === String(id));

export function filterByIds<T extends { role: Id }>(idText: string | null | undefined, list: List<T>): T[] {
  const ids: Id[] = idsOf(idText);
  return (list ?? []).filter(({ role }) => ids.includes(role));
}

export const filterByStaffId = <T extends { staffId: Id }>(list: List<T>, staffId: Id | undefined): T[] =>
  (list ?? []).filter((one) => sameId(one.staffId, staffId));
/** Everybody else's. */
export const filterByStaffIdOwnReports = <T extends { staffId: Id }>(list: List<T>, staffId: Id | undefined): T[] =>
  (list ?? []).filter((one) => !sameId(one.staffId, staffId));
export const compareStaffIdWithUpdatedBy = (list: List<{ staffId: Id }>, staffId: Id | undefined): boolean =>
  filterByStaffId(list, staffId).length > 0;

/** An empty list when there is none. */
export const getNotificationByTypeID = <T extends { typeId: Id }>(typeId: Id, list: List<T>): T | [] =>
  list?.find((one) => one.typeId === typeId) ?? [];
export const isSectionIdPresent = (sectionId: Id, list: List<{ sectionId: Id }>): boolean =>
  (list ?? []).some((one) => sameId(one.sectionId, sectionId));

/** A submitted (3) or closed (6) report takes no more follow-up. */
export const checkReportStatusValid = (stage?: Id | null): boolean => !['3', '6'].includes(String(stage));
