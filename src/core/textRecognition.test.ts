/*
 * Points the recognition at a test service and checks that text, no text, a refusal and a failure
 * each give their own result.
 */
import { useServices } from '../testing/services';
import { settings } from './config/settings';
import { getTextFromImage } from './textRecognition';

const services = useServices();
// The void matters: Jest lets a hook return only a promise or nothing.
beforeEach(() => void jest.replaceProperty(settings, 'visionUrl', `${services.address}/vision`));
afterEach(() => jest.restoreAllMocks());

test('without a key no image leaves the phone', async () => {
  jest.replaceProperty(settings, 'visionKey', '');
  expect(await getTextFromImage('aGk=')).toBe(false);
  expect(await services.requests()).toEqual([]);
});

// An empty first response still gives "", while a body without "responses" throws on reading its
// first element and ends as undefined.
test.each([
  ['text', { status: 200, body: { responses: [{ fullTextAnnotation: { text: '48210' } }] } }, '48210'],
  ['no text', { status: 200, body: { responses: [{}] } }, ''],
  ['a refusal', { status: 403 }, false],
  ['an answer of another form', { status: 200, body: {} }, undefined],
  ['no answer', { drop: true }, undefined],
])('%s', async (_, answer, expected) => {
  jest.replaceProperty(settings, 'visionKey', 'k3y');
  await services.next({ path: '/vision/v1/images:annotate', ...answer });
  expect(await getTextFromImage('aGk=')).toBe(expected);
  // Only the undefined results pass through the catch, which logs once; a 403 returns false before
  // it.
  expect(console.log).toHaveBeenCalledTimes(expected === undefined ? 1 : 0);
  // The key is part of the request's URL, so it must not reach the console along with an error.
  expect(JSON.stringify(jest.mocked(console.log).mock.calls)).not.toContain('k3y');
});
