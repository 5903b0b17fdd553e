/**
 * Google sign-in in a browser. Its web clients get a code only with a secret, which an app can't keep, so the id
 * token itself is asked for; the nonce ties it to this one attempt.
 */
import { AuthRequest, ResponseType } from 'expo-auth-session';
import { randomUUID } from 'expo-crypto';
import { settings } from '../config/settings';
import { provider, returnAddress } from './provider';

function nonceOf(idToken: string): unknown {
  const claims = idToken.split('.')[1].replace(/-/g, '+').replace(/_/g, '/');
  return (JSON.parse(atob(claims)) as { nonce?: unknown }).nonce;
}

/** Undefined when the person closes the window. */
export async function googleIdToken(): Promise<string | undefined> {
  const nonce = randomUUID();
  const request = new AuthRequest({
    clientId: settings.googleClientId,
    redirectUri: returnAddress(),
    responseType: ResponseType.IdToken,
    scopes: ['openid', 'email'],
    usePKCE: false,
    extraParams: { nonce, prompt: 'select_account' },
  });
  const result = await request.promptAsync(await provider(settings.googleIssuer));
  if (result.type !== 'success') return undefined;
  const idToken = result.params.id_token;
  if (nonceOf(idToken) !== nonce) throw new Error('The id token belongs to another sign-in');
  return idToken;
}

/** The browser's own session with Google is not the app's to end, and no access was kept. */
export async function leaveGoogle(): Promise<void> {}
