export const isObject = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null;
export const isArray = (value: unknown): value is unknown[] => Array.isArray(value);

/** Where the limits contradict each other, `max` wins. */
export const clamp = ({ value, min, max }: { value: number; min: number; max: number }) =>
  Math.min(Math.max(value, min), max);

/** For what blinks between two values: the second while the first shows, else the first. */
export const toggleBetween = <Value>(first: Value, second: Value, current: Value) =>
  current === first ? second : first;
