/*
 * Pins initials to two words at most, with X for no name.
 */
import { getInitials } from './initials';

test.each([
  ['ann maria lee', 'AM'],
  ['Ann', 'A'],
  ['ann   lee', 'AL'],
  ['  ', 'X'],
  [undefined, 'X'],
])('%s: %s', (name, expected) => expect(getInitials(name)).toBe(expected));
