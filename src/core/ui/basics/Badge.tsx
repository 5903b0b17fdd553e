/*
 * Draws a pill with a one-line label and an optional icon after it. Colours and sizes are props
 * with defaults, and the caller's styles come last in their lists, so they win over both.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { Text } from './Text';
import { fonts } from '../theme/tokens';

export interface BadgeProps {
  label: ReactNode;
  /**
   * A minimum height, with half of it as the corner radius: 24 gives corners of 12. Taller content
   * stretches the pill but keeps that radius, so its ends are then no longer half circles.
   */
  size?: number;
  backgroundColor?: string;
  color?: string;
  paddingHorizontal?: number;
  icon?: ReactNode;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  iconStyle?: StyleProp<ViewStyle>;
}

export function Badge({
  label,
  size = 24,
  backgroundColor = '#FF3B30',
  color = '#fff',
  paddingHorizontal = 8,
  icon,
  style,
  textStyle,
  iconStyle,
}: BadgeProps) {
  return (
    <View style={[styles.pill, { minHeight: size, borderRadius: size / 2, backgroundColor, paddingHorizontal }, style]}>
      <Text numberOfLines={1} style={[styles.label, { color }, textStyle]}>
        {label}
      </Text>
      {icon && <View style={[styles.icon, iconStyle]}>{icon}</View>}
    </View>
  );
}

const styles = StyleSheet.create({
  pill: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', alignSelf: 'flex-start' },
  label: { fontFamily: fonts.medium, fontSize: 13, textAlign: 'center' },
  icon: { marginLeft: 5 },
});
