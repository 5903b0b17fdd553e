/*
 * Shows the start and end time pickers of a service, and under them a notice when the end lies
 * well ahead. It keeps no state: a changed time goes to actions.updateServiceTime, and the new
 * values, along with isAhead and alertMe, come back as props. Only the end field takes the
 * required mark and the error, under the one name "times".
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  Checkbox,
  colors,
  Field,
  fonts,
  Icon,
  radius,
  spacing,
  Text,
  TimePickerComponent,
  type,
} from '../../../core/ui';
import type { SectionProps } from '../actions';

interface TimesSectionProps extends SectionProps {
  start: string;
  end: string;
  /** The end lies so far ahead that the person may want an alert then. */
  isAhead: boolean;
  alertMe: boolean;
}

export const TimesSection = memo(function TimesSection(props: TimesSectionProps) {
  const { disabled, actions } = props;
  // Spread into both pickers so that they behave alike. Times on either side of now are allowed,
  // since an end ahead of now is a valid entry that leads to the notice. The boolean passed to
  // updateServiceTime tells the two apart: true for the start, false for the end.
  const field = { placeholder: 'From', disabled, isFutureTimeAllow: true, isPastTimeAllow: true };
  return (
    <>
      <Field title="Service Start Time">
        <TimePickerComponent
          {...field}
          title="Service Start Time"
          dateValue={props.start}
          onDateChange={(time) => actions.updateServiceTime(time, true)}
        />
      </Field>
      <Field title="Service End Time" name="times" required={props.required} error={props.error}>
        <TimePickerComponent
          {...field}
          title="Service End Time"
          dateValue={props.end}
          onDateChange={(time) => actions.updateServiceTime(time, false)}
        />
        {props.isAhead && (
          <View style={styles.notice}>
            <View style={styles.row}>
              <Icon name="warning" size={22} color={colors.warning} />
              <Text style={styles.text}>
                <Text style={styles.strong}>Warning:</Text> Your end time is later than the current system time. If you
                are expecting this work to be finished in future, check below to receive an alert and review the work
                when done.
              </Text>
            </View>
            <Checkbox
              title="Yes, send me an alert"
              checked={props.alertMe}
              disabled={disabled}
              onPress={actions.handleNotifyInFutureChecked}
            />
          </View>
        )}
      </Field>
    </>
  );
});

/**
 * In the row, flex: 1 gives the text the width left beside the icon, so it wraps there.
 */
const styles = StyleSheet.create({
  notice: { padding: spacing.md, borderRadius: radius.md, backgroundColor: colors.warningSoft },
  row: { flexDirection: 'row', gap: spacing.sm },
  text: { ...type.small, flex: 1 },
  strong: { fontFamily: fonts.bold },
});
