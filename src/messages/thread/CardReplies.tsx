/*
 * Draws one message of a thread as a card: writer and time, the text, the message it answers, its
 * files and the count of its replies. It keeps no state; the message comes in through the props
 * and every touch goes back out through the three callbacks. The text and the quote share the
 * `heights` map of the screen. The card is drawn inside DrawingGuard, whose fallback stands in for
 * this one message.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { colors, DrawingGuard, Icon, IconButton, spacing, Text, touchTarget, type } from '../../core/ui';
import { whichOne } from '../../core/whichOne';
import { RepliesBadge } from '../RepliesBadge';
import type { ThreadMessage } from '../types';
import { StoredFiles } from './StoredFiles';
import { Writer } from './Writer';
import { Written } from './Written';

interface Props {
  message: ThreadMessage;
  /**
   * Already formatted by the screen; the card also uses it to tell this message's menu button from
   * the others.
   */
  time: string;
  /** How high the texts were when they were last drawn. */
  heights: Map<string, number>;
  onOptions: (message: ThreadMessage) => void;
  onThread: (message: ThreadMessage) => void;
  /**
   * Gets the name as stored; the screen works out the address.
   */
  onFile: (name: string) => void;
}

/** One message of a thread. */
export const CardReplies = (props: Props) => (
  <DrawingGuard draw={() => <Card {...props} />} fallback={<Text style={type.title}>Something went wrong</Text>} />
);

/**
 * A component of its own, so its body runs when React renders it below DrawingGuard and not while
 * `draw` is called.
 */
function Card({ message, time, heights, onOptions, onThread, onFile }: Props) {
  // All but the first are tested for content before they are drawn. Boolean() matters there: a
  // bare length of 0 or an empty name would itself be rendered outside a Text, which React Native
  // does not allow.
  const { Details, OriginalMessage, Attachments, CommentReplies } = message;
  const openMenu = () => onOptions(message);
  // A Pressable normally makes its whole content one element for screen readers. Switched off
  // here, the menu button, files and replies can each be reached; the card also stays out of the
  // tab order, as the button opens the same menu.
  return (
    <Pressable accessible={false} tabIndex={-1} onLongPress={openMenu} style={styles.card}>
      <Writer
        written={message}
        time={time}
        action={
          // Keyboards have no long press, and texts that are pages of their own keep it to themselves.
          <IconButton label={whichOne('Message Options', message.Name, time)} onPress={openMenu}>
            <Icon name="more-vert" size={24} color={colors.textSoft} />
          </IconButton>
        }
      />
      <View style={styles.below}>
        <Written html={Details} heights={heights} />
        {Boolean(OriginalMessage?.Name) && (
          <View style={styles.quote}>
            <Text style={type.label}>{OriginalMessage?.Name}</Text>
            <Written html={OriginalMessage?.Details} heights={heights} label="Answered message" />
          </View>
        )}
        <StoredFiles names={Attachments} onOpen={onFile} />
        {Boolean(CommentReplies?.length) && (
          <Pressable accessibilityRole="button" onPress={() => onThread(message)} style={styles.replies}>
            <RepliesBadge count={CommentReplies?.length ?? 0} />
          </Pressable>
        )}
      </View>
    </Pressable>
  );
}

/**
 * `below` is set in by the 40 of Writer's photo plus the gap after it, so texts line up with the
 * name. Change the two together.
 */
const styles = StyleSheet.create({
  card: {
    paddingHorizontal: spacing.lg,
    paddingVertical: spacing.md,
    borderBottomWidth: 1,
    borderBottomColor: '#D9D9D9',
  },
  below: { marginTop: spacing.xs, marginLeft: 40 + spacing.md },
  quote: { marginVertical: spacing.sm, paddingLeft: spacing.md, borderLeftWidth: 2, borderLeftColor: colors.text },
  replies: { minHeight: touchTarget, justifyContent: 'center', alignSelf: 'flex-start' },
});
