/** Stand-ins for services of others: the address of a position, the text in a picture, and the comment threads. */
import { hoursMinutes, isoDate, twelveHour, type Wall } from './clock';
import { Refusal } from './http/answer';
import { filled, id, list, loose, nullable, oneOf, record, text, twoForms } from './http/checks';
import { get, open, post, type Route } from './http/routes';

const picture = record({
  requests: list(
    record({ image: record({ content: filled }), features: list(record({ type: oneOf('TEXT_DETECTION') })) }),
  ),
});

const thread = { section: filled, sourceId: filled };

/** "03/06/2024 09:05 PM" */
const postedDate = (now: Wall) => {
  const [year, month, day] = isoDate(now).split('-');
  return `${month}/${day}/${year} ${twelveHour(hoursMinutes(now)).replace(/([AP]M)/, ' $1')}`;
};

export const outsideRoutes: Route[] = [
  open(
    get('/geocode', ({ query }) => {
      if (!/^-?[\d.]+,-?[\d.]+$/.test(query('latlng')))
        throw new Refusal(400, 'latlng must be two numbers with a comma between');
      query('key');
      return { status: 'OK', results: [{ formatted_address: '12 Juniper Lane, Harborview, NY 10999, USA' }] };
    }),
  ),
  open(
    post('/vision/v1/images\\:annotate', picture, ({ body, query }) => {
      query('key');
      return { responses: body.requests.map(() => ({ fullTextAnnotation: { text: '48213' } })) };
    }),
  ),
  post(
    '/comments/live/add-section-conversion-with-sourceids',
    twoForms(
      'serviceId',
      record({ ...thread, serviceId: loose(id), Details: text, residentId: nullable(id), staffId: id }),
      record({ ...thread, Details: filled }),
    ),
    ({ state, user, body }) => {
      const threadItem = {
        ThreadId: state.nextId(),
        section: body.section,
        Name: `${user.firstName} ${user.lastName}`,
        Details: body.Details,
        PostedDate: postedDate(state.clock.now()),
      };
      state.threads.push(threadItem);
      return { threadItem };
    },
  ),
  post(
    '/comments/live/section-conversations-with-sourceids',
    record({ ...thread, last: nullable(id) }),
    ({ state, body }) => ({ threads: state.threads.filter(({ section }) => section === body.section), last: null }),
  ),
  post('/comments/live/delete-conversation', record({ ThreadId: id }), ({ state, body }) => {
    state.threads = state.threads.filter(({ ThreadId }) => ThreadId !== body.ThreadId);
    return true;
  }),
];
