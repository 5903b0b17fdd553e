/*
 * Draws the requester part of the form: the "Me" button, the row that opens the staff sheet, and
 * the contact number. Person, number and "Me" belong to the parent and come in as props; kept here
 * are only whether the sheet is open and which row was tapped. A tap goes to `onPick`, and the
 * sheet stays open until that promise ends.
 */
import type { LoadedList } from '../../core/loadedLists';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { lastFirst } from '../../core/names';
import type { StaffName } from '../../core/types/people';
import {
  Button,
  Field,
  FieldRow,
  Loader,
  NotAllLoaded,
  PickerSheet,
  spacing,
  Text,
  TextInput,
  type,
  colors,
} from '../../core/ui';
import { pickerList } from '../pickerList';
import type { FilterPerson } from '../types';

interface Props {
  hasProgram: boolean;
  staff: LoadedList<StaffName> | undefined;
  isMe: boolean;
  chosen: FilterPerson;
  phone: string;
  phoneError?: string | false;
  onMe: () => void;
  /** Ends when the person's number is there, too; false when it counts no more. */
  onPick: (person: StaffName) => Promise<void>;
  /** Whoever closes the sheet has chosen nobody. */
  onClose: () => void;
  /**
   * Gets the text as typed; the parent formats it and sends it back as `phone`.
   */
  onPhone: (text: string) => void;
}

/** Who asks for the repair, and under which number they can be reached. */
export function RequesterFields({ hasProgram, staff, isMe, chosen, phone, phoneError, ...on }: Props) {
  // The sheet is always mounted and opened by this flag alone.
  const [isOpen, setOpen] = useState(false);
  /** Whose number is on its way. */
  const [tapped, setTapped] = useState<number>();
  const list = pickerList(staff);
  // Inactive staff are not offered.
  const people = (staff?.rows ?? []).filter(({ isActive }) => isActive);
  // An empty list counts only when it is "ready". While loading or after a failure the row stays,
  // with a loader or a retry below it.
  const hasNobody = !hasProgram || (staff?.status === 'ready' && staff.rows.length === 0);
  // The tapped row is forgotten too, so the next opening marks `chosen` again.
  const leave = () => {
    setTapped(undefined);
    setOpen(false);
  };
  // The parent hears of it first and voids the load; a number that comes late then neither fills
  // the form nor closes a sheet opened anew.
  const close = () => {
    on.onClose();
    leave();
  };
  // Marks the row at once, while `chosen` is still the former person. A second tap moves the mark;
  // the first promise never ends, so only the last one closes the sheet.
  const pick = (person: StaffName) => {
    setTapped(person.id);
    void on.onPick(person).then(leave);
  };
  return (
    <>
      {hasNobody ? (
        <Field title="Requested By">
          <Text style={styles.none}>No Staff Associated with the Selected Program/Site.</Text>
        </Field>
      ) : (
        <Field title="Requested By">
          <View style={styles.row}>
            <Button
              type={isMe ? 'solid' : 'outline'}
              title="Me"
              accessibilityRole="checkbox"
              aria-checked={isMe}
              onPress={on.onMe}
            />
            <View style={styles.field}>
              <FieldRow
                label="Requested By"
                text={chosen.firstName ? lastFirst(chosen) : chosen.lastName}
                isPrompt={!chosen.id}
                disabled={isMe}
                onPress={() => setOpen(true)}
              />
            </View>
          </View>
          {list.loading && <Loader />}
          {list.onRetry && <NotAllLoaded onRetry={list.onRetry} />}
        </Field>
      )}
      {hasProgram && (
        <Field title="Point of Contact" name="phone" error={phoneError}>
          <TextInput
            placeholder="(XXX)XXX-XXXX"
            accessibilityLabel="Point of Contact"
            keyboardType="number-pad"
            maxLength={14}
            value={phone}
            onChangeText={on.onPhone}
          />
        </Field>
      )}
      <PickerSheet
        {...list}
        open={isOpen}
        title="Select Requested By Staff"
        items={people}
        labelOf={lastFirst}
        isSelected={({ id }) => id === (tapped ?? chosen.id)}
        onPick={pick}
        onClose={close}
      />
    </>
  );
}

const styles = StyleSheet.create({
  none: { ...type.body, color: colors.danger },
  row: { flexDirection: 'row', gap: spacing.md },
  field: { flex: 1 },
});
