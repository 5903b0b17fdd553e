export { googleIdToken, leaveGoogle } from './google';
export { microsoftIdToken } from './microsoft';
export { isSignInWindow } from './provider';
