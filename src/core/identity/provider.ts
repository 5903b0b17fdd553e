/** What both kinds of sign-in in a browser window share. */
import { type DiscoveryDocument, fetchDiscoveryAsync, makeRedirectUri } from 'expo-auth-session';
import { maybeCompleteAuthSession } from 'expo-web-browser';

const known = new Map<string, Promise<DiscoveryDocument>>();

/** The provider's addresses, asked for once: a browser blocks a window that opens too long after the tap. */
export function provider(issuer: string): Promise<DiscoveryDocument> {
  const asked = known.get(issuer) ?? fetchDiscoveryAsync(issuer);
  known.set(issuer, asked);
  asked.catch(() => known.delete(issuer));
  return asked;
}

export const returnAddress = (): string => makeRedirectUri();

/** A sign-in that was broken off leaves its id token in the browser's storage. */
export function forgetBrokenSignIns(): void {
  if (typeof localStorage === 'undefined') return;
  const left = Object.keys(localStorage).filter((key) => key.startsWith('ExpoWebBrowser_OriginUrl_'));
  left.forEach((key) => localStorage.removeItem(key));
}

/** True in the browser window that only carries a provider's answer back to the app. */
export const isSignInWindow = (): boolean =>
  typeof window !== 'undefined' &&
  /[?#&]state=/.test(window.location?.href ?? '') &&
  maybeCompleteAuthSession().type === 'success';
