import { Pressable, StyleSheet, View } from 'react-native';
import { Text } from '../basics/Text';
import { Icon } from '../theme/icons';
import { colors, layout, radius, spacing, touchTarget, type } from '../theme/tokens';

interface Props {
  title: string;
  names: readonly string[];
  /** How many of them stand on the field. */
  shown?: number;
  /** The sign that there is more to see; as a rule when not all names are shown. */
  hasMore?: boolean;
  disabled?: boolean;
  onPress: () => void;
}

/** A closed field with the first of those picked, and a sign that there are more. */
export const PickedNames = ({ title, names, shown = 2, hasMore = names.length > shown, disabled, onPress }: Props) => (
  <Pressable accessibilityRole="button" disabled={disabled} onPress={onPress} style={styles.card}>
    {title !== '' && <Text style={styles.title}>{title}</Text>}
    <View style={styles.row}>
      <View style={styles.names}>
        {names.slice(0, shown).map((name, index) => (
          <Text key={index} numberOfLines={1} style={styles.tag}>
            {name}
          </Text>
        ))}
        {names.length > shown && <Text style={styles.rest}>{`+${names.length - shown} more`}</Text>}
      </View>
      {hasMore && (
        <View style={styles.more}>
          <Icon name="chevron-right" size={20} color={colors.accent} accessibilityLabel="More" />
        </View>
      )}
    </View>
  </Pressable>
);

const styles = StyleSheet.create({
  card: {
    minHeight: touchTarget,
    gap: spacing.sm,
    padding: spacing.md,
    ...layout.field,
  },
  title: { ...type.label, color: colors.textSoft },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  names: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  tag: {
    ...type.body,
    maxWidth: '100%',
    paddingHorizontal: spacing.md,
    paddingVertical: spacing.xs,
    borderRadius: radius.sm,
    backgroundColor: colors.border,
  },
  rest: { ...type.bodyStrong, paddingVertical: spacing.xs, color: colors.accent },
  more: {
    width: 28,
    height: 28,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.round,
    backgroundColor: colors.accentSoft,
  },
});
