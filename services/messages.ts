/** The message board: conversations of staff, who may see them, and who has read them. */
import type {
  MessageThread,
  SearchHit,
  StaffGroupRow,
  ThreadDetail,
  ThreadList,
  ThreadMessage,
  ThreadReply,
} from '../src/messages/types';
import { slashedMinute } from './clock';
import { Refusal } from './http/answer';
import {
  type Check,
  emptyList,
  filled,
  flag,
  id,
  list,
  matching,
  nothing,
  nullable,
  number,
  oneOf,
  optional,
  record,
  text,
  twoForms,
} from './http/checks';
import { type Call, get, post, put, type Route } from './http/routes';
import { homeOf } from './programs';
import type { BoardLine, BoardMessage, BoardReply, BoardThread } from './seeds/messages';
import { fullName } from './seeds/people';
import type { State, User } from './state';

const PAGE = 10;
const BOARD = '/board/live/';

// Who may see what
const isOn = (line: BoardLine, { loginId }: User) => Object.values(line).some((one) => one.id === loginId);
/**
 * Having written the thread or standing on any of its three lines gives sight of it, but hiding
 * wins over both, even for the one who posted it.
 */
const sees = (user: User, { postedBy, to, cc, bcc, hiddenFor }: BoardThread) =>
  (postedBy === user.loginId || [to, cc, bcc].some((line) => isOn(line, user))) && !hiddenFor.has(user.loginId);
const threadsOf = ({ boardThreads }: State, user: User) => boardThreads.filter((one) => sees(user, one));
/**
 * A private message is seen by its writer and the one it is addressed to. This does not ask
 * whether the user may see the thread itself, so take the thread from find or threadsOf first.
 */
const messagesFor = ({ loginId }: User, { messages }: BoardThread) =>
  messages.filter(({ postedBy, privateTo }) => !privateTo || [postedBy, privateTo].includes(loginId));

/**
 * Looks only among the threads the user sees, so one that is hidden, somebody else's or not there
 * at all gets the same refusal.
 */
function find({ state, user }: Call<unknown>, threadId: number): BoardThread {
  const found = threadsOf(state, user).find((one) => one.id === threadId);
  if (!found) throw new Refusal(403, 'this thread is not yours');
  return found;
}
/**
 * A message private to others counts as not there.
 */
function findMessage(call: Call<unknown>, thread: BoardThread, messageId: number): BoardMessage {
  const found = messagesFor(call.user, thread).find((one) => one.id === messageId);
  if (!found) throw new Refusal(404, 'there is no such message');
  return found;
}

// As the board writes its records
const prefixOf = ({ state, user }: Call<unknown>) =>
  `tlv_al${state.organisations.find(({ code }) => code === user.company)!.alfId}_`;

/**
 * Threads and messages have these four fields as well, so asThread and asMessage build on this.
 * The prefix comes from the organisation of the user who is asking, not from that of the poster.
 */
const asReply = (call: Call<unknown>, reply: BoardReply): ThreadReply => ({
  PostedBy: prefixOf(call) + reply.postedBy,
  PostedDate: slashedMinute(reply.posted),
  Details: reply.details,
  Attachments: reply.attachments,
});
const asMessage = (call: Call<unknown>, message: BoardMessage): ThreadMessage => ({
  ...asReply(call, message),
  MessageId: message.id,
  OriginalMessage: message.original ?? {},
  CommentReplies: message.replies.map((one) => asReply(call, one)),
});
/**
 * The count covers the messages this user may see, so two readers of one thread can get different
 * numbers. The set of readers becomes a map from login id to true.
 */
const asThread = (call: Call<unknown>, thread: BoardThread): MessageThread => ({
  ...asReply(call, thread),
  ThreadId: thread.id,
  Subject: thread.subject,
  Count: messagesFor(call.user, thread).length,
  ReadBy: Object.fromEntries([...thread.readBy].map((loginId) => [loginId, true])),
  AddOrRemoveOthers: thread.othersMayChange,
  RecepientsContext: {
    selectedStaffToBeNotified: thread.to,
    selectedCCStaffToBeNotified: thread.cc,
    selectedBCCStaffToBeNotified: thread.bcc,
  },
});

// What the app sends
const recipient = record({ id: nullable(id), text: nullable(text), role: nullable(number) });
/**
 * The keys are staff ids, and each value is checked under its own path. Since the entries are read
 * before the map itself is tested, the fallback to an empty object is needed: it lets null reach
 * the proper refusal instead of failing in Object.entries.
 */
const line: Check<BoardLine> = (value, name) => {
  const entries = Object.entries((value ?? {}) as object).map(([key, one]) => [key, recipient(one, `${name}.${key}`)]);
  if (typeof value !== 'object' || value === null || Array.isArray(value))
    throw new Refusal(400, `${name} must be a map`);
  return Object.fromEntries(entries) as BoardLine;
};
const lines = record({
  selectedStaffToBeNotified: line,
  selectedCCStaffToBeNotified: line,
  selectedBCCStaffToBeNotified: line,
});
/**
 * The [^] also matches line breaks, at which a dot would stop.
 */
const paragraph = matching(/^<p>[^]*<\/p>$/, 'one paragraph of HTML');
const storedName = matching(/^[^|]*\|[\d.]+\|\..+$/, 'a stored name, as in "scan|17.5|.pdf"');
/**
 * The form that prefixOf and a staff id make together, such as "tlv_al12_345".
 */
const boardId = matching(/^tlv_al\d+_\d+$/, 'a board user id');
const subscribers = list(record({ id: boardId }));

const newThread = record({
  Details: paragraph,
  Subject: matching(/[^]/, 'not empty'),
  Subscribers: subscribers,
  CCSubscribers: subscribers,
  BCCSubscribers: subscribers,
  Attachments: optional(list(storedName)),
  AddOrRemoveOthers: flag,
  RecepientsContext: lines,
});

/** Those who get a message are the ones whom its lines name. */
function checkSubscribers(call: Call<unknown>, given: { id: string }[], named: BoardLine, name: string) {
  // The lines have bare staff ids as keys, so they get the prefix before the comparison. Both
  // sides are sorted, which makes the order irrelevant, but a person given twice and named once is
  // refused.
  const wanted = Object.keys(named).map((staffId) => prefixOf(call) + staffId);
  if (
    given
      .map((one) => one.id)
      .sort()
      .join() !== wanted.sort().join()
  ) {
    throw new Refusal(400, `${name} and the RecepientsContext name different people`);
  }
}

function begin(call: Call<ReturnType<typeof newThread>>) {
  const { state, user, body } = call;
  const { selectedStaffToBeNotified: to, selectedCCStaffToBeNotified: cc } = body.RecepientsContext;
  const bcc = body.RecepientsContext.selectedBCCStaffToBeNotified;
  // The first line needs at least one person; the other two may be empty.
  if (Object.keys(to).length === 0) throw new Refusal(400, 'Subscribers must not be empty');
  checkSubscribers(call, body.Subscribers, to, 'Subscribers');
  checkSubscribers(call, body.CCSubscribers, cc, 'CCSubscribers');
  checkSubscribers(call, body.BCCSubscribers, bcc, 'BCCSubscribers');
  const posted = state.clock.now();
  // The poster counts as having read the thread, so it does not show up as unread in their own
  // messages-count.
  const thread: BoardThread = {
    id: state.nextId(),
    postedBy: user.loginId,
    posted,
    subject: body.Subject,
    details: body.Details,
    attachments: body.Attachments ?? [],
    to,
    cc,
    bcc,
    othersMayChange: body.AddOrRemoveOthers,
    readBy: new Set([user.loginId]),
    hiddenFor: new Set(),
    messages: [],
    log: [{ details: `${fullName(user)} began the conversation`, posted }],
  };
  // New threads go to the front, and the paging of the thread list rests on this order.
  state.boardThreads.unshift(thread);
  return { threadItem: { ThreadId: thread.id } };
}

/**
 * Added and Removed must be empty in an answer; changeLine is where they carry names.
 */
const common = {
  Added: emptyList,
  AddedForFuture: oneOf(false),
  Attachments: list(storedName),
  Details: paragraph,
  RecepientsContext: lines,
  Removed: emptyList,
  ThreadId: id,
};
/**
 * Tests just that there is a MessageId and takes the rest on its word, which is why answer falls
 * back to empty text for Name and Details.
 */
const answered: Check<ThreadMessage> = (value, name) => {
  if (typeof value === 'object' && value !== null && 'MessageId' in value) return value as ThreadMessage;
  throw new Refusal(400, `${name} must be the answered message`);
};
const toAll = record({ ...common, OriginalMessage: record({}), IsPrivate: flag });
const toMessage = record({ ...common, OriginalMessage: answered, IsPrivate: oneOf(true), ReplyMessageId: id });
const inMessage = record({ ...common, IsThread: oneOf(true), ReplyMessageId: id });
/**
 * IsThread has to be asked first: a reply inside a message has a ReplyMessageId too and would
 * otherwise be held against the check for toMessage.
 */
const newReply = twoForms('IsThread', inMessage, twoForms('ReplyMessageId', toMessage, toAll));

function answer(call: Call<ReturnType<typeof newReply>>) {
  const { state, user, body } = call;
  const thread = find(call, body.ThreadId);
  const written = {
    postedBy: user.loginId,
    posted: state.clock.now(),
    details: body.Details,
    attachments: body.Attachments,
  };
  if ('IsThread' in body) {
    // A reply inside a message is stored without an id or an addressee of its own; whoever sees
    // the message sees the reply.
    findMessage(call, thread, body.ReplyMessageId).replies.push(written);
  } else {
    const message = 'ReplyMessageId' in body ? findMessage(call, thread, body.ReplyMessageId) : undefined;
    const original = 'ReplyMessageId' in body ? body.OriginalMessage : undefined;
    // A private answer goes to the writer of the message it names, or to the poster of the thread
    // if it names none. If 7 began the thread and 9 wrote the message, an answer to that message
    // is private to 9, and one to the thread private to 7.
    thread.messages.push({
      ...written,
      id: state.nextId(),
      original: original && { Name: original.Name ?? '', Details: original.Details ?? '' },
      privateTo: body.IsPrivate ? (message ?? thread).postedBy : undefined,
      replies: [],
    });
    // A private answer leaves the lines as they are. Otherwise the people sent along are merged in
    // by staff id: nobody already on a line is dropped, and the BCC line stays untouched.
    if (!body.IsPrivate) {
      // Whoever is written to reads the conversation as well.
      Object.assign(thread.to, body.RecepientsContext.selectedStaffToBeNotified);
      Object.assign(thread.cc, body.RecepientsContext.selectedCCStaffToBeNotified);
    }
  }
  // Starting the set anew makes the thread unread for everyone but the writer, which
  // messages-count then reports.
  thread.readBy = new Set([user.loginId]);
  return { ThreadId: thread.id };
}

const change = list(record({ id: boardId, name: text }));
const newLine = record({
  ThreadId: id,
  Added: change,
  Removed: change,
  MessageId: oneOf(''),
  RecepientsContext: record({ selectedStaffToBeNotified: line }),
});

function changeLine(call: Call<ReturnType<typeof newLine>>) {
  const { state, user, body } = call;
  const thread = find(call, body.ThreadId);
  // Besides the poster, those who see the thread may change its line if it was begun with that
  // permission.
  if (thread.postedBy !== user.loginId && !thread.othersMayChange) throw new Refusal(403, 'only its poster may');
  // The line sent replaces the old one whole and alone decides who is on it. Added and Removed
  // supply the names for the log and nothing else.
  thread.to = body.RecepientsContext.selectedStaffToBeNotified;
  const noted = (people: { name: string }[], what: string) =>
    people.map(({ name }) => ({ details: `${fullName(user)} ${what} ${name}`, posted: state.clock.now() }));
  thread.log.push(...noted(body.Added, 'added'), ...noted(body.Removed, 'removed'));
  return true;
}

const ofThread = record({ ThreadId: id });

export const messageRoutes: Route[] = [
  post(`${BOARD}threads`, record({ last: optional(record({ after: id })) }), (call): ThreadList => {
    const { boardThreads } = call.state;
    const all = threadsOf(call.state, call.user);
    // Threads that come or go meanwhile move no other from its page.
    const after = boardThreads.findIndex((one) => one.id === call.body.last?.after);
    // Places are taken from the whole board rather than from what the user sees, so the page goes
    // on correctly even if its last thread has been hidden since. Without a cursor, or with an
    // unknown one, the index is -1 and the list starts from the top.
    const left = all.filter((one) => boardThreads.indexOf(one) > after);
    const page = left.slice(0, PAGE);
    // With 25 threads the pages hold 10, 10 and 5, and the third has no last, which marks the end.
    // The ids in allThreads cover all the user's threads, not just this page.
    return {
      threads: page.map((one) => asThread(call, one)),
      allThreads: all.map((one) => ({ ThreadId: one.id })),
      ...(left.length > PAGE && { last: { after: page[PAGE - 1].id } }),
    };
  }),
  post(`${BOARD}thread`, ofThread, (call): ThreadDetail => {
    const thread = find(call, call.body.ThreadId);
    // Marked before the answer is built, so that ReadBy already includes this reader.
    thread.readBy.add(call.user.loginId);
    return {
      thread: asThread(call, thread),
      comments: messagesFor(call.user, thread).map((one) => asMessage(call, one)),
    };
  }),
  put(`${BOARD}thread`, newThread, begin),
  put(`${BOARD}comment`, newReply, answer),
  post(`${BOARD}hide-thread`, record({ ThreadId: id, IsHidden: oneOf(true), IsPermanent: oneOf(false) }), (call) => ({
    StatusChanged: Boolean(find(call, call.body.ThreadId).hiddenFor.add(call.user.loginId)),
  })),
  post(`${BOARD}delete-comment`, record({ ThreadId: number, MessageId: number }), (call) => {
    const thread = find(call, call.body.ThreadId);
    const message = findMessage(call, thread, call.body.MessageId);
    // The replies are part of the message and go with it.
    thread.messages = thread.messages.filter((one) => one !== message);
    return true;
  }),
  post(`${BOARD}update-subscribers`, newLine, changeLine),
  post(`${BOARD}subscribers-logs`, ofThread, (call) => ({
    Logs: find(call, call.body.ThreadId).log.map((one) => ({
      Details: one.details,
      PostedDate: slashedMinute(one.posted),
    })),
  })),
  post(`${BOARD}search`, record({ text, threads: list(id) }), ({ state, user, body }) => {
    const wanted = body.text.toLowerCase();
    // The ids sent narrow the search but never widen it beyond what the user sees, and messagesFor
    // keeps out the private messages of others. Each matching text is a hit of its own, so one
    // thread can appear several times. Replies inside messages are not searched.
    const hit: SearchHit[] = threadsOf(state, user)
      .filter((one) => body.threads.includes(one.id))
      .flatMap((one) =>
        [one.subject, one.details, ...messagesFor(user, one).map(({ details }) => details)]
          .filter((found) => found.toLowerCase().includes(wanted))
          .map((found) => ({ fields: { th_id: String(one.id), text: [found] } })),
      );
    return { searchResponse: { hits: { hit } } };
  }),
  post(`${BOARD}messages-count`, nothing, ({ state, user }) => ({
    count: threadsOf(state, user).filter((one) => !one.readBy.has(user.loginId)).length,
  })),

  // Who can be written to
  get('/main/api/staffgroup/list', ({ state }): StaffGroupRow[] =>
    state.staffGroups.map(({ groupId, groupName }) => ({ id: groupId, groupName })),
  ),
  post(
    '/main/api/staff/GetStaffListByLocation',
    record({ GroupIds: list(id), RoleIds: list(id), ProgramIds: list(id) }),
    ({ state, body: { GroupIds, RoleIds, ProgramIds } }) => {
      // An empty list puts no limit on the staff, so without this line three empty lists would
      // give everyone instead of nobody.
      if (GroupIds.length + RoleIds.length + ProgramIds.length === 0) return [];
      const members = state.staffGroups.filter((one) => GroupIds.includes(one.groupId)).flatMap((one) => one.staffList);
      // Within one list any match will do, but the lists narrow each other: groups 1 and 2 with
      // role 3 give the active members of either group who have that role.
      return state.staff
        .filter((one) => one.isActive)
        .filter((one) => GroupIds.length === 0 || members.includes(one.id))
        .filter((one) => RoleIds.length === 0 || RoleIds.includes(one.roleId))
        .filter((one) => ProgramIds.length === 0 || ProgramIds.includes(homeOf(state, one.id)))
        .map((one) => ({ id: one.id, text: fullName(one), role: one.roleId }));
    },
  ),
  post(
    '/main/api/invoke2/messagereceived',
    record({
      SenderId: id,
      SenderName: filled,
      ReceiverIds: matching(/^\d+(,\d+)*$/, 'ids with commas between'),
      Subject: oneOf(''),
      Body: oneOf(''),
      SentOn: oneOf(''),
      IsReplyMessage: flag,
      MessageDetailURL: matching(/^messagethread\/\d+$/, 'the way to a thread'),
    }),
    () => true,
  ),
];
