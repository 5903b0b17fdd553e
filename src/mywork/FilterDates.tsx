/*
 * Draws the two date fields that bound a filter's range, and supplies a starting range whose ends
 * are formatted alike. The component keeps no state: each field reports only its own end, so the
 * owner has to merge that partial change into its days.
 */
import { formatDateToString } from '../core/datetime';
import { Field } from '../core/ui';
import { DatePickerCalender } from './DatePickerCalender';

interface Days {
  fromDate: string;
  toDate: string;
}

export const today = (): Days => ({ fromDate: formatDateToString(), toDate: formatDateToString() });

/** The first and last day of a filter. */
export const FilterDates = ({ days, onChange }: { days: Days; onChange: (change: Partial<Days>) => void }) => (
  <>
    <Field title="From">
      <DatePickerCalender
        editable
        label="From Date"
        dateValue={days.fromDate}
        onDateChange={(fromDate) => onChange({ fromDate })}
      />
    </Field>
    <Field title="To">
      <DatePickerCalender
        editable
        label="To Date"
        dateValue={days.toDate}
        onDateChange={(toDate) => onChange({ toDate })}
      />
    </Field>
  </>
);
