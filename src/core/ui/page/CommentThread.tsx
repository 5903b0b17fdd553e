import { type ReactNode, useRef } from 'react';
import {
  ActivityIndicator,
  KeyboardAvoidingView,
  Pressable,
  ScrollView,
  StyleSheet,
  TextInput,
  View,
} from 'react-native';
import { Avatar } from '../basics/Avatar';
import { Button } from '../basics/Button';
import { Text } from '../basics/Text';
import { Icon } from '../theme/icons';
import { images } from '../theme/images';
import { colors, fonts, layout, radius, spacing, type } from '../theme/tokens';
import { LoadFailed } from './LoadFailed';
import { IconButton } from './ScreenHeader';

export interface Comment {
  key: string;
  /** In bold. */
  title: string;
  text?: ReactNode;
  /** Below the bubble, as when it was written. */
  note?: string;
  /** What screen readers say for the bubble. */
  label?: string;
  /** The author's picture; none is drawn when this is not given, a blank one for null. */
  picture?: string | null;
  onAuthor?: () => void;
  /** A long press. Without it the comment can't be deleted. */
  onDelete?: () => void;
}

interface ThreadProps {
  /** The oldest first. */
  comments: readonly Comment[];
  loading?: boolean;
  /** The first page didn't come: "none" would be wrong. */
  failed?: boolean;
  onRetry?: () => void;
  /** There are older ones. */
  onMore?: () => void;
  /** The thread follows its end when it grows. */
  followEnd?: boolean;
  /** Where comments are written, as a rule a `CommentBox`. */
  children?: ReactNode;
}

/** Comments with the place to write one below them, above the keyboard. */
export function CommentThread(props: ThreadProps) {
  const { comments, loading = false, failed = false, onRetry, onMore, followEnd = false, children } = props;
  const list = useRef<ScrollView>(null);
  const none = comments.length === 0;
  return (
    <KeyboardAvoidingView behavior="padding" style={styles.thread}>
      {loading && <ActivityIndicator accessibilityLabel="Loading" color={colors.accent} style={styles.loader} />}
      <ScrollView
        ref={list}
        style={styles.thread}
        contentContainerStyle={styles.comments}
        keyboardShouldPersistTaps="handled"
        onContentSizeChange={() => followEnd && list.current?.scrollToEnd()}
      >
        {onMore && !none && !loading && <Button type="clear" title="Load More" onPress={onMore} />}
        {none && !loading && failed && onRetry && (
          <LoadFailed text="The comments could not be loaded." onRetry={onRetry} />
        )}
        {none && !loading && !failed && <NoComment />}
        {comments.map(({ key, ...comment }) => (
          <CommentRow key={key} {...comment} />
        ))}
      </ScrollView>
      {children}
    </KeyboardAvoidingView>
  );
}

const NoComment = () => (
  <View style={styles.none}>
    <Icon name="chat-bubble-outline" size={56} color={colors.borderStrong} />
    <Text style={styles.noneText}>No Comment</Text>
  </View>
);

function CommentRow({ title, text, note, label, picture, onAuthor, onDelete }: Omit<Comment, 'key'>) {
  return (
    <View style={styles.row}>
      {picture !== undefined && (
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={`About ${title}`}
          disabled={!onAuthor}
          onPress={onAuthor}
          hitSlop={5}
        >
          <Avatar size={35} source={picture ? { uri: picture } : images.blank} />
        </Pressable>
      )}
      <View style={styles.texts}>
        <Pressable
          accessibilityLabel={label}
          accessibilityHint={onDelete && 'Hold to delete'}
          accessibilityActions={onDelete && [{ name: 'delete', label: 'Delete' }]}
          onAccessibilityAction={onDelete}
          disabled={!onDelete}
          onLongPress={onDelete}
          style={({ pressed }) => [styles.bubble, pressed && styles.pressed]}
        >
          <Text style={styles.title}>{title}</Text>
          {typeof text === 'string' ? <Text style={type.body}>{text}</Text> : text}
        </Pressable>
        {Boolean(note) && <Text style={styles.note}>{note}</Text>}
      </View>
    </View>
  );
}

interface BoxProps {
  text: string | undefined;
  onChangeText: (text: string) => void;
  onSend: () => void;
  sendLabel?: string;
}

export function CommentBox({ text = '', onChangeText, onSend, sendLabel = 'Save Comment' }: BoxProps) {
  return (
    <View style={styles.band}>
      <View style={styles.bar}>
        <View style={styles.box}>
          <TextInput
            multiline
            accessibilityLabel="Write a comment"
            placeholder="Write a comment"
            placeholderTextColor={colors.placeholder}
            value={text}
            onChangeText={onChangeText}
            style={styles.input}
          />
        </View>
        <IconButton label={sendLabel} onPress={onSend}>
          <Icon name="send" size={26} color={colors.accent} />
        </IconButton>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  thread: { flex: 1 },
  loader: { padding: spacing.md },
  comments: { ...layout.column, gap: spacing.lg, padding: spacing.lg },
  none: { alignItems: 'center', gap: spacing.md, paddingTop: 72 },
  noneText: { ...type.body, color: colors.textSoft },
  row: { flexDirection: 'row', gap: spacing.md },
  texts: { flex: 1, alignItems: 'flex-start' },
  bubble: {
    maxWidth: '100%',
    paddingHorizontal: spacing.lg,
    paddingVertical: spacing.md,
    borderRadius: radius.lg,
    backgroundColor: colors.surface,
  },
  pressed: { opacity: 0.5 },
  title: type.bodyStrong,
  note: { ...type.small, paddingTop: spacing.xs, paddingHorizontal: spacing.sm, color: colors.textFaint },
  band: { borderTopWidth: 1, borderColor: colors.border, backgroundColor: colors.surface },
  bar: { ...layout.column, flexDirection: 'row', alignItems: 'flex-end', gap: spacing.xs, padding: spacing.sm },
  box: { flex: 1 },
  input: {
    minHeight: 44,
    maxHeight: 130,
    paddingHorizontal: spacing.lg,
    paddingVertical: 11,
    borderRadius: 22,
    fontFamily: fonts.regular,
    fontSize: 16,
    lineHeight: 22,
    color: colors.text,
    outlineColor: colors.accent,
    backgroundColor: colors.background,
    // In a browser the box grows with its text as on phones.
    ...({ fieldSizing: 'content' } as object),
  },
});
