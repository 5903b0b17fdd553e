/*
 * Puts exactly two children in one row; the tuple type makes a caller pass both, and 11 to 9 gives
 * the date 55% of the width that the gap leaves.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { spacing } from '../../core/ui';

/** Side by side, the date a little wider. */
export const DateAndTime = ({ children: [date, time] }: { children: [ReactNode, ReactNode] }) => (
  <View style={styles.moment}>
    <View style={styles.date}>{date}</View>
    <View style={styles.time}>{time}</View>
  </View>
);

const styles = StyleSheet.create({
  moment: { flexDirection: 'row', gap: spacing.sm },
  date: { flex: 11 },
  time: { flex: 9 },
});
