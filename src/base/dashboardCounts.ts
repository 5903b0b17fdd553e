/** Announcements and the counts on the dashboard. */
import { FeedComments } from './feedComments';

export abstract class DashboardCounts<P = object, S = object> extends FeedComments<P, S> {}
