/*
 * Draws one measurement as a titled number field, with a hint, an alarm look and, for oxygen, a
 * question about a very low value. The name of the measurement steers it all: it picks the label,
 * goes back with every typed text to `measure`, and switches on the special handling of oxygen.
 * The text is passed on as typed, without any check here.
 */
import { memo, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors, Field, fieldStyles, Icon, spacing, Text, TextInput, type } from '../../../core/ui';
import type { SectionProps } from '../actions';
import { type Measurement, measurementNames } from '../form';
import { isO2ExtremeLow } from '../ranges';

/**
 * The small 2 is a nested Text, so this title is a node and not a string. The input still takes
 * its placeholder and accessibility label from `measurementNames`.
 */
const oxygen: ReactNode = (
  <>
    O<Text style={{ fontSize: 11 }}>2</Text>
  </>
);

/**
 * The value may be undefined or null; the input then gets an empty text, which keeps it
 * controlled.
 */
interface MeasurementFieldProps extends SectionProps {
  name: Measurement;
  value?: string | null;
  hint: string;
  /** The value lies outside what is usual for the person. */
  isAlarm: boolean;
}

export const MeasurementField = memo(function MeasurementField(props: MeasurementFieldProps) {
  const { name, value, disabled } = props;
  const label = measurementNames[name];
  // The alarm border and the oxygen warning are decided separately: the first follows `isAlarm`
  // from the caller, the second asks `isO2ExtremeLow` about the current value. Either can show
  // without the other, and the warning doesn't stop the typing.
  return (
    <Field
      title={name === 'o2Level' ? oxygen : label}
      name={name === 'o2Level' ? undefined : name}
      hint={props.hint}
      isAlarm={props.isAlarm}
      required={props.required}
      error={props.error}
    >
      <TextInput
        accessibilityLabel={label}
        placeholder={label}
        keyboardType="decimal-pad"
        value={value ?? ''}
        editable={!disabled}
        onChangeText={(text) => props.actions.measure(name, text)}
        style={[fieldStyles.input, props.isAlarm && fieldStyles.alarm, disabled && fieldStyles.disabled]}
      />
      {name === 'o2Level' && isO2ExtremeLow(value) && (
        <View accessibilityRole="alert" style={styles.warning}>
          <Icon name="warning" size={20} color={colors.danger} />
          <Text style={styles.text}>{"Are you sure you've entered a proper value for O2? "}</Text>
        </View>
      )}
    </Field>
  );
});

const styles = StyleSheet.create({
  warning: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  text: { ...type.label, flexShrink: 1, color: colors.danger },
});
