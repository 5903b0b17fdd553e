import type { View } from 'react-native';

/** Phones have no focus, but for the field in which somebody writes. */
export function focusField(_field: View): void {}
