/*
 * Pressing the row asks the parent where to begin, then opens the dialog imperatively, so no open
 * state is kept here. A chosen date goes straight to `onPick`.
 */
import { DateTimePickerAndroid } from '@react-native-community/datetimepicker';
import { Pressable } from 'react-native';
import type { DateTimePickerProps } from './dateTimePickerProps';

/** The system's own dialog. Dismissing it reports nothing. */
export function DateTimePicker(props: DateTimePickerProps) {
  const { kind, label, valueText, min, disabled, onOpen, onPick, children } = props;
  const open = () => {
    // The start and the upper limit come from this call, since the props still hold the last
    // render's values.
    const { start, max } = onOpen();
    DateTimePickerAndroid.open({
      mode: kind,
      value: start,
      minimumDate: min,
      maximumDate: max,
      is24Hour: false,
      onValueChange: (_event, date) => onPick(date),
    });
  };
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={label}
      accessibilityValue={{ text: valueText }}
      accessibilityState={{ disabled }}
      disabled={disabled}
      onPress={open}
    >
      {children}
    </Pressable>
  );
}
