/*
 * Draws a read-only table of names and dosages: a fixed heading row, then one row for each entry,
 * keyed by its `id`. Nothing is sorted, filtered or formatted here, and an empty list leaves the
 * heading row standing alone.
 */
import { StyleSheet, View } from 'react-native';
import { colors, radius, spacing, Text, type } from '../../../core/ui';
import type { IowaReportDetail } from '../detail';

interface Props {
  /**
   * The caller has to rule out null and undefined first, because the list is mapped without a
   * check.
   */
  medicationResponses: NonNullable<IowaReportDetail['medicationResponses']>;
}

/** The medication that an incident was about. */
export const MedicationTable = ({ medicationResponses }: Props) => (
  <View style={styles.table}>
    <View style={styles.row}>
      <Text style={[styles.cell, type.bodyStrong]}>Name</Text>
      <Text style={[styles.cell, type.bodyStrong]}>Dosage</Text>
    </View>
    {medicationResponses.map(({ id, medicationName, medicationDosage }) => (
      <View key={id} style={[styles.row, styles.line]}>
        <Text style={styles.cell}>{medicationName}</Text>
        <Text style={styles.cell}>{medicationDosage}</Text>
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  table: { borderWidth: 1, borderColor: colors.borderStrong, borderRadius: radius.sm },
  row: { flexDirection: 'row' },
  line: { borderTopWidth: 1, borderColor: colors.border },
  cell: { ...type.body, flex: 1, minWidth: 0, padding: spacing.sm },
});
