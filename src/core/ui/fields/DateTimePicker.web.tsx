import { useRef, useState } from 'react';
import { View } from 'react-native';
import { readDate, writeDate } from '../../datetime/format';
import { readTimeOfDay } from './dateFieldReading';
import type { DateTimePickerProps } from './dateTimePickerProps';
import { toast } from '../over/dialogs';
import { colors, fonts } from '../theme/tokens';

const forms = { date: 'YYYY-MM-DD', time: 'HH:mm' } as const;

/**
 * The browser's own field lies over the row and shows itself while it is worked in. It speaks up at every key,
 * so a half-typed value is handed on only when the field is left or Enter is pressed.
 */
export function DateTimePicker(props: DateTimePickerProps) {
  const { kind, label, value, isShown, min, max, disabled, onOpen, onPick, children } = props;
  const form = forms[kind];
  // An unset field begins empty: the browser would not report that today was chosen where today already stood.
  const begin = isShown ? writeDate(value, form) : '';
  const [draft, setDraft] = useState<string | null>(null);
  const typing = useRef(false);

  /** Whether what stands in the field can count. */
  const finish = ({ value: text, validity }: HTMLInputElement): boolean => {
    const isNew = text !== '' && text !== begin;
    const chosen = isNew ? (kind === 'time' ? readTimeOfDay(text) : readDate(text, form, { strict: true })) : null;
    const refusal = validity.badInput
      ? `The ${kind} is not complete.`
      : isNew && kind === 'date' && !/^[1-9]\d{3}-/.test(text)
        ? // To the browser "25" is the year 25.
          'Please write the year with four digits.'
        : chosen && outOfRange(chosen, min, max);
    if (refusal) toast(refusal);
    return !refusal && (!chosen || onPick(chosen));
  };

  return (
    <View>
      {children}
      <input
        type={kind}
        aria-label={label}
        disabled={disabled}
        min={min && writeDate(min, form)}
        max={max && writeDate(max, form)}
        value={draft ?? begin}
        onFocus={() => {
          onOpen();
          setDraft(begin);
        }}
        onClick={(event) => {
          typing.current = false;
          // Some browsers refuse to open it, such as inside another site's frame; typing works everywhere.
          try {
            event.currentTarget.showPicker();
          } catch {}
        }}
        onKeyDown={(event) => {
          typing.current = true;
          if (event.key === 'Enter') event.currentTarget.blur();
          if (event.key === 'Escape') setDraft(begin);
        }}
        onChange={(event) => {
          setDraft(event.target.value);
          if (kind === 'date' && !typing.current) event.currentTarget.blur();
        }}
        onBlur={(event) => {
          if (!finish(event.currentTarget)) endPress();
          setDraft(null);
        }}
        style={{
          position: 'absolute',
          inset: 0,
          width: '100%',
          boxSizing: 'border-box',
          padding: '0 12px',
          border: `2px solid ${colors.accent}`,
          borderRadius: 3,
          background: colors.surface,
          color: colors.text,
          font: `16px ${fonts.regular}`,
          cursor: disabled ? 'default' : 'pointer',
          opacity: draft === null ? 0 : 1,
        }}
      />
    </View>
  );
}

/** Typing goes past the limits that the browser's calendar keeps. */
function outOfRange(date: Date, min?: Date, max?: Date): string | undefined {
  const day = writeDate(date, 'YYYY-MM-DD');
  if (min && day < writeDate(min, 'YYYY-MM-DD')) return `The earliest date is ${writeDate(min, 'MM/DD/YYYY')}.`;
  if (max && day > writeDate(max, 'YYYY-MM-DD')) return `The latest date is ${writeDate(max, 'MM/DD/YYYY')}.`;
  return undefined;
}

/** The press that left the field does nothing else: it would send the value from before the refused one. */
function endPress() {
  const events = ['click', 'pointerdown', 'keydown'] as const;
  const end = (event: Event) => {
    events.forEach((name) => window.removeEventListener(name, end, true));
    if (event.type === 'click') event.stopPropagation();
  };
  events.forEach((name) => window.addEventListener(name, end, true));
}
