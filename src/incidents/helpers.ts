/** What the report screens share beside their requests. */
import { readDate, writeDate } from '../core/datetime';
import type { Id } from '../core/userInfo';

export { checkDateCompare } from '../core/datetime';
export * from '../core/featureHelpers';

/** Reads leniently, so a date passes as well: its month as the hour, its day as the minutes. */
export const checkTimeIsValid = (value: unknown): boolean =>
  value instanceof Date
    ? !Number.isNaN(value.getTime())
    : typeof value === 'string' && readDate(value, 'hh:mm A') !== null;

/** A written time as it is; else the time of day of a number of milliseconds, or now. */
export function timeFormatfromTimestamp(value: unknown): string {
  const text = typeof value === 'string' ? value.trim() : '';
  if (/^(0?[1-9]|1[0-2]):[0-5]\d ?[AP]M$/.test(text)) return text;
  return writeDate(typeof value === 'number' ? value : undefined, 'h:mm A');
}

/** The servers' words for a classification, and those that agencies in Indiana read. */
const INDIANA = new Map([
  ['Internal Investigation', 'Internally Reportable'],
  ['Reportable', 'BDS Reportable'],
  ['Not Applicable', 'Not Applicable'],
]);

/** A classification as this agency reads it. */
export const transformString = <T extends string | null | undefined>(text: T, isIndiana?: boolean): T | string =>
  isIndiana ? (INDIANA.get(text ?? '') ?? '') : text;

/** A classification in the servers' words again. */
export const transformStrigToMarland = (text: string): string =>
  [...INDIANA].find(([, label]) => label === text)?.[0] ?? text;

export const isIndianaIRFacilityCheckFunc = (agency?: Id): boolean => [455, 526, 527].includes(Number(agency));
