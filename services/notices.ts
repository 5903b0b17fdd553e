/** Announcements and alerts: the lists behind the bell and the banner, what was read, and notes on alerts. */
import type { AlertNote, NotificationDetail, NotificationRecord } from '../src/core/types/alerts';
import { Refusal } from './http/answer';
import { filled, flag, id, loose, number, oneOf, optional, record, text } from './http/checks';
import { type Call, del, get, post, put, type Route } from './http/routes';
import { withChildren } from './programs';
import { moment } from './schedules';
import { MENTION } from './seeds/notices';
import { fullName } from './seeds/people';
import type { State } from './state';

/** Filters hold "" where nothing is chosen. */
const chosen = (value: unknown, name: string) => (value === '' ? '' : id(value, name));

/** Text that names the services' own address where it stands for it. */
const withOrigin = (text: string, origin: string) => text.replaceAll('ORIGIN', origin);

/**
 * The stored path is a bare file name, and the full address depends on the request's origin. The
 * result is a copy on purpose: writing the address back into the state would put the origin in
 * front once more at each reading.
 */
function asAnnouncement({ origin }: Call<unknown>, one: State['announcements'][number]) {
  const { announcementAttachments: pictures } = one.announcementDto;
  const announcementAttachments = pictures.map(({ documentPath }) => ({
    documentPath: `${origin}/main/pictures/${documentPath}`,
  }));
  return { ...one, announcementDto: { ...one.announcementDto, announcementAttachments } };
}

const notificationQuery = record({
  locationId: chosen,
  residentId: chosen,
  type: loose(text),
  startDate: moment,
  endDate: moment,
  timePeriod: optional(oneOf('24hour', '48hour', '72hour', '168hour', 'all')),
});

/** Mentions are notifications too, but only their own list asks for them. */
function notificationList({ state, body }: Call<ReturnType<typeof notificationQuery>>): NotificationRecord[] {
  // An empty location leaves programs undefined, and the filter below then lets every program
  // through. A chosen one also covers the programs beneath it.
  const programs = body.locationId ? withChildren(state.programs, body.locationId) : undefined;
  // With a type only exact matches are listed. Without one everything but mentions is, so a client
  // gets mentions by naming their type.
  const isWanted = (type: string) => (body.type ? type === body.type : type !== MENTION);
  return state.notifications
    .filter((one) => isWanted(one.type) && (programs?.has(one.programId) ?? true))
    .filter(({ createdOn }) => {
      // Stored times have a space and no zone. '2024-03-09 08:30' becomes '2024-03-09T08:30Z' and
      // is read as UTC; without the Z it would shift with the time zone of the machine.
      const created = new Date(`${createdOn.replace(' ', 'T')}Z`);
      // Both ends belong to the period.
      return created >= body.startDate && created <= body.endDate;
    })
    .map(({ id: one, subject, createdOn, hasRead }) => ({ id: one, subject, createdOn, hasRead }));
}

/**
 * Makes the handler for one of the two marks, so reading and dismissing share the lookup and the
 * refusal. A mark is only set here, not taken back, and setting it twice changes nothing.
 */
function markAnnouncement(change: 'isRead' | 'isServed') {
  return ({ state, id: idOf }: Call<unknown>) => {
    // The path holds the record's id. Other routes below look the same records up by
    // announcementId or sentNotificationId, and these must not be mixed up.
    const found = state.announcements.find((one) => one.id === idOf('announcement'));
    if (!found) throw new Refusal(404, 'there is no such announcement');
    found[change] = true;
    return true;
  };
}

/**
 * Returns the stored record itself. The markread route sets hasRead on it, and the delete route
 * filters it out by identity, so a copy would break both.
 */
function notification({ state, id: idOf }: Call<unknown>) {
  // A tapped push message knows only the alert's own id.
  const wanted = idOf('notification');
  const found = state.notifications.find((one) => one.id === wanted || one.ncId === wanted);
  if (!found) throw new Refusal(404, 'there is no such notification');
  return found;
}

export const noticeRoutes: Route[] = [
  get('/main/api/announcement/', ({ state }) => state.announcements),
  put('/main/api/announcement/mark-as-read/:announcement', loose(record({})), markAnnouncement('isRead')),
  put('/main/api/announcement/dismiss/:announcement', loose(record({})), markAnnouncement('isServed')),
  post('/main/api/announcement/user-announcement-list', record({ CursorId: loose(id), Limit: id }), (call) => {
    const { state, body } = call;
    // Reading goes on just after the last announcement the client has. With ids 9, 8, 7, a
    // CursorId of 9 and a Limit of 2, the start is 1 and the page holds 8 and 7. A cursor that is
    // not found gives -1 + 1 = 0, so the list starts from the top again.
    const after = body.CursorId ? state.announcements.findIndex((one) => one.id === body.CursorId) + 1 : 0;
    return state.announcements.slice(after, after + body.Limit).map((one) => asAnnouncement(call, one));
  }),
  get('/main/api/announcement-notification/get', (call) => {
    // A query value is text, and the strict comparison with a numeric id would fail without the
    // conversion.
    const found = call.state.announcements.find((one) => one.announcementId === Number(call.query('id')));
    if (!found) throw new Refusal(404, 'there is no such announcement');
    return asAnnouncement(call, found);
  }),
  post(
    '/main/api/announcement-notification/mark-notification-served',
    record({ sentNotificationId: id }),
    ({ state, body }) => {
      const found = state.announcements.find((one) => one.sentNotificationId === body.sentNotificationId);
      // An unknown id is passed over quietly and the answer is still true, unlike in
      // markAnnouncement, which refuses with 404.
      if (found) found.isServed = true;
      return true;
    },
  ),
  post(
    '/main/api/announcement-response/save',
    record({ SentNotificationId: id, AnnouncementId: id, ScheduleId: id, UserId: id, IsAcknowledged: flag }),
    () => true,
  ),
  post('/main/api/notification/list/', notificationQuery, notificationList),
  get('/main/api/notification/detail/:notification', (call): NotificationDetail => {
    const { subject, body, ncId } = notification(call);
    // The address is filled in for this answer only; the stored body keeps its placeholder.
    return { subject, body: withOrigin(body, call.origin), ncId };
  }),
  del('/main/api/notification/delete/:notification', (call) => {
    // Refuses an unknown id with 404, so the list is filtered only when there is something to take
    // out.
    const gone = notification(call);
    call.state.notifications = call.state.notifications.filter((one) => one !== gone);
    return true;
  }),
  put('/main/api/notification/markread/:notification', loose(record({})), (call) => {
    // The list shows hasRead from the same record, so the mark appears with the next request for
    // it.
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
      // The name is that of the signed-in user, not of the person in addedBy. The answer is this
      // note without ncId, the same form in which the other two routes give out notes.
      const note = { id: state.nextId(), name: fullName(user), note: body.note };
      // Notes are kept oldest first. The paged list above reverses a filtered copy to show the
      // newest first, and this order stays untouched. Its skip counts notes, so skip 10 with take
      // 5 gives notes 10 to 14 from the newest.
      state.alertNotes.push({ ...note, ncId: body.ncId });
      return [note];
    },
  ),
  del('/main/api/notification/deletenote/:note', ({ state, id: idOf }) => {
    // Deleting a note that is already gone changes nothing and still answers true.
    state.alertNotes = state.alertNotes.filter((one) => one.id !== idOf('note'));
    return true;
  }),
];
