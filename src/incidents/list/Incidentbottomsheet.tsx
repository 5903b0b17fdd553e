import { ScrollView, StyleSheet, View } from 'react-native';
import { Button, colors, Icon, radius, Sheet, spacing, Text, type } from '../../core/ui';
import type { IRListRow } from '../types';
import { Progress } from './steps';
import { ReportTitle } from './ReportTitle';

interface Props {
  report: IRListRow | undefined;
  /** Comes later than the rest. */
  description?: string;
  /** In the time of the person's home. */
  updated: string | false;
  isIndiana: boolean;
  onClose: () => void;
  onInfo: (report: IRListRow) => void;
  onClassify?: (report: IRListRow) => void;
}

/** What there is to know about a report at a glance, and the ways on. */
export function Incidentbottomsheet({ report, onClose, ...rest }: Props) {
  return (
    <Sheet open={report !== undefined} title="Incident Report" height={550} onClose={onClose}>
      {report && <Body report={report} onClose={onClose} {...rest} />}
    </Sheet>
  );
}

function Body(props: Props & { report: IRListRow }) {
  const { report, description, updated, isIndiana, onClose, onInfo, onClassify } = props;
  const leave = (way: (report: IRListRow) => void) => () => {
    onClose();
    way(report);
  };
  return (
    <>
      <View style={styles.block}>
        <ReportTitle report={report} isIndiana={isIndiana} />
        {onClassify && <Button title="Supervisor Action" onPress={leave(onClassify)} buttonStyle={styles.classify} />}
      </View>
      <View style={[styles.block, styles.steps]}>
        <Progress {...report} />
        <Button
          type="clear"
          title="Info"
          icon={<Icon name="info" size={20} color={colors.accent} />}
          iconPosition="right"
          onPress={leave(onInfo)}
          buttonStyle={styles.info}
        />
      </View>
      {description !== undefined && (
        <View style={styles.block}>
          <Text style={styles.heading}>Description</Text>
          <Text numberOfLines={3} style={styles.description}>
            {description}
          </Text>
        </View>
      )}
      <ScrollView style={styles.types} contentContainerStyle={styles.chips}>
        {report.irType?.flatMap(({ group, types }, at) => [
          <Text key={`${at}`} style={[styles.chip, styles.group]}>
            {group}
          </Text>,
          ...(types ?? []).map((one, place) => (
            <Text key={`${at} ${place}`} style={styles.chip}>
              {one.type}
            </Text>
          )),
        ])}
      </ScrollView>
      <View style={styles.footer}>
        <Text style={styles.author}>{report.userName}</Text>
        {Boolean(updated) && <Text style={styles.updated}>{updated}</Text>}
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  block: { gap: spacing.sm, padding: spacing.lg, borderBottomWidth: 1, borderColor: colors.border },
  classify: { backgroundColor: '#217FD7' },
  steps: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', paddingVertical: spacing.xs },
  info: { paddingHorizontal: 0 },
  heading: type.label,
  description: { ...type.body, color: colors.textSoft },
  types: { height: 150, flexGrow: 0 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm, padding: spacing.lg },
  chip: {
    ...type.small,
    paddingHorizontal: spacing.md,
    paddingVertical: spacing.xs,
    borderRadius: radius.sm,
    backgroundColor: colors.background,
  },
  group: { fontFamily: type.label.fontFamily },
  footer: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    columnGap: spacing.lg,
    marginTop: 'auto',
    paddingHorizontal: spacing.lg,
    paddingTop: spacing.md,
  },
  author: type.label,
  updated: { ...type.small, fontStyle: 'italic', color: colors.textSoft },
});
