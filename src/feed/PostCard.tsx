/*
 * Draws one post as a card: author and time, status, place, tags, text, picture and the buttons
 * for likes and comments. It keeps no state and loads nothing, so a like shows only once the
 * parent passes a changed post. Presses go up through the callbacks. Status and place are off
 * unless the parent asks for them, and other parts drop out when the post has nothing for them.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { joinedName, tidyText } from '../core/names';
import type { FeedTag } from '../core/types/feed';
import {
  AuthorPhoto,
  Badge,
  colors,
  Icon,
  type IconName,
  layout,
  shadows,
  spacing,
  Text,
  touchTarget,
  type,
  ViewablePicture,
} from '../core/ui';
import { DENIED, WAITING } from './postMenu';
import type { ShownPost } from './types';

interface Props {
  post: ShownPost;
  /** When it was written, as the reader's clocks show it. */
  time: string;
  /**
   * The four callbacks are what remains after `PostCard` has taken its other props by name, so
   * they arrive together as `on`. A further prop that is not named there would end up in `on` too.
   */
  onAuthor: () => void;
  /**
   * Gets the whole tag, since `PinloomFeed` needs the person's image from it as well as the id.
   */
  onTag: (tag: FeedTag) => void;
  onLike: () => void;
  onComments: () => void;
  /** The agency has posts approved: those that are not are marked. */
  showsStatus?: boolean;
  /**
   * Even when this is set, a post without an address gets no row for it.
   */
  showsPlace?: boolean;
  /** Of the picture, its width to its height. */
  shape: number;
  /** The post's menu. */
  menu?: ReactNode;
}

/** One post of the feed. */
export function PostCard({ post, time, showsPlace, showsStatus, shape, menu, ...on }: Props) {
  // Any of these may be empty. Missing counts are shown as 0, as in "0 Likes". `Boolean` around
  // the address and the text keeps an empty string from landing bare in a `View`, where React
  // Native does not allow text.
  const { createdByUserName: author, postContent, address, totalLikes, totalComments, isLikedByMe } = post;
  // Only the first picture is shown. Without `images` the empty list leaves `image` undefined, and
  // the picture is left out. `image.url` decides whether there is one and is its key in the cache,
  // while `postImagePath` is the address it is loaded from; until that is there, the source is
  // null.
  const [image] = post.images ?? [];
  return (
    <View style={styles.card}>
      <View style={styles.head}>
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={joinedName([author, 'says', postContent])}
          accessibilityHint="Shows who wrote it"
          onPress={on.onAuthor}
          style={styles.author}
        >
          <AuthorPhoto uri={post.imagePath} name={author} />
          <View style={styles.names}>
            <Text style={type.bodyStrong}>{author}</Text>
            <Text style={styles.soft}>{time}</Text>
          </View>
        </Pressable>
        {menu}
      </View>
      {showsStatus && <StatusBadge status={post.status} />}
      {showsPlace && Boolean(address) && (
        <View accessible accessibilityLabel={`posted at ${address}`} style={styles.place}>
          <Icon name="place" size={18} color={colors.textSoft} />
          <Text style={styles.soft}>{address}</Text>
        </View>
      )}
      {post.tags?.length > 0 && (
        <View style={styles.tags}>
          {post.tags.map((tag) => (
            <Pressable key={tag.id} accessibilityRole="link" onPress={() => on.onTag(tag)} style={styles.tag}>
              <Text style={styles.tagName}>#{tidyText(tag.individualName)}</Text>
            </Pressable>
          ))}
        </View>
      )}
      {Boolean(postContent) && <Text style={type.body}>{postContent}</Text>}
      {image?.url && (
        <ViewablePicture
          title={joinedName(['Picture by', author])}
          // The address is new each time, the picture is not.
          source={post.postImagePath ? { uri: post.postImagePath, cacheKey: image.url } : null}
          style={[styles.picture, { aspectRatio: shape }]}
        />
      )}
      <View style={styles.foot}>
        <FootButton
          icon={isLikedByMe ? 'favorite' : 'favorite-border'}
          color={isLikedByMe ? colors.required : colors.textSoft}
          title={`${totalLikes || 0} Likes`}
          selected={isLikedByMe}
          onPress={on.onLike}
        />
        <FootButton
          icon="chat-bubble-outline"
          color={colors.textSoft}
          title={`${totalComments || 0} Comments`}
          onPress={on.onComments}
        />
      </View>
    </View>
  );
}

/**
 * For a status that is neither waiting nor denied the result is `false`, which React draws as
 * nothing.
 */
function StatusBadge({ status }: { status: number }) {
  if (status === WAITING) return <Badge label="Pending for Review" backgroundColor={colors.warning} />;
  return status === DENIED && <Badge label="Denied" backgroundColor={colors.danger} />;
}

interface FootButtonProps {
  icon: IconName;
  color: string;
  title: string;
  /**
   * The comments button leaves this out, so `aria-pressed` is undefined there and it is not read
   * out as a switch.
   */
  selected?: boolean;
  onPress: () => void;
}

/**
 * Needs no label of its own: a screen reader takes the words inside, such as "3 Likes".
 */
const FootButton = ({ icon, color, title, selected, onPress }: FootButtonProps) => (
  <Pressable accessibilityRole="button" aria-pressed={selected} onPress={onPress} style={styles.footButton}>
    <Icon name={icon} size={24} color={color} />
    <Text style={styles.footText}>{title}</Text>
  </Pressable>
);

/**
 * The picture's height follows from its full width and `shape`: at 1.5, one that is 300 wide is
 * 200 high. The foot's margin of -8 takes back half of the card's padding of 16, as its buttons
 * are already 44 high.
 */
const styles = StyleSheet.create({
  card: {
    ...layout.card,
    gap: spacing.md,
    marginHorizontal: spacing.md,
    marginTop: spacing.md,
    boxShadow: shadows.resting,
  },
  head: { flexDirection: 'row', alignItems: 'flex-start' },
  author: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  names: { flex: 1 },
  soft: { ...type.small, flexShrink: 1, color: colors.textSoft },
  place: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs },
  tags: { flexDirection: 'row', flexWrap: 'wrap', columnGap: spacing.md },
  tag: { minHeight: touchTarget, maxWidth: '100%', justifyContent: 'center' },
  tagName: { ...type.label, color: colors.accentPressed },
  picture: { width: '100%', backgroundColor: colors.border },
  foot: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    borderTopWidth: 1,
    borderColor: colors.border,
    marginBottom: -spacing.sm,
  },
  footButton: {
    minHeight: touchTarget,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    paddingRight: spacing.sm,
  },
  footText: { ...type.label, color: colors.textSoft },
});
