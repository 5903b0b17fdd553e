/** Microsoft sign-in in the browser: a code, exchanged with the proof of who asked for it. */
import { AuthRequest, exchangeCodeAsync, Prompt, ResponseType } from 'expo-auth-session';
import { settings } from '../config/settings';
import { provider, returnAddress } from './provider';

/** Undefined when the person closes the window. */
export async function microsoftIdToken(): Promise<string | undefined> {
  const discovery = await provider(settings.microsoftIssuer);
  const clientId = settings.microsoftClientId;
  const redirectUri = returnAddress();
  const request = new AuthRequest({
    clientId,
    redirectUri,
    responseType: ResponseType.Code,
    scopes: ['openid'],
    prompt: Prompt.Login,
  });
  const result = await request.promptAsync(discovery);
  if (result.type !== 'success') return undefined;
  const { idToken } = await exchangeCodeAsync(
    { clientId, redirectUri, code: result.params.code, extraParams: { code_verifier: request.codeVerifier ?? '' } },
    discovery,
  );
  return idToken;
}
