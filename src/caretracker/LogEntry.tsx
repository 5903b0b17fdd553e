/*
 * Draws one log of a service as a row that opens on a press and offers its actions on a swipe.
 * Logs of one type take an early way out as a plain panel. The owner decides what may be done with
 * a log by passing or leaving out the callbacks.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import type { LogRow } from '../core/types/careTracker';
import { colors, Icon, radius, spacing, SwipeRow, Text, type } from '../core/ui';
import { whichOne } from '../core/whichOne';
import { isRefusal } from './statuses';

/** Logs of this type belong to another screen and are only shown here. */
const SHOWN_ONLY = 12;

/**
 * Leaving out onEdit or onUndo removes that action from the row, so a log that must not be changed
 * is given neither.
 */
export interface LogActions {
  onOpen: () => void;
  onEdit?: () => void;
  onUndo?: () => void;
}

interface Props extends LogActions {
  log: LogRow;
  title: string;
}

export function LogEntry({ log, title, onOpen, onEdit, onUndo }: Props) {
  // This return comes before the actions are built, so for such a log even callbacks that were
  // passed have no effect.
  if (log.type_Id === SHOWN_ONLY) {
    return (
      <View style={styles.panel}>
        <Text style={styles.status}>{title}</Text>
        <Text style={styles.status}>{log.status}</Text>
      </View>
    );
  }
  // Edit comes before Undo when both are there; with neither callback the array is empty.
  const actions = [
    ...(onEdit ? [{ title: 'Edit', color: colors.accent, onPress: onEdit }] : []),
    ...(onUndo ? [{ title: 'Undo', color: colors.danger, onPress: onUndo }] : []),
  ];
  // The status is appended to the title without a space, so any gap must be in the status text
  // itself: 'Bath' and ' given' make 'Bath given'. A missing status adds nothing.
  return (
    <SwipeRow about={whichOne(title + (log.status ?? ''))} actions={actions}>
      <Pressable
        accessibilityRole="button"
        onPress={onOpen}
        style={({ pressed }) => [styles.log, pressed && styles.pressed]}
      >
        <View style={[styles.bar, isRefusal(log.statusId) && styles.refused]}>
          <Icon name="check" size={20} color={colors.onAccent} />
          <Text style={styles.charted}>{`Service Charted${log.charted_service_status ?? ''}`}</Text>
        </View>
        <Text style={styles.status}>{title + (log.status ?? '')}</Text>
      </Pressable>
    </SwipeRow>
  );
}

/**
 * In the row's style array refused comes after bar, so its background replaces the green one for a
 * refusal.
 */
const styles = StyleSheet.create({
  panel: { borderWidth: 1, borderColor: colors.border, borderRadius: radius.md },
  log: {
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: radius.md,
    overflow: 'hidden',
    backgroundColor: colors.surface,
  },
  pressed: { opacity: 0.8 },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    paddingHorizontal: spacing.md,
    paddingVertical: spacing.sm,
    backgroundColor: colors.success,
  },
  refused: { backgroundColor: colors.danger },
  charted: { ...type.label, flexShrink: 1, color: colors.onAccent },
  status: { ...type.body, paddingHorizontal: spacing.md, paddingVertical: spacing.sm },
});
