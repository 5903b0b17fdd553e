/** The date and the time of a call. An iPhone's wheel counts only once it is confirmed. */
import { DateTimeField } from '../../core/ui';
import { readFieldDate, readFieldTime, timeWindowTest } from '../../core/ui/fields/dateFieldReading';

interface Props {
  /** "MM/DD/YYYY", or "h:mm A" for a time. */
  dateValue?: string | null;
  placeholder?: string;
  /** What screen readers call it. */
  title?: string;
  onDateChange: (text: string) => void;
}

export const DatePickerComponent = ({ dateValue, placeholder, title, onDateChange }: Props) => (
  <DateTimeField
    kind="date"
    label={title}
    value={dateValue}
    placeholder={placeholder}
    read={readFieldDate}
    report="confirm"
    onCancel="restore"
    onChange={onDateChange}
  />
);

interface TimeProps extends Props {
  isFutureTimeAllow?: boolean;
  isPastTimeAllow?: boolean;
}

export const TimePickerComponent = (props: TimeProps) => (
  <DateTimeField
    kind="time"
    label={props.title}
    value={props.dateValue}
    placeholder={props.placeholder}
    read={readFieldTime}
    report="confirm"
    onCancel="restore"
    validate={(time) =>
      timeWindowTest(time, { allowPast: props.isPastTimeAllow, allowFuture: props.isFutureTimeAllow })
    }
    onChange={props.onDateChange}
  />
);
