/** What follows an accepted sign-in request. */
import type { SignInResult } from './grants';

export type SignInKind = 'password' | 'identity' | 'code';
export type NextStep = 'newPassword' | 'code' | 'refused' | 'enter' | 'failed';

export function nextStep({ data, usertoken }: SignInResult, kind: SignInKind): NextStep {
  const { scope, isValid, message } = data ?? {};
  if (scope === 'Mfa' && kind === 'code') {
    // A code has been given already, so this scope alone asks for nothing more.
    if (isValid === false && message?.trim()) return 'refused';
  } else if (scope === 'Mfa' && typeof isValid === 'boolean') {
    return isValid ? 'code' : 'refused';
  }
  // What follows is asked with the new session; the one stored before may be somebody else's.
  if (!usertoken) return 'failed';
  return scope === 'ResetPassword' && kind !== 'identity' ? 'newPassword' : 'enter';
}
