/*
 * Puts a date picker and a time picker side by side for one punch; `rules` sets the date's bounds,
 * whether the time is locked and how a chosen time is checked. No state is held here: both texts
 * come from the parent and go back through the two callbacks.
 */
import { readDate } from '../core/datetime';
import { DateAndTime, DateTimeField } from '../core/ui';
import { dateBounds, isTimeFixed, timeProblem, type TimeRules } from './timeRules';

interface Props {
  /** "MM/DD/YYYY" */
  date: string;
  /** "h:mm A" */
  time: string;
  rules: TimeRules;
  onDateChange: (date: string) => void;
  onTimeChange: (time: string) => void;
}

/**
 * Shared by both fields, so the time field puts the day before its time, as in "03/07/2025 2:05
 * PM", while the date field passes the day alone.
 */
const read = (text: unknown) => readDate(text as string, 'MM/DD/YYYY hh:mm A');

/** The day and the time of a clock-in or clock-out. */
export const PunchTimes = ({ date, time, rules, onDateChange, onTimeChange }: Props) => (
  <DateAndTime widths={[148, 121]}>
    <DateTimeField
      kind="date"
      {...dateBounds(rules)}
      value={date}
      read={read}
      report="confirm"
      onCancel="restore"
      onChange={onDateChange}
    />
    <DateTimeField
      kind="time"
      disabled={isTimeFixed(rules)}
      value={`${date} ${time}`}
      read={read}
      validate={(chosen) => timeProblem(chosen, rules)}
      report="confirm"
      onCancel="restore"
      onChange={onTimeChange}
    />
  </DateAndTime>
);
