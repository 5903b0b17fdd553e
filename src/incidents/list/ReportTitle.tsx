import { StyleSheet, View } from 'react-native';
import { formatDateTimeToString, toDateOrNull } from '../../core/datetime';
import { joinedName } from '../../core/names';
import { Badge, colors, spacing, Text, type } from '../../core/ui';
import { transformString } from '../helpers';
import type { IRListRow } from '../types';

/** Who a report is about, when it happened and what it was classified as. The time is the place's own, as it stands. */
export const ReportTitle = ({ report, isIndiana }: { report: IRListRow; isIndiana: boolean }) => (
  <>
    <View style={styles.row}>
      <Text style={styles.date}>{toDateOrNull(report.irDate) ? formatDateTimeToString(report.irDate) : '--'}</Text>
      {report.isPrivate && <Badge label="Private" size={20} backgroundColor={colors.danger} />}
      <Text style={styles.classification}>{transformString(report.reportableStatus, isIndiana)}</Text>
    </View>
    <Text style={styles.name}>{joinedName([report.lastName, report.firstName], ', ')}</Text>
  </>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: spacing.sm },
  date: { ...type.small, color: colors.textSoft },
  classification: { ...type.label, flexGrow: 1, textAlign: 'right', color: colors.success },
  name: type.bodyStrong,
});
