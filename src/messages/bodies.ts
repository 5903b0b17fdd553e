/** What is sent to the board. */
import type { Id, UserInfo } from '../core/userInfo';
import { boardIdOf, contextOf, type Lines } from './recipients';
import type { RecepientsContext, Recipient, ThreadMessage } from './types';

const paragraph = (html: string) => `<p>${html}</p>`;

export interface NewThread extends Lines {
  subject: string;
  /** HTML. */
  text: string;
  /** Recipients may change who is in "To". */
  othersMayAdd: boolean;
  attachments?: string[];
}

export function threadBody(profile: UserInfo, { subject, text, othersMayAdd, attachments, ...lines }: NewThread) {
  const subscribers = (people: readonly Recipient[]) => people.map(({ id }) => ({ id: boardIdOf(profile, id) }));
  return {
    Details: paragraph(text),
    Subject: subject,
    Subscribers: subscribers(lines.to),
    CCSubscribers: subscribers(lines.cc),
    BCCSubscribers: subscribers(lines.bcc),
    Attachments: attachments,
    AddOrRemoveOthers: othersMayAdd,
    RecepientsContext: contextOf(lines),
  };
}

interface Reply {
  threadId: Id;
  text: string;
  attachments: string[];
  context: RecepientsContext | undefined;
}

const replyBody = (
  { threadId, text, attachments, context }: Reply,
  kind: { IsPrivate?: boolean; OriginalMessage?: object; IsThread?: true },
  answers?: { ReplyMessageId: Id },
) => ({
  Added: [],
  AddedForFuture: false,
  Attachments: attachments,
  Details: paragraph(text),
  ...kind,
  RecepientsContext: context,
  Removed: [],
  ...answers,
  ThreadId: threadId,
});

/** To everybody in a thread or, if private, to its poster: the service decides who may read it. */
export const replyAllBody = (reply: Reply, IsPrivate: boolean) => replyBody(reply, { OriginalMessage: {}, IsPrivate });
/** To the writer of one message, which is quoted. */
export const replyToMessageBody = (reply: Reply, message: ThreadMessage) =>
  replyBody(reply, { IsPrivate: true, OriginalMessage: message }, { ReplyMessageId: message.MessageId });
/** Below one message, in its own thread. */
export const replyBelowBody = (reply: Reply, messageId: Id) =>
  replyBody(reply, { IsThread: true }, { ReplyMessageId: messageId });
