import type { Reader } from '../../readers.ts';
import { isArray, isObject } from '../../values.ts';

/** The record that a push is about. One without it throws, and so changes nothing. */
export function readRecord<Shape extends object>(payload: unknown): Shape {
  if (!isObject(payload) || isArray(payload)) throw new Error('The push lacks its record');
  return payload as Shape;
}

/** The ids of the records that a push is about. */
export function readIds(payload: unknown): string[] {
  if (!isArray(payload)) throw new Error('The push lacks its list of ids');
  return payload.map(String);
}

/** Reads what a push is about. An unreadable payload throws, so the push is reported and changes nothing. */
export function readPayload<Value>(read: Reader<Value>, payload: unknown): Value {
  const value = read(payload);
  if (value === undefined) throw new Error('The push lacks what it must hold');
  return value;
}
