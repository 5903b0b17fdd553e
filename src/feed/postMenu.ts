import type { FeedPost } from '../core/types/feed';
import type { Id } from '../core/userInfo';

export const WAITING = 1;
export const APPROVED = 2;
export const DENIED = 3;

/** What the signed-in person may do with posts. */
export interface FeedRights {
  loginId: Id | undefined;
  /** The agency has posts approved. */
  approval: boolean;
  /** May approve and deny. */
  decides: boolean;
  removesOwn: boolean;
  removesOthers: boolean;
}

export type PostAction = 'Approve' | 'Deny' | 'Repost' | 'Edit' | 'Hide' | 'Delete';

/** The entries of a post's menu, in their order. */
export function postMenu({ createdBy, status }: FeedPost, rights: FeedRights): PostAction[] {
  const isOwn = String(createdBy) === String(rights.loginId);
  const decides = rights.approval && rights.decides && status === WAITING;
  const removes = isOwn ? rights.removesOwn : rights.removesOthers;
  const entries: [PostAction, boolean][] = [
    ['Approve', decides],
    ['Deny', decides],
    ['Repost', rights.approval && isOwn && status === DENIED],
    ['Edit', isOwn && (status === WAITING || status === APPROVED)],
    ['Hide', removes],
    ['Delete', removes],
  ];
  return entries.filter(([, isOffered]) => isOffered).map(([action]) => action);
}
