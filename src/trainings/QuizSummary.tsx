/*
 * Shows a handed-in quiz, question by question with the answer given, and a Done button that
 * passes control back to the caller. It keeps no state of its own. Answers are matched to
 * questions by id, so the two lists may be in different orders.
 */
import { StyleSheet, View } from 'react-native';
import { Button, colors, layout, spacing, Text, type } from '../core/ui';
import { AnswerControls } from './AnswerControls';
import type { GivenAnswer } from './quizAnswers';
import type { ExamQuestion } from './types';

interface Props {
  questions: readonly ExamQuestion[];
  /**
   * A question without an entry here is still drawn, with its answer undefined; of two entries
   * with the same id the first counts.
   */
  answers: readonly GivenAnswer[];
  onDone: () => void;
}

/** A quiz that was handed in, with the answers as the server holds them. */
export const QuizSummary = ({ questions, answers, onDone }: Props) => (
  <View style={styles.card}>
    {questions.map((question, index) => (
      <View key={question.id} style={[styles.question, index > 0 && styles.next]}>
        <Text style={type.bodyStrong}>{question.title}</Text>
        <AnswerControls question={question} answer={answers.find(({ id }) => id === question.id)?.answer} />
      </View>
    ))}
    <Button title="Done" onPress={onDone} containerStyle={styles.done} />
  </View>
);

const styles = StyleSheet.create({
  card: { ...layout.card, gap: spacing.lg },
  question: { gap: spacing.sm },
  next: { paddingTop: spacing.lg, borderTopWidth: 1, borderColor: colors.border },
  done: { alignSelf: 'center', minWidth: 160 },
});
