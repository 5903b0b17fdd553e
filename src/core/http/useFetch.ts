/**
 * The calling style of the function-based features: every outcome is a record, nothing rejects, and a 401 leaves
 * the user signed in. Despite its name it may be called anywhere.
 */
import { endpoints } from '../config/endpoints';
import { isAnswerLost, send, type Method } from './send';

type FetchError = 'Response was not JSON' | 'Unauthorized' | 'Forbidden' | 'Request failed' | 'Failed to fetch data';
export type FetchResult<T> =
  | { success: true; data: T }
  | {
      success: false;
      error: FetchError;
      /** The server may have done it all the same. */
      isLost?: true;
      /** The device was offline: the server has never seen it. */
      isUnsent?: true;
      /** The server doesn't have what was asked for. */
      isGone?: true;
    };

const prefixes: Record<string, string> = {
  baseUrlTraining: `${endpoints.baseUrlTraining}/api`,
  baseUrlCareTracker: `${endpoints.baseUrlCareTracker}/api`,
  baseUrlEmar: endpoints.baseUrlEmar,
};

/** Any other kind is the main API. */
export const getDomainUrl = (kind?: string): string => prefixes[kind ?? ''] ?? `${endpoints.baseUrl}/api`;

export async function useFetch<T = unknown>(
  kind: string | undefined,
  path: string,
  method = 'GET',
  body: unknown = {},
): Promise<FetchResult<T>> {
  const verb = method.toUpperCase() as Method;
  const writes = verb === 'POST' || verb === 'PUT';
  const answer = await send({
    method: verb,
    url: `${getDomainUrl(kind)}/${path}`,
    headers: { 'Content-Type': 'application/json', ...(writes && { Accept: 'application/json' }) },
    body: writes ? JSON.stringify(body) : undefined,
  });
  const isLost = isAnswerLost({ ...answer, body: answer.json });
  const isGone = answer.status === 404;
  const failure = (error: FetchError): FetchResult<T> => ({
    success: false,
    error,
    ...(isLost && { isLost }),
    ...(answer.isUnsent && { isUnsent: true }),
    ...(isGone && { isGone }),
  });
  if (answer.failed) return failure('Failed to fetch data');
  if (answer.status === 401) return failure('Unauthorized');
  if (answer.status === 403) return failure('Forbidden');
  if (answer.status < 200 || answer.status > 299) return failure('Request failed');
  if (!answer.contentType.includes('application/json')) return failure('Response was not JSON');
  return answer.json === undefined ? failure('Failed to fetch data') : { success: true, data: answer.json as T };
}
