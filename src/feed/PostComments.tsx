/*
 * Shows the comments on one post as a thread, with a box to add another. The post's id moves from
 * the params into the state as `cpostId`, and loading, paging and sending pass it to inherited
 * methods. On each drawing `shown` turns the rows into what `CommentThread` takes. The header's
 * back button runs `done`, which tells the opener before it leaves.
 */
import { StyleSheet, View } from 'react-native';
import type { ScreenProps } from '../base/screenBase';
import { APP, TYPE } from '../core/constants';
import { timeAgo } from '../core/datetime';
import { sameId } from '../core/helpers';
import { joinedName } from '../core/names';
import type { FeedComment } from '../core/types/feed';
import {
  colors,
  type Comment,
  CommentBox,
  CommentThread,
  Icon,
  layout,
  Richtextviewercomponent,
  ScreenHeader,
  spacing,
  Text,
  type,
} from '../core/ui';
import type { Id } from '../core/userInfo';
import { StaffCards } from './StaffCards';

type Params = ScreenProps<{
  postId?: Id;
  likeByme?: boolean;
  totalLikes?: number;
  /**
   * Optional: without it `done` just goes back.
   */
  returnData?: (postId: Id) => void;
}>;

/** What colleagues say to a post. */
export default class PostComments extends StaffCards<Params> {
  override startState() {
    return { cpostId: this.params.postId ?? 0, commentsDataSource: [] };
  }
  override componentDidMount() {
    // Not awaited, so the comments need not wait for the rights. `shown` asks about them again at
    // each drawing.
    void this.getPermissions();
    this.loadComments();
  }

  loadComments() {
    void this.commentsPostsApi(false, this.state.cpostId ?? 0);
  }
  loadMore() {
    this._commentsPostsLoadMore(this.state.cpostId ?? 0);
  }
  send() {
    void this.opostCommentAdding(this.state.cpostId ?? 0, this.state.postComment ?? '');
  }
  /**
   * Reached as `this.type`, so it does not clash with the text styles imported as `type`. It keeps
   * what is in the box for `send`.
   */
  type(postComment: string) {
    this.setState({ postComment });
  }
  /** The feed counts the comments anew. */
  done() {
    // Called whether or not a comment was added.
    this.params.returnData?.(this.state.cpostId ?? 0);
    this.prevScreen();
  }

  canDeleteComment(staffId: Id) {
    const isOwn = sameId(staffId, this.loginUserInfo.loginId);
    // The right is asked for only when the comment is somebody else's.
    return isOwn || this.checkPermission(APP.PINLOOM_DELETE_OTHERS_COMMENTS_CONTROL, TYPE.VIEW);
  }

  /**
   * `render` hands this to `map` as a bare function, yet it uses `this`, so it relies on being
   * bound to the screen. `onDelete` stays undefined where the reader may not delete.
   */
  private shown(row: object): Comment {
    const { id, staffId, staffImagePath, postStaffName, comment, createdOn } = row as FeedComment;
    return {
      key: String(id),
      title: postStaffName,
      text: <Richtextviewercomponent showMsg={comment} />,
      label: joinedName([postStaffName, 'says', comment]),
      note: timeAgo(this.setdate(createdOn)),
      picture: staffImagePath ?? null,
      onAuthor: () => this.openUserProfile(staffId),
      onDelete: this.canDeleteComment(staffId) ? (about) => this.deleteComment(id, about) : undefined,
    };
  }

  /** As it was when the comments were opened. */
  renderLikeButton() {
    const { likeByme = false } = this.params;
    // Unlike a default in the line above, `||` turns null into 0 as well.
    const totalLikes = this.params.totalLikes || 0;
    return (
      <View accessible accessibilityLabel={`${totalLikes} Likes`} style={styles.likes}>
        <Icon name="favorite" size={22} color={likeByme ? colors.required : colors.text} />
        <Text style={type.label}>{totalLikes}</Text>
      </View>
    );
  }

  override render() {
    // `commentsHasMoreRecords` decides whether the thread gets an `onMore` at all.
    const { commentsDataSource, isCommentsLoading, commentsHasMoreRecords, threadLost, newcomment, postComment } =
      this.state;
    return (
      <View style={layout.screen}>
        <ScreenHeader align="left" left="back" onLeft={this.done} title="Comments" right={this.renderLikeButton()} />
        <CommentThread
          comments={commentsDataSource.map(this.shown)}
          loading={isCommentsLoading}
          failed={threadLost}
          onRetry={this.loadComments}
          onMore={commentsHasMoreRecords ? this.loadMore : undefined}
          followEnd={newcomment}
        >
          <CommentBox text={postComment} onChangeText={this.type} onSend={this.send} sendLabel="Save comment" />
        </CommentThread>
        {this.modelUserInfo()}
      </View>
    );
  }
}

const styles = StyleSheet.create({
  likes: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs, paddingHorizontal: spacing.md },
});
