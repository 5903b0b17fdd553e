/** How far a report has come. */
import { StyleSheet, View } from 'react-native';
import { colors, spacing, Text, type } from '../../core/ui';
import type { IRListRow } from '../types';

/**
 * Dot colours by reportStage. A stage that is not listed, such as 5, takes the fallback colour in
 * Progress.
 */
const STAGES: Record<number, string> = { 1: '#F20606', 2: '#23b7e5', 3: '#23b7e5', 4: '#ffff83' };
const STATUSES: Record<number, [name: string, color: string]> = {
  1: ['Open', '#F20606'],
  2: ['Inprogress', '#F1BC13'],
};

/**
 * Any status other than 1 and 2 reads "Completed", so a new one needs its own entry in STATUSES to
 * look different. Stage 3 with status 2 gives "Step 3 of 5" in #23b7e5 and "Inprogress" in
 * #F1BC13.
 */
export function Progress({ reportStage, reportStatus }: Pick<IRListRow, 'reportStage' | 'reportStatus'>) {
  const [status, color] = STATUSES[reportStatus] ?? ['Completed', '#6013F3'];
  return (
    <View style={styles.row}>
      <Mark color={STAGES[reportStage] ?? '#ff902b'} text={`Step ${reportStage} of 5`} />
      <Mark color={color} text={status} />
    </View>
  );
}

const Mark = ({ color, text }: { color: string; text: string }) => (
  <View style={styles.mark}>
    <View style={[styles.dot, { backgroundColor: color }]} />
    <Text style={styles.text}>{text}</Text>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.md },
  mark: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  // The ring keeps the pale ones visible.
  dot: { width: 14, height: 14, borderRadius: 7, borderWidth: 1, borderColor: colors.borderStrong },
  text: { ...type.small, color: colors.textSoft },
});
