/*
 * Draws one person of a list with picture, name, a short description and three counts of services.
 * The whole row is a single button that hands the person back to the owner. It is memoized, so a
 * long list redraws only the rows whose props have changed.
 */
import { memo } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import type { CareTrackerResident } from '../core/types/careTracker';
import { Avatar, colors, spacing, Text, type } from '../core/ui';

interface Props {
  /**
   * Compared by reference: changed counts show up only if they arrive in a new object, not if this
   * one is altered in place.
   */
  person: CareTrackerResident;
  name: string;
  /** Gender and age. */
  about: string;
  /**
   * Receives the person, so one and the same function can serve all rows. A new function for each
   * render would make the memo useless.
   */
  onPress: (person: CareTrackerResident) => void;
}

/** A person with care due in the chosen shift. */
export const PersonRow = memo(function PersonRow({ person, name, about, onPress }: Props) {
  const { imagePath, servicesCount, asNeededCount, total } = person;
  // The picture is hidden from screen readers because the name follows as text. The counts have a
  // spoken form of their own, without the bars and the '(s)'.
  return (
    <Pressable
      accessibilityRole="button"
      onPress={() => onPress(person)}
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
          accessibilityLabel={`${servicesCount} Services ${asNeededCount} As Needed and ${total} Scheduled`}
        >
          {`${servicesCount} Service(s) | ${asNeededCount} As Needed | ${total} Scheduled`}
        </Text>
      </View>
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
  counts: { ...type.small, fontSize: 13, color: colors.text },
});
