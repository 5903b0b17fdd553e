/** What a request must look like. A check reads a value or refuses the request, naming the field that is wrong. */
import { Refusal } from './answer';

export type Check<T> = (value: unknown, name: string) => T;
export type Read<C> = C extends Check<infer T> ? T : never;

const refuse = (name: string, wanted: string): never => {
  throw new Refusal(400, `${name} must be ${wanted}`);
};

export const text: Check<string> = (value, name) => (typeof value === 'string' ? value : refuse(name, 'a text'));
export const filled: Check<string> = (value, name) =>
  typeof value === 'string' && value.trim() ? value : refuse(name, 'a text that is not empty');
export const number: Check<number> = (value, name) =>
  typeof value === 'number' && Number.isFinite(value) ? value : refuse(name, 'a number');
export const flag: Check<boolean> = (value, name) =>
  typeof value === 'boolean' ? value : refuse(name, 'true or false');
export const anything: Check<unknown> = (value) => value;
export const nothing: Check<undefined> = (value, name) => (value === undefined ? value : refuse(name, 'absent'));

/** Ids come as numbers, or as digits from a route's parameters. */
export const id: Check<number> = (value, name) =>
  (typeof value === 'number' || (typeof value === 'string' && /^\d+$/.test(value))) && Number.isFinite(Number(value))
    ? Number(value)
    : refuse(name, 'an id');

export const oneOf =
  <const T extends readonly (string | number | boolean)[]>(...allowed: T): Check<T[number]> =>
  (value, name) =>
    allowed.includes(value as T[number]) ? (value as T[number]) : refuse(name, `one of ${allowed.join(', ')}`);

export const matching =
  (pattern: RegExp, wanted: string): Check<string> =>
  (value, name) =>
    typeof value === 'string' && pattern.test(value) ? value : refuse(name, wanted);

export const nullable =
  <T>(check: Check<T>): Check<T | null> =>
  (value, name) =>
    value === null ? null : check(value, name);

export const optional =
  <T>(check: Check<T>): Check<T | undefined> =>
  (value, name) =>
    value === undefined ? undefined : check(value, name);

/** For fields that a screen may not have filled yet. */
export const loose = <T>(check: Check<T>) => optional(nullable(check));

/** A request in two forms: the one that has the field, and the other. */
export const twoForms =
  <A, B>(field: string, withIt: Check<A>, without: Check<B>): Check<A | B> =>
  (value, name) =>
    typeof value === 'object' && value !== null && field in value ? withIt(value, name) : without(value, name);

export const list =
  <T>(item: Check<T>): Check<T[]> =>
  (value, name) =>
    Array.isArray(value) ? value.map((one, at) => item(one, `${name}[${at}]`)) : refuse(name, 'a list');

/** For fields that the app always sends without entries. */
export const emptyList = list<never>((_value, name) => refuse(name, 'absent'));

type Fields = Record<string, Check<unknown>>;
type RecordOf<F extends Fields> = { [K in keyof F]: Read<F[K]> };

/** A record with these fields and no others: a misspelled field is a mistake of the app. */
export const record =
  <F extends Fields>(fields: F): Check<RecordOf<F>> =>
  (value, name) => {
    if (typeof value !== 'object' || value === null || Array.isArray(value)) return refuse(name, 'a record');
    const unknown = Object.keys(value).filter((key) => !Object.hasOwn(fields, key));
    if (unknown.length) throw new Refusal(400, `${name} has the unknown field ${unknown.join(', ')}`);
    const given = value as Record<string, unknown>;
    const read = Object.entries(fields).map(([key, check]) => [key, check(given[key], `${name}.${key}`)]);
    return Object.fromEntries(read) as RecordOf<F>;
  };
