/** What staff have written to each other on the message board. */
import { type Clock, HOUR, later, type Wall } from '../clock';
import { staff } from './people';

/**
 * The part that replies, messages and threads share. Messages and threads extend it, so a field
 * added here has to be filled in for all three.
 */
export interface BoardReply {
  postedBy: number;
  posted: Wall;
  details: string;
  /**
   * An entry may be an empty string: thread 2002 and message 340 both carry one behind the real
   * name, so readers must be ready to pass over it.
   */
  attachments: string[];
}
export interface BoardMessage extends BoardReply {
  id: number;
  /**
   * The message being answered, kept as a copy of its writer's name and text and not as an id.
   */
  original?: { Name: string; Details: string };
  /** Who besides the writer may read it; nobody set: the whole thread. */
  privateTo?: number;
  replies: BoardReply[];
}
/**
 * All three fields are null together for a recipient who can no longer be named, as in thread
 * 2004.
 */
export interface BoardRecipient {
  id: number | null;
  text: string | null;
  role: number | null;
}
/**
 * Keyed by the recipient's id as a string, with 'null' for the unnamed one. JavaScript lists
 * whole-number keys first and in rising order, so thread 2004 yields 12, 22 and then null,
 * although null is written first.
 */
export type BoardLine = Record<string, BoardRecipient>;
export interface BoardThread extends BoardReply {
  id: number;
  subject: string;
  to: BoardLine;
  cc: BoardLine;
  bcc: BoardLine;
  othersMayChange: boolean;
  /**
   * Ids of staff. JSON.stringify writes a Set as {}, so this and hiddenFor have to be turned into
   * arrays before they are sent anywhere.
   */
  readBy: Set<number>;
  hiddenFor: Set<number>;
  messages: BoardMessage[];
  log: { details: string; posted: Wall }[];
}

const NORA = 12;
/** Left long ago: no directory names them any more. */
const FORGOTTEN = 77;

/**
 * Looks the names up in staff(), so an id that the directory lacks is dropped without an error.
 * The order of the arguments has no effect on the result.
 */
const lineOf = (...ids: number[]): BoardLine =>
  Object.fromEntries(
    staff()
      .filter(({ id }) => ids.includes(id))
      .map(({ id, firstName, lastName, roleId }) => [id, { id, text: `${firstName} ${lastName}`, role: roleId }]),
  );

/**
 * Builds all threads anew, the latest first. It reads MENU, ANSWERS and EVERYDAY, which are
 * declared further down; that works because the body runs only when called, but a call before the
 * module has loaded fully would throw.
 */
export function boardThreads(clock: Clock): BoardThread[] {
  // Takes hours, fractions included: ago(4.5) is four and a half hours before now.
  const ago = (hours: number) => later(clock.now(), -hours * HOUR);
  // The changes come last and replace whole fields, so a readBy of only 15 makes thread 2001
  // unread for its recipients, while by default NORA, 18 and the writer have read it. The Sets are
  // created on each call, so marking one thread as read does not touch another.
  const thread = (
    id: number, postedBy: number, hours: number, subject: string, details: string, changes: Partial<BoardThread> = {},
  ): BoardThread => ({
    id, postedBy, subject, details,
    posted: ago(hours),
    attachments: [],
    to: lineOf(NORA, 18),
    cc: {},
    bcc: {},
    othersMayChange: false,
    readBy: new Set([NORA, 18, postedBy]),
    hiddenFor: new Set(),
    messages: [],
    log: [],
    ...changes,
  });
  const message = (
    id: number, postedBy: number, hours: number, details: string, changes: Partial<BoardMessage> = {},
  ): BoardMessage => ({ id, postedBy, posted: ago(hours), details, attachments: [], replies: [], ...changes });

  // Shared by message 340 and by the quotation of it in 341, so that the two stay the same text.
  const fall = '<p>I sat with him until ten. No pain, no swelling.</p>';
  // Thread 2003 is the long one: a hundred messages, ten minutes apart, from 19.5 hours ago up to
  // 3 hours ago, with ids 400 to 499. New messages elsewhere need ids outside that range.
  return [
    thread(2001, 15, 2, 'New dose from tonight', '<p>Grace: insulin 1</p><p>0.5 ml before supper, not after.</p>', {
      to: lineOf(NORA, 13, 18), readBy: new Set([15]),
    }),
    thread(2002, NORA, 5, 'Walter', '<p>Walter fell in the hall at 9:40 PM. He is awake and talks. BP &lt; 90, please call me.</p>', {
      to: lineOf(15, 16), cc: lineOf(22), othersMayChange: true, attachments: ['hall|2002.5|.jpg', ''],
      messages: [
        message(340, 15, 4.5, fall, {
          attachments: ['checks|340.5|.txt', ''],
          replies: [
            { postedBy: NORA, posted: ago(4.2), details: '<p>Thank you. Did he drink?</p>', attachments: [] },
            { postedBy: 15, posted: ago(4), details: '<p>Two glasses of water.</p>', attachments: [] },
          ],
        }),
        message(341, 22, 3, '<p>Please write the incident report before you leave.</p>', {
          original: { Name: 'Priya Raman', Details: fall },
        }),
      ],
      log: [{ details: 'Nora Whitfield began the conversation', posted: ago(5) }],
    }),
    thread(2003, 22, 20, 'Who can take the night of the 14th?', '<p>Two of us are away. Answer here, please.</p>', {
      to: lineOf(NORA, 13, 15, 16, 18),
      messages: Array.from({ length: 100 }, (_, at) =>
        message(400 + at, [13, 15, 16, 18, NORA][at % 5], 19.5 - at / 6, `<p>Answer ${at + 1}: ${ANSWERS[at % ANSWERS.length]}</p>`),
      ),
    }),
    thread(2004, FORGOTTEN, 200, 'Keys of the back door', '<p>They hang in the office now.</p>', {
      to: { null: { id: null, text: null, role: null }, ...lineOf(NORA, 22) },
    }),
    thread(2005, 16, 205, 'Menu of the week', MENU, {
      messages: [message(350, 13, 204, '<p>No nuts for <span style="color:#c00">Samuel</span>, please.</p>')],
    }),
    ...EVERYDAY.map((subject, at) =>
      thread(2006 + at, [16, 13, 22][at % 3], 210 + 10 * at, subject, `<p>${subject}: see the list in the office.</p>`),
    ),
  ];
}

const MENU =
  '<h1>This week</h1><table border="1" cellpadding="6"><tr><td>Monday</td><td>Lentil soup</td></tr>' +
  '<tr><td>Tuesday</td><td>Fish, potatoes</td></tr></table>';
/**
 * Taken in turn, as are the five writers. With four texts, the fifth message comes from NORA and
 * starts over with the first text.
 */
const ANSWERS = ['I can, from ten on.', 'Not me, sorry.', 'If somebody takes my Sunday.', 'I will ask at home and tell you.'];
/**
 * Each subject becomes one thread: ids from 2006 on, the first 210 hours old and each next one ten
 * hours older. A subject added at the end therefore becomes the oldest thread.
 */
const EVERYDAY = [
  'Van back from the garage', 'New gloves have come', 'Fire drill on Monday', 'Choir evening',
  'Lost: one blue scarf', 'Shift plan for April', 'Laundry days', 'Visit of the dentist', 'Spare batteries',
  'Garden party', 'Rota of the kitchen', 'First aid course', 'Parking behind the house', 'Heating upstairs',
  'Birthday of Rosa', 'Swimming on Thursdays', 'New phone numbers', 'Holiday lists', 'Coffee fund', 'Welcome, Tobias!',
];

/**
 * The last part of each path is the middle part of an attachment's name: 'hall|2002.5|.jpg' is
 * found under 2002.5. Change one and the other has to follow, or the attachment has no bytes.
 */
export const boardFiles = (): [string, Buffer][] => [
  ['files:244/Messages//340.5', Buffer.from('21:50 awake, 22:00 awake\n')],
  ['files:244/Messages//2002.5', Buffer.from('<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 40 30"><path fill="#bfe0ee" d="M0 0h40v30H0z"/></svg>')],
];
