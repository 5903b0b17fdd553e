/*
 * Checks which paths hand a session over. Decoding happens once, so %252F ends as %2F, and a
 * broken code gives undefined.
 */
import { readLink } from './links';

test.each([
  ['Login/Bearer%20abc/DEMO1', { token: 'Bearer abc', companyCode: 'DEMO1' }],
  ['/Login/Bearer%20a%252Fb/A%20B', { token: 'Bearer a%2Fb', companyCode: 'A B' }],
  ['Login/Bearer%2/DEMO1', undefined],
  ['Login/abc', undefined],
  ['Login/a/b/c', undefined],
  ['?code=abc&state=1', undefined],
  ['/', undefined],
])('the link %s', (path, expected) => expect(readLink(path)).toEqual(expected));
