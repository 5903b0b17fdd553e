import { StyleSheet, View } from 'react-native';
import { spacing } from '../../core/ui';
import type { Reading } from '../types';
import { InputWithOCR } from './InputWithOCR';

interface Readings {
  startingReading?: Reading;
  endingReading?: Reading;
}
interface Props {
  readings: Readings;
  /** What the two are called in their fields. */
  names: readonly [start: string, end: string];
  /** It is ended or corrected, not begun. */
  hasEnd: boolean;
  isRequired: boolean;
  onChange: (change: Readings) => void;
}

/** What the odometer said at the beginning, and at the end. */
export const StartAndEnd = ({ readings, names: [start, end], hasEnd, isRequired, onChange }: Props) => (
  <View style={styles.row}>
    <InputWithOCR
      placeholder={start}
      value={readings.startingReading}
      isRequired={isRequired}
      onChangeText={(startingReading) => onChange({ startingReading })}
    />
    {hasEnd && (
      <InputWithOCR
        placeholder={end}
        value={readings.endingReading}
        isRequired={isRequired}
        onChangeText={(endingReading) => onChange({ endingReading })}
      />
    )}
  </View>
);

const styles = StyleSheet.create({ row: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm } });
