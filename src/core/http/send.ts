/**
 * The one place where a request leaves the app. It never throws an answer at its caller and never logs:
 * headers, bodies and signed addresses hold people's data. The calling styles around it differ in what they
 * make of the answer.
 */
import { Platform } from 'react-native';
import { isOffline } from '../device/offline';
import { getloggedInUserToken } from '../storage/records';
import { waitAtMost } from '../wait';

export type Method = 'GET' | 'POST' | 'PUT' | 'PATCH' | 'DELETE';

export interface Outgoing {
  method: Method;
  url: string;
  headers?: Record<string, string>;
  /** A record or list goes out as JSON; a text, a form or bytes go out as they are. */
  body?: unknown;
  /** The session to send with: the stored one unless another is named; false sends none. */
  session?: string | false;
  /** Leaves the cookies of the address out. */
  withoutCookies?: boolean;
}

export interface Answered {
  status: number;
  statusText: string;
  contentType: string;
  text: string;
  /** The parsed body; undefined when it is not JSON. */
  json: unknown;
  /** What it was sent with. */
  session: string | false;
  /** Another person has signed in, or this one out, since the request left: its 401 or profile is nobody's now. */
  stale: boolean;
  failed?: undefined;
  isUnsent?: undefined;
}
interface Unanswered {
  failed: Error;
  status?: undefined;
  json?: undefined;
  /** The device was offline: the server has never seen it. */
  isUnsent: boolean;
  stale: boolean;
}
export type Answer = Answered | Unanswered;

export const jsonHeaders = { Accept: 'application/json', 'Content-Type': 'application/json' };

/**
 * Answers are health records, and nothing may keep them after the sign-out. Phones are told by a header: the browser's
 * way would there change the address.
 */
const isBrowser = Platform.OS === 'web';
const unkept: RequestInit = isBrowser ? { cache: 'no-store' } : {};
const signedIn = (token: string) => ({ Authorization: token, ...(!isBrowser && { 'Cache-Control': 'no-store' }) });

const isPlain = (body: unknown) =>
  typeof body === 'string' ||
  (typeof FormData !== 'undefined' && body instanceof FormData) ||
  (typeof Blob !== 'undefined' && body instanceof Blob) ||
  body instanceof ArrayBuffer ||
  ArrayBuffer.isView(body);

function parsed(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return undefined;
  }
}

/** The longest that a request fails at once for want of a network. */
const AT_ONCE = 1000;

/** Asked when a request leaves, which doesn't wait for it. In doubt the request may have arrived. */
function watchLine(): () => Promise<boolean> {
  const start = Date.now();
  const atStart = isOffline();
  return async () => {
    if (Date.now() - start > AT_ONCE) return false;
    const ended = await waitAtMost(AT_ONCE, Promise.all([atStart, isOffline()]));
    return ended?.every(Boolean) ?? false;
  };
}

export async function send({ method, url, headers = {}, body, session, withoutCookies }: Outgoing): Promise<Answer> {
  let token: string | false = false;
  let isUnsent = async () => false;
  const isStale = async () => session === undefined && (await getloggedInUserToken()) !== token;
  try {
    token = session ?? (await getloggedInUserToken());
    if (method !== 'GET') isUnsent = watchLine();
    const answer = await fetch(url, {
      ...unkept,
      ...(withoutCookies && { credentials: 'omit' as const }),
      method,
      headers: token ? { ...headers, ...signedIn(token) } : headers,
      ...(body === undefined ? {} : { body: (isPlain(body) ? body : JSON.stringify(body)) as BodyInit }),
    });
    const text = await answer.text();
    return {
      status: answer.status,
      statusText: answer.statusText,
      contentType: answer.headers.get('content-type') ?? '',
      text,
      json: parsed(text),
      session: token,
      stale: await isStale(),
    };
  } catch (error) {
    return {
      failed: error instanceof Error ? error : new Error(String(error)),
      isUnsent: await isUnsent(),
      stale: await isStale(),
    };
  }
}

interface Ending {
  status?: number;
  body?: unknown;
  isUnsent?: boolean;
}

/**
 * Whether the server may have done it all the same: no answer came, one from what stands before the server, or one that
 * can't be read.
 */
export const isAnswerLost = ({ status, body, isUnsent }: Ending): boolean =>
  !isUnsent && (!status || status > 500 || (status < 300 && (status !== 200 || body === undefined)));

/** An address as it may stand in the console: without its query, which can hold names and signatures. */
export const loggable = (url: string) => url.split('?')[0];
