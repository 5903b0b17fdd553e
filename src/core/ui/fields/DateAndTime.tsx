import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { spacing } from '../theme/tokens';

interface Props {
  /** The least room that each needs with usual letters. */
  widths?: readonly [date: number, time: number];
  children: [ReactNode, ReactNode];
}

/** Side by side, the date a little wider; below each other where one of them would be cut. */
export function DateAndTime({ widths = [150, 140], children: [date, time] }: Props) {
  const { fontScale } = useWindowDimensions();
  return (
    <View style={styles.moment}>
      <View style={[styles.date, { flexBasis: widths[0] * fontScale }]}>{date}</View>
      <View style={[styles.time, { flexBasis: widths[1] * fontScale }]}>{time}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  moment: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  date: { flexGrow: 53, flexShrink: 1 },
  time: { flexGrow: 47, flexShrink: 1 },
});
