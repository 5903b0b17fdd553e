export { googleIdToken, leaveGoogle } from './google';
export { microsoftIdToken } from './microsoft';
export { forgetBrokenSignIns, isSignInWindow } from './provider';
