/** File storage: an address is issued for one key and one use of it; the bytes are kept as they came. */
import { randomUUID } from 'node:crypto';

import { Refusal, Reply } from './http/answer';
import { anything, filled, id, loose, record } from './http/checks';
import { type Call, get, open, post, put, type Route } from './http/routes';

/**
 * `postId` is listed because `record` would refuse it otherwise; the storage key is made from
 * `path` alone.
 */
const address = record({ postId: loose(id), path: filled });
type AddressCall = Call<ReturnType<typeof address>>;

/** Photos of the feed lie in a storage of their own. */
const storages = [
  { name: 'files', upload: 'upload-url', download: 'download-url', remove: 'delete-file' },
  { name: 'feed', upload: 'pinloom/upload-url', download: 'pinloom/download-url', remove: 'pinloom/delete' },
];

/**
 * The key begins with the storage's name, so one path in both storages means two files. Nothing is
 * looked up here: a download address for a missing file is issued all the same, and fetching it
 * gives 404.
 */
const issue = ({ state, origin, body }: AddressCall, storage: string, use: 'upload' | 'download'): string => {
  const token = randomUUID();
  state.fileAddresses.set(token, { key: `${storage}:${body.path}`, use });
  return `${origin}/files/${token}`;
};

function keyOf({ state, param }: Call<unknown>, use: 'upload' | 'download'): string {
  const issued = state.fileAddresses.get(param('token'));
  // An unknown token gives undefined here, which equals neither use, so it is refused with the
  // same 403 as a token for the other use.
  if (issued?.use !== use) throw new Refusal(403, `this address was not issued for ${use}`);
  return issued.key;
}

/**
 * Judged by the first bytes, as uploads bring no type. "PNG" is sought from the second byte
 * because a PNG starts with a byte that is no letter. An empty file falls through to
 * application/octet-stream.
 */
function contentType(bytes: Buffer): string {
  if (bytes.subarray(0, 4).toString() === '<svg') return 'image/svg+xml';
  if (bytes.subarray(1, 4).toString() === 'PNG') return 'image/png';
  return bytes[0] === 0xff && bytes[1] === 0xd8 ? 'image/jpeg' : 'application/octet-stream';
}

export const fileRoutes: Route[] = [
  ...storages.flatMap(({ name, upload, download, remove }) => [
    post(`/main/api/s3files/${upload}`, address, (call) => issue(call, name, 'upload')),
    post(`/main/api/s3files/${download}`, address, (call) => issue(call, name, 'download')),
    post(`/main/api/s3files/${remove}`, address, ({ state, body }) => state.files.delete(`${name}:${body.path}`)),
  ]),
  open(
    put('/files/:token', anything, (call) => {
      const key = keyOf(call, 'upload');
      // The address is signed for no content type at all.
      if (call.headers['content-type']) throw new Refusal(403, 'the signature does not cover this Content-Type');
      // An upload without bytes arrives as undefined and is kept as an empty file, which can then
      // be downloaded with 200 and not 404. Uploading to the same key again replaces the bytes.
      call.state.files.set(key, Buffer.isBuffer(call.body) ? call.body : Buffer.alloc(0));
      return new Reply(200, undefined);
    }),
  ),
  open(
    get('/files/:token', (call) => {
      const bytes = call.state.files.get(keyOf(call, 'download'));
      if (!bytes) throw new Refusal(404, 'there is no such file');
      return new Reply(200, bytes, { 'Content-Type': contentType(bytes) });
    }),
  ),
];
