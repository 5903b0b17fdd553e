/*
 * Runs the app's services as an HTTP server on this machine, all working on one shared `Instance`
 * that holds the clock and the state. A request gets its cross-origin headers, is recorded with
 * its body, and can be answered by `Control` before a route sees it. Otherwise the matching route
 * checks session and body, and its answer is sent. Anything thrown on the way ends in one error
 * handler that replies with a status and a message. The order in which `createApp` registers these
 * steps is the order in which they run, so moving one changes behaviour.
 */
import express, { type Express, type NextFunction, type Request, type Response } from 'express';
import type { AddressInfo } from 'node:net';

import { Clock } from './clock';
import { controlRoutes, Control, type Instance } from './control';
import { Refusal, Reply } from './http/answer';
import { readBody } from './http/body';
import { type Call, pathId, type Route } from './http/routes';
import { routes } from './routes';
import { createState, type State, type User } from './state';

export interface Services {
  address: string;
  close(): Promise<void>;
}

/**
 * Set before anything else, so refusals carry them too; without them a browser would hide the
 * reason from the app. `authorization` is named because a wildcard does not cover it.
 */
const ALLOWED = {
  'Access-Control-Allow-Origin': '*',
  'Access-Control-Allow-Methods': 'GET, POST, PUT, DELETE, OPTIONS',
  'Access-Control-Allow-Headers': 'authorization, content-type, accept, clientip',
};

/**
 * The whole header value is the key of the session, with no scheme word taken off.
 */
function signedIn(state: State, authorization: string | undefined): User {
  const user = state.sessions.get(authorization ?? '');
  if (!user) throw new Refusal(401, authorization ? 'the session is unknown' : 'the Authorization header is missing');
  return user;
}

/**
 * Gathers what a handler may use. The cast hides that `user` is undefined on open routes, so their
 * handlers must not read it.
 */
function callOf(request: Request, state: State, user: User | undefined, body: unknown): Call {
  const queries = request.query as Call['queries'];
  const param = (name: string) => String(request.params[name]);
  return {
    state,
    user: user as User,
    body,
    headers: request.headers,
    origin: `http://${request.headers.host}`,
    param,
    id: (name) => pathId(param(name), name),
    queries,
    query(name) {
      const value = queries[name];
      // Refuses an item that is absent; one that is present but empty is passed on.
      if (value === undefined) throw new Refusal(400, `the query item ${name} is missing`);
      return value;
    },
  };
}

/**
 * A handler may return a plain value, sent as JSON with status 200, or a `Reply` with its own
 * status and headers. Buffers are written as they are, because `json` would turn them into a list
 * of numbers.
 */
function send(response: Response, answer: unknown) {
  const { status, body, headers } = answer instanceof Reply ? answer : new Reply(200, answer);
  response.status(status).set(headers);
  if (body === undefined) response.end();
  else if (Buffer.isBuffer(body)) response.end(body);
  else response.json(body);
}

function mount(app: Express, entries: Route[], instance: Instance) {
  for (const entry of entries) {
    const method = entry.method.toLowerCase() as 'get' | 'post' | 'put' | 'delete';
    app[method](entry.path, async (request: Request, response: Response) => {
      // Looked up per request and not once at mounting, so a state put into the instance later is
      // used from the next request on.
      const { state } = instance;
      // The session comes before the body check: a stranger with a malformed body gets 401, not
      // 400.
      const user = entry.open ? undefined : signedIn(state, request.headers.authorization);
      const body = entry.check(response.locals.body, 'the body');
      send(response, await entry.answer(callOf(request, state, user, body)));
    });
  }
}

/** Known paths refuse other methods; only then is a path unknown. */
function refuseTheRest(app: Express, entries: Route[]) {
  // The set handles a path once even if it has several methods. For `/main/api/onetoone` the
  // header then reads GET, POST.
  for (const path of new Set(entries.map((entry) => entry.path))) {
    const allowed = entries.filter((entry) => entry.path === path).map((entry) => entry.method);
    app.all(path, (request, response) => {
      response.set('Allow', allowed.join(', '));
      throw new Refusal(405, `${request.method} is not a method of ${request.path}`);
    });
  }
  app.use((request) => {
    throw new Refusal(404, `there is nothing at ${request.path}`);
  });
}

/** Whoever develops the app reads here why. Issued addresses open a file, so they are not written out. */
function tellRefusal({ method, path }: Request, status: number, reason: string) {
  // A 404 or 405 has the path in its reason as well, so the replacement below runs over the
  // finished line and replaces every match.
  const line = `${status} ${method} ${path}: ${reason}`;
  if ([400, 404, 405].includes(status)) console.info(line.replace(/\/files\/\S+/g, '/files/…'));
}

function createApp(instance: Instance): Express {
  const app = express();
  const control = new Control(instance);
  const all = [...controlRoutes(control), ...routes];
  app.disable('x-powered-by').disable('etag');
  // `/x/` and `/X` are then different from `/x`, and a misspelt path gets its 404 instead of being
  // quietly accepted.
  app.enable('strict routing').enable('case sensitive routing');
  app.use((request, response, next) => {
    response.set(ALLOWED);
    if (request.method === 'OPTIONS') response.status(204).end();
    else next();
  });
  // Takes each content type as raw bytes and leaves the reading to `readBody`. A body over the
  // limit fails here, before it is recorded.
  app.use(express.raw({ type: () => true, limit: '110mb' }));
  app.use(async (request, response, next) => {
    // Recorded before the body is read, so a request with an unreadable body still leaves an
    // entry. The body is added afterwards, with binary data noted as its length.
    const entry = control.record(request, response);
    response.locals.body = await readBody(request.body, request.headers['content-type'] ?? '');
    entry.body = Buffer.isBuffer(response.locals.body) ? `${response.locals.body.length} bytes` : response.locals.body;
    // True means that the request is taken care of; going on would answer it a second time.
    if (await control.decide(request, response)) return;
    next();
  });
  // Must come before `refuseTheRest`, whose handlers take any method on the same paths.
  mount(app, all, instance);
  refuseTheRest(app, all);
  // Express knows an error handler by its four parameters.
  app.use((error: unknown, request: Request, response: Response, _next: NextFunction) => {
    const status = error instanceof Refusal ? error.status : (error as { status?: number }).status || 500;
    // A `Refusal` with 500 is intended and stays out of the log; any other 500 is unexpected and
    // needs its stack.
    if (status === 500 && !(error instanceof Refusal)) console.error(error);
    const message = error instanceof Error ? error.message : String(error);
    tellRefusal(request, status, message);
    response.status(status).json({ message });
  });
  return app;
}

/** Starts the services on the loopback address. Port 0 takes any free one; `now` stops the clock there. */
export async function startServices({ port = 0, now }: { port?: number; now?: string } = {}): Promise<Services> {
  const clock = new Clock(now);
  const server = createApp({ clock, start: { now }, state: createState('default', clock) }).listen(port, '127.0.0.1');
  // Only the caller ends a quiet connection. Ended from here, it can cut off a request that just begins.
  server.keepAliveTimeout = 0;
  // `listen` returns before the port is open. Waiting here makes the port readable below and turns
  // a port already in use into a rejected promise.
  await new Promise<void>((resolve, reject) => server.once('listening', resolve).once('error', reject));
  return {
    address: `http://localhost:${(server.address() as AddressInfo).port}`,
    close: () =>
      new Promise((resolve, reject) => {
        server.close((error) => (error ? reject(error) : resolve()));
        // `close` stops new connections but waits for open ones, and with the timeout at 0 a quiet
        // one could stay for good. Ending them lets the callback run.
        server.closeAllConnections();
      }),
  };
}
