/*
 * Asks for a note and, where the funding stream wants it, the number of people in the home, for
 * one person. Both values live in local state seeded from the props, and choosing a number swaps
 * the form for a list and back. Saving hands the person and both values to onSuccess; every other
 * way out goes through onClose, which gets the values if they differ from the presets. The sheet
 * is open as long as it is rendered, so the parent has to take it away after either callback.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useKeyboardListener } from '../../core/hooks/useKeyboard';
import { alertDialog, Avatar, colors, FieldRow, ListItem, Sheet, spacing, ThemedButton } from '../../core/ui';
import { InputSolid } from './InputSolid';
import { NOPList, type PeopleChoice } from './NOPList';

export interface Entered {
  /** "" when none was chosen. */
  numberofPeople: string;
  note: string;
}

/**
 * The person comes back with all fields it was given, marked with isEdit, next to what was
 * entered.
 */
export interface CheckInResult<Person> extends Entered {
  selectedResident: Person & { isEdit: true };
}

interface Props<Person> {
  residentInfo: Person;
  selectedPOF?: PeopleChoice;
  selectedNotes?: string;
  /** The funding stream wants to know how many people live in the home. */
  numberOfPeopleFlag: boolean;
  /**
   * Changes two things: "Skip" becomes "Close", and a wanted number becomes compulsory on saving.
   */
  fromCheckoutScreen?: boolean;
  /** With what was changed, if anything: a tap beside the window must not lose it. `isLeft` by "Skip" or "Close". */
  onClose: (entered?: Entered, isLeft?: boolean) => void;
  onSuccess: (result: CheckInResult<Person>) => void;
}

/** Note and number of people for one person who comes or goes. What is preset counts when the window opens. */
export function CheckInModal<Person extends { name: string; imagePath?: string | null }>(props: Props<Person>) {
  const { residentInfo, selectedPOF, selectedNotes = '', numberOfPeopleFlag, fromCheckoutScreen = false } = props;
  // The presets are read on the first render alone. Showing another person in the same mounted
  // instance would keep the previous number and note, so it needs a new mount or key.
  const [people, setPeople] = useState(selectedPOF);
  const [note, setNote] = useState(selectedNotes);
  // While true the list stands in place of the form. The note survives because its text is held
  // here and not in the input.
  const [isChoosing, setChoosing] = useState(false);
  // Hides the buttons while the keyboard is up.
  const isTyping = useKeyboardListener();

  // A preset number is passed on even when numberOfPeopleFlag is false and its field is not shown.
  const entered = { numberofPeople: people?.value ?? '', note };
  // Compares values and not choice objects: with "3" preset, picking 3 again is no change, but
  // adding a note is.
  const isChanged = people?.value !== selectedPOF?.value || note !== selectedNotes;
  // Returns a handler, so close(false) during render closes nothing yet. When one field changed,
  // both are still sent, so the receiver can take the pair as a whole.
  const close = (isLeft: boolean) => () => props.onClose(isChanged ? entered : undefined, isLeft);
  const save = () => {
    // At check-out a missing number stops the save with a warning, and the window stays open with
    // the note intact. At check-in the save goes through with numberofPeople as "".
    if (numberOfPeopleFlag && !people && fromCheckoutScreen) {
      return alertDialog('WARNING', 'Check out requires entering the number of people.');
    }
    const selectedResident = { ...residentInfo, isEdit: true as const };
    props.onSuccess({ selectedResident, ...entered });
  };

  return (
    <Sheet
      open
      title={residentInfo.name}
      action={
        <View aria-hidden style={styles.photo}>
          <Avatar size={40} imagePath={residentInfo.imagePath} name={residentInfo.name} />
        </View>
      }
      onClose={close(false)}
    >
      <View style={styles.body}>
        {isChoosing ? (
          <ScrollView style={styles.numbers}>
            {NOPList.map((choice) => (
              <ListItem
                key={choice.value}
                title={choice.label}
                onPress={() => {
                  setPeople(choice);
                  setChoosing(false);
                }}
              />
            ))}
          </ScrollView>
        ) : (
          <>
            {numberOfPeopleFlag && (
              <FieldRow
                text={people ? `${people.label} people living in home` : 'Number of people living in home'}
                isPrompt={!people}
                onPress={() => setChoosing(true)}
              />
            )}
            <InputSolid multiline placeholder="Write a Note" value={note} onChangeText={setNote} style={styles.note} />
            {!isTyping && (
              <View style={styles.buttons}>
                <ThemedButton
                  size="small"
                  title={fromCheckoutScreen ? 'Close' : 'Skip'}
                  onPress={close(true)}
                  containerStyle={styles.button}
                  buttonStyle={styles.leave}
                  titleStyle={styles.leaveTitle}
                />
                <ThemedButton size="small" title="Save" onPress={save} containerStyle={styles.button} />
              </View>
            )}
          </>
        )}
      </View>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  body: { gap: spacing.md, padding: spacing.lg },
  photo: { padding: spacing.sm },
  numbers: { maxHeight: 300 },
  note: { borderColor: colors.border },
  buttons: { flexDirection: 'row', justifyContent: 'space-between' },
  button: { width: '47%' },
  leave: { backgroundColor: '#EBEBEB' },
  leaveTitle: { color: '#000000' },
});
