export const isObject = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null;
export const isArray = (value: unknown): value is unknown[] => Array.isArray(value);

/** Inherited names, such as "constructor", are no keys of a table. */
export const isKeyOf = <Table extends object>(table: Table, key: PropertyKey): key is keyof Table =>
  Object.hasOwn(table, key);

/** Where the limits contradict each other, `max` wins. */
export const clamp = ({ value, min, max }: { value: number; min: number; max: number }) =>
  Math.min(Math.max(value, min), max);

/** Gives the second value if the current one is the first, and otherwise the first. */
export const toggleBetween = <Value>(first: Value, second: Value, current: Value) =>
  current === first ? second : first;

/** Compares JSON values by content. A field that is `undefined` counts as absent. */
export function isSameValue(first: unknown, second: unknown): boolean {
  if (!isObject(first) || !isObject(second)) return first === second;
  return Object.keys({ ...first, ...second }).every((key) => isSameValue(first[key], second[key]));
}

/** Tells whether a record has these values already, so that a change to them is done. */
export const hasValues = (record: object | undefined, values: object): boolean =>
  isSameValue({ ...record, ...values }, record);
