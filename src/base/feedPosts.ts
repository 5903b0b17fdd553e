/** Posts of the photo feed. */
import { Alerts } from './alerts';

export abstract class FeedPosts<P = object, S = object> extends Alerts<P, S> {}
