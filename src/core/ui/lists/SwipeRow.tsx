/*
 * Shows a row's content in one of three ways: bare when there is nothing to do, with a menu under
 * a screen reader, else inside a Swipeable with a button for each action behind its right edge.
 * While busy holds, the buttons are disabled and show a spinner in place of their icons.
 */
import type { ReactNode } from 'react';
import { ActivityIndicator, Pressable, StyleSheet, View } from 'react-native';
import Swipeable, { type SwipeableMethods } from 'react-native-gesture-handler/ReanimatedSwipeable';
import { useScreenReader } from '../../hooks/useScreenReader';
import { Icon } from '../theme/icons';
import { RowWithMenu } from './RowWithMenu';
import type { SwipeRowProps } from './swipeRowProps';
import { Text } from '../basics/Text';
import { colors, spacing, type } from '../theme/tokens';

/** A row whose actions come out when it is drawn to the left. A screen reader can't draw it: then they are in a menu. */
export function SwipeRow(props: SwipeRowProps): ReactNode {
  // The width is that of one button: three actions at the default 80 open 240. Titles are also the
  // buttons' keys, so they must differ within a row.
  const { actions, width = 80, enabled = true, busy = false, children } = props;
  const isRead = useScreenReader();
  // Stands below the hook, which has to run on every render. Going from one of the three forms to
  // another mounts the children anew, so state held inside them is lost.
  if (!enabled || actions.length === 0) return children;
  if (isRead) return <RowWithMenu {...props} />;
  return (
    <Swipeable
      friction={2}
      overshootRight={false}
      renderRightActions={(_progress, _translation, row: SwipeableMethods) => (
        <View style={styles.actions}>
          {actions.map(({ title, icon, color = colors.accent, onPress }) => (
            <Pressable
              key={title}
              accessibilityRole="button"
              accessibilityLabel={title}
              disabled={busy}
              onPress={() => {
                // Closes first, so the row is already on its way back when the action opens
                // something or removes the row.
                row.close();
                onPress();
              }}
              style={[styles.action, { width, backgroundColor: color }]}
            >
              {busy ? (
                <ActivityIndicator color={colors.onAccent} />
              ) : (
                icon && <Icon name={icon} size={24} color={colors.onAccent} />
              )}
              <Text numberOfLines={2} style={styles.title}>
                {title}
              </Text>
            </Pressable>
          ))}
        </View>
      )}
    >
      {children}
    </Swipeable>
  );
}

const styles = StyleSheet.create({
  actions: { flexDirection: 'row' },
  action: { alignItems: 'center', justifyContent: 'center', gap: spacing.xs, padding: spacing.xs },
  title: { ...type.label, textAlign: 'center', color: colors.onAccent },
});
