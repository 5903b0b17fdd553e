/*
 * Wraps three icon sets so that they share a default look and one rule for screen readers. The
 * caller's props are spread last, so a size given there beats the default of 20, and an explicit
 * role or aria-hidden beats what quiet chose.
 */
import FontAwesome from '@expo/vector-icons/FontAwesome';
import Ionicons from '@expo/vector-icons/Ionicons';
import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import type { ComponentProps } from 'react';

/**
 * Taken from the set's own props, so the compiler rejects unknown names.
 */
export type IconName = ComponentProps<typeof MaterialIcons>['name'];
export type FontAwesomeName = ComponentProps<typeof FontAwesome>['name'];

const look = { size: 20, color: '#020202' };

/** A glyph says nothing to a screen reader unless the caller names it. */
const quiet = (props: { accessibilityLabel?: string }) =>
  props.accessibilityLabel ? { accessibilityRole: 'image' as const } : { 'aria-hidden': true };

export function Icon(props: ComponentProps<typeof MaterialIcons>) {
  return <MaterialIcons {...look} {...quiet(props)} {...props} />;
}

export function IconFontAwesome(props: ComponentProps<typeof FontAwesome>) {
  return <FontAwesome {...look} {...quiet(props)} {...props} />;
}

export function IonIcon(props: ComponentProps<typeof Ionicons>) {
  return <Ionicons {...look} {...quiet(props)} {...props} />;
}
