/*
 * Wraps the plain button in the app's colours, sizes and disabled look, and holds no state of its
 * own. The props that shape the look are taken out first and turned into a height, a fill or
 * border, and a title colour. Whatever is left goes through to the plain button unchanged.
 */
import type { Ref } from 'react';
import { StyleSheet, type View } from 'react-native';
import { isTab } from '../../device';
import { Button as PlainButton, type ButtonProps as PlainButtonProps } from './Button';
import { FontSize } from '../theme/dimensions';
import { mediumTextFont } from '../theme/textStyles';
import { colors, radius } from '../theme/tokens';

export interface ButtonProps extends Omit<PlainButtonProps, 'type'> {
  secondary?: boolean;
  /** Of the fill, or of the title where there is none. */
  color?: string;
  /**
   * Only 'small' has an effect; other strings are accepted and give the full height.
   */
  size?: 'small' | (string & {});
  /** Any value gives the outlined form. */
  borderType?: string;
  innerRef?: Ref<View>;
}

/** The large button of sign-in and the like. */
export function Button(props: ButtonProps) {
  const {
    secondary,
    color = colors.accent,
    size,
    borderType,
    buttonStyle,
    titleStyle,
    loadingProps,
    innerRef,
    ...rest
  } = props;
  const tablet = isTab();
  const small = size === 'small';
  // The title takes `color` where the fill doesn't: with `secondary` the fill is the surface
  // colour, with `borderType` it is transparent.
  const titleColor = secondary || borderType ? color : colors.onAccent;
  const height = small ? (tablet ? 51 : 41) : tablet ? 58 : 55;
  // With both `borderType` and `secondary`, the border takes the surface colour and `color` is
  // left to the title alone.
  const form = borderType
    ? { backgroundColor: 'transparent', borderWidth: 1.3, borderColor: secondary ? colors.surface : color }
    : { backgroundColor: secondary ? colors.surface : color };
  // In each style list the caller's entry stands last and so wins. The disabled styles are still
  // in `rest`, so they are merged again here; otherwise these props would replace the caller's.
  return (
    <PlainButton
      ref={innerRef}
      {...rest}
      buttonStyle={[styles.body, { height, minHeight: 0 }, form, buttonStyle]}
      titleStyle={[
        styles.title,
        { color: titleColor },
        small && styles.small,
        small && tablet && styles.lower,
        titleStyle,
      ]}
      disabledStyle={[styles.disabled, rest.disabledStyle]}
      disabledTitleStyle={[styles.disabledTitle, rest.disabledTitleStyle]}
      loadingProps={{ color: titleColor, ...loadingProps }}
    />
  );
}

const styles = StyleSheet.create({
  body: { borderRadius: radius.md, paddingVertical: 0 },
  title: { ...mediumTextFont, lineHeight: 34 },
  small: { fontSize: FontSize(12), lineHeight: 17 },
  lower: { marginTop: 8 },
  disabled: { backgroundColor: '#D1D5DB' },
  disabledTitle: { color: '#9CA3AF' },
});
