/*
 * Turns one question and the answer given so far into controls: checkboxes for the two kinds that
 * are chosen from, text inputs for the two kinds that are written. No answer is held here. The
 * current one comes in through the props, ticks and typed text go out through onTick and onType,
 * and the caller has to pass the new answer back in for it to show.
 */
import { StyleSheet, View } from 'react-native';
import { Checkbox, colors, radius, spacing, Text, TextInput, TextInputMultiline, type } from '../core/ui';
import { type Answer, isTicked, KIND, textOf } from './quizAnswers';
import type { ExamQuestion } from './types';

interface Props {
  question: ExamQuestion;
  answer: Answer;
  disabled?: boolean;
  /** Without these the answer is only read. */
  onTick?: (choiceId: number) => void;
  onType?: (id: number, text: string) => void;
}

/** What a question offers to tick or to write. A question of an unknown kind offers nothing. */
export function AnswerControls({ question, answer, disabled = false, onTick, onType }: Props) {
  const { id, questionType, title } = question;
  const choices = question.choices ?? [];
  if (questionType === KIND.several || questionType === KIND.one) {
    // With several answers allowed this is false, and spreading false adds no props, so the
    // Checkbox keeps its own icons.
    const marks = questionType === KIND.one && ({ checkedIcon: 'dot-circle-o', uncheckedIcon: 'circle-o' } as const);
    return choices.map((choice) => (
      <Checkbox
        key={choice.id}
        title={choice.title}
        checked={isTicked(answer, choice.id)}
        disabled={disabled || !onTick}
        onPress={() => onTick?.(choice.id)}
        {...marks}
      />
    ));
  }
  if (questionType !== KIND.textForEach && questionType !== KIND.short) return null;
  const Input = questionType === KIND.short ? TextInputMultiline : TextInput;
  // A short answer is kept under the question's own id, the other written kind under the id of
  // each choice: question 7 with choices 71 and 72 gives [7] or [71, 72].
  const ids = questionType === KIND.short ? [id] : choices.map((choice) => choice.id);
  return ids.map((field, index) =>
    onType ? (
      <Input
        key={field}
        accessibilityLabel={ids.length > 1 ? `Answer ${index + 1}` : `Answer to ${title}`}
        placeholder="Please specify answer"
        value={textOf(answer, field)}
        editable={!disabled}
        onChangeText={(text) => onType(field, text)}
        style={questionType === KIND.short && styles.high}
      />
    ) : (
      <View key={field} style={[styles.given, questionType === KIND.short && styles.high]}>
        <Text style={type.body}>{textOf(answer, field)}</Text>
      </View>
    ),
  );
}

const styles = StyleSheet.create({
  high: { minHeight: 100 },
  given: {
    minHeight: 44,
    padding: spacing.md,
    borderRadius: radius.md,
    backgroundColor: colors.background,
  },
});
