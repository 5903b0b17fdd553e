/** Announcements and notifications, dated around the services' present. */
import { type Clock, DAY, HOUR, isoTime, later } from '../clock';

/**
 * The type that marks a notification as a mention. Entry 56 carries it too, but with a plain
 * sentence as its subject, so the type alone does not promise the markup that mention() writes.
 */
export const MENTION = 'Comment Mention';

/** Older news, so that the list has more than one page. */
const older = ['Parking in March', 'Lost keys', 'Garden day', 'New phone numbers', 'Thank you, night shift', 'Laundry times', 'Bus line 4'];

/**
 * Builds both lists anew, with times counted back from the clock. The announcements run from
 * newest to oldest, but the notifications do not, so a reader who needs them in order has to sort
 * by createdOn.
 */
export function notices(clock: Clock) {
  // Takes milliseconds, so callers multiply by HOUR or DAY.
  const ago = (milliseconds: number) => isoTime(later(clock.now(), -milliseconds));
  // The other ids are derived from id: announcement 31 has announcementId 131 and scheduleId 231.
  // requireAcknowledgement follows from ackStyle, where 0 means that none is asked for, so the two
  // cannot contradict each other. Entries 35, 36 and 37 show the styles 1, 2 and 3.
  const announcement = (
    id: number, title: string, category: string, description: string, sentDate: string, ackStyle = 0, pictures: string[] = [],
  ) => ({
    id,
    sentNotificationId: id,
    announcementId: id + 100,
    scheduleId: id + 200,
    announcementDto: {
      announcementDetail: { title, description },
      announcementCategory: { name: category },
      // Paths on the main API; the answer makes addresses of them.
      announcementAttachments: pictures.map((documentPath) => ({ documentPath })),
      announcementSetting: { requireAcknowledgement: ackStyle > 0, ackStyle },
    },
    sentDate,
    isServed: false,
    isRead: false,
  });
  // Expects a time from ago() and cuts it to the minute, with a space for the T:
  // 2030-05-04T09:30:00 becomes 2030-05-04 09:30. Notification 51 gets ncId 510.
  const notification = (
    id: number, type: string, subject: string, createdOn: string, hasRead: boolean, body: string, programId = 7,
  ) => ({ id, type, subject, createdOn: createdOn.slice(0, 16).replace('T', ' '), hasRead, body, ncId: id * 10, programId });
  // A mention has its whole text in the subject, as markup, and an empty body. Both about and
  // comment go in unescaped, so callers have to write &lt; and &amp; themselves, as the two below
  // do.
  const mention = (id: number, about: string, comment: string, createdOn: string, hasRead = false) =>
    notification(
      id, MENTION, `hey @Nora, you were mentioned in <b>${about}</b><div class='myWorkCommentsContainer'>${comment}</div>`,
      createdOn, hasRead, '',
    );
  // The 21 generated announcements take ids 38 to 58 and go back from 11 to 31 days. The seven
  // older titles are used three times, numbered in brackets: position 7 is 'Parking in March (2)'.
  // An id is unique only within its own list, since 51, for one, occurs in both.
  return {
    announcements: [
      announcement(31, 'Flu shots on Thursday', 'Health', '<p>The nurse is at <b>Maple House</b> from 10 to 12.</p>', ago(3 * HOUR)),
      announcement(32, 'New evening rota', 'Staffing', '<p>The rota for next month is up. Please check your shifts.</p>', ago(DAY)),
      announcement(33, 'Fire drill went well', 'Safety', '<p>Everybody was out in four minutes. Thank you!</p>', ago(6 * DAY)),
      announcement(34, 'Hand washing, step by step', 'Health', '<p>Please look at the pictures.</p>', ago(7 * DAY), 0, ['person-3.svg', 'person-4.svg']),
      announcement(35, 'New rules for medication rounds', 'Safety', '<p>Two people check every round from Monday on.</p>', ago(8 * DAY), 1),
      announcement(36, 'Holiday requests', 'Staffing', '<p>Hand them in by the end of the month.</p>', ago(9 * DAY), 2),
      announcement(37, 'Privacy on the phone', 'Safety', '<h1>Lock it</h1><p>Never leave the phone open on a table.</p>', ago(10 * DAY), 3),
      ...Array.from({ length: 21 }, (_, at) =>
        announcement(38 + at, `${older[at % older.length]} (${Math.floor(at / older.length) + 1})`, 'News', '<p>Details hang in the office.</p>', ago((11 + at) * DAY)),
      ),
    ],
    notifications: [
      notification(53, 'Service Plan Due', 'Van 2 is back from repair', ago(9 * HOUR), true, '<p>The keys are in the office.</p>', 9),
      notification(52, 'Nurse Assessment Due', 'Henrik Solberg: no BM for 3 days', ago(5 * HOUR), false, '<p>Please inform the nurse.</p>', 9),
      notification(
        54, 'Incident Report', 'Report 5201 waits for you', ago(4 * HOUR), false,
        '<p>Please read it and add what you know.</p><p><a href="ORIGIN/main/user/access/5201?from=alert#top">Open the report</a></p>',
      ),
      notification(51, 'Missed Medication', 'Grace Lee: blood pressure above range', ago(2 * HOUR), false, '<p>Systolic 162. Please take it again.</p>'),
      notification(56, MENTION, 'Tobias named you in a note on the garden group', ago(50 * HOUR), true, ''),
      mention(57, 'Van 2', 'The spare key is in the office &amp; the papers too.', ago(26 * HOUR), true),
      mention(58, 'Grace Lee, blood pressure', 'Could you take it again at noon? It was &lt; 90 this morning.', ago(HOUR)),
    ],
  };
}
