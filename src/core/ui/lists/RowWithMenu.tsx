/*
 * Puts a menu button after a row's content and runs the action picked from the sheet it opens.
 * While `busy`, a spinner replaces the icon and the button can't be pressed.
 */
import type { ReactNode } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { actionSheet } from '../over/dialogs';
import { Icon } from '../theme/icons';
import { IconButton } from '../page/ScreenHeader';
import type { SwipeRowProps } from './swipeRowProps';
import { colors } from '../theme/tokens';

/** A row for whoever can't swipe it: its actions are in a menu at its end. */
export function RowWithMenu({ actions, about, enabled = true, busy = false, children }: SwipeRowProps): ReactNode {
  // Without actions the content is returned bare, with no empty menu beside it.
  if (!enabled || actions.length === 0) return children;
  const open = async () => {
    // The answer is an index into the titles, so they must stay in the order of `actions`. It is
    // compared with undefined because 0, the first action, is a valid pick.
    const picked = await actionSheet({ about, options: actions.map(({ title }) => title) });
    if (picked !== undefined) actions[picked].onPress();
  };
  return (
    <View style={styles.row}>
      <View style={styles.content}>{children}</View>
      <IconButton label={about ? `Row actions, ${about}` : 'Row actions'} disabled={busy} onPress={open}>
        {busy ? (
          <ActivityIndicator color={colors.accent} />
        ) : (
          <Icon name="more-vert" size={24} color={colors.textSoft} />
        )}
      </IconButton>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  content: { flex: 1 },
});
