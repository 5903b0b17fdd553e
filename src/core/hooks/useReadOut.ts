import type { RefObject } from 'react';
import type { View } from 'react-native';

/** Phones read out by themselves what has come up. */
export function useWindowReadOut(
  _isShown: boolean,
  _backdrop: RefObject<View | null>,
  _panel: RefObject<View | null>,
) {}
export function useScreenReadOut(_isShown: boolean) {}
export function useStepReadOut(_step: number, _marker: RefObject<View | null>) {}
