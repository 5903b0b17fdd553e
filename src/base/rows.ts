/** Finding and ordering the rows of a list. */
import type { Id } from '../core/userInfo';
import type { Row } from './screenState';

/** The place of the row with this id, or -1. Servers send ids as numbers or as texts: 12 and "12" are the same. */
export const indexById = (rows: readonly Row[] | null | undefined, id: Id | null | undefined, key = 'id'): number =>
  Array.isArray(rows) ? rows.findIndex((row) => row[key] != null && String(row[key]) === String(id)) : -1;

/** Compares records by a property, for `sort`; a leading "-" turns the order round. */
export function compareBy(property: string): (a: Row, b: Row) => number {
  const [name, direction] = property.startsWith('-') ? [property.slice(1), -1] : [property, 1];
  return (a, b) => (a[name] < b[name] ? -direction : a[name] > b[name] ? direction : 0);
}

/** The rows without the one that has this id. */
export const withoutId = <T extends Row>(rows: readonly T[], id: Id, key = 'id'): T[] => {
  const found = indexById(rows, id, key);
  return rows.filter((_row, place) => place !== found);
};

/** The rows of an answer. Null and a refusal mean that there are none; anything else is no list, and nothing is known. */
export function rowsOf<T extends object>(answer: unknown): T[] | undefined {
  if (answer === null || answer === 403) return [];
  return Array.isArray(answer) ? answer.filter((row): row is T => typeof row === 'object' && row !== null) : undefined;
}
