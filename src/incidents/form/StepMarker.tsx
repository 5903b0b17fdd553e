/*
 * Shows progress as a row of numbered marks joined by lines. Everything follows from comparing
 * each step with the current one. At step 2, mark 1 has a check, the line to mark 2 is coloured as
 * done, mark 2 is accented, and mark 3 with its line stays plain. Screen readers get the row as
 * one element with a single label.
 */
import type { Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors, Icon, spacing, Text, type } from '../../core/ui';

/**
 * Its length is also the total in the spoken label.
 */
const STEPS = [1, 2, 3];

/** Where the person is in the form. */
export const StepMarker = ({ ref, current }: { ref?: Ref<View>; current: number }) => (
  <View ref={ref} role="group" accessible accessibilityLabel={`Step ${current} of ${STEPS.length}`} style={styles.row}>
    {STEPS.map((step) => (
      <View key={step} style={[styles.part, step > 1 && styles.later]}>
        {step > 1 && <View style={[styles.line, step <= current && styles.doneLine]} />}
        <View style={[styles.mark, step === current && styles.current, step < current && styles.done]}>
          {step < current ? (
            <Icon name="check" size={18} color={colors.onAccent} />
          ) : (
            <Text style={[styles.number, step === current && styles.currentNumber]}>{step}</Text>
          )}
        </View>
      </View>
    ))}
  </View>
);

/**
 * Later entries in a style array win, so current and done override the colours of mark. A radius
 * of 16 on a 32 by 32 box makes a circle. The parts after the first share the remaining width,
 * which stretches their lines.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', paddingHorizontal: spacing.lg },
  part: { flexDirection: 'row', alignItems: 'center' },
  later: { flex: 1 },
  line: { flex: 1, height: 2, backgroundColor: colors.border },
  doneLine: { backgroundColor: colors.success },
  mark: {
    width: 32,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderColor: colors.borderStrong,
    borderRadius: 16,
    backgroundColor: colors.surface,
  },
  current: { borderColor: colors.accent, backgroundColor: colors.accent },
  done: { borderColor: colors.success, backgroundColor: colors.success },
  number: { ...type.label, color: colors.textSoft },
  currentNumber: { color: colors.onAccent },
});
