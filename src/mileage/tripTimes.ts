/** Start and end of a trip in the forms: a date "MM/DD/YYYY" and a time "h:mm A" each. */
import { readDate } from '../core/datetime';
import { DAY, dayAfter, getCurrentDate, getCurrentTime, getDateFormat, isValidDate, SERVER_TIME, TIME } from './dates';
import type { MileageSettings } from './types';

export interface TripTimes {
  mileageDate: string;
  mileageTime: string;
  endMileageDate: string;
  endMileageTime: string;
}

const MOMENT = `${DAY} ${TIME}`;

const parts = (text: string): [date: string, time: string] => [
  getDateFormat(text, SERVER_TIME, DAY),
  getDateFormat(text, SERVER_TIME, 'hh:mm A'),
];

/** Without a trip it begins now. */
export function tripTimes(trip?: { mileageDate: string; mileageEndDate?: string | null }): TripTimes {
  const [mileageDate, mileageTime] = trip ? parts(trip.mileageDate) : [getCurrentDate(), getCurrentTime()];
  const end = trip?.mileageEndDate;
  const [endMileageDate, endMileageTime] = end && isValidDate(end) ? parts(end) : ['', ''];
  return { mileageDate, mileageTime, endMileageDate, endMileageTime };
}

const isEndComplete = ({ endMileageDate, endMileageTime }: TripTimes): boolean =>
  isValidDate(endMileageDate, DAY) && isValidDate(endMileageTime, TIME);

/** The end isn't sent then. */
export const lacksEndTime = (times: TripTimes): boolean =>
  isValidDate(times.endMileageDate, DAY) && !isEndComplete(times);

const startsAt = ({ mileageDate, mileageTime }: TripTimes) => readDate(`${mileageDate} ${mileageTime}`, MOMENT);
const endsAt = (times: TripTimes) => readDate(`${times.endMileageDate} ${times.endMileageTime}`, MOMENT);

export function endsBeforeStart(times: TripTimes): boolean {
  const [start, end] = [startsAt(times), endsAt(times)];
  return isEndComplete(times) && start !== null && end !== null && end < start;
}

/** A time picked first sets its date: the start's day, or the next if it lies before the start and that day has come. */
export function withEndTime(times: TripTimes, endMileageTime: string, today: string): Partial<TripTimes> {
  if (isValidDate(times.endMileageDate, DAY)) return { endMileageTime };
  const sameDay = { endMileageTime, endMileageDate: times.mileageDate };
  if (times.mileageDate === today || !endsBeforeStart({ ...times, ...sameDay })) return sameDay;
  return { endMileageTime, endMileageDate: dayAfter(times.mileageDate) };
}

/** The end is required and not there. */
export const lacksEnd = (times: TripTimes, settings?: MileageSettings): boolean =>
  Boolean(settings?.endingDateTime && settings.endingDateTimeMandatory) && !isEndComplete(times);

/** As they are sent. Without the agency's settings the end that the trip had goes back: one lost answer must not erase it. */
export function sentTimes(times: TripTimes, settings?: MileageSettings) {
  const isEndSent = (!settings || settings.endingDateTime) && isEndComplete(times);
  return {
    mileageDate: `${times.mileageDate} ${times.mileageTime}`,
    mileageEndDate: isEndSent ? `${times.endMileageDate} ${times.endMileageTime}` : null,
  };
}
