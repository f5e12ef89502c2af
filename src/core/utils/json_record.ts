import { readEach, reportOnce } from './read_each';

/**
 * Records of the backend, declared as tables: a field's name, its JSON key and its kind. An absent or
 * null key leaves the field empty, and so does an odd value: it costs itself, but nothing else. A
 * list leaves out records that fail, and a record fails only without a field that is `required`, or
 * by an odd value in one with `orFail`: use them where an empty field would tell something untrue.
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

export const text = (key: string) => object(key, texts);
export const int = (key: string) => object(key, ints);
export const num = (key: string) => object(key, nums);
export const bool = (key: string) => object(key, flags);
/** Any JSON value, unchanged. */
export const any = (key: string) => object(key, anything as Shape<Json & {}>);

/** The shop sends 1 for yes; everything else means no. */
export const one = (key: string): Field<boolean> => ({
  key,
  read: (value) => value === 1 || value === '1',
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
    read(value) {
      if (value == null) return undefined;
      try {
        return shape.fromJson(value);
      } catch (error) {
        if (!isEmpty(value)) reportOnce(key, error);
        return undefined;
      }
    },
    write: (value) => (value === undefined ? null : shape.toJson(value)),
  };
}

export function list<T>(key: string, shape: Shape<T>): Field<Optional<T[]>> {
  return object<T[]>(key, {
    fromJson(json) {
      const items = asList(json, key);
      const read = readEach(items, (item) => shape.fromJson(item));
      // That isn't an empty list.
      if (items.length > 0 && read.length === 0) throw new JsonTypeError('readable', key, items);
      return read;
    },
    toJson: (items) => items.map((item) => shape.toJson(item)),
  });
}

/** A plain value. Some services send numbers as texts, or the other way round. */
function plain<T extends Json>(
  wanted: string,
  test: (value: unknown) => boolean,
  convert: (value: Json) => unknown = (value) => value,
): Shape<T> {
  return {
    fromJson(json) {
      if (test(json)) return json as T;
      const value = convert(json as Json);
      if (!test(value)) throw new JsonTypeError(wanted, 'value', json);
      return value as T;
    },
    toJson: (value) => value,
  };
}

/** Of "12", "12.5" or "1,200". */
const toNumber = (value: Json) =>
  typeof value === 'string' && value.trim() ? Number(value.replaceAll(',', '')) : value;

/** Lists of plain values. */
export const texts = plain<string>(
  'a text',
  (value) => typeof value === 'string',
  (value) => (typeof value === 'number' ? String(value) : value),
);
export const ints = plain<number>('a whole number', Number.isInteger, toNumber);
export const nums = plain<number>('a number', Number.isFinite, toNumber);
export const anything = plain<Json>('any value', () => true);
const yesOrNo: Record<string, boolean> = { 0: false, 1: true, false: false, true: true };
const flags = plain<boolean>(
  'true or false',
  (value) => typeof value === 'boolean',
  (value) => yesOrNo[textForm(value)],
);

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

/** The field may be absent, but an odd value fails the record. */
export const orFail = <T>(field: Field<Optional<T>>): Field<Optional<T>> => ({
  ...field,
  read: (value, source) => (value == null ? undefined : required(field).read(value, source)),
});

/** Uses `fallback` if the field is empty. */
export function orElse<T>(field: Field<Optional<T>>, fallback: T): Field<T> {
  return {
    key: field.key,
    read: (value, source) => field.read(value, source) ?? fallback,
    write: (value) => field.write(value),
  };
}

/** For fields that the shop also leaves empty with {}, [] or "". */
export const unlessEmpty = <T>(field: Field<Optional<T>>): Field<Optional<T>> => ({
  ...field,
  read: (value, source) => (isEmpty(value) ? undefined : field.read(value, source)),
});

/** The shop also writes absent values as "", [] or {}. */
const isEmpty = (value: Json | undefined) =>
  value === '' || (typeof value === 'object' && value !== null && Object.keys(value).length === 0);

/** A field with its own way to read a value, which is never written. */
export const readBy = <T>(key: string, read: Field<T>['read']): Field<T> => ({
  key,
  read,
  write: () => undefined,
});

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
