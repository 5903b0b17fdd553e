/** Quick date ranges of list filters: whole days on the phone's calendar, written M/D/YYYY. */
import moment from 'moment-timezone';

interface DateRange {
  date1: string;
  date2: string;
}

const range = (from: moment.Moment, to: moment.Moment): DateRange => ({
  date1: from.format('M/D/YYYY'),
  date2: to.format('M/D/YYYY'),
});

/** From so many days ago to today. */
export const lastDays = (days: number): DateRange => range(moment().subtract(days, 'days'), moment());

export const thisMonth = (): DateRange => range(moment().startOf('month'), moment().endOf('month'));

/** Sunday to Saturday; 0 is this week, 1 the next. */
export function week(ahead = 0): DateRange {
  const sunday = moment().startOf('week').add(ahead, 'weeks');
  return range(sunday, sunday.clone().add(6, 'days'));
}
