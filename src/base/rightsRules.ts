import { APP, TYPE, type RightKind } from '../core/constants';

/** The kinds of right granted, by module id. Every id of `APP` has an entry. */
export type RightsTable = Record<number, Partial<Record<RightKind, true>>>;

const kindOfLetter: Record<string, RightKind | undefined> = {
  r: TYPE.VIEW,
  w: TYPE.ADD,
  e: TYPE.EDIT,
  x: TYPE.DELETE,
  s: TYPE.SIGN,
  c: TYPE.CLONE,
  p: TYPE.PRINT_PDF,
  f: TYPE.FIFTH,
};
const ALL = Object.keys(kindOfLetter).join('');

/** From this id on, a module that the servers don't name is open to everyone. */
const OPEN_UNLESS_NAMED = 5000;

export const rightKind = (letter: string): RightKind | undefined =>
  Object.hasOwn(kindOfLetter, letter) ? kindOfLetter[letter] : undefined;

function lettersFor(id: number, answer: unknown): string {
  if (Array.isArray(answer) && answer[0] === 1) return ALL;
  const letters = answer && typeof answer === 'object' ? (answer as Record<string, unknown>)[id] : undefined;
  if (typeof letters === 'string') return letters;
  return id >= OPEN_UNLESS_NAMED ? ALL : '';
}

/** Reads the servers' answer: a list starting with 1 grants everything, a record gives letters by module id. */
export function rightsTable(answer: unknown): RightsTable {
  const table: RightsTable = {};
  for (const id of Object.values(APP)) {
    const kinds = [...lettersFor(id, answer)].map(rightKind).filter((kind) => kind !== undefined);
    table[id] = Object.fromEntries(kinds.map((kind) => [kind, true]));
  }
  return table;
}

/** The module that guards a resident's document form, by the form's number. */
export const moduleOfForm = (form: number): number =>
  (Object.values(APP) as number[]).includes(form) ? form : APP.DEFAULT;
