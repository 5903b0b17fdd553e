/*
 * Lets the user pick the reason for a refusal from the list handed in and passes the pick to
 * `handleRefuseReason`.
 */
import { memo } from 'react';
import { Field, PickerField } from '../../../core/ui';
import type { ChartingActions } from '../actions';
import type { Named } from '../form';

interface ReasonSectionProps {
  reasons: Named[];
  /**
   * Compared by Id, so it need not be the same object as the one in `reasons`. While it is
   * undefined the prompt text is shown.
   */
  chosen?: Named;
  error?: string;
  actions: ChartingActions;
}

/** Why the service was not given. */
export const ReasonSection = memo(function ReasonSection({ reasons, chosen, error, actions }: ReasonSectionProps) {
  return (
    <Field title="Reason" name="reason" required error={error}>
      <PickerField
        items={reasons}
        labelOf={({ Name }) => Name}
        isSelected={({ Id }) => Id === chosen?.Id}
        text={chosen?.Name ?? 'Select Reason'}
        label="Reason"
        title="Select Reason"
        onPick={actions.handleRefuseReason}
      />
    </Field>
  );
});
