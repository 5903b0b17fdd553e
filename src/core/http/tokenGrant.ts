/** The one address that turns a proof of who somebody is into a session. */
import { endpoints } from '../config/endpoints';
import type { TokenResponse } from '../types/session';
import { type Answer, send } from './send';

/** Names and values as an address has them: a blank is %20, not a plus. */
const formText = (fields: Record<string, string | boolean>): string =>
  Object.entries(fields)
    .map(([name, value]) => `${encodeURIComponent(name)}=${encodeURIComponent(value)}`)
    .join('&');

/** The fields go out in the record's order. */
export const sendGrant = (companyCode: string, fields: Record<string, string | boolean>): Promise<Answer> =>
  send({
    method: 'POST',
    url: `${endpoints.authUrl}/oauth/access?CompanyId=${companyCode}`,
    headers: { Accept: 'application/json', 'Content-Type': 'application/x-www-form-urlencoded', ClientIP: '' },
    body: formText(fields),
    session: false,
  });

/** What later requests carry as their Authorization; nothing when the answer opens no session. */
export function sessionText(answer: TokenResponse | null | undefined): string | undefined {
  const { token_type: type, access_token: token } = answer ?? {};
  if (typeof type !== 'string' || typeof token !== 'string' || !type || !token) return undefined;
  return `${type[0].toUpperCase()}${type.slice(1)} ${token}`;
}
