/*
 * Lets the person pick a service's status. The choice comes in through props and a pick goes out
 * through actions.selectStatus, so nothing is kept here.
 */
import { memo } from 'react';
import { Field, PickerField } from '../../../core/ui';
import type { SectionProps } from '../actions';
import type { StatusChoice } from '../form';

interface StatusSectionProps extends SectionProps {
  choices: StatusChoice[];
  /**
   * Matched to the choices by id, so another copy of the same status still shows as selected.
   */
  chosen?: StatusChoice;
}

export const StatusSection = memo(function StatusSection(props: StatusSectionProps) {
  const { choices, chosen, disabled, required, error, actions } = props;
  return (
    <Field title="Status" name="status" required={required} error={error}>
      <PickerField
        items={choices}
        labelOf={({ title }) => title}
        isSelected={({ id }) => id === chosen?.id}
        text={chosen?.title ?? 'Service Status'}
        label="Status"
        title="Select Service Status"
        disabled={disabled}
        onPick={actions.selectStatus}
      />
    </Field>
  );
});
