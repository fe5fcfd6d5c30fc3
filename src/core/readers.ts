import { isArray, isObject } from './values.ts';

/** Checks a value that came from outside. Returns `undefined` if it is absent or of the wrong kind. */
export type Reader<Value> = (value: unknown) => Value | undefined;

type Field<Value> = { read: Reader<Value>; fallback?: Value; isRequired?: boolean; isEmptiable?: boolean };

/** How each field of a record is read. A bare reader will do only for an optional field. */
export type Fields<Shape> = {
  [Name in keyof Required<Shape>]: Field<Shape[Name]> | (undefined extends Shape[Name] ? Reader<Shape[Name]> : never);
};

export const asText: Reader<string> = (value) => (typeof value === 'string' ? value : undefined);
export const asBoolean: Reader<boolean> = (value) => (typeof value === 'boolean' ? value : undefined);
export const asNumber: Reader<number> = (value) => (Number.isFinite(value) ? (value as number) : undefined);
/** Reads a text that is not empty. */
export const asId: Reader<string> = (value) => asText(value) || undefined;
/** Reads a text that `Date` can parse. */
export const asTime: Reader<string> = (value) =>
  typeof value === 'string' && !Number.isNaN(Date.parse(value)) ? value : undefined;
export const asFile: Reader<Blob> = (value) => (value instanceof Blob ? value : undefined);
/** Keeps a value that the program only hands back to the service. */
export const asIs: Reader<unknown> = (value) => value;

/** Reads one of the values of an enum object or of a list. */
export function oneOf<const Value>(choices: Readonly<Record<string, Value>> | readonly Value[]): Reader<Value> {
  const values = new Set<unknown>(Object.values(choices));
  return (value) => (values.has(value) ? (value as Value) : undefined);
}

/** A record without this field cannot be read. */
export const required = <Value>(read: Reader<Value>): Field<Value> => ({ read, isRequired: true });

/** A new record without this field gets the fallback. */
export const withDefault = <Value>(read: Reader<Value>, fallback: NoInfer<Value>): Field<Value> => ({ read, fallback });

/** Works like `withDefault`, and a change that names the field with null sets it back to `empty`. */
export const emptiable = <Value>(read: Reader<Value>, empty: NoInfer<Value>): Field<Value> => ({
  read,
  fallback: empty,
  isEmptiable: true,
});

const isRecord = (value: unknown): value is Record<string, unknown> => isObject(value) && !isArray(value);

const listFields = (fields: object) =>
  Object.entries<Field<unknown> | Reader<unknown>>({ ...fields }).map(([name, field]) => ({
    name,
    ...(typeof field === 'function' ? { read: field, isEmptiable: true } : field),
  }));

/** Reads a whole record. Fields that the table does not name are dropped. */
export function recordOf<Shape>(fields: Fields<Shape>): Reader<Shape> {
  const table = listFields(fields);
  return (value) => {
    if (!isRecord(value)) return undefined;
    const record: Record<string, unknown> = {};
    for (const { name, read, fallback, isRequired } of table) {
      const field = read(value[name]) ?? fallback;
      if (field !== undefined) record[name] = field;
      else if (isRequired) return undefined;
    }
    return record as Shape;
  };
}

/**
 * Reads a change to a known record, to be spread over it. A field that is missing or of the wrong kind is left out.
 * An optional or `emptiable` field that the service named with null is emptied.
 */
export function changesOf<Shape>(fields: Fields<Shape>): Reader<Partial<Shape>> {
  const table = listFields(fields);
  return (value) => {
    if (!isRecord(value)) return undefined;
    const changes: Record<string, unknown> = {};
    for (const { name, read, fallback, isEmptiable } of table) {
      const field = read(value[name]);
      if (field !== undefined) changes[name] = field;
      else if (isEmptiable && name in value && value[name] === undefined) changes[name] = fallback;
    }
    return changes as Partial<Shape>;
  };
}

/** The record of nothing but defaults. The table must have no required field. */
export const defaultsOf = <Shape>(fields: Fields<Shape>) => recordOf(fields)({}) as Shape;

/** Reads an object whose keys are not known beforehand. Entries that cannot be read are left out. */
export const dictionaryOf =
  <Value>(read: Reader<Value>): Reader<Record<string, Value>> =>
  (value) => {
    if (!isRecord(value)) return undefined;
    const entries = Object.entries(value).map(([key, entry]) => [key, read(entry)]);
    return Object.fromEntries(entries.filter(([, entry]) => entry !== undefined));
  };

/** Reads one field of an object, such as the list in `{ categories: [...] }`. */
export const fieldOf =
  <Value>(name: string, read: Reader<Value>): Reader<Value> =>
  (value) =>
    isRecord(value) ? read(value[name]) : undefined;

const receivedCounts = new WeakMap<readonly unknown[], number>();

/** Counts the items of a list as the service sent it, with those that `listOf` and `withoutNulls` left out. */
export const countReceived = (list: readonly unknown[]): number => receivedCounts.get(list) ?? list.length;

function readItems<Item>(list: unknown[], read: Reader<Item>): Item[] {
  const items = list.map((item) => read(item)).filter((item) => item !== undefined);
  if (items.length < countReceived(list)) receivedCounts.set(items, countReceived(list));
  return items;
}

/** Reads a list. Items that cannot be read are left out. */
export const listOf =
  <Item>(read: Reader<Item>): Reader<Item[]> =>
  (value) =>
    isArray(value) ? readItems(value, read) : undefined;

/**
 * From the service, null means absent: null fields become `undefined` and null items leave their lists, at any depth.
 * The keys stay, so that `changesOf` sees which fields were named. Parsed JSON is changed in place; files pass as they are.
 */
export function withoutNulls(value: unknown): unknown {
  if (!isObject(value)) return value ?? undefined;
  if (isArray(value)) return readItems(value, withoutNulls);
  if (Object.getPrototypeOf(value) !== Object.prototype) return value;
  for (const name in value) {
    if (typeof value[name] === 'object') value[name] = withoutNulls(value[name]);
  }
  return value;
}
