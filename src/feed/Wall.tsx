/*
 * Shows a paged list of posts, with a composer bar, a status switch and a menu on each post.
 * Permissions and the agency's approval setting are asked for after mounting and decide which of
 * these appear. The list belongs to `state.status`; choosing another status empties it and loads
 * afresh. A decision runs from the menu through a question to `handleApproveDenyPost`, which
 * records it in the module-wide `deciding` map until it ends, so walls opened meanwhile see it
 * too.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { APP, TYPE } from '../core/constants';
import {
  actionSheet,
  alertDialog,
  colors,
  FloatingButton,
  Icon,
  layout,
  NotificationsButton,
  OptionMenu,
  PagedList,
  ScreenHeader,
  spacing,
  Text,
  type,
} from '../core/ui';
import type { Id } from '../core/userInfo';
import { answeredInTime } from '../core/wait';
import { whichOne } from '../core/whichOne';
import { CreatePostBar } from './CreatePostBar';
import { PostCard } from './PostCard';
import { APPROVED, DENIED, type FeedRights, type PostAction, postMenu, WAITING } from './postMenu';
import { StaffCards } from './StaffCards';
import { StatusBar } from './StatusBar';
import type { ShownPost } from './types';

interface State {
  /** Whose list is shown: the approved posts, or those that wait. */
  status: number;
  /**
   * Stays false until the settings arrive; meanwhile Approve, Deny, Repost and the status switch
   * are not offered.
   */
  isPinloomApprovalEnable: boolean;
}

const statusNames = ['Approved', 'Pending for Review'];
/**
 * Runs parallel to `statusNames`: index 0 is 'Approved' and `APPROVED`, index 1 is 'Pending for
 * Review' and `WAITING`. Reordering one means reordering the other.
 */
const statuses = [APPROVED, WAITING];

/**
 * Title and text of the question, spread into `alertDialog`; a decision without an entry here
 * can't be asked.
 */
const questions: Record<number, [string, string]> = {
  [APPROVED]: ['Approval', 'Are you sure you want to Approve?'],
  [DENIED]: ['Deny', 'Are you sure you want to Deny?'],
};

/** Decisions that the server has not answered yet, by post: another one could overtake it, also from a wall opened since. */
const deciding = new Map<Id, Promise<unknown>>();

/** The agency's posts, to read, write, and for some to approve. */
export default class Wall extends StaffCards<object, State> {
  override startState() {
    return { status: APPROVED, isPinloomApprovalEnable: false, dataSource: [] };
  }

  override componentDidMount() {
    this.refresh();
    // The first load may have come before the server handled an open decision, so the list is
    // loaded again once those have ended.
    if (deciding.size > 0) void Promise.all(deciding.values()).then(this.refresh);
    void this.getPermissions();
    void this.getFacilitySettings();
  }
  override componentDidUpdate() {
    // `postsLost` in the condition stops a failed load from being asked for again on every update.
    const { dataSource = [], hasMoreRecords, postsLost, status } = this.state;
    // Everything shown was taken away, and there is more.
    if (dataSource.length === 0 && hasMoreRecords && !postsLost) this._wallPostsOnScroll(status);
  }

  async getFacilitySettings() {
    const settings = await this.getFacilityBasedSetting();
    // Without them nobody could approve.
    if (!settings) return this.askLater(this.getFacilitySettings);
    // Only a real `true` turns approval on; a missing field or the text 'true' leaves it off.
    const isOn = typeof settings === 'object' && settings?.isPinloomApprovalEnable === true;
    this.setState({ isPinloomApprovalEnable: isOn });
  }

  // What other screens tell
  /** The composer: a post is on its way, or saved. */
  returnData(reload: boolean, posting: boolean) {
    if (posting) this.setState({ updatePost: true });
    if (!reload) return;
    this.setState({ updatePost: false });
    this.refresh();
  }
  returnPostUpdate(updated: boolean, posting: boolean, postId?: Id) {
    if (posting) this.setState({ updatePost: true });
    if (updated && postId) void this.updatePost(postId);
  }
  returnDataFromComments(postId: Id) {
    void this.updatePostCommentsCounts(postId);
  }

  refresh() {
    this._onRefresh(this.state.status);
  }
  more() {
    this._wallPostsOnScroll(this.state.status);
  }
  setStatus(status: number) {
    // The reload waits for the state callback, when `status` and the emptied list are in place.
    // `isLoading` is set along with them, so the render in between has no rows but does say that
    // it is loading.
    this.setState({ status, dataSource: [], isLoading: true, updatePost: false }, () => this._onRefresh(status));
  }
  async chooseStatus() {
    const chosen = await actionSheet({ options: statusNames });
    // Index 0 is a valid choice, so only `undefined` counts as none: 0 gives `APPROVED`, 1 gives
    // `WAITING`.
    if (chosen !== undefined) this.setStatus(statuses[chosen]);
  }

  // Approving
  approveDenyPost(postId: Id, decision: number, about?: string) {
    const send = () => void this.handleApproveDenyPost(postId, decision);
    const buttons = [{ text: 'Cancel', style: 'cancel' } as const, { text: 'Yes', onPress: send }];
    alertDialog(...questions[decision], buttons, { about, cancelable: true });
  }
  async handleApproveDenyPost(postId: Id, decision: number) {
    // The check and the new entry both come before the first `await`, so a second tap can't slip
    // in between.
    if (deciding.has(postId)) return;
    const sending = this.confirmApproveDenyPost(postId, decision);
    // `ended` is undefined when the time ran out, and otherwise holds the answer, which may itself
    // be undefined.
    const ending = answeredInTime(sending);
    deciding.set(postId, ending);
    this.setState({ updatePost: true });
    const ended = await ending;
    // The map is not state: the entry must go before the `setState` calls below, whose redraw can
    // then offer Approve and Deny again.
    deciding.delete(postId);
    const answer = ended?.answer;
    if (!answer || answer === 403) {
      this.setState({ updatePost: false });
      if (answer !== undefined) return this.showFailure('Your decision was not saved');
      // Without an answer it may count: the list tells.
      this.refresh();
      // After a timeout the request is still under way; its late end loads the list once more
      // unless the screen has closed.
      if (!ended) void sending.then(() => this.isClosed || this.refresh());
      return this.showFailure('No answer came. The list shows whether your decision was saved');
    }
    alertDialog('Success', 'Post Status Updated Successfully!');
    // Loading the same status again lets the decided post leave a waiting list, and clears the
    // banner.
    this.setStatus(this.state.status);
  }

  private may(right: keyof typeof APP) {
    return this.checkPermission(APP[right], TYPE.VIEW);
  }
  private rights(): FeedRights {
    return {
      loginId: this.loginUserInfo.loginId,
      approval: this.state.isPinloomApprovalEnable,
      decides: this.may('PINLOOM_APPROVE_DENY_CONTROL'),
      removesOwn: this.may('PINLOOM_POST_DELETE_CONTROL'),
      removesOthers: this.may('PINLOOM_HIDE_OTHERS_CONTROL'),
    };
  }

  private postedOn({ createdOn }: ShownPost): string {
    return this.getDateObjectByTimeZone({ date: createdOn, staffId: this.loginUserInfo.loginId }) || '';
  }
  moreOptionsButtons(post: ShownPost) {
    // Names the post by author and time, and goes along to the questions so that it's clear which
    // post they concern.
    const about = whichOne(post.createdByUserName, this.postedOn(post));
    const actions: Record<PostAction, () => void> = {
      Approve: () => this.approveDenyPost(post.id, APPROVED, about),
      Deny: () => this.approveDenyPost(post.id, DENIED, about),
      Repost: () => this.editPost(post.id),
      Edit: () => this.editPost(post.id),
      Hide: () => this.hidePost(post.id, about),
      Delete: () => this.deletePost(post.id, about),
    };
    const rights = this.rights();
    // An open decision hides only Approve and Deny; the other entries stay.
    const entries = postMenu(post, { ...rights, decides: rights.decides && !deciding.has(post.id) });
    // `actions` matches `options` by index, and 'Cancel' comes last without an action. With only
    // Edit offered, the options are Edit and Cancel, and `destructiveIndex` is -1.
    return (
      <OptionMenu
        accessibilityLabel="Select Option"
        about={about}
        customButton={<Icon name="more-vert" size={24} color={colors.textSoft} />}
        options={[...entries, 'Cancel']}
        actions={entries.map((entry) => actions[entry])}
        destructiveIndex={entries.indexOf('Delete')}
      />
    );
  }

  _renderItem(row: object) {
    const post = row as ShownPost;
    const { id, isLikedByMe, totalLikes, createdBy } = post;
    return (
      <PostCard
        post={post}
        time={this.postedOn(post)}
        showsPlace
        showsStatus={this.state.isPinloomApprovalEnable}
        shape={1.12}
        menu={this.moreOptionsButtons(post)}
        onAuthor={() => this.openUserProfile(createdBy)}
        onTag={({ individualId, individualImage }) => this.resident(individualId, individualImage)}
        onLike={() => void (isLikedByMe ? this.unLikePostByStaff(id) : this.likePostByStaff(id))}
        onComments={() => this.postComments(id, isLikedByMe, totalLikes)}
      />
    );
  }

  write() {
    this.AddPost(0);
  }
  photograph() {
    this.AddPost(1);
  }
  postPinloomPerm() {
    if (!this.may('PINLOOM_POST_CONTROL')) return null;
    const { imagePath, lastName = '', firstName = '' } = this.loginUserInfo;
    // `onPhoto` passes no id on, so the card that opens is the signed-in person's own.
    return (
      <CreatePostBar
        photo={imagePath}
        name={`${lastName} ${firstName}`.trim()}
        onPhoto={() => this.openUserProfile()}
        onWrite={this.write}
        onCamera={this.photograph}
      />
    );
  }
  approveDenyOption() {
    const { isPinloomApprovalEnable, status } = this.state;
    if (!isPinloomApprovalEnable || !this.may('PINLOOM_APPROVE_DENY_CONTROL')) return null;
    // `indexOf` turns the status back into its name: `WAITING` is at index 1, 'Pending for
    // Review'.
    return <StatusBar name={statusNames[statuses.indexOf(status)]} onPress={this.chooseStatus} />;
  }
  postUpdateRender() {
    return (
      this.state.updatePost && (
        <View role="status" style={styles.banner}>
          <ActivityIndicator color={colors.accent} />
          <Text style={type.label}>Updating your post</Text>
        </View>
      )
    );
  }

  override render() {
    // `postsLost` marks an empty list as unknown, not as truly without posts.
    const { dataSource, isLoading, refreshing, hasMoreRecords, postsLost } = this.state;
    return (
      <View style={layout.screen}>
        <ScreenHeader
          title="Pinloom"
          left="drawer"
          onLeft={this.DrawerOpen}
          right={<NotificationsButton onPress={this.goToNotificationList} />}
        />
        {this.postPinloomPerm()}
        {this.postUpdateRender()}
        {this.approveDenyOption()}
        <PagedList
          drawnFrom={this.state}
          rows={dataSource}
          keyOf={({ id }) => String(id)}
          renderRow={this._renderItem}
          firstRows={2}
          loading={isLoading}
          refreshing={refreshing}
          hasMore={hasMoreRecords}
          loadingMore={isLoading}
          ahead={0.1}
          underButton={this.may('PINLOOM_POST_CONTROL')}
          onRefresh={this.refresh}
          onMore={this.more}
          empty={{ text: 'NO RECORD FOUND', isKnown: !postsLost, onRetry: this.refresh }}
        />
        {this.may('PINLOOM_POST_CONTROL') && (
          <FloatingButton icon="edit" label="Create New Post" onPress={this.write} />
        )}
        {this.modelUserInfo()}
      </View>
    );
  }
}

const styles = StyleSheet.create({
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.md,
    padding: spacing.md,
    backgroundColor: colors.accentSoft,
  },
});
