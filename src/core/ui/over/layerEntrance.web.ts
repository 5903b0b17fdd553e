import { flushSync } from 'react-dom';
import { StyleSheet, type ViewStyle } from 'react-native';

const movement = (from: object, to: object) =>
  ({
    animationDuration: '250ms',
    animationTimingFunction: 'cubic-bezier(0.215, 0.61, 0.355, 1)',
    animationKeyframes: { '0%': from, '100%': to },
  }) as ViewStyle;

/**
 * A browser's modal takes the keys only once its own animation has ended: until then Enter and Escape reach what lies
 * beneath. So it is there at once, and only its contents move.
 */
export const ownEntrance = StyleSheet.create({
  fade: movement({ opacity: 0 }, { opacity: 1 }),
  slide: movement({ transform: 'translateY(100%)' }, { transform: 'translateY(0%)' }),
  none: {},
});

/** A browser's modal hears the keys only after one more drawing. React puts that off, and an Escape meanwhile is lost. */
export const drawSoon = (change: () => void): void => queueMicrotask(() => flushSync(change));
