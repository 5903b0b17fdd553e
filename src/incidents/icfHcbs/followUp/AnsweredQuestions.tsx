/*
 * Shows the yes-or-no questions of a follow-up section with their answers, only to be read.
 * `AnsweredQuestions` decides which questions get a card and, under a Yes, which details have
 * something to show; `Shown` then draws each detail by its kind. Both work from their props alone.
 */
import { StyleSheet, View } from 'react-native';
import { isEmpty } from '../../../core/helpers';
import { Card, Fact, spacing } from '../../../core/ui';
import { LongText } from '../../review/LongText';
import type { Answers } from '../detail';
import { dayText, smallTimeText, type Text, yesOrNo } from './answers';
import { IconText } from './facts';
import type { Item, Question } from './questionTexts';

interface Props {
  questions: readonly Question[];
  answers: Answers;
  residentWord: string;
  /** Leaves out every question that nobody has answered. */
  answeredOnly?: boolean;
}

export const AnsweredQuestions = ({ questions, answers, residentWord, answeredOnly = false }: Props) =>
  questions.map((question) => {
    // A question may name other rows for reading than for filling in; without them its `items` are
    // used.
    const { field, items, shown = items, isOptional } = question;
    const answer = yesOrNo(answers[field]);
    // Null means unanswered, which is not the same as No. An optional question is then left out in
    // any case, another one only with `answeredOnly`; otherwise its card stays with an empty
    // answer.
    if (answer === null && (answeredOnly || isOptional)) return null;
    return (
      <Card key={field}>
        <Fact title={question.shownText ?? question.text(residentWord)}>
          {answer === null ? '' : answer ? 'Yes' : 'No'}
        </Fact>
        {answer === true &&
          shown.map((row, at) => {
            // A date or time is judged by its formatted text, so one that formats to nothing is
            // dropped together with its label.
            const known = row.filter(({ field: name, kind }) => {
              const value = answers[name] as Text;
              return kind === 'date' ? dayText(value) : kind === 'time' ? smallTimeText(value) : !isEmpty(value);
            });
            // Compared with 0 to give a boolean: a bare length of 0 would be drawn as text outside
            // a Text, which React Native doesn't allow.
            return (
              known.length > 0 && (
                <View key={at} style={styles.row}>
                  {known.map((item) => (
                    <Shown key={item.field} item={item} value={answers[item.field] as Text} />
                  ))}
                </View>
              )
            );
          })}
      </Card>
    );
  });

/**
 * Expects a value that the filter above has let through, since `String(value)` would print "null"
 * or "undefined" as words.
 */
function Shown({ item: { kind, label, icon = 'notes' }, value }: { item: Item; value: Text }) {
  const shown =
    kind === 'date' ? (
      <IconText icon="calendar-today">{dayText(value)}</IconText>
    ) : kind === 'time' ? (
      <IconText icon="access-time">{smallTimeText(value)}</IconText>
    ) : kind === 'long' ? (
      <LongText title={label ?? ''} text={String(value)} />
    ) : (
      <IconText icon={icon}>{String(value)}</IconText>
    );
  return <View style={styles.item}>{label ? <Fact title={label}>{shown}</Fact> : shown}</View>;
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', columnGap: spacing.xl, rowGap: spacing.sm },
  item: { flexShrink: 1 },
});
