/*
 * Checks the label and the count of the strength estimate, then which rules a password meets, in
 * the order of their list.
 */
import { passwordRules, passwordStrength } from './passwordRules';

// Only a to z and A to Z count as letters, so "ÄÖ1!" gets 3: for its symbol, its number and for
// not being blank.
test.each([
  ['', '', undefined],
  ['abc', 'Weak', 1],
  ['abcABC1', 'Weak', 3],
  ['aB1!', 'Strong', 4],
  ['Xy 1', 'Strong', 4],
  ['ÄÖ1!', 'Weak', 3],
])('"%s" looks %s', (password, label, passed) => {
  // An undefined count leaves the key out, so it isn't compared.
  expect(passwordStrength(password)).toMatchObject({ label, ...(passed && { passed }) });
});

test.each([
  ['aB1!', [true, true, true, false]],
  ['aaaaaaaa', [false, false, false, true]],
  ['1aB~5678', [true, true, true, true]],
])('the rules that "%s" meets', (password, expected) => {
  expect(passwordRules(password).map(({ met }) => met)).toEqual(expected);
});
