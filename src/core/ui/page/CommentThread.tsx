import { type ReactNode, type RefObject, useRef } from 'react';
import { ActivityIndicator, Pressable, ScrollView, StyleSheet, TextInput, View } from 'react-native';
import { whichOne } from '../../whichOne';
import { Avatar } from '../basics/Avatar';
import { Button } from '../basics/Button';
import { isWords, Text } from '../basics/Text';
import { Icon } from '../theme/icons';
import { images } from '../theme/images';
import { colors, fonts, layout, radius, spacing, type } from '../theme/tokens';
import { KeyboardArea } from './KeyboardArea';
import { LoadFailed } from './LoadFailed';
import { LongWait } from '../basics/LongWait';
import { NotAllLoaded } from './NotAllLoaded';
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
  /** A long press, or the bin beside it; told whose comment it is, for the question. Without it it can't be deleted. */
  onDelete?: (about: string) => void;
}

/** Pages that follow below, asked for as the end comes near. */
interface FurtherPages {
  loading?: boolean;
  /** The last one asked for did not come. */
  isLost?: boolean;
  onMore: () => void;
}

interface ThreadProps {
  /** The oldest first. */
  comments: readonly Comment[];
  loading?: boolean;
  /** The first page didn't come: "none" would be wrong. */
  failed?: boolean;
  onRetry?: () => void;
  /** There are older ones, above. */
  onMore?: () => void;
  further?: FurtherPages;
  /** Said when there is none. */
  none?: string;
  /** One is being deleted: no other can be meanwhile. */
  isDeleting?: boolean;
  /** The thread follows its end when it grows. */
  followEnd?: boolean;
  /** Where comments are written, as a rule a `CommentBox`. */
  children?: ReactNode;
}

/** Comments with the place to write one below them, above the keyboard. */
export function CommentThread(props: ThreadProps) {
  const { comments, loading = false, failed = false, onRetry, onMore, further, followEnd = false, children } = props;
  const list = useRef<ScrollView>(null);
  const none = comments.length === 0;
  const place = usePlace(list, comments);
  // The button keeps its room while older ones load: nothing moves until they are there.
  const isGrowing = Boolean(onMore) && !none;
  return (
    <KeyboardArea>
      {loading && !isGrowing && (
        <ActivityIndicator accessibilityLabel="Loading" color={colors.accent} style={styles.loader} />
      )}
      <ScrollView
        ref={list}
        style={styles.list}
        contentContainerStyle={styles.comments}
        keyboardShouldPersistTaps="handled"
        scrollEventThrottle={16}
        onLayout={({ nativeEvent: { layout: view } }) => place.seen(view.height)}
        onScroll={({ nativeEvent: { contentOffset, contentSize, layoutMeasurement: view } }) => {
          const left = contentSize.height - view.height - contentOffset.y;
          const isNearEnd = place.moved(contentOffset.y) && left < view.height / 10;
          if (isNearEnd && further && !further.loading && !further.isLost) further.onMore();
        }}
        onContentSizeChange={(_width, height) => {
          if (!place.resized(height) && followEnd) list.current?.scrollToEnd();
        }}
      >
        {isGrowing && <Button type="clear" title="Load More" loading={loading} onPress={onMore} />}
        {none && loading && onRetry && <LongWait onRetry={onRetry} />}
        {none && !loading && failed && onRetry && (
          <LoadFailed text="The comments could not be loaded." onRetry={onRetry} />
        )}
        {none && !loading && !failed && <NoComment text={props.none} />}
        {comments.map(({ key, ...comment }) => (
          <CommentRow key={key} {...comment} isDeleting={props.isDeleting} />
        ))}
        {!none && further && <ThreadEnd {...further} />}
      </ScrollView>
      {children}
    </KeyboardArea>
  );
}

/** How far above the end of the list its last comment can still be seen. */
const LAST_IN_VIEW = 100;

/**
 * Comments that come later are laid above those shown, or before one just written: whoever reads stays at the row that
 * was in view.
 */
function usePlace(list: RefObject<ScrollView | null>, comments: readonly Comment[]) {
  const last = useRef({ height: 0, y: 0, first: '', end: '', count: 0 });
  const view = useRef(0);
  const kept = useRef<number>(undefined);
  return {
    /** Whether somebody has scrolled: a list that only kept its place at the end asks for no further page. */
    moved: (y: number) => {
      last.current.y = y;
      // A slide to the end that was under way still moves it a little.
      if (kept.current !== undefined && Math.abs(y - kept.current) > LAST_IN_VIEW) kept.current = undefined;
      return kept.current === undefined;
    },
    seen: (height: number) => {
      view.current = height;
    },
    /** Whether the list has grown above what is in view. */
    resized: (height: number) => {
      const before = last.current;
      const end = comments.at(-1)?.key ?? '';
      const isEndInView = before.height - before.y - view.current < LAST_IN_VIEW;
      const grown =
        comments.findIndex(({ key }) => key === before.first) > 0 ||
        (isEndInView && end === before.end && comments.length > before.count);
      const y = grown ? before.y + height - before.height : before.y;
      last.current = { height, y, first: comments[0]?.key ?? '', end, count: comments.length };
      if (grown) {
        kept.current = y;
        list.current?.scrollTo({ y, animated: false });
      }
      return grown;
    },
  };
}

/** After a short page the end may be in view already, with nothing left to scroll. */
function ThreadEnd({ loading = false, isLost = false, onMore }: FurtherPages) {
  if (isLost && !loading) return <NotAllLoaded onRetry={onMore} />;
  return <Button type="clear" title="Show more" loading={loading} onPress={onMore} />;
}

const NoComment = ({ text = 'No Comment' }: { text?: string }) => (
  <View style={styles.none}>
    <Icon name="chat-bubble-outline" size={56} color={colors.borderStrong} />
    <Text style={styles.noneText}>{text}</Text>
  </View>
);

interface RowProps extends Omit<Comment, 'key'> {
  isDeleting?: boolean;
}

function CommentRow({ title, text, note, label, picture, onAuthor, onDelete, isDeleting }: RowProps) {
  const remove = onDelete && (() => onDelete(whichOne(title, note)));
  return (
    <View style={styles.row}>
      {picture !== undefined && (
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={`About ${title || 'the author'}`}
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
          disabled={!onDelete || isDeleting}
          onLongPress={remove}
          style={({ pressed }) => [styles.bubble, pressed && styles.pressed]}
        >
          <Text style={styles.title}>{title}</Text>
          {isWords(text) ? <Text style={type.body}>{text}</Text> : text}
        </Pressable>
        {Boolean(note) && <Text style={styles.note}>{note}</Text>}
      </View>
      {onDelete && (
        <IconButton label="Delete the comment" disabled={isDeleting} onPress={remove}>
          {isDeleting ? (
            <ActivityIndicator size="small" color={colors.textFaint} />
          ) : (
            <Icon name="delete-outline" size={20} color={colors.textFaint} />
          )}
        </IconButton>
      )}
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
  // A browser would keep the place in its own way as well.
  list: { flex: 1, ...({ overflowAnchor: 'none' } as object) },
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
