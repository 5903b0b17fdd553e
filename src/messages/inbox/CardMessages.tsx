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
  type,
} from '../../core/ui';
import type { MessageThread } from '../types';
import { RepliesBadge } from '../RepliesBadge';

interface Props {
  thread: MessageThread;
  /** When it was begun, as the reader's clocks show it. */
  time: string;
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
  const { Name, info, Subject, Details, Attachments, Count = 0 } = thread;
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
        <View style={styles.texts}>
          <View style={styles.row}>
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
          </View>
          <Text allowFontScaling={false} numberOfLines={1} style={isRead ? type.body : type.bodyStrong}>
            Subject: {Subject}
          </Text>
          <HtmlOrTextRenderer isMessage content={Details} numberOfLines={3} style={styles.preview} />
          {Count > 0 && <RepliesBadge count={Count} isNew={!isRead} />}
        </View>
      </Pressable>
      {openMenu && (
        <IconButton label={`Options of ${Subject}`} onPress={openMenu}>
          <Icon name="more-vert" size={24} color={colors.textSoft} />
        </IconButton>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    marginHorizontal: spacing.md,
    marginTop: spacing.sm,
    borderRadius: radius.md,
    backgroundColor: colors.surface,
  },
  unread: { backgroundColor: '#F6F5DC' },
  thread: { flex: 1, flexDirection: 'row', gap: spacing.md, padding: spacing.md },
  pressed: { opacity: 0.6 },
  texts: { flex: 1, gap: 2 },
  time: { ...type.small, color: colors.textSoft },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  name: { ...type.heading, flexShrink: 1 },
  dot: { width: 10, height: 10, borderRadius: 5, backgroundColor: colors.accent },
  preview: { ...type.body, color: colors.textSoft },
});
