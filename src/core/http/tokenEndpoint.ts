/** The auth server's token endpoint. Every way to open a session posts a form there. */
import { endpoints } from '../config/endpoints';
import type { TokenResponse } from '../types/session';

/** The organisation's code goes out as it was stored. */
export const tokenAddress = (companyCode: string): string =>
  `${endpoints.authUrl}/oauth/access?CompanyId=${companyCode}`;

export const formHeaders = {
  'Content-Type': 'application/x-www-form-urlencoded',
  Accept: 'application/json',
  ClientIP: '',
};

/** Fields keep their order, and a blank becomes %20: URLSearchParams would send a plus. */
export const formEncoded = (fields: object): string =>
  Object.entries(fields)
    .map(([name, value]) => `${encodeURIComponent(name)}=${encodeURIComponent(String(value))}`)
    .join('&');

/** The text sent as Authorization from then on. None unless the answer holds both parts. */
export function sessionToken({ token_type: type, access_token: token }: TokenResponse): string | undefined {
  if (typeof type !== 'string' || typeof token !== 'string' || !type || !token) return undefined;
  return `${type[0].toUpperCase()}${type.slice(1)} ${token}`;
}
