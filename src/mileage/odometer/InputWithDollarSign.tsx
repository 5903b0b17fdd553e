/*
 * Puts a dollar sign before a numeric field and passes on what acceptedAmount lets through; the
 * parent holds the value. Null and the number 0 show as an empty field, but the text "0" stays, so
 * that "0.50" can be typed.
 */
import { StyleSheet, View } from 'react-native';
import { colors, layout, spacing, Text, TextInput } from '../../core/ui';
import type { Reading } from '../types';
import { acceptedAmount } from './readings';

interface Props {
  placeholder?: string;
  value?: Reading;
  onChangeText: (text: string) => void;
}

/** An amount of money. Keystrokes that can't belong to one are ignored. */
export const InputWithDollarSign = ({ placeholder = 'Text Input', value = null, onChangeText }: Props) => (
  <View style={styles.row}>
    <Text style={styles.sign}>$</Text>
    <TextInput
      placeholder={placeholder}
      value={value === null || value === 0 ? '' : String(value)}
      keyboardType="numeric"
      onChangeText={(text) => {
        // An emptied field gives '', an ignored keystroke undefined, so only undefined may be held
        // back. "12.5" is passed on, "12.345" is not.
        const amount = acceptedAmount(text);
        if (amount !== undefined) onChangeText(amount);
      }}
      style={styles.input}
    />
  </View>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    ...layout.field,
  },
  sign: { paddingLeft: spacing.md, color: colors.textSoft },
  input: { flex: 1, borderWidth: 0, backgroundColor: 'transparent' },
});
