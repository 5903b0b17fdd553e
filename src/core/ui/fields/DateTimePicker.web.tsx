import { useRef, useState } from 'react';
import { View } from 'react-native';
import { readDate, writeDate } from '../../datetime/format';
import type { DateTimePickerProps } from './dateTimePickerProps';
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

  const finish = (text: string | null) => {
    const chosen = text && text !== begin ? readDate(text, form, { strict: true }) : null;
    if (chosen && inRange(chosen, min, max)) onPick(chosen);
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
          finish(event.currentTarget.value);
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
const inRange = (date: Date, min?: Date, max?: Date): boolean => {
  const day = writeDate(date, 'YYYY-MM-DD');
  return (!min || day >= writeDate(min, 'YYYY-MM-DD')) && (!max || day <= writeDate(max, 'YYYY-MM-DD'));
};
