import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Shift } from '../core/types/careTracker';
import { ChipRow, colors, DatePickerComponent, layout, spacing } from '../core/ui';
import { shiftHours, wholeDay } from './shifts';

interface Props {
  date?: string;
  onDate: (date: string) => void;
  shifts?: readonly Shift[];
  /** The id of the chosen one: several may have the same name. */
  shiftId: number;
  onShift: (shift: Shift) => void;
  children?: ReactNode;
}

/** What a list of the care tracker is about: the day, the shift, and whatever narrows it further. */
export function DayAndShift({ date, onDate, shifts = [], shiftId, onShift, children }: Props) {
  const offered = [wholeDay, ...shifts];
  return (
    <View style={styles.bar}>
      <View style={styles.column}>
        <View style={styles.field}>
          <DatePickerComponent title="Date" dateValue={date} onDateChange={onDate} />
        </View>
        <ChipRow
          label="Shift"
          items={offered.map((entry) => ({ key: entry.id, label: entry.name, note: shiftHours(entry) }))}
          selected={shiftId}
          onPick={(picked) => onShift(offered.find(({ id }) => id === picked)!)}
        />
        {children && <View style={styles.field}>{children}</View>}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { borderBottomWidth: 1, borderBottomColor: colors.border, backgroundColor: colors.surface },
  column: {
    ...layout.column,
    gap: spacing.sm,
    paddingVertical: spacing.sm,
  },
  field: { paddingHorizontal: spacing.lg },
});
