/** How the sections read what is stored, and write what was entered. */
import { writeDate } from '../../../core/datetime';
import { isEmpty } from '../../../core/helpers';
import { type DateFieldValue, readTimeOfDay, readWallTime } from '../../../core/ui/fields/dateFieldReading';
import { getNotificationByTypeID } from '../../reportLists';
import { convertTime12to24WithDate } from '../../reportTimes';
import type { IowaReportDetail, IowaReportNotification } from '../detail';

export type Text = string | null | undefined;

/** The first of its type; nothing when there is none. */
export const notificationOf = (
  typeId: number,
  { notifications }: Pick<IowaReportDetail, 'notifications'>,
): IowaReportNotification | undefined => {
  const found = getNotificationByTypeID(typeId, notifications);
  return Array.isArray(found) ? undefined : found;
};

/** A picked time with the day on which it is sent. What is stored goes back as it came, readable or not. */
export const sentTime = (time: Text, form: { twoDigits?: boolean } = {}): string | null =>
  isEmpty(time) ? null : (convertTime12to24WithDate(time, form) ?? time!);

const asWritten =
  (pattern: string, readBy = readTimeOfDay) =>
  (value: Text): string => {
    if (isEmpty(value)) return '';
    const read = readBy(value as DateFieldValue);
    return read ? writeDate(read, pattern) : String(value).startsWith('0001-') ? '' : value!;
  };
/**
 * The day and the time as they were entered, in no zone. What can't be read stands as it came, but the year 1 is how
 * the servers write that there is none.
 */
export const dayText = asWritten('MM/DD/YYYY', readWallTime);
export const timeText = asWritten('hh:mm A');
/** As the nursing answers have it. */
export const smallTimeText = asWritten('hh:mm a');

/** Yes and no come as flags, and from older reports as numbers or texts; nobody has answered null. */
export const yesOrNo = (answer: unknown): boolean | null =>
  answer === null || answer === undefined ? null : Boolean(answer);
