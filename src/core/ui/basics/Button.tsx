/*
 * Draws a button in three looks, with an optional icon and a spinner while it is busy. The outer
 * `View` takes `containerStyle` for its place in the layout, and the `Pressable` inside takes the
 * look and any props that `Button` does not use itself. Styles are stacked from general to
 * particular, so the caller's override the defaults, while the pressed fade comes last.
 */
import type { ReactNode, Ref } from 'react';
import {
  ActivityIndicator,
  type ActivityIndicatorProps,
  Pressable,
  type PressableProps,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { Text } from './Text';
import { colors, fonts, radius, spacing, touchTarget } from '../theme/tokens';

/**
 * `style` and `children` are left out because the button sets both itself.
 */
export interface ButtonProps extends Omit<PressableProps, 'style' | 'children'> {
  title?: ReactNode;
  /** A spinner takes the title's place and taps are ignored. */
  loading?: boolean;
  type?: 'solid' | 'outline' | 'clear';
  icon?: ReactNode;
  iconPosition?: 'left' | 'right';
  buttonStyle?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
  disabledStyle?: StyleProp<ViewStyle>;
  disabledTitleStyle?: StyleProp<TextStyle>;
  loadingProps?: ActivityIndicatorProps;
  /**
   * Not picked out by `Button`, so it travels in `rest` to the `Pressable` and not to the outer
   * `View`.
   */
  ref?: Ref<View>;
}

export function Button({
  title,
  loading = false,
  type = 'solid',
  icon,
  iconPosition = 'left',
  buttonStyle,
  containerStyle,
  titleStyle,
  disabledStyle,
  disabledTitleStyle,
  loadingProps,
  disabled,
  ...rest
}: ButtonProps) {
  // Only a plain text can serve as the spoken label. With a title made of elements the caller can
  // pass `accessibilityLabel`, which wins because `rest` is spread after this one.
  const label = typeof title === 'string' ? title : undefined;
  const titleColor = type === 'solid' ? colors.onAccent : colors.accent;
  // Leaves `loading` out on purpose of the styling below: a busy button ignores taps but keeps its
  // normal colours.
  const off = Boolean(disabled);
  // `disabled` and `style` stand after the spread of `rest`, so nothing passed in can make a busy
  // button tappable again.
  return (
    <View style={containerStyle}>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={label}
        aria-busy={loading}
        {...rest}
        disabled={off || loading}
        style={({ pressed }) => [
          styles.body,
          styles[type],
          iconPosition === 'right' && styles.iconRight,
          buttonStyle,
          off && [type === 'solid' && styles.disabled, disabledStyle],
          pressed && styles.pressed,
        ]}
      >
        {loading ? (
          <ActivityIndicator color={titleColor} {...loadingProps} />
        ) : (
          <>
            {icon}
            {title !== undefined && title !== '' && (
              <Text
                style={[
                  styles.title,
                  { color: titleColor },
                  titleStyle,
                  off && [styles.disabledTitle, disabledTitleStyle],
                ]}
              >
                {title}
              </Text>
            )}
          </>
        )}
      </Pressable>
    </View>
  );
}

/**
 * `styles[type]` finds the look by name, so each value of `type` needs an entry of the same name
 * here. `row-reverse` moves the icon to the right without changing the order of the children.
 */
const styles = StyleSheet.create({
  body: {
    minHeight: touchTarget,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.sm,
    paddingHorizontal: spacing.lg,
    paddingVertical: spacing.sm,
    borderRadius: radius.md,
  },
  iconRight: { flexDirection: 'row-reverse' },
  solid: { backgroundColor: colors.accent },
  outline: { borderWidth: 1, borderColor: colors.accent, backgroundColor: colors.surface },
  clear: { backgroundColor: 'transparent' },
  pressed: { opacity: 0.75 },
  disabled: { backgroundColor: colors.disabled },
  title: { fontFamily: fonts.medium, fontSize: 16, lineHeight: 22, textAlign: 'center' },
  disabledTitle: { color: colors.onDisabled },
});
