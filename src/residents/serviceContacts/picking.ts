/** Marking rows of a list of people or roles. The mark's spelling is the records' own. */
import type { Id } from '../../core/userInfo';

export interface PickRow {
  id: Id;
  text?: string;
  isActive?: boolean;
  firstName?: string;
  lastName?: string;
  isSelecetd?: boolean;
}

/** The rows after a tap on one of them, and those that are marked then. */
export function afterTap<T extends PickRow>(rows: readonly T[], tapped: T): { rows: T[]; chosen: T[] } {
  const marked = { ...tapped, isSelecetd: !tapped.isSelecetd };
  const next = rows.map((row) => (row.id === tapped.id ? marked : row));
  return { rows: next, chosen: next.filter(({ isSelecetd }) => isSelecetd) };
}

export const unmarked = <T extends PickRow>(rows: readonly T[], id: Id): T[] =>
  rows.map((row) => (String(row.id) === String(id) ? { ...row, isSelecetd: false } : row));

export const without = <T extends PickRow>(rows: readonly T[], id: Id): T[] =>
  rows.filter((row) => String(row.id) !== String(id));

export const lastFirst = ({ lastName, firstName }: PickRow): string => `${lastName ?? ''}, ${firstName ?? ''}`;
