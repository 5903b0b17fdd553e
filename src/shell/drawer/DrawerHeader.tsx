/*
 * Draws the coloured top of the side menu with the person's picture, name and job title. Without a
 * usable picture, the initials of the same joined name fill the circle.
 */
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { joinedName } from '../../core/names';
import { CachedImage, colors, fonts, spacing, Text, type } from '../../core/ui';
import type { UserInfo } from '../../core/userInfo';
import { getInitials } from './initials';

export function DrawerHeader({ profile }: { profile: UserInfo }) {
  // The inset is added to the band's padding, so the colour reaches behind the status bar while
  // the content stays below it.
  const { top } = useSafeAreaInsets();
  const { firstName, lastName, designation, imagePath } = profile;
  const fullName = joinedName([firstName, lastName]);
  return (
    <View style={[styles.band, { paddingTop: top + spacing.xl }]}>
      <View style={styles.photo}>{drawerImage(imagePath, fullName)}</View>
      <Text style={styles.name}>{fullName}</Text>
      {Boolean(designation) && <Text style={styles.title}>{designation}</Text>}
    </View>
  );
}

function drawerImage(imagePath: string | null | undefined, fullName: string) {
  // The path can also be the word "null" as text, which is truthy and would otherwise be loaded as
  // an image address.
  return imagePath && imagePath !== 'null' ? (
    <CachedImage uri={imagePath} accessibilityLabel={fullName} style={styles.picture} />
  ) : (
    <Text style={styles.initials}>{getInitials(fullName)}</Text>
  );
}

/**
 * The radius of 60 is half of the 120 side, which makes the frame a circle; overflow has to be
 * hidden for the square picture to be cut to it.
 */
const styles = StyleSheet.create({
  band: { alignItems: 'center', gap: spacing.xs, padding: spacing.lg, backgroundColor: colors.band },
  photo: {
    width: 120,
    height: 120,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    marginBottom: spacing.sm,
    borderRadius: 60,
    borderWidth: 3,
    borderColor: colors.surface,
    backgroundColor: colors.accentSoft,
  },
  picture: { width: '100%', height: '100%' },
  initials: { fontFamily: fonts.medium, fontSize: 40, color: colors.band },
  name: { ...type.heading, textAlign: 'center', color: colors.onAccent },
  title: { ...type.small, textAlign: 'center', color: colors.border },
});
