/*
 * Checks that only known kinds with the text "True" are listed, not a boolean true, and that null
 * gives an empty list.
 */
import { markedBowelMovements } from './bowelMovement';

test('marked kinds are listed as the record has them', () => {
  const log = { loose: 'True', small: 'True', hard: true, soft: 'False', odd: 'True', bristolStoolDesc: 'True' };
  expect(markedBowelMovements({ ...log, bristolStoolType: '4' })).toEqual(['Loose', 'Small']);
  expect(markedBowelMovements(null)).toEqual([]);
});
