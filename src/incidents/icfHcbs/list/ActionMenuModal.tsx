import { ActivityIndicator, Pressable, ScrollView, StyleSheet } from 'react-native';
import { colors, Icon, Sheet, spacing, Text, type } from '../../../core/ui';
import type { MenuItem, Section } from './actionMenu';

interface Props {
  visibleModal: boolean;
  /** Whose report it is. */
  title: string;
  /** Of the incident: a person may have several reports. */
  date: string;
  data: readonly MenuItem[];
  /** The chosen one, while the report's detail is on its way: no other can be chosen then. */
  loading?: Section;
  onClose: () => void;
  callbackForMove: (item: MenuItem) => void;
}

/** The sections of a report that somebody may see. */
export const ActionMenuModal = ({ visibleModal, title, date, data, loading, onClose, callbackForMove }: Props) => (
  <Sheet open={visibleModal} title={title} handle onClose={onClose}>
    <ScrollView>
      <Text style={styles.date}>{`Incident of ${date}`}</Text>
      {data.map((item) => (
        <ActionMenuListItem
          key={item.section}
          item={item}
          loading={loading === item.section}
          disabled={loading !== undefined}
          onPress={() => callbackForMove(item)}
        />
      ))}
    </ScrollView>
  </Sheet>
);

interface RowProps {
  item: MenuItem;
  loading: boolean;
  disabled: boolean;
  onPress: () => void;
}

const ActionMenuListItem = ({ item, loading, disabled, onPress }: RowProps) => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel={item.title}
    aria-busy={loading}
    disabled={disabled}
    onPress={onPress}
    style={({ pressed }) => [styles.row, pressed && styles.pressed]}
  >
    <Text numberOfLines={1} style={[styles.title, disabled && !loading && styles.off]}>
      {item.title}
    </Text>
    {loading ? (
      <ActivityIndicator color={colors.accent} />
    ) : (
      <Icon name="keyboard-arrow-right" size={26} color={colors.textFaint} />
    )}
  </Pressable>
);

const styles = StyleSheet.create({
  date: { ...type.label, paddingHorizontal: spacing.lg, paddingTop: spacing.md, color: colors.textSoft },
  row: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    paddingHorizontal: spacing.lg,
    borderBottomWidth: 1,
    borderColor: colors.border,
  },
  pressed: { backgroundColor: colors.accentSoft },
  title: { ...type.body, flex: 1 },
  off: { color: colors.textFaint },
});
