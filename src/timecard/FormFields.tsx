/*
 * Turns a list of field descriptions into controls, choosing each control by fieldType. A field of
 * columns is flattened and handed back to FormFields, so nesting can go to any depth while values,
 * errors and callbacks pass down unchanged. Entry looks up its value and error by the field's key
 * and reports a change together with the field itself. Nothing is stored here: a control shows a
 * new value only after the parent has put it into values. Each field is drawn inside its own
 * DrawingGuard.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Switch, View } from 'react-native';
import { readDate } from '../core/datetime';
import { unescaped, withoutTags } from '../core/markup';
import {
  Button,
  CachedImage,
  Checkbox,
  colors,
  DateAndTime,
  DateTimeField,
  DrawingGuard,
  LettersLeft,
  SelectSingleItemModal,
  spacing,
  Text,
  TextInput,
  type TextInputProps,
  Field,
  type,
} from '../core/ui';
import { type FormErrors, joinMoment, momentParts } from './formValues';
import type { FormField, FormValues } from './types';

interface Props {
  fields: readonly FormField[];
  values: FormValues;
  errors: FormErrors;
  onChange: (field: FormField, value: unknown) => void;
  /**
   * Called only when a text input whose type is listed in inputs loses focus.
   */
  onLeave: (field: FormField) => void;
  onPickPhoto: (field: FormField) => void;
}

/** The fields of a checklist form, one under another, those of its columns too. */
export const FormFields = ({ fields, ...rest }: Props) =>
  fields.map((field, index) => (
    <DrawingGuard
      key={index}
      draw={() =>
        field.fieldType === 'columns' ? (
          <FormFields fields={(field.columns ?? []).flatMap(({ components }) => components ?? [])} {...rest} />
        ) : (
          <Entry field={field} {...rest} />
        )
      }
    />
  ));

type EntryProps = Omit<Props, 'fields'> & { field: FormField };

/**
 * Being listed matters even with no props: the empty entry for textfield is what gives it an
 * onBlur. A type missing here still gets a plain text input, but never calls onLeave.
 */
const inputs: Record<string, TextInputProps | undefined> = {
  textfield: {},
  textarea: { multiline: true },
  number: { keyboardType: 'numeric' },
  password: { secureTextEntry: true },
  email: { keyboardType: 'email-address', autoCapitalize: 'none' },
  phoneNumber: { keyboardType: 'phone-pad' },
};
/**
 * Stands in when a radio field has no values or an empty list. The values are strings, so picking
 * the second reports '2', not 2.
 */
const unnamedOptions = ['1', '2', '3', '4'].map((one) => ({ label: one, value: one }));

function Entry({ field, values, errors, onChange, onLeave, onPickPhoto }: EntryProps) {
  const { key, label = '', fieldType, placeholder, text, validate } = field;
  const value = values[key];
  const error = errors[key];
  const change = (next: unknown) => onChange(field, next);
  // Puts title and error around a control. The checkbox doesn't use it, as it draws both beside
  // its switch.
  const titled = (control: ReactNode) => (
    <Field title={label} name={key} error={error}>
      {control}
    </Field>
  );

  switch (fieldType) {
    case 'heading':
      return (
        <Text accessibilityRole="header" style={type.heading}>
          {label}
        </Text>
      );
    case 'staticText':
    case 'note':
    case 'html': {
      // With || an empty label falls through to text, and an empty text to the field's own value;
      // null or undefined ends as an empty string.
      const words = label || text || String(field.value ?? '');
      // Tags go first and escapes are resolved after, so a bracket written as an escape isn't
      // taken for a tag.
      return <Text style={styles.text}>{fieldType === 'html' ? unescaped(withoutTags(words)) : words}</Text>;
    }
    // Only true itself shows as on, so a missing value or the string 'true' shows as off, and
    // tapping the words then reports true. The words are hidden from screen readers because the
    // switch already carries the label.
    case 'checkbox':
      return (
        <Field name={key}>
          <View style={styles.switch}>
            <Switch accessibilityLabel={label} value={value === true} onValueChange={change} />
            <Text accessible={false} onPress={() => change(value !== true)} style={styles.switchLabel}>
              {label}
            </Text>
            {Boolean(error) && (
              <Text role="alert" style={styles.problem}>
                {error}
              </Text>
            )}
          </View>
        </Field>
      );
    // Options are compared strictly: a stored number 1 doesn't check an option whose value is '1'.
    case 'radio':
      return titled(
        <View role="radiogroup" aria-label={label}>
          {(field.values?.length ? field.values : unnamedOptions).map((option) => (
            <Checkbox
              key={option.value}
              title={option.label}
              checked={value === option.value}
              checkedIcon="dot-circle-o"
              uncheckedIcon="circle-o"
              onPress={() => change(option.value)}
            />
          ))}
        </View>,
      );
    case 'select': {
      const options = field.data?.values ?? [];
      const prompt = `Select ${label}`;
      // A value that matches no option shows the prompt, just as if nothing had been chosen; the
      // value itself is left alone.
      return titled(
        <SelectSingleItemModal
          placeholderText={options.find((option) => option.value === value)?.label ?? prompt}
          listOfItem={options}
          labelKey="label"
          modalHeaderText={prompt}
          feildStyle={error ? styles.wrong : undefined}
          onPressAction={(option) => change(option.value)}
        />,
      );
    }
    case 'imageUpload':
    case 'file':
      // The button passes on only the field. The preview appears once values holds a non-empty
      // string for it, which is used as the image's address.
      return titled(
        <>
          <Button type="outline" title={placeholder || 'Select Image'} onPress={() => onPickPhoto(field)} />
          {typeof value === 'string' && value !== '' && (
            <>
              <CachedImage uri={value} resizeMode="contain" accessibilityLabel={label} style={styles.photo} />
              <Text style={styles.text}>{"The photo isn't sent."}</Text>
            </>
          )}
        </>,
      );
    case 'datetime':
      return titled(<Moment label={label} value={value} onChange={change} />);
    default: {
      const known = inputs[fieldType];
      // Text fields and unlisted types fall back to a placeholder such as "Enter Name"; the other
      // listed types stay blank without one of their own.
      const isNamed = !known || fieldType === 'textfield';
      // Missing or zero rows count as 3, giving 24 * 3 + 20 = 92; 5 rows give 140. For other types
      // this is false, which a style array ignores.
      const lines = fieldType === 'textarea' && {
        minHeight: 24 * (field.rows || 3) + 20,
        textAlignVertical: 'top' as const,
      };
      // Other types ignore maxLength. A limit of 0 becomes undefined and means no limit; it also
      // keeps a bare 0 from being rendered outside a Text.
      const limit = (['textfield', 'textarea'].includes(fieldType) && validate?.maxLength) || undefined;
      // A stored 0 shows as "0", while null and undefined show as empty. Typing reports text, for
      // a number field too.
      const written = String(value ?? '');
      return titled(
        <>
          <TextInput
            {...known}
            accessibilityLabel={label}
            placeholder={placeholder || (isNamed ? `Enter ${label}` : '')}
            value={written}
            maxLength={limit}
            onChangeText={change}
            onBlur={known && (() => onLeave(field))}
            style={[lines, error ? styles.wrong : undefined]}
          />
          {limit && fieldType === 'textarea' && <LettersLeft limit={limit} text={written} />}
        </>,
      );
    }
  }
}

/**
 * Shared by the date and the time field, hence both formats.
 */
const read = (text: unknown) => readDate(text as string, ['MM/DD/YYYY', 'h:mm A'], { strict: true });

/** A day and a time in one value. */
function Moment({ label, value, onChange }: { label: string; value: unknown; onChange: (value: string) => void }) {
  // Split anew from the value at every drawing. Changing one half joins it with the other as it
  // stands, so a new date keeps the time already there.
  const parts = momentParts(value);
  const field = { read, report: 'confirm', onCancel: 'restore' } as const;
  return (
    <DateAndTime>
      <DateTimeField
        {...field}
        kind="date"
        label={`${label}, date`}
        placeholder="Select Date"
        value={parts.date}
        onChange={(date) => onChange(joinMoment({ ...parts, date }))}
      />
      <DateTimeField
        {...field}
        kind="time"
        label={`${label}, time`}
        placeholder="Select Time"
        value={parts.time}
        onChange={(time) => onChange(joinMoment({ ...parts, time }))}
      />
    </DateAndTime>
  );
}

/**
 * flexWrap on the switch row lets the error move to a line of its own when the label leaves no
 * room.
 */
const styles = StyleSheet.create({
  text: { ...type.body, color: colors.textSoft },
  switch: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: spacing.md },
  switchLabel: { ...type.body, flexShrink: 1 },
  photo: { width: 200, height: 200 },
  wrong: { borderColor: colors.danger },
  problem: { ...type.label, color: colors.danger },
});
