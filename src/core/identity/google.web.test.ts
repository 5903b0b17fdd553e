/*
 * Checks that the browser sign-in accepts an id token only with the nonce of its own attempt. The
 * prompt is replaced by one that records each nonce and answers with a token built from it.
 */
import { AuthRequest } from 'expo-auth-session';
import { googleIdToken } from './google.web';

jest.mock('expo-crypto', () => jest.requireActual('node:crypto'));
jest.mock('./provider', () => ({ provider: async () => ({}), returnAddress: () => 'http://localhost/' }));
afterEach(() => jest.restoreAllMocks());

/**
 * Only the middle part is decoded, so the other two can be plain words.
 */
const idToken = (nonce: unknown) => `header.${Buffer.from(JSON.stringify({ nonce })).toString('base64url')}.signature`;

/** Google's window answers with a token that carries the nonce it was asked with, or another one. */
function answering(nonceFor: (asked: unknown) => unknown) {
  const asked: unknown[] = [];
  jest.spyOn(AuthRequest.prototype, 'promptAsync').mockImplementation(async function (this: AuthRequest) {
    const { nonce } = this.extraParams;
    asked.push(nonce);
    return { type: 'success', params: { id_token: idToken(nonceFor(nonce)) } } as never;
  });
  return asked;
}

test('each Google sign-in takes only the id token that was made for it', async () => {
  const asked = answering((nonce) => nonce);
  expect(await googleIdToken()).toBe(idToken(asked[0]));
  // The second attempt makes a new nonce but is answered with the first one's, so it must reject.
  answering(() => asked[0]);
  await expect(googleIdToken()).rejects.toThrow('another sign-in');
});
