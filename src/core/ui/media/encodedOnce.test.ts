/*
 * Checks that a raw space is encoded while escapes already present, even %253D, come out
 * unchanged.
 */
import { encodedOnce } from './encodedOnce';

test.each([
  ['https://files/a b?x=1', 'https://files/a%20b?x=1'],
  ['https://files/a%20b?X-Signature=s%2Bt%253D', 'https://files/a%20b?X-Signature=s%2Bt%253D'],
])('%s is asked for as %s', (address, asked) => expect(encodedOnce(address)).toBe(asked));
