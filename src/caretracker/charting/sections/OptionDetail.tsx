import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import type { ServiceOption } from '../../../core/types/careTracker';
import { colors, Sheet, spacing, Text, touchTarget, type } from '../../../core/ui';
import type { ChartingActions } from '../actions';
import { readingValue } from '../choices';
import type { ChosenPrompt, EnteredReading } from '../form';
import { ChoiceRow } from './ChoiceSheet';
import { ReadingInput } from './ReadingInput';

interface OptionDetailProps {
  option: ServiceOption;
  prompts: ChosenPrompt[];
  readings: EnteredReading[];
  actions: ChartingActions;
  half: Half;
  onHalf: (half: Half) => void;
  onClose: () => void;
}

const halves = ['Readings', 'Prompts'] as const;
export type Half = (typeof halves)[number];

export function OptionDetail({ option, prompts, readings, actions, half, onHalf, onClose }: OptionDetailProps) {
  return (
    <Sheet open title={option.optionText} onClose={onClose}>
      <View accessibilityRole="tablist" style={styles.tabs}>
        {halves.map((title) => (
          <Pressable
            key={title}
            accessibilityRole="tab"
            accessibilityState={{ selected: title === half }}
            onPress={() => onHalf(title)}
            style={[styles.tab, title === half && styles.active]}
          >
            <Text style={[styles.tabTitle, title === half && styles.activeTitle]}>{title}</Text>
          </Pressable>
        ))}
      </View>
      <ScrollView style={styles.list} contentContainerStyle={styles.body} keyboardShouldPersistTaps="handled">
        {half === 'Readings' &&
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
        {half === 'Prompts' &&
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
  tabs: { flexDirection: 'row', borderBottomWidth: 1, borderColor: colors.border },
  tab: { flex: 1, minHeight: touchTarget, alignItems: 'center', justifyContent: 'center' },
  active: { borderBottomWidth: 3, borderColor: colors.success },
  tabTitle: { ...type.bodyStrong, color: colors.textSoft },
  activeTitle: { color: colors.success },
  list: { minHeight: 250 },
  body: { gap: spacing.md, padding: spacing.lg },
  none: { ...type.body, paddingVertical: spacing.xl, textAlign: 'center', color: colors.textSoft },
});
