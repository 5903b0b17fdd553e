/** The medication that was involved: entered pair by pair, listed below. */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { alertDialog, Button, colors, Icon, IconButton, radius, spacing, Text, TextInput, type } from '../../core/ui';
import type { Medication } from './record';
import { ReportField } from './ReportField';

interface InputProps {
  /**
   * Called only when both texts are filled in; the receiver keeps the list.
   */
  updateMedicationList: (name: string, dosage: string) => void;
  /** Typed but not yet added. The form keeps it, so that going back and forth loses nothing. */
  draft: Medication;
  /**
   * Gets the whole draft at every keystroke, not just the half that changed.
   */
  onDraft: (draft: Medication) => void;
}

/**
 * Serves as the empty draft after a pair is added. It is one shared object, so replace it and
 * don't write into it; the inputs below pass on copies.
 */
export const NO_MEDICATION: Medication = { medicationName: '', medicationDosage: '' };

/**
 * Keeps no state of its own: both inputs show the draft and send each change back up. If the form
 * doesn't store what onDraft gives it, typing has no effect.
 */
export function MedicationIR({ updateMedicationList, draft, onDraft }: InputProps) {
  const { medicationName, medicationDosage } = draft;
  const add = () => {
    // One half alone is refused: "Ibu" without a dosage brings the warning, and the draft stays so
    // that it can be completed.
    if (!medicationName || !medicationDosage) {
      return alertDialog('Warning', 'Please Enter Medication Name & Medication Dosage');
    }
    // The pair goes to the list before the draft is emptied. Nothing here looks for duplicates, so
    // adding the same pair twice passes it on twice.
    updateMedicationList(medicationName, medicationDosage);
    onDraft(NO_MEDICATION);
  };
  return (
    <View style={styles.row}>
      <TextInput
        placeholder="Name"
        accessibilityLabel="Medication Name"
        value={medicationName}
        maxLength={200}
        onChangeText={(text) => onDraft({ ...draft, medicationName: text })}
        style={styles.cell}
      />
      <TextInput
        placeholder="Dosage"
        value={medicationDosage}
        maxLength={200}
        onChangeText={(text) => onDraft({ ...draft, medicationDosage: text })}
        style={styles.cell}
      />
      <Button title="Add" accessibilityLabel="Add Medication" onPress={add} />
    </View>
  );
}

interface ListProps {
  /**
   * A row has no id and is known by its position alone, which also serves as its key. The same
   * medication may therefore be listed more than once.
   */
  rows: readonly Medication[];
  /** Without it the list is only read. */
  onRemove?: (index: number) => void;
}

/** Folded until its head is tapped. */
export function MedicationList({ rows, onRemove }: ListProps) {
  // This hook has to stay above the early return, since hooks must run in the same order at every
  // render. The state also outlives an empty list: if the last row is removed while unfolded, the
  // next one added shows unfolded.
  const [expanded, setExpanded] = useState(false);
  if (rows.length === 0) return null;
  return (
    <View style={styles.list}>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={`Medication, ${rows.length}`}
        aria-expanded={expanded}
        onPress={() => setExpanded(!expanded)}
        style={styles.head}
      >
        <Text style={type.bodyStrong}>Medication ({rows.length})</Text>
        <Icon name={expanded ? 'expand-less' : 'expand-more'} color={colors.textSoft} />
      </Pressable>
      {expanded && (
        <>
          <View style={styles.row}>
            <Text style={[styles.cell, styles.column]}>Name</Text>
            <Text style={[styles.cell, styles.column]}>Dosage</Text>
            {onRemove && <Text style={styles.column}>Action</Text>}
          </View>
          {rows.map(({ medicationName, medicationDosage }, index) => (
            <View key={index} style={[styles.row, styles.line]}>
              <Text style={styles.cell}>{medicationName}</Text>
              <Text style={styles.cell}>{medicationDosage}</Text>
              {onRemove && (
                <IconButton label={`Delete ${medicationName}`} onPress={() => onRemove(index)}>
                  <Icon name="delete-outline" color={colors.danger} />
                </IconButton>
              )}
            </View>
          ))}
        </>
      )}
    </View>
  );
}

/**
 * The rest of the props pass through to the input untouched.
 */
interface BlockProps extends InputProps {
  /** 0 hides the input, 2 asks for at least one. */
  need: number;
  /**
   * Shown whatever need is, so with 0 the rows can still be read and removed although no new one
   * can be entered.
   */
  rows: readonly Medication[];
  /**
   * Gets the position in rows as they are drawn now, so the receiver must remove from that same
   * list.
   */
  onRemove: (index: number) => void;
}

/** What is listed stays in view when no chosen type asks for it any more. */
export const MedicationBlock = ({ need, rows, onRemove, ...input }: BlockProps) => (
  <>
    {need > 0 && (
      <ReportField title="Medication" required={need === 2}>
        <MedicationIR {...input} />
      </ReportField>
    )}
    <MedicationList rows={rows} onRemove={onRemove} />
  </>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  cell: { flex: 1, minWidth: 0 },
  column: { ...type.label, color: colors.textSoft },
  line: { minHeight: 48, paddingVertical: spacing.xs, borderTopWidth: 1, borderColor: colors.border },
  list: { paddingHorizontal: spacing.md, borderRadius: radius.md, backgroundColor: colors.background },
  head: { minHeight: 48, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
});
