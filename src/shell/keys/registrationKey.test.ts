/*
 * Pins both sides of the length limits: 20 typed digits are cut to 16, while 1111-222, eight
 * characters with its dash, is the shortest key accepted.
 */
import { keyvalidateFunc, maskedKey } from './registrationKey';

test.each([
  ['1111', '1111'],
  ['11112', '1111-2'],
  ['1111-', '1111'],
  ['1111 222333', '1111-222333'],
  ['12345678901234567890', '1234-567890123456'],
])('typing %s shows %s', (typed, shown) => expect(maskedKey(typed)).toBe(shown));

test.each([
  ['', 'Registration key cannot be empty'],
  ['1111-22', 'Registration key should be a minimum of 7 digits.'],
  ['0000-000', 'Your key is not valid'],
  ['1111-222', undefined],
])('the key "%s": %s', (key, message) => expect(keyvalidateFunc(key)).toBe(message));
