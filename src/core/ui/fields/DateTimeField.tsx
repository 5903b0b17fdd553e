import { useRef, useState } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { writeDate } from '../../datetime/format';
import { type DateFieldValue, hasValue } from './dateFieldReading';
import { DateTimePicker } from './DateTimePicker';
import { toast } from '../over/dialogs';
import { Icon } from '../theme/icons';
import { Text } from '../basics/Text';
import { colors, layout, spacing, touchTarget } from '../theme/tokens';

export interface DateTimeFieldProps {
  kind: 'date' | 'time';
  /** The field's name for screen readers. The prompt when not given. */
  label?: string;
  value: DateFieldValue;
  /** Receives the choice as it is shown. */
  onChange?: (text: string) => void;
  /** "MM/DD/YYYY" or "h:mm A" when not given. */
  pattern?: string;
  placeholder?: string;
  min?: Date | null;
  /** A function is asked at each opening. */
  max?: Date | null | (() => Date);
  disabled?: boolean;
  read: (value: DateFieldValue) => Date | null;
  /** Whether each turn of an iOS wheel is handed on, or only what is confirmed. */
  report?: 'turn' | 'confirm';
  /** Cancelling the iOS sheet does nothing, hands the held value on again, or goes back to what it was. */
  onCancel?: 'nothing' | 'held' | 'restore';
  onDismiss?: () => void;
  /** Why a choice is refused, shown as a toast. */
  validate?: (choice: Date) => string | null;
  containerStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  iconStyle?: StyleProp<TextStyle>;
}

const patterns = { date: 'MM/DD/YYYY', time: 'h:mm A' } as const;

/** Where the wheel stands when it opens without a date: it goes no further than its limits. */
const within = (date: Date, min?: Date | null, max?: Date | null): Date =>
  max && date > max ? max : min && date < min ? min : date;

/** On the day on which the field holds its times. */
const nowBy = (read: DateTimeFieldProps['read']): Date => read(new Date()) ?? new Date();

/** A row that shows a date or a time and opens the platform's picker. */
export function DateTimeField(props: DateTimeFieldProps) {
  const { kind, value, placeholder = '', min, disabled = false, read, onChange, onDismiss, validate } = props;
  const { report = 'turn', onCancel = 'nothing', pattern = patterns[kind] } = props;
  const [held, setHeld] = useState(() => read(value));
  const [heldFor, setHeldFor] = useState(value);
  const opening = useRef(held);
  const [latest, setLatest] = useState<Date>();
  /** Where the wheel of an empty field stands: what it shows is what "Confirm" takes. */
  const [openedAt, setOpenedAt] = useState(() => nowBy(read));
  const max = typeof props.max === 'function' ? latest : (props.max ?? undefined);

  if (value !== heldFor) {
    setHeldFor(value);
    setHeld(read(value));
  }

  /** A time is chosen on the held day, whatever day the picker names: the reference may lie on either side of it. */
  const onHeldDay = (choice: Date) => {
    if (kind === 'date') return choice;
    const day = new Date(held ?? openedAt);
    day.setHours(choice.getHours(), choice.getMinutes(), 0, 0);
    return day;
  };
  const accept = (choice: Date): boolean => {
    const refusal = validate?.(choice);
    if (refusal) toast(refusal);
    else setHeld(choice);
    return !refusal;
  };
  const handOn = (choice: Date) => onChange?.(writeDate(choice, pattern));

  const pick = (picked: Date) => {
    const choice = onHeldDay(picked);
    const isTaken = accept(choice);
    if (isTaken) handOn(choice);
    return isTaken;
  };
  const turn = (picked: Date) => {
    if (report === 'turn') pick(picked);
    else accept(onHeldDay(picked));
  };
  const confirm = () => {
    const choice = held ?? within(openedAt, min, max);
    if (accept(choice)) handOn(choice);
  };
  const cancel = () => {
    if (onCancel === 'held' && held) handOn(held);
    if (onCancel === 'restore') setHeld(opening.current);
    onDismiss?.();
  };

  /** A form may have been open for hours: an empty field begins at the moment it is opened. */
  const open = () => {
    const start = isShown ? held : read(value);
    const now = nowBy(read);
    opening.current = start;
    setHeld(start);
    setOpenedAt(now);
    const until = typeof props.max === 'function' ? props.max() : max;
    setLatest(until);
    return { start: start ?? now, max: until };
  };

  // A date that the screen doesn't hand back stays shown; a time is held from the start, so there the value decides.
  const isShown = held !== null && (hasValue(value) || kind === 'date');
  const text = isShown ? writeDate(held, pattern) : placeholder;
  const label = props.label || placeholder || (kind === 'date' ? 'Date' : 'Time');
  return (
    <DateTimePicker
      kind={kind}
      label={label}
      valueText={isShown ? text : undefined}
      value={held ?? openedAt}
      isShown={isShown}
      min={min || undefined}
      max={max}
      disabled={disabled}
      onOpen={open}
      onTurn={turn}
      onConfirm={confirm}
      onPick={pick}
      onCancel={cancel}
    >
      <View style={[styles.row, props.containerStyle, disabled && styles.disabled]}>
        <Text numberOfLines={1} style={[styles.text, !isShown && styles.prompt, props.textStyle]}>
          {text}
        </Text>
        <Icon
          name={kind === 'date' ? 'calendar-today' : 'access-time'}
          size={22}
          color={colors.textSoft}
          style={props.iconStyle}
        />
      </View>
    </DateTimePicker>
  );
}

const styles = StyleSheet.create({
  row: {
    width: '100%',
    minHeight: touchTarget,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: spacing.sm,
    paddingHorizontal: spacing.md,
    ...layout.field,
  },
  disabled: { backgroundColor: colors.disabled, opacity: 0.6 },
  text: { flexShrink: 1, fontSize: 16 },
  prompt: { color: colors.placeholder },
});
