/*
 * Shows a paged list of posts for the person whose `id` comes with the params. The id is kept in
 * the state as `tagId`, and mounting asks for the posts and for the person's profile. `PagedList`
 * draws from the state and hands refresh, retry and further pages to inherited methods, while each
 * row becomes a `PostCard` whose presses come back to this screen.
 */
import { View } from 'react-native';
import type { ScreenProps } from '../base/screenBase';
import { tidyText } from '../core/names';
import { colors, Icon, IconButton, layout, PagedList, ScreenHeader } from '../core/ui';
import type { Id } from '../core/userInfo';
import { PostCard } from './PostCard';
import { StaffCards } from './StaffCards';
import type { ShownPost } from './types';

type Params = ScreenProps<{ id?: Id; img?: string | null }>;

/** The approved posts in which one person is tagged. */
export default class PinloomFeed extends StaffCards<Params> {
  override startState() {
    // Only a missing id becomes 'NO-ID'. An id of 0 is kept as it is, and the tests of `tagId`
    // below then skip the profile.
    return { tagId: this.params.id ?? 'NO-ID', dataSourcePostsByResident: [] };
  }
  override componentDidMount() {
    const { tagId } = this.state;
    // Not awaited, so posts and profile do not hold each other up.
    this._residentsOnRefresh();
    if (tagId) void this.residentProfileApi(tagId);
  }

  returnDataFromComments(postId: Id) {
    void this.updatePostByResidentCommentsCounts(postId);
  }
  openResident() {
    const { tagId } = this.state;
    if (tagId) this.resident(tagId, this.params.img ?? '');
  }

  /**
   * The time is worked out with the id of the signed-in reader, not the author's, and is an empty
   * string when that gives nothing.
   */
  _renderItem(row: object) {
    const post = row as ShownPost;
    const { id, isLikedByMe, totalLikes, createdBy } = post;
    // Chosen by the post as it was when the row was drawn. `like` is called below as a bare
    // function, so both methods must work without being called on `this`.
    const like = isLikedByMe ? this.unLikePostByResidnetByStaff : this.likePostByResidnetByStaff;
    return (
      <PostCard
        post={post}
        time={this.getDateObjectByTimeZone({ date: post.createdOn, staffId: this.loginUserInfo.loginId }) || ''}
        shape={1.5}
        onAuthor={() => this.openUserProfile(createdBy)}
        onTag={({ individualId, individualImage }) => this.resident(individualId, individualImage)}
        onLike={() => void like(id)}
        onComments={() => this.postComments(id, isLikedByMe, totalLikes)}
      />
    );
  }

  override render() {
    // `postsLost` goes to the list as `isKnown`, turned round, to tell a failed loading from a
    // person who has no posts.
    const { dataSourcePostsByResident, fName, refreshing, hasMoreRecords, isLoading, postsLost } = this.state;
    return (
      <View style={layout.screen}>
        <ScreenHeader
          align="left"
          left="back"
          onLeft={this.prevScreen}
          title={tidyText(fName)}
          right={
            <IconButton label="Profile" onPress={this.openResident}>
              <Icon name="info-outline" size={26} color={colors.text} />
            </IconButton>
          }
        />
        <PagedList
          drawnFrom={this.state}
          rows={dataSourcePostsByResident}
          keyOf={({ id }) => String(id)}
          renderRow={this._renderItem}
          firstRows={5}
          // The person's profile ends `isLoading` while the posts are still on their way.
          loading={refreshing}
          refreshing={refreshing}
          hasMore={hasMoreRecords}
          loadingMore={isLoading}
          ahead={0.5}
          onRefresh={this._residentsOnRefresh}
          onMore={this._residentsWallPostsOnScroll}
          empty={{ icon: 'warning', text: 'No post found', isKnown: !postsLost, onRetry: this._residentsOnRefresh }}
        />
        {this.modelUserInfo(' ')}
      </View>
    );
  }
}
