/*
 * Draws a horizontal bar filled to a share of its width and tells screen readers the same whole
 * percentage.
 */
import { StyleSheet, View } from 'react-native';
import { colors, radius } from '../theme/tokens';

interface Props {
  /** 0 to 1; what lies outside is drawn as the nearest of them. */
  value: number | null | undefined;
  color?: string;
  height?: number;
  /** What is measured, for screen readers. */
  label?: string;
}

export function ProgressBar({ value, color = colors.accent, height = 8, label }: Props) {
  // 0.426 gives 43 and 1.7 gives 100. `|| 0` turns a missing value or `NaN` into 0 before the
  // clamping, since `NaN` would pass through `Math.min` and `Math.max` unchanged.
  const percent = Math.round(Math.min(1, Math.max(0, Number(value) || 0)) * 100);
  return (
    <View
      role="progressbar"
      aria-label={label}
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={percent}
      style={[styles.track, { height }]}
    >
      <View style={[styles.done, { width: `${percent}%`, backgroundColor: color }]} />
    </View>
  );
}

const styles = StyleSheet.create({
  track: { alignSelf: 'stretch', overflow: 'hidden', borderRadius: radius.round, backgroundColor: colors.border },
  done: { height: '100%', borderRadius: radius.round },
});
