/*
 * Draws one resident as a row: photo, name, gender and age in one pressable area, with a menu
 * button next to it when the profile may be seen. The button lies beside that area, not inside it,
 * so each has its own press.
 */
import { memo } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { isTab } from '../core/device';
import { lastFirst } from '../core/names';
import type { ResidentRow } from '../core/types/people';
import { Avatar, colors, Icon, IconButton, spacing, Text, type } from '../core/ui';
import { calculateAge, genderWord, photoOf } from './people';

interface Props {
  resident: ResidentRow;
  /** May see the profile, and so the row's menu. */
  seesProfile: boolean;
  /**
   * Both handlers are given the whole resident, so one function can serve all rows.
   */
  onOpen: (resident: ResidentRow) => void;
  onMenu: (resident: ResidentRow) => void;
}

/**
 * `memo` compares the props by identity. A handler made anew at each drawing would redraw every
 * row, and a resident changed in place would not redraw its own.
 */
export const ResidentListRow = memo(function ResidentListRow({ resident, seesProfile, onOpen, onMenu }: Props) {
  const name = lastFirst(resident);
  // The permission also goes into the choice of the gender's wording.
  const gender = genderWord(resident.gender, seesProfile);
  return (
    <View style={styles.row}>
      <Pressable
        accessibilityRole="button"
        onPress={() => onOpen(resident)}
        style={({ pressed }) => [styles.person, pressed && styles.pressed]}
      >
        <View aria-hidden>
          <Avatar size={60} imagePath={photoOf(resident.imagePath)} name={name} />
        </View>
        <View style={styles.texts}>
          <Text style={styles.name}>{name}</Text>
          <Text accessibilityLabel={gender} style={styles.about}>
            {`${gender} / ${calculateAge(resident.dob)}`}
          </Text>
        </View>
      </Pressable>
      {seesProfile && (
        <IconButton label={`More about ${name}`} onPress={() => onMenu(resident)}>
          <Icon name="more-vert" size={isTab() ? 30 : 24} color={colors.textSoft} />
        </IconButton>
      )}
    </View>
  );
});

/**
 * `person` takes the width that the menu button leaves, and `texts` what the photo leaves.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingRight: spacing.xs,
    borderBottomWidth: 1,
    borderBottomColor: colors.border,
    backgroundColor: colors.surface,
  },
  person: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    paddingHorizontal: spacing.lg,
    paddingVertical: spacing.md,
  },
  pressed: { backgroundColor: colors.accentSoft },
  texts: { flex: 1, gap: 2 },
  name: { ...type.heading, color: colors.text },
  about: { ...type.body, color: colors.textSoft },
});
