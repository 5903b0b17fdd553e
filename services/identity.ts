/**
 * Two OpenID Connect providers to sign in with. Google answers a browser with the id token itself; Microsoft gives
 * a code, which the token endpoint exchanges for whoever holds the verifier.
 */
import { createHash, randomUUID, sign, verify } from 'node:crypto';

import { page, redirect, Refusal } from './http/answer';
import { anything, filled, matching, oneOf, optional, record, text } from './http/checks';
import { type Call, get, open, post, type Route } from './http/routes';
import { identityPage } from './identityPage';
import { identityAccounts } from './seeds/agency';
import type { State } from './state';

/**
 * The response type decides the path of a sign-in: `id_token` goes straight back to the app,
 * `code` takes the way through `exchange`.
 */
const providers = {
  google: { title: 'Google', letter: 'g', clientId: 'local-google-client', responseType: 'id_token' },
  microsoft: { title: 'Microsoft', letter: 'm', clientId: 'local-microsoft-client', responseType: 'code' },
} as const;
type Name = keyof typeof providers;

/**
 * Stands both in the header of each token and in the published key, so that a client can match the
 * two.
 */
const KEY_ID = 'local';
/** The form of a signature that tokens carry. */
const dsaEncoding = 'ieee-p1363';
/**
 * JSON leaves out undefined values, so a token issued without a nonce has no such claim.
 */
const encode = (value: unknown) => Buffer.from(JSON.stringify(value)).toString('base64url');

function issueIdToken({ state, origin }: Call, name: Name, account: string, nonce?: string): string {
  const { letter, clientId } = providers[name];
  // Real time in seconds, not the clock of the state: moving that clock does not make a token
  // expire for the app.
  const now = Math.floor(Date.now() / 1000);
  // Account "ok" becomes "g-ok" at Google and "m-ok" at Microsoft, the same form that `accountOf`
  // takes as a bare id.
  const subject = `${letter}-${account}`;
  const claims = {
    iss: `${origin}/identity/${name}`,
    aud: clientId,
    sub: subject,
    email: `${account}@example.org`,
    nonce,
    iat: now,
    exp: now + 3600,
  };
  const signed = `${encode({ alg: 'ES256', typ: 'JWT', kid: KEY_ID })}.${encode(claims)}`;
  // ES256 in a token wants the two halves of the signature side by side, which `dsaEncoding` asks
  // for. Node's default is DER, which token libraries reject.
  const signature = sign('sha256', Buffer.from(signed), { key: state.signingKeys.privateKey, dsaEncoding });
  return `${signed}.${signature.toString('base64url')}`;
}

/** The account an id token stands for. Tests may hand over the bare account id, such as "g-ok". */
export function accountOf(state: State, idToken: string): string | undefined {
  // A real token has dots, which this pattern does not allow, so it goes on to the signature
  // check.
  if (/^[gm]-\w+$/.test(idToken)) return idToken;
  const [header, claims, signature] = idToken.split('.');
  if (!signature) return undefined;
  const key = { key: state.signingKeys.publicKey, dsaEncoding } as const;
  const signed = Buffer.from(`${header}.${claims}`);
  // The signature covers the encoded text as it came, so it is checked on that text, and the
  // claims are parsed only after it holds.
  if (!verify('sha256', signed, key, Buffer.from(signature, 'base64url'))) return undefined;
  return (JSON.parse(Buffer.from(claims, 'base64url').toString()) as { sub: string }).sub;
}

/** Reads what the app asks for; a wrong request is told on the page, never sent back. */
function authorizationOf(call: Call, name: Name) {
  // Both `authorize` and `choose` run these checks, since the second is a request of its own with
  // its own queries.
  const { clientId, responseType } = providers[name];
  const { queries, query } = call;
  if (query('client_id') !== clientId) throw new Refusal(400, 'client_id is unknown');
  if (query('response_type') !== responseType) throw new Refusal(400, `response_type must be ${responseType}`);
  // Split at spaces, so "openid email" passes and "openidx" does not.
  if (!query('scope').split(' ').includes('openid')) throw new Refusal(400, 'scope must hold openid');
  // `canParse` turns a malformed address into a refusal instead of an exception. Schemes of an
  // app's own are accepted, as a mobile app is reopened through one.
  const address = URL.canParse(query('redirect_uri')) ? new URL(query('redirect_uri')) : undefined;
  if (!address || /^(javascript|data|vbscript|file):$/.test(address.protocol)) {
    throw new Refusal(400, 'redirect_uri is not an address to go back to');
  }
  // Each flow needs its own tie to the request that began it: the nonce ends up in the id token,
  // the challenge is compared when the code is exchanged.
  if (responseType === 'id_token' && !queries.nonce) throw new Refusal(400, 'nonce is missing');
  if (responseType === 'code' && (!queries.code_challenge || queries.code_challenge_method !== 'S256')) {
    throw new Refusal(400, 'a code needs code_challenge with the method S256');
  }
  return { address, nonce: queries.nonce, state: queries.state, challenge: queries.code_challenge ?? '' };
}

/**
 * The app's `state` is returned only if it sent one. In a fragment the result replaces any hash
 * the address had; otherwise it is added to the query, where other items stay: "?x=1" becomes
 * "?x=1&code=…".
 */
function goBack(address: URL, result: Record<string, string>, state: string | undefined, inFragment: boolean) {
  const items = new URLSearchParams(state === undefined ? result : { ...result, state });
  const back = new URL(address);
  if (inFragment) back.hash = items.toString();
  else items.forEach((value, key) => back.searchParams.set(key, value));
  return redirect(back.href);
}

function choose(call: Call, name: Name) {
  const wanted = authorizationOf(call, name);
  const inFragment = name === 'google';
  const account = call.query('account');
  // Stands for a person who cancels: the app hears of it at its own address, while an unknown
  // account is refused on the spot.
  if (account === 'none') return goBack(wanted.address, { error: 'access_denied' }, wanted.state, inFragment);
  if (!identityAccounts.some(({ id }) => id === account)) throw new Refusal(400, 'the account is unknown');
  const idToken = issueIdToken(call, name, account, wanted.nonce);
  if (inFragment) return goBack(wanted.address, { id_token: idToken }, wanted.state, true);
  const code = randomUUID();
  call.state.identityCodes.set(code, { challenge: wanted.challenge, redirectUri: call.query('redirect_uri'), idToken });
  return goBack(wanted.address, { code }, wanted.state, false);
}

/**
 * Only the Microsoft client gets through, since Google's flow has no code to exchange.
 */
const tokenForm = record({
  grant_type: oneOf('authorization_code'),
  client_id: oneOf(providers.microsoft.clientId),
  code: filled,
  redirect_uri: filled,
  code_verifier: matching(/^[\w.~-]{43,128}$/, '43 to 128 letters of a verifier'),
  scope: optional(text),
});

/** A code counts once, and only for the one who began the sign-in. */
function exchange(state: State, form: ReturnType<typeof tokenForm>) {
  const issued = state.identityCodes.get(form.code);
  // Deleted before anything is compared, so a failed attempt uses up the code as well.
  state.identityCodes.delete(form.code);
  // The S256 method: the hash of the verifier in base64url without padding has to equal the
  // challenge sent at the start.
  const challenge = createHash('sha256').update(form.code_verifier).digest('base64url');
  if (!issued || issued.challenge !== challenge || issued.redirectUri !== form.redirect_uri) {
    throw new Refusal(400, 'invalid_grant');
  }
  return {
    token_type: 'Bearer',
    expires_in: 3600,
    scope: 'openid',
    access_token: randomUUID(),
    id_token: issued.idToken,
  };
}

/**
 * The paths in the configuration are built from the caller's origin, and `issuer` has to stay
 * equal to the `iss` that `issueIdToken` writes, or clients reject the tokens.
 */
const routesOf = (name: Name): Route[] => {
  const path = `/identity/${name}`;
  const { title, responseType } = providers[name];
  return [
    get(`${path}/.well-known/openid-configuration`, ({ origin }) => ({
      issuer: origin + path,
      authorization_endpoint: `${origin}${path}/authorize`,
      token_endpoint: `${origin}${path}/token`,
      revocation_endpoint: `${origin}${path}/revoke`,
      jwks_uri: `${origin}${path}/keys`,
      response_types_supported: [responseType],
      subject_types_supported: ['public'],
      id_token_signing_alg_values_supported: ['ES256'],
      code_challenge_methods_supported: ['S256'],
    })),
    get(`${path}/keys`, ({ state }) => ({
      keys: [{ ...state.signingKeys.publicKey.export({ format: 'jwk' }), kid: KEY_ID, alg: 'ES256', use: 'sig' }],
    })),
    get(`${path}/authorize`, (call) => {
      // Called for its refusals only. `choose` reads the same queries again and `account` besides,
      // so the page has to carry them on.
      authorizationOf(call, name);
      return page(identityPage(title, identityAccounts, call.queries));
    }),
    get(`${path}/choose`, (call) => choose(call, name)),
    post(`${path}/revoke`, anything, () => ({})),
  ];
};

/**
 * These are reached before there is a session, so all are open. The token endpoint is added for
 * Microsoft alone.
 */
export const identityRoutes: Route[] = [
  ...routesOf('google'),
  ...routesOf('microsoft'),
  post('/identity/microsoft/token', tokenForm, ({ state, body }) => exchange(state, body)),
].map(open);
