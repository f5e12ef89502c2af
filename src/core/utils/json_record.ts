import { readEach } from './read_each';

/**
 * Records of the backend, declared as tables: a field's name, its JSON key and its kind. Reading is
 * strict: an absent or null key leaves the field empty, a value of another JSON type fails the
 * whole record.
 */

export type Json = null | boolean | number | string | Json[] | JsonObject;
export type JsonObject = { [key: string]: Json | undefined };

export class JsonTypeError extends Error {
  constructor(wanted: string, key: string, found: unknown) {
    const kind = found === null ? 'null' : Array.isArray(found) ? 'list' : typeof found;
    super(`"${key}" should be ${wanted} but is ${kind}`);
    this.name = 'JsonTypeError';
  }
}

export interface Field<T> {
  key: string;
  /** `value` is undefined if the key is absent or null. */
  read(value: Json | undefined, source: JsonObject): T;
  write(value: T): Json | undefined;
}

type Optional<T> = T | undefined;

function strict<T extends Json>(wanted: string, test: (value: Json) => boolean) {
  return (key: string): Field<Optional<T>> => ({
    key,
    read(value) {
      if (value == null) return undefined;
      if (!test(value)) throw new JsonTypeError(wanted, key, value);
      return value as T;
    },
    write: (value) => value ?? null,
  });
}

export const text = strict<string>('a text', (value) => typeof value === 'string');
export const int = strict<number>('a whole number', (value) => Number.isInteger(value));
export const num = strict<number>('a number', (value) => typeof value === 'number');
export const bool = strict<boolean>('true or false', (value) => typeof value === 'boolean');
/** Any JSON value, unchanged. */
export const any = strict<Json & {}>('any value', () => true);

/** A text that some services send as a number. */
export const textOrNumber = (key: string): Field<Optional<string>> => ({
  key,
  read: (value) => (value == null ? undefined : textForm(value)),
  write: (value) => value ?? null,
});

/** The shop sends 1 for yes; everything else means no. */
export const one = (key: string): Field<boolean> => ({
  key,
  read: (value) => value === 1,
  write: (value) => value,
});

export function isJsonObject(value: unknown): value is JsonObject {
  return typeof value === 'object' && value !== null && !Array.isArray(value);
}

/** Compares two JSON values. The order of keys doesn't matter. */
export function isSameJson(one: unknown, other: unknown): boolean {
  if (typeof one !== 'object' || typeof other !== 'object' || !one || !other) return one === other;
  const [own, others] = [Object.entries(one), new Map(Object.entries(other))];
  return (
    own.length === others.size && own.every(([key, value]) => isSameJson(value, others.get(key)))
  );
}

export function asObject(value: unknown, key = 'record'): JsonObject {
  if (!isJsonObject(value)) throw new JsonTypeError('an object', key, value);
  return value;
}

export function asList(value: unknown, key = 'list'): Json[] {
  if (!Array.isArray(value)) throw new JsonTypeError('a list', key, value);
  return value as Json[];
}

/** The data in an answer of the backend. */
export const dataOf = (envelope: unknown): JsonObject => asObject(asObject(envelope).data, 'data');

/** A value of an answer as text, whatever its type. */
export function textForm(value: Json | undefined): string {
  return typeof value === 'object' && value !== null
    ? JSON.stringify(value)
    : String(value ?? null);
}

/** What can be read from and written to JSON: a record, or a class with the same two routines. */
export interface Shape<T> {
  fromJson(json: unknown): T;
  toJson(value: T): Json;
}

export function object<T>(key: string, shape: Shape<T>): Field<Optional<T>> {
  return {
    key,
    read: (value) => (value == null ? undefined : shape.fromJson(value)),
    write: (value) => (value === undefined ? null : shape.toJson(value)),
  };
}

export function list<T>(key: string, shape: Shape<T>): Field<Optional<T[]>> {
  return {
    key,
    read: (value) =>
      value == null ? undefined : asList(value, key).map((item) => shape.fromJson(item)),
    write: (value) => value?.map((item) => shape.toJson(item)) ?? null,
  };
}

/** A list that leaves out elements which can't be read, where `list` would fail. */
export function readableList<T>(key: string, shape: Shape<T>): Field<Optional<T[]>> {
  return {
    ...list(key, shape),
    read: (value) =>
      value == null ? undefined : readEach(asList(value, key), (item) => shape.fromJson(item)),
  };
}

function plain<T extends Json>(wanted: string, test: (value: unknown) => boolean): Shape<T> {
  return {
    fromJson(value) {
      if (!test(value)) throw new JsonTypeError(wanted, 'element', value);
      return value as T;
    },
    toJson: (value) => value,
  };
}

/** Lists of plain values. */
export const texts = plain<string>('a text', (value) => typeof value === 'string');
export const ints = plain<number>('a whole number', (value) => Number.isInteger(value));
export const nums = plain<number>('a number', (value) => typeof value === 'number');
export const anything = plain<Json>('any value', () => true);

export function required<T>(field: Field<Optional<T>>): Field<T> {
  return {
    key: field.key,
    read(value, source) {
      const read = field.read(value, source);
      if (read === undefined) throw new JsonTypeError('present', field.key, value);
      return read;
    },
    write: (value) => field.write(value),
  };
}

/** Uses `fallback` if the key is absent. */
export function orElse<T>(field: Field<Optional<T>>, fallback: T): Field<T> {
  return {
    key: field.key,
    read: (value, source) => field.read(value, source) ?? fallback,
    write: (value) => field.write(value),
  };
}

/** For fields in which the shop sends "" or {} for an absent value. */
export const unlessEmpty = <T>(field: Field<Optional<T>>): Field<Optional<T>> => ({
  ...field,
  read: (value, source) => (isEmpty(value) ? undefined : field.read(value, source)),
});

const isEmpty = (value: unknown) =>
  value === '' || (isJsonObject(value) && Object.keys(value).length === 0);

/** A field with its own way to read a value, which is never written. */
export const readBy = <T>(key: string, read: Field<T>['read']): Field<T> => ({
  key,
  read,
  write: () => undefined,
});

/** Fails the record if the value has the wrong type, but doesn't keep the value. */
export const checked = (field: Field<unknown>): Field<undefined> =>
  readBy(field.key, (value, source) => void field.read(value, source));

/** Read, but left out where the record is written. */
export const readOnly = <T>(field: Field<T>): Field<T> => ({ ...field, write: () => undefined });

/** A field that only the app fills, such as the text of a failure; written only under a key. */
export function own<T extends Json>(key = ''): Field<Optional<T>> {
  return { key, read: () => undefined, write: (value) => value ?? null };
}

type ValueOf<F> = F extends { read(value: Json | undefined, source: JsonObject): infer T }
  ? T
  : never;
type EmptyKeys<F> = { [K in keyof F]: undefined extends ValueOf<F[K]> ? K : never }[keyof F];
type Values<F> = { [K in Exclude<keyof F, EmptyKeys<F>>]: ValueOf<F[K]> } & {
  [K in EmptyKeys<F>]?: ValueOf<F[K]>;
};
type Flat<T> = { [K in keyof T]: T[K] };

interface RecordShape<T> extends Shape<T> {
  toJson(value: T): JsonObject;
}

/** The type that a record's table describes. */
export type Of<R> = R extends Shape<infer T> ? T : never;

export function record<F extends { [name: string]: Field<any> }>( // oxlint-disable-line typescript/no-explicit-any
  fields: F,
): RecordShape<Flat<Values<F>>> {
  const table = Object.entries(fields);
  return {
    fromJson(json) {
      const source = asObject(json);
      const entries: [string, unknown][] = [];
      for (const [name, field] of table) {
        const value: unknown = field.read(source[field.key], source);
        if (value !== undefined) entries.push([name, value]);
      }
      // Built in one step: a large object that grows key by key takes seven times the memory.
      return Object.fromEntries(entries) as Flat<Values<F>>;
    },
    toJson(value) {
      const result: JsonObject = {};
      for (const [name, field] of table) {
        const written = field.write((value as Record<string, unknown>)[name]) as Json | undefined;
        if (field.key && written !== undefined) result[field.key] = written;
      }
      return result;
    },
  };
}
