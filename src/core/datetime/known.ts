import moment from 'moment-timezone';

/** The servers write a missing date as the first day of the year 1, which a zone can move into the year before. */
export const known = (read: moment.Moment): moment.Moment => (read.year() <= 1 ? moment.invalid() : read);
