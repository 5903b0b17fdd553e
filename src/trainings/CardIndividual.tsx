/*
 * Draws one resident as a pressable row with photo, name and progress bar. The share is worked out
 * by the caller and only formatted here, and a press hands the resident's id, image path and name
 * back to the caller. photoOf sits beside the card because the screen a resident's trainings are
 * shown on cleans its image path with it too.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { Avatar, colors, layout, ProgressBar, spacing, Text, type } from '../core/ui';
import type { Id } from '../core/userInfo';
import type { ResidentTrainingRow } from './types';

/** The servers write a missing photo in more than one way. */
export const photoOf = (path: unknown): string | null =>
  typeof path === 'string' && path !== '' && path !== 'null' ? path : null;

interface Props {
  resInfo: ResidentTrainingRow;
  /** From 0 to 1. */
  share: number;
  /**
   * The path goes out as it came in the row, not cleaned, so the receiver has to put it through
   * photoOf before drawing it.
   */
  goToIndividualTrainings: (residentId: Id, imagePath: unknown, name: string) => void;
}

/** One of the people served, and how much of what concerns them is learnt. */
export function CardIndividual({ resInfo, share, goToIndividualTrainings }: Props) {
  const { residentId, residentName, residentImagePath } = resInfo;
  // 0.5 reads 50.00% and 1 reads 100.00%. For zero the text is empty, and filter(Boolean) then
  // keeps a stray comma out of the spoken label.
  const percent = share > 0 ? `${(share * 100).toFixed(2)}%` : '';
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={[residentName, percent].filter(Boolean).join(', ')}
      onPress={() => goToIndividualTrainings(residentId, residentImagePath, residentName)}
      style={({ pressed }) => [styles.card, pressed && styles.pressed]}
    >
      <View aria-hidden>
        <Avatar imagePath={photoOf(residentImagePath)} name={residentName} />
      </View>
      <View style={styles.words}>
        <Text style={type.bodyStrong}>{residentName}</Text>
        <View style={styles.share}>
          <View style={styles.bar}>
            <ProgressBar value={share} height={12} color={share === 1 ? colors.success : '#ff902b'} />
          </View>
          <Text style={[styles.percent, share === 1 && styles.done]}>{percent}</Text>
        </View>
      </View>
    </Pressable>
  );
}

/**
 * The minimum width of percent keeps its place beside the bar even when the text is empty.
 */
const styles = StyleSheet.create({
  card: {
    ...layout.card,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    marginHorizontal: spacing.lg,
    marginTop: spacing.md,
  },
  pressed: { backgroundColor: colors.accentSoft },
  words: { flex: 1, gap: spacing.xs },
  share: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  bar: { flex: 1 },
  percent: { ...type.label, minWidth: 60, textAlign: 'right', color: colors.textSoft },
  done: { color: colors.success },
});
