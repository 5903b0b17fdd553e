/** Whose comment it is. After a lost answer that tells one's own from what a colleague has said in the same words. */
import { sameId } from '../core/helpers';
import { tidyText } from '../core/names';
import type { Id, UserInfo } from '../core/userInfo';

interface Written {
  staffId?: Id | null;
  name?: unknown;
  Name?: unknown;
}

/** Without accents, which not every service keeps. */
const wordsOf = (name: unknown) =>
  tidyText(name)
    .normalize('NFD')
    .replace(/[\u0300-\u036f]/g, '')
    .toLowerCase()
    .split(/[ ,.-]+/)
    .filter(Boolean);

/**
 * Whether somebody wrote it; nothing where that can't be told. Posts have the writer's id, alerts and tasks the name,
 * maybe shortened or as a login: only a full name without any likeness is a colleague's.
 */
function isBy({ loginId, firstName, lastName }: UserInfo, { staffId, name, Name }: Written): boolean | undefined {
  if (staffId) return sameId(staffId, loginId);
  const writer = wordsOf(name || Name);
  const own = [firstName, lastName].flatMap(wordsOf);
  if (own.length > 0 && own.every((word) => writer.includes(word))) return true;
  const isAlike = own.some((word) => writer.some((other) => word.startsWith(other) || other.startsWith(word)));
  return own.length > 0 && writer.length > 1 && !isAlike ? false : undefined;
}

/** The first that is surely this person's. Nothing when one may be, false when none is. */
export function ownAmong<Row extends object>(person: UserInfo, rows: readonly Row[]): Row | false | undefined {
  const written = (isOwn?: boolean) => rows.find((row) => isBy(person, row) === isOwn);
  return written(true) ?? (written(undefined) ? undefined : false);
}
