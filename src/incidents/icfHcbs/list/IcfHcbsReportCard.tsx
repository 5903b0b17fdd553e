import { StyleSheet, View } from 'react-native';
import { writeDate } from '../../../core/datetime';
import { lastFirst } from '../../../core/names';
import { colors, Icon, IconButton, layout, shadows, spacing, Text, type } from '../../../core/ui';
import { readWallTime } from '../../../core/ui/fields/dateFieldReading';
import { ClassificationBadge, DateAndPrivacy, Marked } from '../../ReportFacts';
import type { IowaReportListRow } from '../types';
import { stageOf } from './stages';

/** The day as it stands in the record, whatever zone is written behind it. */
export const dayOf = (date: string) => {
  const day = readWallTime(date);
  return day ? writeDate(day, 'MM/DD/YYYY') : '--';
};

interface Props {
  report: IowaReportListRow;
  onMenu: (report: IowaReportListRow) => void;
}

/** One person's report. All that can be done with it lies in its menu. */
export function IcfHcbsReportCard({ report, onMenu }: Props) {
  const name = lastFirst(report);
  const date = dayOf(report.incidentDate);
  const stage = stageOf(report.reportStage);
  return (
    <View style={styles.card}>
      <View style={styles.top}>
        <DateAndPrivacy date={date} isPrivate={report.isPrivate} />
        <ClassificationBadge text={report.reportableStatus} />
      </View>
      <View style={styles.middle}>
        <Text style={styles.name}>{name}</Text>
        <IconButton label={`Menu of ${name}, ${date}`} onPress={() => onMenu(report)}>
          <Icon name="more-vert" color={colors.textSoft} />
        </IconButton>
      </View>
      <Marked color={stage.color}>{stage.text}</Marked>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    padding: spacing.lg,
    paddingRight: spacing.sm,
    borderRadius: layout.card.borderRadius,
    backgroundColor: colors.surface,
    boxShadow: shadows.resting,
  },
  top: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    columnGap: spacing.sm,
    paddingRight: spacing.sm,
  },
  middle: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  name: { ...type.bodyStrong, flexShrink: 1 },
});
