/** A link hands a session over: the word "Login", the session and the organisation's code. */
export interface SessionLink {
  token: string;
  companyCode: string;
}

/** Undefined for every other link, and for one whose percent codes are broken. */
export function readLink(path: string): SessionLink | undefined {
  const [name, token, companyCode, ...more] = path.split(/[?#]/)[0].split('/').filter(Boolean);
  if (name !== 'Login' || !token || !companyCode || more.length > 0) return undefined;
  try {
    return { token: decodeURIComponent(token), companyCode: decodeURIComponent(companyCode) };
  } catch {
    return undefined;
  }
}

/** The navigator's state for a link; without one the app starts as usual. */
export const stateOfLink = (path: string) => {
  const params = readLink(path);
  return params && { routes: [{ name: 'Splash', params }] };
};
