import { useState } from 'react';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import {
  type DateFieldValue,
  readFieldDate,
  readFieldTime,
  readTimeOfDay,
  readWallTime,
  timeWindowTest,
} from './dateFieldReading';
import { DateTimeField } from './DateTimeField';

interface FieldProps {
  dateValue?: DateFieldValue;
  onDateChange?: (text: string) => void;
  /** Not shown; what screen readers call the field. */
  title?: string;
}

interface DatePickerProps extends FieldProps {
  minDate?: DateFieldValue;
  maxDate?: DateFieldValue;
  placeholder?: string;
}

/** A date that follows the screen's. */
export function DatePickerComponent({
  dateValue,
  minDate,
  maxDate,
  onDateChange,
  title,
  placeholder,
}: DatePickerProps) {
  return (
    <DateTimeField
      kind="date"
      label={title}
      value={dateValue}
      min={readFieldDate(minDate)}
      max={readFieldDate(maxDate)}
      placeholder={placeholder}
      read={readFieldDate}
      onCancel="held"
      onChange={onDateChange}
    />
  );
}

interface PlainPickerProps {
  value?: DateFieldValue;
  placeholder?: string;
  onDateChange?: (text: string) => void;
}

export const DatePicker = ({ value, placeholder = 'Select Date', onDateChange }: PlainPickerProps) => (
  <DateTimeField kind="date" value={value} placeholder={placeholder} read={readFieldDate} onChange={onDateChange} />
);

export const TimePicker = ({ value, placeholder = 'Select Time', onDateChange }: PlainPickerProps) => (
  <DateTimeField
    kind="time"
    value={value}
    placeholder={placeholder}
    pattern="hh:mm A"
    read={readFieldTime}
    onChange={onDateChange}
  />
);

interface TimePickerProps extends FieldProps {
  placeholder?: string;
  /** What "future" and "past" are measured against; now when not given. */
  serverTime?: string | Date | null;
  isFutureTimeAllow?: boolean;
  isPastTimeAllow?: boolean;
  disabled?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  iconStyle?: StyleProp<TextStyle>;
}

/** A time that follows the screen's and may be refused for lying in the future or the past. */
export function TimePickerComponent(props: TimePickerProps) {
  const { dateValue, onDateChange, title, placeholder, serverTime, isFutureTimeAllow, isPastTimeAllow } = props;
  const [fixed] = useState({
    disabled: props.disabled,
    containerStyle: props.containerStyle,
    textStyle: props.textStyle,
    iconStyle: props.iconStyle,
  });
  return (
    <DateTimeField
      {...fixed}
      kind="time"
      label={title}
      value={dateValue}
      placeholder={placeholder}
      read={readFieldTime}
      validate={(time) =>
        timeWindowTest(time, { reference: serverTime, allowPast: isPastTimeAllow, allowFuture: isFutureTimeAllow })
      }
      onChange={onDateChange}
    />
  );
}

interface PromptedProps extends FieldProps {
  editable?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
}

interface PromptedDateProps extends PromptedProps {
  minimumDate?: Date | null | false;
  /** A function is asked at each opening: a form can stay open past midnight. */
  maximumDate?: Date | null | false | (() => Date);
  /** The iOS sheet was closed without "Confirm". */
  closepicker?: () => void;
}

/** "Select Date" until the screen holds one that can be read. */
export function DatePickerComponentWithPlaceHolder(props: PromptedDateProps) {
  const [containerStyle] = useState(props.containerStyle);
  return (
    <DateTimeField
      kind="date"
      label={props.title}
      value={props.dateValue}
      min={props.minimumDate || null}
      max={props.maximumDate || null}
      placeholder="Select Date"
      read={readWallTime}
      onDismiss={props.closepicker}
      disabled={props.editable === false}
      onChange={props.onDateChange}
      containerStyle={containerStyle}
    />
  );
}

interface PromptedTimeProps extends PromptedProps {
  placeHolderTextStyle?: StyleProp<TextStyle>;
  placeHolderIconStyle?: StyleProp<TextStyle>;
}

/** "Select Time" until the screen holds one that can be read. */
export function TimePickerComponentWithPlaceHolder(props: PromptedTimeProps) {
  const [containerStyle] = useState(props.containerStyle);
  return (
    <DateTimeField
      kind="time"
      label={props.title}
      value={props.dateValue}
      placeholder="Select Time"
      read={readTimeOfDay}
      report="confirm"
      onCancel="restore"
      disabled={props.editable === false}
      onChange={props.onDateChange}
      containerStyle={containerStyle}
      textStyle={props.placeHolderTextStyle}
      iconStyle={props.placeHolderIconStyle}
    />
  );
}
