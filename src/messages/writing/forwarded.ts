/** A conversation as the beginning of a new one. */
import { withoutTags } from '../../core/markup';
import type { MessageThread, ThreadDetail, ThreadMessage } from '../types';
import { typed } from './typed';

const MARKER = '---------- Forwarded message ---------';

/** Names and dates are texts; what was written is HTML already. */
const quoted = ({ Name, PostedDate, Details }: ThreadMessage, clean: Clean) =>
  typed(Name ?? '') + typed(PostedDate ?? '') + clean(Details ?? '');

type Clean = (html: string) => string;

/** Each message is cleaned by itself: what one leaves open, such as a comment, would swallow all that follow. */
export const forwardedText = (
  thread: Partial<MessageThread> | undefined,
  detail: Partial<ThreadDetail> | undefined,
  clean: Clean,
): string =>
  `\n\n${MARKER}${clean(thread?.Details ?? '')}` +
  (detail?.comments ?? []).map((message) => quoted(message, clean)).join('');

/** As a page to write in. In HTML line feeds are blanks: words typed above the text would join its first line. */
export const withLinesAbove = (text: string): string => text.replace(/^\n\n/, '<br><br>');

/** Whether words or pictures are left in a page that was changed. */
export const saysSomething = (html: string): boolean => /<img\b/.test(html) || withoutTags(html).trim() !== '';

/** All attachments of the conversation, by the names under which they are stored. */
export const carriedFiles = (
  thread: Partial<MessageThread> | undefined,
  detail: Partial<ThreadDetail> | undefined,
): string[] =>
  [thread, ...(detail?.comments ?? [])]
    .flatMap((written) => written?.Attachments ?? [])
    .filter((name): name is string => Boolean(name));
