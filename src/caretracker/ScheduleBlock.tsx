/*
 * Draws one due time of a service and what has been charted for it. The omission, the assignment
 * and chartingChoice decide whether the time is a button that starts charting or plain text; log
 * entries and the omission line follow below. No state is kept here: a tap goes up through
 * onProvide or the callbacks from logActions, and the result comes back as new props.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { IN_PROGRESS } from '../core/careTexts';
import { SCHEDULE } from '../core/constants';
import type { LogRow, ServiceDetail, ServiceScheduleEntry } from '../core/types/careTracker';
import { colors, Icon, OptionMenu, radius, spacing, Text, touchTarget, type } from '../core/ui';
import { type LogActions, LogEntry } from './LogEntry';
import { scheduleText } from './scheduleText';
import { chartingChoice, omission } from './serviceAccess';

interface Props {
  entry: ServiceScheduleEntry;
  service: ServiceDetail;
  /** What was charted last may not show yet: nothing more is charted until it does. */
  isLoading: boolean;
  /** It may be charted already, and by this person. */
  isOpen: boolean;
  /** Whether the service is assigned to the staff member or to anybody. */
  isAssigned: boolean;
  /**
   * Looked up by a log's statusId; an id without a title shows as empty text.
   */
  statusTitles: readonly string[];
  omittedAt: (updatedOn: string) => string;
  /**
   * isRefuse is false from the main button and true from "Service Not Provided" in the menu.
   */
  onProvide: (entry: ServiceScheduleEntry, isRefuse: boolean) => void;
  logActions: (entry: ServiceScheduleEntry, log: LogRow) => LogActions;
}

/** One time at which the service is due, with what was charted for it. */
export function ScheduleBlock(props: Props) {
  const { entry, service, isAssigned, omittedAt } = props;
  const omitted = omission(entry);
  // A date range keeps its button and logs even when an omission is found; the "Omitted" line then
  // shows in addition to them, not in their place.
  const isRange = entry.schTypeId === SCHEDULE.DATE_RANGE;
  const isOmitted = omitted !== undefined && !isRange;
  // Leaves isOpen out on purpose, so that isClosed below can tell a time that is offered but not
  // open from one that is not offered at all.
  const isOffered = isAssigned && !isOmitted && chartingChoice(entry) !== 'none';
  const canProvide = isOffered && props.isOpen;
  // Grey marks two cases: a date range whose isChartingAllowed is anything but true, undefined
  // included, and a time that is offered but not open. With isOffered true and isOpen false,
  // canProvide is false and isClosed true. A single time assigned to somebody else stays plain
  // text.
  const isClosed = (isRange && entry.isChartingAllowed !== true) || (isOffered && !canProvide);
  return (
    <View style={styles.block}>
      {canProvide ? (
        <ProvideRow {...props} />
      ) : (
        <Text style={[styles.time, isClosed && styles.closed]}>{scheduleText(entry)}</Text>
      )}
      {!isOmitted && (
        <>
          {!isAssigned && <Text style={styles.assigned}>{`Assigned To ${staffNames(service)}`}</Text>}
          <Logs {...props} />
        </>
      )}
      {omitted && (
        <Text style={styles.omitted}>
          <Text style={styles.omittedWord}>Omitted</Text>
          {`  by ${omitted.initial_Omitted?.trim() ?? ''} at ${omittedAt(omitted.updatedOn)} `}
        </Text>
      )}
      {entry.omissionsLog?.[0]?.service_All && <Text style={styles.omitted}>{entry.omissionsLog[0].reason}</Text>}
    </View>
  );
}

/**
 * While loading, disabled stops the main button, and pointerEvents in the waiting style stops the
 * whole row, which covers the menu too. The menu has two options but one action, so "Cancel" has
 * nothing to run.
 */
function ProvideRow({ entry, isLoading, onProvide }: Props) {
  return (
    <View style={[styles.provide, isLoading && styles.waiting]}>
      <Pressable
        accessibilityRole="button"
        disabled={isLoading}
        onPress={() => onProvide(entry, false)}
        style={({ pressed }) => [styles.provideButton, pressed && styles.pressed]}
      >
        {entry.schTypeId === SCHEDULE.AD_HOC && entry.isDueBy && (
          <Icon name="access-time" size={20} color={colors.accent} />
        )}
        <Text style={styles.provideText}>{scheduleText(entry)}</Text>
        <Icon name="chevron-right" size={24} color={colors.accent} />
      </Pressable>
      {chartingChoice(entry) === 'provideOrRefuse' && (
        <OptionMenu
          accessibilityLabel="Select Option"
          about={scheduleText(entry)}
          options={['Service Not Provided', 'Cancel']}
          actions={[() => onProvide(entry, true)]}
          customButton={<Icon name="arrow-drop-down" size={32} color={colors.textSoft} />}
        />
      )}
    </View>
  );
}

/**
 * A missing staff list gives an empty text; two names are joined as "A, B".
 */
const staffNames = ({ serviceStaff }: ServiceDetail) =>
  (serviceStaff ?? []).map(({ staffName }) => staffName).join(', ');

function Logs({ entry, statusTitles, logActions }: Props) {
  const logs = entry.careTrackerLog ?? [];
  // The first log decides for the whole entry: while it is in progress, no LogEntry is drawn for
  // the later ones either. An in-progress log further down hides only itself. The ad hoc line
  // doesn't depend on this.
  const isStarted = logs[0]?.statusId === IN_PROGRESS;
  return logs.map((log) => (
    <View key={log.id}>
      {!isStarted && log.statusId !== IN_PROGRESS && (
        <LogEntry log={log} title={statusTitles[log.statusId] ?? ''} {...logActions(entry, log)} />
      )}
      {log.recordedAsAdhoc && <Text style={styles.assigned}>Recorded As Adhoc Service</Text>}
    </View>
  ));
}

const styles = StyleSheet.create({
  block: { gap: spacing.sm, padding: spacing.md, borderRadius: radius.lg, backgroundColor: colors.surface },
  time: type.bodyStrong,
  closed: { padding: spacing.md, borderRadius: radius.sm, color: colors.onDisabled, backgroundColor: colors.disabled },
  provide: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs },
  provideButton: {
    flex: 1,
    minHeight: touchTarget + spacing.sm,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    paddingHorizontal: spacing.md,
    borderWidth: 1.5,
    borderColor: colors.accent,
    borderRadius: radius.md,
    backgroundColor: colors.accentSoft,
  },
  waiting: { opacity: 0.5, pointerEvents: 'none' },
  pressed: { opacity: 0.7 },
  provideText: { ...type.bodyStrong, flex: 1, color: colors.accentPressed },
  assigned: { ...type.small, color: colors.textSoft },
  omitted: type.small,
  omittedWord: { ...type.label, color: colors.danger },
});
