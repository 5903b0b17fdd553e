/** Signatures under records, and each staff member's own to reuse. */
import type { SignatureRecord } from '../src/core/types/signatures';
import { filled, id, oneOf, record, text } from './http/checks';
import { del, get, post, type Route } from './http/routes';

const signature = record({
  esignature: filled,
  date: filled,
  userId: id,
  name: text,
  title: text,
  signedOn: filled,
  noSig: oneOf('1'),
});

/** A small transparent picture. */
const STROKE = 'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNkYPhfDwAChwGA60e6kgAAAABJRU5ErkJggg==';

export const signatureRoutes: Route[] = [
  get(
    '/main/api/signature/:form/:record',
    ({ state, param }): SignatureRecord[] => state.signatures.get(`${param('form')}/${param('record')}`) ?? [],
  ),
  post('/main/api/signature/save/:form/:record', signature, ({ state, param, body: { noSig: _, ...body } }) => {
    const key = `${param('form')}/${param('record')}`;
    const saved = { ...body, id: state.nextId() };
    state.signatures.set(key, [...(state.signatures.get(key) ?? []), saved]);
    return saved;
  }),
  del('/main/api/signature/delete-by-id/:signature', ({ state, id: idOf }) => {
    for (const [key, all] of state.signatures) {
      const rest = all.filter((one) => one.id !== idOf('signature'));
      state.signatures.set(key, rest);
      if (rest.length < all.length) return true;
    }
    return false;
  }),
  get('/main/api/staff/signature-json/:staff', ({ id: idOf }) => {
    idOf('staff');
    return { eSignature: `image/png;base64,${STROKE}` };
  }),
];
