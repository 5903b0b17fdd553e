/** Announcements and notifications, dated around the services' present. */
import { type Clock, DAY, HOUR, isoTime, later } from '../clock';

export function notices(clock: Clock) {
  const ago = (milliseconds: number) => isoTime(later(clock.now(), -milliseconds));
  const announcement = (id: number, title: string, category: string, description: string, sentDate: string) => ({
    id,
    sentNotificationId: id,
    announcementId: id + 100,
    scheduleId: id + 200,
    announcementDto: {
      announcementDetail: { title, description },
      announcementCategory: { name: category },
      announcementAttachments: [] as { documentPath: string }[],
      announcementSetting: { requireAcknowledgement: false, ackStyle: 0 },
    },
    sentDate,
    isServed: false,
    isRead: false,
  });
  const notification = (id: number, subject: string, createdOn: string, hasRead: boolean, body: string) => ({
    id, subject, createdOn, hasRead, body, ncId: id * 10,
  });
  return {
    announcements: [
      announcement(31, 'Flu shots on Thursday', 'Health', '<p>The nurse is at <b>Maple House</b> from 10 to 12.</p>', ago(3 * HOUR)),
      announcement(32, 'New evening rota', 'Staffing', '<p>The rota for next month is up. Please check your shifts.</p>', ago(DAY)),
      announcement(33, 'Fire drill went well', 'Safety', '<p>Everybody was out in four minutes. Thank you!</p>', ago(6 * DAY)),
    ],
    notifications: [
      notification(51, 'Grace Lee: blood pressure above range', ago(2 * HOUR), false, '<p>Systolic 162. Please take it again.</p>'),
      notification(52, 'Henrik Solberg: no BM for 3 days', ago(5 * HOUR), false, '<p>Please inform the nurse.</p>'),
      notification(53, 'Van 2 is back from repair', ago(9 * HOUR), true, '<p>The keys are in the office.</p>'),
    ],
  };
}
