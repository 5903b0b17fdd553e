/** The control surface as functions, for tests. */
import type { ReceivedRequest } from './control';

interface PlannedAnswer {
  method?: string;
  path: string;
  status?: number;
  body?: unknown;
  delayMs?: number;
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
  return {
    address,
    reset: () => ask('POST', 'reset', {}),
    seed: (scenario: 'default' | 'empty' | 'large') => ask('POST', 'seed', { scenario }),
    /** Decides the next matching answers. */
    next: (answer: PlannedAnswer) => ask('POST', 'next', answer),
    clock: (now?: string) => ask('POST', 'clock', { now }),
    /** What came in, in order; with a path, only requests whose path holds it. */
    requests: async (path = '', method?: string): Promise<ReceivedRequest[]> =>
      ((await ask('GET', 'requests')) as ReceivedRequest[]).filter(
        (request) => request.path.includes(path) && (!method || request.method === method),
      ),
    forget: () => ask('DELETE', 'requests'),
  };
}

export type Controls = ReturnType<typeof controls>;
