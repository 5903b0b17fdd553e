/** Signatures under records, and each staff member's own to reuse. */
import type { SignatureRecord } from '../src/core/types/signatures';
import { isoMinute } from './clock';
import { filled, id, oneOf, optional, record, text, twoForms } from './http/checks';
import { del, get, post, type Route } from './http/routes';
import { signaturePicture } from './pictures';

/**
 * The fields both forms of a signature share; the two differ in title, class and noSig.
 */
const signed = { esignature: filled, date: filled, userId: id, name: text, signedOn: filled };
/** Incident reports send a class, the others say that there is no second signature. */
const signature = twoForms(
  'class',
  record({ ...signed, title: optional(text), class: oneOf('') }),
  record({ ...signed, title: text, noSig: oneOf('1') }),
);

export const signatureRoutes: Route[] = [
  get(
    '/main/api/signature/:form/:record',
    ({ state, param }): SignatureRecord[] => state.signatures.get(`${param('form')}/${param('record')}`) ?? [],
  ),
  post('/main/api/signature/save/:form/:record', signature, ({ state, param, body }) => {
    const key = `${param('form')}/${param('record')}`;
    const { esignature, date, userId, name, title = '', signedOn } = body;
    // The time of saving comes from the services' clock, while signedOn stays as the caller sent
    // it.
    const updatedOn = isoMinute(state.clock.now());
    const saved = { esignature, date, userId, name, title, signedOn, updatedOn, id: state.nextId() };
    // Adds to the record's list and replaces nothing, so saving the same signature twice keeps two
    // entries with different ids.
    state.signatures.set(key, [...(state.signatures.get(key) ?? []), saved]);
    return saved;
  }),
  del('/main/api/signature/delete-by-id/:signature', ({ state, id: idOf }) => {
    // The request names only the signature, so the lists of all records are searched. Ids come
    // from one counter, which allows stopping at the first list that got shorter. Writing back to
    // an existing key while looping over a map is fine, as it adds no entry.
    for (const [key, all] of state.signatures) {
      const rest = all.filter((one) => one.id !== idOf('signature'));
      state.signatures.set(key, rest);
      if (rest.length < all.length) return true;
    }
    return false;
  }),
  get('/main/api/staff/signature-json/:staff', ({ id: idOf }) => {
    return { eSignature: `image/png;base64,${signaturePicture(idOf('staff')).toString('base64')}` };
  }),
];
