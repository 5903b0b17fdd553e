/** How the features declare their requests: one entry a method and path, with the check of its body beside it. */
import type { State, User } from '../state';
import { Refusal } from './answer';
import { type Check, nothing } from './checks';

export type Method = 'GET' | 'POST' | 'PUT' | 'DELETE';

export interface Call<B = unknown> {
  state: State;
  /** The signed-in person. */
  user: User;
  body: B;
  headers: Record<string, string | string[] | undefined>;
  /** The services' own address as the caller knows it, for addresses in answers. */
  origin: string;
  param(name: string): string;
  /** A path's id as a number; the app's text for "no id" is an id that nobody has. */
  id(name: string): number;
  /** A query item, which must be there. */
  query(name: string): string;
  queries: Record<string, string | undefined>;
}

export interface Route {
  method: Method;
  path: string;
  check: Check<unknown>;
  /** Asked before sign-in, or by a browser page that has no session. */
  open: boolean;
  answer(call: Call): unknown;
}

type Answerer<A, B> = (call: Call<B>) => A;

const route =
  (method: Method) =>
  <A, B>(path: string, check: Check<B>, answer: Answerer<A, B>): Route => ({
    method,
    path,
    check,
    open: false,
    answer: (call) => answer(call as Call<B>),
  });

export const get = <A>(path: string, answer: Answerer<A, undefined>) => route('GET')(path, nothing, answer);
export const del = <A>(path: string, answer: Answerer<A, undefined>) => route('DELETE')(path, nothing, answer);
export const post = route('POST');
export const put = route('PUT');

/** For requests without a session. */
export const open = (entry: Route): Route => ({ ...entry, open: true });

export function pathId(value: string, name: string): number {
  if (value === 'NO-ID') return -1;
  if (!/^-?\d+$/.test(value)) throw new Refusal(400, `${name} must be an id`);
  return Number(value);
}
