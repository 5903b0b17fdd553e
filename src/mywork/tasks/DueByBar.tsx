/*
 * Draws the due-by checkbox, its date and the filter button. It holds no state: a touch calls a
 * handler, and the new values come back as props.
 */
import { StyleSheet, View } from 'react-native';
import { Checkbox, colors, Icon, IconButton, spacing } from '../../core/ui';
import { DatePickerCalender } from '../DatePickerCalender';

interface Props {
  /**
   * Governs the checkbox and the date together; the filter button is drawn either way.
   */
  isShown: boolean;
  isOn: boolean;
  date?: string;
  onToggle: () => void;
  onDate: (date: string) => void;
  onFilter: () => void;
}

/** Tasks that may be done before their day are looked for beyond the period. */
export const DueByBar = ({ isShown, isOn, date, onToggle, onDate, onFilter }: Props) => (
  <>
    <View style={styles.dueBy}>
      {isShown && <Checkbox title="Due by tasks" checked={isOn} onPress={onToggle} />}
      {isShown && isOn && (
        <View style={styles.date}>
          <DatePickerCalender editable label="Due by" dateValue={date} onDateChange={onDate} />
        </View>
      )}
    </View>
    <IconButton label="Filter" onPress={onFilter}>
      <Icon name="filter-list" size={26} color={colors.accent} />
    </IconButton>
  </>
);

/**
 * Where the width is short, the date wraps below the checkbox.
 */
const styles = StyleSheet.create({
  dueBy: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: spacing.sm },
  date: { width: 146 },
});
