/** Two calling styles over `send`: `request` rejects when a request fails, `HttpClient` never does. */
import { endpoints } from '../config/endpoints';
import { errorText } from '../errorText';
import { RequestFailure } from './requestFailure';
import { loggable, send, type Method } from './send';

interface Options {
  headers?: Record<string, string>;
  /** Another session than the stored one. */
  session?: string;
  params?: Record<string, unknown>;
}
interface Response<T> {
  status: number;
  statusText: string;
  data: T;
  /** The session changed while the request was under way: the answer is another person's. */
  stale: boolean;
}
interface Result<T> {
  /** Missing when no answer came. */
  status?: number;
  /** None could come: the device was offline. */
  isUnsent?: true;
  data: T | null;
  statusText: string;
}

export const BEFORE_LOGIN_URL = endpoints.baseUrl;

function fullAddress(address: string, params: Record<string, unknown> = {}): string {
  // One leading slash is dropped before joining, so 'api/token' and '/api/token' give the same
  // address; a full http or https address is taken as it is.
  const url = /^https?:\/\//i.test(address) ? address : `${endpoints.baseUrl}/${address.replace(/^\//, '')}`;
  // Null and undefined parameters are left out, while 0, false and an empty text are still sent.
  const query = Object.entries(params)
    .filter(([, value]) => value !== undefined && value !== null)
    .map(([name, value]) => `${encodeURIComponent(name)}=${encodeURIComponent(String(value))}`)
    .join('&');
  // An address that already has a query is extended: 'x?a=1' with { b: 2 } ends up as 'x?a=1&b=2'.
  return query ? url + (url.includes('?') ? '&' : '?') + query : url;
}

/** The caller's headers replace the defaults. A form names its own type, because the type holds the form's boundary. */
function headersFor(body: unknown, own: Record<string, string> = {}): Record<string, string> {
  // Keyed by the lower-case name, so that a caller's 'content-type' replaces the default
  // 'Content-Type' instead of going out beside it.
  const headers = new Map([
    ['accept', ['Accept', 'application/json']],
    ['content-type', ['Content-Type', 'application/json']],
  ]);
  for (const [name, value] of Object.entries(own)) headers.set(name.toLowerCase(), [name, value]);
  // Comes after the caller's headers, because a type named there has to go too: it would lack the
  // boundary.
  if (body instanceof FormData) headers.delete('content-type');
  return Object.fromEntries(headers.values());
}

/**
 * Turns the record that `send` gives back into a resolved or a rejected promise; the methods of
 * `request` all end here.
 */
async function ask<T>(method: Method, address: string, body?: unknown, options: Options = {}): Promise<Response<T>> {
  const url = fullAddress(address, options.params);
  const answer = await send({
    method,
    url,
    headers: headersFor(body, options.headers),
    body,
    session: options.session,
  });
  if (answer.failed) throw new RequestFailure(answer.failed.message, undefined, answer.isUnsent);
  const { status, statusText, stale } = answer;
  // JSON null counts as parsed and stays null; a body that can't be parsed, such as an empty one,
  // is passed on as text.
  const data = answer.json === undefined ? answer.text : answer.json;
  if (status < 200 || status > 299) {
    throw new RequestFailure(`Request failed with status code ${status}`, { status, statusText, data, stale });
  }
  return { status, statusText, data: data as T, stale };
}

export const request = {
  get: <T = unknown>(address: string, options?: Options) => ask<T>('GET', address, undefined, options),
  post: <T = unknown>(address: string, body?: unknown, options?: Options) => ask<T>('POST', address, body, options),
  put: <T = unknown>(address: string, body?: unknown, options?: Options) => ask<T>('PUT', address, body, options),
  patch: <T = unknown>(address: string, body?: unknown, options?: Options) => ask<T>('PATCH', address, body, options),
  delete: <T = unknown>(address: string, options?: Options) => ask<T>('DELETE', address, undefined, options),
};

/**
 * The await has to stay inside the try: returning the bare promise would let its rejection pass
 * the catch and reach the caller.
 */
async function settled<T>(address: string, response: Promise<Response<T>>): Promise<Result<T>> {
  try {
    return await response;
  } catch (failure) {
    return HttpClient.handleError(failure, address);
  }
}

export class HttpClient {
  static get = <T = unknown>(address: string, params?: Record<string, unknown>) =>
    settled(address, request.get<T>(address, { params }));
  static post = <T = unknown>(address: string, body?: unknown, options?: Options) =>
    settled(address, request.post<T>(address, body, options));
  static put = <T = unknown>(address: string, body?: unknown) => settled(address, request.put<T>(address, body));
  static patch = <T = unknown>(address: string, body?: unknown) => settled(address, request.patch<T>(address, body));
  static delete = <T = unknown>(address: string) => settled(address, request.delete<T>(address));

  /**
   * Also takes errors that aren't a RequestFailure, which count as failures without an answer. The
   * server's body isn't handed on: `data` is null here.
   */
  static handleError(failure: unknown, address = ''): Result<never> {
    const { response, isUnsent } = failure instanceof RequestFailure ? failure : {};
    const message = errorText(failure);
    console.error('HTTP ERROR:', response?.status ?? 'no answer', response?.statusText || message, loggable(address));
    // Both keys are added only when they apply, so `status` is absent, not undefined, when no
    // answer came.
    return {
      ...(response && { status: response.status }),
      ...(isUnsent && { isUnsent }),
      data: null,
      statusText: message || 'Something went wrong',
    };
  }
}

/** A multipart form with a text field for each property, in the record's order. */
export function getFormData(record: object): FormData {
  const form = new FormData();
  // Values become text: true goes out as 'true', and null as 'null' rather than being left out.
  for (const [name, value] of Object.entries(record)) form.append(name, String(value));
  return form;
}
