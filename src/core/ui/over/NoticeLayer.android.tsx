/*
 * Lays its children over the whole parent and above its siblings, while touches beside them reach
 * what lies beneath.
 */
import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';

export function NoticeLayer({ children }: PropsWithChildren) {
  return (
    <View pointerEvents="box-none" style={[StyleSheet.absoluteFill, { zIndex: 1, elevation: 24 }]}>
      {children}
    </View>
  );
}
