/** Small helpers of attendance. What the whole app has comes from there; the rest differs in what it is given or gives. */
import { readDate, toDateOrNull } from '../core/datetime';
import { sameId } from '../core/helpers';
import { alertDialog } from '../core/ui';
import type { Id } from '../core/userInfo';

export * from '../core/featureHelpers';

type DateLike = Date | string;
const MINUTE = 60_000;

interface TimeSpan {
  isValid: boolean;
  error: string | null;
  start: Date | null;
  end: Date | null;
}

const CLOCK_TIME = /^(0?[1-9]|1[0-2]):[0-5]\d [ap]m$/i;
const clockTime = (text: string | null | undefined) =>
  text && CLOCK_TIME.test(text) ? readDate(text, 'hh:mm A') : null;

/** Two times of one day, "hh:mm A". */
export function validateStartEndTime(startText?: string | null, endText?: string | null): TimeSpan {
  const start = clockTime(startText);
  const end = clockTime(endText);
  const invalid = (error: string) => ({ isValid: false, error, start: null, end: null });
  if (!start || !end) return invalid('Invalid time format');
  if (end < start) return invalid('End time cannot be earlier than start time');
  return { isValid: true, error: null, start, end };
}

// From here on nothing has a caller yet.

/** The picked records themselves. */
export const getSelectedItems = <T extends { isSelected?: boolean }>(
  records?: readonly (T | null | undefined)[] | null,
) => (records ?? []).filter((record): record is T => record?.isSelected === true);

/** The flag's spelling is that of the records that other screens pick from. */
export const addIsSelectedBit = <T extends object>(records: readonly T[]) =>
  records.map((record) => ({ ...record, isSelecetd: false }));

export const checkDateCompare = (date: DateLike): boolean => (toDateOrNull(date)?.getTime() ?? NaN) < Date.now();

const minutesBetween = (first: DateLike, second: DateLike) =>
  Math.trunc(((toDateOrNull(second)?.getTime() ?? NaN) - (toDateOrNull(first)?.getTime() ?? NaN)) / MINUTE);
export const getTimeDifferenceinHours = (first: DateLike, second: DateLike) =>
  Math.trunc(minutesBetween(first, second) / 60);
export const getTimeDifferenceinMints = (first: DateLike, second: DateLike) => minutesBetween(first, second) % 60;
/** Between two times of one day, "h:mm A". */
export const getTimeMints = (first: string, second: string) =>
  minutesBetween(readDate(first, 'h:mm A') ?? '', readDate(second, 'h:mm A') ?? '');

/** Whole years; the birthday itself counts. */
export function calculateAgeFromDB(birth: DateLike): number {
  const born = toDateOrNull(birth);
  if (!born) return NaN;
  const today = new Date();
  const isToCome =
    today.getMonth() < born.getMonth() || (today.getMonth() === born.getMonth() && today.getDate() < born.getDate());
  return today.getFullYear() - born.getFullYear() - Number(isToCome);
}

export const getChildren = <T extends { id: Id }>(records: readonly T[], id: Id) =>
  records.filter((record) => sameId(record.id, id));

export const getRestrictiveProceduresIds = (records: readonly { enumId: Id }[]) =>
  records.map(({ enumId }) => enumId).join(',');

/** Letters for an avatar. */
export function getFirstCharFromString(text = ''): string {
  const words = text
    .replace(/[^A-Za-z ]/g, '')
    .split(' ')
    .filter(Boolean);
  const letters = words.length === 1 ? words[0] : words.map(([first]) => first).join('');
  return letters.slice(0, 2).toUpperCase();
}

/** In seconds; nothing when no part is set. */
export function calculateTechniqueRelativeSpan(
  span?: { hours?: number | string; minutes?: number | string; seconds?: number | string } | null,
): number | undefined {
  const parts = [span?.hours, span?.minutes, span?.seconds];
  if (!parts.some(Boolean)) return undefined;
  const [hours, minutes, seconds] = parts.map((part) => parseInt(String(part), 10) || 0);
  return hours * 3600 + minutes * 60 + seconds;
}

export const showAlertMessage = (title: string, message: string, onYes?: () => void, onCancel?: () => void) =>
  alertDialog(title, message, [
    { text: 'Yes', onPress: onYes },
    { text: 'Cancel', onPress: onCancel },
  ]);
