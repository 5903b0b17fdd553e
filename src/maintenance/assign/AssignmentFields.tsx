/** To whom a request goes, and how vendors hear of it. */
import { ScrollView, StyleSheet, View } from 'react-native';
import { Button, Checkbox, colors, Field, FieldRow, ModalLayer, radius, spacing, Text, type } from '../../core/ui';
import { type AssignKind, type Choice, onlyPeopleNote } from '../assignment';
import { ChoiceField } from '../fields';

/**
 * The keys are the values of AssignKind and end up in the choice; the labels are only shown. The
 * const assertions keep the keys from widening to plain strings, which onKind wouldn't accept.
 */
const kinds = [
  { key: 'internal' as const, label: 'Internal' },
  { key: 'external' as const, label: 'External' },
];

/**
 * Nothing is held here: the values come from the form and each press goes back to it.
 * AssignmentEdits builds the whole set in its assigneeFields method.
 */
interface Props {
  choice: Choice;
  /** Who has to be called, one line each. */
  toCall: readonly string[];
  /**
   * Also decides whether the box for attachments is shown at all.
   */
  emailVendors: boolean;
  /**
   * Keeps its value while its box is hidden, so switching the e-mail off and on again shows the
   * earlier setting.
   */
  withDocuments: boolean;
  onKind: (kind: AssignKind) => void;
  onRoles: () => void;
  onUsers: () => void;
  onVendors: () => void;
  onEmail: () => void;
  onDocuments: () => void;
}

/**
 * The rest parameter gathers the callbacks, since the four values are taken out by name.
 */
export function AssigneeFields({ choice, toCall, emailVendors, withDocuments, ...on }: Props) {
  // Draws one field that opens a picker. Two chosen entries named A and B read "A, B"; with none
  // chosen the prompt stands there and is marked as such. Notes follow below the row, and the
  // empty default draws none.
  const row = (
    title: string,
    prompt: string,
    chosen: readonly { name: string }[],
    open: () => void,
    notes: readonly string[] = [],
  ) => (
    <Field title={title}>
      <FieldRow
        label={title}
        text={chosen.map(({ name }) => name).join(', ') || prompt}
        isPrompt={chosen.length === 0}
        lines={0}
        onPress={open}
      />
      <Notes lines={notes} />
    </Field>
  );
  // Internal work shows roles and users together, because chosen roles narrow the users on offer.
  // Once both are filled, onlyPeopleNote explains under the user row that the roles themselves get
  // nothing. The external branch passes the vendors to be called as the notes of its row.
  return (
    <>
      <ChoiceField title="Assign Type" options={kinds} chosen={choice.type} onPick={on.onKind} />
      {choice.type === 'internal' ? (
        <>
          {row('Assigned To Role', 'Select Role', choice.selectedRoles, on.onRoles)}
          {row('Assigned To User', 'Select User', choice.selectedUsers, on.onUsers, onlyPeopleNote(choice))}
        </>
      ) : (
        <>
          {row('Assigned To Vendor', 'Select Vendor', choice.selectedVendors, on.onVendors, toCall)}
          <View>
            <Checkbox title="Send Email To Vendor" checked={emailVendors} onPress={on.onEmail} />
            {emailVendors && <Checkbox title="Include Attachments" checked={withDocuments} onPress={on.onDocuments} />}
          </View>
        </>
      )}
    </>
  );
}

/** What a choice doesn't do, though it looks as if it did. */
export const Notes = ({ lines, isResult = false }: { lines: readonly string[]; isResult?: boolean }) =>
  lines.map((line) => (
    <Text key={line} style={[styles.note, isResult && styles.result]}>
      {line}
    </Text>
  ));

/** What has to be known before health information goes out by e-mail. */
export const AlertModal = ({ visible, onClose }: { visible: boolean; onClose: () => void }) => (
  <ModalLayer open={visible} onClose={onClose}>
    <View role="dialog" aria-label="Important notice" style={styles.notice}>
      <ScrollView contentContainerStyle={styles.texts}>
        <Text style={type.heading}>⚠ IMPORTANT NOTICE</Text>
        <Text style={type.body}>
          This email message and any attachments may contain protected health information (PHI) and/or personally
          identifiable information (PII) that is subject to HIPAA and the HITECH Act. They are confidential and intended
          only for the use of the addressee(s) named above.
        </Text>
        <Text style={type.heading}>DISCLAIMER</Text>
        <Text style={type.body}>
          This email message and any attachments are provided as is, with no warranty of any kind. Tolvane does not
          accept any responsibility for loss or damage arising from the use of this email.
        </Text>
      </ScrollView>
      <Button title="Got it" onPress={onClose} />
    </View>
  </ModalLayer>
);

/**
 * The notice may shrink on a low screen, which leaves its texts to scroll above the button. The
 * result style is laid over the note style, so its body type replaces the small one.
 */
const styles = StyleSheet.create({
  notice: {
    maxWidth: 480,
    flexShrink: 1,
    alignSelf: 'center',
    gap: spacing.lg,
    margin: spacing.lg,
    padding: spacing.xl,
    borderRadius: radius.lg,
    backgroundColor: colors.surface,
  },
  note: { ...type.small, color: colors.warning },
  result: { ...type.body, color: colors.warning, textAlign: 'center' },
  texts: { gap: spacing.md },
});
