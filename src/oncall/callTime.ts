import { writeKnownDate } from '../core/datetime/format';

/** As the clock on the wall showed it, whatever the reader's zone. */
export const callTime = (time: string) => writeKnownDate(time, 'MM/DD/YYYY hh:mm A');
