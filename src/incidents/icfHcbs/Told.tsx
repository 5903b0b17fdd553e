import { getCurrentDate } from '../../core/datetime';
import { DateAndTime, DatePickerComponentWithPlaceHolder, TimePickerComponentWithPlaceHolder } from '../../core/ui';

interface PairProps {
  /** What is dated, for screen readers. */
  title: string;
  /** "MM/DD/YYYY" and "h:mm A" */
  date: string | null | undefined;
  time: string | null | undefined;
  onDate: (text: string) => void;
  onTime: (text: string) => void;
}
/** When somebody was told: no day after today, and any time of day. */
export const Told = ({ title, date, time, onDate, onTime }: PairProps) => (
  <DateAndTime>
    <DatePickerComponentWithPlaceHolder
      title={`${title}, Date`}
      dateValue={date}
      maximumDate={getCurrentDate}
      onDateChange={onDate}
    />
    <TimePickerComponentWithPlaceHolder title={`${title}, Time`} dateValue={time} onDateChange={onTime} />
  </DateAndTime>
);
