/*
 * Draws the control by which a reader confirms an announcement, in the form that `ackStyle` picks,
 * and calls `onConfirm` when that form's condition is met. The tick and the typed words are kept
 * here, so the parent hears nothing before that. An unmet condition brings a warning and leaves
 * the form as it is for another try.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { alertDialog, Button, Checkbox, colors, spacing, TextInput } from '../../core/ui';

/** How staff confirm that they have read it, by the agency's choice. */
const TICK = 1;
const PRESS = 2;
const TYPE = 3;

const WORDS = 'Please type "I Agree"';

export function AcknowledgementForm({ ackStyle, onConfirm }: { ackStyle: number; onConfirm: () => void }) {
  const [isTicked, setTicked] = useState(false);
  const [typed, setTyped] = useState('');
  const confirmTick = () => (isTicked ? onConfirm() : alertDialog('Warning', 'Please check I Acknowledge'));
  // Case is ignored, but the rest must match: 'I AGREE' is lowered to 'i agree' and passes, while
  // 'agree' brings the warning.
  const confirmWords = () => (typed.toLowerCase() === 'i agree' ? onConfirm() : alertDialog('Warning', WORDS));
  return (
    <View style={styles.foot}>
      {ackStyle === TICK && (
        <>
          <Checkbox title="I Acknowledge" checked={isTicked} onPress={() => setTicked(!isTicked)} />
          <Button title="Done" onPress={confirmTick} />
        </>
      )}
      {ackStyle === PRESS && <Button title="I Acknowledge" onPress={onConfirm} buttonStyle={styles.press} />}
      {ackStyle === TYPE && (
        <>
          <TextInput
            placeholder={WORDS}
            value={typed}
            onChangeText={setTyped}
            autoCorrect={false}
            style={styles.words}
          />
          <Button title="Done" onPress={confirmWords} />
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  foot: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: spacing.md },
  press: { backgroundColor: colors.success },
  words: { flex: 1 },
});
