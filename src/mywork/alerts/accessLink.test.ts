/*
 * Pins how a token is written into an address and which addresses may get one. One table covers
 * replacing, appending, anchors and a bare question mark; the other varies what stands before the
 * same path.
 */
import { endpoints } from '../../core/config/endpoints';
import { mayHaveToken, withToken } from './accessLink';

// The token 'x+y' must arrive as x%2By, while `b=%20+` keeps its spelling, which rebuilding the
// query with URLSearchParams would change.
test.each([
  ['https://x.example/user/access/7?a=1&deviceAuthorizationOTP=old#top', '7?a=1&deviceAuthorizationOTP=x%2By#top'],
  ['https://x.example/user/access/7?deviceAuthorizationOTP=old&b=%20+', '7?deviceAuthorizationOTP=x%2By&b=%20+'],
  ['https://x.example/user/access/7#top', '7?deviceAuthorizationOTP=x%2By#top'],
  ['https://x.example/user/access/7?', '7?deviceAuthorizationOTP=x%2By'],
])('%s gets the token', (address, end) => {
  expect(withToken(address, 'x+y')).toBe(`https://x.example/user/access/${end}`);
});

// In the row with `//trusted@`, what stands before the @ is user info, so the host is
// elsewhere.example.
test.each([
  ['', true],
  ['https://elsewhere.example', false],
  [endpoints.baseUrl.replace(/^http:/, 'https:'), false],
  [endpoints.baseUrl.replace('//', '//trusted@elsewhere.example?'), false],
  ['https://elsewhere.example\\@', false],
])('a link that begins with %j may have one: %s', (start, expected) => {
  expect(mayHaveToken(`${start || endpoints.baseUrl}/user/access/7`)).toBe(expected);
});
