/*
 * Shows one option of the service in a sheet with two halves, its readings and its prompts, of
 * which one is drawn at a time. What was entered comes from the form's lists in the props, and
 * each edit goes straight to the actions, so closing the sheet neither saves nor discards
 * anything. Which half is shown is decided by the caller as well.
 */
import { ScrollView, StyleSheet } from 'react-native';
import type { ServiceOption } from '../../../core/types/careTracker';
import { colors, Sheet, spacing, Text, type } from '../../../core/ui';
import { type Half, HalfTabs } from '../../HalfTabs';
import type { ChartingActions } from '../actions';
import { readingValue } from '../choices';
import type { ChosenPrompt, EnteredReading } from '../form';
import { ChoiceRow } from './ChoiceSheet';
import { ReadingInput } from './ReadingInput';

/**
 * `prompts` and `readings` are what the form holds, while the ones on offer are those of `option`;
 * the two are matched by id.
 */
interface OptionDetailProps {
  option: ServiceOption;
  prompts: ChosenPrompt[];
  readings: EnteredReading[];
  actions: ChartingActions;
  half: Half;
  onHalf: (half: Half) => void;
  onClose: () => void;
}

export function OptionDetail({ option, prompts, readings, actions, half, onHalf, onClose }: OptionDetailProps) {
  // The sheet is open for as long as this component is mounted, so the caller closes it by no
  // longer drawing it. Readings go out with the option's id as a fourth argument, which ties the
  // value to this option; ReadingsSection leaves that argument out. A missing list and an empty
  // one are treated alike and give the "No Reading" or "No Prompt" text.
  return (
    <Sheet open title={option.optionText} onClose={onClose}>
      <HalfTabs shown={half} onPick={onHalf} />
      <ScrollView style={styles.list} contentContainerStyle={styles.body} keyboardShouldPersistTaps="handled">
        {half === 'reading' &&
          (option.readings?.length ? (
            option.readings.map((reading) => (
              <ReadingInput
                key={reading.id}
                reading={reading}
                value={readingValue(readings, reading.id)}
                onChange={(text) => actions.handleInputChange(text, reading.id, reading.unit, option.option_Id)}
              />
            ))
          ) : (
            <Text style={styles.none}>No Reading</Text>
          ))}
        {half === 'prompts' &&
          (option.prompts?.length ? (
            option.prompts.map((prompt) => (
              <ChoiceRow
                key={prompt.id}
                title={prompt.promptText}
                checked={prompts.some(({ id }) => id === prompt.id)}
                onPress={() => actions.checkboxPressPrompt(prompt)}
              />
            ))
          ) : (
            <Text style={styles.none}>No Prompt</Text>
          ))}
      </ScrollView>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  list: { minHeight: 250 },
  body: { gap: spacing.md, padding: spacing.lg },
  none: { ...type.body, paddingVertical: spacing.xl, textAlign: 'center', color: colors.textSoft },
});
