/*
 * Wraps the shared text input in a box that draws the frame, and tracks focus to colour it. Other
 * input props pass through, apart from those set after the spread.
 */
import { useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { TextInput, type TextInputProps } from '../../core/ui';
import { mediumTextFont } from '../textStyles';

interface Props extends Omit<TextInputProps, 'style'> {
  /**
   * Inverted on its way to the input: true locks the field, and leaving it out keeps it editable.
   */
  editableStatus?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** An input whose frame shows only while it is typed in. Its return key ends the typing, on several lines too. */
export function InputSolid({ editableStatus, multiline = false, style, ...rest }: Props) {
  // Fed by the handlers placed after the spread, which therefore replace an onFocus or onBlur from
  // the caller. The placeholder colour and submitBehavior stand before it and can be overridden.
  const [isFocused, setFocused] = useState(false);
  return (
    <View style={[styles.box, isFocused && styles.focused, style]}>
      <TextInput
        placeholderTextColor="#8C8C8C"
        submitBehavior="blurAndSubmit"
        {...rest}
        multiline={multiline}
        editable={!editableStatus}
        onFocus={() => setFocused(true)}
        onBlur={() => setFocused(false)}
        style={[styles.input, multiline && styles.lines]}
      />
    </View>
  );
}

/**
 * The frame is transparent rather than absent, so gaining focus does not shift the layout by its
 * width. The caller's style is applied last, and its borderColor wins over the focus colour.
 */
const styles = StyleSheet.create({
  box: { marginBottom: 5, borderWidth: 1, borderColor: 'transparent', borderRadius: 5, backgroundColor: '#ffffff' },
  focused: { borderColor: '#217FD7' },
  input: { ...mediumTextFont, height: 50, borderWidth: 0, color: '#000000' },
  lines: { height: 122, lineHeight: 24, textAlignVertical: 'top' },
});
