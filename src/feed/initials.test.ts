/*
 * Checks that at most two words count, and their case is kept.
 */
import { initialsOf } from './initials';

test.each([
  ['Priya', 'P'],
  ['Priya Raman', 'PR'],
  ['Maria del Carmen', 'Md'],
  ['', 'x'],
  [null, 'x'],
])('%s gives %s', (name, letters) => expect(initialsOf(name)).toBe(letters));
