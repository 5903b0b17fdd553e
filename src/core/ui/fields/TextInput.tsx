import type { Ref } from 'react';
import {
  type StyleProp,
  StyleSheet,
  TextInput as PlatformTextInput,
  type TextInputProps as PlatformTextInputProps,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { Text } from '../basics/Text';
import { colors, fonts, layout, spacing, touchTarget } from '../theme/tokens';

export interface TextInputProps extends PlatformTextInputProps {
  /** Shows "Required" under the input while it is empty. */
  isRequired?: boolean;
  /** It grows with its text, as it does by itself where that may have many letters. */
  isLong?: boolean;
  /** Accepted for its callers' sake; the field draws no container. */
  containerStyle?: StyleProp<ViewStyle>;
  ref?: Ref<PlatformTextInput>;
}

/** From here on a text is shown whole: it wouldn't fit beside its end. */
const LONG = 500;

/** Grows with its text, which stays one line all the same: Enter ends it, and pasted breaks become blanks. */
const growing = ({ onChangeText, onSubmitEditing }: PlatformTextInputProps) =>
  ({
    multiline: true,
    blurOnSubmit: true,
    // Then an iPhone scrolls the form instead, and the line that is being written stays above the keyboard.
    scrollEnabled: false,
    // Without it a browser would take Enter for a break.
    onSubmitEditing: onSubmitEditing ?? (() => {}),
    onChangeText: (text) => onChangeText?.(text.replace(/\r?\n|\r/g, ' ')),
  }) satisfies PlatformTextInputProps;

export function TextInput({
  placeholder = 'Text Input',
  isRequired,
  isLong,
  containerStyle: _unused,
  style,
  ...rest
}: TextInputProps) {
  const grows = isLong ?? (rest.maxLength ?? 0) >= LONG;
  return (
    <>
      <PlatformTextInput
        accessibilityLabel={placeholder}
        placeholderTextColor={colors.placeholder}
        {...rest}
        {...(grows && growing(rest))}
        placeholder={placeholder}
        style={[styles.input, grows && styles.growing, style]}
      />
      {isRequired && !rest.value && <Text style={styles.required}>Required</Text>}
    </>
  );
}

export function TextInputMultiline({ placeholder = 'Text Input', style, ...rest }: PlatformTextInputProps) {
  return (
    <View style={styles.box}>
      <PlatformTextInput
        accessibilityLabel={placeholder}
        placeholderTextColor={colors.placeholder}
        numberOfLines={5}
        {...rest}
        multiline
        placeholder={placeholder}
        style={[styles.lines, style]}
      />
    </View>
  );
}

const text: TextStyle = { fontFamily: fonts.regular, fontSize: 16, color: colors.text };

const styles = StyleSheet.create({
  input: {
    ...text,
    // In a browser it would take its usual width beside others, even where there is less.
    minWidth: 0,
    minHeight: touchTarget,
    paddingHorizontal: spacing.md,
    paddingVertical: spacing.sm,
    ...layout.field,
  },
  growing: {
    lineHeight: 22,
    paddingVertical: 10,
    textAlignVertical: 'center',
    // In a browser the box grows with its text as on phones.
    ...({ fieldSizing: 'content', resize: 'none' } as object),
  },
  required: { lineHeight: 20, color: colors.required },
  box: layout.field,
  lines: { ...text, height: 100, padding: spacing.md, textAlignVertical: 'top' },
});
