/*
 * Draws a round button in the corner that either does one thing at a press or opens a column of
 * titled actions above itself. One flag, `isOpen`, decides whether the backdrop and the actions
 * are drawn, which icon the button shows and whether the back key is listened to. Only a press of
 * a button without `onPress` turns the flag on; the backdrop, the back key, an action or a second
 * press turns it off again.
 */
import { useEffect, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { onBackKey } from '../../device/backKey';
import { Text } from '../basics/Text';
import { Icon, type IconName } from '../theme/icons';
import { colors, radius, shadows, spacing, touchTarget, type } from '../theme/tokens';

interface FloatingAction {
  /**
   * Also the React key and what a screen reader says, so the actions of one button need different
   * titles.
   */
  title: string;
  icon: IconName;
  onPress: () => void;
}

interface FloatingButtonProps {
  icon: IconName;
  label: string;
  disabled?: boolean;
  /** What it does, or what it offers. */
  onPress?: () => void;
  /**
   * Reached only without `onPress`, which takes the place of the toggle: with both given the menu
   * never opens.
   */
  actions?: readonly FloatingAction[];
}

/** Stands over the page's lower right corner; leave room under the page's last row. */
export function FloatingButton({ icon, label, disabled = false, onPress, actions = [] }: FloatingButtonProps) {
  const [isOpen, setOpen] = useState(false);
  // What `onBackKey` returns becomes the effect's cleanup, so the handler goes when the menu
  // closes or the button is unmounted. While the menu is closed the back key is left to others.
  useEffect(() => (isOpen ? onBackKey(() => setOpen(false)) : undefined), [isOpen]);
  return (
    <>
      {isOpen && (
        <Pressable accessibilityLabel="Close the menu" onPress={() => setOpen(false)} style={styles.backdrop} />
      )}
      <View style={styles.corner}>
        {isOpen &&
          actions.map((action) => (
            <Pressable
              key={action.title}
              accessibilityRole="button"
              accessibilityLabel={action.title}
              onPress={() => {
                // Asked for before the action runs, so that the menu still closes if the action
                // throws.
                setOpen(false);
                action.onPress();
              }}
              style={({ pressed }) => [styles.action, pressed && styles.pressed]}
            >
              <Text style={styles.title}>{action.title}</Text>
              <Icon name={action.icon} size={24} color={colors.accent} />
            </Pressable>
          ))}
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={label}
          aria-expanded={actions.length > 0 ? isOpen : undefined}
          disabled={disabled}
          onPress={onPress ?? (() => setOpen(!isOpen))}
          style={({ pressed }) => [styles.button, disabled && styles.disabled, pressed && styles.pressed]}
        >
          <Icon name={isOpen ? 'close' : icon} size={26} color={colors.onAccent} />
        </Pressable>
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  backdrop: { ...StyleSheet.absoluteFill, backgroundColor: colors.backdrop },
  corner: {
    position: 'absolute',
    right: spacing.xl,
    bottom: spacing.xl,
    alignItems: 'flex-end',
    gap: spacing.md,
    pointerEvents: 'box-none',
  },
  action: {
    minHeight: touchTarget + 4,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    paddingHorizontal: spacing.lg,
    borderRadius: radius.round,
    backgroundColor: colors.surface,
    boxShadow: shadows.raised,
  },
  title: type.bodyStrong,
  button: {
    width: 56,
    height: 56,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.round,
    backgroundColor: colors.accent,
    boxShadow: shadows.raised,
  },
  disabled: { backgroundColor: colors.borderStrong },
  pressed: { opacity: 0.75 },
});
