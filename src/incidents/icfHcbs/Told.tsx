/*
 * Draws a date field and a time field for one event, with a button to clear them once either is
 * filled. It keeps no state: the values come in as props and changes go out through `onDate` and
 * `onTime`, so the caller must hand the new values back for them to show.
 */
import { StyleSheet, View } from 'react-native';
import { getCurrentDate } from '../../core/datetime';
import { isEmpty } from '../../core/helpers';
import {
  Button,
  DateAndTime,
  DatePickerComponentWithPlaceHolder,
  spacing,
  TimePickerComponentWithPlaceHolder,
  type,
} from '../../core/ui';

interface PairProps {
  /** What is dated, for screen readers. */
  title: string;
  /** "MM/DD/YYYY" and "h:mm A" */
  date: string | null | undefined;
  time: string | null | undefined;
  /** Null when it is taken back. */
  onDate: (text: string | null) => void;
  onTime: (text: string | null) => void;
}
/** When somebody was told: no day after today, and any time of day. */
export const Told = ({ title, date, time, onDate, onTime }: PairProps) => (
  <View style={styles.pair}>
    <View style={styles.fields}>
      <DateAndTime>
        <DatePickerComponentWithPlaceHolder
          title={`${title}, Date`}
          dateValue={date}
          maximumDate={getCurrentDate}
          onDateChange={onDate}
        />
        <TimePickerComponentWithPlaceHolder title={`${title}, Time`} dateValue={time} onDateChange={onTime} />
      </DateAndTime>
    </View>
    {!(isEmpty(date) && isEmpty(time)) && (
      <Button
        type="clear"
        title="Clear"
        accessibilityLabel={`Clear ${title}, Date and Time`}
        onPress={() => {
          // Both calls come from one press, before the caller has drawn again. A caller that keeps
          // the two in one object must build on its latest state, or the second call would bring
          // back the old date.
          onDate(null);
          onTime(null);
        }}
        buttonStyle={styles.clear}
        titleStyle={type.small}
      />
    )}
  </View>
);

const styles = StyleSheet.create({
  pair: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs },
  fields: { flex: 1 },
  clear: { paddingHorizontal: spacing.xs },
});
