/** The message board's records, as its service and the staff directory give them. */
import type { Id } from '../core/userInfo';

/** Somebody on a line of a message. Old threads hold entries without any value. */
export interface Recipient {
  id: Id | null;
  text: string | null;
  role: number | null;
}

/** By staff id. Old threads hold null in some people's places. */
export type RecipientMap = Record<string, Recipient | null>;

/** Who was chosen when a thread was begun, in To, Cc and Bcc. */
export interface RecepientsContext {
  selectedStaffToBeNotified?: RecipientMap;
  selectedCCStaffToBeNotified?: RecipientMap;
  selectedBCCStaffToBeNotified?: RecipientMap;
}

/** What the staff directory adds to a record of the board. */
interface Poster {
  Name?: string;
  info?: { ImagePath?: string | null };
}

export interface ThreadReply extends Poster {
  /** As in "tlv_al244_12". */
  PostedBy: string;
  /** New York's wall time, "MM/DD/YYYY hh:mm A". */
  PostedDate: string;
  /** HTML. */
  Details?: string | null;
  /** Names as the storage keeps them. Old lists hold empty entries. */
  Attachments?: (string | null)[] | null;
}

export interface ThreadMessage extends ThreadReply {
  MessageId: number;
  /** The message that this one answers; empty when it answers none. */
  OriginalMessage?: { Name?: string; Details?: string | null } | null;
  /** The message's own thread. */
  CommentReplies?: ThreadReply[] | null;
}

export interface MessageThread extends ThreadReply {
  ThreadId: number;
  Subject: string;
  Count?: number;
  /** By login id. */
  ReadBy?: Record<string, unknown>;
  AddOrRemoveOthers?: boolean;
  RecepientsContext?: RecepientsContext;
}

export interface ThreadList {
  threads: MessageThread[];
  /** All that a search may cover. */
  allThreads?: { ThreadId: number }[];
  /** Leads to the next page. Only the service can read it. */
  last?: unknown;
}

export interface ThreadDetail {
  thread: MessageThread;
  comments?: ThreadMessage[] | null;
}

export interface ThreadLog {
  Details: string;
  PostedDate: string;
}

export interface SearchHit {
  fields: { th_id: string; text?: string[] };
}

export interface SearchAnswer {
  searchResponse?: { hits?: { hit?: SearchHit[] } };
}

/** Somebody added to a thread or taken out of it. */
export interface SubscriberChange {
  /** As in "tlv_al244_12". */
  id: string;
  name: string;
}

export interface StaffGroupRow {
  id: number;
  groupName: string;
}

export interface GroupChoice {
  id: Id;
  Name: string;
}
export type RoleChoice = GroupChoice;
export interface ProgramChoice {
  locationId: Id;
  name: string;
}
