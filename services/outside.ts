/** Stand-ins for services of others: the address of a position, and the text in a picture. */
import { Refusal } from './http/answer';
import { filled, list, oneOf, record } from './http/checks';
import { get, open, post, type Route } from './http/routes';

/**
 * Answers two lookups with fixed results: geocoding checks the shape of its query, and annotation
 * checks its body against this record before it gives back one text for each request in it.
 */
const picture = record({
  requests: list(
    record({ image: record({ content: filled }), features: list(record({ type: oneOf('TEXT_DETECTION') })) }),
  ),
});

export const outsideRoutes: Route[] = [
  open(
    get('/geocode', ({ query }) => {
      // Signs and fractions are optional but blanks are not allowed: "42.65,-73.76" passes,
      // "42.65, -73.76" is refused with 400.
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
];
