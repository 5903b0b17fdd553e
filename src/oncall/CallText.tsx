/*
 * Wraps a mention-aware text input and its character counter in one titled field. The parent holds
 * the text; of a chosen mention only the ids are passed on.
 */
import { StyleSheet } from 'react-native';
import { Field, LettersLeft, MentionTextInput } from '../core/ui';
import type { Id } from '../core/userInfo';
import { ON_CALL_LOG_API } from './requests';

/**
 * Limits the input and feeds the counter. Both have to use the same number, or the count would not
 * match what can still be typed.
 */
const LONGEST = 1000;

interface Props {
  title: string;
  text: string;
  onChangeText: (text: string) => void;
  onMention: (ids: Id[]) => void;
}

/** One of the long texts of a call, with room for mentions and the number of characters left. */
export const CallText = ({ title, text, onChangeText, onMention }: Props) => (
  <Field title={title}>
    <MentionTextInput
      accessibilityLabel={title}
      value={text}
      maxLength={LONGEST}
      fetchMentionList={ON_CALL_LOG_API.getMentionableStaffList}
      isAxios
      onChangeText={onChangeText}
      onMentionSelect={(_text, _tapped, ids) => onMention(ids)}
      inputStyle={styles.input}
    />
    <LettersLeft always limit={LONGEST} text={text} style={styles.left} />
  </Field>
);

const styles = StyleSheet.create({
  input: { minHeight: 100 },
  left: { fontStyle: 'italic', textAlign: 'right' },
});
