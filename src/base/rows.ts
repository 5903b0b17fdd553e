/** Finding and ordering the rows of a list. */
import { isEmpty } from '../core/helpers';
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

/**
 * Whether a deleted row is gone. Where the answer doesn't tell, because it got lost or a colleague was quicker, what is
 * left does; whoever can't have that can't tell.
 */
export async function isGone(
  isDeleted: boolean,
  left: () => Promise<readonly Row[] | null | undefined>,
  id: Id,
  key = 'id',
): Promise<boolean> {
  if (isDeleted) return true;
  const rows = await left();
  return Array.isArray(rows) && indexById(rows, id, key) < 0;
}

/** How servers say that there are no rows; some write it as a text. */
const NONE: readonly unknown[] = [null, '', 'null'];

/** The rows of an answer, or of a list within one. Who is refused has none; what is no list tells nothing. */
export function rowsOf<T extends object>(answer: unknown): T[] | undefined {
  if (answer === 403 || NONE.includes(answer)) return [];
  return Array.isArray(answer) ? answer.filter((row): row is T => typeof row === 'object' && row !== null) : undefined;
}

/** The same by the status: a false that came with 200 is an empty list, one that stands for a failure is not. */
export function answeredRows<T extends object>(
  { status, body }: { status: number; body?: unknown },
  read: (answer: unknown) => T[] | undefined = rowsOf,
): T[] | undefined {
  if (status === 204 || status === 403) return [];
  if (status !== 200 || body === undefined) return undefined;
  return body === false || NONE.includes(body) ? [] : read(body);
}

/** Where the next page begins, as the server handed it on. An empty cursor, or the same again, leads nowhere. */
export const nextCursor = (cursor: unknown, before?: unknown): unknown =>
  cursor === false || isEmpty(cursor) || JSON.stringify(cursor) === JSON.stringify(before) ? undefined : cursor;

/** All rows from a cursor on, page by page; nothing when one of the pages could not be had. */
export async function everyPage<T extends object>(
  ask: (cursor: unknown) => Promise<{ rows?: T[]; last?: unknown }>,
  from?: unknown,
): Promise<T[] | undefined> {
  const all: T[] = [];
  let cursor = from;
  do {
    const { rows, last } = await ask(cursor);
    if (!rows) return undefined;
    all.push(...rows);
    cursor = nextCursor(last, cursor);
  } while (cursor !== undefined);
  return all;
}

interface CountedList<T> {
  /** The rows above the wanted page. */
  shown: readonly T[];
  /** Offset or number of the page, and what leads from one page to the next. */
  place: number;
  step: number;
  size: number;
  /** How many there are in all: some servers tell it on each row, some only on the first of a page. */
  countOf: (row: T) => number | null | undefined;
  keyOf: (row: T) => unknown;
  /** Nothing when nobody waits for it any more. */
  ask: (place: number) => Promise<{ status: number; body?: unknown } | undefined>;
}

/** How many there are in all, as the row that came last tells it. */
function newestCount<T>(rows: readonly T[], countOf: (row: T) => number | null | undefined): number | undefined {
  for (const row of [...rows].reverse()) if (Number(countOf(row)) > 0) return Number(countOf(row));
  return undefined;
}

/** Above a list of which more is to come. Nothing while nobody has told how much. */
export function shownText<T>(rows: readonly T[], countOf: (row: T) => number | null | undefined): string {
  const count = newestCount(rows, countOf);
  return count ? `Showing ${rows.length} of ${count} records.` : '';
}

/**
 * One page of a list from which colleagues take rows. When some are gone, later ones may have moved up past this page:
 * then it is looked for as much earlier, up to the first page that has something new.
 */
export async function countedPage<T extends object>(
  list: CountedList<T>,
): Promise<{ page?: T[]; place: number } | undefined> {
  const { shown, step, size, countOf, keyOf, ask } = list;
  const known = new Set(shown.map(keyOf));
  let { place } = list;
  let counted = newestCount(shown, countOf) ?? 0;
  let hasLookedBack = false;
  for (;;) {
    const answer = await ask(place);
    if (!answer) return undefined;
    const page = answeredRows<T>(answer);
    if (!page || answer.status !== 200) return { page, place };
    const now = newestCount(page, countOf) ?? (page.length > 0 ? counted : shown.length);
    if (counted > now && place > 0) {
      place = Math.max(0, place - Math.ceil(((counted - now) * step) / size));
      counted = now;
    } else if (page.length === 0 && place > 0 && !hasLookedBack) {
      // Nobody has told how many are left: the last ones may have moved up.
      hasLookedBack = true;
      place = Math.max(0, place - step);
    } else if (place < list.place && page.every((row) => known.has(keyOf(row)))) {
      place = Math.min(list.place, place + step);
    } else {
      return { page, place };
    }
  }
}
