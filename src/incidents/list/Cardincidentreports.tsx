import { Pressable, StyleSheet, View } from 'react-native';
import { lastFirst } from '../../core/names';
import { Button, colors, layout, shadows, spacing } from '../../core/ui';
import { whichOne } from '../../core/whichOne';
import { StepAndStatus } from '../ReportFacts';
import { incidentDate } from '../reportStatus';
import type { IRListRow } from '../types';
import { ReportTitle } from './ReportTitle';

interface Props {
  report: IRListRow;
  isIndiana: boolean;
  onOpen: (report: IRListRow) => void;
  /** For a report that still has to be classified, and somebody who may do so. */
  onClassify?: (report: IRListRow) => void;
}

/** One person's report. A tap opens its sheet. */
export const Cardincidentreports = ({ report, isIndiana, onOpen, onClassify }: Props) => (
  <View style={styles.card}>
    <Pressable
      accessibilityRole="button"
      onPress={() => onOpen(report)}
      style={({ pressed }) => [styles.facts, pressed && styles.pressed]}
    >
      <ReportTitle report={report} isIndiana={isIndiana} />
      <View style={onClassify && styles.besideButton}>
        <StepAndStatus report={report} />
      </View>
    </Pressable>
    {onClassify && (
      // Beside the card's own touch area, not in it: else a press on it opens the sheet as well.
      <Button
        title="Supervisor Action"
        accessibilityLabel={whichOne('Supervisor Action', lastFirst(report), incidentDate(report.irDate))}
        onPress={() => onClassify(report)}
        containerStyle={styles.action}
        buttonStyle={styles.actionButton}
        titleStyle={styles.actionTitle}
      />
    )}
  </View>
);

const styles = StyleSheet.create({
  card: { borderRadius: layout.card.borderRadius, backgroundColor: colors.surface, boxShadow: shadows.resting },
  facts: { gap: spacing.sm, padding: spacing.lg, borderRadius: layout.card.borderRadius },
  pressed: { backgroundColor: colors.accentSoft },
  besideButton: { minHeight: 44, justifyContent: 'center', paddingRight: 156 },
  action: { position: 'absolute', right: spacing.lg, bottom: spacing.lg },
  actionButton: { paddingHorizontal: spacing.md },
  actionTitle: { fontSize: 14, lineHeight: 19 },
});
