/*
 * Shows one coloured banner at a time, from anywhere in the app. Opening one closes the one before
 * through a function kept at module level, then hands the new one to the overlay list. The banner
 * closes itself by a timer or a tap, and the timer waits while open layers cover it.
 */
import { useEffect, useSyncExternalStore } from 'react';
import { Platform, Pressable, type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { openLayers } from './openLayers';
import { openOverlay } from './overlays';
import { Text } from '../basics/Text';
import { mediumFont } from '../theme/textStyles';
import { palette, radius, shadows, spacing } from '../theme/tokens';

/**
 * Any other `type`, or none, gives the blue background; `backgroundColor` goes before both. The
 * two style options are applied last, so they win over colour and edge.
 */
export interface BannerOptions {
  message?: string;
  description?: string;
  type?: 'danger' | 'warning' | 'success' | (string & {});
  titleStyle?: StyleProp<TextStyle>;
  textStyle?: StyleProp<TextStyle>;
  backgroundColor?: string;
  color?: string;
  /** How long it stays in sight, in milliseconds. */
  duration?: number;
}

const backgrounds: Record<string, string> = { danger: palette.red, warning: palette.yellow, success: palette.green };

/** Android's windows lie over banners. */
const isCovered = () => Platform.OS === 'android' && openLayers.count() > 0;

let closeLast = () => {};

/** A banner at the top of the app. A newer one takes its place; a tap sends it away. */
export function showMessage(options?: BannerOptions): void {
  // Must run before the next line puts the new banner's function in its place. Closing one that is
  // already gone does no harm, as overlays are removed by their id.
  closeLast();
  closeLast = openOverlay('notice', (close) => <Banner {...options} onClose={close} />);
}

function Banner({ onClose, ...options }: BannerOptions & { onClose: () => void }) {
  const { duration = 5000 } = options;
  // The snapshot is a plain boolean, so a second layer over the first causes no new drawing; only
  // a change between covered and uncovered does.
  const isHidden = useSyncExternalStore(openLayers.listen, isCovered);
  // The time starts anew, in full, after a cover: with 5000 ms, a banner covered after 2000 stays
  // another 5000 once it is free. `onClose` has to stay the same function between drawings, or
  // each one would restart the timer; `openOverlay` makes it once per banner.
  useEffect(() => {
    if (isHidden) return;
    const timer = setTimeout(onClose, duration);
    return () => clearTimeout(timer);
  }, [duration, isHidden, onClose]);
  const background = backgrounds[options.type ?? ''] ?? palette.blue;
  const color = options.color ?? palette.white;
  // White letters on yellow or green need an edge to be read; a caller's own colour is read without.
  const isPale = background === palette.yellow || background === palette.green;
  // Gives `false` when no edge is needed, which a style list skips.
  const edge = isPale && color === palette.white && styles.edge;
  return (
    <Pressable
      role="alert"
      accessibilityHint="Tap to close"
      onPress={onClose}
      style={[styles.banner, { backgroundColor: options.backgroundColor ?? background }]}
    >
      {Boolean(options.message) && (
        <Text style={[styles.title, { color }, edge, options.titleStyle]}>{options.message}</Text>
      )}
      {Boolean(options.description) && (
        <Text style={[styles.text, { color }, edge, options.textStyle]}>{options.description}</Text>
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  banner: {
    width: '100%',
    maxWidth: 560,
    gap: spacing.xs,
    paddingHorizontal: spacing.lg,
    paddingVertical: spacing.md,
    borderRadius: radius.md,
    pointerEvents: 'auto',
    boxShadow: shadows.raised,
  },
  title: { fontFamily: mediumFont, fontSize: 16, lineHeight: 22 },
  text: { fontFamily: mediumFont, fontSize: 14, lineHeight: 20 },
  edge: { textShadowColor: 'rgba(20, 30, 0, 0.75)', textShadowOffset: { width: 0, height: 0 }, textShadowRadius: 3 },
});
