/*
 * Shows one stored review as a card: who wrote it and when, its texts, then who changed it last.
 * The card stores and fetches nothing; the caller provides the review, the choice of texts and the
 * conversion of times.
 */
import { StyleSheet, View } from 'react-native';
import { colors, layout, Rule, spacing, Text, type } from '../../../core/ui';
import type { SupervisorReview } from '../detail';
import { LongFact } from './facts';
import type { ReviewText } from './variant';

interface Props {
  review: SupervisorReview;
  /**
   * Sets which texts appear and in what order; each `name` is the key under which the review holds
   * the text.
   */
  texts: readonly ReviewText[];
  /** The server's time as the reader's clock has it. */
  timeOf: (date: string | null | undefined) => string;
}

export const ReviewComponent = ({ review, texts, timeOf }: Props) => (
  <View style={styles.card}>
    <Text style={type.label}>{`Reviewed by ${review.reviewByName ?? ''} on ${timeOf(review.createdOn)}`}</Text>
    <Rule />
    {texts.map(({ name, title, sheetTitle }) => (
      <LongFact key={name} title={`${title}:`} sheetTitle={sheetTitle}>
        {review[name]}
      </LongFact>
    ))}
    <Rule />
    <Text style={styles.changed}>{`Last updated by ${review.updatedByName ?? ''} on ${timeOf(review.updatedOn)}`}</Text>
  </View>
);

const styles = StyleSheet.create({
  card: { ...layout.card, gap: spacing.md },
  changed: { ...type.small, color: colors.textSoft },
});
