import type { ReactNode } from 'react';
import {
  Pressable,
  type PressableProps,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { type FontAwesomeName, IconFontAwesome } from '../theme/icons';
import { Text } from '../basics/Text';
import { colors, spacing, touchTarget } from '../theme/tokens';

export interface CheckboxProps extends Omit<PressableProps, 'style' | 'children'> {
  checked: boolean;
  title?: ReactNode;
  /** Glyphs with "dot-circle-o" and "circle-o" make it one choice of several. */
  checkedIcon?: FontAwesomeName;
  uncheckedIcon?: FontAwesomeName;
  checkedColor?: string;
  uncheckedColor?: string;
  containerStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  style?: StyleProp<ViewStyle>;
}

export function Checkbox({
  checked,
  title,
  checkedIcon = 'check-square-o',
  uncheckedIcon = 'square-o',
  checkedColor = '#27C24C',
  uncheckedColor = colors.textFaint,
  containerStyle,
  textStyle,
  style,
  ...rest
}: CheckboxProps) {
  return (
    <Pressable
      accessibilityRole={checkedIcon === 'dot-circle-o' ? 'radio' : 'checkbox'}
      accessibilityLabel={typeof title === 'string' ? title : undefined}
      aria-checked={checked}
      {...rest}
      style={[styles.row, containerStyle, style]}
    >
      <IconFontAwesome
        name={checked ? checkedIcon : uncheckedIcon}
        color={checked ? checkedColor : uncheckedColor}
        size={24}
        style={styles.mark}
      />
      {title !== undefined && <Text style={[styles.title, textStyle]}>{title}</Text>}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: {
    minHeight: touchTarget,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    paddingVertical: spacing.xs,
  },
  mark: { width: 26, flexShrink: 0, textAlign: 'center' },
  title: { flexShrink: 1, fontSize: 16, lineHeight: 22 },
});
