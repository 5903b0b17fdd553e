/*
 * Supplies the shared pieces for choosing from a list: a sheet that holds the rows, a row that can
 * be ticked, a numbered list of what was ticked, and a link to reopen the choice. None of them
 * keeps state. The caller passes in what is open or checked and gets taps back through callbacks,
 * so a tick shows only once the caller has drawn again with the new value.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Button, Checkbox, colors, FieldRow, Sheet, spacing, Text, type } from '../../../core/ui';

interface ChoiceSheetProps {
  open: boolean;
  title: string;
  done: string;
  /** The way out is drawn faintly while nothing is chosen, and works all the same. */
  faint?: boolean;
  onClose: () => void;
  children: ReactNode;
}

/** A list to tick in; every tap counts at once. */
export function ChoiceSheet({ open, title, done, faint, onClose, children }: ChoiceSheetProps) {
  // The button in the sheet's action and the sheet's own way of closing call the same `onClose`;
  // there is no separate cancel that would undo the taps. With taps set to "handled", a row reacts
  // to the first tap even while the keyboard is up.
  return (
    <Sheet
      open={open}
      title={title}
      onClose={onClose}
      action={<Button type="clear" title={done} onPress={onClose} containerStyle={faint && styles.faint} />}
    >
      <ScrollView style={styles.list} contentContainerStyle={styles.rows} keyboardShouldPersistTaps="handled">
        {children}
      </ScrollView>
    </Sheet>
  );
}

interface ChoiceRowProps {
  title: string;
  checked: boolean;
  onPress: () => void;
}

/**
 * Drawn with round icons but announced as a checkbox.
 */
export const ChoiceRow = ({ title, checked, onPress }: ChoiceRowProps) => (
  <Checkbox
    accessibilityRole="checkbox"
    checkedIcon="dot-circle-o"
    uncheckedIcon="circle-o"
    checkedColor={colors.accent}
    title={title}
    checked={checked}
    onPress={onPress}
    style={styles.row}
  />
);

interface ChosenListProps {
  /**
   * The id serves as the React key and must be unique within the list. An entry without `onPress`
   * is drawn as plain text, so it doesn't look as if it could be opened.
   */
  chosen: { id: number; title: string; onPress?: () => void }[];
}

/** What was chosen, numbered in its order. */
export const ChosenList = ({ chosen }: ChosenListProps) => (
  <View style={styles.chosen}>
    {chosen.map(({ id, title, onPress }, index) =>
      onPress ? (
        <FieldRow key={id} text={`${index + 1}. ${title}`} lines={0} onPress={onPress} />
      ) : (
        <Text key={id} style={styles.entry}>{`${index + 1}. ${title}`}</Text>
      ),
    )}
  </View>
);

/**
 * The visible title is just "Change"; the label tells a screen reader what would be changed.
 */
export const ChangeLink = ({ label, disabled, onPress }: { label: string; disabled: boolean; onPress: () => void }) => (
  <Button
    type="clear"
    title="Change"
    accessibilityLabel={`Change ${label}`}
    disabled={disabled}
    onPress={onPress}
    buttonStyle={styles.change}
  />
);

/**
 * The negative margin of `change` lets the button reach beyond its line, so that its height
 * doesn't stretch the title row it sits in.
 */
const styles = StyleSheet.create({
  list: { minHeight: 250 },
  rows: { paddingHorizontal: spacing.lg, paddingVertical: spacing.sm },
  row: { minHeight: 52, borderBottomWidth: 1, borderColor: colors.border },
  faint: { opacity: 0.5 },
  chosen: { gap: spacing.sm },
  entry: { ...type.body, paddingVertical: spacing.xs },
  change: { marginVertical: -spacing.md },
});
