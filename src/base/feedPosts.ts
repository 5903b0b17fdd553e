/** The photo feed: pages of posts, likes, and the menu of a post. */
import type { FeedPost } from '../core/types/feed';
import { sameId } from '../core/helpers';
import { isAnswerLost } from '../core/http/send';
import { getloggedInUserToken } from '../core/storage/records';
import type { Id } from '../core/userInfo';
import { answeredInTime } from '../core/wait';
import { Alerts } from './alerts';
import { indexById, withoutId } from './rows';
import { isDone } from './screenBase';
import type { Row } from './screenState';

declare module './screenState' {
  interface LoadedState {
    /** The feed says "Updating your post". */
    updatePost?: boolean;
    /** The first page of posts did not come. */
    postsLost?: boolean;
  }
}

/** The same post can stand in both. */
const FEEDS = ['dataSource', 'dataSourcePostsByResident'] as const;
type Feed = (typeof FEEDS)[number];

export const PAGE = 15;
const APPROVED = 2;

export abstract class FeedPosts<P = object, S = object> extends Alerts<P, S> {
  // Pages of posts
  wallPostsApi(nextPage: boolean, status = APPROVED): Promise<void> {
    return this.loadPosts('dataSource', nextPage, { tagIds: null, status });
  }
  _onRefresh(status?: number): void {
    this.refreshPosts(() => void this.wallPostsApi(false, status));
  }
  _wallPostsOnScroll(status?: number): void {
    if (this.hasMorePosts()) void this.wallPostsApi(true, status);
  }
  residentsWallPostsApi(nextPage: boolean): Promise<void> {
    return this.loadPosts('dataSourcePostsByResident', nextPage, { tagIds: this.state.tagId, status: APPROVED });
  }
  _residentsOnRefresh(): void {
    this.refreshPosts(() => void this.residentsWallPostsApi(false));
  }
  _residentsWallPostsOnScroll(): void {
    if (this.hasMorePosts()) void this.residentsWallPostsApi(true);
  }

  private refreshPosts(load: () => void): void {
    this.update({ refreshing: true, start: 0, hasMoreRecords: false }, load);
  }
  private hasMorePosts(): boolean {
    return !this.state.isLoading && this.state.hasMoreRecords;
  }

  private loadPosts(feed: Feed, nextPage: boolean, filter: { tagIds?: Id | null; status: number }): Promise<void> {
    const skip = nextPage ? Math.max(0, this.state.start + PAGE) : 0;
    const isNewest = this.startLoad('posts');
    const failed = () => {
      if (!isNewest()) return;
      const isShown = Boolean(this.state[feed]?.length);
      this.update({ isLoading: false, refreshing: false, postsLost: !isShown });
      if (isShown) this.showFailure('The posts could not be loaded');
    };
    this.update({ isLoading: true, nodataShow: false, postsLost: false });
    return this.load<FeedPost[]>(
      { host: 'baseUrl', path: '/api/vellory/posts/list', method: 'POST', body: { take: PAGE, skip, ...filter } },
      async (answer) => {
        if (!Array.isArray(answer)) return failed();
        const page = await Promise.all(answer.map((post) => this.withImage(post)));
        if (!isNewest()) return;
        if (nextPage) this.askForLostImages(feed);
        const hasMoreRecords = page.length >= PAGE;
        let isAllKnown = false;
        this.update(
          (state) => {
            const shown = nextPage ? (state[feed] ?? []) : [];
            // New posts push the others down, so a page can begin with some that are shown already.
            const added = page.filter(({ id }) => indexById(shown, id) < 0);
            isAllKnown = added.length === 0;
            return {
              isLoading: false,
              refreshing: false,
              hasMoreRecords,
              nodataShow: page.length === 0,
              // The offset moves only with a page that came, so that the next scroll asks for a lost one again.
              ...(page.length > 0 && { start: nextPage ? Math.max(0, state.start + PAGE) : 0 }),
              [feed]: [...shown, ...added],
            };
          },
          // The list has not grown, so no scroll would ask for more.
          () => hasMoreRecords && isAllKnown && void this.loadPosts(feed, true, filter),
        );
      },
      failed,
    );
  }

  /** An address that could not be had once would leave its picture grey. */
  private askForLostImages(feed: Feed): void {
    for (const post of (this.state[feed] ?? []).filter(({ postImagePath }) => !postImagePath)) {
      void this.withImage(post as FeedPost).then(
        ({ postImagePath }) => postImagePath && this.changePost(feed, post.id, () => ({ postImagePath })),
      );
    }
  }
  /** The post with an address from which its image can be shown for a while. */
  private async withImage<T extends Pick<FeedPost, 'images'>>(post: T): Promise<T & { postImagePath?: string }> {
    const [image] = post.images ?? [];
    return image?.sourceId > 0 ? { ...post, postImagePath: await this.imageAddress(image.url, image.sourceId) } : post;
  }
  protected async imageAddress(key: string, postId: Id): Promise<string | undefined> {
    const address = await this.getSignedPathAws(key, postId, true);
    return typeof address === 'string' ? address : undefined;
  }

  // Likes show at once and are taken back when the request fails
  likePostByStaff(postId: Id): Promise<void> {
    return this.like('dataSource', postId, true);
  }
  unLikePostByStaff(postId: Id): Promise<void> {
    return this.like('dataSource', postId, false);
  }
  likePostByResidnetByStaff(postId: Id): Promise<void> {
    return this.like('dataSourcePostsByResident', postId, true);
  }
  unLikePostByResidnetByStaff(postId: Id): Promise<void> {
    return this.like('dataSourcePostsByResident', postId, false);
  }
  /** What the last tap wants of each post whose like is under way: one follows another, or the older could win. */
  private liked = new Map<Id, boolean>();
  private async like(feed: Feed, postId: Id, isLiked: boolean): Promise<void> {
    if (indexById(this.state[feed], postId) < 0) return;
    const show = (isLikedByMe: boolean) =>
      this.changePost(feed, postId, (post) =>
        // A refresh or another tap may have changed it meanwhile.
        Boolean(post.isLikedByMe) === isLikedByMe
          ? {}
          : { isLikedByMe, totalLikes: (Number(post.totalLikes) || 0) + (isLikedByMe ? 1 : -1) },
      );
    show(isLiked);
    const isUnderWay = this.liked.has(postId);
    this.liked.set(postId, isLiked);
    if (isUnderWay) return;
    const session = await getloggedInUserToken();
    let isSure = true;
    for (;;) {
      const sent = this.liked.get(postId)!;
      const isSaved = await this.sendLike(postId, sent);
      // The next person's session must not send it.
      if ((await getloggedInUserToken()) !== session) break;
      const wanted = this.liked.get(postId)!;
      // What is refused after a lost answer was so already.
      const isThere: boolean | undefined = isSaved === undefined ? undefined : isSaved || !isSure ? sent : !sent;
      if (isThere === wanted) break;
      if (wanted === sent) {
        show(!sent);
        break;
      }
      isSure = isThere !== undefined;
    }
    this.liked.delete(postId);
  }
  /** Tells whether the server took it; nothing when no answer came. */
  private async sendLike(postId: Id, isLiked: boolean): Promise<boolean | undefined> {
    const ended = await answeredInTime(
      this.outcome(
        isLiked
          ? { host: 'baseUrl', path: '/api/vellory/likes/save', method: 'POST', body: { postId, likeType: 1 } }
          : { host: 'baseUrl', path: `/api/vellory/likes/delete/${postId}`, method: 'DELETE' },
      ),
    );
    if (!ended?.answer?.status || isAnswerLost(ended.answer)) return undefined;
    const { status, body } = ended.answer;
    return status === 200 && body !== false;
  }
  protected changePost(
    feed: Feed,
    postId: Id,
    change: (post: Row) => Partial<FeedPost> & { postImagePath?: string },
  ): void {
    this.changeRows(feed, (posts) => {
      const place = indexById(posts, postId);
      return posts.map((post, index) => (index === place ? { ...post, ...change(post) } : post));
    });
  }

  // The menu of a post
  cancelmenu(_entry?: unknown): void {}
  editPost(postId: Id): void {
    this.EditPostLink(postId);
  }
  /** Decision 2 approves, 3 denies. */
  confirmApproveDenyPost(postId: Id, decision: number) {
    const path = `/api/vellory/posts/approve-deny/${postId}/${decision}`;
    return this.request<unknown, false>({ host: 'baseUrl', path, method: 'POST' }, false);
  }
  hidePost(postId: Id, about?: string): void {
    this.askFirst('Hide', 'Are you sure?', () => void this.confirmHidePost(postId), { about });
  }
  async confirmHidePost(postId: Id): Promise<void> {
    if (!postId) return;
    this.takeAway(postId);
    const answer = await this.outcome({ host: 'baseUrl', path: `/api/vellory/posts/hide/${postId}`, signedIn: true });
    if (answer && !isDone(answer)) this.showFailure('The post is not hidden. Refresh and try again');
  }
  deletePost(postId: Id, about?: string): void {
    this.askToDelete(() => void this.confirmDeletePost(postId), about);
  }
  async confirmDeletePost(postId: Id): Promise<void> {
    if (!postId) return;
    const post = FEEDS.flatMap((feed) => this.state[feed] ?? []).find(({ id }) => sameId(id, postId));
    const path = `/api/vellory/posts/delete/${postId}`;
    this.takeAway(postId);
    const answer = await this.outcome({ host: 'baseUrl', path, method: 'DELETE', signedIn: true });
    if (!answer) return;
    if (!isDone(answer)) return this.showFailure('The post is not deleted. Refresh and try again');
    const image = post?.images?.[0]?.url;
    if (image) await this.awsService.deleteFileFromServer(image, post.id, true);
  }
  private takeAway(postId: Id): void {
    const isShown = FEEDS.some((feed) => indexById(this.state[feed], postId) >= 0);
    // The posts behind it move up by one.
    if (isShown) this.update(({ start }) => ({ start: start - 1 }));
    FEEDS.forEach((feed) => this.changeRows(feed, (posts) => withoutId(posts, postId)));
  }

  /** Renews one post after it was edited. */
  async updatePost(postId: Id): Promise<void> {
    if (!postId) return;
    const failed = () => {
      this.update({ updatePost: false });
      this.showFailure('The post may have changed. Please refresh');
    };
    await this.load<FeedPost[]>(
      { host: 'baseUrl', path: `/api/vellory/posts/details/${postId}`, signedIn: true },
      async (answer) => {
        if (!Array.isArray(answer) || !answer[0]) return failed();
        const { postContent, tags, images, postImagePath, status } = await this.withImage(answer[0]);
        // An edited post may wait for its review again.
        const renewed = { postContent, tags, images, postImagePath, ...(status && { status }) };
        FEEDS.forEach((feed) => this.changePost(feed, postId, () => renewed));
        this.update({ updatePost: false });
      },
      failed,
    );
  }

  // Places in the lists, -1 when missing
  searchPostItemById(postId: Id): number {
    return indexById(this.state.dataSource, postId);
  }
  searchPostByResidentItemById(postId: Id): number {
    return indexById(this.state.dataSourcePostsByResident, postId);
  }
}
