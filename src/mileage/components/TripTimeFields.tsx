/*
 * Draws the date and time pickers for a trip's start and, when asked for, its end. It keeps no
 * state: each pick goes to onChange as a partial change, and the new values come back through
 * times. Start and end limit each other only by day, as the end's date picker takes the start day
 * as its minimum.
 */
import { DateAndTime, DatePickerComponent, Field, TimePickerComponent } from '../../core/ui';
import { type TripTimes, withEndTime } from '../tripTimes';
import { RequiredMark } from './RequiredMark';

interface Props {
  /**
   * An end time goes through withEndTime together with these values and today, so its change is
   * worked out from the whole set and not from the picked time alone.
   */
  times: TripTimes;
  /** The latest date. */
  today: string;
  /**
   * Gets only the fields that change, so the parent has to merge them into times and not replace
   * the whole.
   */
  onChange: (changes: Partial<TripTimes>) => void;
  /** The trip's end is asked for. */
  hasEnd: boolean;
  /**
   * Has an effect only with hasEnd, as the mark is drawn inside the end field.
   */
  isEndMissing: boolean;
}

/** When a trip began and ended. Any time of day will do: it is entered before, during or after. */
export const TripTimeFields = ({ times, today, onChange, hasEnd, isEndMissing }: Props) => (
  <>
    <Field title="Start Date/Time">
      <DateAndTime>
        <DatePickerComponent
          placeholder="Start Date"
          title="Start Date"
          dateValue={times.mileageDate}
          maxDate={today}
          onDateChange={(mileageDate) => onChange({ mileageDate })}
        />
        <TimePickerComponent
          placeholder="Start Time"
          title="Start Time"
          dateValue={times.mileageTime}
          isFutureTimeAllow
          isPastTimeAllow
          onDateChange={(mileageTime) => onChange({ mileageTime })}
        />
      </DateAndTime>
    </Field>
    {hasEnd && (
      <Field name="end" title="End Date/Time">
        <DateAndTime>
          <DatePickerComponent
            placeholder="End Date"
            title="End Date"
            dateValue={times.endMileageDate}
            minDate={times.mileageDate}
            maxDate={today}
            onDateChange={(endMileageDate) => onChange({ endMileageDate })}
          />
          <TimePickerComponent
            placeholder="End Time"
            title="End Time"
            dateValue={times.endMileageTime}
            isFutureTimeAllow
            isPastTimeAllow
            onDateChange={(time) => onChange(withEndTime(times, time, today))}
          />
        </DateAndTime>
        <RequiredMark isMissing={isEndMissing} />
      </Field>
    )}
  </>
);
