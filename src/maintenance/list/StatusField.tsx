/*
 * Lets several statuses be picked one after another and taken off again as chips. It keeps no
 * state: each change goes to the caller as a new array, and the next `chosen` shows it.
 */
import { Field, PickedChips, PickerField } from '../../core/ui';
import { mrStatusOptions } from '../listRequest';

type Status = (typeof mrStatusOptions)[number];

interface Props {
  /** In the order of choice. */
  chosen: readonly Status[];
  onChange: (chosen: Status[]) => void;
}

/** Several statuses, each at most once. */
export function StatusField({ chosen, onChange }: Props) {
  // Compares ids, because statuses read back from storage are other objects than those in
  // `mrStatusOptions`. Picking a chosen one again changes nothing.
  const isChosen = ({ id }: Status) => chosen.some((one) => one.id === id);
  return (
    <Field title="Status">
      <PickedChips
        rows={chosen.map(({ id, text: name }) => ({ id, name }))}
        onRemove={(id) => onChange(chosen.filter((one) => one.id !== id))}
      />
      <PickerField
        items={mrStatusOptions}
        text="Select Status"
        title="Select Status"
        label="Status"
        isPrompt
        labelOf={({ text }) => text}
        isSelected={isChosen}
        onPick={(status) => !isChosen(status) && onChange([...chosen, status])}
      />
    </Field>
  );
}
