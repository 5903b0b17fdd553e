/*
 * Checks the menu entries, and their order, for own and others' posts in different statuses, with
 * and without rights and approval.
 */
import type { FeedPost } from '../core/types/feed';
import { APPROVED, DENIED, type FeedRights, postMenu, WAITING } from './postMenu';

/**
 * `loginId` is 12, the same as `own`, so `createdBy` alone decides whose post a row is about.
 */
const none: FeedRights = { loginId: 12, approval: true, decides: false, removesOwn: false, removesOthers: false };
const every: FeedRights = { ...none, decides: true, removesOwn: true, removesOthers: true };
/**
 * Spread last, it overrides `approval` and leaves the other rights on.
 */
const off = { approval: false };
const [own, others] = [12, 13];

// Entries are compared as one joined text, so a changed order fails too.
test.each<[string, number, number, FeedRights, string]>([
  ['an own waiting post', own, WAITING, none, 'Edit'],
  ['an own approved post', own, APPROVED, none, 'Edit'],
  ['an own denied post', own, DENIED, none, 'Repost'],
  ['an approver’s own waiting post', own, WAITING, every, 'Approve Deny Edit Hide Delete'],
  ['another’s waiting post', others, WAITING, every, 'Approve Deny Hide Delete'],
  ['another’s waiting post, without rights', others, WAITING, none, ''],
  ['another’s approved post', others, APPROVED, every, 'Hide Delete'],
  ['another’s post, with the right to own posts only', others, APPROVED, { ...none, removesOwn: true }, ''],
  ['an own denied post without approval', own, DENIED, { ...every, ...off }, 'Hide Delete'],
  ['a waiting post without approval', others, WAITING, { ...every, ...off }, 'Hide Delete'],
])('%s', (_name, createdBy, status, rights, entries) =>
  expect(postMenu({ createdBy, status } as FeedPost, rights).join(' ')).toBe(entries),
);
