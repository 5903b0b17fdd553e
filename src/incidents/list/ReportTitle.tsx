/*
 * Draws the head of a report without any state of its own: date and classification badge share a
 * row that wraps when it gets too narrow, and the name from lastFirst stands on a line below.
 */
import { StyleSheet, View } from 'react-native';
import { lastFirst } from '../../core/names';
import { spacing, Text, type } from '../../core/ui';
import { ClassificationBadge, IncidentDate } from '../ReportFacts';
import type { IRListRow } from '../types';

/** Who a report is about, when it happened and what it was classified as. */
export const ReportTitle = ({ report, isIndiana }: { report: IRListRow; isIndiana: boolean }) => (
  <>
    <View style={styles.row}>
      <IncidentDate report={report} />
      <ClassificationBadge text={report.reportableStatus} isIndiana={isIndiana} />
    </View>
    <Text style={type.bodyStrong}>{lastFirst(report)}</Text>
  </>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', columnGap: spacing.sm },
});
