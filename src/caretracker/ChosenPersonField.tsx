/*
 * Shows the person a list is narrowed to, or a prompt to choose one. Pressing the text calls
 * onOpen in both cases, and a chosen person also gets a button that clears the choice. The field
 * keeps no state, so its look follows the person prop alone.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import type { ShortRecord } from '../core/types/people';
import { colors, Icon, IconButton, layout, spacing, Text, touchTarget, type } from '../core/ui';

interface Props {
  /** With id 0 its text is only a prompt. */
  person?: ShortRecord;
  onOpen: () => void;
  onClear: () => void;
}

export function ChosenPersonField({ person, onOpen, onClear }: Props) {
  // Both a missing person and one with id 0 count as not chosen. The text { id: 0, text: 'Select'
  // } is thus drawn in the placeholder colour, with the arrow and without the clear button.
  const isChosen = Boolean(person?.id);
  return (
    <View style={[styles.field, isChosen && styles.chosen]}>
      <Pressable accessibilityRole="button" aria-haspopup="dialog" onPress={onOpen} style={styles.name}>
        <Text numberOfLines={1} style={[styles.text, !isChosen && styles.prompt]}>
          {person?.text}
        </Text>
        {!isChosen && <Icon name="expand-more" size={20} color={colors.textSoft} />}
      </Pressable>
      {isChosen && (
        <IconButton label="Show everybody" onPress={onClear}>
          <Icon name="close" size={22} color={colors.text} />
        </IconButton>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  field: {
    minHeight: touchTarget,
    flexDirection: 'row',
    alignItems: 'center',
    ...layout.field,
  },
  chosen: { borderColor: colors.accent, backgroundColor: colors.accentSoft },
  name: {
    flex: 1,
    minHeight: touchTarget,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: spacing.md,
  },
  text: { ...type.body, flexShrink: 1 },
  prompt: { color: colors.placeholder },
});
