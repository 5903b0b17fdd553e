/** Comments of the photo feed. */
import { FeedPosts } from './feedPosts';

export abstract class FeedComments<P = object, S = object> extends FeedPosts<P, S> {}
