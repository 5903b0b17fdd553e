/** Announcements and alerts: the lists behind the bell and the banner, what was read, and notes on alerts. */
import type { AlertNote, NotificationDetail, NotificationRecord } from '../src/core/types/alerts';
import { Refusal } from './http/answer';
import { filled, id, loose, number, oneOf, record, text } from './http/checks';
import { type Call, del, get, post, put, type Route } from './http/routes';

/** Filters hold "" where nothing is chosen. */
const chosen = (value: unknown, name: string) => (value === '' ? '' : id(value, name));

function markAnnouncement(change: 'isRead' | 'isServed') {
  return ({ state, id: idOf }: Call<unknown>) => {
    const found = state.announcements.find((one) => one.id === idOf('announcement'));
    if (!found) throw new Refusal(404, 'there is no such announcement');
    found[change] = true;
    return true;
  };
}

function notification({ state, id: idOf }: Call<unknown>) {
  const found = state.notifications.find((one) => one.id === idOf('notification'));
  if (!found) throw new Refusal(404, 'there is no such notification');
  return found;
}

export const noticeRoutes: Route[] = [
  get('/main/api/announcement/', ({ state }) => state.announcements),
  put('/main/api/announcement/mark-as-read/:announcement', loose(record({})), markAnnouncement('isRead')),
  put('/main/api/announcement/dismiss/:announcement', loose(record({})), markAnnouncement('isServed')),
  post(
    '/main/api/announcement/user-announcement-list',
    record({ CursorId: loose(id), Limit: id }),
    ({ state, body }) => {
      const after = body.CursorId ? state.announcements.findIndex((one) => one.id === body.CursorId) + 1 : 0;
      return state.announcements.slice(after, after + body.Limit);
    },
  ),
  post(
    '/main/api/notification/list/',
    record({ locationId: chosen, residentId: chosen, type: loose(text), startDate: filled, endDate: filled }),
    ({ state }): NotificationRecord[] =>
      state.notifications.map(({ id: one, subject, createdOn, hasRead }) => ({ id: one, subject, createdOn, hasRead })),
  ),
  get('/main/api/notification/detail/:notification', (call): NotificationDetail => {
    const { subject, body, ncId } = notification(call);
    return { subject, body, ncId };
  }),
  put('/main/api/notification/markread/:notification', loose(record({})), (call) => {
    notification(call).hasRead = true;
    return true;
  }),
  get('/main/api/notification/notes/:alert', ({ state, id: idOf }): AlertNote[] =>
    state.alertNotes.filter((one) => one.ncId === idOf('alert')).map(({ ncId: _, ...note }) => note),
  ),
  post(
    '/main/api/notification/notes/',
    record({ take: number, skip: number, postId: id }),
    ({ state, body }): AlertNote[] =>
      state.alertNotes
        .filter((one) => one.ncId === body.postId)
        .reverse()
        .slice(body.skip, body.skip + body.take)
        .map(({ ncId: _, ...note }) => note),
  ),
  post(
    '/main/api/notification/addnote',
    record({ id: oneOf(0), ncId: id, note: filled, addedBy: id }),
    ({ state, user, body }): AlertNote[] => {
      const note = { id: state.nextId(), name: `${user.firstName} ${user.lastName}`, note: body.note };
      state.alertNotes.push({ ...note, ncId: body.ncId });
      return [note];
    },
  ),
  del('/main/api/notification/deletenote/:note', ({ state, id: idOf }) => {
    state.alertNotes = state.alertNotes.filter((one) => one.id !== idOf('note'));
    return true;
  }),
];
