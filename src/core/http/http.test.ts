/*
 * Runs `request`, `HttpClient`, `useFetch` and `send` against the test services. A test first
 * queues an answer with `services.next`, then makes the call, and checks either its outcome or
 * what `services.requests` says arrived. A session is stored before each test, and console.error
 * is replaced by a spy whose calls the logging test reads.
 */
import { useServices } from '../../testing/services';
import { endpoints } from '../config/endpoints';
import { store } from '../storage/store';
import { getFormData, HttpClient, request } from './client';
import { send } from './send';
import { useFetch } from './useFetch';

const services = useServices();
const RIGHTS = `${endpoints.authUrl}/api/permissions`;

let logged: jest.SpyInstance;
beforeEach(async () => {
  logged = jest.spyOn(console, 'error').mockImplementation();
  await store.write('usertoken', 'Bearer T-ann');
});
afterEach(() => logged.mockRestore());

const lastHeaders = async () => (await services.requests()).at(-1)!.headers;

describe('request', () => {
  test('sends the stored session to whichever host is named, and none after sign-out', async () => {
    await services.next({ path: '/auth/api/permissions', status: 200, body: {}, times: 2 });
    await request.get(RIGHTS);
    expect(await lastHeaders()).toMatchObject({ authorization: 'Bearer T-ann', accept: 'application/json' });
    // The session is read anew for each request, so the second one finds none and leaves the
    // header out.
    await store.remove('usertoken');
    await request.get(RIGHTS);
    expect(await lastHeaders()).not.toHaveProperty('authorization');
  });

  test('resolves relative paths against the main host and lets a caller name the type', async () => {
    await services.next({ path: '/main/api/token', status: 201, body: { id: 4 } });
    // Lower case on purpose: it has to replace the default, which is spelled 'Content-Type'.
    const headers = { 'content-type': 'application/x-www-form-urlencoded' };
    expect(await request.post('/api/token', 'a=1', { headers })).toMatchObject({ status: 201, data: { id: 4 } });
    expect(await lastHeaders()).toMatchObject(headers);
  });

  test('rejects with the answer, or without one when none came', async () => {
    await services.next({ path: '/auth', status: 403, body: { message: 'locked' } });
    await expect(request.get(RIGHTS)).rejects.toMatchObject({ response: { status: 403, data: { message: 'locked' } } });
    await services.next({ path: '/auth', drop: true });
    await expect(request.get(RIGHTS)).rejects.toMatchObject({ response: undefined });
  });

  test('a form keeps its order and gets a boundary', async () => {
    const form = getFormData({ cellLock: true, AppType: 'TLV' });
    await services.next({ path: '/auth/oauth', status: 200, body: {} });
    // This type has no boundary, so the test passes only if it is dropped in favour of the form's
    // own.
    await request.post(`${endpoints.authUrl}/oauth/access`, form, {
      headers: { 'Content-Type': 'multipart/form-data' },
    });
    expect((await lastHeaders())['content-type']).toMatch(/^multipart\/form-data; boundary=/);
  });
});

test('HttpClient gives a failure back and logs neither headers, body nor query', async () => {
  await services.next({ path: '/auth', status: 500, body: { message: 'oh' } });
  const result = await HttpClient.post(`${RIGHTS}?code=314159`, { password: 'hunter2' });
  // The body's message is not in `data`; the text comes from `errorText`, so it only has to be
  // non-empty.
  expect(result).toEqual({ status: 500, data: null, statusText: expect.stringMatching(/./) });
  await services.next({ path: '/auth', drop: true });
  // Here the code travels in `params`, which never become part of the address that is logged.
  expect(await HttpClient.get(RIGHTS, { code: 314159 })).not.toHaveProperty('status');
  const written = JSON.stringify(logged.mock.calls);
  expect(logged.mock.calls[0]).toEqual(['HTTP ERROR:', 500, 'Internal Server Error', RIGHTS]);
  expect(written).not.toMatch(/hunter2|T-ann|314159/);
});

describe('useFetch', () => {
  test.each([
    [200, 'Failed to fetch data', undefined],
    [401, 'Unauthorized', {}],
    [403, 'Forbidden', {}],
    [500, 'Request failed', {}],
    [504, 'Request failed', {}],
  ])('%i is told as "%s", and the user stays signed in', async (status, error, body) => {
    // The 200 row is dropped before any answer, which is why it expects 'Failed to fetch data'.
    await services.next({ path: '/training/api/list', status, body, drop: status === 200 });
    // A plain 500 is the server's own answer, so it isn't lost; `isAnswerLost` starts above it,
    // which takes in 504.
    expect(await useFetch('baseUrlTraining', 'list')).toEqual({
      success: false,
      error,
      // Only these leave open whether the server did it.
      ...([200, 504].includes(status) && { isLost: true }),
    });
    expect(await store.read('usertoken')).toBe('Bearer T-ann');
  });

  test('an answer that is not announced as JSON is none', async () => {
    await services.next({ path: '/emar/x', status: 204 });
    // With no content type the answer fails that check before its missing body is looked at.
    expect(await useFetch('baseUrlEmar', 'x')).toMatchObject({ success: false, error: 'Response was not JSON' });
  });

  test('only writing methods have a body', async () => {
    await services.next({ path: '/main/api/x', status: 200, body: [1], times: 2 });
    // An unknown kind and a missing one both lead to the main API, and the method may be in either
    // case.
    expect(await useFetch('unknown', 'x', 'post')).toEqual({ success: true, data: [1] });
    expect(await useFetch(undefined, 'x', 'Delete')).toEqual({ success: true, data: [1] });
    const [post, remove] = await services.requests('/main/api/x');
    // The body defaults to an empty record, sent as '{}': two bytes.
    expect([post.method, post.headers['content-length']]).toEqual(['POST', '2']);
    expect([remove.method, remove.headers['content-length']]).toEqual(['DELETE', undefined]);
    expect(remove.headers.accept).not.toBe('application/json');
  });
});

test('an answer to a session that has changed meanwhile is marked', async () => {
  await services.next({ path: '/auth', status: 401, body: {}, held: true });
  const late = send({ method: 'GET', url: RIGHTS });
  // The request must have arrived with the first session before the store changes; otherwise it
  // could leave with the second, and nothing would be stale.
  await services.asked('/auth');
  await store.write('usertoken', 'Bearer T-ben');
  await services.release();
  // Stale because the request went out with T-ann, while the store holds T-ben once the answer is
  // read.
  expect(await late).toMatchObject({ status: 401, stale: true });
});
