/** A conversation as the beginning of a new one. */
import type { MessageThread, ThreadDetail, ThreadMessage } from '../types';
import { typed } from './typed';

const MARKER = '---------- Forwarded message ---------';

/** Names and dates are texts; what was written is HTML already. */
const quoted = ({ Name, PostedDate, Details }: ThreadMessage) =>
  typed(Name ?? '') + typed(PostedDate ?? '') + (Details ?? '');

export const forwardedText = (
  thread: Partial<MessageThread> | undefined,
  detail: Partial<ThreadDetail> | undefined,
): string => `\n\n${MARKER}${thread?.Details ?? ''}${(detail?.comments ?? []).map(quoted).join('')}`;

/** All attachments of the conversation, by the names under which they are stored. */
export const carriedFiles = (
  thread: Partial<MessageThread> | undefined,
  detail: Partial<ThreadDetail> | undefined,
): string[] =>
  [thread, ...(detail?.comments ?? [])]
    .flatMap((written) => written?.Attachments ?? [])
    .filter((name): name is string => Boolean(name));
