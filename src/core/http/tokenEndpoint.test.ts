/*
 * Checks how a token answer becomes the Authorization text and how form fields are encoded.
 */
import { formEncoded, sessionToken } from './tokenEndpoint';

test.each([
  [{ token_type: 'bearer', access_token: 'T-1' }, 'Bearer T-1'],
  [{ token_type: 'BEARER', access_token: 'a B' }, 'BEARER a B'],
  [{ token_type: 'bearer' }, undefined],
  [{ access_token: 'T-1' }, undefined],
  [{}, undefined],
])('the session of %j is %s', (answer, expected) => {
  expect(sessionToken(answer)).toBe(expected);
});

test('a form keeps its order, and nothing typed can break out of its field', () => {
  // A bare plus would be read as a blank, and a bare & would start another field.
  expect(formEncoded({ username: 'a+b', password: 'p&ss w0rd=é', cellLock: false })).toBe(
    'username=a%2Bb&password=p%26ss%20w0rd%3D%C3%A9&cellLock=false',
  );
});
