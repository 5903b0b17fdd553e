/*
 * Draws one reading as a caption with a number field, used both for the service's readings and for
 * those of an option.
 */
import { StyleSheet, View } from 'react-native';
import type { Reading } from '../../../core/types/careTracker';
import { fieldStyles, spacing, Text, TextInput, type } from '../../../core/ui';
import { whichOne } from '../../../core/whichOne';
import { unitName } from '../choices';

/**
 * `value` is the text as typed, with an empty one for no entry. `disabled` may be left out, as
 * OptionDetail does, and then counts as false.
 */
interface ReadingInputProps {
  reading: Reading;
  value: string;
  disabled?: boolean;
  onChange: (text: string) => void;
}

/** The unit is the prompt of an empty field, and part of a filled one's name. */
export const ReadingInput = ({ reading, value, disabled = false, onChange }: ReadingInputProps) => (
  <View style={styles.reading}>
    <Text style={type.body}>{reading.readingText}</Text>
    <TextInput
      accessibilityLabel={whichOne(reading.readingText, value && unitName(reading.unit))}
      placeholder={unitName(reading.unit)}
      keyboardType="decimal-pad"
      value={value}
      editable={!disabled}
      onChangeText={onChange}
      style={[fieldStyles.input, disabled && fieldStyles.disabled]}
    />
  </View>
);

/**
 * The one local style sets the reading's text close above its input; the look of the input comes
 * from the shared field styles.
 */
const styles = StyleSheet.create({ reading: { gap: spacing.xs } });
