/** The control surface as functions, for tests. */
import type { ReceivedRequest } from './control';

interface PlannedAnswer {
  method?: string;
  path: string;
  status?: number;
  body?: unknown;
  delayMs?: number;
  /** Under way until `release` is called. */
  held?: boolean;
  drop?: boolean;
  times?: number;
}

export function controls(address: string) {
  const ask = async (method: string, path: string, body?: object) => {
    const answer = await fetch(`${address}/__control/${path}`, {
      method,
      headers: { 'Content-Type': 'application/json' },
      body: body && JSON.stringify(body),
    });
    if (!answer.ok) throw new Error(`${method} ${path}: ${answer.status} ${await answer.text()}`);
    return answer.json();
  };
  /** What came in, in order; with a path, only requests whose path holds it. */
  const requests = async (path = '', method?: string): Promise<ReceivedRequest[]> =>
    ((await ask('GET', 'requests')) as ReceivedRequest[]).filter(
      (request) => request.path.includes(path) && (!method || request.method === method),
    );
  return {
    address,
    reset: () => ask('POST', 'reset', {}),
    seed: (scenario: 'default' | 'empty' | 'large') => ask('POST', 'seed', { scenario }),
    /** Decides the next matching answers. */
    next: (answer: PlannedAnswer) => ask('POST', 'next', answer),
    release: () => ask('POST', 'release', {}),
    clock: (now?: string) => ask('POST', 'clock', { now }),
    requests,
    /** The bodies alone. */
    bodies: async <Body = unknown>(path: string, method?: string): Promise<Body[]> =>
      (await requests(path, method)).map(({ body }) => body as Body),
    forget: () => ask('DELETE', 'requests'),
  };
}

export type Controls = ReturnType<typeof controls>;
