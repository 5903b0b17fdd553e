import type { FeedPost } from '../core/types/feed';
import type { Id } from '../core/userInfo';

/** A post as the lists hold it. */
export interface ShownPost extends FeedPost {
  /** From which the first picture can be shown for a while. */
  postImagePath?: string;
}

/** A person shown in a post. Those of a saved post come with other fields beside these. */
export interface IndividualTag {
  individualId: Id;
  individualName: string;
  checked?: boolean;
  firstName?: string;
  lastName?: string;
}
