import { StyleSheet, View } from 'react-native';
import { Checkbox, colors, Icon, IconButton, layout, spacing } from '../../core/ui';
import { DatePickerCalender } from '../DatePickerCalender';

interface Props {
  isShown: boolean;
  isOn: boolean;
  date?: string;
  onToggle: () => void;
  onDate: (date: string) => void;
  onFilter: () => void;
}

/** Tasks that may be done before their day are looked for beyond the period. */
export const DueByBar = ({ isShown, isOn, date, onToggle, onDate, onFilter }: Props) => (
  <View style={styles.bar}>
    {isShown && <Checkbox title="Due by tasks" checked={isOn} onPress={onToggle} />}
    {isShown && isOn && (
      <View style={styles.date}>
        <DatePickerCalender editable label="Due by" dateValue={date} onDateChange={onDate} />
      </View>
    )}
    <View style={styles.end}>
      <IconButton label="Filter" onPress={onFilter}>
        <Icon name="filter-list" size={28} color={colors.text} />
      </IconButton>
    </View>
  </View>
);

const styles = StyleSheet.create({
  bar: {
    ...layout.column,
    minHeight: 52,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    paddingLeft: spacing.lg,
    paddingRight: spacing.sm,
  },
  date: { width: 150 },
  end: { flex: 1, alignItems: 'flex-end' },
});
