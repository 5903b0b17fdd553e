import { isEmpty } from '../helpers';

export interface Notification {
  /** Given by the system. With a hyphen it is the phone's own, without one it is the alert's. */
  id: string;
  data?: { channelId?: unknown; announcementId?: unknown; ncId?: unknown } | null;
}

/** The screen that a tapped notification opens, if any. */
export function tapTarget({ id, data }: Notification): { route: string; params: object } | undefined {
  if (data?.channelId === 'Announcement') {
    return { route: 'AnnouncementDetail', params: { detail: data.announcementId, isNotification: true } };
  }
  if (!isEmpty(data?.ncId)) return { route: 'AlertDetail', params: { notiId: data?.ncId } };
  return id && !id.includes('-') ? { route: 'AlertDetail', params: { notiId: id } } : undefined;
}
