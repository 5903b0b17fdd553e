import type { RefObject } from 'react';
import type { View } from 'react-native';

/** Phones have no focus that could get lost. */
export function useHeldFocus(_isCovered: boolean, _cover?: RefObject<View | null>): void {}
