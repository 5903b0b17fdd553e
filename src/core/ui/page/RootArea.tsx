import type { ReactNode } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { colors } from '../theme/tokens';

/** From this version on Android draws apps under its own bars; its buttons need at least this much. */
const EDGE_TO_EDGE = 35;
const BUTTONS = 44;

/** The whole window between the system's bars and beside a notch. Headers keep clear of the status bar themselves. */
export function RootArea({ children }: { children: ReactNode }) {
  const { bottom, left, right } = useSafeAreaInsets();
  const underBars = Platform.OS === 'android' && Number(Platform.Version) >= EDGE_TO_EDGE;
  const padding = {
    paddingBottom: underBars ? Math.max(BUTTONS, bottom) : bottom,
    paddingLeft: left,
    paddingRight: right,
  };
  return <View style={[styles.area, padding]}>{children}</View>;
}

const styles = StyleSheet.create({ area: { flex: 1, backgroundColor: colors.surface } });
