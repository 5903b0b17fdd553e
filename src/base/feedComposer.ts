/** A post's way from the composer to the feed. */
import { ROLES } from '../core/constants/roles';
import { uploadKey } from '../core/files/uploadKey';
import { sameId } from '../core/helpers';
import { isAnswerLost } from '../core/http/send';
import { joinedName, tidyText } from '../core/names';
import type { FeedPost } from '../core/types/feed';
import { alertDialog } from '../core/ui/over/dialogs';
import type { Id } from '../core/userInfo';
import { PATIENCE, waitAtMost } from '../core/wait';
import { FeedPosts, PAGE } from './feedPosts';
import { indexById } from './rows';
import type { Row } from './screenState';

declare module './screenState' {
  interface LoadedState {
    /** The composer's post, its present image and its tagged people. */
    postId?: Id;
    alreadyImage?: string;
    arraytags?: string;
  }
}

export abstract class FeedComposer<P = object, S = object> extends FeedPosts<P, S> {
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
    // The wall is read by a POST as well, which changes nothing.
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
  searchTagItemById(individualId: Id): number {
    return indexById(this.state.individualsTags, individualId, 'individualId');
  }
}
