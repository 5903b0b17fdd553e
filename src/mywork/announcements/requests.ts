/** The announcement service. None of these requests signs anybody out. */
import { HttpClient } from '../../core/http/client';
import { useFetch as ask } from '../../core/http/useFetch';
import type { Id } from '../../core/userInfo';
import type { SentAnnouncement } from '../types';

const MAIN = 'baseURL';

export const PAGE = 20;

export const getAnnouncementList = (CursorId: number, Limit = PAGE) =>
  ask<SentAnnouncement[]>(MAIN, 'announcement/user-announcement-list', 'POST', { CursorId, Limit });

export const getAnnouncementDetailById = (id: Id) =>
  ask<SentAnnouncement>(MAIN, `announcement-notification/get?id=${id}`);

export const announcementMarkServed = (sentNotificationId: number) =>
  ask(MAIN, 'announcement-notification/mark-notification-served', 'POST', { sentNotificationId });

/** Without its title there is nothing to show. */
export const isComplete = (one?: Partial<SentAnnouncement> | null): one is SentAnnouncement =>
  Boolean(one?.announcementDto?.announcementDetail);

/** In the order in which it is sent. */
export const acknowledgement = (
  { sentNotificationId, announcementId, scheduleId }: SentAnnouncement,
  UserId: Id | undefined,
  IsAcknowledged: boolean,
) => ({
  SentNotificationId: sentNotificationId,
  AnnouncementId: announcementId,
  ScheduleId: scheduleId,
  UserId,
  IsAcknowledged,
});

/** Gives whether it was taken. The answer to that may have no body to read. */
export async function saveAnnouncementAcknowledgement(reply: ReturnType<typeof acknowledgement>): Promise<boolean> {
  const { status = 0 } = await HttpClient.post('api/announcement-response/save', reply);
  return status >= 200 && status <= 299;
}
