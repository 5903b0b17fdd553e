/*
 * Pressing the row opens a sheet whose wheel is controlled by the parent: each turn goes out
 * through `onTurn` and comes back as `value`. Confirming passes no date, so the parent must have
 * kept the last turn. The only state here is whether the sheet is open.
 */
import WheelPicker from '@react-native-community/datetimepicker';
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import type { DateTimePickerProps } from './dateTimePickerProps';
import { ModalLayer } from '../over/ModalLayer';
import { Text } from '../basics/Text';
import { colors, fonts, radius, spacing, touchTarget } from '../theme/tokens';

/** The wheel in a sheet at the bottom. */
export function DateTimePicker(props: DateTimePickerProps) {
  const { kind, label, valueText, value, min, max, disabled, onOpen, onTurn, onConfirm, onCancel, children } = props;
  const [open, setOpen] = useState(false);
  // Builds a press handler, so calling it while rendering closes nothing yet. The Cancel button
  // and the sheet's own `onClose` share the same steps, so the parent hears of a cancel either
  // way.
  const closing = (then: () => void) => () => {
    setOpen(false);
    then();
  };
  return (
    <>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={label}
        accessibilityValue={{ text: valueText }}
        accessibilityState={{ disabled }}
        disabled={disabled}
        onPress={() => {
          // The returned start and limit aren't needed here: the parent's new state arrives as
          // `value` and `max`. React batches it with `setOpen`, so the sheet first appears with
          // the fresh values.
          onOpen();
          setOpen(true);
        }}
      >
        {children}
      </Pressable>
      <ModalLayer open={open} place="bottom" animation="slide" onClose={closing(onCancel)}>
        <View style={styles.sheet}>
          <View style={styles.header}>
            <SheetButton title="Cancel" color={colors.danger} onPress={closing(onCancel)} />
            <SheetButton title="Confirm" color={colors.success} onPress={closing(onConfirm)} />
          </View>
          <WheelPicker
            mode={kind}
            display="spinner"
            themeVariant="light"
            locale="en-US"
            value={value}
            minimumDate={min}
            maximumDate={max}
            onValueChange={(_event, date) => onTurn(date)}
            style={styles.wheel}
          />
        </View>
      </ModalLayer>
    </>
  );
}

/**
 * This constant may stand below the component that uses it, because it is first read when the
 * sheet renders, after the module has loaded.
 */
const SheetButton = ({ title, color, onPress }: { title: string; color: string; onPress: () => void }) => (
  <Pressable accessibilityRole="button" onPress={onPress} style={styles.button}>
    <Text style={[styles.buttonText, { color }]}>{title}</Text>
  </Pressable>
);

const styles = StyleSheet.create({
  sheet: {
    paddingBottom: spacing.xxl,
    borderTopLeftRadius: radius.lg,
    borderTopRightRadius: radius.lg,
    backgroundColor: colors.surface,
  },
  header: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingHorizontal: spacing.sm,
    borderBottomWidth: 1,
    borderColor: colors.border,
  },
  button: { minHeight: touchTarget + 4, justifyContent: 'center', paddingHorizontal: spacing.md },
  buttonText: { fontFamily: fonts.medium, fontSize: 18 },
  wheel: { alignSelf: 'center' },
});
