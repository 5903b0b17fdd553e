import { memo } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Avatar, colors, Icon, spacing, Text, type } from '../core/ui';

interface Props {
  name: string;
  imagePath: string | null;
  /** Gender and age. */
  about: string;
  services: number;
  asNeeded: number;
  scheduled: number;
  onPress: () => void;
}

/** A person with care due in the chosen shift. */
export const PersonRow = memo(function PersonRow(props: Props) {
  const { name, imagePath, about, services, asNeeded, scheduled, onPress } = props;
  return (
    <Pressable
      accessibilityRole="button"
      onPress={onPress}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      <View aria-hidden>
        <Avatar size={60} imagePath={imagePath} name={name} />
      </View>
      <View style={styles.texts}>
        <Text style={styles.name}>{name}</Text>
        <Text style={styles.about}>{about}</Text>
        <Text
          style={styles.counts}
          accessibilityLabel={`${services} Services ${asNeeded} As Needed and ${scheduled} Scheduled`}
        >
          {`${services} Service(s) | ${asNeeded} As Needed | ${scheduled} Scheduled`}
        </Text>
      </View>
      <Icon name="chevron-right" size={24} color={colors.textFaint} />
    </Pressable>
  );
});

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    paddingHorizontal: spacing.lg,
    paddingVertical: spacing.md,
    borderBottomWidth: 1,
    borderBottomColor: colors.border,
    backgroundColor: colors.surface,
  },
  pressed: { backgroundColor: colors.accentSoft },
  texts: { flex: 1, gap: 2 },
  name: { ...type.heading, color: colors.text },
  about: { ...type.small, color: colors.textSoft },
  counts: { ...type.small, color: colors.text },
});
