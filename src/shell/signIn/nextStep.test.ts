/*
 * Checks nextStep as a plain table: the kind of request, the server's answer and the step that
 * must follow. No services are needed, since the function only reads its arguments.
 */
import { nextStep, type NextStep, type SignInKind } from './nextStep';

const usertoken = 'Bearer T';

// The Mfa row with isValid null shows why the type is tested: null is no boolean, so the session
// decides and the step is 'enter'. Without usertoken the same path would end in 'failed'.
test.each<[SignInKind, object, NextStep]>([
  ['password', { data: { scope: 'User' }, usertoken }, 'enter'],
  ['password', { data: { scope: 'User' } }, 'failed'],
  ['password', { data: { scope: 'ResetPassword', isValid: true }, usertoken }, 'newPassword'],
  ['password', { data: { scope: 'ResetPassword' } }, 'failed'],
  ['password', { data: { scope: 'Mfa', isValid: true, TokenId: 'M' } }, 'code'],
  ['password', { data: { scope: 'Mfa', isValid: false, message: 'No' }, usertoken }, 'refused'],
  ['password', { data: { scope: 'Mfa' }, usertoken }, 'enter'],
  ['password', { data: { scope: 'Mfa', isValid: null }, usertoken }, 'enter'],
  ['identity', { data: { scope: 'ResetPassword' }, usertoken }, 'enter'],
  ['identity', { data: { scope: 'Mfa', isValid: true }, usertoken }, 'code'],
  ['code', { data: { scope: 'ResetPassword' }, usertoken }, 'newPassword'],
  ['code', { data: { scope: 'Mfa', isValid: false, message: 'Wrong code' }, usertoken }, 'refused'],
  ['code', { data: { scope: 'Mfa', isValid: false, message: ' ' }, usertoken }, 'enter'],
  ['code', { data: { scope: 'Mfa', isValid: true }, usertoken }, 'enter'],
])('%s answered %j: %s', (kind, result, expected) => {
  // The status is filled in for the type's sake; nextStep does not read it.
  expect(nextStep({ status: true, ...result }, kind)).toBe(expected);
});
