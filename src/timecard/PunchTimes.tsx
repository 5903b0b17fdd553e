import { StyleSheet, View } from 'react-native';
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

/** The day and the time of a clock-in or clock-out, side by side. */
export const PunchTimes = ({ date, time, rules, onDateChange, onTimeChange }: Props) => (
  <View style={styles.row}>
    <View style={styles.date}>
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
    <View style={styles.time}>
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

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: spacing.sm },
  date: { flex: 55 },
  time: { flex: 45 },
});
