/*
 * A full-width button that announces itself and leaves the navigation to its caller.
 */
import { Pressable, StyleSheet } from 'react-native';
import { colors, Icon, radius, spacing, Text, type } from '../../core/ui';

/**
 * The label sits on the Pressable, so a screen reader meets one button instead of two icons and a
 * text.
 */
export function AnnouncementBanner({ onPress }: { onPress: () => void }) {
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel="Announcement"
      onPress={onPress}
      style={({ pressed }) => [styles.banner, pressed && styles.pressed]}
    >
      <Icon name="campaign" size={28} color={colors.onAccent} />
      <Text style={styles.bannerText}>Announcement</Text>
      <Icon name="chevron-right" size={24} color={colors.onAccent} />
    </Pressable>
  );
}

/**
 * The flexible text takes the spare width and so pushes the chevron to the far edge.
 */
const styles = StyleSheet.create({
  pressed: { opacity: 0.6 },
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    minHeight: 56,
    paddingHorizontal: spacing.lg,
    borderRadius: radius.lg,
    backgroundColor: colors.band,
  },
  bannerText: { ...type.bodyStrong, flex: 1, color: colors.onAccent },
});
