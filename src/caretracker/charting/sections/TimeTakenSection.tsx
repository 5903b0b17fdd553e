/*
 * Shows how long a service took and opens a timer to change it. Only the open state lives here;
 * the duration comes from props and goes back through actions.selectTimeTaken.
 */
import { memo, useState } from 'react';
import { Field, TimerComponent } from '../../../core/ui';
import type { SectionProps } from '../actions';
import { TimeTaken } from '../TimeTaken';

interface TimeTakenSectionProps extends SectionProps {
  hours: number;
  minutes: number;
}

export const TimeTakenSection = memo(function TimeTakenSection(props: TimeTakenSectionProps) {
  const [isOpen, setIsOpen] = useState(false);
  // An unreadable start or end gives no time taken.
  const [hours, minutes] = [props.hours || 0, props.minutes || 0];
  return (
    <Field title="Time Taken" name="timeTaken" required={props.required} error={props.error}>
      <TimeTaken hour={hours} minute={minutes} timePicker={() => setIsOpen(true)} disabled={props.disabled} />
      <TimerComponent
        visible={isOpen}
        value={{ hours, minutes, seconds: 0 }}
        onCancel={() => setIsOpen(false)}
        onConfirm={(taken) => {
          // The timer's visibility follows isOpen alone, so confirming has to close it as
          // cancelling does. Seconds are dropped.
          setIsOpen(false);
          props.actions.selectTimeTaken(taken.hours || 0, taken.minutes || 0);
        }}
      />
    </Field>
  );
});
