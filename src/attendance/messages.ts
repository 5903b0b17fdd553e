/** How many people a change was for, in the agency's own words. */
import type { ScanRow } from './types';

/** Kind 0 is the plural. */
type Words = (kind: number) => string;

const counted = (count: number, words: Words) => `${count} ${words(count === 1 ? 1 : 0)}`;

const message = (done: string, none: string) => (count: number, words: Words) =>
  count > 0 ? `${counted(count, words)} ${done}` : `No ${words(1)} ${none}`;

export const checkedInMessage = message('checked in', 'checked in, Try again');
export const checkedOutMessage = message('checked Out', 'checked Out try again');
export const removedMessage = message('removed', 'removed, Try again');

/** After many scans at once: who came in, who still needs a funding stream, and who was there already. */
export function scansMessage(rows: ScanRow[], words: Words): { message: string; count: number } {
  const count = rows.filter((row) => row.sacnnedIn && row.checkedInFsId !== 0).length;
  const waiting = rows.filter((row) => row.sacnnedIn && row.checkedInFsId === 0).length;
  const former = rows.filter((row) => row.alreadySacnnedIn).length;
  const parts = [
    count > 0 ? `${counted(count, words)} checked-in` : `No ${words(1)} can be checked-in`,
    waiting > 0 && `${counted(waiting, words)} need to assign funding stream manually`,
    former > 0 && `${counted(former, words)} has already checked-in`,
  ];
  return { message: parts.filter(Boolean).join(' \n \n '), count };
}
