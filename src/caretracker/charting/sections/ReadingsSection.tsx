/*
 * Lists the readings that belong to the service itself, each with the value entered so far.
 */
import { memo } from 'react';
import type { Reading } from '../../../core/types/careTracker';
import { Field } from '../../../core/ui';
import type { SectionProps } from '../actions';
import { readingValue } from '../choices';
import type { EnteredReading } from '../form';
import { ReadingInput } from './ReadingInput';

interface ReadingsSectionProps extends SectionProps {
  readings: Reading[];
  /**
   * May hold values for other readings as well; each input looks up its own by the reading's id.
   */
  entered: EnteredReading[];
}

export const ReadingsSection = memo(function ReadingsSection(props: ReadingsSectionProps) {
  const { readings, entered, disabled, actions } = props;
  // The change goes out without an option id, which marks the value as one of the service and not
  // of an option.
  return (
    <Field title="Readings" name="readings" required={props.required} error={props.error}>
      {readings.map((reading) => (
        <ReadingInput
          key={reading.id}
          reading={reading}
          value={readingValue(entered, reading.id)}
          disabled={disabled}
          onChange={(text) => actions.handleInputChange(text, reading.id, reading.unit)}
        />
      ))}
    </Field>
  );
});
