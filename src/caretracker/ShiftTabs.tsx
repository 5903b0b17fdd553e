/*
 * Shows the shifts as a row of tabs that scrolls sideways, with the whole day in front. The parent
 * holds the choice and passes it as a name; a tap only reports the shift through onPick. Each tab
 * records its position when it is laid out, and the chosen tab's position drives the scrolling.
 */
import { useEffect, useRef, useState } from 'react';
import { Pressable, ScrollView, StyleSheet } from 'react-native';
import { colors, radius, spacing, Text, touchTarget, type } from '../core/ui';
import type { Shift } from '../core/types/careTracker';
import { shiftHours, wholeDay } from './shifts';

interface Props {
  shifts: readonly Shift[];
  /** The name of the chosen shift. */
  chosen: string;
  onPick: (shift: Shift) => void;
}

export function ShiftTabs({ shifts, chosen, onPick }: Props) {
  const row = useRef<ScrollView>(null);
  // The x of each tab by shift name. The updates build on the known places, since several tabs
  // report in the same pass and would otherwise overwrite each other.
  const [places, setPlaces] = useState<Record<string, number>>({});
  // Undefined until the chosen tab has been laid out; the effect then runs once it has a number.
  const place = places[chosen];

  // The current shift is chosen for the user and may lie beyond the edge.
  useEffect(() => {
    // Stops a little before the tab, so that part of its neighbour stays visible. A tab closer to
    // the start than spacing.xxl would give a negative offset, hence the floor of 0.
    if (place !== undefined) row.current?.scrollTo({ x: Math.max(0, place - spacing.xxl), animated: false });
  }, [place]);

  return (
    <ScrollView
      ref={row}
      horizontal
      accessibilityRole="tablist"
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      style={styles.strip}
      contentContainerStyle={styles.row}
    >
      {[wholeDay, ...shifts].map((shift) => {
        // Choice and position both go by name, so two shifts with the same name would light up
        // together and share one place.
        const isChosen = shift.name === chosen;
        return (
          <Pressable
            key={shift.id}
            accessibilityRole="tab"
            aria-selected={isChosen}
            onPress={() => onPick(shift)}
            onLayout={({ nativeEvent: { layout } }) => setPlaces((known) => ({ ...known, [shift.name]: layout.x }))}
            style={({ pressed }) => [styles.tab, isChosen && styles.chosen, pressed && styles.pressed]}
          >
            <Text style={[styles.name, isChosen && styles.chosenText]}>{shift.name}</Text>
            <Text style={[styles.hours, isChosen && styles.chosenText]}>{shiftHours(shift)}</Text>
          </Pressable>
        );
      })}
    </ScrollView>
  );
}

/**
 * A ScrollView grows to fill its parent by default; flexGrow 0 keeps the strip as high as its
 * tabs.
 */
const styles = StyleSheet.create({
  strip: { flexGrow: 0 },
  row: { gap: spacing.sm, paddingHorizontal: spacing.lg },
  tab: {
    minHeight: touchTarget,
    justifyContent: 'center',
    paddingHorizontal: spacing.md,
    paddingVertical: spacing.xs,
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: radius.md,
    backgroundColor: colors.surface,
  },
  chosen: { borderColor: colors.accent, backgroundColor: colors.accent },
  pressed: { opacity: 0.75 },
  name: type.label,
  hours: { ...type.small, fontSize: 13, color: colors.textSoft },
  chosenText: { color: colors.onAccent },
});
