import { writeKnownDate } from '../core/datetime/format';
import { whichOne } from '../core/whichOne';
import type { OnCallLogRecord } from './types';

/** As the clock on the wall showed it, whatever the reader's zone. */
export const callTime = (time: string) => writeKnownDate(time, 'MM/DD/YYYY hh:mm A');

/** Whose call it is, and when it was. */
export const nameOf = ({ title, logDateTime }: Pick<OnCallLogRecord, 'title' | 'logDateTime'>) =>
  whichOne(title, callTime(logDateTime));
