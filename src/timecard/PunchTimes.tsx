import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { readDate } from '../core/datetime';
import { DateTimeField, spacing } from '../core/ui';
import { dateBounds, isTimeFixed, timeProblem, type TimeRules } from './timeRules';

interface Props {
  /** "MM/DD/YYYY" */
  date: string;
  /** "h:mm A" */
  time: string;
  rules: TimeRules;
  onDateChange: (date: string) => void;
  onTimeChange: (time: string) => void;
}

const read = (text: unknown) => readDate(text as string, 'MM/DD/YYYY hh:mm A');

/** The day and the time of a clock-in or clock-out, side by side; below each other where one of them would be cut. */
export function PunchTimes({ date, time, rules, onDateChange, onTimeChange }: Props) {
  const { fontScale } = useWindowDimensions();
  return (
    <View style={styles.row}>
      <View style={[styles.date, { flexBasis: 148 * fontScale }]}>
        <DateTimeField
          kind="date"
          {...dateBounds(rules)}
          value={date}
          read={read}
          report="confirm"
          onCancel="restore"
          onChange={onDateChange}
        />
      </View>
      <View style={[styles.time, { flexBasis: 121 * fontScale }]}>
        <DateTimeField
          kind="time"
          disabled={isTimeFixed(rules)}
          value={`${date} ${time}`}
          read={read}
          validate={(chosen) => timeProblem(chosen, rules)}
          report="confirm"
          onCancel="restore"
          onChange={onTimeChange}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  date: { flexGrow: 55, flexShrink: 1 },
  time: { flexGrow: 45, flexShrink: 1 },
});
