/** The photo feed: pages of posts, likes, and a post's way from the composer to the feed. */
import { ROLES } from '../core/constants/roles';
import { uploadKey } from '../core/files/uploadKey';
import type { FeedPost } from '../core/types/feed';
import { sameId } from '../core/helpers';
import { isAnswerLost } from '../core/http/send';
import { joinedName, tidyText } from '../core/names';
import { getloggedInUserToken } from '../core/storage/records';
import { alertDialog } from '../core/ui/over/dialogs';
import type { Id } from '../core/userInfo';
import { answeredInTime, PATIENCE, waitAtMost } from '../core/wait';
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
    /** The composer's post, its present image and its tagged people. */
    postId?: Id;
    alreadyImage?: string;
    arraytags?: string;
  }
}

/** The same post can stand in both. */
const FEEDS = ['dataSource', 'dataSourcePostsByResident'] as const;
type Feed = (typeof FEEDS)[number];

const PAGE = 15;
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
  private async imageAddress(key: string, postId: Id): Promise<string | undefined> {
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

  // The composer
  /** Fills the editor in one step, when everything is there. Tells whether it could. */
  async postDetail(postId: Id): Promise<boolean> {
    if (!postId) {
      await this.logout();
      return false;
    }
    const path = `/api/vellory/posts/details/${postId}`;
    const answer = await this.request<FeedPost[]>({ host: 'baseUrl', path });
    const post = Array.isArray(answer) ? answer[0] : undefined;
    if (!post) {
      this._showMessage('Something Went Wrong');
      return false;
    }
    const avatarSource = post.images?.[0]?.thumbnail ?? '';
    const alreadyImage = avatarSource && (await this.imageAddress(avatarSource, postId));
    this.closeUpdatetags(post.tags ?? []);
    this.update({ avatarSource, alreadyImage, postText: post.postContent ?? '' });
    return true;
  }

  upload_image_s3(): void {
    if (this.closeComposer('Post')) void this.sendPost();
  }
  upload_image_s3_on_PostUpdate(postId: Id): void {
    if (this.closeComposer('Wait')) void this.sendPost(postId);
  }
  /** The composer closes at once; the feed tells that the post is on its way. */
  private closeComposer(text: string): boolean {
    if (this.state.posting) return false;
    if (!this.state.postText) {
      this._showMessage('Post should have text');
      alertDialog('Warning', 'Post should have text', [{ text: 'Ok' }]);
      return false;
    }
    this.update({ posting: true, text });
    this.Dashboard(false, true);
    return true;
  }
  /** Runs on after the composer has closed: its last state still holds the text and the picture. */
  private async sendPost(postId?: Id): Promise<void> {
    const session = await this.startSending();
    const { imageData, avatarSource } = this.state;
    let key = postId && typeof avatarSource === 'string' ? avatarSource : '';
    if (imageData && typeof imageData === 'object') {
      key = `images/${uploadKey()}.jpg`;
      const isUploaded = await this.uploadFileToS3(key, imageData.uri, imageData.type, postId ?? null, true, false);
      if (!isUploaded) {
        // The session may have ended with the upload: then nobody is left to send it.
        if (await this.toldOfEnd(session)) return;
        return this.postFailed(() => this.sendPost(postId), postId);
      }
    }
    await (postId ? this.staffPostUpdating(key) : this.staffPostAdding(key));
  }
  staffPostAdding(imageKey: string): Promise<void> {
    const {
      currentLocation: address,
      currentLongitude: longitude,
      currentLatitude: latitude,
    } = this.state.locationDefaults;
    return this.savePost(imageKey, { address, longitude, latitude });
  }
  staffPostUpdating(imageKey: string): Promise<void> {
    return this.savePost(imageKey, { postId: this.state.postId });
  }
  /** An earlier try that got no answer may be there, whatever becomes of this one. */
  private async savePost(
    imageKey: string,
    own: { postId?: Id; [field: string]: unknown },
    wasLost = false,
  ): Promise<void> {
    const body = {
      ...own,
      tags: this.state.arraytags ?? '',
      postContent: this.state.postText,
      images: [{ url: imageKey, size: 200, type: 'jpg', thumbnail: imageKey }],
      status: this.loginUserInfo.roleId === ROLES.Owner ? '2' : '1',
    };
    const session = await this.startSending();
    // Nobody waits for it: the composer has closed.
    const isOnWall = own.postId ? undefined : await this.watchWall(body);
    // The wall was only read.
    this.sending.mayCount = false;
    if (await this.toldOfEnd(session)) return;
    const answer = await this.sendChange({ host: 'baseUrl', path: '/api/vellory/posts/save', method: 'POST', body });
    if (!answer) return;
    // Only a new post's answer says by what it holds whether there is one now.
    const { status, body: result } = answer;
    const isSaved = status === 200 && (own.postId ? result !== undefined && result !== false : Boolean(result));
    if (isSaved) this.endPosting(own.postId);
    else {
      const mayBeThere = result !== false && (status === 200 || isAnswerLost(answer));
      if (mayBeThere && (await isOnWall?.())) return this.endPosting();
      if (await this.toldOfEnd(session)) return;
      const isUnsure = mayBeThere || wasLost;
      this.postFailed(() => this.savePost(imageKey, own, isUnsure), own.postId, isUnsure);
    }
  }
  /** The feed takes its "Updating your post" away and shows what the server has. */
  private endPosting(postId?: Id): void {
    this.update({ posting: false, text: 'Post' });
    this.handBack(true, false, postId);
  }
  /** Called before a post is sent: after a lost answer the function it gives tells whether the post has come since. */
  private async watchWall({ postContent, status }: { postContent?: string; status: string }) {
    const body = { take: PAGE, skip: 0, tagIds: null, status: Number(status) };
    const call = { host: 'baseUrl', path: '/api/vellory/posts/list', method: 'POST', body } as const;
    const look = () => waitAtMost(PATIENCE, this.rowsLeft<FeedPost>(call));
    const before = await look();
    const isNew = ({ id }: FeedPost) => before !== undefined && indexById(before, id) < 0;
    const isIt = (post: FeedPost) =>
      sameId(post.createdBy, this.loginUserInfo.loginId) && post.postContent === postContent;
    return async () => (await look())?.some((post) => isNew(post) && isIt(post)) ?? false;
  }
  private postFailed(send: () => Promise<void>, postId?: Id, mayBeThere = false): void {
    this.endPosting(postId);
    const [title, text] = mayBeThere
      ? ['Send your post again?', 'There was no answer to it: it may already be in the feed.']
      : ['Your post was not saved', 'Something went wrong, try again'];
    const again = () => {
      this.handBack(false, true);
      void send();
    };
    void this.offerAgain(title, text, again, mayBeThere && !postId);
  }
  /** Leaves the composer and tells the feed what to expect. */
  Dashboard(isSaved: boolean, isOnItsWay: boolean): void {
    if (isSaved) this.handBack(true, false);
    else if (isOnItsWay) this.handBack(false, true);
    this.prevScreen();
  }

  // People tagged in the composer
  renderTags(tags: Row[]): string {
    this.keepTags(tags);
    return tags.map(({ individualName }) => ` #${tidyText(individualName)}`).join('');
  }
  closeUpdatetags(tags: Row[]): void {
    this.keepTags(tags);
    this.update({ tags });
  }
  closepopup(residents: Row[]): void {
    this.keepTags(residents, 'residentId');
    this.update({
      tags: residents.map(({ firstName, lastName }) => ` #${joinedName([lastName, firstName])}`).join(''),
    });
  }
  private keepTags(people: Row[], key = 'individualId'): void {
    this.update({ individualsTags: people, arraytags: people.map((person) => person[key]).join(',') });
  }
  datatoshow(): void {}

  // Places in the lists, -1 when missing
  searchPostItemById(postId: Id): number {
    return indexById(this.state.dataSource, postId);
  }
  searchPostByResidentItemById(postId: Id): number {
    return indexById(this.state.dataSourcePostsByResident, postId);
  }
  searchTagItemById(individualId: Id): number {
    return indexById(this.state.individualsTags, individualId, 'individualId');
  }
}
