/*
 * Fills the place of a loading list with repeated pale cards. `ShimmerLoading` works out how many
 * are needed and repeats the card it is given; `ShimmerMedicine` is one such card, built from
 * `Bar`.
 */
import type { ComponentType } from 'react';
import {
  type DimensionValue,
  type StyleProp,
  StyleSheet,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';
import { colors, layout, radius, spacing } from '../theme/tokens';

interface Props {
  /** The card to repeat. */
  Component: ComponentType;
  /** Of one card. */
  height?: number;
  /** As many as fill the window when not given. */
  staticCount?: number;
  style?: StyleProp<ViewStyle>;
}

/** Pale cards in the place of a list that is on its way. */
export function ShimmerLoading({ Component, height = 120, staticCount, style }: Props) {
  const window = useWindowDimensions();
  // With a window of 800 and cards of 120 this is 6 + 1 = 7, enough to cover the last partial
  // card. `height` serves this count only and is not passed to the card, so it should match the
  // card's real height and must be above 0.
  const count = staticCount ?? Math.floor(window.height / height) + 1;
  return (
    <View role="progressbar" aria-label="Loading" style={[{ height: window.height }, style]}>
      {Array.from({ length: count }, (_, index) => (
        <Component key={index} />
      ))}
    </View>
  );
}

export const ShimmerMedicine = () => (
  <View style={styles.card}>
    <View style={styles.row}>
      <Bar width="30%" />
      <Bar width="28%" />
    </View>
    <View style={styles.row}>
      <Bar width="56%" />
      <Bar width="34%" />
    </View>
    <Bar width="70%" />
    <Bar width="69%" />
  </View>
);

/**
 * A percentage refers to the parent: 56% and 34% in one row leave a gap of 10% between them.
 */
const Bar = ({ width }: { width: DimensionValue }) => <View style={[styles.bar, { width }]} />;

/**
 * `layout.card` is spread after `gap` and `marginVertical` and would override them if it sets the
 * same keys; `opacity` comes after it and holds.
 */
const styles = StyleSheet.create({
  card: {
    gap: spacing.sm,
    marginVertical: 6,
    ...layout.card,
    opacity: 0.5,
  },
  row: { flexDirection: 'row', justifyContent: 'space-between' },
  bar: { height: 18, borderRadius: radius.sm, backgroundColor: colors.borderStrong },
});
