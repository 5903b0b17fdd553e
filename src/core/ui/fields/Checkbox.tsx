/*
 * Draws a pressable row with a mark and an optional title. It keeps no state: `checked` comes from
 * the caller, who has to change it in `onPress` for the mark to change. The glyph and its colour
 * are each chosen from `checked` first and then adjusted when the row is disabled.
 */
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
  /**
   * Only a plain string also becomes the accessibility label; for other content, pass
   * `accessibilityLabel` yourself.
   */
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

/** Filled in, so that a box that can't be ticked is known at a glance. A circle would look chosen. */
const locked: Partial<Record<FontAwesomeName, FontAwesomeName>> = {
  'check-square-o': 'check-square',
  'square-o': 'square',
};

export function Checkbox({
  checked,
  title,
  checkedIcon = 'check-square-o',
  uncheckedIcon = 'square-o',
  checkedColor,
  uncheckedColor,
  containerStyle,
  textStyle,
  style,
  ...rest
}: CheckboxProps) {
  // When disabled, the mark is looked up in `locked`: 'square-o' is drawn as 'square', while
  // 'circle-o' has no entry there and stays as it is.
  const mark = checked ? checkedIcon : uncheckedIcon;
  // A colour given by the caller holds even when the row is disabled; the grey for disabled rows
  // only replaces the default colours.
  const ownColor = checked ? checkedColor : uncheckedColor;
  const color = checked ? '#27C24C' : colors.textFaint;
  // `rest` comes after the role, label and checked state, so a caller can replace these, but
  // before `style`, so the row's layout stays. The role is read from `checkedIcon` and not from
  // the current mark, so it is the same whether ticked or not.
  return (
    <Pressable
      accessibilityRole={checkedIcon === 'dot-circle-o' ? 'radio' : 'checkbox'}
      accessibilityLabel={typeof title === 'string' ? title : undefined}
      aria-checked={checked}
      {...rest}
      style={[styles.row, containerStyle, style]}
    >
      <IconFontAwesome
        name={rest.disabled ? (locked[mark] ?? mark) : mark}
        color={ownColor ?? (rest.disabled ? colors.borderStrong : color)}
        size={24}
        style={styles.mark}
      />
      {title !== undefined && <Text style={[styles.title, rest.disabled && styles.locked, textStyle]}>{title}</Text>}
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
  locked: { color: colors.onDisabled },
});
