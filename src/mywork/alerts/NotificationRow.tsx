/*
 * Draws one pressable row: a dot, a title and a single line of time. The caller passes the title
 * as a function, and the row calls it with the style that fits `isUnread`, so the caller decides
 * what element draws the text.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { colors, fonts, spacing, Text, type } from '../../core/ui';

interface Props {
  /** Drawn in this style, which tells unread ones apart. */
  title: (style: object) => ReactNode;
  /**
   * `false` is drawn as an empty string, so the time's text element stays in the row.
   */
  time: string | false;
  /**
   * A read row keeps the dot's 8 by 8 box without a colour, so titles start at the same place
   * either way.
   */
  isUnread: boolean;
  onPress: () => void;
}

/** An alert or a mention in its list. */
export const NotificationRow = ({ title, time, isUnread, onPress }: Props) => (
  <Pressable
    accessibilityRole="button"
    onPress={onPress}
    style={({ pressed }) => [styles.row, pressed && styles.pressed]}
  >
    <View aria-hidden style={[styles.dot, isUnread && styles.unread]} />
    <View style={styles.texts}>
      {title(isUnread ? styles.strong : styles.title)}
      <Text numberOfLines={1} style={styles.time}>
        {time || ''}
      </Text>
    </View>
  </Pressable>
);

const styles = StyleSheet.create({
  row: {
    minHeight: 64,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    paddingLeft: spacing.sm,
    paddingRight: spacing.lg,
    paddingVertical: spacing.md,
    borderBottomWidth: 1,
    borderBottomColor: colors.border,
    backgroundColor: colors.surface,
  },
  pressed: { backgroundColor: colors.accentSoft },
  dot: { width: 8, height: 8, borderRadius: 4 },
  unread: { backgroundColor: colors.accent },
  texts: { flex: 1, gap: 2 },
  title: { ...type.body, color: colors.text },
  strong: { ...type.body, fontFamily: fonts.bold, color: colors.text },
  time: { ...type.small, fontStyle: 'italic', color: colors.textSoft },
});
