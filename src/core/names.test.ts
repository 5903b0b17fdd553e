/*
 * Checks how names are tidied and joined for lists, and which letters stand in for a picture.
 */
import { initialsOf, lastFirst } from './names';

test.each([
  [{ lastName: ' De  la\nCruz ', firstName: 'Ana' }, 'De la Cruz, Ana'],
  [{ lastName: null, firstName: 'Ana' }, ', Ana'],
])('%j is tidied, and a missing name leaves its place empty', (person, text) => expect(lastFirst(person)).toBe(text));

// Only the first two words count, and 98 is read as the text "98".
test.each([
  ['Priya', 'P'],
  ['Priya Raman', 'PR'],
  ['Maria del Carmen', 'Md'],
  ['', 'x'],
  [null, 'x'],
  [98, '9'],
])('%s gives %s', (name, letters) => expect(initialsOf(name)).toBe(letters));
