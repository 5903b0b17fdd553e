import { DateTimeField } from '../core/ui';
import { toDateOrNull } from '../core/datetime';

interface Props {
  /** "MM/DD/YYYY", also with one-digit months and days or a time behind it. */
  dateValue?: string;
  editable?: boolean;
  /** What the date is, for screen readers. */
  label?: string;
  onDateChange: (date: string) => void;
}

/** A date that is never another than the screen's: a choice counts only once it is confirmed. */
export const DatePickerCalender = ({ dateValue, editable = false, label, onDateChange }: Props) => (
  <DateTimeField
    kind="date"
    label={label}
    value={dateValue}
    placeholder="Select Date"
    read={(value) => (typeof value === 'string' ? toDateOrNull(value) : null)}
    report="confirm"
    onCancel="restore"
    disabled={!editable}
    onChange={onDateChange}
  />
);
