/*
 * Lets the user pick hours and minutes from two scrolling columns in a modal layer. The given span
 * seeds local state, a tap on a row changes that state, and nothing reaches the caller before
 * Confirm. Confirm and Cancel just call back; the layer stays open until the caller changes
 * `visible`.
 */
import { useState } from 'react';
import { FlatList, Pressable, StyleSheet, View } from 'react-native';
import { Button } from '../basics/Button';
import { ModalLayer } from '../over/ModalLayer';
import { Text } from '../basics/Text';
import { colors, fonts, radius, spacing, type } from '../theme/tokens';

export interface TimeSpan {
  hours: number;
  minutes: number;
  /**
   * No column shows it: Confirm hands back the number that was given, or 0.
   */
  seconds?: number;
}

export interface TimerComponentProps {
  visible: boolean;
  /**
   * Read into state when the picker mounts; a later change doesn't move hours or minutes that are
   * already set.
   */
  value?: Partial<TimeSpan> | null;
  onConfirm: (span: Required<TimeSpan>) => void;
  onCancel: () => void;
}

/** A span of hours and minutes. The caller clears `visible`. */
export function TimerComponent(props: TimerComponentProps) {
  return (
    <ModalLayer open={props.visible} onClose={props.onCancel}>
      <SpanPicker {...props} />
    </ModalLayer>
  );
}

function SpanPicker({ value, onConfirm, onCancel }: TimerComponentProps) {
  // Missing, null and unreadable values become 0, since `Number` gives 0 or NaN for them; a
  // numeric text such as "7" becomes 7, which the rows need because they compare with `===`.
  const [hours, setHours] = useState(Number(value?.hours) || 0);
  const [minutes, setMinutes] = useState(Number(value?.minutes) || 0);
  // Given 1 h 30 min 15 s, a tap on hour 2 and then Confirm hands back 2, 30 and 15.
  return (
    <View role="dialog" aria-label="Select Time" style={styles.card}>
      <Text accessibilityRole="header" style={styles.title}>
        Select Time
      </Text>
      <View style={styles.columns}>
        <Column unit="Hr" count={24} chosen={hours} onPick={setHours} />
        <Column unit="Min" count={60} chosen={minutes} onPick={setMinutes} />
      </View>
      <View style={styles.buttons}>
        <Button type="clear" title="Cancel" onPress={onCancel} containerStyle={styles.button} />
        <Button
          title="Confirm"
          onPress={() => onConfirm({ hours, minutes, seconds: Number(value?.seconds) || 0 })}
          containerStyle={styles.button}
        />
      </View>
    </View>
  );
}

/**
 * The row style, the wheel's height and `getItemLayout` share this number. If they differed, the
 * list would compute wrong offsets and open at the wrong row.
 */
const rowHeight = 52;

/**
 * Offers the values 0 to `count - 1`, so 24 gives the hours 0 to 23. The chosen value is held by
 * the parent.
 */
function Column({
  unit,
  count,
  chosen,
  onPick,
}: {
  unit: string;
  count: number;
  chosen: number;
  onPick: (value: number) => void;
}) {
  // The list opens with one row above the chosen one, kept within the range where four rows fill
  // the wheel. Of 24, a chosen 9 starts at 8; 0 gives -1 and is raised to 0. Of 60, a chosen 59
  // gives 58 and is lowered to 56, so 56 to 59 show. The fixed layout lets the list start there
  // without measuring the rows before it.
  return (
    <View role="radiogroup" aria-label={unit} style={styles.column}>
      <Text style={styles.unit}>{unit}</Text>
      <FlatList
        data={Array.from({ length: count }, (_none, value) => value)}
        keyExtractor={String}
        extraData={chosen}
        initialScrollIndex={Math.max(0, Math.min(chosen - 1, count - 4))}
        getItemLayout={(_data, index) => ({ length: rowHeight, offset: rowHeight * index, index })}
        showsVerticalScrollIndicator={false}
        style={styles.wheel}
        renderItem={({ item }) => (
          <Pressable
            accessibilityRole="radio"
            accessibilityLabel={`${item} ${unit}`}
            aria-checked={item === chosen}
            onPress={() => onPick(item)}
            style={[styles.row, item === chosen && styles.chosen]}
          >
            <Text allowFontScaling={false} style={[styles.digits, item === chosen && styles.chosenDigits]}>
              {item}
            </Text>
          </Pressable>
        )}
      />
    </View>
  );
}

/**
 * The wheel's four rows, 208 points high, belong with the `count - 4` in `Column`: change both
 * together.
 */
const styles = StyleSheet.create({
  // On a low screen the wheels give way, not the buttons.
  card: {
    flexShrink: 1,
    width: 320,
    maxWidth: '100%',
    padding: spacing.lg,
    gap: spacing.md,
    borderRadius: radius.lg,
    backgroundColor: colors.surface,
  },
  title: { ...type.heading, textAlign: 'center' },
  columns: { flexShrink: 1, flexDirection: 'row', gap: spacing.lg },
  column: { flex: 1, gap: spacing.xs },
  unit: { fontFamily: fonts.medium, fontSize: 26, textAlign: 'center', color: colors.textSoft },
  wheel: { height: rowHeight * 4, flexShrink: 1 },
  row: { height: rowHeight, alignItems: 'center', justifyContent: 'center', borderRadius: radius.md },
  chosen: { backgroundColor: colors.accentSoft },
  digits: { fontSize: 34, lineHeight: 42, color: colors.textFaint },
  chosenDigits: { fontFamily: fonts.medium, color: colors.accentPressed },
  buttons: { flexDirection: 'row', gap: spacing.md },
  button: { flex: 1 },
});
