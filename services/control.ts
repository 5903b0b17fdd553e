/** What tests and people trying the app use to steer the services: data, clock, the next answers, what came in. */
import type { Request, Response } from 'express';

import type { Clock } from './clock';
import { Refusal } from './http/answer';
import { anything, flag, number, oneOf, optional, record, type Read, text } from './http/checks';
import { del, get, open, post, type Route } from './http/routes';
import { createState, scenarios, type State } from './state';

/** Everything of one running instance, so that several can stand side by side in a process. */
export interface Instance {
  state: State;
  clock: Clock;
  /**
   * The time that `reset` puts the clock back to; it may be absent, and the clock is then set with
   * undefined.
   */
  start: { now?: string };
}

export interface ReceivedRequest {
  method: string;
  path: string;
  query: unknown;
  headers: Record<string, unknown>;
  body: unknown;
  /** Absent while there is no answer. */
  status?: number;
}

/**
 * Only the path is required. `record` refuses unknown fields, so a misspelled one fails with 400
 * instead of planning an answer that lacks it.
 */
const nextAnswer = record({
  method: optional(text),
  path: text,
  status: optional(number),
  body: optional(anything),
  delayMs: optional(number),
  held: optional(flag),
  drop: optional(flag),
  times: optional(number),
});
type NextAnswer = Read<typeof nextAnswer>;

const PREFIX = '/__control';
const MAX_REQUESTS = 5000;

/** A path starts with the given text; with a "*" in it, the whole path must fit the pattern. */
function fits(path: string, wanted: string): boolean {
  // Without a star the text is a prefix: "/main/api/contacts" also fits
  // "/main/api/contacts/list/12".
  if (!wanted.includes('*')) return path.startsWith(wanted);
  const pattern = wanted.split('*').map((part) => part.replace(/[.*+?^${}()|[\]\\]/g, '\\$&'));
  return new RegExp(`^${pattern.join('.*')}$`).test(path);
}

export class Control {
  requests: ReceivedRequest[] = [];
  private next: NextAnswer[] = [];
  /**
   * Resolvers of the promises that `decide` is waiting on; calling one lets that answer go on.
   */
  private held: (() => void)[] = [];

  constructor(private instance: Instance) {}

  reset(scenario: keyof typeof scenarios) {
    const { instance } = this;
    // The clock goes back before `createState` receives it, so whatever the new state reads from
    // it while being built is the start time.
    instance.clock.set(instance.start.now);
    instance.state = createState(scenario, instance.clock);
    this.next = [];
    this.requests = [];
    // Requests already held have taken their plan out of the list, so clearing `next` does not
    // reach them; without this they would hang after a reset.
    this.release();
  }

  /** Lets the held answers go. */
  release() {
    // Emptying the list first means that a resolver is called once, and an answer held later waits
    // for the next release.
    this.held.splice(0).forEach((letGo) => letGo());
  }

  setClock(now: string | undefined) {
    try {
      this.instance.clock.set(now);
    } catch (error) {
      throw new Refusal(400, (error as Error).message);
    }
  }

  plan(answer: NextAnswer) {
    // The copy gives `decide` a count of its own to lower; without `times` the plan serves one
    // request.
    this.next.push({ ...answer, times: answer.times ?? 1 });
  }

  /**
   * The entry returned is the same object that the list holds, so a body filled in later shows up
   * in `requests`. Calls to the control paths get an entry too, but it is not listed.
   */
  record(request: Request, response: Response): ReceivedRequest {
    const { method, path, query, headers } = request;
    const entry: ReceivedRequest = { method, path, query, headers, body: undefined };
    if (path.startsWith(PREFIX)) return entry;
    this.requests.push(entry);
    if (this.requests.length > MAX_REQUESTS) this.requests.shift();
    // A dropped connection never finishes its response, so its entry keeps no status.
    response.once('finish', () => (entry.status = response.statusCode));
    return entry;
  }

  /** Gives a planned answer and says whether it did. A delay or a wait alone leaves the answer to the feature. */
  async decide(request: Request, response: Response): Promise<boolean> {
    if (request.path.startsWith(PREFIX)) return false;
    // Plans are tried in the order they were made, and the first that fits wins, even if a later
    // one is more exact.
    const planned = this.next.find(
      ({ method, path }) => (!method || method.toUpperCase() === request.method) && fits(request.path, path),
    );
    if (!planned) return false;
    // Counted before any waiting, so that a second request arriving during a delay cannot use the
    // same turn. With `times` 2 the count goes to 1, then to 0, and the plan is removed at the
    // second match.
    planned.times = (planned.times ?? 1) - 1;
    if (planned.times <= 0) this.next = this.next.filter((one) => one !== planned);
    if (planned.delayMs) await new Promise((resolve) => setTimeout(resolve, planned.delayMs));
    if (planned.held) await new Promise<void>((letGo) => this.held.push(letGo));
    if (planned.drop) {
      request.socket.destroy();
      return true;
    }
    // A body of null still counts as planned and is sent as JSON; a body without a status goes out
    // with 200.
    if (planned.status === undefined && planned.body === undefined) return false;
    const status = planned.status ?? 200;
    response.status(status);
    if (planned.body !== undefined) response.json(planned.body);
    else if (status >= 400) response.json({ message: 'planned by a test' });
    else response.end();
    return true;
  }
}

export const controlRoutes = (control: Control): Route[] =>
  [
    post(`${PREFIX}/reset`, anything, () => {
      control.reset('default');
      return true;
    }),
    post(`${PREFIX}/seed`, record({ scenario: oneOf(...scenarioNames()) }), ({ body }) => {
      control.reset(body.scenario);
      return true;
    }),
    post(`${PREFIX}/next`, nextAnswer, ({ body }) => {
      control.plan(body);
      return true;
    }),
    post(`${PREFIX}/clock`, record({ now: optional(text) }), ({ body }) => {
      control.setClock(body.now);
      return true;
    }),
    post(`${PREFIX}/release`, anything, () => {
      control.release();
      return true;
    }),
    get(`${PREFIX}/requests`, () => control.requests),
    del(`${PREFIX}/requests`, () => {
      control.requests = [];
      return true;
    }),
  ].map(open);

/**
 * Stands below its use, which works because `controlRoutes` reads it when called and not while the
 * module loads.
 */
const scenarioNames = () => Object.keys(scenarios) as (keyof typeof scenarios)[];
