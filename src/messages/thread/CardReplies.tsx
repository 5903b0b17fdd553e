import { Pressable, StyleSheet, View } from 'react-native';
import { colors, DrawingGuard, Icon, IconButton, spacing, Text, touchTarget, type, WebView } from '../../core/ui';
import { RepliesBadge } from '../RepliesBadge';
import type { ThreadMessage } from '../types';
import { messagePage } from './messagePage';
import { StoredFiles } from './StoredFiles';
import { Writer } from './Writer';

interface Props {
  message: ThreadMessage;
  time: string;
  /** How high the texts were when they were last drawn. */
  heights: Map<string, number>;
  onOptions: (message: ThreadMessage) => void;
  onThread: (message: ThreadMessage) => void;
  onFile: (name: string) => void;
}

/** One message of a thread. */
export const CardReplies = (props: Props) => (
  <DrawingGuard draw={() => <Card {...props} />} fallback={<Text style={type.title}>Something went wrong</Text>} />
);

function Card({ message, time, heights, onOptions, onThread, onFile }: Props) {
  const { Details, OriginalMessage, Attachments, CommentReplies } = message;
  const openMenu = () => onOptions(message);
  return (
    <Pressable accessible={false} tabIndex={-1} onLongPress={openMenu} style={styles.card}>
      <Writer
        written={message}
        time={time}
        action={
          // A long press doesn't reach the text below, which is a page of its own.
          <IconButton label="Message Options" onPress={openMenu}>
            <Icon name="more-vert" size={24} color={colors.textSoft} />
          </IconButton>
        }
      />
      <View style={styles.below}>
        <WebView htmlContent={messagePage(Details)} heights={heights} accessibilityLabel="Message" />
        {Boolean(OriginalMessage?.Name) && (
          <View style={styles.quote}>
            <Text style={type.label}>{OriginalMessage?.Name}</Text>
            <WebView
              htmlContent={messagePage(OriginalMessage?.Details)}
              heights={heights}
              accessibilityLabel="Answered message"
            />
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

const styles = StyleSheet.create({
  card: {
    paddingHorizontal: spacing.lg,
    paddingVertical: spacing.md,
    borderBottomWidth: 1,
    borderBottomColor: '#D9D9D9',
  },
  below: { marginLeft: 40 + spacing.md },
  quote: { marginVertical: spacing.sm, paddingLeft: spacing.md, borderLeftWidth: 2, borderLeftColor: colors.text },
  replies: { minHeight: touchTarget, justifyContent: 'center', alignSelf: 'flex-start' },
});
