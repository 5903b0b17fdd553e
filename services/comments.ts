/** The comment service, which others run: threads by section, such as "mr-301". */
import { slashedMinute } from './clock';
import { filled, id, list, loose, matching, nullable, optional, record, text, twoForms } from './http/checks';
import { post, type Route } from './http/routes';
import { fullName } from './seeds/people';
import type { State, User } from './state';

const PAGE = 20;

const thread = { section: filled, sourceId: filled };

/** A stored file's name as comments carry it. */
const storedName = matching(/^[^|]*\|[\d.]+\|\.[^|]+$/, 'stem, key and ending with bars between');

type Attachments = { name: string; key: string }[];

/**
 * nextId is taken off the state and called on its own, so it must work without its this.
 */
function addComment(
  { threads, clock, nextId }: State,
  user: User,
  section: string,
  Details: string,
  files?: Attachments,
) {
  // Both adding routes store this one shape, and a comment without files gets an empty list.
  const threadItem = {
    ThreadId: nextId(),
    section,
    Name: fullName(user),
    Details,
    PostedDate: slashedMinute(clock.now()),
    Attachments: files ?? [],
  };
  threads.push(threadItem);
  return { threadItem };
}

export const commentRoutes: Route[] = [
  post(
    '/comments/live/section-conversations',
    record({ section: filled, last: optional(record({ ThreadId: id })) }),
    ({ state, body: { section, last } }) => {
      const all = state.threads.filter((one) => one.section === section);
      // Reading goes on just after the last thread the caller has seen. When that ThreadId is not
      // found, -1 + 1 gives 0 and the first page comes again.
      const from = last ? all.findIndex(({ ThreadId }) => ThreadId === last.ThreadId) + 1 : 0;
      const threads = all.slice(from, from + PAGE);
      // The last key is present only while more threads follow. With 45 threads, the pages from 0
      // and 20 carry it and the page from 40 does not, because 60 is past the end; the spread of
      // false adds no key.
      return { threads, ...(from + PAGE < all.length && { last: { ThreadId: threads.at(-1)!.ThreadId } }) };
    },
  ),
  post(
    '/comments/live/add-section-conversion',
    record({
      section: filled,
      Details: matching(/./s, 'a text'),
      Attachments: optional(list(record({ name: storedName, key: filled }))),
    }),
    ({ state, user, body }) => addComment(state, user, body.section, body.Details, body.Attachments),
  ),
  post(
    '/comments/live/add-section-conversion-with-sourceids',
    twoForms(
      'serviceId',
      record({ ...thread, serviceId: loose(id), Details: text, residentId: nullable(id), staffId: id }),
      record({ ...thread, Details: filled }),
    ),
    ({ state, user, body }) => addComment(state, user, body.section, body.Details),
  ),
  post(
    '/comments/live/section-conversations-with-sourceids',
    record({ ...thread, last: nullable(id) }),
    ({ state, body }) => ({ threads: state.threads.filter(({ section }) => section === body.section), last: null }),
  ),
  post('/comments/live/delete-conversation', record({ ThreadId: id }), ({ state, body }) => {
    // An unknown ThreadId removes nothing and is still answered with true.
    state.threads = state.threads.filter(({ ThreadId }) => ThreadId !== body.ThreadId);
    return true;
  }),
];
