/** Who is ticked. A resident paid for by several funding streams stands in several rows: there the pair tells them apart. */
import type { AttendanceCheckItem, AttendanceResidentRow, ResidentStream } from './types';

type Items = readonly AttendanceCheckItem[];
type Who = Pick<AttendanceResidentRow, 'id' | 'fsId'>;

const isFor =
  ({ id, fsId }: Who) =>
  (item: AttendanceCheckItem) =>
    item.individualId === id && (fsId === undefined || item.fsId === fsId);

/** With what was typed for them. */
export const tickOf = (items: Items, who: Who): AttendanceCheckItem | undefined => items.find(isFor(who));
export const isTicked = (items: Items, who: Who): boolean => tickOf(items, who) !== undefined;

export const unticked = (items: Items, who: Who): AttendanceCheckItem[] => {
  const isGone = isFor(who);
  return items.filter((item) => !isGone(item));
};

/** Only who still has a row can be seen to be ticked. */
export const stillListed = (items: Items, rows: readonly Who[]): AttendanceCheckItem[] =>
  items.filter((item) => rows.some((row) => isFor(row)(item)));

/** For a question about them: the name, or "3 people". */
export function whoIsMeant(items: Items): string {
  const people = new Set(items.map(({ residentId }) => residentId)).size;
  return people > 1 ? `${people} people` : (items[0]?.name ?? '');
}

/** Who is there already keeps time and funding stream, and takes over what was typed. */
export function ticked(items: Items, item: AttendanceCheckItem, who: Who): AttendanceCheckItem[] {
  if (!isTicked(items, who)) return [...items, item];
  const { numberOfPeople, notes, isNOPAdded } = item;
  const isSame = isFor(who);
  return items.map((one) => (isSame(one) ? { ...one, numberOfPeople, notes, isNOPAdded } : one));
}

/** What a check-in is booked on. */
export const bookedStream = (streams: readonly ResidentStream[] | null | undefined): ResidentStream | undefined =>
  streams?.find(({ isPrimary }) => isPrimary) ?? streams?.[0];
