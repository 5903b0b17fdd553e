import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { spacing } from '../theme/tokens';

/** Side by side, the date a little wider; below each other where one of them would be cut. */
export const DateAndTime = ({ children: [date, time] }: { children: [ReactNode, ReactNode] }) => (
  <View style={styles.moment}>
    <View style={styles.date}>{date}</View>
    <View style={styles.time}>{time}</View>
  </View>
);

const styles = StyleSheet.create({
  moment: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  date: { flexGrow: 53, flexBasis: 150 },
  time: { flexGrow: 47, flexBasis: 140 },
});
