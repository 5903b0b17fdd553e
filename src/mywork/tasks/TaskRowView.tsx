/*
 * Draws one occurrence in the task list: the title with a status badge, and the day it is due.
 * Texts and badge tone come from taskRows; this code decides the colours and whether the day fits
 * beside the title. Being memoized, a row is redrawn for new props by identity, so a changed
 * occurrence must arrive as a new object and onPress should stay the same function between
 * renders.
 */
import { memo } from 'react';
import { Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import { Badge, colors, spacing, Text, type } from '../../core/ui';
import type { TaskRecord, TaskSchedule } from '../types';
import { dueTexts, taskBadge } from './taskRows';

/**
 * Keyed by badge tone. The tone "none" has no colour here and is drawn as plain text instead.
 */
const fills = { done: colors.success, begun: colors.warning, open: colors.accent, late: colors.danger };

/** A window this wide, measured in usual letters, has room for title and day side by side. */
const NARROW = 320;

interface Props {
  task: TaskRecord;
  schedule: TaskSchedule;
  /** Gets the due day as the detail says it. */
  onPress: (task: TaskRecord, due: string, schedule: TaskSchedule) => void;
}

export const TaskRowView = memo(function TaskRowView({ task, schedule, onPress }: Props) {
  const badge = taskBadge(task, schedule);
  const due = dueTexts(schedule);
  // Large system letters count as a narrower window: 390 wide at a font scale of 1.3 gives 300 and
  // stacks the row, at scale 1 it stays side by side.
  const { width, fontScale } = useWindowDimensions();
  /** Beside the day there would be too little of the title to know the task by. */
  const isStacked = width / fontScale < NARROW;
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={`${task.title} ${due.row}`}
      onPress={() => onPress(task, due.detail, schedule)}
      style={({ pressed }) => [styles.row, isStacked && styles.stackedRow, pressed && styles.pressed]}
    >
      <View style={[styles.texts, isStacked && styles.stackedTexts]}>
        <Text numberOfLines={isStacked ? undefined : 1} style={styles.title}>
          {task.title}
        </Text>
        {badge &&
          (badge.tone === 'none' ? (
            <Text style={styles.due}>{badge.text}</Text>
          ) : (
            <Badge label={badge.text} backgroundColor={fills[badge.tone]} />
          ))}
      </View>
      <Text numberOfLines={1} style={styles.due}>
        {due.row}
      </Text>
    </Pressable>
  );
});

/**
 * Stacking needs both parts: the row may wrap, and the texts take its full width, which pushes the
 * day onto a line of its own. The stacked styles come later in the style arrays so that they
 * override the basis set by flex.
 */
const styles = StyleSheet.create({
  row: {
    minHeight: 68,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    paddingHorizontal: spacing.lg,
    paddingVertical: spacing.md,
    borderBottomWidth: 1,
    borderBottomColor: colors.border,
    backgroundColor: colors.surface,
  },
  stackedRow: { flexWrap: 'wrap', rowGap: spacing.xs },
  pressed: { backgroundColor: colors.accentSoft },
  texts: { flex: 1, gap: spacing.xs },
  stackedTexts: { flexBasis: '100%' },
  title: type.heading,
  due: { ...type.small, color: colors.textSoft },
});
