/** Times as the report services of the other report families send and expect them. */
import { convertTime12to24, formatDateToString, readDate, writeDate } from '../core/datetime';
import { isEmpty } from '../core/helpers';

/** "06/03/2024 9:30 PM" as "2024-06-03T21:30:00Z": the wall time, whatever the letter says. */
export const convertTimeToDateObject = (text: string): string =>
  writeDate(readDate(text, 'MM/DD/YYYY h:mm A'), 'YYYY-MM-DD[T]HH:mm:ss[Z]');

/**
 * "9:05 PM" as today's "06/03/2024 21:05"; some sections write the hours before ten with two digits. Date and time
 * together stay as they are, anything else is null.
 */
export function convertTime12to24WithDate(
  text: string | null | undefined,
  { twoDigits = false }: { twoDigits?: boolean } = {},
): string | null {
  if (isEmpty(text)) return null;
  if (/^\d{2}\/\d{2}\/\d{4}\s+\d{1,2}:\d{2}$/.test(text!)) return text!;
  const parts = /^(\d{1,2}:\d{2})\s?([ap]m)$/i.exec(text!);
  if (!parts) return null;
  const time = convertTime12to24(`${parts[1]} ${parts[2].toUpperCase()}`);
  return `${formatDateToString()} ${twoDigits ? time.padStart(5, '0') : time}`;
}
