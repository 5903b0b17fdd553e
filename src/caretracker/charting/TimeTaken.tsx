/*
 * Shows the time taken as a row that opens the picker when pressed.
 */
import { FieldRow } from '../../core/ui';

interface TimeTakenProps {
  hour: number;
  minute: number;
  timePicker: () => void;
  disabled: boolean;
}

/**
 * Zero parts are left out: 0 and 45 give "45 Mins", 2 and 0 give "2 Hrs", and two zeros give the
 * prompt.
 */
function timeTakenText(hour: number, minute: number): string {
  if (!hour && !minute) return 'Select Time Taken';
  if (!hour) return `${minute} Mins`;
  return minute ? `${hour} Hrs and ${minute} Mins` : `${hour} Hrs`;
}

export const TimeTaken = ({ hour, minute, timePicker, disabled }: TimeTakenProps) => (
  <FieldRow
    label="Time Taken"
    text={timeTakenText(hour, minute)}
    isPrompt={!hour && !minute}
    disabled={disabled}
    onPress={timePicker}
  />
);
