/*
 * Draws one yes-or-no question with the entries that a "Yes" opens. The answers belong to the
 * caller: each press or typed text is reported through `onChange` as a set of changed fields, and
 * the new `answers` come back as props. What is asked, and how its entries are arranged in rows,
 * is read from the `Question`.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { layout, spacing, Text, type } from '../../../core/ui';
import { AnswerField } from '../../form/AnswerField';
import { RadioButton } from '../../form/RadioButton';
import type { Answers } from '../detail';
import { type Text as Stored, yesOrNo } from './answers';
import type { Item, Question } from './questionTexts';

interface Form {
  answers: Answers;
  /** The screen, for the dates and times that are bound to it. */
  screen: object;
  /**
   * Gets only the fields that changed, possibly several at once; the caller has to merge them into
   * the rest.
   */
  onChange: (changes: Answers) => void;
}
interface QuestionProps extends Form {
  question: Question;
  /** The agency's word for one person served. */
  residentWord: string;
  children?: ReactNode;
}

/** Yes or no; a "Yes" opens what belongs to it. */
export function YesNoQuestion({ question, residentWord, children, ...form }: QuestionProps) {
  // `form` keeps `answers`, `screen` and `onChange` together, as each `Entry` needs all three.
  const { answers, onChange } = form;
  // `onNo` holds the changes that go along with a "No". They are sent in the same call as the
  // `false`, so the caller never sees the one without the other.
  const { field, items, onNo } = question;
  const text = question.text(residentWord);
  // An unanswered question is neither `true` nor `false`, so no button is selected and no entry is
  // open. `children` are drawn whatever the answer; the caller decides about them.
  const answer = yesOrNo(answers[field]);
  return (
    <View style={styles.card}>
      <Text style={type.bodyStrong}>{text}</Text>
      <View role="radiogroup" aria-label={text} style={styles.choices}>
        <RadioButton label="Yes" value selected={answer} onPress={() => onChange({ [field]: true })} />
        <RadioButton label="No" value={false} selected={answer} onPress={() => onChange({ [field]: false, ...onNo })} />
      </View>
      {answer === true &&
        items.map((row, at) => (
          <View key={at} style={styles.row}>
            {row.map((item) => (
              <View key={item.field} style={styles.cell}>
                <Entry item={item} {...form} />
              </View>
            ))}
          </View>
        ))}
      {children}
    </View>
  );
}

function Entry({ item, answers, screen, onChange }: Form & { item: Item }) {
  // `draw` reads the screen's state, which changes while the screen stays the same.
  'use no memo';
  const { field, kind, label, placeholder = '', limit, isPhone, draw } = item;
  // An item with its own `draw` takes over completely: label, limit and the other settings are not
  // used for it.
  if (draw) return draw(screen as never);
  return (
    <AnswerField
      title={label ?? placeholder}
      placeholder={placeholder}
      limit={limit}
      showsLimit={kind === 'long'}
      keyboardType={isPhone ? 'phone-pad' : undefined}
      value={(answers[field] as Stored) ?? null}
      onChange={(text) => onChange({ [field]: text })}
    />
  );
}

/**
 * Each cell asks for 150 and may grow. Two of them share a line only if it has 300 plus the gap;
 * otherwise the second wraps and both take the full width.
 */
const styles = StyleSheet.create({
  card: { ...layout.card, gap: spacing.md },
  choices: { flexDirection: 'row', flexWrap: 'wrap', columnGap: spacing.xl },
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.md },
  cell: { flexGrow: 1, flexBasis: 150, minWidth: 0 },
});
