import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import type { Id } from '../../userInfo';
import { Icon } from '../theme/icons';
import { Text } from '../basics/Text';
import { colors, radius, spacing, touchTarget, type } from '../theme/tokens';

export interface Picked {
  id: Id;
  name: string;
}

/** What is picked so far; a tap takes one back. */
export const PickedChips = ({ rows, onRemove }: { rows: readonly Picked[]; onRemove: (id: Id) => void }) =>
  rows.length > 0 && (
    <View style={styles.chips}>
      {rows.map(({ id, name }) => (
        <Pressable
          key={id}
          accessibilityRole="button"
          accessibilityLabel={`Remove ${name}`}
          onPress={() => onRemove(id)}
          style={styles.chip}
        >
          <Text style={styles.name}>{name}</Text>
          <Icon name="close" size={18} color={colors.danger} />
        </Pressable>
      ))}
    </View>
  );

/** Above a list: however many there are, they leave it its place. */
export const ScrolledChips = (props: { rows: readonly Picked[]; onRemove: (id: Id) => void }) => (
  <ScrollView keyboardShouldPersistTaps="handled" style={styles.scrolled}>
    <PickedChips {...props} />
  </ScrollView>
);

const styles = StyleSheet.create({
  // Half a row more than three shows that there are others.
  scrolled: { flexGrow: 0, maxHeight: 3.5 * touchTarget + 3 * spacing.sm },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  chip: {
    maxWidth: '100%',
    minHeight: touchTarget,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    paddingHorizontal: spacing.md,
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: radius.round,
    backgroundColor: colors.background,
  },
  name: { ...type.body, flexShrink: 1 },
});
