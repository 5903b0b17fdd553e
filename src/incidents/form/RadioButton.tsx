import { Checkbox, colors } from '../../core/ui';

interface Props<Value> {
  label: string;
  value: Value;
  /** What is chosen of the set. */
  selected: unknown;
  disabled?: boolean;
  onPress?: (choice: Value | null) => void;
}

/** One of several choices. Pressing the chosen one takes it back. */
export function RadioButton<Value>({ label, value, selected, disabled = false, onPress }: Props<Value>) {
  const isChosen = selected === value;
  return (
    <Checkbox
      title={label}
      checked={isChosen}
      checkedIcon="dot-circle-o"
      uncheckedIcon="circle-o"
      checkedColor={disabled ? undefined : colors.accent}
      disabled={disabled}
      onPress={() => onPress?.(isChosen ? null : value)}
    />
  );
}
