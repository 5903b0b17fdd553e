/** Links in an alert that sign the person in on the agency's pages, by a token that works once. */
import { endpoints } from '../../core/config/endpoints';
import { settings } from '../../core/config/settings';

const TOKEN = 'deviceAuthorizationOTP';

export const isAccessLink = (address: string): boolean => address.includes('/user/access/');

const placeOf = (address: string): Partial<Pick<URL, 'host' | 'protocol'>> => {
  try {
    return new URL(address);
  } catch {
    return {};
  }
};

/**
 * Whoever gets the token can sign in with it, and anybody can write an alert's text: only own hosts may have it, by a
 * way on which nobody else reads it.
 */
export function mayHaveToken(address: string): boolean {
  const [own, auth] = [endpoints.baseUrl, endpoints.authUrl].map(placeOf);
  const { host, protocol } = placeOf(address);
  return (
    host !== undefined && protocol === own.protocol && [own.host, auth.host, ...settings.accessHosts].includes(host)
  );
}

/** Only the one parameter changes; the rest of the address stays as it is written. */
export function withToken(address: string, token: string): string {
  const parameter = `${TOKEN}=${encodeURIComponent(token)}`;
  const [, page, query, anchor] = /^([^?#]*)(?:\?([^#]*))?(.*)$/s.exec(address)!;
  const items = query ? query.split('&') : [];
  const replaced = items.map((item) => (item.split('=')[0] === TOKEN ? parameter : item));
  return `${page}?${(replaced.includes(parameter) ? replaced : [...items, parameter]).join('&')}${anchor}`;
}
