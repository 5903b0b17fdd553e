/*
 * Shows a summary of one report in a bottom sheet, with buttons that lead on to its details or to
 * the supervisor's form. The parent owns the open state: a report opens the sheet, undefined
 * closes it, and onClose asks the parent to clear it. Body is drawn inside a DrawingGuard, so a
 * report that cannot be drawn gives an error card within the sheet.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { Cardforerror, Button, colors, DrawingGuard, Icon, Sheet, spacing, Text, type } from '../../core/ui';
import { IncidentTypes, LastChange, StepAndStatus } from '../ReportFacts';
import type { IRListRow } from '../types';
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
  /**
   * Left out when the report may not be classified from here; the Supervisor Action button is then
   * not drawn.
   */
  onClassify?: (report: IRListRow) => void;
}

/** What there is to know about a report at a glance, and the ways on. */
export function Incidentbottomsheet({ report, onClose, ...rest }: Props) {
  return (
    <Sheet open={report !== undefined} title="Incident Report" height={550} handle onClose={onClose}>
      {report && (
        <DrawingGuard
          draw={() => <Body report={report} onClose={onClose} {...rest} />}
          fallback={<Cardforerror msg="Something went wrong" />}
        />
      )}
    </Sheet>
  );
}

/**
 * The intersection makes report certain here, as the sheet draws the body only when there is one.
 */
function Body(props: Props & { report: IRListRow }) {
  const { report, description, updated, isIndiana, onClose, onInfo, onClassify } = props;
  // Builds the press handler for a way on. The sheet is closed before the next screen opens, so it
  // does not stay open over it; the report is still at hand, because the handler holds it from
  // this render.
  const leave = (way: (report: IRListRow) => void) => () => {
    onClose();
    way(report);
  };
  return (
    <>
      <ScrollView>
        <View style={styles.block}>
          <ReportTitle report={report} isIndiana={isIndiana} />
          {onClassify && <Button title="Supervisor Action" onPress={leave(onClassify)} />}
        </View>
        <View style={[styles.block, styles.steps]}>
          <StepAndStatus report={report} />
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
        <IncidentTypes groups={report.irType} />
      </ScrollView>
      <LastChange name={report.userName} date={updated} />
    </>
  );
}

const styles = StyleSheet.create({
  block: { gap: spacing.sm, padding: spacing.lg, borderBottomWidth: 1, borderColor: colors.border },
  steps: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', paddingVertical: spacing.xs },
  info: { paddingHorizontal: 0 },
  heading: type.label,
  description: { ...type.body, color: colors.textSoft },
});
