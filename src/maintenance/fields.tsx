/** Fields that several forms of the requests share. */
import { StyleSheet, View } from 'react-native';
import { formatDateToString } from '../core/datetime';
import {
  ChipRow,
  DateAndTime,
  DatePickerComponentWithPlaceHolder,
  Field,
  spacing,
  TimePickerComponentWithPlaceHolder,
} from '../core/ui';

interface MomentProps {
  title: string;
  date: string | null;
  time: string | Date | null;
  /** Later days are not offered. */
  latest?: () => Date;
  onDate: (text: string) => void;
  onTime: (text: string) => void;
}

/** A day and a time of day under one title. A time without a day would be lost: picked first, it is today's. */
export const MomentField = ({ title, date, time, latest, onDate, onTime }: MomentProps) => (
  <Field title={title}>
    <DateAndTime>
      <DatePickerComponentWithPlaceHolder title={title} dateValue={date} maximumDate={latest} onDateChange={onDate} />
      <TimePickerComponentWithPlaceHolder
        title={`${title}, time`}
        dateValue={time}
        onDateChange={(text) => {
          if (!date) onDate(formatDateToString());
          onTime(text);
        }}
      />
    </DateAndTime>
  </Field>
);

interface ChoiceProps<Key extends string | number> {
  title: string;
  options: readonly { key: Key; label: string }[];
  chosen: Key;
  onPick: (key: Key) => void;
}

/** One of two or three, all in view. */
export const ChoiceField = <Key extends string | number>({ title, options, chosen, onPick }: ChoiceProps<Key>) => (
  <Field title={title}>
    <View style={styles.choice}>
      <ChipRow items={options} selected={chosen} onPick={onPick} label={title} />
    </View>
  </Field>
);

const styles = StyleSheet.create({
  /** The row keeps room at its ends, for lists that reach across the screen. */
  choice: { marginHorizontal: -spacing.lg },
});
