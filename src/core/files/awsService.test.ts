/*
 * Drives `awsService` from the request for an address to the bytes that arrive. `services` plays
 * the app's servers and issues addresses, which point to a small local storage server that records
 * each request. Files live in a map, but uploads go out by real `fetch`, so headers and bodies are
 * checked as received. An answer has to be queued before the call that uses it.
 */
import { createServer, type IncomingHttpHeaders } from 'node:http';
import type { AddressInfo } from 'node:net';
import { useServices } from '../../testing/services';
import { signOut } from '../session';
import { store } from '../storage/store';
import { awsService } from './awsService';
import type { Transfer } from './transferTypes';

jest.mock('../session', () => ({ signOut: jest.fn(async () => {}) }));

/** The phone's files, by address; an upload really leaves. */
const mockFiles = new Map<string, Buffer>();
/**
 * The `mock` prefix lets the factory below use these: jest moves `jest.mock` above the imports and
 * refuses other outer names.
 */
const mockUploads: string[] = [];
jest.mock('expo-file-system', () => ({
  Paths: { cache: 'file:///cache' },
  UploadType: { BINARY_CONTENT: 0 },
  File: class {
    private address: string;
    constructor(...parts: string[]) {
      this.address = parts.join('/');
    }
    /**
     * Decodes the base64 text, so the map holds the real bytes and an upload can be compared with
     * its source.
     */
    write = (text: string) => void mockFiles.set(this.address, Buffer.from(text, 'base64'));
    copy = async (to: { address: string }) => void mockFiles.set(to.address, mockFiles.get(this.address)!);
    delete = () => void mockFiles.delete(this.address);
    upload = async (url: string, { httpMethod: method, headers }: { httpMethod: string; headers: HeadersInit }) => {
      mockUploads.push(url);
      return fetch(url, { method, headers, body: new Uint8Array(mockFiles.get(this.address)!) });
    };
  },
}));

const services = useServices();
const received: { path: string; headers: IncomingHttpHeaders; body: Buffer }[] = [];
let status = 200;
const storage = createServer(async (request, response) => {
  const chunks: Buffer[] = [];
  for await (const chunk of request) chunks.push(chunk as Buffer);
  received.push({ path: request.url!, headers: request.headers, body: Buffer.concat(chunks) });
  response.writeHead(status).end();
});
/**
 * Reads the port at call time, so it works only once the storage is listening. The signature is
 * what the check after each test looks for in the log.
 */
const issued = (path: string) => `http://localhost:${(storage.address() as AddressInfo).port}/${path}?signature=s3cret`;
const issue = (path = 'a', times = 1) =>
  services.next({ path: '/main/api/s3files', status: 200, body: issued(path), times });

// Port 0 lets the system choose a free one.
beforeAll(() => new Promise<void>((resolve) => void storage.listen(0, resolve)));
afterAll(() => new Promise((resolve) => void storage.close(resolve)));
// The arrays are emptied in place, because the storage and the file mock keep pushing to the same
// ones. The token is written anew since some tests change it.
beforeEach(async () => {
  received.length = 0;
  mockUploads.length = 0;
  status = 200;
  mockFiles.clear();
  await store.write('usertoken', 'Bearer T-ann');
});
// Neither a signed address nor a session token may reach the log, on success or failure.
// `console.log` has to be a jest mock for this.
afterEach(() => {
  expect(JSON.stringify(jest.mocked(console.log).mock.calls)).not.toMatch(/s3cret|T-ann/);
});

const PICTURE = 'iVBORw0KGgo=';
const KEY = '7/transpotation/distanceLog/signatures/3/x.jpeg';
const uploadDrawn = () => new awsService().uploadFile(KEY, PICTURE, 'image/png', null, false, true);

// Only 200 counts as saved, other successes don't. The content type passed in is not sent on, the
// session stays out of the request, and the temporary file is gone afterwards.
test.each([
  [200, true],
  [201, false],
  [204, false],
])('a drawn image answered %i is saved: %s', async (answer, expected) => {
  status = answer;
  await issue();
  expect(await uploadDrawn()).toBe(expected);
  const [asked] = await services.requests('/main/api/s3files/upload-url');
  expect(asked.body).toEqual({ postId: null, path: KEY });
  expect(received[0].body.toString('base64')).toBe(PICTURE);
  expect(received[0].headers).toMatchObject({ 'content-type': '' });
  expect(received[0].headers).not.toHaveProperty('authorization');
  expect(mockFiles.size).toBe(0);
});

// The address is asked for before a file is made, so these failures leave nothing to send or to
// discard.
test.each([
  ['a refusal', { status: 403 }],
  ['an error', { status: 500 }],
  ['an answer that is no address', { status: 200, body: 'relative/path' }],
  ['no answer', { drop: true }],
])('after %s nothing is sent, and nothing is said to be saved', async (_, answer) => {
  await services.next({ path: '/main/api/s3files', ...answer });
  expect(await uploadDrawn()).toBe(false);
  expect(mockUploads).toEqual([]);
  expect(mockFiles.size).toBe(0);
});

// All fifty share one object key, so temporary files named after it would overwrite each other.
// Arrival order is open, hence the sorting on both sides.
test('fifty images at once arrive whole and different', async () => {
  await issue('many', 50);
  const images = Array.from({ length: 50 }, (_, at) => Buffer.from(`image ${at}`).toString('base64'));
  const saved = await Promise.all(
    images.map((image) => new awsService().uploadFile('k', image, '', null, false, true)),
  );
  expect(saved).toEqual(images.map(() => true));
  expect(received.map(({ body }) => body.toString('base64')).sort()).toEqual([...images].sort());
  expect(mockFiles.size).toBe(0);
});

// The picked file must outlive the upload: only a copy may be discarded, so the map ends with the
// original address alone. The feed flag leads to the `pinloom` path, with the post's id in the
// body.
test.each([
  ['file:///photos/1.jpg', 'is sent as it is'],
  ['content://media/1', 'is sent from a copy'],
])('%s %s, and stays', async (address) => {
  mockFiles.set(address, Buffer.from('photo'));
  await issue();
  expect(await new awsService().uploadFile('images/1.jpg', address, 'image/jpeg', 9, true)).toBe(true);
  expect((await services.requests('pinloom/upload-url'))[0].body).toEqual({ postId: 9, path: 'images/1.jpg' });
  expect(received[0].body.toString()).toBe('photo');
  expect([...mockFiles.keys()]).toEqual([address]);
});

// Undefined means that no answer came, false that the server did not confirm the delete; a 403
// ends as false because it is neither true nor 1.
test.each([
  [{ status: 200, body: true }, true],
  [{ status: 200, body: {} }, false],
  [{ status: 403 }, false],
  [{ drop: true }, undefined],
])('a delete answered %j gives %s', async (answer, expected) => {
  await services.next({ path: '/main/api/s3files/delete-file', ...answer });
  expect(await new awsService().deleteFileFromServer(KEY)).toBe(expected);
});

test('a refused session signs the user out', async () => {
  await services.next({ path: '/main/api/s3files/download-url', status: 401 });
  expect(await new awsService().getFilePathFromServer(KEY)).toBeUndefined();
  expect(signOut).toHaveBeenCalledTimes(1);
});

// The request leaves with the first token and is held while a second one is stored. Its 401 then
// belongs to a session that is over. `signOut` is cleared first, as the test before has called it.
test('a refusal that comes after another person’s sign-in signs nobody out', async () => {
  jest.mocked(signOut).mockClear();
  await services.next({ path: '/main/api/s3files/download-url', status: 401, held: true });
  const late = new awsService().getFilePathFromServer(KEY);
  await services.asked('download-url');
  await store.write('usertoken', 'Bearer T-ben');
  await services.release();
  expect(await late).toBeUndefined();
  expect(signOut).not.toHaveBeenCalled();
});

// A 200 from the storage would not be enough here: `uploadFile` reads the token before it asks for
// an address and again after sending, and the two differ.
test('an upload that ends in another person’s session counts as failed', async () => {
  await services.next({ path: '/main/api/s3files', status: 200, body: issued('slow'), held: true });
  const late = uploadDrawn();
  await services.asked('upload-url');
  await store.write('usertoken', 'Bearer T-ben');
  await services.release();
  expect(await late).toBe(false);
});

// Loads the browser's `transfer` by its full name, past the one that `awsService` gets here, and
// calls it directly with an issued address.
test('a browser sends the same bytes under the same header', async () => {
  const { transfer } = jest.requireActual<{ transfer: Transfer }>('./transfer.web');
  const file = await transfer.fromBase64(PICTURE);
  expect(await file.send(issued('web'))).toBe(200);
  expect(received[0].body.toString('base64')).toBe(PICTURE);
  expect(received[0].headers).toMatchObject({ 'content-type': '' });
  expect(received[0].headers).not.toHaveProperty('authorization');
});
