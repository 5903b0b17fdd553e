/*
 * Draws one conversation as a card that opens it when pressed. CardMessages wraps the drawing in a
 * guard, so a thread that can't be drawn leaves a short text in its place. The card keeps no
 * state: read mark, time and handlers come from the list that shows it. Whether there is a menu
 * follows from onOptions alone, which also decides how much room the texts leave at the right
 * edge.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import {
  AuthorPhoto,
  colors,
  DrawingGuard,
  HtmlOrTextRenderer,
  Icon,
  IconButton,
  radius,
  spacing,
  Text,
  touchTarget,
  type,
} from '../../core/ui';
import type { MessageThread } from '../types';
import { RepliesBadge } from '../RepliesBadge';

interface Props {
  thread: MessageThread;
  /** When it was begun, as the reader's clocks show it. */
  time: string;
  /**
   * Decides the background, the dot, the weight of the subject and the colour of the replies
   * badge.
   */
  isRead: boolean;
  onOpen: (thread: MessageThread) => void;
  /** Opens the thread's menu, for whoever has one: a long press, or the dots beside it. */
  onOptions?: (thread: MessageThread) => void;
}

/** One conversation in the inbox. */
export const CardMessages = (props: Props) => (
  <DrawingGuard draw={() => <Card {...props} />} fallback={<Text style={type.title}>Something went wrong</Text>} />
);

function Card({ thread, time, isRead, onOpen, onOptions }: Props) {
  // A thread without a Count is taken to have no replies, and then no badge is drawn.
  const { Name, info, Subject, Details, Attachments, Count = 0 } = thread;
  // Undefined without onOptions, so that the long press, the dots and the room kept for them go
  // together.
  const openMenu = onOptions && (() => onOptions(thread));
  return (
    <View style={[styles.card, !isRead && styles.unread]}>
      <Pressable
        accessibilityRole="button"
        onPress={() => onOpen(thread)}
        onLongPress={openMenu}
        style={({ pressed }) => [styles.thread, pressed && styles.pressed]}
      >
        <AuthorPhoto size={55} uri={info?.ImagePath} name={Name} />
        <View style={[styles.texts, openMenu && styles.besideMenu]}>
          <View style={[styles.when, openMenu && styles.aboveMenu]}>
            <Text allowFontScaling={false} numberOfLines={1} style={styles.time}>
              {time}
            </Text>
            {!isRead && <View accessibilityRole="image" accessibilityLabel="Unread" style={styles.dot} />}
          </View>
          <View style={styles.row}>
            <Text allowFontScaling={false} style={styles.name}>
              {Name}
            </Text>
            {Boolean(Attachments?.length) && (
              <Icon name="attachment" size={22} color={colors.textFaint} accessibilityLabel="With attachments" />
            )}
            {Count > 0 && <RepliesBadge count={Count} isNew={!isRead} />}
          </View>
          <Text allowFontScaling={false} numberOfLines={1} style={isRead ? type.body : type.bodyStrong}>
            Subject: {Subject}
          </Text>
          <HtmlOrTextRenderer
            isMessage
            content={Details}
            numberOfLines={3}
            allowFontScaling={false}
            style={styles.preview}
          />
        </View>
      </Pressable>
      {openMenu && (
        <View style={styles.menu}>
          <IconButton label={`Options of ${Subject}`} onPress={openMenu}>
            <Icon name="more-vert" size={24} color={colors.textSoft} />
          </IconButton>
        </View>
      )}
    </View>
  );
}

/**
 * The menu lies over the card, outside the pressable part, so its button is not nested in another.
 * The texts keep clear of it: the card's own padding of spacing.md plus touchTarget - spacing.md
 * makes exactly touchTarget. The line with the time takes that extra padding back through a
 * negative margin of the same size, which works because the menu begins below that line.
 */
const styles = StyleSheet.create({
  card: {
    marginHorizontal: spacing.md,
    marginTop: spacing.sm,
    borderRadius: radius.md,
    backgroundColor: colors.surface,
  },
  unread: { backgroundColor: '#F6F5DC' },
  thread: { flexDirection: 'row', gap: spacing.md, padding: spacing.md },
  pressed: { opacity: 0.6 },
  texts: { flex: 1, gap: 2 },
  besideMenu: { paddingRight: touchTarget - spacing.md },
  when: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs },
  // On narrow phones a time without its "PM" would be read as another.
  aboveMenu: { marginRight: spacing.md - touchTarget },
  menu: { position: 'absolute', right: 0, top: spacing.md + 20, bottom: 0, justifyContent: 'center' },
  time: { ...type.small, color: colors.textSoft },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: spacing.sm, rowGap: 2 },
  name: { ...type.heading, flexShrink: 1 },
  dot: { width: 10, height: 10, borderRadius: 5, backgroundColor: colors.accent },
  preview: { ...type.body, color: colors.textSoft },
});
