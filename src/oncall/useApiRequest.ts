/*
 * Turns an asynchronous operation into state that a component can draw from. Each call of
 * `request` takes the next number from `latest`, and its changes reach the state only while that
 * number is still the newest.
 */
import { useEffect, useRef, useState } from 'react';

interface Result<T> {
  status?: number;
  data: T | null;
  statusText: string;
}

interface Held<T> {
  loading: boolean;
  response: T | null;
  status: number | null | undefined;
  statusMessage: string | null;
  error: unknown;
}

/** Keeps what one request brought last. Of two that overlap only the later one counts, whichever answers first. */
export function useApiRequest<T, Args extends unknown[]>(operation: (...args: Args) => Promise<Result<T>>) {
  const [held, setHeld] = useState<Held<T>>({
    loading: false,
    response: null,
    status: null,
    statusMessage: null,
    error: null,
  });
  const latest = useRef(0);
  // Requests are numbered from 1, so after unmounting no answer still on its way matches -1.
  useEffect(() => () => void (latest.current = -1), []);

  const request = async (...args: Args): Promise<Result<T>> => {
    const number = ++latest.current;
    const show = (fields: Partial<Held<T>>) => {
      if (latest.current === number) setHeld((now) => ({ ...now, ...fields }));
    };
    // The previous response stays in place while the next one loads.
    show({ loading: true, error: null });
    try {
      const result = await operation(...args);
      const { data: response, status, statusText: statusMessage } = result;
      show({ loading: false, response, status, statusMessage });
      return result;
    } catch (error) {
      console.error('API Error:', error);
      show({ loading: false, response: null, status: undefined, error });
      // A failure resolves instead of rejecting, so callers must look at the missing status.
      return { data: null, statusText: '' };
    }
  };
  return { ...held, request };
}
