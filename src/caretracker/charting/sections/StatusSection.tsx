import { memo } from 'react';
import { PickerField } from '../../../core/ui';
import type { ChartingActions } from '../actions';
import type { StatusChoice } from '../form';
import { Field } from './Field';

interface StatusSectionProps {
  choices: StatusChoice[];
  chosen?: StatusChoice;
  disabled: boolean;
  required: boolean;
  error?: string;
  actions: ChartingActions;
}

export const StatusSection = memo(function StatusSection(props: StatusSectionProps) {
  const { choices, chosen, disabled, required, error, actions } = props;
  return (
    <Field title="Status" section="status" required={required} error={error}>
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
