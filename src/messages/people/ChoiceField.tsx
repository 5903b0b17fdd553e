/*
 * Draws a title and a row of chips as one large button. It keeps no state: the caller prepares the
 * chip texts and decides through onPress where a tap leads. Without chips, a prompt made from the
 * title takes their place.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { colors, layout, spacing, Text, touchTarget, type } from '../../core/ui';
import { NameChip } from './Messagerecipientscomponent';

interface Props {
  title: string;
  /**
   * Drawn exactly as given, so the caller does any shortening: a text like "3 More" becomes a chip
   * just as a name does. Texts may repeat, since the position serves as the key.
   */
  chips: readonly string[];
  onPress: () => void;
}

/** Programs, roles or groups whose staff are chosen. */
export const ChoiceField = ({ title, chips, onPress }: Props) => (
  <Pressable
    accessibilityRole="button"
    onPress={onPress}
    style={({ pressed }) => [styles.band, pressed && styles.pressed]}
  >
    <View style={styles.field}>
      <Text style={styles.title}>{title}</Text>
      {chips.length === 0 && <Text style={styles.prompt}>Click to Select {title}</Text>}
      {chips.map((name, index) => (
        <NameChip key={index} name={name} />
      ))}
    </View>
  </Pressable>
);

const styles = StyleSheet.create({
  band: { borderBottomWidth: 1, borderBottomColor: colors.border, backgroundColor: colors.background },
  field: {
    ...layout.column,
    minHeight: touchTarget + 4,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    alignContent: 'center',
    gap: spacing.sm,
    paddingHorizontal: spacing.lg,
    paddingVertical: spacing.xs,
  },
  pressed: { backgroundColor: colors.accentSoft },
  title: { ...type.bodyStrong, minWidth: 80, color: colors.textSoft },
  prompt: { ...type.body, color: colors.textFaint },
});
