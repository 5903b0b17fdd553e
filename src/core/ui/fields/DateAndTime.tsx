import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { spacing } from '../theme/tokens';

/** Side by side, the date a little wider; below each other where one of them would be cut. */
export function DateAndTime({ children: [date, time] }: { children: [ReactNode, ReactNode] }) {
  const { fontScale } = useWindowDimensions();
  return (
    <View style={styles.moment}>
      <View style={[styles.date, { flexBasis: 150 * fontScale }]}>{date}</View>
      <View style={[styles.time, { flexBasis: 140 * fontScale }]}>{time}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  moment: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  date: { flexGrow: 53, flexShrink: 1 },
  time: { flexGrow: 47, flexShrink: 1 },
});
