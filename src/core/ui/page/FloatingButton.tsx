/*
 * Draws a round button in the corner of its parent that either acts at once or opens a small menu
 * above itself. The only state is whether that menu is open. While it is, a backdrop fills the
 * parent behind the menu, and a press on it, on the button or on the back key closes the menu
 * again. Choosing an action closes it too and then runs the action.
 */
import { useEffect, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { onBackKey } from '../../device/backKey';
import { Text } from '../basics/Text';
import { Icon, type IconName } from '../theme/icons';
import { colors, radius, shadows, spacing, type } from '../theme/tokens';

export interface FloatingAction {
  /**
   * Also the React key and the name for screen readers, so it has to be unique within `actions`.
   */
  title: string;
  icon: IconName;
  onPress: () => void;
}

export interface FloatingButtonProps {
  label: string;
  icon?: IconName;
  /**
   * Not called once `actions` is given, even if that list is empty.
   */
  onPress?: () => void;
  /** Shown above the button by a press, in place of `onPress`. */
  actions?: readonly FloatingAction[];
}

/** A round button over the lower right corner of a screen. Put it last into the screen. */
export function FloatingButton({ label, icon = 'add', onPress, actions }: FloatingButtonProps) {
  const [open, setOpen] = useState(false);
  // The back key is listened to only while the menu is open. What `onBackKey` returns serves as
  // the effect's cleanup, so listening ends on closing and on unmounting.
  useEffect(() => (open ? onBackKey(() => setOpen(false)) : undefined), [open]);
  return (
    <>
      {open && <Pressable accessibilityLabel="Close menu" onPress={() => setOpen(false)} style={styles.backdrop} />}
      <View pointerEvents="box-none" style={styles.corner}>
        {open &&
          actions?.map((action) => (
            <Pressable
              key={action.title}
              accessibilityRole="menuitem"
              accessibilityLabel={action.title}
              onPress={() => {
                // Closing comes first, so the menu does not stay open if the action throws.
                setOpen(false);
                action.onPress();
              }}
              style={styles.action}
            >
              <Text style={styles.title}>{action.title}</Text>
              <View style={[styles.round, styles.small]}>
                <Icon name={action.icon} size={24} color={colors.accent} />
              </View>
            </Pressable>
          ))}
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={label}
          aria-expanded={actions && open}
          onPress={actions ? () => setOpen(!open) : onPress}
          style={({ pressed }) => [styles.round, styles.large, pressed && styles.pressed]}
        >
          <Icon name={open ? 'close' : icon} size={28} color={colors.onAccent} />
        </Pressable>
      </View>
    </>
  );
}

/**
 * The corner (3) lies above the backdrop (2), which keeps the actions pressable. `marginRight: 4`
 * centres the small circles over the large one: 4 + 48 / 2 = 28 = 56 / 2.
 */
const styles = StyleSheet.create({
  backdrop: { ...StyleSheet.absoluteFill, zIndex: 2, backgroundColor: colors.backdrop, cursor: 'auto' },
  corner: {
    position: 'absolute',
    right: spacing.xl,
    bottom: spacing.xl,
    zIndex: 3,
    alignItems: 'flex-end',
    gap: spacing.lg,
  },
  action: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  title: {
    ...type.label,
    paddingHorizontal: spacing.md,
    paddingVertical: spacing.sm,
    borderRadius: radius.md,
    backgroundColor: colors.surface,
    overflow: 'hidden',
  },
  round: { alignItems: 'center', justifyContent: 'center', borderRadius: radius.round, boxShadow: shadows.raised },
  small: { width: 48, height: 48, marginRight: 4, backgroundColor: colors.surface },
  large: { width: 56, height: 56, backgroundColor: colors.accent },
  pressed: { backgroundColor: colors.accentPressed },
});
