/*
 * Draws a percentage as a bar with its number beside it, if the settings want it and services are
 * scheduled for today.
 */
import { StyleSheet, View } from 'react-native';
import { colors, ProgressBar, spacing, Text } from '../core/ui';
import { mediumTextFont } from './textStyles';
import type { AttendanceConfiguration, AttendanceResidentRow } from './types';

interface Props {
  row: AttendanceResidentRow;
  settings: AttendanceConfiguration['facilitySettings'];
  compliance: number | null | undefined;
}

/** How much of the care planned for today was given. */
export function ComplianceBar({ row, settings, compliance }: Props) {
  // Written as "not greater than 0" so that NaN is caught too: a missing number gives NaN, and NaN
  // <= 0 would be false.
  if (!settings?.showComplianceOnAttendance || !(Number(row.scheduledServicesToday) > 0)) return null;
  // Null, undefined and NaN become 0. A value of 85 fills the bar to 0.85 and reads "85%".
  const percent = Number(compliance) || 0;
  return (
    <View style={styles.line}>
      <View style={styles.bar}>
        <ProgressBar value={percent / 100} />
      </View>
      <Text style={styles.percent}>{`${percent}%`}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm, padding: spacing.lg, paddingTop: 0 },
  bar: { flex: 1 },
  percent: { ...mediumTextFont, fontSize: 12, color: colors.textSoft },
});
