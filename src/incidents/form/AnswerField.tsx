import { StyleSheet } from 'react-native';
import { colors, LettersLeft, Text, TextInput, TextInputMultiline, type TextInputProps, type } from '../../core/ui';
import { ReportField } from './ReportField';

interface Props extends Pick<
  TextInputProps,
  'keyboardType' | 'editable' | 'autoCapitalize' | 'autoCorrect' | 'isLong'
> {
  title?: string;
  /** What the page finds it by. */
  name?: string;
  required?: boolean;
  error?: string | false;
  placeholder: string;
  /** What to write here, below the field. */
  note?: string;
  value: string | null;
  limit?: number;
  /** Tells below the field how much room is left from the beginning; a long text always tells it near its end. */
  showsLimit?: boolean;
  multiline?: boolean;
  onChange: (text: string) => unknown;
}

/** A question that is answered in words. */
export function AnswerField({
  title,
  name,
  required,
  error,
  note,
  value,
  limit,
  showsLimit,
  multiline,
  ...rest
}: Props) {
  const { onChange, ...input } = rest;
  const Input = multiline ? TextInputMultiline : TextInput;
  return (
    <ReportField title={title} name={name} required={required} error={error}>
      <Input {...input} value={value ?? ''} maxLength={limit} onChangeText={onChange} />
      {Boolean(note) && <Text style={styles.note}>{note}</Text>}
      {limit && (showsLimit || multiline) && <LettersLeft limit={limit} text={value} always={showsLimit} />}
    </ReportField>
  );
}

const styles = StyleSheet.create({
  note: { ...type.small, color: colors.textSoft },
});
